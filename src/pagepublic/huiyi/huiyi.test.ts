/*
 * Tests the pages of a fair, from its tabs to the finished order. The first two tests call the
 * pure functions directly with small hand-made records. The others start the whole app with
 * openApp, press what a user would see, and wait with arriveAt for the next page before they go
 * on. What was really stored is then read from server.control.world, which the tests also change
 * beforehand to set up a case.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Fair, ReviewTopic } from '@/api/records/fair'
import { answered, hasSamePhones } from '@/components/fair/tickets'
import { back, open, topPage } from '@/platform/pages/stack'
import { $getStorage } from '@/services/storage'
import { arriveAt, openApp } from '../../../test/app'
import { passSecond } from '../../../test/clock'
import { visitorTicket } from './activity'
import { sectionsOf } from './sections'
import { partsOf } from './subPage/parts'
import { seatBlocks } from './subPage/seats'

/**
 * A string must match the whole name; exact has no effect on a regular expression, which may match
 * a part of it.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
/**
 * The wait has to come first, because querySelector looks just once and a missing popup would make
 * the click throw.
 */
const closePopup = async () => {
  await expect.element(page.getByRole('dialog')).toBeVisible()
  document.querySelector<HTMLElement>('.popup .close')!.click()
}

const texts = { rc_content: '', gaikuang_content: 'a', pingmian_content: '', zhinan_content: 'b', xvzhi_content: 'c' }
/**
 * The cast hides that this is only part of a fair: it has just the fields that sectionsOf and
 * partsOf are asked about here.
 */
const fairOf = (sys_labels: string) => ({ ...texts, wy_content: 'd', product: { sys_labels } }) as Fair

test('tabs stand for the texts that are there', () => {
  const titles = (label: string, topics: ReviewTopic[] = []) =>
    sectionsOf(fairOf(label), topics).map(({ title }) => title)
  // A bare object will do as a topic, since sectionsOf looks only at the length of the list. The
  // tab for topics comes last, after those of the texts.
  expect(titles('16', [{} as ReviewTopic])).toEqual(['会议概况', '行程指南', '参会须知', '历届回顾'])
  // The way there has no tab at a trade fair, and takes none from the others.
  expect(titles('17')).toEqual(['展会概况', undefined, '参展须知'])
  const info = { ...fairOf('16'), topicList: [] }
  // The group 'lc' holds two texts, of which only wy_content has something to show, so one part is
  // left.
  expect(partsOf('lc', info).map(({ title }) => title)).toEqual(['晚宴指南'])
  // 'richText' belongs to no group, so the third argument becomes the HTML and the part gets no
  // title.
  expect(partsOf('richText', info, 'x')).toEqual([{ key: 'richText', html: 'x' }])
})

test('rules of tickets and seats', () => {
  const kind = (svg_id: string, unique: string) => ({ svg_id, list: [{ unique }] }) as Fair['new_menpiao_sku'][0]
  const kinds = [kind('menpiao', 'a'), kind('xmenpiao', 'b'), kind('zanzhu', 'c')]
  // The search runs from the end: 'zanzhu' does not contain 'menpiao', 'xmenpiao' does, so 'b'
  // wins over the earlier 'a'.
  expect(visitorTicket({ new_menpiao_sku: kinds })).toBe('b')
  expect(visitorTicket({ new_menpiao_sku: kinds.slice(2) })).toBe('')
  // Two equal numbers clash, but two guests who have given none do not.
  expect(
    [
      [{ phone: '1' }, { phone: '1' }],
      [{ phone: '' }, {}],
    ].map(hasSamePhones),
  ).toEqual([true, false])

  // An answer to a question with options keeps its raw value and gets the labels beside it: '1,3'
  // shows as the first and third day. A question left open still has its entry, in the order
  // asked.
  const options = [1, 2, 3].map((value) => ({ value, label: `第${value}天` }))
  const asked = [{ name: 'name' }, { name: 'days', options }, { name: 'job' }]
  expect(answered(asked, { name: '王', days: '1,3' })).toMatchObject([
    { value: '王' },
    { value: '1,3', showValue: '第1天,第3天' },
    { value: '' },
  ])

  const seat = (zuowei_no: string) => ({ name: '王', zuowei_no })
  const record = { info1: seat('3'), info2: seat(''), info1_image: 'a', info2_image: 'b' }
  // For a guest who was found, only the place with a seat number stays. Otherwise a plan is
  // enough, so the second block, with chart 'b' and no seat, counts too.
  expect(seatBlocks(record, true).map(({ seat }) => seat)).toEqual(['3'])
  expect(seatBlocks(record, false)).toHaveLength(2)
})

