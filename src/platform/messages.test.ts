/*
 * Drives toasts, questions and the loading indicator in the opened app and reads what is drawn by
 * its role. Calls whose promises settle later are started without await, so a test can open and
 * close pages in between and then check how each one ended.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../test/app'
import { dismissMessage, dropToast, showActionSheet, showDialog, $showToast, whileBusy } from './messages'
import { back, open } from './pages/stack'

test('a message stands in the middle, and with a mask it takes all taps but those on the bar', async () => {
  await openApp()
  void $showToast('提交成功', { mask: true })
  const notice = page.getByRole('status').filter({ hasText: '提交成功' })
  await expect.element(notice).toBeVisible()
  const { top, bottom } = notice.element().getBoundingClientRect()
  expect(Math.abs((top + bottom) / 2 - innerHeight / 2)).toBeLessThan(2)
  // Looks up the topmost element in the middle of the window at that height; a tap there is free
  // unless it would land in the mask.
  const isFree = (height: number) => !document.elementFromPoint(innerWidth / 2, height)?.closest('.cover')
  expect([20, 60, innerHeight - 20].map(isFree)).toEqual([true, false, false])
})

test('a question waits while another page lies above its own, and goes with it', async () => {
  await openApp()
  const question = page.getByRole('alertdialog')
  await open('/pageMine/setting/aboutUs/index')
  // Both belong to the page on top at this moment. Awaiting either here would hang, since only
  // closing that page answers them.
  const [asked, offered] = [showDialog({ content: '确认收货？' }), showActionSheet(['照片'])]
  await expect.element(question).toBeVisible()
  await open('/pageMine/userAgree/index', { id: 6083 })
  await expect.element(question).not.toBeInTheDocument()
  // Neither question's page is on top, so nothing is found to dismiss and both stay open.
  expect(dismissMessage()).toBe(false)

  const ofApp = showDialog({ content: '登录过期', ofApp: true })
  await expect.element(question).toHaveTextContent('登录过期')
  back()
  await expect.element(page.getByRole('button', { name: '照片' })).toBeVisible()
  back()
  // Closing their page gives each its dismissed value, while the app's own question has no page
  // and stays.
  expect(await Promise.all([asked, offered])).toEqual([false, -1])
  await expect.element(question).toHaveTextContent('登录过期')
  await page.getByRole('button', { name: '确定' }).click()
  expect(await ofApp).toBe(true)
})

test('the loading indicator shows on its own page until its own work has ended', async () => {
  await openApp()
  const shown = page.getByRole('status')
  let fail = (_reason: Error) => {}
  let finish = (_result: string) => {}
  const saved = whileBusy('保存中...', () => new Promise((_resolve, reject) => (fail = reject)))
  const read = whileBusy('读取中...', () => new Promise((resolve) => (finish = resolve)), { mask: false })
  // The latest work on the page wins; once it ends, the earlier one shows again.
  await expect.element(shown).toHaveTextContent('读取中...')
  finish('done')
  expect(await read).toBe('done')
  await expect.element(shown).toHaveTextContent('保存中...')

  await open('/pageMine/setting/aboutUs/index')
  await expect.element(shown).toBeEmptyDOMElement()
  back()
  await expect.element(shown).toHaveTextContent('保存中...')
  const asked = showDialog({ content: '仍要提交？' })
  await page.getByRole('button', { name: '确定' }).click()
  expect(await asked).toBe(true)

  void $showToast('网络不佳')
  // The failing work removes only its own entry, so the toast stays until it is dropped by its
  // title.
  fail(new Error('lost'))
  await expect(saved).rejects.toThrow('lost')
  await expect.element(shown).toHaveTextContent('网络不佳')
  dropToast('网络不佳')
  await expect.element(shown).toBeEmptyDOMElement()
})
