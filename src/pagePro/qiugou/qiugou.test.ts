/*
 * Checks purchase requests from two sides: the plain rules for unlocking, masking and deadlines as
 * tables of cases, and then whole journeys through the hall, the detail page and the form in a
 * running app. The journeys act through buttons and fields and then look at both the screen and
 * the simulated server's `world`. Its users and requests are live objects, so numbers to be
 * compared later are copied before the step that changes them. The signed-in user decides what a
 * journey can do, as points, free unlocks and own requests differ between them.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { PurchaseDetail } from '@/api/records/purchase'
import { unlockQuestion } from '@/components/purchaseRequest/rules'
import { back, open, pageStack, systemBack, topPage } from '@/platform/pages/stack'
import { endSession, startSession } from '@/store/session'
import { timeOf } from '@/utils/dates'
import { arriveAt, createServer, openApp } from '../../../test/app'
import { daysLeft, newForms, submissionOf } from './qiugouEdit/answers'
import { fieldsOf } from './qiugouInfo/fields'

/**
 * Routes stand without a leading slash, as `arriveAt` compares them; opening a page adds it.
 */
const HALL = 'pagePro/qiugou/qiugouList/index'
const DETAIL = 'pagePro/qiugou/qiugouInfo/index'
const FORM = 'pagePro/qiugou/qiugouEdit/index'
/**
 * Ids of requests in the server's world. `OWN` belongs to user 1, who can therefore edit it.
 */
const [MACHINE, SCREW, OWN] = [304, 306, 303]

/**
 * Plain text must match the whole name, so '提交' doesn't also find '确认提交'. A pattern serves for
 * names that carry more text.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: typeof name === 'string' })
const row = (title: string) => page.getByRole('article').filter({ hasText: title })
/**
 * Looks only into the frame of the top page, so rows of covered pages don't count. It reads once
 * without waiting, which is why it is used within `expect.poll`.
 */
const titles = () => [...topPage()!.frame!.querySelectorAll('article .goods-name')].map((name) => name.textContent)

// No question means that the user can't unlock at all. Free unlocks count only for members: the
// third user has five of them but no membership, and his 19 points are one short of the price of
// 20.
test.for([
  ['a store member', { is_msvip: 3, free_unlock_num: 2, integral: 0 }, /本月还剩2条/],
  ['a store member who has used up his share', { is_msvip: 3, free_unlock_num: 0, integral: 20 }, /^花费20积分/],
  ['somebody whose membership is over', { is_msvip: 0, free_unlock_num: 5, integral: 19 }, undefined],
  ['somebody with just enough points', { integral: 20 }, /^花费20积分/],
] as const)('%s', ([, user, question]) => {
  const asked = unlockQuestion(user, 20)
  if (question) expect(asked).toMatch(question)
  else expect(asked).toBeUndefined()
})

// A full number is cut to its last four digits until it is paid for. One that arrives masked stays
// as it is, and an empty one gets no row.
test.for([
  ['13812345678', false, '****5678'],
  ['138****5678', false, '138****5678'],
  ['13812345678', true, '13812345678'],
  ['', false, undefined],
] as const)('the number %s, paid for: %s, reads %s', ([phone, isPaid, shown]) => {
  const rest = { category_id: '', cate_name: '薄膜', content: '', qiugou_num: '2吨', company: '', address: '' }
  const fields = fieldsOf({ ...rest, linker: '', email: '', phone }, isPaid)
  // An exact comparison: empty values must not show up as rows, and neither may the category,
  // though it is filled in.
  expect(Object.fromEntries(fields)).toEqual({ 求购数量: '2吨', ...(shown && { 联系手机: shown }) })
})

// Seen from noon on 10 March: an end later that day still reads '0天', one a second before noon has
// passed and reads as empty.
test.for<[end: string, left: string]>([
  ['2027-03-10 23:59:59', '0天'],
  ['2027-03-17 12:00:00', '7天'],
  ['2027-03-10 11:59:59', ''],
])('an end at %s is told as "%s"', ([end, left]) => {
  expect(daysLeft(end, timeOf('2027-03-10 12:00'))).toBe(left)
})

test('an end that has passed is kept of a request that was sent, and dropped from a draft', () => {
  const known = { title: '薄膜', end_time: '2020-01-01 23:59:59' }
  const ask = () => {}
  const former = known as PurchaseDetail
  // Without a former request the past end is dropped, so that an old draft can't be sent with it;
  // the next line keeps it for a request already posted.
  expect(submissionOf(newForms(known, {}, false, ask)).end_time).toBe('')
  expect(submissionOf(newForms(former, {}, true, ask), former).end_time).toBe(known.end_time)
})

