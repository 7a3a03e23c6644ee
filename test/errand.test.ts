/*
 * Walks one buyer through the shop by tapping what the pages show: sign-in, cart, checkout,
 * payment, delivery, review and refund. The seller's part, which is shipping, deciding on the
 * refund and receiving the return, is played through server.control. Amounts are read off the page
 * on top and compared with the records in server.control.world, so that what is shown and what is
 * stored must agree. Every step starts on the page where the step before it ended, so none can be
 * moved or dropped alone.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { systemBack, topPage } from '@/platform/pages/stack'
import { arriveAt, openApp } from './app'

const STORE = '上海梅川塑机配件有限公司'
/**
 * Open at its end, because the name of such a button may go on after these words. The coupon mark
 * in front is optional.
 */
const NOZZLE = /^(优惠券)?梅川 注塑机配件 射嘴/

/**
 * Without exact a string would match any name that contains it, so that 确定 could hit a longer
 * label.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const tab = (name: string) => page.getByRole('tab', { name, exact: true })
/**
 * Not exact, so a part of the option's name is enough.
 */
const radio = (name: string | RegExp) => page.getByRole('radio', { name })
/** Waits for a text that no page hides. */
const see = (text: string) => expect.poll(() => document.body.innerText).toContain(text)
/** The first amount of money that the page on top shows behind a text. */
function amount(label: string) {
  // Takes what stands between the first label and the next one, or the end. Without the label the
  // text is empty and the result NaN, which fails the comparisons, so a poll goes on waiting. With
  // "合计:¥12.50提交订单" the result is 12.5.
  const [, text = ''] = topPage()!.frame!.textContent.split(label)
  return Number(/¥([\d.]+)/.exec(text)?.[1])
}
/**
 * A function, so that expect.poll can read the page again until the sum has settled.
 */
const total = () => amount('合计:')
const due = () => amount('收银台')

