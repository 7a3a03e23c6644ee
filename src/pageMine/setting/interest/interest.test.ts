/*
 * Tests the page where interests are chosen, which behaves differently by how it was opened. With
 * `type=1` it holds a new user until something is saved, and then leads on into the app. Opened by
 * another page it only hands the choice back. Failures of the server must not lock anybody in,
 * neither while loading nor while saving.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { User } from '@/api/records/user'
import { open, systemBack, topPage } from '@/platform/pages/stack'
import { $getStorage } from '@/services/storage'
import { arriveAt, askFrom, openApp } from '../../../../test/app'

const path = '/pageMine/setting/interest/index'
const top = () => topPage()?.route
const branch = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Each group has a button of this name, so it is looked up within the region of its group.
 */
const whole = (group: string) => page.getByRole('region', { name: group }).getByRole('button', { name: '全部' })

test('a new user stays until the interests are saved', async () => {
  const { server } = await openApp({ path: `${path}?type=1`, user: 3 })
  await expect.element(branch('注塑机')).toHaveAttribute('aria-pressed', 'false')
  await expect.element(page.getByRole('button', { name: '返回' })).not.toBeInTheDocument()
  // Going back has no effect here, and saving with nothing chosen only brings a message; the route
  // is checked after both.
  systemBack()
  await page.getByRole('button', { name: '保存关注' }).click()
  await expect.element(page.getByText('请选择类别')).toBeVisible()
  expect(top()).toBe(path.slice(1))

  await whole('模具').click()
  // A second click takes a branch out again. The whole group gives 301 to 306, this removes 304,
  // and the next click adds 101, which makes the list expected below.
  await branch('热流道').click()
  await branch('注塑机').click()
  await expect.element(whole('模具')).toHaveTextContent('+')
  await expect.element(page.getByText('请选择类别')).not.toBeInTheDocument()
  await page.getByRole('button', { name: '保存关注' }).click()
  await arriveAt('pages/index/index')
  const kept = server.control.world.people.get(3)!.user.cate_ids
  expect(kept).toBe('101,301,302,303,305,306')
  expect($getStorage<User>('userInfo')).toMatchObject({ cate_ids: kept })
})

test('a member who came to sign in goes on to the store', async () => {
  await openApp({ path: `${path}?type=1&loaginPage=login`, user: 2 })
  await expect.element(branch('注塑机')).toBeVisible()
  // Saved without choosing anything here, which the new user above couldn't do.
  await page.getByRole('button', { name: '保存关注' }).click()
  await arriveAt('pageMine/mine/index')
})

test('another page gets the choice, and nothing is saved', async () => {
  const { server } = await openApp({ user: 1 })
  const heard = await askFrom(path, { source: 'zh' })
  await branch('热流道').click()
  await page.getByRole('button', { name: '确定' }).click()
  await arriveAt('pages/index/index')
  // Only 304 is handed over: the user's own 101, 201 and 403 are not mixed in, and the server
  // still has them afterwards.
  expect(heard).toHaveBeenCalledExactlyOnceWith({ ids: '304', name: '热流道' }, undefined)
  expect(server.control.world.people.get(1)!.user.cate_ids).toBe('101,201,403')
})

test('without a network nobody is held, and the industries can be asked for again', async () => {
  const { server } = await openApp({ user: 3 })
  const again = page.getByRole('button', { name: '重新加载' })
  server.control.fail({ path: '/api/qiugou/getcategorylist', http: 502 })
  await open(path, { type: 1 })
  await expect.element(again).toBeVisible()
  // The same step that kept the new user on the page has to let him go when the industries
  // couldn't be loaded.
  systemBack()
  await arriveAt('pages/index/index')
  // The failure is still in force on this second visit, so the button has to come up again before
  // the server is mended.
  await open(path, { type: 1 })
  await expect.element(again).toBeVisible()
  server.control.mend()
  await again.click()
  await expect.element(branch('注塑机')).toBeVisible()
})

test('a choice that can’t be saved holds nobody either', async () => {
  const { server } = await openApp({ path: `${path}?type=1`, user: 3 })
  await branch('注塑机').click()
  server.control.fail({ path: '/api/user', http: 502 })
  await page.getByRole('button', { name: '保存关注' }).click()
  // This button is absent while the page holds the user; the failed save has to bring it up.
  await page.getByRole('button', { name: '返回' }).click()
  await arriveAt('pages/index/index')
})
