/*
 * Follows the forms by which a user applies for a store, corrects a refused application, claims an
 * exhibitor's store or edits a store's profile. `start` opens the app with camera permission and a
 * picture ready, and hands back the server's controls; the tests then fill in the form and compare
 * the page reached, the user in the app's store and the records in `world`. New merchants are
 * added at the end of their list, new applications at the front of theirs, hence `at(-1)` beside
 * `[0]`.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { companyDetail } from '@/api/companies'
import { changes } from '@/platform/pages/changes'
import { back, open, pageStack, topPage } from '@/platform/pages/stack'
import { useStore } from '@/store/app'
import { arriveAt, createServer, openApp, type TestStart } from '../../test/app'
import { toSave, type Profile } from './profile'

/**
 * Exact, because "提交" is also a part of "重新提交" and "提交资料".
 */
const button = (name: string) => page.getByRole('button', { name, exact: true })
const field = (name: string) => page.getByRole('textbox', { name })

async function start(options: TestStart) {
  const { server, phone } = await openApp(options)
  phone.answers.permission = true
  // The logo passes through the cropping dialog, so it has to be a picture that can really be
  // decoded; a file with a few letters in it would not do.
  const canvas = new OffscreenCanvas(80, 80)
  canvas.getContext('2d')!.fillRect(0, 0, 80, 80)
  phone.answers.files = [new File([await canvas.convertToBlob()], 'logo.png', { type: 'image/png' })]
  return server.control
}

async function chooseTrade(name: string) {
  await button('主营分类').click()
  // Not exact, unlike `button`: the name of the trade may be just a part of what the button is
  // called.
  await page.getByRole('button', { name }).click()
  await button('保存').click()
}

test('an application opens a store, and where it is waited for goes on', async () => {
  const { world } = await start({ path: '/pageMine/storeApply/index?isTry=1', user: 3 })
  await button('提交资料').click()
  await expect.element(page.getByText('请输入公司名称')).toBeVisible()
  await field('公司名称').fill('苏州新塑科技有限公司')
  await button('提交资料').click()
  // A missing text is told by a message, and a missing choice also brings the focus to its button,
  // so the user is led to the first gap.
  await expect.element(button('主营分类')).toHaveFocus()
  await chooseTrade('注塑机')
  await button('返回').last().click()
  // Going back from a form with entries asks first. Staying must keep them, which the submission
  // right after this proves.
  await button('继续编辑').click()
  await button('提交资料').click()

  await arriveAt('pageAdmin/goods/goodsUpload/index')
  const store = world.merchants.at(-1)!
  expect(store.mer_name).toBe('苏州新塑科技有限公司')
  // Values in a page's query are texts, so the number of the store is compared as one.
  expect(topPage()!.query).toEqual({ merId: String(store.mer_id) })
  // The app's own user must know the new store without signing in again.
  expect(useStore().userInfo).toMatchObject({ svip_type: 1, mer_id: store.mer_id })
  expect(world.applications[0]).toMatchObject({ uid: 3, status: 0, merchant_category_ids: '101', images: [] })
})

test('a refused application is corrected and opens a store, which its owner finds again', async () => {
  const { world } = await start({ path: '/pageMine/storeApplyRecord/index', user: 1 })
  await button('重新提交').click()
  await expect.element(field('公司名称')).toHaveValue('上海建国塑料制品有限公司')
  // Nothing is changed before sending: the refused application alone has to fill the form
  // completely.
  await button('提交资料').click()
  await arriveAt('pageMine/mine/index')
  expect(world.applications[0]).toMatchObject({ uid: 1, status: 0, mer_name: '上海建国塑料制品有限公司' })
  // The user's record may be renewed only after the page has been reached, so it is polled for.
  await expect.poll(() => useStore().userInfo).toMatchObject({ mer_id: world.applications[0]!.mer_id, is_msvip: 1 })
  back()
  await expect.element(page.getByText('待审核')).toBeVisible()
})

test('whoever has a store already is led there', async () => {
  await start({ path: '/pageMine/storeApply/index', user: 2 })
  await field('公司名称').fill('梅川')
  await chooseTrade('注塑机')
  await button('提交资料').click()
  await arriveAt('pageMine/mine/index')
  expect(topPage()!.query).toEqual({})
})

