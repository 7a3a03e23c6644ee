/*
 * Turns the stage of an order into the top of its page: a heading with an icon, and a card with a
 * title, a price and some lines. `headOf` and `statusCard` look the stage up in tables typed over
 * every `Stage`, so a new stage doesn't compile until it has an entry in both. A line may contain
 * `REST`, which whoever renders the card has to replace with the time left. `hasParcel` and `sent`
 * test the same delivery type, so that a sent order has either a parcel's way or a card.
 */
import type { Order } from '@/api/records/order'
import { balanceWindow } from '@/components/order/rules'
import { firstOf, isRejected, stageOf, type Stage } from '@/components/order/stage'

/** Tickets and services: `type` 1 and 2 of the product. */
const isVirtual = (order: Order) => firstOf(order).cart_info.product.type > 0
/** Nothing is or was under way to the buyer. */
const NOTHING_SENT = '3'

/** The page's title, and the picture beside it. */
const HEADS: Record<Stage, [title: string, icon: string]> = {
  unpaid: ['等待付款', 'payment'],
  deposit: ['等待付款', 'payment'],
  cancelled: ['取消订单', 'closed'],
  reviewing: ['等待核实', 'payment'],
  rejected: ['等待核实', 'payment'],
  teaming: ['等待成团', 'clock'],
  balance: ['待付尾款', 'balance'],
  lapsed: ['超时未付', 'balance'],
  unshipped: ['已付款,待发货', 'payment'],
  shipped: ['已发货,待收货', 'parcel'],
  received: ['已签收,待评价', 'review'],
  finished: ['交易完成', 'done'],
  refunded: ['完成退款', 'closed'],
  unknown: ['', 'balance'],
}
/**
 * Only these two stages read differently for virtual goods; `headOf` takes the others from
 * `HEADS`.
 */
const VIRTUAL_TITLES: Partial<Record<Stage, string>> = { unshipped: '已付款,待核销', received: '已核销,待评价' }

/**
 * A ticket of type 1 that is `unshipped` gets '已付款,待核销' but keeps the icon 'payment'; once
 * `finished` it reads '交易完成' like any other order.
 */
export function headOf(order: Order) {
  const stage = stageOf(order)
  const [title, icon] = HEADS[stage]
  return { title: (isVirtual(order) && VIRTUAL_TITLES[stage]) || title, icon }
}

/** Stands in a line for the time that is left. */
export const REST = '{rest}'

export interface StatusCard {
  title: string
  price?: string
  lines: string[]
}

/**
 * A price of '0.00' gives the title '免费' and no price, and the title passed in is dropped. Text
 * that isn't a number ends the same way.
 */
const paidPrice = (title: string, price: string): Omit<StatusCard, 'lines'> =>
  Number(price) > 0 ? { title, price } : { title: '免费' }

/**
 * Returns the card's builder, so that the full price and the deposit differ in nothing but their
 * title.
 */
function unpaid(title: string) {
  return ({ pay_price: price }: Order): StatusCard => ({
    title,
    price,
    lines: [`请在${REST}内完成支付`, '超时系统将关闭订单'],
  })
}

/** `isRunning`: the order's deadline still lies ahead. */
function transfer(order: Order, isRunning: boolean): StatusCard {
  const contact = '您也可以随时联系商家客服'
  // Nobody checks anything until there is another receipt.
  if (isRejected(order)) return { title: '审核不通过，请重新提交资料', lines: [contact] }
  // Once the deadline is over there is no time to put in for `REST`, so the line does without it.
  const when = isRunning ? `商户将在${REST}内完成核实` : '商户正在核实，请耐心等待'
  return { title: '已上传对公转账回执', lines: [when, contact] }
}

/**
 * The second parameter only holds the place of `isRunning`, so that `now` arrives third as `CARDS`
 * passes it.
 */
function balance(order: Order, _: boolean, now?: number): StatusCard {
  const { state, finalStartTime, finalEndTime } = balanceWindow(order, now)
  const when = { open: `请在${finalEndTime}前完成支付`, ahead: `尾款将在${finalStartTime}开启支付`, over: '' }[state]
  // When the window is over, `when` is empty and filtered out, which leaves the warning as the
  // only line.
  const lines = [when, '超时系统将关闭订单且定金不可退'].filter(Boolean)
  return { title: '待付尾款', price: order.presellOrder?.pay_price, lines }
}

function unshipped(order: Order): StatusCard {
  const lines = isVirtual(order)
    ? ['请您准时到会场核销，出示进场码核验', '过期作废且不支持退票退款']
    : [`卖家将在下单后${order.send_time}发货`, '请保持关注订单']
  return { ...paidPrice('实付款', order.pay_price), lines }
}

function refunded(order: Order): StatusCard {
  // `||` rather than `??`, so that an empty message gets the default reason too, as does an order
  // without refunds.
  const reason = firstOf(order).refundOrder[0]?.refund_message || '不想要了'
  const lines = ['卖家已完成退款，款项按原路退回', `申请退款原因：${reason}`]
  return order.refund_price ? { title: '退款金额:', price: order.refund_price, lines } : { title: '', lines }
}

/** A parcel's way stands in the place of the card. */
const sent = ({ delivery_type, pay_price }: Order): StatusCard | undefined =>
  delivery_type === NOTHING_SENT
    ? { ...paidPrice('金额', pay_price), lines: ['订单已完成', '该订单为虚拟商品'] }
    : undefined

/** What the buyer is told first. */
const CARDS: Record<Stage, (order: Order, isRunning: boolean, now?: number) => StatusCard | undefined> = {
  unpaid: unpaid('待付款'),
  deposit: unpaid('待付定金'),
  cancelled: ({ pay_price, quxiao_reason }) => ({
    title: '合计',
    price: pay_price,
    lines: [`取消订单原因：${quxiao_reason}`],
  }),
  reviewing: transfer,
  rejected: transfer,
  teaming: ({ total_price }) => ({ title: '金额', price: total_price, lines: ['参团成功', '等待其他人参加拼团'] }),
  balance,
  lapsed: ({ pay_price }) => ({
    title: '已付定金:',
    price: pay_price,
    lines: ['预售商品超时未付', '过期作废且不支持退款'],
  }),
  unshipped,
  shipped: sent,
  received: sent,
  finished: sent,
  refunded,
  unknown: sent,
}
/**
 * Undefined for a sent order with a parcel, so the caller must be ready for no card. `isRunning`
 * matters only while a transfer is being checked.
 */
export const statusCard = (order: Order, isRunning: boolean, now?: number) =>
  CARDS[stageOf(order)](order, isRunning, now)

/** Something is or was under way to the buyer. */
export const hasParcel = (order: Order) =>
  order.delivery_type !== NOTHING_SENT && ['shipped', 'received', 'finished'].includes(stageOf(order))
