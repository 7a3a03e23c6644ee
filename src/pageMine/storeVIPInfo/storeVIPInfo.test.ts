/*
 * Covers the purchase of a store membership, from the company's data over the choice of a plan to
 * the cashier and the page that waits for the approval. The first test checks the conversion in
 * `form.ts` by itself; the others go through the app and look at the page reached, the stored
 * referrer and the server's records. `enterCompany` fills in what the form requires and is shared
 * by the purchases.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { newForm } from '@/components/form/fields'
import { open, pageStack, topPage } from '@/platform/pages/stack'
import { $getStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { arriveAt, openApp } from '../../../test/app'
import { passSecond } from '../../../test/clock'
import { fillForms, toParams } from './form'

const button = (name: string) => page.getByRole('button', { name, exact: true })
const field = (name: string) => page.getByRole('textbox', { name })
const PATH = '/pageMine/storeVIPInfo/index'

/**
 * One question takes a single answer with numbers as values, the other several with texts, so a
 * value that comes back with the wrong type is noticed.
 */
const groups = {
  size: { title: '规模', is_duoxuan: 0, options: [{ label: '小', value: 1 }, { label: '大', value: 2 }] }, // prettier-ignore
  wish: { title: '需求', is_duoxuan: 1, options: [{ label: '获客', value: 'a' }, { label: '参展', value: 'b' }] }, // prettier-ignore
}

test('what was entered before comes back, and goes out as the server has it', () => {
  const saved = {
    mer_intention_id: 7,
    mer_name: '海科',
    name: '',
    phone: '138',
    category_ids: [101, 203],
    category_ids_zh: '注塑机,机械手',
    // One question has an answer less than before, another is asked no more.
    mer_select_options: { size: [2], wish: ['b', 'x', 'a'], age: [4] },
  }
  const { company, business } = fillForms(saved, groups, true)
  // Of the filled fields only these two are locked for a member; the empty `name` stays open to be
  // completed.
  expect(company.fields.filter(({ disabled }) => disabled).map(({ name }) => name)).toEqual(['mer_name', 'phone'])
  expect(fillForms(saved, groups, false).company.fields.some(({ disabled }) => disabled)).toBe(false)
  // There and back again: 2 is a number once more, "x" survives although it is not offered, and
  // `age` although it is not asked.
  expect(toParams(company, business, groups, saved)).toMatchObject(saved)
  // With nothing saved and nothing answered, each question still gets an empty list.
  expect(toParams(newForm([]), newForm([]), groups, {})).toMatchObject({
    mer_intention_id: '',
    category_ids: [],
    mer_select_options: { size: [], wish: [] },
  })
})

async function enterCompany() {
  await field('企业名称').fill('苏州新塑科技有限公司')
  await field('联系人').fill('周新')
  await field('移动电话').fill('13800000003')
  await button('主营业务').click()
  await page.getByRole('button', { name: '注塑机' }).click()
  await button('保存').click()
}

test('a company enters its data, chooses a plan, pays and has its store', async () => {
  // Two referrers compete: 2 from the link and 5 from the storage. The one in the link has to win.
  const { server, phone } = await openApp({ path: `${PATH}?spread_uid=2`, user: 3, stored: { spread_uid: 5 } })
  const { world } = server.control
  phone.answers.payment = 'cancel'
  await button('查看更多权益').click()
  // A single right's own button checks the form too.
  await page.getByRole('button', { name: '人工精修设计' }).click()
  await button('立即开通体验').click()
  await expect.element(page.getByText('请输入企业名称')).toBeVisible()
  await expect.element(field('企业名称')).toHaveFocus()
  await enterCompany()
  await button('立即开通').click()
  await page.getByRole('radio', { name: '旗舰版会员' }).click()
  await button('￥6689 确认协议并支付').click()

  await arriveAt('pageMine/storecashier/index')
  expect(topPage()!.query).toMatchObject({ id: '1062', price: '6689.00', spread_uid: '2' })
  await button('立即付款').click()
  await expect.element(page.getByText('取消支付')).toBeVisible()
  // A cancelled payment must not use up the stored referrer; it is cleared once the payment has
  // gone through, as checked below.
  expect($getStorage('spread_uid')).toBe(5)
  phone.answers.payment = 'confirm'
  passSecond()
  await button('立即付款').click()

  await arriveAt('pageMine/storeApplyHint/index')
  // The cashier is no longer in the stack, so going back cannot lead to a second payment.
  expect(pageStack()).toHaveLength(1)
  expect($getStorage('spread_uid')).toBe('')
  await expect.poll(() => useStore().userInfo.is_msvip).toBe(3)
  expect(world.merchants.at(-1)).toMatchObject({ mer_name: '苏州新塑科技有限公司', type_id: 7 })
  expect(world.people.get(3)!.spread_uid).toBe(2)
  // One entry in all: the cancelled attempt and the paid one belong to the same application.
  expect(world.applications.filter(({ uid }) => uid === 3)).toMatchObject([{ status: 1 }])
})

test('the new store opens by itself once the ring has closed', async () => {
  await openApp({ path: '/pageMine/storeApplyHint/index', user: 2 })
  await expect.element(page.getByText('审核中')).toBeVisible()
  await expect.element(page.getByText('审核通过')).toBeVisible()
  // Nothing is pressed here; the countdown on the page has to lead on by itself.
  await arriveAt('pageMine/mine/index')
})

test('a plan that costs nothing is settled at once; the trial leads to its own price', async () => {
  const { server } = await openApp({ path: PATH, user: 3 })
  await enterCompany()
  await button('立即开通').click()
  await page.getByRole('radio', { name: '标准版会员' }).click()
  await button('￥0 确认协议并支付').click()
  await expect.element(page.getByText('申请成功')).toBeVisible()
  // A price of 0 skips the cashier, as there is nothing to pay.
  await arriveAt('pageMine/storeApplyHint/index')
  expect(server.control.world.people.get(3)!.user.is_msvip).toBe(1)

  await openApp({ path: `${PATH}?type=tryOut`, user: 3 })
  await enterCompany()
  await button('立即开通').click()
  // The trial goes straight from the form to the cashier, with no plan to choose in between.
  await arriveAt('pageMine/storecashier/index')
  // An exact comparison: with no referrer in the link, the query still carries the key, but empty.
  expect(topPage()!.query).toEqual({ id: '1066', price: '9.9', spread_uid: '' })
  await expect.element(page.getByText('申请企业VIP账户的试用版金额')).toBeVisible()
})

test('who has the best membership is offered no lesser one, nor the trial', async () => {
  await openApp({ path: `${PATH}?type=tryOut`, user: 2 })
  await button('立即开通').click()
  // The link asks for the trial, yet this member gets the plan for 6689; the wish in the link does
  // not outweigh the membership.
  await expect.element(button('￥6689 确认协议并支付')).toBeVisible()
  expect(page.getByRole('radio', { name: '年费' }).elements()).toHaveLength(1)

  // Opens the cashier directly, past the page that hides the lesser plans, so the refusal has to
  // hold at the payment as well.
  await open('/pageMine/storecashier/index', { id: '1066', price: '9.9' })
  await button('立即付款').click()
  await expect.element(page.getByText('您的会员已包含该套餐的权益，无需开通')).toBeVisible()
})
