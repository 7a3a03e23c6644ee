import { chromium } from 'playwright'
import { build, preview } from 'vite'
import { ensureChromium, findChromium } from './chromium.js'

// Builds the app, opens it in a slowed Chromium and prints its speed as one JSON line. It measures, it judges nothing.
const SLOWER = 4
const CARDS = 100
const OPENINGS = 200

ensureChromium()
process.env.VITE_SAMPLE = 'on'
await build({ logLevel: 'error', build: { outDir: 'dist/bench' } })
const server = await preview({ logLevel: 'error', preview: { port: 0 }, build: { outDir: 'dist/bench' } })
const address = server.resolvedUrls?.local[0] ?? ''
const browser = await chromium.launch({
  executablePath: findChromium(),
  args: ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--disable-quic'],
})

/** A phone on "slow 4G". */
const SLOW_4G = { offline: false, latency: 150, downloadThroughput: 1.6e6 / 8, uploadThroughput: 0.75e6 / 8 }

try {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 }, reducedMotion: 'reduce' })
  await context.addInitScript(() => {
    for (const key of ['android_consent', 'first_flag', 'has_read_privacy']) localStorage.setItem(key, 'true')
  })
  // The server is asked once before, so that it answers at once.
  await fetch(`${address}api/common/homeinfo`)
  // One photograph stands for every picture of the shop: its drawings would cost more than the app does.
  const photograph = await (await context.newPage()).screenshot({ type: 'jpeg', quality: 60 })
  await context.route('**/pictures/**', (route) => route.fulfill({ contentType: 'image/jpeg', body: photograph }))

  /** Starts the app in a fresh tab and gives the times, in ms, until its frame and its first products are drawn. */
  async function start(/** @type {typeof SLOW_4G | undefined} */ network) {
    const page = await context.newPage()
    const devtools = await context.newCDPSession(page)
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER })
    await devtools.send('Network.enable')
    await devtools.send('Network.setCacheDisabled', { cacheDisabled: true })
    if (network) await devtools.send('Network.emulateNetworkConditions', network)
    let script = 0
    /** @type {Set<string>} */
    const scripts = new Set()
    devtools.on('Network.responseReceived', ({ requestId, type }) => {
      if (type === 'Script') scripts.add(requestId)
    })
    devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
      if (scripts.has(requestId)) script += encodedDataLength
    })
    const began = Date.now()
    await page.goto(address, { waitUntil: 'commit' })
    await page.waitForSelector('[role="tab"]')
    const frame = Date.now() - began
    await page.waitForSelector('[data-product]')
    return { page, devtools, frame, products: Date.now() - began, js: script }
  }

  const slow = await start(SLOW_4G)
  await slow.page.close()
  const { page, devtools, frame, products, js } = await start()

  // Lets the app fetch its other pages first.
  await page.waitForLoadState('networkidle')
  await page.waitForTimeout(3000)
  await page.waitForLoadState('networkidle')

  /** Goes to another page of the app and gives the time until it is drawn. */
  const go = (/** @type {string} */ path, /** @type {number} */ cards) =>
    page.evaluate(async ([path, cards]) => {
      const begin = performance.now()
      if (path) location.hash = path
      else history.back()
      const isThere = () => document.querySelectorAll('section.page:not([inert]) [data-product]').length >= cards
      const turned = () => (path ? location.hash === path : location.hash !== '#/demo/cards') && isThere()
      while (!turned()) await new Promise((resolve) => setTimeout(resolve))
      await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
      return performance.now() - begin
    }, /** @type {const} */ ([path, cards]))
  const timings = { open: [0], back: [0] }
  for (let round = 0; round < 6; round++) {
    timings.open[round] = await go('#/demo/cards', CARDS)
    timings.back[round] = await go('', 1)
  }
  // The first opening fetches the rows.
  const middle = (/** @type {number[]} */ times) => times.slice(1).sort((a, b) => a - b)[2] ?? 0

  const heap = async () => {
    await devtools.send('HeapProfiler.collectGarbage')
    return (await devtools.send('Runtime.getHeapUsage')).usedSize / 1e6
  }
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 })
  const before = await heap()
  for (let opening = 0; opening < OPENINGS; opening++) {
    await page.evaluate(async () => {
      const settle = () => new Promise((resolve) => setTimeout(resolve, 20))
      location.hash = '#/pages/version/index'
      await settle()
      history.back()
      await settle()
    })
  }
  const after = await heap()

  console.log(
    JSON.stringify({
      frame,
      start: products,
      frame4g: slow.frame,
      start4g: slow.products,
      open: Math.round(middle(timings.open)),
      back: Math.round(middle(timings.back)),
      js: Math.round(js / 1000),
      heap: Number(after.toFixed(1)),
      heapBefore: Number(before.toFixed(1)),
    }),
  )
} finally {
  await browser.close()
  await server.close()
}
