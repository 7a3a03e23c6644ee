import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../test/app'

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

  follows.push(mer_id)
  await button.click()
  await shows(care_count + 1, '已关注')
})
