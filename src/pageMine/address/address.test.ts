/*
 * Drives the address pages in a browser, through the names that a user sees, and compares the
 * outcome with the addresses that the test server holds. One test follows an address from its
 * entry to its deletion; the other lets a reply arrive after its page was left.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { addresslst } from '@/api/addresses'
import { back, topPage } from '@/platform/pages/stack'
import { arriveAt, openApp } from '../../../test/app'
import { passSecond } from '../../../test/clock'

const path = '/pageMine/address/address'
const button = (name: string | RegExp) => page.getByRole('button', { name })
const field = (name: string) => page.getByRole('textbox', { name })
const region = (name: string) => page.getByRole('option', { name, exact: true })
const message = (text: string) => expect.element(page.getByRole('status')).toHaveTextContent(text)

test('a first address is added, changed and deleted', async () => {
  const { server } = await openApp({ path, user: 3 })
  // A function, so that each use reads the addresses as they are by then.
  const stored = () => server.control.world.people.get(3)!.addresses
  await expect.element(page.getByText('您还没有添加收货地址哦')).toBeVisible()
  await button('添加新的地址').click()

  await button('保存').click()
  await message('请填写收货人名称')
  await field('收货人姓名').fill('陈晓')
  // The second number has eleven characters, so its length alone would not give it away.
  for (const phone of ['', '1380000000x']) {
    await field('手机号码').fill(phone)
    // Both rounds expect the same message. Without waiting for the old one to go, the second could
    // pass on what the first had left.
    await expect.element(page.getByRole('status')).toBeEmptyDOMElement()
    await button('保存').click()
    await message('请填写正确的手机号码！')
  }
  await field('手机号码').fill('13800000003')
  await button('所在地区').click()
  // Four levels are chosen one after another; the form joins them with slashes, the list with
  // spaces.
  for (const name of ['浙江省', '宁波市', '余姚市', '低塘街道']) await region(name).click()
  await expect.element(button('所在地区')).toHaveTextContent('浙江省/宁波市/余姚市/低塘街道')
  await field('详细地址').fill('模具城 B 区 9 号')
  await page.getByRole('switch').click()
  passSecond()
  await button('保存').click()

  await button('编辑 模具城 B 区 9 号').click()
  await field('详细地址').fill('模具城 C 区 1 号')
  await button('保存').click()
  const row = button(/^默认.*浙江省 宁波市 余姚市 低塘街道/)
  await expect.element(row).toHaveTextContent('模具城 C 区 1 号')
  // Still one: the change has replaced the address instead of adding another.
  expect(stored()).toHaveLength(1)

  await arriveAt('pageMine/address/address')
  await row.click()
  await expect.element(page.getByRole('heading', { name: '地址详情' })).toBeVisible()
  // This looks only once, without waiting, so the heading has to be there first; before that, a
  // missing button would prove nothing.
  expect(button('保存').query()).toBeNull()
  back()
  await button('删除').click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  await expect.element(page.getByText('您还没有添加收货地址哦')).toBeVisible()
  expect(stored()).toEqual([])
})

test('an editor that was left before the answer came closes no other page', async () => {
  const { server } = await openApp({ path, user: 1 })
  await button('编辑 模具城').click()
  await field('详细地址').fill('模具城 D 区')
  // The reply is held back, so that the user can leave the editor before it comes.
  server.control.fail({ path: '/api/user/address/create', held: true })
  await button('保存').click()
  back()
  server.control.mend()
  await expect.element(button(/模具城 D 区/).first()).toBeVisible()
  // One more request and its answer give a late closing time to happen before the top page is
  // checked.
  await addresslst()
  expect(topPage()?.route).toBe(path.slice(1))
})