test('the hall is narrowed by order, province and word', async () => {
  await openApp({ path: `/${HALL}` })
  await expect.poll(() => titles()).toHaveLength(10)
  await button('所在地').click()
  await page.getByRole('option', { name: '广东省' }).click()
  await expect.poll(() => titles()).toEqual(['ABS 黑色改性塑料 阻燃 V0', '彩色母粒 12 色 过 EN71'])
  await button('综合').click()
  // Going back closes the open choice and must not leave the hall, where the test carries on.
  systemBack()
  await expect.element(page.getByRole('option')).not.toBeInTheDocument()
  await button('综合').click()
  await page.getByRole('option', { name: '最新' }).click()
  await page.getByPlaceholder('搜索求购信息').fill('母粒')
  await button('搜索').click()
  // Both rows above are from the province; the word leaves one of them, so the two conditions work
  // together.
  await expect.poll(() => titles()).toEqual(['彩色母粒 12 色 过 EN71'])
  await expect.element(button('综合')).toBeVisible()
  await expect.element(button('广东省')).toBeVisible()
})

test('a supplier unlocks a buyer once, keeps the request and calls', async () => {
  const { server, phone } = await openApp({ path: `/${HALL}`, user: 2 })
  Object.assign(phone.answers, { permission: true, back: true })
  const { world } = server.control
  const { user } = world.people.get(2)!
  // A copy of the number, since `user` itself changes with the unlock.
  const points = user.integral
  await button(/做空调面板/).click()
  // Tapping a request that is still under review gives only this message and leaves the hall in
  // place.
  await expect.element(page.getByText('平台正在审核中')).toBeVisible()

  await row('二手卧式注塑机').getByRole('button', { name: '解锁联系' }).click()
  await expect.element(page.getByText(/本月还剩5条/)).toBeVisible()
  await button('确定').click()
  await arriveAt(DETAIL)
  // A free unlock is used up, from five to four, and the points stay untouched.
  expect([user.free_unlock_num, user.integral]).toEqual([4, points])
  const request = world.purchases.find(({ qiugou_id }) => qiugou_id === MACHINE)!
  await expect.element(page.getByText(request.phone)).toBeVisible()

  await button('收藏999+').click()
  await expect.element(page.getByText('收藏成功')).toBeVisible()
  expect([...request.keptBy]).toEqual([2])
  await button('拨打电话').click()
  // Polled, because the server may count the call only after the click has returned.
  await expect.poll(() => request.calls.get(2)).toBe(1)

  back()
  await expect.element(row('二手卧式注塑机')).toHaveTextContent(/对接过.*我要对接/)
  await button(/^二手卧式注塑机/).click()
  await arriveAt(DETAIL)
  // Opening the unlocked request a second time costs nothing.
  expect(user.free_unlock_num).toBe(4)
})

test('an unlock on its own page shows in the hall, which keeps its place', async () => {
  const { server } = await openApp({ path: `/${HALL}`, user: 1 })
  await button(/^螺杆料筒/).click()
  await arriveAt(DETAIL)
  // The number is masked before the unlock: three digits, four stars, four digits.
  await expect.element(page.getByText(/^\d{3}\*{4}\d{4}$/)).toBeVisible()
  await button('立即解锁').click()
  await button('确定').click()
  await expect.element(button('拨打电话')).toBeVisible()
  expect(server.control.world.people.get(1)!.user.integral).toBe(1240)
  back()
  // The hall lay beneath the detail page during the unlock, and its row must have changed all the
  // same.
  await expect.element(row('螺杆料筒')).toHaveTextContent('我要对接')
})

test('whoever has too few points is offered more, and comes to their cashier', async () => {
  await openApp({ path: `/${DETAIL}?id=${SCREW}`, user: 3 })
  await button('立即解锁').click()
  await expect.element(page.getByText(/还差20个/)).toBeVisible()
  await button(/^10 元/).click()
  await button('立即充值').click()
  await arriveAt('pageMine/integral/integralCashier/index')
  // The chosen offer travels in the page's address, hence text and not numbers.
  expect(topPage()!.query).toMatchObject({ id: '1', price: '10', integral: '100' })
})

test('a guest who would rather not sign in comes back to where he was', async () => {
  await openApp({ path: `/${HALL}` })
  // Not awaited, because the sign-in page comes up first and the test has to act there.
  void open(`/${DETAIL}`, { id: MACHINE })
  await arriveAt('pages/login/login')
  // Leads back to the hall, not to the detail page that the guest may not see.
  systemBack()
  await arriveAt(HALL)
})

