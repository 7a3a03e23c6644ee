/*
 * Checks how commission is described, requested and paid out. The first tests hand plain records
 * to functions and compare what comes back. The later ones open the app on a simulated server and
 * work it by roles and labels as a user would. They compare what the page shows, what the store
 * holds and what the server's world has recorded. Balances and counts are noted before the step
 * that changes them, because the expectations are relative to them.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { readLevelState } from '@/api/readers/commission'
import type { LevelState, LevelTask, Withdrawal } from '@/api/records/commission'
import type { FieldOf } from '@/components/form/fields'
import { open, topPage } from '@/platform/pages/stack'
import { useStore } from '@/store/app'
import { arriveAt, openApp } from '../../../test/app'
import { describeShared } from '../promotion'
import { describeBill } from './commissionDetail/bills'
import { stopsOf, tasksOf } from './commissionLevel/level'
import { describeWithdrawal } from './commissionMoneyDetail/withdrawals'
import { BANK_CARD, formsFor, payoutRequest } from './commissionMoneyExtract/ways'

const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * These are positions in `WAYS`, not the `extract_type` of a request: position 0 is sent as '2'
 * and position 1 as '3'.
 */
const [ALIPAY, WECHAT] = [0, 1]

// Figures come as numbers or strings and are compared as numbers, so '3' meets 3 and '120.00'
// falls short of 5000. Keys without a writer of their own in `UNITS`, here `pay_num` and
// `something`, are counted in 笔.
test.each([
  ['spread_user', 3, '3', '3人', true],
  ['spread_money', 5000, '120.00', '￥5000', false],
  ['pay_money', '800', 801, '￥800', true],
  ['pay_num', 100, 99, '100笔', false],
  ['something', 1, 0, '1笔', false],
])('the task %s asks for %s and has %s', (key, num, task, asked, isDone) => {
  expect(tasksOf({ [key]: { name: '', num, task } })).toMatchObject([{ asked, isDone }])
})

test('what is not reached at all counts as nothing', () => {
  // The null has to become 0 in `readLevelState`: `tasksOf` puts the figure straight into its text
  // and would write 'null人'. `isDone` would not show the difference, as `Number(null)` is 0 as
  // well.
  const tasks = { spread_user: { name: '', num: 3, task: null } } as unknown as Record<string, LevelTask>
  const { brokerage_rate } = readLevelState({ brokerage_rate: tasks })
  expect(tasksOf(brokerage_rate!)).toMatchObject([{ asked: '3人', reached: '0人', isDone: false }])
})

test('the road to the next level has up to three stops', () => {
  const level = (brokerage_level: number) => ({ brokerage_level, brokerage_name: `${brokerage_level}级` })
  const states = (state: LevelState) => stopsOf(state).map(({ name, state }) => name + state)
  const own = { brokerage: level(2), down_brokerage: level(4) }
  expect(states({ ...own, next_brokerage: level(3) })).toEqual(['2级(当前等级)', '3级(进行中)', '4级(待解锁)'])
  // A next level with the same number as the current one is shown as completed, not as in
  // progress.
  expect(states({ ...own, next_brokerage: level(2) })[1]).toBe('2级(已完成)')
  expect(states(own)).toHaveLength(2)
  // Without `down_brokerage` there is no road at all, even though the current level is known.
  expect(states({ brokerage: level(5), next_brokerage: null })).toEqual([])
})

// The amount depends on the sign of `status` alone: -1 leaves it empty, while the unknown 9 still
// gives '-8.00'. Unknown types and states become empty texts rather than 'undefined'.
test.each([
  [
    { extract_type: 0, status: 1 },
    { title: '提现到银行卡', state: '成功', amount: '-8.00' },
  ],
  [
    { extract_type: 3, status: 0 },
    { title: '提现到零钱', state: '审核中', amount: '-8.00' },
  ],
  [
    { extract_type: 2, status: -1 },
    { title: '提现到支付宝', state: '审核不通过', amount: '' },
  ],
  [
    { extract_type: 7, status: 9 },
    { title: '', state: '', amount: '-8.00' },
  ],
])('a withdrawal %o says %o', (fields, said) => {
  const withdrawal = { extract_price: '8.00', create_time: '', ...fields } as Withdrawal
  expect(describeWithdrawal(withdrawal)).toMatchObject(said)
})

