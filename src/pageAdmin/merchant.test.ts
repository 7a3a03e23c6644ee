/*
 * Follows orders between a buyer and a store: repricing, payment, shipping in parts, refunds, bank
 * transfers and the store's statistics. `order` places an order through the server's API and
 * returns the live record together with functions that open the app as buyer or owner on the same
 * server. Tests change the world directly where somebody else acts meanwhile, and use
 * `server.control` to delay, lose or hold back answers. Many checks therefore poll, as the app and
 * the world move on after a click returns.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back, open, topPage } from '@/platform/pages/stack'
import { shipOrder } from '../../sample/world/orders'
import { applyForRefund, completeRefund } from '../../sample/world/refunds'
import { answered, arriveAt, createServer, openApp, restartApp } from '../../test/app'

const [BUYER, OWNER, STORE] = [1, 2, 208]
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const field = (name: string) => page.getByPlaceholder(name)
/**
 * Looks at the topmost page only, so a text on a page further down the stack doesn't count.
 * Messages and dialogs are searched for through `page` instead.
 */
const see = (text: string) => expect.poll(() => topPage()?.frame?.innerText).toContain(text)

/** A buyer orders goods of the store. */
async function order(goods: Record<string, number>) {
  // Goes through the API rather than the pages, which keeps the tests on the store's side. The
  // calls must keep their order: signing in gives the token, the cart gives the ids, and the check
  // gives the key that creating the order needs.
  const server = createServer()
  const { world } = server.control
  const { token } = world.signIn(BUYER)
  const send = async (path: string, body: object) => {
    const sent = { method: 'POST', headers: { 'X-Token': token }, body: JSON.stringify(body) }
    const reply = await server.fetch(new Request(`http://sample${path}`, sent))
    return ((await reply.json()) as { data: never }).data
  }
  const cart_id: number[] = []
  for (const [unique, cart_num] of Object.entries(goods)) {
    // The part before the dash is the product: '20802-1' is sent with product_id '20802', and
    // whole as `product_attr_unique`.
    const [product_id] = unique.split('-')
    const wanted = { product_id, product_attr_unique: unique, cart_num, is_new: 1, product_type: 0 }
    cart_id.push(((await send('/api/user/cart/create', wanted)) as { cart_id: number }).cart_id)
  }
  const { key } = (await send('/api/v2/order/check', { cart_id, address_id: 1 })) as { key: string }
  await send('/api/v2/order/create', { cart_id, address_id: 1, key })
  // The newest order stands first. Tests read and change this same object later, for instance by
  // setting `paid`.
  const made = world.orders[0]!
  return {
    server,
    made,
    buyer: (path: string) => openApp({ path, user: BUYER, server }),
    // Appends with `&`, so the path handed in must already have a query.
    owner: (path: string) => openApp({ path: `${path}&merId=${STORE}`, user: OWNER, server }),
  }
}
const LIST = '/pageAdmin/orderList/index'
/**
 * A claim for a single piece, used where a test files a refund directly in the world.
 */
const claim = { refund_type: 1, num: 1, refund_message: '不想要了', mark: '', refund_price: '1', pics: [] }

