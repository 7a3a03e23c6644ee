/*
 * Follows coupons through the app, from taking one on the offers page or on a page of goods to
 * seeing it among the own ones and using it. The page tests open the app, press what a user would
 * press, and look into or change the world of the test server where the screen isn't enough. The
 * last two test plain functions for the validity and the name of a kind, without opening the app.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { kindName } from '@/components/coupon/kinds'
import { back, open, topPage } from '@/platform/pages/stack'
import { arriveAt, openApp } from '../../../test/app'
import { validity } from './validity'

test('a coupon that was taken is among the own ones, and leads to its goods', async () => {
  const { server } = await openApp({ path: '/pagepublic/coupon/couponUserList/index', user: 3 })
  // The page has this text more than once, so the first is taken.
  await expect.element(page.getByText('很遗憾，这里没有优惠券哦！').first()).toBeVisible()
  await page.getByRole('button', { name: '领券中心' }).click()
  await arriveAt('pagepublic/coupon/couponList/index')
  await page.getByRole('tab', { name: '品类券' }).click()
  // Panels count from zero, so this is the third one. The offer is looked up inside it, since an
  // article of the same name might stand in another panel.
  const offer = page.getByRole('tabpanel').nth(2).getByRole('article', { name: '原料采购券' })
  await offer.getByRole('button', { name: '立即领取' }).click()
  await expect.element(page.getByText('领取优惠券成功')).toBeVisible()
  await expect.element(offer.getByRole('button', { name: '去使用' })).toBeVisible()
  expect(server.control.world.people.get(3)!.coupons).toHaveLength(1)

  // The list of own coupons was opened while it was empty and has stayed below. It has to show the
  // new coupon on return.
  back()
  const own = page.getByRole('article', { name: '原料采购券' })
  await expect.element(own).toHaveTextContent('Veltora平台券')
  await own.getByRole('button', { name: '去使用' }).click()
  await arriveAt('pagepublic/couponSearch/index')
  // The query is compared as text: the id arrives as '5', not as a number.
  expect(topPage()!.query).toEqual({ couponId: '5' })
  await expect.element(page.getByText('满5000减80')).toBeVisible()
})

test('one that was taken on the page of goods is taken everywhere, whatever can be read afterwards', async () => {
  const { server } = await openApp({ path: '/pagepublic/coupon/couponList/index', user: 3 })
  const offer = page.getByRole('article', { name: '信塑辅机满减券' })
  await expect.element(offer.getByRole('button', { name: '立即领取' })).toBeVisible()

  await open('/pagePro/detail/index', { id: 20701, type: '0' })
  await page.getByRole('button', { name: '领券' }).click()
  const coupon = page.getByRole('listitem').filter({ hasText: '信塑辅机满减券' })
  // Reading the coupons of the store fails from here on, before the coupon is taken. The mark that
  // it has been taken therefore can't depend on reading that list again.
  server.control.fail({ path: '/api/coupon/store', http: 502 })
  await coupon.getByRole('button', { name: '立刻领取' }).click()
  await expect.element(page.getByText('领取成功！')).toBeVisible()
  await expect.element(coupon.getByRole('img', { name: '已领取' })).toBeVisible()

  // The offers below were read before the coupon was taken elsewhere, yet their button must have
  // changed.
  back()
  await expect.element(offer.getByRole('button', { name: '去使用' })).toBeVisible()
})

test('a guest signs in before he takes one', async () => {
  await openApp({ path: '/pagepublic/coupon/couponList/index' })
  await page.getByRole('button', { name: '立即领取' }).first().click()
  await expect.poll(() => topPage()!.route).toMatch(/ogin/)
})

test('a used coupon is told from one that has expired', async () => {
  const { server } = await openApp({ user: 3 })
  // The app is opened without a path first, so that the coupons can be put into the world before
  // the page that lists them is opened.
  const { people, now } = server.control.world
  // The first counts as used because of usedBy, though it was received just now. The second was
  // never used, but was received 400 days ago, which is past its end.
  people.get(3)!.coupons = [
    { coupon_user_id: 1, coupon_id: 1, received: now(), usedBy: 7 },
    { coupon_user_id: 2, coupon_id: 2, received: now() - 400 * 86_400_000 },
  ]
  await open('/pagepublic/coupon/couponUserList/index')
  await page.getByRole('tab', { name: '已使用/已过期' }).click()
  await expect.element(page.getByRole('article', { name: '信塑辅机满减券' })).toHaveTextContent('已使用')
  await expect.element(page.getByRole('article', { name: '平台通用券' })).toHaveTextContent('已过期')
})

// From the start of 1 March to the last second of 8 March makes 7 days, not 8. Within a single day
// it is 0, and the end keeps only its date.
test.for<[start_time: string, end_time: string, days: number]>([
  ['2026-03-01 00:00:00', '2026-03-08 23:59:59', 7],
  ['2026-03-08 10:00:00', '2026-03-08 23:59:59', 0],
])('from %s to %s', ([start_time, end_time, days]) => {
  expect(validity({ start_time, end_time })).toEqual({ days, end: '2026-03-08' })
})

test('a kind that is not known is named as the page wants', () => {
  // 12 has a name of its own, so the fallback is ignored. 99 and a missing type give back the
  // second argument.
  expect([kindName(12, '通用券'), kindName(99, '通用券'), kindName(undefined, '商品券')]).toEqual([
    '跨店券',
    '通用券',
    '商品券',
  ])
})
