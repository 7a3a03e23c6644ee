/*
 * Checks useFollow through the rendered app and the test server's records. The first test follows
 * a store that two rows show at once; the second likes a post while the server's replies are held
 * back, which separates what shows at once from what the server has taken over.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { restBeforeTaps } from '@/platform/pages/taps'
import { openApp } from '../../test/app'
import { listenTo } from '../../test/asked'

test('following a store shows in every list, and counts when the server knew it already', async () => {
  const { server } = await openApp({ path: '/demo/index?show=Call', user: 3 })
  const { people, merchants } = server.control.world
  const [{ mer_id, mer_name, care_count }] = merchants as [(typeof merchants)[0]]
  const { follows } = people.get(3)!
  const rows = page.getByText(mer_name)
  const button = page.getByRole('button', { name: '关注' }).first()
  const shows = async (count: number, text: string) => {
    for (const place of [0, 1]) {
      const row = rows.nth(place)
      await expect.element(row).toHaveTextContent(`${count}人关注`)
      expect(row.element().nextElementSibling).toHaveTextContent(text)
    }
  }
  await shows(care_count, '关注')

  await button.click()
  await expect.element(page.getByText('关注成功')).toBeVisible()
  await shows(care_count + 1, '已关注')
  expect(follows).toContain(mer_id)

  await button.click()
  await expect.element(page.getByText('取消关注成功')).toBeVisible()
  await shows(care_count, '关注')

  // The server now knows of a follow that the page doesn't show. It refuses the next one as a
  // repeat, which counts as success, so the raised figure stays.
  follows.push(mer_id)
  await button.click()
  await shows(care_count + 1, '已关注')
})

test('a like shows at once, and the server learns what the user has seen last', async () => {
  const { server } = await openApp({ path: '/pagepublic/community/communityInfo/index?id=455', user: 3 })
  const asked = listenTo(server)
  const post = server.control.world.posts.find(({ community_id }) => community_id === 455)!
  const likes = post.likes + post.likedBy.size
  const like = page.getByRole('button', { name: '点赞' }).last()
  const shows = (on: boolean) => expect.element(like).toHaveAccessibleName(`点赞 ${likes + Number(on)}`)

  // The second of two quick taps is only an echo.
  restBeforeTaps(60_000)
  await like.dblClick()
  await shows(true)
  await expect.poll(() => post.likedBy.has(3)).toBe(true)

  // From here on no tap is taken for an echo, however quickly it follows the last.
  restBeforeTaps(0)
  server.control.fail({ path: '/api/community/start', held: true })
  for (const on of [false, true, false, true]) {
    await like.click()
    await shows(on)
  }
  server.control.mend()
  // One request came from the double click and one from the first tap of the loop, which is held.
  // The other three taps only change what is wanted, so a single request follows, for the last
  // state.
  await expect.poll(() => asked('/api/community/start/455').length).toBe(3)
  await expect.poll(() => post.likedBy.has(3)).toBe(true)
  await shows(true)

  // What the server doesn't take over goes back.
  server.control.fail({ path: '/api/community/start', held: true, status: 400 })
  // While the refusal is held the like shows as taken back; once it arrives, the last state the
  // server accepted returns.
  await like.click()
  await shows(false)
  server.control.mend()
  await shows(true)
})
