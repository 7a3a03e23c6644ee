/*
 * Drives the settings page through editing the profile, binding and unbinding WeChat, and signing
 * out. The test's phone is told beforehand how to answer permission, file and sign-in requests.
 * Results are checked on the page and also in the server's records or the phone's storage, so a
 * change that is merely displayed doesn't pass.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { pageStack } from '@/platform/pages/stack'
import { $getStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { arriveAt, openApp } from '../../../test/app'

const path = '/pageMine/set/set'
const button = (name: string | RegExp) => page.getByRole('button', { name })
const answer = (name: string) => page.getByRole('alertdialog').getByRole('button', { name }).click()

test('what is changed in the profile shows here, and nothing else gets lost', async () => {
  const { server, phone } = await openApp({ path, user: 1 })
  const user = () => server.control.world.people.get(1)!.user
  // Remembered because the form doesn't touch them here: the save at the end must send them back
  // unharmed.
  const { cate_ids, birthday } = user()
  await button('账户资料').click()
  await expect.element(button('生日')).toHaveTextContent(birthday)

  const name = page.getByRole('textbox', { name: '修改昵称' })
  await name.fill('')
  await button('提交').click()
  await expect.element(page.getByText('昵称不能为空，请填写昵称')).toBeVisible()
  await expect.element(page.getByText('昵称不能为空，请填写昵称')).not.toBeInTheDocument()
  // The characters &, =, % and # would cut or alter the name if it were sent or passed on
  // unescaped.
  await name.fill('老王 & 儿子=100%#1')
  const picture = () => button('更换头像').element().querySelector('img')!.src
  const before = picture()
  phone.answers.permission = true
  // The extension is in capitals on purpose; the saved address must end in lower-case .png.
  phone.answers.files = [new File(['photo'], 'Me.PNG', { type: 'image/png' })]
  await button('更换头像').click()
  await expect.poll(picture).not.toBe(before)
  await button('性别').click()
  await button('保密').click()
  await expect.element(page.getByText('您的性别')).not.toBeInTheDocument()
  await button('提交').click()
  await arriveAt('pageMine/set/set')
  await expect.element(button('账户资料')).toHaveTextContent('老王 & 儿子=100%#1')
  expect(user()).toMatchObject({ nickname: '老王 & 儿子=100%#1', sex: 0, birthday, cate_ids })
  expect(user().avatar).toMatch(/\.png$/)
})

test('a WeChat account is bound once WeChat agrees, and let go of again', async () => {
  const { server, phone } = await openApp({ path, user: 1 })
  phone.answers.signIn = false
  await button('微信').click()
  await answer('确定')
  // "未绑定" is true from the start, so the test first waits for the WeChat screen. Without that, the
  // next check could pass before the refusal had happened.
  await expect.poll(() => phone.shown.screens.length).toBe(1)
  await expect.element(button('微信')).toHaveTextContent('未绑定')

  phone.answers.signIn = true
  await button('微信').click()
  await answer('确定')
  await expect.element(button('微信')).toHaveTextContent('已绑定')
  // The accounts are kept with the uid of their user as value, here user 1.
  expect([...server.control.world.accounts.values()]).toEqual([1])
  await button('微信').click()
  await expect.element(page.getByText('是否确定解绑微信？')).toBeVisible()
  await answer('确定')
  await expect.element(button('微信')).toHaveTextContent('未绑定')
  expect(server.control.world.accounts.size).toBe(0)
})

test('signing out leaves nothing of the user on the phone', async () => {
  await openApp({ path, user: 1 })
  const store = useStore()
  await expect.poll(() => store.number).toBeGreaterThan(0)
  await button('退出登录').click()
  await arriveAt('pages/mine/index')
  // One page alone in the stack means no way back to what the signed-out user had open.
  expect(pageStack()).toHaveLength(1)
  expect([$getStorage('token'), $getStorage('userInfo'), store.socket]).toEqual(['', '', null])
  expect(store.userInfo).toEqual({})
})
