/*
 * Follows a first start from the guide to the home tab and on to the page named in a launch link,
 * and checks which links are followed.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { $getStorage } from '@/services/storage'
import { arriveAt, openApp } from '../../../test/app'

const FIRST_RUN = { first_flag: undefined }

/** A link that launches the app, with its page's path encoded as the sharer's phone did it. */
const launchLink = (path: string) => `veltora://open?page=${encodeURIComponent(path)}`

test('the guide leads home, and from there to the page of the link that launched the app', async () => {
  const { phone } = await openApp({ stored: FIRST_RUN })
  // Set after the app has started, so the link has to be read when the guide is left, not before.
  phone.device.launchArguments = launchLink('/pages/version/index?uid=12')
  await page.getByRole('button', { name: '跳过' }).click()
  await arriveAt('pages/version/index')
  expect($getStorage('first_flag')).toBe(true)
  expect($getStorage('bindSpreadUid')).toBe('12')
})

test('a link from outside shows no foreign web page inside the app', async () => {
  const { phone } = await openApp({ stored: FIRST_RUN })
  phone.device.launchArguments = launchLink('/pages/webview/index?url=https%3A%2F%2Fevil.example&uid=12')
  await page.getByRole('button', { name: '跳过' }).click()
  // The stored uid shows that the link has been dealt with. Only then does standing on the home
  // tab mean that its web page was turned down, not that it is yet to open.
  await expect.poll(() => $getStorage('bindSpreadUid')).toBe('12')
  await arriveAt('pages/index/index')
})