test('an order goes through both hands: cheaper, paid, sent in two parcels, and partly returned', async () => {
  const { server, made, buyer, owner } = await order({ '20802-1': 6, '20803-2': 2 })
  const { world } = server.control
  const sn = made.order_sn
  const card = () => page.getByRole('region', { name: sn, exact: true })

  await owner(`${LIST}?types=0`)
  await card().getByRole('button', { name: '一键改价' }).click()
  await field('请输入价格').fill('')
  await button('立即修改').click()
  await expect.element(page.getByText('请输入价格')).toBeVisible()
  // The buyer has used a coupon.
  await field('请输入价格').fill('1')
  // A price of 1 without postage is less than the coupon, so the sum to pay would be negative and
  // is refused.
  await field('请输入邮费金额').fill('0')
  await button('立即修改').click()
  await expect.element(page.getByText('实际支付金额不能小于0')).toBeVisible()
  await field('请输入价格').fill('300')
  await field('请输入邮费金额').fill('10')
  await button('立即修改').click()
  await expect.element(page.getByText('改价成功')).toBeVisible()
  // Price and postage less the coupon. With a coupon of 20 that makes 290: the record holds
  // '290.00', while the page shows ¥290.
  const due = 310 - Number(made.coupon_price)
  expect(made.pay_price).toBe(due.toFixed(2))
  await expect.element(card().getByText(`合计：¥${due}`)).toBeVisible()

  await buyer('/pagePro/order/index?type=-3')
  await see(`合计：¥${due}`)
  await page.getByRole('region', { name: '上海梅川塑机配件有限公司' }).getByRole('button', { name: '立即付款' }).click()
  await page.getByRole('radio', { name: /账户余额/ }).click()
  await button('立即付款').click()
  await arriveAt('pagePro/order/index')
  expect(made.paid).toBe(1)

  await owner(`${LIST}?types=3`)
  await card().getByRole('button', { name: '去发货' }).click()
  await field('请输入快递单号').fill('FT777')
  // Turns on sending in parts, which the ticks and the number of pieces below depend on.
  await page.getByRole('radio', { name: '开启' }).click()
  // All but two pieces of the first goods wait.
  await page.getByRole('checkbox', { name: /轴承/ }).click()
  await button('购买数量').first().click()
  await page.getByRole('textbox', { name: '购买数量' }).fill('2')
  await button('保存').click()
  await button('确认提交').click()
  await arriveAt('pageAdmin/orderList/index')
  await expect.element(card()).toBeVisible()

  // The parcel becomes an order of its own, found by its tracking number. Of 6 + 2 = 8 pieces it
  // takes 2, and the first order keeps 6 and still waits. What was paid is divided between them,
  // so the two amounts must add up to the sum due, apart from rounding.
  const sent = world.orders.find(({ delivery_id }) => delivery_id === 'FT777')!
  expect(sent).toMatchObject({ uid: BUYER, status: 1, total_num: 2 })
  expect(made).toMatchObject({ status: 0, total_num: 6 })
  expect(Number(sent.pay_price) + Number(made.pay_price)).toBeCloseTo(due)

  await buyer(`/pagePro/refund/index?orderId=${sent.order_id}&goodsId=${sent.orderProduct[0]!.order_product_id}&type=2`)
  // Within this test the name stands for the world's list of refunds, not for the constant above.
  // The new refund is expected at its front.
  const claim = server.control.world.refunds
  const before = claim.length
  await button('提交申请').click()
  await expect.poll(() => claim.length).toBe(before + 1)
  const refund = claim[0]!

  await owner(`/pageAdmin/orderRefundDetail/index?id=${refund.refund_order_id}`)
  await see('待审核')
  await button('立即退款').click()
  await arriveAt('pageAdmin/orderRefund/index')
  // The address is filled in only for this type of refund. The first phone number is refused
  // although it has eleven digits; the second one passes.
  if (refund.refund_type === 2) {
    await field('请输入收货人').fill('仓库老张')
    await field('请输入手机号').fill('12000000000')
    await field('请输入收货地址').fill('涞坊路 518 号')
    await button('确认提交').click()
    await expect.element(page.getByText('请填写正确的手机号码')).toBeVisible()
    await field('请输入手机号').fill('13900000000')
  }
  await button('确认提交').click()
  await arriveAt('pageAdmin/orderRefundDetail/index')
  await see('待退货')
  // While the goods are still on their way back, the store must not be offered the refund again.
  await expect.element(button('立即退款')).not.toBeInTheDocument()

  await buyer(`/pagePro/refundDetail/index?refundOrderId=${refund.refund_order_id}`)
  await see('仓库老张')
})

test('a shipment comes back after a restart as it was entered, a price for some order does not', async () => {
  const { made, owner } = await order({ '20802-1': 6, '20803-2': 2 })
  const app = await owner(`${LIST}?types=0`)
  const reprice = () =>
    page.getByRole('region', { name: made.order_sn, exact: true }).getByRole('button', { name: '一键改价' }).click()
  await reprice()
  await field('请输入价格').fill('1')
  // The restarted app is kept, because the second restart below has to start from it.
  const restarted = await restartApp(app)
  await reprice()
  // The typed 1 is gone and the field shows the order's own total again. A price belongs to one
  // order and must not turn up as a leftover.
  await expect.element(field('请输入价格')).toHaveValue(made.total_price)

  made.paid = 1
  await open('/pageAdmin/orderDelivery/index', { id: made.order_id, merId: STORE })
  await page.getByRole('radio', { name: '送货' }).click()
  await field('请输入送货人姓名').fill('王师傅')
  await page.getByRole('radio', { name: '开启' }).click()
  await page.getByRole('checkbox', { name: /轴承/ }).click()
  // Restarts in the middle of the form. Both the typed name and the removed tick have to come
  // back, although the tick differs from the initial state.
  await restartApp(restarted)
  await expect.element(field('请输入送货人姓名')).toHaveValue('王师傅')
  await expect.element(page.getByRole('checkbox', { name: /轴承/ })).not.toBeChecked()
})

