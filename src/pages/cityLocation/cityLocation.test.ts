/*
 * Drives the city list page in a browser against a test server and a simulated phone: picking from
 * the letters, searching, locating by phone, and refusing to be located. openCities brings the
 * first three tests from MALL to LIST, with 南京市 stored and the later requests recorded. The checks
 * then look at the page stack, the stored locationObj and the store.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { chooseCity, locateCity } from '@/composables/city'
import { back, open, pageStack, topPage } from '@/platform/pages/stack'
import { useVendors, type Position } from '@/platform/vendors'
import { $getStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { answered, arriveAt, openApp } from '../../../test/app'
import { listenTo } from '../../../test/asked'

const MALL = 'pages/shop/index'
const LIST = 'pages/cityLocation/index'

const button = (name: string) => page.getByRole('button', { name, exact: true })

async function openCities() {
  const opened = await openApp({ path: `/${MALL}`, stored: { locationObj: { name: '南京市' } } })
  useStore().SET_EXHIBITORPUSH('end')
  const asked = listenTo(opened.server)
  await button('选择城市').click()
  await arriveAt(LIST)
  return { ...opened, asked }
}

test('a city is chosen from the list', async () => {
  const { asked } = await openCities()
  await expect.element(page.getByText('南京市').last()).toBeVisible()
  await button('W').click()
  await page.getByRole('region', { name: 'W' }).getByRole('button', { name: '威海市' }).click()
  await arriveAt(MALL)
  expect($getStorage('locationObj')).toMatchObject({ name: '威海市', key: 'W', label: '', isTag: '' })
  expect(useStore().location).toEqual($getStorage('locationObj'))
  // The page below loads itself anew.
  await expect.poll(() => asked('/api/article/gg/7')).toHaveLength(1)
})

test('a city is searched for while the user types, and the newest word counts', async () => {
  const { server, asked } = await openCities()
  await button('搜索城市').click()
  const field = page.getByRole('searchbox')
  await expect.element(field).toHaveFocus()
  const path = '/api/system/city/get_city_list'
  // Only the first search is held up, by 600 ms, so the answer for 宁 is still on its way when 苏州
  // is asked for.
  server.control.fail({ path, times: 1, delay: 600 })
  await field.fill('宁')
  await expect.poll(() => asked(path)).toHaveLength(1)
  const input = field.element() as HTMLInputElement
  // Both words arrive without a pause between them, so 苏 is replaced before a request goes out for
  // it. That is why the list of keywords below holds 宁 and 苏州 only.
  for (const word of ['苏', '苏州']) {
    input.value = word
    input.dispatchEvent(new InputEvent('input'))
  }
  await expect.element(button('苏州市')).toBeVisible()
  // The absence of 宁波市 proves something only after the delayed answer has had its chance to
  // overwrite the list.
  await answered()
  expect(button('宁波市').query()).toBeNull()
  expect(asked(path).map(({ keyword }) => keyword)).toEqual(['宁', '苏州'])

  await field.fill('火星')
  await expect.element(page.getByText('很遗憾，没有您要的信息哦！')).toBeVisible()
  await field.fill('苏州')
  await button('苏州市').click()
  await arriveAt(MALL)
  expect($getStorage('locationObj')).toMatchObject({ name: '苏州市' })
})

test('the phone tells the city, and a late answer closes no other page', async () => {
  const { phone } = await openCities()
  phone.permissions.location = 'allowed'
  useVendors({ locate: () => Promise.reject(new Error('no signal')) })
  await button('重新定位').click()
  await expect.element(page.getByText('获取当前位置失败，请尝试打开定位信息重试')).toBeVisible()
  expect(topPage()!.route).toBe(LIST)

  // The promise hands out its resolve function once locate is called. The test therefore waits for
  // 获取中... before it leaves the page or answers.
  let answer = (_position: Position) => {}
  useVendors({ locate: () => new Promise((resolve) => (answer = resolve)) })
  const locate = () => (button('重新定位').element() as HTMLElement).click()
  locate()
  await expect.poll(() => page.getByText('获取中...').query()).not.toBeNull()
  back()
  await open('/pages/version/index')
  answer({ latitude: 31, longitude: 121 })
  await expect.poll(() => $getStorage('locationObj')).toEqual({ name: '上海市' })
  // The late position still stores 上海市, but the version page opened meanwhile must stay on top. A
  // handler that simply went back would have closed it.
  expect(pageStack().map(({ route }) => route)).toEqual([MALL, 'pages/version/index'])

  // Not awaited here, so that a choice by hand can come between the question and the position. The
  // hand-picked 宁波市 must outlast the 上海市 that these coordinates give.
  const located = locateCity()
  await expect.poll(() => page.getByText('获取中...').query()).not.toBeNull()
  chooseCity({ name: '宁波市' })
  answer({ latitude: 31, longitude: 121 })
  await located
  expect(useStore().location).toEqual({ name: '宁波市' })
})

test('whoever refuses to be found can still choose a city', async () => {
  const { phone } = await openApp({ path: `/${MALL}` })
  useStore().SET_EXHIBITORPUSH('end')
  // Set before the tap, because the tap on 选择城市 is what brings up the permission dialog.
  // Cancelling it must still lead to the list.
  phone.permissions.location = 'never'
  await button('选择城市').click()
  await expect.element(page.getByText('位置权限未打开，请前往设置打开权限')).toBeVisible()
  await button('取消').click()
  await arriveAt(LIST)
})