test('a request is drafted, posted, reviewed and rewarded', async () => {
  // Moves only the server's clock, which lets the review finish without waiting.
  let later = 0
  const server = createServer({ now: () => Date.now() + later })
  await openApp({ path: `/${HALL}`, user: 1, server })
  const { world } = server.control
  await button('发布求购').click()
  await arriveAt(FORM)
  await button('提交').click()
  await expect.element(page.getByText('请输入产品名称')).toBeVisible()
  await page.getByPlaceholder('请输入您想求购的产品').fill('PET 瓶坯 28 克')
  // With unsaved input, going back asks first. After the draft is saved, the second time back
  // leaves at once.
  systemBack()
  await button('继续编辑').click()
  await button('保存草稿').click()
  systemBack()
  await arriveAt(HALL)

  await button('发布求购').click()
  await expect.element(page.getByPlaceholder('请输入您想求购的产品')).toHaveValue('PET 瓶坯 28 克')
  await button('产品类别').click()
  await page.getByRole('radio', { name: '包装容器' }).click()
  await expect.element(button('产品类别')).toHaveTextContent('包装容器')
  await page.getByPlaceholder('请填写数量和单位（如10条）').fill('20万只')
  await button('结束时间').click()
  await page.getByRole('option', { name: '7天' }).click()
  await expect.element(page.getByRole('option', { name: '7天' })).toHaveAttribute('aria-selected', 'true')
  // Confirms the choice of the end; the button '提交' after it sends the form.
  await button('确认提交').click()
  await button('提交').click()
  await arriveAt('pagePro/qiugou/qiugouSuccess/index')
  const [request] = world.purchases
  // The region and the contact were never typed in, so the form has to supply them itself.
  expect(request).toMatchObject({ title: 'PET 瓶坯 28 克', category_id: '902', area_no: '86', linker: '王建国' })
  back()
  await expect.element(row('PET 瓶坯 28 克')).toHaveTextContent('我发的')
  await expect.element(row('PET 瓶坯 28 克').getByAltText('审核中')).toBeVisible()

  // Taken while the review is still pending, so that the reward shows as the difference of 38.
  const points = world.people.get(1)!.user.integral
  later = 60_000
  await page.getByPlaceholder('搜索求购信息').fill('瓶坯')
  // Searching makes the hall read the list again, by which time the server's clock is a minute on.
  await button('搜索').click()
  await expect.element(row('PET 瓶坯 28 克')).toHaveTextContent('编辑修改')
  expect(world.people.get(1)!.user.integral).toBe(points + 38)
})

test('what a guest drafts goes with him when he signs in, and when he leaves', async () => {
  const { server } = await openApp({ path: `/${FORM}` })
  const title = page.getByPlaceholder('请输入您想求购的产品')
  await title.fill('PET 瓶坯')
  await button('保存草稿').click()
  back()
  const { token, user } = server.control.world.signIn(1)
  // Signs in directly, without the sign-in page, while the guest's draft is already stored.
  startSession(token, user)
  await open(`/${FORM}`)
  await expect.element(title).toHaveValue('PET 瓶坯')
  endSession()
  back()
  await open(`/${FORM}`)
  // The draft went over to the user, so after the session ends the guest finds an empty form.
  await expect.element(title).toHaveValue('')
})

test('of a posted request only the end may change, and nothing before it has come', async () => {
  const { server } = await openApp({ path: '/pagePro/qiugou/qiugouMyList/index', user: 1 })
  // Without `times` the failure lasts until `mend`, so the form can't appear by way of a quiet
  // second attempt.
  server.control.fail({ path: '/api/qiugou/detail', http: 502 })
  await row('塑料周转箱').getByRole('button', { name: '编辑修改' }).click()
  await expect.element(page.getByText('重新加载')).toBeVisible()
  await expect.element(button('提交')).not.toBeInTheDocument()
  server.control.mend()
  await page.getByText('重新加载').click()
  const request = server.control.world.purchases.find(({ qiugou_id }) => qiugou_id === OWN)!
  // A copy from before the edit, as `request` is changed in place. The category is turned into
  // text because that is how it stands after sending.
  const before = { ...request, category_id: String(request.category_id) }
  await button('结束时间').click()
  await page.getByRole('option', { name: '3天' }).click()
  await button('确认提交').click()
  await button('提交').click()
  await arriveAt('pagePro/qiugou/qiugouSuccess/index')
  const changed = { end_time: expect.stringMatching(/ 23:59:59$/), approved: expect.any(Number) }
  // `changed` overrides two fields of the copy; every other one must have come through the edit as
  // it was.
  expect(request).toMatchObject({ ...before, ...changed })
  // Dates in this form sort as text, so the comparison shows that the end has moved forward to an
  // earlier day.
  expect(request.end_time < before.end_time).toBe(true)
  back()
  expect(pageStack()).toHaveLength(2)
})
