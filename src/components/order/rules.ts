import type { Order, OrderProduct } from '@/api/records/order'
import { present } from '@/platform/clock'
import { toDate, zoneNote } from '@/utils/dates'
import { CONFERENCE, TRADE_FAIR } from '../fair/kinds'
import { FLASH_SALE, GROUP_BUY } from '../variants/goods'
import type { ActionButton } from './buttons'
import { firstOf, isPaid, isPresale, isRejected, isTransferred, isUnpaid, stageOf, type Stage } from './stage'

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

export type OrderButton = ActionButton<OrderAction>

/** The way back to the event of a ticket. */
const EVENTS: Record<string, OrderButton> = {
  [CONFERENCE]: { text: '回到会议', action: 'visitFair' },
  [TRADE_FAIR]: { text: '回到展会', action: 'visitFair' },
}
const eventOf = ({ sys_labels }: Pick<OrderProduct, 'sys_labels'>) => (EVENTS[sys_labels] ? [EVENTS[sys_labels]] : [])

export const isTicket = ({ sys_labels }: Pick<OrderProduct, 'sys_labels'>) => sys_labels in EVENTS
/** Sold at a price and for a time of its own. */
export const isOffer = ({ product_type }: Pick<OrderProduct, 'product_type'>) =>
  product_type === FLASH_SALE || product_type === GROUP_BUY
/** What a piece costs a team. */
export const teamPrice = ({ product_type, cart_info }: Pick<OrderProduct, 'product_type' | 'cart_info'>) =>
  product_type === GROUP_BUY ? cart_info.activeSku?.active_price : undefined

export const DEPOSIT_NOTE = '预售商品，现在只付定金'

/** "2025-03-08 10:00:00" reads "03月08日 10:00:00". */
const shortTime = (time: string) => zoneNote() + time.slice(5).replace('-', '月').replace(' ', '日 ')

/** When the balance of a presale can be paid, and where now lies to that. */
export function balanceWindow({ presellOrder }: Pick<Order, 'presellOrder'>, now = present()) {
  const { final_start_time: start = '', final_end_time: end = '' } = presellOrder ?? {}
  const isAhead = (time: string) => toDate(time).getTime() > now
  return {
    finalStartTime: shortTime(start),
    finalEndTime: shortTime(end),
    state: !isAhead(end) ? 'over' : isAhead(start) ? 'ahead' : 'open',
  } as const
}

/** An invoice can be asked for once, while something of the order isn't being refunded. */
export const canAskForInvoice = (order: Order) =>
  isPaid(order) &&
  !['cancelled', 'refunded'].includes(stageOf(order)) &&
  !order.receipt &&
  order.merchant.mer_open_receipt === '1' &&
  order.orderProduct.some(({ is_refund }) => is_refund === 0)

const CANCEL: OrderButton = { text: '取消订单', action: 'cancel' }
const PAY: OrderButton = { text: '立即付款', action: 'pay', isMain: true }
const SEND_RECEIPT: OrderButton = { text: '重新上传', action: 'sendReceipt', isMain: true }
const BUY_AGAIN: OrderButton = { text: '重新购买', action: 'buyAgain' }
const TRACK: OrderButton = { text: '查看物流', action: 'track' }
const LEAVE_TEAM: OrderButton = { text: '取消拼团', action: 'leaveTeam' }

/** What comes next for an order, in the list as on its own page. */
const NEXT: Record<Stage, OrderButton[]> = {
  unpaid: [CANCEL, PAY],
  deposit: [CANCEL, { ...PAY, text: '立即付定金' }],
  cancelled: [
    { text: '删除订单', action: 'delete' },
    { ...BUY_AGAIN, isMain: true },
  ],
  reviewing: [{ text: '查看转账回执', action: 'viewReceipt' }],
  rejected: [SEND_RECEIPT],
  teaming: [LEAVE_TEAM, { text: '查看拼团', action: 'viewTeam', isMain: true }],
  balance: [{ text: '立即付尾款', action: 'payBalance', isMain: true }],
  lapsed: [],
  unshipped: [{ text: '催发货', action: 'urge', isMain: true }],
  shipped: [TRACK, { text: '确认收货', action: 'take', isMain: true }],
  received: [{ text: '立即评价', action: 'review', isMain: true }],
  finished: [],
  refunded: [],
  unknown: [],
}

function nextSteps(order: Order, now?: number): OrderButton[] {
  const stage = stageOf(order)
  if (stage === 'balance') {
    const { state } = balanceWindow(order, now)
    if (state === 'ahead') return [{ text: '待付尾款' }]
    if (state === 'over') return []
  }
  const product = firstOf(order)
  // A refund that is under way ends the team's order by itself.
  const isOffered = (button: OrderButton) =>
    button === TRACK ? !isTicket(product) : button !== LEAVE_TEAM || !product.is_refund
  const next = NEXT[stage].filter(isOffered)
  // A receipt may have been refused while the order counts as not paid.
  return isUnpaid(order) && isRejected(order) ? [...next, { ...SEND_RECEIPT, isMain: false }] : next
}

