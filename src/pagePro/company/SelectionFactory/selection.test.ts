/*
 * Tests the automatic ticking of factories first as a plain function and then on its page. The
 * first part passes the same map and set through several calls, as they carry the user's choices
 * from one fetched page to the next. The second opens the page as a question from a product page
 * and checks the answer it gives back.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { ChosenStore } from '@/composables/questions'
import { topPage } from '@/platform/pages/stack'
import { askFrom, openApp } from '../../../../test/app'
import { preselect } from './selection'

test('new factories are ticked up to ten, and nothing that the user has unticked', () => {
  const [chosen, seen] = [new Map<number, ChosenStore>(), new Set<number>()]
  const factories = (from: number, to: number) =>
    Array.from({ length: to - from + 1 }, (_, place) => ({ mer_id: from + place, mer_name: '' }))
  // The entry with id 0 is skipped without taking one of the ten places, so 1 to 10 are all
  // ticked.
  preselect(chosen, seen, [{ mer_id: 0, mer_name: '' }, ...factories(1, 10)])
  expect([...chosen.keys()]).toEqual(factories(1, 10).map(({ mer_id }) => mer_id))
  chosen.delete(3)
  chosen.delete(4)
  // Eight are left after 3 and 4 were unticked. Fetching 1 to 10 again adds nothing, as all have
  // been seen; 11 and 12 then fill the two free places.
  preselect(chosen, seen, factories(1, 10))
  preselect(chosen, seen, factories(11, 20))
  expect([...chosen.keys()]).toEqual([1, 2, 5, 6, 7, 8, 9, 10, 11, 12])
})

test('the chosen factories are told once, and none are not told at all', async () => {
  await openApp({ path: '/pagePro/detail/index?id=20101&type=0&product_id=20101' })
  const below = topPage()
  const told = await askFrom('/pagePro/company/SelectionFactory/index', { id: 20101 })
  const ticks = page.getByRole('checkbox')
  // The second page is fetched at once, and would be ticked in the place of others.
  await expect.poll(() => ticks.elements().length).toBe(13)
  const ticked = () => ticks.elements().filter(({ ariaChecked }) => ariaChecked === 'true') as HTMLElement[]
  const confirm = page.getByRole('button', { name: '确认' })
  expect(ticked()).toHaveLength(10)
  // The list is taken once before the loop, so unticking doesn't shift the elements still to be
  // clicked.
  for (const tick of ticked()) tick.click()
  await confirm.click()
  await expect.element(page.getByText('请最少选取一家工厂甄选哦~')).toBeVisible()
  // Ticked in reverse, because the answer keeps the order of ticking: 202 before 201.
  await ticks.nth(1).click()
  await ticks.nth(0).click()
  await confirm.click()
  expect(told).toHaveBeenCalledOnce()
  expect((told.mock.calls[0]![0] as ChosenStore[]).map(({ mer_id }) => mer_id)).toEqual([202, 201])
  expect(topPage()).toBe(below)
})