// `level` may be a string or a number, so '1' must still give 一级. Without a level there is no tag,
// and only `is_daozhang` 0 is marked as frozen.
test.each([
  [
    { pm: 1, level: '1', is_daozhang: 0 },
    { amount: '+5.00', tag: '一级', state: '冻结中' },
  ],
  [
    { pm: 1, level: 2, is_daozhang: 1 },
    { amount: '+5.00', tag: '二级', state: '' },
  ],
  [
    { pm: 0, is_daozhang: 1 },
    { amount: '-5.00', tag: '', state: '' },
  ],
])('a movement %o says %o', (fields, said) => {
  expect(describeBill({ title: '', mark: '', create_time: '', number: '5.00', ...fields })).toMatchObject(said)
})

// The last withdrawal has type 2, which only the Alipay way lists, so 'code.png' may turn up in
// that form alone. The bank's name is entered whatever the last way was.
test('the last account is entered again, with its own bank, and its code goes with no other way', () => {
  const banks = [{ name: '工行' }, { name: '招行' }]
  const last = { extract_type: 2, real_name: '李梅', bank_name: '招行', alipay_code: 'li', extract_pic: 'code.png' }
  const forms = formsFor(banks, last)
  const sent = (way: number) => payoutRequest(way, forms[way]!.values, '5.00', way === WECHAT)
  // `toEqual` takes the whole request, so an answer that strays in from another way, such as
  // `alipay_code`, fails here.
  expect(sent(BANK_CARD)).toEqual({
    extract_type: '0',
    extract_price: '5.00',
    bank_name: '招行',
    real_name: '李梅',
    bank_code: '',
    bank_address: '',
  })
  expect(sent(ALIPAY)).toEqual({ extract_type: '2', extract_price: '5.00', alipay_code: 'li', extract_pic: 'code.png' })
  // The helper passes the red-envelope flag for this way only, which is where `type: 1` comes
  // from.
  expect(sent(WECHAT)).toEqual({ extract_type: '3', extract_price: '5.00', extract_pic: '', type: 1 })
  // With no banks and no last account `names[0]` is undefined, and the form must still hold an
  // empty string.
  expect(formsFor([], {})[BANK_CARD]!.values.bank_name).toBe('')

  const unlisted = formsFor(banks, { ...last, bank_name: '农商行' })[BANK_CARD]!
  expect(unlisted.values.bank_name).toBe('农商行')
  // A bank that is no longer offered is added behind the others, so that the select can show its
  // own value.
  expect((unlisted.fields[0] as FieldOf<'select'>).options.map(({ text }) => text)).toEqual(['工行', '招行', '农商行'])
})

test('shared goods name their sharer, and a price on request stays one', () => {
  const product = { product_id: 7, store_name: '螺杆', store_info: '现货', price: '5.00', is_yijia: 1, image: 'a.png' }
  const { appPath, texts } = describeShared({ ...product, extension: '1.00' }, 12)
  expect(appPath).toBe('/pagePro/detail/index?id=7&type=0&spread_uid=12')
  expect(texts).toMatchObject({ title: '【自留好货推荐】螺杆', summary: '￥欢迎询价#现货' })
})

