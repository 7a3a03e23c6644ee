/*
 * Checks which pictures a product's album has, where its back button leads, and how sharing
 * recovers from a failed request. The choice of pictures is tested directly, the rest through the
 * opened app.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { arriveAt, createServer, openApp } from '../../../../test/app'
import { picturesOf } from '../album'

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })

test('a product without an album has its main picture', () => {
  expect(picturesOf({ slider_image: ['a', 'b'], image: 'c' })).toEqual(['a', 'b'])
  // An empty album counts like a missing one, and with no main picture either the result is an
  // empty list, not a list holding undefined.
  expect(picturesOf({ slider_image: [], image: 'c' })).toEqual(['c'])
  expect(picturesOf({})).toEqual([])
})

test('an album leads back to its list; a shared one on to the company', async () => {
  const LIST = 'pagePro/company/companyGoodsAlbumList/index'
  await openApp({ path: `/${LIST}?merchantId=201` })
  await page.getByRole('article').first().getByRole('button').first().click()
  await expect.element(page.getByText('6张照片 +1个视频')).toBeVisible()
  await button('返回').click()
  await arriveAt(LIST)

  // Opened directly, the album has no list beneath it to return to, so the back button leads to
  // the company instead.
  await openApp({ path: '/pagePro/company/companyGoodsAlbumInfo/index?id=20101&type=0' })
  await expect.element(page.getByText('6张照片 +1个视频')).toBeVisible()
  await button('返回').click()
  await arriveAt('pagePro/company/companyInfo/index')
})

test('without words to share the page stays usable, and the next tap asks again', async () => {
  const server = createServer()
  server.control.fail({ path: '/api/common/share_config', status: 500 })
  await openApp({ path: '/pagePro/company/companyGoodsAlbumInfo/index?id=20101&type=0', server })
  await button('分享').click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  // The failure must not be remembered: once the server answers again, the same button has to
  // fetch the texts anew and open the sheet.
  server.control.mend()
  await button('分享').click()
  await expect.element(page.getByRole('dialog', { name: '分享给好友' })).toBeVisible()
})