test('a shared fair binds the sharer, and free tickets for two come at once', async () => {
  const { server } = await openApp({ path: '/pagepublic/huiyi/index?id=22612&uid=2', user: 3 })
  const { world } = server.control
  // Gives user 3 the contact persons of user 1, so that there are two people to tick in the form.
  world.contactPersons.set(3, world.contactPersons.get(1)!)
  await closePopup()
  // The binding shows nowhere on the page, so the server's own record is polled until it has
  // arrived.
  await expect.poll(() => world.people.get(3)!.spread_uid).toBe(2)
  await button(/观众报名/).click()
  await arriveAt('pagepublic/huiyi/subPage/buy')
  await button(/专业观众/).click()
  await arriveAt('pagepublic/huiyi/subPage/menpiaoBuy')
  await button('立即登记报名').click()
  await expect.element(page.getByText('请选择联系人！')).toBeVisible()
  // It leaves the buttons at the bottom free.
  expect(page.getByRole('status').element().getBoundingClientRect().bottom).toBeLessThan(innerHeight * 0.75)

  // The first choice is answered last, and must not count any more.
  server.control.fail({ path: '/api/user/cart/create', delay: 1200, times: 1 })
  await page.getByRole('checkbox', { name: /王建国/ }).click()
  await page.getByRole('checkbox', { name: /沈晓燕/ }).click()
  passSecond()
  await button('立即登记报名').click()
  await arriveAt('pagePro/orderdetail/index')
  const [order] = world.orders
  expect(order!.total_num).toBe(2)
  // The order of ticking is not kept: whoever was ticked first stands second here.
  expect(order!.gz_list.map(({ czs_name }) => czs_name)).toEqual(['沈晓燕', '王建国'])
})

test('whoever is entered on the way to a ticket gets it', async () => {
  const path = '/pagepublic/huiyi/subPage/menpiaoBuy?id=22600&mer_id=226&unique=menpiao-22600-0-0&sys_labels=17'
  const { server } = await openApp({ path, user: 3 })
  await button('新增人员').click()
  await arriveAt('pagepublic/contacts/contactsInfo/index')
  for (const [label, text] of [
    ['公司名称', '苏州新塑科技有限公司'],
    ['联系人名称', '赵新'],
    ['联系方式', '13800000003'],
  ]) {
    // The star before a label is optional in the pattern, so the test does not depend on which
    // fields are marked with one.
    await page.getByLabelText(new RegExp(`^\\*?${label}`)).fill(text!)
  }
  await button('确定').click()
  await arriveAt('pagepublic/huiyi/subPage/menpiaoBuy')
  // The new person comes back already ticked, which is why the next press needs no choice.
  await expect.element(page.getByRole('checkbox', { name: /赵新/ })).toBeChecked()
  await button('立即登记报名').click()
  await arriveAt('pagePro/orderdetail/index')
  const [order] = server.control.world.orders
  expect(order!.gz_list.map(({ czs_name }) => czs_name)).toEqual(['赵新'])
  // The buyer tells of himself, not of who comes.
  expect(order!.order_extend.map(({ value }) => value)).toEqual(['13800000003'])
})