test('what a parcel has left is not taken for the parcel, also when the app ended before its answer', async () => {
  const { made, server, owner } = await order({ '20802-1': 2 })
  made.paid = 1
  const app = await owner(`/pageAdmin/orderDelivery/index?id=${made.order_id}`)
  await page.getByRole('radio', { name: '无需物流' }).click()
  await page.getByRole('radio', { name: '开启' }).click()
  await button('减少').click()
  // The server carries out the shipment, but the app never hears of it. Only one request is
  // affected, so the later attempt gets its answer.
  server.control.fail({ path: `/api/admin/${STORE}/delivery/`, silent: true, times: 1 })
  await button('确认提交').click()
  // Wait for the server before restarting; otherwise the app could end before the parcel has left.
  // One of the two pieces is gone now.
  await expect.poll(() => made.total_num).toBe(1)

  await restartApp(app)
  await button('确认提交').click()
  // The piece that remains looks just like the shipment sent before, so the app has to ask.
  // Confirming sends the second piece too, and the order is then complete.
  await expect.element(page.getByText('上次提交已成功，仍要提交新的内容吗？')).toBeVisible()
  await button('确定').click()
  await expect.element(page.getByText('订单发货成功')).toBeVisible()
  expect(made.status).toBe(1)
})

test('what was refunded before is not missed when the rest goes in parts and its answer gets lost', async () => {
  const { made, server, owner } = await order({ '20802-1': 3 })
  made.paid = 1
  // One of the three pieces is refunded beforehand, so two are left and the shipment below covers
  // all of them, even though it is sent as parts.
  completeRefund(server.control.world, applyForRefund(server.control.world, made, made.orderProduct[0]!, claim))
  const app = await owner(`/pageAdmin/orderDelivery/index?id=${made.order_id}`)
  await page.getByRole('radio', { name: '无需物流' }).click()
  await page.getByRole('radio', { name: '开启' }).click()
  server.control.fail({ path: `/api/admin/${STORE}/delivery/`, silent: true, times: 1 })
  await button('确认提交').click()
  await expect.poll(() => made.status).toBe(1)

  await restartApp(app)
  await button('确认提交').click()
  // The order had already gone with the lost answer. The repeat must end as a success, not as an
  // error about its state.
  await expect.element(page.getByText('订单发货成功')).toBeVisible()
})

test('a store finds its orders as the buyer has left them, and a remark as it was typed', async () => {
  const { made, owner } = await order({ '20802-1': 2 })
  await owner(`${LIST}?types=0`)
  // The remark is written for the second order of the list. It is closed without saving, and the
  // text must be kept all the same.
  await button('订单备注').nth(1).click()
  await field('请填写备注信息...').fill('先开发票')
  await button('关闭').click()
  await open('/pages/version/index')
  made.paid = 1
  // Coming back must refresh the list. The order paid meanwhile drops out of the unpaid ones, and
  // the one with the remark moves up to the first place.
  back()
  await expect.element(page.getByRole('region', { name: made.order_sn, exact: true })).not.toBeInTheDocument()
  await button('订单备注').first().click()
  await expect.element(field('请填写备注信息...')).toHaveValue('先开发票')
})

test('whoever ships learns what the buyer and others of the store have done meanwhile', async () => {
  const { made, server, owner } = await order({ '20802-1': 2 })
  const { world } = server.control
  made.paid = 1
  await owner(`/pageAdmin/orderDelivery/index?id=${made.order_id}`)
  await page.getByRole('radio', { name: '无需物流' }).click()
  // The refund is filed after the shipping page was opened, so the app can learn of it only when
  // it submits.
  applyForRefund(world, made, made.orderProduct[0]!, claim)
  // Until it says that it has seen to it.
  for (let time = 0; time < 2; time++) {
    // Cancelling isn't a confirmation, so the second attempt must ask again, and nothing is sent
    // in between.
    await button('确认提交').click()
    await expect.element(page.getByText('该订单有售后申请，请确认已处理！')).toBeVisible()
    await button('取消').click()
    await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument()
  }
  expect(made.status).toBe(0)
  // Somebody else of the store ships the order. The next attempt has to report its state instead
  // of asking about the refund.
  shipOrder(world, made)
  await button('确认提交').click()
  await see('订单不在待发货状态')
})

