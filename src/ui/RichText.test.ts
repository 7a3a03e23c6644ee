/*
 * Follows links and a picture in a rich text on the demo page, going back after each link so that
 * the next one can be reached.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back, topPage } from '@/platform/pages/stack'
import { arriveAt, openApp } from '../../test/app'

test('links open their pages inside the app, pictures open large', async () => {
  await openApp({ path: '/demo/index?show=RichText' })
  for (const [name, id] of [
    ['查看配套机械手', '7'],
    ['配套模温机', '8'],
  ] as const) {
    await page.getByRole('link', { name }).click()
    await arriveAt('pagePro/detail/index')
    // An exact match: the product's number arrives as a string, with nothing beside it.
    expect(topPage()!.query).toEqual({ id })
    back()
  }
  // An outside address opens in the app's web page view.
  await page.getByRole('link', { name: '下载说明书' }).click()
  await arriveAt('pages/webview/index')
  expect(topPage()!.query).toMatchObject({ url: 'https://www.example.com/manual' })
  back()
  await page.getByRole('img', { name: '车间' }).click()
  await expect.element(page.getByRole('dialog')).toBeVisible()
})