test('a ticket whose form finds it sold out is so on the page below', async () => {
  const { server } = await openApp({ user: 1 })
  await open('/pagepublic/huiyi/subPage/buy', { id: 22600 })
  const ticket = button(/专业观众/)
  // Must be seen before the sale below is made up; otherwise the page could load with the ticket
  // already sold out, and the test would prove nothing about the way back.
  await expect.element(ticket).toBeEnabled()
  const [sold] = server.control.world.orders[0]!.orderProduct
  // Rewrites an order that exists already, so that 300 of just this ticket count as sold.
  Object.assign(sold!, { product_sku: 'menpiao-22600-0-0', product_num: 300 })
  await ticket.click()
  await arriveAt('pagepublic/huiyi/subPage/menpiaoBuy')
  await expect.element(button('重新计算')).toBeVisible()
  back()
  // Nothing is reloaded by hand: what the form learned has to reach the page that was open beneath
  // it.
  await expect.element(ticket).toBeDisabled()
})

test('a package asks for everybody who comes, and waits for the cashier', async () => {
  // With no=3 the form opens with three guests; the test removes the last and goes on with two.
  const path =
    '/pagepublic/huiyi/subPage/menpiaoBuy?id=22603&mer_id=226&unique=zanzhu-22603-1-0&no=3&sys_labels=16&type=2'
  const { server } = await openApp({ path, user: 1 })
  await expect.element(page.getByText('确认赞助信息')).toBeVisible()
  await page.getByRole('button', { name: '删除' }).last().click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  await expect.element(page.getByText('#3')).not.toBeInTheDocument()

  await page
    .getByLabelText(/^\*?姓名/)
    .first()
    .fill('王建国')
  // From here on, each press that is refused names one thing that is missing or wrong, and the
  // test mends that before it presses again.
  await button('立即登记报名').click()
  await expect.element(page.getByText('请选择是否参加晚宴')).toBeVisible()
  // Both guests have to answer about the dinner, so the choice is made once in each of the two
  // forms.
  for (const place of [0, 1]) await page.getByText('不参加', { exact: true }).nth(place).click()
  await page
    .getByLabelText(/^\*?姓名/)
    .last()
    .fill('沈晓燕')
  // The test never fills in the first guest's number, yet this one is refused as a repetition: the
  // first form holds it already.
  await page
    .getByLabelText(/^\*?手机号/)
    .last()
    .fill('13800000001')
  passSecond()
  await button('立即登记报名').click()
  await expect.element(page.getByText('多个联系方式不能重复，请重新填写')).toBeVisible()
  await page
    .getByLabelText(/^\*?手机号/)
    .last()
    .fill('13916620458')
  passSecond()
  await button('立即登记报名').click()
  await expect.element(page.getByText('请选择参观关注产品')).toBeVisible()
  await button('参观关注产品').click()
  await arriveAt('pages/category/index')
  await button('注塑机').click()
  await button('保存').click()
  // What was typed before the detour to the categories must still be there, as nothing is filled
  // in again.
  await arriveAt('pagepublic/huiyi/subPage/menpiaoBuy')
  passSecond()
  await button('立即登记报名').click()
  // A package costs money, so it leads to the cashier, where the free tickets above go straight to
  // the order.
  await arriveAt('pagePro/cashier/index')
  expect(topPage()!.query).toMatchObject({ pageType: 'zh' })
  const [order] = server.control.world.orders
  expect(order!.gz_list.map(({ czs_name }) => czs_name)).toEqual(['王建国', '沈晓燕'])
  expect(order!.pay_price).toBe('1230.00')
})

