import { chromium } from 'playwright'
import { preview } from 'vite'
import { launchOptions } from './chromium.js'

// Starts what `npm run build` has built, beside the sample server, and opens the home tab and a page of each folder.
const PAGES = {
  '': '[data-product]',
  'pages/version/index': 'h1',
  'pagePro/detail/index?id=20101': '.buy',
  'pagepublic/find/zhInfo/index?id=22600': '[role=tab], .strip',
  'pageMine/helpCenter/center/index': 'h1',
  'pageAdmin/order/index?id=208': 'h1',
}

process.env.VITE_SAMPLE = 'on'
const server = await preview({ logLevel: 'error', preview: { port: 0 } })
const browser = await chromium.launch(launchOptions())
/** @type {string[]} */
const errors = []
try {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 } })
  await context.addInitScript(() => {
    for (const key of ['android_consent', 'has_read_privacy', 'first_flag']) localStorage.setItem(key, 'true')
  })
  for (const [path, sign] of Object.entries(PAGES)) {
    const page = await context.newPage()
    page.on('pageerror', (error) => errors.push(`${path}: ${error.message}`))
    await page.goto(`${server.resolvedUrls?.local[0]}#/${path}`)
    await page.locator(`.page:not([inert]) :is(${sign})`).first().waitFor({ timeout: 20_000 })
    await page.close()
  }
} finally {
  await browser.close()
  await server.close()
}
if (errors.length) throw new Error(errors.join('\n'))
console.log(`The built app opens: ${Object.keys(PAGES).length} pages without an error`)
