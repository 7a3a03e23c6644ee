/*
 * Checks the lists of favourites and visited products against the server's own records. Expected
 * names are worked out anew from those records at each step, so a removal changes both sides of
 * the comparison. The test goes in one line through cancelling, removing, changing tabs and
 * removing from the product's page, and each step builds on the state before it.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { back } from '@/platform/pages/stack'
import { openApp } from '../../../test/app'

/**
 * Panels of tabs that aren't chosen are inert and may still hold their cards, so they are left
 * out.
 */
const cards = () =>
  [...document.querySelectorAll('[role=tabpanel]:not([inert]) article')].map(({ ariaLabel }) => ariaLabel)

test('a favourite is removed after a question, and the history stays', async () => {
  const { server } = await openApp({ path: '/pagePro/collectGoodsList/index', user: 1 })
  const { products, people } = server.control.world
  const { favourites, visited } = people.get(1)!
  // Ten is what the list shows at first; the order of the ids is checked too.
  const names = (ids: number[]) =>
    ids.slice(0, 10).map((id) => products.find(({ product_id }) => product_id === id)!.store_name)
  await expect.poll(cards).toEqual(names(favourites))

  await page.getByRole('button', { name: '删除', exact: true }).nth(1).click()
  await page.getByRole('button', { name: '取消', exact: true }).click()
  const before = names(favourites)
  await page.getByRole('button', { name: '删除', exact: true }).nth(1).click()
  await page.getByRole('button', { name: '确定', exact: true }).click()
  await expect.element(page.getByText('删除成功！')).toBeVisible()
  await expect.poll(cards).toEqual(names(favourites))
  expect(names(favourites)).not.toContain(before[1])

  await page.getByRole('tab', { name: '浏览记录' }).click()
  await expect.poll(cards).toEqual(names(visited))
  // Set up only now, when both tabs have loaded, so that any request it sees comes from going back
  // to the first tab.
  const asked = vi.spyOn(server, 'fetch')
  await page.getByRole('tab', { name: '收藏' }).click()
  await expect.poll(cards).toEqual(names(favourites))
  expect(asked).not.toHaveBeenCalled()

  // One whose heart is taken away on its own page leaves the list, too.
  const [kept] = names(favourites)
  await page.getByRole('article').first().getByRole('button', { name: kept }).click()
  await page.getByRole('button', { name: '收藏', exact: true }).click()
  await expect.poll(() => names(favourites)).not.toContain(kept)
  back()
  await expect.poll(cards).toEqual(names(favourites))
})
