import { chromium } from 'playwright'
import { build, preview } from 'vite'
import { ensureChromium, launchOptions } from './chromium.js'

// Builds the app, opens it in a slowed Chromium and prints its speed as one JSON line. It measures, it judges nothing.
const SLOWER = 4
const CARDS = 100
const OPENINGS = 200
const ROUNDS = 12
/** For so long a new tab keeps the browser busy with itself. */
const TAB_OPENS = 1500
/** A phone on "slow 4G". */
const SLOW_4G = { offline: false, latency: 150, downloadThroughput: 1.6e6 / 8, uploadThroughput: 0.75e6 / 8 }

ensureChromium()
const browser = await chromium.launch(launchOptions())
const photograph = await (await browser.newPage()).screenshot({ type: 'jpeg', quality: 60 })
/** One photograph stands for every picture of the shop: its drawings would cost more than the app does. */
const photographs = /** @type {import('vite').Plugin} */ ({
  name: 'photographs',
  enforce: 'pre',
  configurePreviewServer: ({ middlewares }) =>
    void middlewares.use('/pictures', (_request, reply) => {
      reply.setHeader('Content-Type', 'image/jpeg')
      reply.end(photograph)
    }),
})

/** @type {import('vite').PreviewServer[]} */
const servers = []
/** Builds the app, with the phone's stand-ins or as it goes to users, and serves it beside the sample server. */
async function serve(/** @type {'on' | 'off'} */ sample) {
  const outDir = `dist/bench-${sample}`
  process.env.VITE_SAMPLE = sample
  await build({ logLevel: 'error', build: { outDir } })
  process.env.VITE_SAMPLE = 'on'
  const server = await preview({ logLevel: 'error', preview: { port: 0 }, build: { outDir }, plugins: [photographs] })
  servers.push(server)
  const address = server.resolvedUrls?.local[0] ?? ''
  // The server is asked once before, so that it answers at once.
  await fetch(`${address}api/common/homeinfo`)
  return address
}
const usersApp = await serve('off')
const address = await serve('on')

