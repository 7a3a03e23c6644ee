import { chromium } from 'playwright'
import { preview } from 'vite'
import { launchOptions } from './chromium.js'

const VERSION = '9.9.9'
// Starts what `npm run build` has built, beside the sample server, and opens the home tab and a page of each folder.
const PAGES = {
  '': '[data-product]',
  'pages/version/index': 'h1',
  'pagePro/detail/index?id=20101': '.buy',
  'pagepublic/find/zhInfo/index?id=22600': '[role=tab], .strip',
  'pageMine/helpCenter/center/index': 'h1',
  'pageAdmin/order/index?id=208': 'h1',
  'pageMine/setting/aboutUs/index': `p:has-text("V${VERSION}")`,
}

process.env.VITE_SAMPLE = 'on'
const server = await preview({ logLevel: 'error', preview: { port: 0 } })
const address = server.resolvedUrls?.local[0]
const browser = await chromium.launch(launchOptions())
/** @type {string[]} */
const errors = []
try {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 } })
  // A guest would be led on to sign in.
  const store = { account: '13800000002', password: 'veltora123' }
  const answer = await context.request.post(`${address}api/auth/login`, { data: store })
  const { token, user: userInfo } = (await answer.json()).data
  // The session comes from the vault of a phone's shell, and nowhere else.
  await context.addInitScript(
    (/** @type {{ stored: object, token: string, version: string }} */ { stored, token, version }) => {
      for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, JSON.stringify(value))
      const vault = { read: async () => JSON.stringify(token), write: async () => {}, remove: async () => {} }
      Object.assign(window, { veltoraShell: { vendors: { version }, vault } })
    },
    { stored: { android_consent: true, has_read_privacy: true, first_flag: true, userInfo }, token, version: VERSION },
  )
  for (const [path, sign] of Object.entries(PAGES)) {
    const page = await context.newPage()
    page.on('pageerror', (error) => errors.push(`${path}: ${error.message}`))
    await page.goto(`${address}#/${path}`)
    await page.locator(`.page:not([inert]) :is(${sign})`).first().waitFor({ timeout: 20_000 })
    await page.close()
  }

  // A gap in the line: for the app's own script, and for a page's, which older browsers then don't ask for again.
  const page = await context.newPage()
  const lose = (/** @type {string} */ files, /** @type {number} */ times) =>
    page.route(files, (route) => route.abort(), { times })
  await lose('**/assets/start-*.js', 1)
  await page.goto(`${address}#/pageMine/helpCenter/center/index`)
  await page.locator('.page:not([inert]) h1').waitFor({ timeout: 20_000 })
  await page.evaluate(() => Object.assign(window, { isFirst: true }))
  await lose('**/assets/aboutUs-*.js', 2)
  await page.evaluate(() => void (location.hash = '#/pageMine/setting/aboutUs/index'))
  await page.locator(`.page:not([inert]) ${PAGES['pageMine/setting/aboutUs/index']}`).waitFor({ timeout: 20_000 })
  if (await page.evaluate(() => 'isFirst' in window)) errors.push('The app has not been loaded anew')
} finally {
  await browser.close()
  await server.close()
}
if (errors.length) throw new Error(errors.join('\n'))
console.log(`The built app opens: ${Object.keys(PAGES).length} pages without an error`)
