import type { Order, OrderProduct } from '@/api/records/order'
import { toDate } from '@/utils/dates'
import { CONFERENCE, TRADE_FAIR } from '../fair/kinds'
import { FLASH_SALE, GROUP_BUY, PRESALE } from '../variants/goods'

/** The `pay_type` of a transfer between companies. */
export const TRANSFER = 10
/** The `status` of a presale whose balance can be paid. */
export const BALANCE_OPEN = 10

/** What a buyer can do with an order. */
export type OrderAction =
  | 'pay'
  | 'payBalance'
  | 'cancel'
  | 'delete'
  | 'buyAgain'
  | 'sendReceipt'
  | 'viewReceipt'
  | 'visitFair'
  | 'viewTeam'
  | 'leaveTeam'
  | 'urge'
  | 'track'
  | 'take'
  | 'review'
  | 'contract'

export interface OrderButton {
  text: string
  /** Without one the button only tells something. */
  action?: OrderAction
  isMain?: boolean
}

/** The way back to the event of a ticket. */
const EVENTS: Record<string, OrderButton> = {
  [CONFERENCE]: { text: '回到会议', action: 'visitFair' },
  [TRADE_FAIR]: { text: '回到展会', action: 'visitFair' },
}
const eventOf = ({ sys_labels }: Pick<OrderProduct, 'sys_labels'>) => (EVENTS[sys_labels] ? [EVENTS[sys_labels]] : [])

/** By its first goods an order is known as a ticket's or an offer's. One without goods is an ordinary one. */
export const firstOf = ({ orderProduct }: Pick<Order, 'orderProduct'>) =>
  orderProduct[0] ?? ({ product_type: 0, sys_labels: '', is_refund: 0 } as OrderProduct)

export const isTicket = ({ sys_labels }: Pick<OrderProduct, 'sys_labels'>) => sys_labels in EVENTS
/** Sold at a price and for a time of its own. */
export const isOffer = ({ product_type }: Pick<OrderProduct, 'product_type'>) =>
  product_type === FLASH_SALE || product_type === GROUP_BUY

export const DEPOSIT_NOTE = '预售商品，现在只付定金'
export const isPresale = ({ activity_type }: Pick<Order, 'activity_type'>) => activity_type === PRESALE

/** "2025-03-08 10:00:00" reads "03月08日 10:00:00". */
const shortTime = (time: string) => time.slice(5).replace('-', '月').replace(' ', '日 ')

/** When the balance of a presale can be paid, and where now lies to that. */
export function balanceWindow({ presellOrder }: Pick<Order, 'presellOrder'>, now = Date.now()) {
  const { final_start_time: start = '', final_end_time: end = '' } = presellOrder ?? {}
  const isAhead = (time: string) => toDate(time).getTime() > now
  return {
    finalStartTime: shortTime(start),
    finalEndTime: shortTime(end),
    state: !isAhead(end) ? 'over' : isAhead(start) ? 'ahead' : 'open',
  } as const
}

/** An invoice can be asked for once, while something of the order isn't being refunded. */
export const canAskForInvoice = ({ is_del, paid, status, receipt, merchant, orderProduct }: Order) =>
  is_del === 0 &&
  paid === 1 &&
  status !== -1 &&
  !receipt &&
  merchant.mer_open_receipt === '1' &&
  orderProduct.some(({ is_refund }) => is_refund === 0)

const CANCEL: OrderButton = { text: '取消订单', action: 'cancel' }
const DELETE: OrderButton = { text: '删除订单', action: 'delete' }
const BUY_AGAIN: OrderButton = { text: '重新购买', action: 'buyAgain' }
const URGE: OrderButton = { text: '催发货', action: 'urge', isMain: true }
const TRACK: OrderButton = { text: '查看物流', action: 'track' }
const TAKE: OrderButton = { text: '确认收货', action: 'take', isMain: true }
const REVIEW: OrderButton = { text: '立即评价', action: 'review', isMain: true }
const LEAVE_TEAM: OrderButton = { text: '取消拼团', action: 'leaveTeam' }

const closed = [DELETE, { ...BUY_AGAIN, isMain: true }]
const unpaid = (order: Order): OrderButton[] => [
  CANCEL,
  { text: isPresale(order) ? '立即付定金' : '立即付款', action: 'pay', isMain: true },
]
function balance(order: Order, now: number, text: string): OrderButton[] {
  const { state } = balanceWindow(order, now)
  if (state === 'ahead') return [{ text: '待付尾款' }]
  return state === 'open' ? [{ text, action: 'payBalance', isMain: true }] : []
}