test('a transfer needs a decision, and counts as paid after a good one', async () => {
  const server = createServer()
  // Picks a sample order whose `paid` is 2, a transfer awaiting its decision. Submitting without a
  // choice must leave it at 2; approval turns it into 1.
  const waiting = server.control.world.orders.find(({ mer_id, paid }) => mer_id === STORE && paid === 2)!
  await openApp({ path: `/pageAdmin/orderDetail/index?id=${waiting.order_id}&merId=${STORE}`, user: OWNER, server })
  await button('对公审核').click()
  await button('确认提交').click()
  await expect.element(page.getByText('请选择审核状态！')).toBeVisible()
  expect(waiting.paid).toBe(2)
  await page.getByRole('radio', { name: '通过', exact: true }).click()
  await button('确认提交').click()
  await expect.element(button('去发货')).toBeVisible()
  expect(waiting.paid).toBe(1)
})

test('nobody reads the orders or figures of another store', async () => {
  await openApp({ path: `${LIST}?types=3&merId=201`, user: OWNER })
  await expect.element(page.getByText('您没有该店铺的管理权限')).toBeVisible()
})

test('figures belong to the period that is chosen', async () => {
  const server = createServer()
  await openApp({ path: `/pageAdmin/statistics/index?type=2&time=yesterday&id=${STORE}`, user: OWNER, server })
  await see('昨天订单量（份）')
  // Only the answer for the seven days is slow. The delay is lifted before the next tab is tapped,
  // so today's figures arrive first.
  server.control.fail({ path: `/api/admin/${STORE}/pay_number`, delay: 800 })
  await page.getByRole('tab', { name: '最近7天' }).click()
  server.control.mend()
  await page.getByRole('tab', { name: '今天' }).click()
  await see('今日订单量（份）')
  const today = topPage()!.frame!.innerText
  await answered()
  // The late answer is in by now and must not have replaced anything on the page.
  expect(topPage()!.frame!.innerText).toBe(today)
  await page.getByRole('tab', { name: '自定义' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '关闭' }).click()
  await see('自定义订单量（份）')
  // Another range is a further tap away.
  await page.getByRole('tab', { name: '自定义' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '关闭' }).click()

  // The table stays unfolded, whatever is looked at next.
  await page.getByRole('tab', { name: '最近7天' }).click()
  await button('展开').click()
  await page.getByRole('tab', { name: '昨天' }).click()
  await see('昨天订单量（份）')
  await page.getByRole('tab', { name: '最近7天' }).click()
  await expect.element(button('收起')).toBeVisible()

  // Without the table the figures still stand.
  server.control.fail({ path: `/api/admin/${STORE}/order_price`, http: 502, times: 1 })
  await page.getByRole('tab', { name: '本月' }).click()
  await see('本月增长率')
  await button(/重新加载/).click()
  await see('成交额')
})

test('a late answer for one order leaves the dialog of the next alone', async () => {
  const { server } = await openApp({ path: `${LIST}?types=0&merId=${STORE}`, user: OWNER })
  const dialog = page.getByRole('dialog', { name: '修改价格' })
  await button('一键改价').first().click()
  await field('请输入价格').fill('111')
  await field('请输入邮费金额').fill('0')
  // Holds the answer to the first price until `mend`, by which time the dialog of the second order
  // is open and filled in.
  server.control.fail({ path: `/api/admin/${STORE}/price`, held: true })
  await button('立即修改').click()
  await button('关闭').click()
  await expect.element(dialog).not.toBeInTheDocument()
  await button('一键改价').nth(1).click()
  await field('请输入价格').fill('222')
  await field('请输入邮费金额').fill('0')
  server.control.mend()
  // The first order takes its new price in the list, while the open dialog keeps the 222 typed for
  // the second. Only the answer to its own submission may close it.
  await see('¥111.00')
  await expect.element(field('请输入价格')).toHaveValue('222')
  await button('立即修改').click()
  await see('¥222.00')
  await expect.element(dialog).not.toBeInTheDocument()
})
