/*
 * Walks through what exhibitors and their visitors do: showing a product, opening a store, finding
 * a company and following it. The tests press their way through the pages and then compare the
 * route, its query or the world of the test server. Drafts of the product form are put into
 * storage beforehand, which spares filling in the pictures by hand.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { merchantUpdate2 } from '@/api/companies'
import type { ProfileRequest } from '@/api/records/company'
import { tellChange } from '@/platform/pages/changes'
import { back, open, topPage } from '@/platform/pages/stack'
import { arriveAt, openApp } from '../../../../test/app'

/**
 * The whole name has to match, so a button whose name merely contains the word isn't pressed by
 * mistake. A pattern is matched as it stands, whatever `exact` says.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })

test('an exhibitor shows something new', async () => {
  // A draft left by merchant 300. The form of exhibitor 208 must not take it up, which is why the
  // name is expected to be empty below.
  const ofAnother = { store_name: '别家的展品', mer_id: '300' }
  const { server } = await openApp({
    path: '/pagepublic/exhibition/company/index?id=208',
    user: 2,
    stored: { addZhGoodsFormData: ofAnother },
  })
  await button('管理我的云展').click()
  await page.getByRole('dialog').getByText('上传我的展品').click()
  await arriveAt('pagepublic/exhibition/goods/goodsEdit')
  const name = page.getByPlaceholder('请输入商品名称(必填)')
  await expect.element(name).toHaveValue('')
  await name.fill('快换射嘴')
  await button('提交').click()
  // A name alone isn't enough: the form asks for pictures and stays where it is.
  await expect.element(page.getByText('请上传图片')).toBeVisible()

  const { world } = server.control
  const form = {
    store_name: '快换射嘴',
    desc: '三十秒换好',
    price: '128',
    imageList: ['/pictures/product/screw/1.svg'],
  }
  // The app starts again on the same server, this time with a complete draft that names no other
  // merchant. The form takes it up, so it can be submitted at once.
  await openApp({
    path: '/pagepublic/exhibition/company/index?id=208',
    user: 2,
    server,
    stored: { addZhGoodsFormData: { ...form, video_link: '' } },
  })
  await button('管理我的云展').click()
  await page.getByRole('dialog').getByText('上传我的展品').click()
  await button('提交').click()
  // The price comes back with two decimals, and the exhibit belongs to 208 although the draft had
  // no mer_id.
  await expect.poll(() => world.exhibits).toMatchObject([{ store_name: '快换射嘴', price: '128.00', mer_id: 208 }])
  await arriveAt('pagepublic/exhibition/company/index')
  await button('快换射嘴').first().click()
  await arriveAt('pagepublic/exhibition/companyGoods/index')
  await expect.element(page.getByText('三十秒换好').first()).toBeVisible()
})

test('an exhibitor without a store may show something new, and opens one with what he tells', async () => {
  const form = { store_name: '回料袋', desc: '装得多', price: '9', imageList: ['/a.svg'], video_link: '' }
  const { server } = await openApp({
    path: '/pagepublic/exhibition/company/index?id=1',
    user: 1,
    stored: { addZhGoodsFormData: form },
  })
  await button('管理我的云展').click()
  await page.getByRole('dialog').getByText('上传我的展品').click()
  await button('提交').click()
  // Without a store the exhibit is recorded under the user, here uid 1.
  await expect.poll(() => server.control.world.exhibits).toMatchObject([{ store_name: '回料袋', uid: 1 }])
  await arriveAt('pagepublic/exhibition/company/index')
  await expect.element(button('回料袋').first()).toBeVisible()

  await button('管理我的云展').click()
  await page.getByRole('dialog').getByText('完善我的信息').click()
  await arriveAt('pageMine/storeApplyZh/index')
  // The application has to know the exhibitor and his phone, so both travel in the query, as text.
  expect(topPage()!.query).toMatchObject({ czs_id: '1', phone: '13800000001' })

  const told = { mer_name: '建国塑料', mer_avatar: '/a.svg', category_ids: '801' } as ProfileRequest
  // The request is sent directly instead of through the form, with the same czs_id and phone that
  // the page was given.
  await merchantUpdate2({ ...told, czs_id: '1', phone: '13800000001' })
  // As the form was passed over, the change is announced here. The exhibitor's page below learns
  // by it that there is a store now.
  tellChange('exhibitors')
  back()
  await expect.element(button('Ta的商铺')).toBeVisible()
})

test('an exhibitor is found by letter, by word and on the plan', async () => {
  await openApp({ path: '/pagepublic/find/exhibitor/list?id=22600&labelType=17', user: 1 })
  await page.getByRole('navigation', { name: '字母索引' }).getByRole('button', { name: 'T' }).click()
  await expect.element(button('台州恒瓶吹瓶机械厂').last()).toBeVisible()
  await button('搜索公司名、产品分类、所在地').click()
  await arriveAt('pagepublic/find/exhibitor/search')
  await page.getByRole('searchbox').fill('德塑')
  await button('搜索').last().click()
  await arriveAt('pagepublic/find/exhibitor/list')
  // The search leads back to the list, which the word has narrowed to a single company.
  await expect.element(page.getByText('全部(1)')).toBeVisible()
  await button(/N1-A02/)
    .first()
    .click()
  await arriveAt('pagepublic/exhibition/plan/index')
  // The stand named on the button arrives as svgId, so the plan knows which one is meant.
  expect(topPage()!.query).toEqual({ id: '22600', svgId: 'N1-A02', area: '1' })
})

test('whoever visits an exhibitor follows it from then on, but nobody follows himself', async () => {
  const { server } = await openApp({ user: 2 })
  // Taken before the visits and looked at after them, so it must be the very collection the server
  // adds to.
  const { follows } = server.control.world.people.get(2)!
  const visit = async (keyword: string, company: string) => {
    await open('/pagepublic/find/exhibitor/list', { id: 22600, labelType: 17, keyword })
    await button(company).first().click()
    await arriveAt('pagePro/company/companyInfo/index')
  }
  await visit('梅川', '上海梅川塑机配件有限公司')
  await visit('海科', '宁波海科塑机有限公司')
  // That something doesn't happen can't be waited for. The own company, 208, is therefore looked
  // for only once the follow of 201 has arrived.
  await expect.poll(() => follows).toContain(201)
  expect(follows).not.toContain(208)
})