/** How the list shows an order. */
interface Card {
  /** Where it stands, in a word. */
  status: string
  /** What is said below the goods: when they are sent, or what is left to pay. */
  note?: 'delivery' | 'balance'
  /** Nothing is left to do with it, so that it need not catch the eye. */
  isOver?: boolean
  /** It also leads to the same goods, or to the event, once more. */
  isBought?: boolean
}
const CARDS: Record<Stage, Card> = {
  unpaid: { status: '待付款', note: 'delivery' },
  deposit: { status: '待付定金', note: 'balance' },
  cancelled: { status: '取消交易', isOver: true },
  reviewing: { status: '待审核', note: 'delivery', isBought: true },
  rejected: { status: '审核失败', note: 'delivery' },
  teaming: { status: '等待成团', isBought: true },
  balance: { status: '已付定金', note: 'balance' },
  lapsed: { status: '超时关闭', note: 'balance', isOver: true },
  unshipped: { status: '待发货', note: 'delivery', isBought: true },
  shipped: { status: '待收货', isBought: true },
  received: { status: '待评价', isBought: true },
  finished: { status: '已完成', isBought: true, isOver: true },
  refunded: { status: '已退款', isBought: true, isOver: true },
  unknown: { status: '', isBought: true },
}
export const cardOf = (order: Order) => CARDS[stageOf(order)]

/** The list says some things in its own words. */
const IN_LIST: Partial<Record<OrderAction, string>> = { payBalance: '付尾款', sendReceipt: '上传凭证' }

/** The buttons of an order in the list. */
export function cardButtons(order: Order, now?: number): OrderButton[] {
  const next = nextSteps(order, now).map((button) => ({
    ...button,
    text: (button.action && IN_LIST[button.action]) ?? button.text,
  }))
  if (isPresale(order) || !cardOf(order).isBought) return next
  const product = firstOf(order)
  const isOrdinary = !isOffer(product) && !isTicket(product)
  return [...(isOrdinary ? [{ text: '再来一单', action: 'buyAgain' } as const] : []), ...eventOf(product), ...next]
}

/** What only the order's own page offers; `hasEvent`: the way back to a ticket's event instead, where there is one. */
const ON_PAGE: Record<Stage, { hasEvent?: boolean; more?: OrderButton[] }> = {
  unpaid: {},
  deposit: {},
  cancelled: {},
  reviewing: {},
  rejected: {},
  teaming: {},
  balance: {},
  lapsed: {},
  unshipped: { hasEvent: true },
  shipped: { hasEvent: true },
  received: { hasEvent: true },
  finished: { hasEvent: true, more: [TRACK] },
  refunded: { more: [BUY_AGAIN] },
  unknown: {},
}

/** The buttons at the foot of an order's own page. `byTransfer`: the buyer has chosen to pay so. */
export function footerButtons(order: Order, byTransfer = false, now?: number): OrderButton[] {
  const contract: OrderButton[] = order.hetong_url ? [{ text: '下载合同', action: 'contract' }] : []
  if (byTransfer && isUnpaid(order)) return [...contract, CANCEL, { ...SEND_RECEIPT, text: '上传转账回执' }]
  const { hasEvent, more = [] } = ON_PAGE[stageOf(order)]
  const event = hasEvent ? eventOf(firstOf(order)) : []
  return [...contract, ...(event.length ? event : more), ...nextSteps(order, now)]
}

/** An offer's order has no foot once it is over, and a presale that was not paid in time has none. */
export function isFooter(order: Order) {
  const stage = stageOf(order)
  return stage !== 'lapsed' && !(isOffer(firstOf(order)) && ['finished', 'refunded', 'unknown'].includes(stage))
}

export const REFUND_STATES = ['', '退款中', '部分退款', '全部退款']

/** What is to be known about a product of an order in the list: its delivery or balance, and its refund. */
export function productNotes(order: Order, product: OrderProduct, now?: number) {
  // Only the deposit is paid so far, or looked for.
  const note = isPresale(order) && isTransferred(order) ? 'balance' : cardOf(order).note
  const notes = [REFUND_STATES[product.is_refund] ?? '']
  if (note === 'delivery') notes.unshift(product.send_time)
  if (note === 'balance') {
    const { state, finalStartTime } = balanceWindow(order, now)
    const price = order.presellOrder?.pay_price
    notes.unshift(
      state === 'over' ? '预售商品超出付尾款时间，自动关闭且不退款' : `${finalStartTime}开始支付尾款 ￥${price}`,
    )
  }
  return notes.filter(Boolean)
}
