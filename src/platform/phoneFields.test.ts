/*
 * Checks how a mobile number is reduced to its eleven digits, by the function alone and then
 * through a field of the sign-in page.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../test/app'
import { mobileIn } from './phoneFields'

// 0755-86138000 becomes 075586138000, which starts with neither 1, 86 nor 0086, so nothing
// matches.
test.each([
  ['138 0000 0001', '13800000001'],
  ['+86 138-0000-0001', '13800000001'],
  ['008613800000001', '13800000001'],
  ['0755-86138000', undefined],
  ['1380000000', undefined],
])('the mobile number in "%s" is %s', (text, mobile) => {
  expect(mobileIn(text)).toBe(mobile)
})

test('a field keeps all digits of a number that is longer as it was written', async () => {
  await openApp({ path: '/pages/normalLogin/normalLogin' })
  const phone = page.getByRole('textbox', { name: '请输入手机号码' })
  await phone.fill('+86 138 0000 0001')
  await expect.element(phone).toHaveValue('13800000001')
})
