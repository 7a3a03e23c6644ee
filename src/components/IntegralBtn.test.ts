/*
 * Checks who is shown the floating invitation, how it unfolds and folds, and how a floating button
 * moves aside while somebody scrolls. place prepares the server's settings and the user, then
 * shows the button on the demo page. Position is measured against the screen's edge, since a
 * button that gave way is still in the document.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page, type Locator } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { useStore } from '@/store/app'
import { answered, createServer, openApp } from '../../test/app'
import { swipe } from '../../test/swipe'

afterEach(() => void vi.useRealTimers())

const handle = page.getByRole('button', { name: /一键开店|城市\s合伙人/ })

/** At the screen's edge, partly beyond it. */
const isAside = (button: Locator) => button.element().getBoundingClientRect().right > innerWidth

async function place(settings: { seeksPartners?: boolean; hidesSelling?: boolean }, user?: number) {
  const server = createServer()
  // Later settings win, so partners are not sought unless a case asks for them. This has to happen
  // before the app opens and reads its configuration.
  Object.assign(server.control.world.settings, { seeksPartners: false }, settings)
  await openApp({ path: '/demo/index?show=Popups', user, server })
  // Waits for the configuration to arrive, so that the button is judged by the settings of the
  // case and not by the store's first values.
  await expect.poll(() => useStore().globalConfig.status).toBe(settings.hidesSelling ?? false)
  await page.getByRole('button', { name: 'IntegralBtn' }).click()
}

test.for<[who: string, settings: object, user?: number]>([
  ['a guest', {}],
  ['a user without a store', {}, 1],
  ['a store member who may become a partner', { seeksPartners: true }, 2],
])('%s is invited', async ([, settings, user]) => {
  await place(settings, user)
  await expect.element(handle).toBeVisible()
})

test.for<[who: string, settings: object, user?: number]>([
  ['a store member', {}, 2],
  ['anybody while selling is hidden', { hidesSelling: true }],
])('%s is not invited', async ([, settings, user]) => {
  await place(settings, user)
  // An absent button proves nothing while requests are still under way, as it could yet appear.
  await answered()
  await expect.element(handle).not.toBeInTheDocument()
})

test('the invitation slides out, folds back by itself, and leads to the form', async () => {
  await place({})
  await expect.element(handle).toBeVisible()
  // From here on the folding depends on the test's clock alone.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const isOut = () => handle.element().getAttribute('aria-expanded') === 'true'

  // Sideways distance decides, and it must exceed 10. From folded, a move of 0, 0 is a tap and
  // unfolds. Then 10 to the right changes nothing and 11 folds, while 10 to the left changes
  // nothing and 11 unfolds. The 40 downwards has no effect by itself. The last row leaves the
  // button out for the check of the timer.
  const moves: [across: number, down: number, out: boolean][] = [
    [0, 40, false],
    [0, 0, true],
    [10, 40, true],
    [11, 40, false],
    [-10, 40, false],
    [-11, 40, true],
  ]
  for (const [across, down, out] of moves) {
    swipe(handle.element(), across, down)
    await vi.advanceTimersByTimeAsync(0)
    expect([across, down, isOut()]).toEqual([across, down, out])
  }
  // It folds 5000 ms after the last swipe: still out at 4999, folded one later. The steps of 0 ms
  // in the loop use up none of that time.
  await vi.advanceTimersByTimeAsync(4999)
  expect(isOut()).toBe(true)
  await vi.advanceTimersByTimeAsync(1)
  expect(isOut()).toBe(false)
  await expect.poll(() => isAside(handle)).toBe(true)

  // The first tap unfolds the button, and the second, on the unfolded one, opens the form.
  swipe(handle.element(), 0, 0)
  swipe(handle.element(), 0, 0)
  await expect.poll(() => topPage()!.route).toBe('pageMine/storeApply/index')
})

test('a floating button gives way to whoever reads on, and comes back', async () => {
  await openApp({ path: '/pagePro/qiugou/qiugouList/index', user: 1 })
  const button = page.getByRole('button', { name: '发布求购' })
  await expect.element(button).toBeVisible()
  const isAsideAfter = (step: number) => () => {
    // Scrolls again at every poll, so the page keeps moving until the button has reacted: 20 down
    // at a time to send it away, 5 up to bring it back.
    topPage()!.scroller!.scrollBy(0, step)
    return isAside(button)
  }
  await expect.poll(isAsideAfter(20)).toBe(true)
  await expect.poll(isAsideAfter(-5)).toBe(false)
})
