/*
 * Checks calls through a relay number and direct dialling, from the tap to what the phone shows.
 * The test phone records the screens it opened, where the kind "back" stands for the dialler, and
 * its permission answers are set before the call. Failures and delays of the relay request are set
 * on the test server.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { answered, openApp } from '../../../test/app'
import { callPhone, dialPhone } from '.'

const path = '/demo/index?show=Call'
const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
const sheet = page.getByRole('dialog', { name: '拨打电话' })

test('somebody is called through a relay number', async () => {
  const { phone, server } = await openApp({ path, user: 1 })
  phone.answers.permission = true
  callPhone('13900000000')
  // The sheet shows the user's own number, in groups of 3, 4 and 4 digits, since the relay has to
  // know who will call.
  await expect.element(sheet).toHaveTextContent('138-0000-0001')

  await tap('非本机号请修改')
  const field = page.getByRole('textbox', { name: '手机号码' })
  await expect.element(field).toHaveFocus()
  // Eleven digits are not enough: this one is refused for its beginning, and the field stays open
  // for another try.
  await field.fill('12345678901')
  await tap('确定')
  await expect.element(page.getByText('请输入正确手机号码')).toBeVisible()
  await field.fill('13712345678')
  await tap('确定')
  await expect.element(sheet).toHaveTextContent('137-1234-5678')

  // Fails once, so the first tap shows the server's words and keeps the sheet, and the second gets
  // through.
  server.control.fail({ path: '/api/common/bind_yinsi', times: 1, status: 400, message: '线路繁忙' })
  await tap('立即呼叫')
  await expect.element(page.getByText('线路繁忙')).toBeVisible()
  await expect.element(sheet).toBeVisible()

  await tap('立即呼叫')
  await expect.element(sheet).not.toBeInTheDocument()
  // The dialler gets the relay's number, not the one given to callPhone.
  expect(phone.shown.screens.at(-1)).toMatchObject({ kind: 'back', number: '17088235106' })
  // A lock left behind would keep the page from scrolling after the sheet is gone.
  expect(topPage()!.look.locks).toBe(0)
})

test('nobody is called without the permission or an account', async () => {
  const { phone } = await openApp({ path, user: 1 })
  phone.permissions.call = 'never'
  callPhone('13900000000')
  await tap('立即呼叫')
  await expect.element(page.getByText('拨打电话权限未打开，请前往设置打开权限')).toBeVisible()
  await expect.element(sheet).toBeVisible()
  expect(phone.shown.screens).toEqual([])

  // Starts afresh without a user, for the check that comes before any sheet.
  await openApp({ path })
  callPhone('13900000000')
  await expect.poll(() => topPage()!.route).toBe('pages/login/login')
})

test('what is no phone number never reaches the dialler', async () => {
  const { phone } = await openApp({ path, user: 1 })
  phone.answers.permission = true
  const dialled = () => phone.shown.screens.filter(({ kind }) => kind === 'back')
  // The user is signed in and the permission granted, so false can come from the check of the
  // number alone: "*" and "#", commas and an empty text all fail it.
  for (const code of ['**21*13900000000#', '13900000000,,9', '']) expect(await dialPhone(code)).toBe(false)
  expect(dialled()).toEqual([])
  // Not awaited, because it resolves when the user is back from the dialler. Spaces are dropped,
  // while the plus and the hyphen stay.
  void dialPhone('+86 574-8888 0001')
  await expect.poll(dialled).toMatchObject([{ number: '+86574-88880001' }])
})

test('who has closed the sheet calls nobody', async () => {
  const { phone, server } = await openApp({ path, user: 1 })
  phone.answers.permission = true
  callPhone('13900000000')
  // Holds the answer back, so that the sheet is closed while the number is still being fetched.
  // After mend the answer arrives too late and must open nothing.
  server.control.fail({ path: '/api/common/bind_yinsi', held: true })
  await tap('立即呼叫')
  await tap('取消')
  server.control.mend()
  await answered()
  expect(phone.shown.screens.filter(({ kind }) => kind === 'back')).toEqual([])
})
