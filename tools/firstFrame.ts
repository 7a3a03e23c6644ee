import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'
import { ahead } from '../src/config/ahead.ts'
import { tabBar } from '../src/config/app.ts'

const drawing = (name: string) => readFileSync(`src/ui/drawings/${name}.svg`, 'utf8')

const tabs = tabBar.list.map(
  ({ pagePath, text, icon }, place) =>
    `<a href="#${pagePath}">${drawing(`tab-${icon}${place === 0 ? '-active' : ''}`)}${text}</a>`,
)
tabs.splice(2, 0, `<b>${drawing(tabBar.midButton.icon)}</b>`)

/**
 * Fills in what the document shows and does before the app's code is there: the home tab's bar, and its first
 * requests.
 */
export function firstFrame(): Plugin {
  let server = ''
  return {
    name: 'first-frame',
    configResolved({ env }) {
      server = (env.VITE_SERVER as string | undefined) ?? ''
    },
    transformIndexHtml: (html) =>
      html
        .replace('<!-- tabs -->', tabs.join(''))
        .replace("'ahead'", JSON.stringify(ahead.map((address) => server + address))),
    /** The first screen calls most of its script: the browser had better compile it while it comes in. */
    generateBundle: {
      order: 'post',
      handler(_options, bundle) {
        for (const chunk of Object.values(bundle)) {
          if (chunk.type === 'chunk' && chunk.name === 'start') {
            chunk.code = `//# allFunctionsCalledOnLoad\n${chunk.code}`
          }
        }
      },
    },
  }
}