try {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 }, reducedMotion: 'reduce' })
  await context.addInitScript(() => {
    for (const key of ['android_consent', 'first_flag', 'has_read_privacy']) localStorage.setItem(key, 'true')
    // From inside the page, so that starting a browser's process doesn't count.
    const times = { frame: 0, taps: 0, products: 0 }
    const signs = { frame: '.at-home .first-frame, .tab-bar', taps: '.tab-bar', products: '[data-product]' }
    const drawn = new Promise((resolve) => {
      requestAnimationFrame(function look() {
        for (const name of /** @type {(keyof typeof times)[]} */ (Object.keys(times))) {
          if (!times[name] && document.querySelector(signs[name])) times[name] = Math.round(performance.now())
        }
        if (times.products) resolve(times)
        else requestAnimationFrame(look)
      })
    })
    Object.assign(window, { drawn })
  })

  /** Starts the app in a fresh tab. Gives the times, in ms, until its frame is there, takes taps, and has products. */
  async function start(/** @type {string} */ at, /** @type {typeof SLOW_4G | undefined} */ network = undefined) {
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
    await page.waitForTimeout(TAB_OPENS)
    await page.goto(at, { waitUntil: 'commit' })
    // Playwright's own way to wait would put 100 ms of work into the page.
    const { result } = await devtools.send('Runtime.evaluate', {
      expression: 'drawn',
      awaitPromise: true,
      returnByValue: true,
    })
    const drawn = /** @type {{ frame: number, taps: number, products: number }} */ (result.value)
    return { page, devtools, ...drawn, js: script }
  }

  /** Waits until the app has asked for nothing for a while. */
  async function calm(/** @type {import('playwright').Page} */ page) {
    let asked = Date.now()
    const hear = () => (asked = Date.now())
    page.on('request', hear)
    while (Date.now() - asked < 3000) await page.waitForTimeout(200)
    page.off('request', hear)
  }

  /** What a guest's phone asks for at a start, for ten products and for ten returns: how many requests, and their kB. */
  async function countTraffic() {
    const [start, products, returns] = [1, 2, 3].map(() => ({ requests: 0, kB: 0 }))
    let part = start
    const page = await context.newPage()
    const devtools = await context.newCDPSession(page)
    await devtools.send('Network.enable')
    devtools.on('Network.loadingFinished', ({ encodedDataLength }) => {
      // What comes from the cache has no length.
      if (!part || !encodedDataLength) return
      part.requests += 1
      part.kB += encodedDataLength / 1000
    })
    await page.goto(usersApp)
    await page.waitForSelector('[data-product]:not(:empty)')
    await calm(page)
    const ids = await page.$$eval('[data-product]', (cards) => cards.map((card) => card.dataset.product))
    for (const id of [...new Set(ids)].slice(0, 10)) {
      part = products
      await page.evaluate((id) => void (location.hash = `#/pagePro/detail/index?id=${id}`), id)
      await calm(page)
      part = returns
      await page.evaluate(() => history.back())
      await calm(page)
    }
    await page.close()
    return { start, products, returns }
  }

  const traffic = await countTraffic()
  const slow = await start(usersApp, SLOW_4G)
  await slow.page.close()
  const fast = await start(usersApp)
  await fast.page.close()
  const { page, devtools } = await start(address)
  // Whoever goes on using the app has its pictures in the cache.
  await devtools.send('Network.disable')

  // Lets the app fetch its other pages first.
  await calm(page)

  /** Goes to another page of the app and gives the times until the cards in sight are drawn, and all of them. */
  const go = (/** @type {string} */ path, /** @type {number} */ cards) =>
    page.evaluate(async ([path, cards]) => {
      const begin = performance.now()
      if (path) location.hash = path
      else history.back()
      const find = (/** @type {string} */ which) => [
        ...document.querySelectorAll(`section.page:not([inert]) [data-product]${which}`),
      ]
      const until = async (/** @type {() => boolean} */ isDone) => {
        while (!isDone()) await new Promise((resolve) => setTimeout(resolve))
        await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
        return performance.now() - begin
      }
      const turned = () => (path ? location.hash === path : location.hash !== '#/demo/cards')
      const isInSight = (/** @type {Element} */ card) => card.getBoundingClientRect().top < innerHeight
      return {
        sight: await until(() => turned() && find('').length >= cards && !find(':empty').some(isInSight)),
        all: await until(() => find(':not(:empty)').length >= cards),
      }
    }, /** @type {const} */ ([path, cards]))
  const timings = { open: [0], openAll: [0], back: [0] }
  for (let round = 0; round < ROUNDS; round++) {
    const { sight, all } = await go('#/demo/cards', CARDS)
    timings.open[round] = sight
    timings.openAll[round] = all
    timings.back[round] = (await go('', 1)).sight
  }
  // The first opening fetches the rows.
  const middle = (/** @type {number[]} */ times) => times.slice(1).sort((a, b) => a - b)[(ROUNDS - 1) >> 1] ?? 0

  // A floor plan: how long its 3000 booths take to be drawn, and how many frames a second follow two fingers.
  await page.evaluate(() => void (location.hash = '#/demo/plan'))
  await page.waitForSelector('button.start:enabled')
  const drawPlan = () =>
    page.evaluate(async () => {
      const settle = () => new Promise((resolve) => setTimeout(resolve, 300))
      const button = /** @type {HTMLElement} */ (document.querySelector('button.start'))
      const begin = performance.now()
      button.click()
      while (!document.querySelector('.plan canvas')) await new Promise((resolve) => setTimeout(resolve))
      await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
      const drawn = performance.now() - begin
      await settle()

      const surface = document.querySelector('.surface')
      const touch = (/** @type {string} */ type, /** @type {number} */ pointerId, /** @type {number} */ clientX) =>
        surface?.dispatchEvent(new PointerEvent(type, { pointerId, pointerType: 'touch', clientX, clientY: 400 }))
      const spread = (/** @type {string} */ type, /** @type {number} */ by) => {
        touch(type, 1, 150 - by)
        touch(type, 2, 230 + by)
      }
      const frame = () => new Promise((resolve) => requestAnimationFrame(resolve))
      spread('pointerdown', 0)
      const from = await frame()
      let to = from
      for (let step = 1; step <= 60; step++) {
        spread('pointermove', step)
        to = await frame()
      }
      spread('pointerup', 60)
      button.click()
      await settle()
      return { drawn, frames: 60_000 / (to - from) }
    })
  const plans = []
  for (let round = 0; round < ROUNDS; round++) plans[round] = await drawPlan()
  await page.evaluate(() => history.back())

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
    JSON.stringify(
      {
        frame: fast.frame,
        taps: fast.taps,
        start: fast.products,
        frame4g: slow.frame,
        start4g: slow.products,
        open: Math.round(middle(timings.open)),
        openAll: Math.round(middle(timings.openAll)),
        back: Math.round(middle(timings.back)),
        plan: Math.round(middle(plans.map(({ drawn }) => drawn))),
        planFrames: Math.round(middle(plans.map(({ frames }) => frames))),
        js: Math.round(fast.js / 1000),
        heap: after,
        heapBefore: before,
        traffic,
      },
      (_, value) => (typeof value === 'number' ? Number(value.toFixed(1)) : value),
    ),
  )
} finally {
  await browser.close()
  for (const server of servers) await server.close()
}