test('from a sign-in to two orders: one received and reviewed, one sent back and refunded', async () => {
  const { server } = await openApp()
  const { world, ship, decideRefund, receiveReturn } = server.control
  const buyer = world.people.get(1)!
  // Orders that were there before are remembered as objects, so made() gives those that this test
  // has added.
  const earlier = new Set(world.orders)
  const made = () => world.orders.filter((order) => !earlier.has(order))

  await tab('我的').click()
  await button('新人注册/登录').click()
  await button('其他手机号码登录').click()
  await page.getByPlaceholder('请输入手机号码').first().fill('13800000001')
  await button('获取验证码').click()
  await see('验证码已发送')
  await page.getByPlaceholder('请输入验证码').fill('123456')
  await button('立即登录').click()
  await button('同意并登录').click()
  await arriveAt('pages/mine/index')

  await tab('首页').click()
  await tab('配件').click()
  await button(NOZZLE).first().click()
  await button('加入购物车').click()
  await button('45').click()
  await button('粉末高速钢').click()
  await button('增加').click()
  await button('确定').click()
  await see('成功加入购物车')
  await button(/^购物车/).click()

  // This tap has to clear the selection. The count of 0 is awaited before one item is ticked, as
  // anything else left in the cart would join the order and break the later check for a single
  // product line.
  await page.getByRole('checkbox', { name: '全选', exact: true }).click()
  await expect.element(button('去结算(0)')).toBeVisible()
  await page.getByRole('checkbox', { name: NOZZLE }).first().click()
  await button('去结算(1)').click()
  const store = page.getByRole('region', { name: STORE })
  await expect.element(page.getByText('合计:')).toBeVisible()
  // Read under the first address. The sum must rise above it once the other address is chosen,
  // which shows that the new price has arrived before coupon and points are applied.
  const first = total()
  await button(/新茸路/).click()
  await radio(/丝路/).click()
  await expect.element(button(/丝路/)).toBeVisible()
  await expect.poll(total).toBeGreaterThan(first)
  await store.getByRole('button', { name: '发票' }).click()
  await radio('余姚市建国模具加工店').click()
  await store.getByRole('button', { name: '商户优惠信息' }).click()
  await page.getByRole('checkbox', { name: '梅川配件店铺券' }).click()
  await button(/已选优惠总额/).click()
  await page.getByRole('switch', { name: '积分抵扣' }).click()
  await see('用了')
  // Read last, after address, coupon and points have changed the sum. The cashier, the payment
  // dialog and the stored order are all held against this number.
  const price = total()
  await button('提交订单').click()

  await arriveAt('pagePro/cashier/index')
  await expect.poll(due).toBe(price)
  await button('立即付款').click()
  await expect.element(page.getByRole('dialog', { name: '微信支付' })).toHaveTextContent(price.toFixed(2))
  await button('确认支付').click()
  await arriveAt('pagePro/order/index')
  const [order] = made()
  expect(made()).toHaveLength(1)
  expect(order).toMatchObject({
    paid: 1,
    pay_price: price.toFixed(2),
    user_address: expect.stringContaining('丝路'),
    receipt: { receipt_info: { receipt_title: '余姚市建国模具加工店' } },
    orderProduct: [{ product_num: 2 }],
  })

  ship(order!.order_id)
  await button(NOZZLE).first().click()
  await button('查看物流详情').click()
  await arriveAt('pagePro/goods/index')
  await see('等待快递员揽收')
  // The order page lies under the delivery page and has the button that confirms receipt.
  systemBack()
  await button('确认收货').click()
  await button('确定').click()
  await button('立即评价').click()
  await page.getByPlaceholder('请您对商品如实评价').fill('尺寸很准，装上就能用。')
  await button('立即评价').click()
  await expect.element(page.getByRole('heading', { name: '交易完成' })).toBeVisible()
  expect(world.reviews.some(({ comment }) => comment === '尺寸很准，装上就能用。')).toBe(true)

  await button(NOZZLE).first().click()
  await button('立即购买').click()
  await button('35').click()
  await button('氮化钢').click()
  await button('确定').click()
  await arriveAt('pagePro/write/index')
  // Until the sum is there, total() may be NaN or 0, and neither may become the expected price.
  await expect.poll(total).toBeGreaterThan(0)
  const second = total()
  await button('提交订单').click()
  await arriveAt('pagePro/cashier/index')
  await expect.poll(due).toBe(second)
  // The balance before paying, the base of both later checks. The buyer's record is read anew each
  // time, so it has to be the one that the server changes.
  const money = Number(buyer.user.now_money)
  await radio(/账户余额/).click()
  await button('立即付款').click()
  await arriveAt('pagePro/order/index')
  expect(Number(buyer.user.now_money)).toBeCloseTo(money - second)

  // Found as the one that is not the first order, so the sequence of world.orders does not matter.
  const { order_id, pay_postage } = made().find(({ order_id }) => order_id !== order!.order_id)!
  ship(order_id)
  await button(NOZZLE).first().click()
  await button('退货退款').click()
  await button('提交申请').click()
  await button(/退款中/).click()
  await arriveAt('pagePro/refundDetail/index')
  const refund = world.refunds.find((refund) => refund.order_id === order_id)!
  // The decision falls while the detail page is open. Leaving and opening it again leads to the
  // form for the return parcel.
  decideRefund(refund.refund_order_id)
  systemBack()
  await button(/退款中/).click()
  await button('物流公司').click()
  await radio('石桥快运').click()
  await button('确定').click()
  await page.getByPlaceholder('请输入物流单号').fill('SQ100')
  await button('提交').click()
  await see('等待卖家收货')
  // The refund must be booked by the time this call returns, since the balance is read without
  // waiting. With 500 before, an order of 80 and 10 of it postage, the balance goes from 500 to
  // 420 and then to 490.
  receiveReturn(refund.refund_order_id)
  // What it cost to send the goods is spent.
  expect(Number(buyer.user.now_money)).toBeCloseTo(money - Number(pay_postage))
})
