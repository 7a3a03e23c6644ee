/*
 * Picks regions on a demo page in a browser while replies of the server are late, fail or come
 * back empty. Each test opens the app anew, arms such a reply right before the tap that has to
 * meet it, and reads the outcome from the row or the tabs.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { answered, openApp } from '../../../test/app'

const REGIONS = '/api/v2/system/city/lst/'
const region = (name: string) => page.getByRole('option', { name, exact: true })
/** Faster than any reply. */
const tap = (name: string) =>
  region(name)
    .element()
    .dispatchEvent(new MouseEvent('click', { bubbles: true }))
const field = (name: string) => page.getByRole('button', { name, exact: true })

test('a late reply lists nothing under another province, and the choice ends at the city', async () => {
  const { server } = await openApp({ path: '/demo/index?show=FormRow' })
  await field('所在城市').click()
  await expect.element(region('广东省')).toBeVisible()

  // Armed once the provinces show, or their own request would use it up. 广东省 gets the delay, so
  // its reply comes after the one for 浙江省.
  server.control.fail({ path: REGIONS, times: 1, delay: 300 })
  tap('广东省')
  tap('浙江省')
  await expect.element(region('杭州市')).toBeVisible()
  // Without this wait the test could pass before the late reply had come.
  await answered()
  await region('杭州市').click()
  await expect.element(field('所在城市')).toHaveTextContent('浙江省/杭州市')
})

test('back at a level, the next pick replaces all below it', async () => {
  const { server } = await openApp({ path: '/demo/index?show=FormRow' })
  await field('所在地区').click()
  server.control.fail({ path: REGIONS, times: 1, http: 502 })
  await region('江苏省').click()
  await expect.element(page.getByText('操作失败，请检查网络后重试')).toBeVisible()
  await region('江苏省').click()
  await region('苏州市').click()
  await expect.element(region('昆山市')).toBeVisible()

  // A tap on a tab counts as a change of mind.
  server.control.fail({ path: REGIONS, times: 1, delay: 200 })
  tap('昆山市')
  page
    .getByRole('tab', { name: '江苏省' })
    .element()
    .dispatchEvent(new MouseEvent('click', { bubbles: true }))
  await answered()
  // The late reply to 昆山市 must not end the choice.
  await expect.element(region('江苏省')).toHaveAttribute('aria-selected', 'true')

  await region('香港特别行政区').click()
  // Anchored at both ends: no part of 江苏省/苏州市 may be left.
  await expect.element(field('所在地区')).toHaveTextContent(/^香港特别行政区$/)
})

test('the choice ends at a region whose parts are not listed', async () => {
  const { server } = await openApp({ path: '/demo/index?show=FormRow' })
  await field('所在地区').click()
  await region('江苏省').click()
  await expect.element(region('苏州市')).toBeVisible()
  // 苏州市 has parts in the test before; here the empty list ends the choice.
  server.control.fail({ path: REGIONS, times: 1, empty: true })
  await region('苏州市').click()
  await expect.element(field('所在地区')).toHaveTextContent('江苏省/苏州市')
})