test('an exhibitor under another phone number confirms who he is', async () => {
  const { world } = await start({ user: 3 })
  // The ampersand in the name would cut the query in two if it were not encoded on the way to the
  // page.
  const query = { companyName: 'A&B 塑料', phone: '13911112222', czs_id: 5, product_id: 22601 }
  await open('/pageMine/storeApplyZh/index', query)
  const told: string[] = []
  // Listens before anything is sent, so the check at the end also shows that the change was told
  // exactly once.
  changes.on('exhibitors', () => told.push('exhibitors'))
  await expect.element(field('公司名称')).toHaveValue('A&B 塑料')
  await button('提交').click()
  await expect.element(page.getByText('请上传店铺logo')).toBeVisible()
  await button('添加照片').first().click()
  await button('确定').click()
  await expect.element(page.getByRole('dialog', { name: '裁剪图片' })).not.toBeInTheDocument()
  await chooseTrade('注塑机')
  await button('提交').click()

  const dialog = page.getByRole('dialog', { name: '确认您的账号信息' })
  await expect.element(dialog).toHaveTextContent('139****2222')
  // The exhibitor's number is tried first. The dialog is still there after that, and the
  // confirmation goes through with the second number.
  await field('联系人号码').fill('13911112222')
  await button('确认').click()
  await button('确定').click()
  // Sought within the dialog, as the form behind it has a field of the same name. The name given
  // here is the one that the store gets.
  await dialog.getByRole('textbox', { name: '公司名称' }).fill('A&B 塑料有限公司')
  await field('联系人号码').fill('13800000003')
  await button('确认').click()

  await arriveAt('pagePro/company/companyInfo/index')
  const store = world.merchants.at(-1)!
  expect(store).toMatchObject({ mer_name: 'A&B 塑料有限公司', mini_banner: '' })
  expect(store.mer_avatar).toMatch(/\.png$/)
  expect(topPage()!.query).toMatchObject({ merchantId: String(store.mer_id), is_czs: '1', czs_id: '5' })
  expect(useStore().userInfo.mer_id).toBe(store.mer_id)
  expect(told).toEqual(['exhibitors'])
})

test('a profile that could not be fetched can not be overwritten; else only what was changed changes', async () => {
  const server = createServer()
  // Arranged before the app opens, because the page fetches the profile as soon as it starts.
  server.control.fail({ path: '/api/store/merchant/detail', empty: true })
  const { world, mend } = await start({ path: '/pageMine/storeFinish/index?merId=208', user: 2, server })
  await expect.element(page.getByText('重新加载')).toBeVisible()
  // With no submit button, an empty form cannot be saved over a profile that merely failed to
  // load.
  await expect.element(button('提交')).not.toBeInTheDocument()
  mend()
  await page.getByText('重新加载').click()

  // A copy, since the server may change its record in place; the comparison below would otherwise
  // hold the record against itself.
  const before = { ...world.merchants.find(({ mer_id }) => mer_id === 208)! }
  await expect.element(button('关于我们')).toHaveTextContent('已填写')
  await button('关于我们').click()
  await arriveAt('pageMine/storeFinishEditor/index')
  await expect.element(page.getByRole('textbox', { name: '请填写关于我们' })).toHaveTextContent('梅川')
  await page.getByRole('textbox', { name: '请填写关于我们' }).fill('')
  await button('保存').click()
  await expect.element(button('关于我们')).toHaveTextContent('请填写关于我们')
  await field('公司简介').fill('备件当天发')
  // After the logo and four pictures of the album.
  await page.getByRole('button', { name: /^删除/ }).nth(5).click()
  await button('提交').click()
  await expect.element(page.getByText('更新信息成功')).toBeVisible()
  await expect.poll(() => pageStack().length).toBe(1)

  const after = world.merchants.find(({ mer_id }) => mer_id === 208)!
  // Compares the whole record, so a field that was sent back altered by accident shows up too, not
  // just the two that were meant to change.
  expect(after).toEqual({ ...before, mer_info: '备件当天发', mini_banner: '' })
  const { data } = await companyDetail(208)
  expect(data).toMatchObject({ about_us: '', category_names: '螺杆料筒' })
  expect(data.mer_xiangce).toHaveLength(4)
})

test('a store without a cover is not told to take one away', () => {
  // An empty list of covers can mean two things. By itself it gives `undefined`, which leaves the
  // cover out of what is saved; with the second argument `true` it gives the empty text, which
  // takes the cover away.
  const bare = { mer_avatar: ['a.png'], mini_banner: [] as string[] } as Profile
  expect([toSave(bare).mini_banner, toSave(bare, true).mini_banner]).toEqual([undefined, ''])
})