/** What comes next for paid goods, by status. */
const steps: Record<number, OrderButton[]> = { 0: [URGE], 1: [TRACK, TAKE], 2: [REVIEW] }

/** The buttons of an order in the list. */
export function cardButtons(order: Order, now = Date.now()): OrderButton[] {
  const product = firstOf(order)
  if (order.is_del === 1) return closed
  const first = order.paid === 0 ? unpaid(order) : []
  if (order.duigong_aduit === 2) return [...first, { text: '上传凭证', action: 'sendReceipt', isMain: true }]
  if (order.paid === 0) return first

  const next = steps[order.status] ?? []
  if (isPresale(order)) return order.status === BALANCE_OPEN ? balance(order, now, '付尾款') : next
  const isWaiting = product.product_type === GROUP_BUY && product.is_refund === 0 && order.status === 9
  return [
    ...(isOffer(product) || isTicket(product) ? [] : [{ text: '再来一单', action: 'buyAgain' } as const]),
    ...eventOf(product),
    ...(isWaiting ? [LEAVE_TEAM] : []),
    ...next,
  ]
}

function nextSteps(order: Order, byTransfer: boolean, now: number): OrderButton[] {
  const event = eventOf(firstOf(order))
  const parcel = event.length ? event : [TRACK]
  if (order.is_del === 1) return closed
  if (order.paid === 0) {
    return byTransfer ? [CANCEL, { text: '上传转账回执', action: 'sendReceipt', isMain: true }] : unpaid(order)
  }
  if (order.paid === 2) {
    if (order.pay_type !== TRANSFER) return []
    return order.duigong_aduit === 2
      ? [{ text: '重新上传', action: 'sendReceipt', isMain: true }]
      : [{ text: '查看转账回执', action: 'viewReceipt' }]
  }
  switch (order.status) {
    case 0:
      return [...event, URGE]
    case 1:
      return [...parcel, TAKE]
    case 2:
      return [...event, REVIEW]
    case 3:
      return parcel
    case -1:
      return [BUY_AGAIN]
    case 9:
      return [LEAVE_TEAM, { text: '查看拼团', action: 'viewTeam', isMain: true }]
    case 10:
      return balance(order, now, '立即付尾款')
    default:
      return []
  }
}

/** The buttons at the foot of an order's own page. `byTransfer`: the buyer has chosen to pay so. */
export const footerButtons = (order: Order, byTransfer = false, now = Date.now()): OrderButton[] => [
  ...(order.hetong_url ? [{ text: '下载合同', action: 'contract' } as const] : []),
  ...nextSteps(order, byTransfer, now),
]

/** An offer's order has no foot once it is over, and a presale that was not paid in time has none. */
export function isFooter(order: Order) {
  const { status } = order
  return status !== 11 && (!isOffer(firstOf(order)) || [0, 1, 2, 9].includes(status))
}

const CARD_STATUS: Record<number, string> = { 0: '待发货', 1: '待收货', 2: '待评价', 3: '已完成', [-1]: '已退款' }

/** Where an order stands, in a word. */
export function cardStatus(order: Order) {
  if (order.is_del === 1) return '取消交易'
  if (order.paid === 0) return isPresale(order) ? '待付定金' : '待付款'
  if (isPresale(order) && order.status === BALANCE_OPEN) return '已付定金'
  if (isPresale(order) && order.status === 11) return '超时关闭'
  if (order.paid === 2) return order.duigong_aduit === 2 ? '审核失败' : '待审核'
  return CARD_STATUS[order.status] ?? ''
}

/** Nothing is left to do with it, so that it need not catch the eye. */
export const isOver = ({ is_del, status }: Pick<Order, 'is_del' | 'status'>) =>
  is_del === 1 || status === 3 || status === -1 || status === 11

export const REFUND_STATES = ['', '退款中', '部分退款', '全部退款']

/** What is to be known about a product of an order in the list: its delivery or balance, and its refund. */
export function productNotes(order: Order, product: OrderProduct, now = Date.now()) {
  const notes = [REFUND_STATES[product.is_refund] ?? '']
  const owesBalance = isPresale(order) && order.is_del === 0 && (order.paid === 0 || order.status >= BALANCE_OPEN)
  if (owesBalance) {
    const { state, finalStartTime } = balanceWindow(order, now)
    const price = order.presellOrder?.pay_price
    notes.unshift(
      state === 'over' ? '预售商品超出付尾款时间，自动关闭且不退款' : `${finalStartTime}开始支付尾款 ￥${price}`,
    )
  } else if (order.status === 0 && order.is_del === 0) notes.unshift(product.send_time)
  return notes.filter(Boolean)
}
