/*
 * Checks the news cards on trade fairs in a running app with a test server. showNews opens them
 * for user 1 and returns that person's record in the server's world, whose read list tells which
 * news counted as read. The store's exhibitorPushStatus tells whether more may come.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { useStore } from '@/store/app'
import { openApp } from '../../test/app'
import { swipe } from '../../test/swipe'

afterEach(() => void vi.useRealTimers())

const path = '/demo/index?show=Popups'
const card = (text: string) => page.getByRole('button', { name: text })

async function showNews() {
  // Set before the app opens, so that the timer between two cards is already the fake one.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const { server } = await openApp({ path, user: 1 })
  await page.getByRole('button', { name: 'ExhibitorPush' }).click()
  await expect.element(card('【观展有礼】')).toBeVisible()
  return server.control.world.people.get(1)!
}

test('news of trade fairs come one by one, and following one ends them', async () => {
  const { read } = await showNews()
  vi.advanceTimersByTime(3000)
  // Lets the time of the change pass, too.
  await expect.poll(() => card('又一波新的专业观众入场啦！').query()).not.toBeNull()
  await card('又一波新的专业观众入场啦！').click()
  await expect.poll(() => topPage()!.query).toMatchObject({ type: '2', is_yq: '0', is_czs: '1', can_yq: '1' })
  await expect.poll(() => read).toHaveLength(1)
  expect(useStore().exhibitorPushStatus).toBe('end')
})

test('a swipe puts all of them away', async () => {
  const { read } = await showNews()
  const shown = card('【观展有礼】').element()
  // A swipe down must exceed 30: at 30 the news goes on, at 31 it ends.
  swipe(shown, 0, 30)
  expect(useStore().exhibitorPushStatus).toBe('loading')
  swipe(shown, 0, 31)
  expect(useStore().exhibitorPushStatus).toBe('end')
  await expect.poll(() => shown.isConnected).toBe(false)
  // Swiping away marks nothing as read, unlike following a card.
  expect(read).toEqual([])
})