test('commission is withdrawn once, and every open page knows', async () => {
  const { server } = await openApp({ path: '/pageMine/commission/commissionCenter/index', user: 1 })
  const { world } = server.control
  const { user } = world.people.get(1)!
  const count = world.promotion.withdrawals.length
  await expect.element(page.getByText(user.brokerage_price)).toBeVisible()
  await button('立即提现').click()
  await button('申请提现').click()
  await expect.element(page.getByText('最低提现金额100.00元')).toBeVisible()

  const amount = page.getByRole('textbox', { name: '提现金额' })
  await amount.fill('99999')
  await button('提现记录').click()
  await arriveAt('pageMine/commission/commissionMoneyDetail/index')
  // More than one open page can have this button; the last in the document is taken.
  await button('返回').last().click()
  // 99999 is more than there is, so the field has come down to the whole balance.
  await expect.element(amount).toHaveValue(user.brokerage_price)
  await amount.fill('130.5')
  // Worked out before the request, since `user` is the server's live record. Two decimals match
  // the way balances are written.
  const left = (Number(user.brokerage_price) - 130.5).toFixed(2)
  // Two quick taps must make one withdrawal, which the count below proves.
  await button('申请提现').dblClick()
  await arriveAt('pageMine/commission/commissionCenter/index')
  await expect.element(page.getByText(left)).toBeVisible()
  expect(world.promotion.withdrawals).toHaveLength(count + 1)
  expect(useStore().userInfo.brokerage_price).toBe(left)

  await open('/pageMine/commission/commissionMoneyDetail/index')
  await expect.element(page.getByText('-130.50')).toBeVisible()
})

test('a withdrawal whose answer got lost is found, not sent again', async () => {
  const { server } = await openApp({ path: '/pageMine/commission/commissionMoneyExtract/index', user: 1 })
  const { withdrawals } = server.control.world.promotion
  const count = withdrawals.length
  await page.getByRole('textbox', { name: '提现金额' }).fill('100')
  // The server still carries the request out, as the poll below shows; only its answer stays away.
  server.control.fail({ path: '/api/user/extract/create', silent: true, times: 1 })
  // The fake clock is in place before the tap, so the timers of the request run on it.
  // `shouldAdvanceTime` keeps it moving with real time, otherwise the page's ordinary timers would
  // stand still.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })
  await button('申请提现').click()
  // The withdrawal must exist before the clock jumps, or there would be nothing to find.
  await expect.poll(() => withdrawals.length).toBe(count + 1)
  vi.advanceTimersByTime(10_000)
  await expect.element(page.getByText('申请提现成功,请等待审核')).toBeVisible()
  vi.useRealTimers()
  expect(withdrawals).toHaveLength(count + 1)
})

test('red-envelope money has a balance of its own', async () => {
  const { server } = await openApp({ path: '/demo/index', user: 1 })
  const { user } = server.control.world.people.get(1)!
  // Set before the withdrawal page opens, so the page has to show this balance and not the
  // commission.
  user.hongbao = '300.00'
  await open('/pageMine/commission/commissionMoneyExtract/index', { type: 1 })
  await button('全部').click()
  const amount = page.getByRole('textbox', { name: '提现金额' })
  await expect.element(amount).toHaveValue('300.00')
  await amount.fill('130')
  const before = user.brokerage_price
  await button('申请提现').click()
  await arriveAt('demo/index')
  expect(useStore().userInfo.hongbao).toBe('170.00')
  // 300.00 less 130 leaves 170.00, and the commission is untouched.
  expect(user).toMatchObject({ hongbao: '170.00', brokerage_price: before })
})

test('who has brought a buyer earns by the order, and gets it when the goods are there to stay', async () => {
  const { server } = await openApp({ path: '/pageMine/commission/commissionRanking/index', user: 1 })
  await expect.element(page.getByText(/^第\d+位$/).first()).toBeVisible()
  // Only the first request fails, so the reload button appears and its tap succeeds.
  server.control.fail({ path: '/api/user/brokerage_list', http: 500, times: 1 })
  await open('/pageMine/commission/commissionDetail/index')
  await page.getByRole('button', { name: '重新加载' }).click()
  await expect.element(page.getByText('冻结中').first()).toBeVisible()

  const all = topPage()!.frame!.querySelector('[role=tabpanel] .own')!
  all.scrollTo({ top: 200 })
  // Proves that the panel really scrolled; in a list too short to scroll, the 0 expected at the
  // end would mean nothing.
  expect(all.scrollTop).toBe(200)
  await page.getByRole('tab', { name: '二级返佣' }).click()
  await expect.element(page.getByText('二级', { exact: true }).first()).toBeVisible()
  await page.getByRole('tab', { name: '全部' }).click()
  // It is fetched anew.
  await expect.poll(() => all.scrollTop).toBe(0)
})