test('a corrected contact person is who gets the ticket, and a deleted one does not', async () => {
  const path = '/pagepublic/huiyi/subPage/menpiaoBuy?id=22600&mer_id=226&unique=menpiao-22600-0-0&sys_labels=17'
  const { server } = await openApp({ path, user: 1 })
  const { world } = server.control
  for (const name of [/王建国/, /沈晓燕/]) await page.getByRole('checkbox', { name }).click()
  await button('更多人员').click()
  await arriveAt('pagepublic/contacts/contactsList/index')
  // The ticks made on the ticket page are carried over to this list. Both pages can show the same
  // person, and last() takes the one on top.
  await expect.element(page.getByRole('checkbox', { name: /沈晓燕/ }).last()).toBeChecked()
  await button('删除沈晓燕').click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  // Waits until the server has really removed the person before the next one is edited.
  await expect.poll(() => world.contactPersons.get(1)!.length).toBe(2)
  await button('编辑王建国').last().click()
  await arriveAt('pagepublic/contacts/contactsInfo/index')
  // A contact person without a number is refused, and the form stays open for the correction.
  await page.getByLabelText(/^\*?联系方式/).fill('')
  await button('确定').last().click()
  await expect.element(page.getByText('请填写联系方式')).toBeVisible()
  await page.getByLabelText(/^\*?联系方式/).fill('13700000009')
  passSecond()
  await button('确定').last().click()
  await arriveAt('pagepublic/contacts/contactsList/index')
  await button('确定').last().click()
  await arriveAt('pagepublic/huiyi/subPage/menpiaoBuy')
  await expect.element(page.getByText(/王建国 13700000009/).first()).toBeVisible()
  await button('立即登记报名').click()
  await arriveAt('pagePro/orderdetail/index')
  // Both were ticked at the start, so a deleted person must also drop out of the choice, not just
  // out of the list.
  expect(world.orders[0]!.gz_list.map(({ czs_name }) => czs_name)).toEqual(['王建国'])
})

test('a fair that could not be fetched can be asked for again; one that is gone leads back', async () => {
  const { server } = await openApp()
  // Fails a single time, so the request made by the reload button gets through.
  server.control.fail({ path: '/api/store/product/zh_data', http: 502, times: 1 })
  const { open } = await import('@/platform/pages/stack')
  await open('/pagepublic/huiyi/index', { id: 22603, uid: 5 })
  await button(/重新加载/).click()
  await expect.element(page.getByRole('heading', { name: /再生塑料与循环包装论坛/ })).toBeVisible()
  // Nobody is signed in, so the sharer is kept in storage, and as text although the number 5 was
  // passed.
  expect($getStorage('bindSpreadUid')).toBe('5')
  back()
  await open('/pagepublic/huiyi/index', { id: 1 })
  await expect.element(page.getByText('展会不存在或已下架').first()).toBeVisible()
})

test('an organiser lays out a page whose buttons need a signed-in user', async () => {
  const path = '/pagepublic/huiyi/index?id=22611'
  await openApp({ path, user: 1 })
  // The user is signed in but has not joined this fair, so signIn shows its message and opens
  // nothing.
  await button(/签到/).click()
  await expect.element(page.getByText('您还没有参加该展会哦~')).toBeVisible()
  await button(/日程指南/).click()
  await arriveAt('pagepublic/huiyi/subPage/richText')
  await expect.element(page.getByRole('tab', { name: '日程指南' })).toBeVisible()
  back()
  await button(/贵宾观众/).click()
  await arriveAt('pagepublic/huiyi/subPage/buy')
  await expect.element(button(/贵宾观众/).last()).toBeVisible()
  // The button opened one category, and tickets outside it must not be offered.
  await expect.element(button(/新品发布/)).not.toBeInTheDocument()

  // The same page without a user: press stops at the login check, before it looks at the type of
  // the button.
  await openApp({ path })
  await button(/日程指南/).click()
  await arriveAt('pages/login/login')
})

test('companies and visitors are searched apart', async () => {
  await openApp({ path: '/pagepublic/huiyi/subPage/exhibitorList?id=22603&labelType=16', user: 1 })
  const field = page.getByPlaceholder('搜索公司名、产品分类、所在地')
  await field.fill('松联')
  await button('搜索').click()
  await expect.element(button('全部(1)')).toBeVisible()
  await page.getByRole('tab', { name: '参会观众' }).click()
  // Each tab has a search of its own, so the word typed for the companies must not show up here.
  await expect.element(field).toHaveValue('')
  await expect.element(button('全部(47)')).toBeVisible()
  await button(/^注塑机械/).click()
  await page.getByRole('tab', { name: '参会企业' }).click()
  // Neither the other tab nor the category chosen there has touched the word of this one.
  await expect.element(field).toHaveValue('松联')
  await button('上海松联挤出装备有限公司').click()
  await arriveAt('pagepublic/exhibition/company/index')
  await expect.element(page.getByText('返回会议主页')).toBeVisible()
})
