import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { useStore } from '@/store/indexNew'
import { openApp } from '../../test/app'
import { swipe } from '../../test/swipe'

afterEach(() => void vi.useRealTimers())

test('news of trade fairs show once, until they are swiped away', async () => {
  // They end by themselves after 3 seconds.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  const { server } = await openApp({ path: '/demo/index?show=Popups', user: 1 })
  await page.getByRole('button', { name: 'ExhibitorPush' }).click()
  const invitation = page.getByRole('button', { name: '恭喜您收到现场邀请！' })
  await expect.element(invitation).toBeVisible()
  const card = invitation.element()
  const { read } = server.control.world.people.get(1)!
  for (const down of [-30, 80]) swipe(card, 0, down)
  await expect.element(invitation).toBeVisible()
  expect(read).toEqual([])

  swipe(page.getByRole('button', { name: '又一波新的专业观众入场啦！' }).element(), 0, 0)
  await vi.waitFor(
    () => expect(topPage()!.query).toMatchObject({ type: '2', is_yq: '0', is_czs: '1', can_yq: '1' }),
    5000,
  )
  await vi.waitFor(() => expect(read).toHaveLength(1), 5000)

  swipe(card, 0, -31)
  await vi.waitFor(() => expect(card.isConnected).toBe(false))
  expect(useStore().exhibitorPushStatus).toBe('end')
})
