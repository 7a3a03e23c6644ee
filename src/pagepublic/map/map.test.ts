/*
 * Opens the map as a question from another page, and checks that confirming answers it once and
 * returns there.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { askFrom, openApp } from '../../../test/app'

test('a chosen place is told once, however often the user taps', async () => {
  await openApp({ path: '/pages/version/index' })
  const told = await askFrom('/pagepublic/map/index', {})
  const sure = page.getByRole('button', { name: '确定' })
  await expect.element(sure).toBeVisible()
  // Clicking the bare element twice in a row leaves no wait between the taps, so the second comes
  // before the page can have gone.
  const button = sure.element() as HTMLElement
  button.click()
  button.click()
  await expect.poll(() => topPage()!.route).toBe('pages/version/index')
  expect(told).toHaveBeenCalledTimes(1)
  expect(told.mock.lastCall![0]).toMatchObject({ province: '上海市', location: expect.any(String) })
})
