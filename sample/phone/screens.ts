import { createApp, type Component } from 'vue'
import { pageKey } from '@/platform/pages/lifecycle'
import { topPage } from '@/platform/pages/stack'
import { unsettle } from '@/platform/pages/taps'
import { perRun } from '@/platform/run'

/** The phone's questions, and what the user may answer. */
export interface Answers {
  payment: 'confirm' | 'cancel' | 'fail'
  permission: boolean
  signIn: boolean
  share: boolean
  /** The text in the code; the empty text when the user cancels. */
  scan: string
  /** What is picked from the album or taken with the camera. */
  files: File[]
  /** Coming back from the dialler, the settings and other apps. */
  back: true
}

/** The phone answers these by itself; all others wait for a tap. */
export const answers = perRun((): Partial<Answers> => ({}))

/** What the phone has shown in this run, the latest last. */
export const shown = perRun(() => ({
  screens: [] as ({ kind: keyof Answers } & Record<string, unknown>)[],
}))

/** The app's toasts lie at 1000: the number authentication's page is below them, the phone's own questions above. */
const ABOVE_TOASTS = 1100
const BELOW_TOASTS = 900

/** Puts a screen over the app; the returned function takes it away. */
export function cover(screen: Component, props: object, layer = BELOW_TOASTS) {
  const host = document.createElement('div')
  host.style.cssText = `position:absolute;inset:0;z-index:${layer}`
  const app = createApp(screen, { ...props })
  // The phone's back key tells the page on top.
  const page = topPage()
  if (page) app.provide(pageKey, page)
  app.mount(host)
  ;(document.querySelector('#app') ?? document.body).append(host)
  unsettle()
  return () => {
    unsettle()
    app.unmount()
    host.remove()
  }
}

/** Shows one of the phone's questions until the user has answered it. */
export function ask<Kind extends keyof Answers>(
  kind: Kind,
  screen: Component,
  props: Record<string, unknown>,
): Promise<Answers[Kind]> {
  shown.screens.push({ kind, ...props })
  const ready = answers[kind]
  if (ready !== undefined) return Promise.resolve(ready)
  return new Promise((resolve) => {
    const end = cover(
      screen,
      {
        ...props,
        onAnswer(answer: Answers[Kind]) {
          end()
          resolve(answer)
        },
      },
      ABOVE_TOASTS,
    )
  })
}
