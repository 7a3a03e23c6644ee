/*
 * Tests setting a new password with a code sent to the phone. After a success the page shows a
 * message and then leaves, and listeners to the profile change are told on the way. The tests
 * check the order of these steps, and what happens when the user leaves before the message ends.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { changes } from '@/platform/pages/changes'
import { back, open, topPage } from '@/platform/pages/stack'
import { arriveAt, openApp } from '../../../test/app'

const path = '/pages/password/index'
const button = (name: string) => page.getByRole('button', { name, exact: true })
const repetition = page.getByPlaceholder('再次确认密码')

async function fillIn() {
  await page.getByPlaceholder('请输入手机号码').fill('13800000001')
  await page.getByPlaceholder('请输入验证码').fill('123456')
  await page.getByPlaceholder('请输入6位以上的密码').fill('new-secret')
  await repetition.fill('new-secret')
}

/**
 * Returns only once the message has come and gone, so the next message is looked for on a clear
 * screen.
 */
async function askForCode() {
  await button('获取验证码').click()
  await expect.element(page.getByText('发送成功！')).toBeVisible()
  await expect.element(page.getByText('发送成功！')).not.toBeInTheDocument()
}

test('a new password holds, and the page below hears of it before it shows', async () => {
  const { server } = await openApp({ path })
  const heard: unknown[] = []
  // Notes which page is on top at the moment of the event, not merely that it came.
  changes.on('profile', () => heard.push(topPage()?.route))
  await fillIn()
  // One character short, so the two passwords differ and the form must complain.
  await repetition.fill('new-secre')
  await button('设置密码').click()
  await expect.element(page.getByText('两次输入的密码不一致')).toBeVisible()
  await askForCode()
  await repetition.fill('new-secret')
  await button('设置密码').click()
  await expect.element(page.getByText('密码设置成功！')).toBeVisible()
  await expect.element(page.getByText('密码设置成功！')).not.toBeInTheDocument()
  await arriveAt('pages/index/index')
  // Exactly one event, sent while the password page was still on top.
  expect(heard).toEqual(['pages/password/index'])
  expect(server.control.world.findUser('13800000001')!.password).toBe('new-secret')
})

test('who leaves during the message loses no other page', async () => {
  await openApp({ path })
  const heard = vi.fn()
  changes.on('profile', heard)
  await fillIn()
  await askForCode()
  await button('设置密码').click()
  await expect.element(page.getByText('密码设置成功！')).toBeVisible()
  // Leaves while the message is still showing. The listener must have been told once by then, and
  // the end of the message must not close the page opened next.
  back()
  expect(heard).toHaveBeenCalledOnce()
  await open('/pageMine/userAgree/index')
  await expect.element(page.getByText('密码设置成功！')).not.toBeInTheDocument()
  expect(topPage()?.route).toBe('pageMine/userAgree/index')
})
