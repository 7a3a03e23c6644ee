import type { Order } from '@/api/records/order'
import { BALANCE_OPEN, balanceWindow, isPresale } from '@/components/order/rules'

/** Tickets and services: `type` 1 and 2 of the product. */
const isVirtual = ({ orderProduct: [goods] }: Order) => Number(goods?.cart_info.product.type) > 0
/** Something is or was under way to the buyer. */
export const hasParcel = ({ status, delivery_type }: Order) => status >= 1 && status <= 3 && delivery_type !== '3'

const TITLES: Record<number, string> = {
  0: '已付款,待发货',
  1: '已发货,待收货',
  2: '已签收,待评价',
  3: '交易完成',
  [-1]: '完成退款',
  9: '等待成团',
  10: '待付尾款',
  11: '超时未付',
}
const VIRTUAL_TITLES: Record<number, string> = { 0: '已付款,待核销', 2: '已核销,待评价' }

/** The page's title. */
export function navTitle(order: Order) {
  if (order.is_del === 1) return '取消订单'
  if (order.paid === 2) return '等待核实'
  if (order.paid === 0) return '等待付款'
  return (isVirtual(order) && VIRTUAL_TITLES[order.status]) || (TITLES[order.status] ?? '')
}

const ICONS: Record<number, string> = { 0: 'payment', 1: 'parcel', 2: 'review', 3: 'done', [-1]: 'closed', 9: 'clock' }

/** The picture beside the title. */
export function navIcon(order: Order) {
  if (order.is_del === 1) return 'closed'
  if (order.paid !== 1) return 'payment'
  return ICONS[order.status] ?? 'balance'
}

/** Stands in a line for the time that is left. */
export const REST = '{rest}'

export interface StatusCard {
  title: string
  price?: string
  lines: string[]
}

const paidPrice = (title: string, price: string): Omit<StatusCard, 'lines'> =>
  Number(price) > 0 ? { title, price } : { title: '免费' }

/** What the buyer is told first. `isRunning`: the order's deadline still lies ahead. */
export function statusCard(order: Order, isRunning: boolean, now = Date.now()): StatusCard | undefined {
  const { status, paid, pay_price, presellOrder } = order
  if (order.is_del === 1) {
    return { title: '合计', price: pay_price, lines: [`取消订单原因：${order.quxiao_reason}`] }
  }
  if (paid === 0) {
    const title = isPresale(order) ? '待付定金' : '待付款'
    return { title, price: pay_price, lines: [`请在${REST}内完成支付`, '超时系统将关闭订单'] }
  }
  if (status === BALANCE_OPEN && paid === 1) {
    const { state, finalStartTime, finalEndTime } = balanceWindow(order, now)
    const when = { open: `请在${finalEndTime}前完成支付`, ahead: `尾款将在${finalStartTime}开启支付`, over: '' }[state]
    const lines = [when, '超时系统将关闭订单且定金不可退'].filter(Boolean)
    return { title: '待付尾款', price: presellOrder?.pay_price, lines }
  }
  if (status === 0 && paid === 1) {
    const lines = isVirtual(order)
      ? ['请您准时到会场核销，出示进场码核验', '过期作废且不支持退票退款']
      : [`卖家将在下单后${order.send_time}发货`, '请保持关注订单']
    return { ...paidPrice('实付款', pay_price), lines }
  }
  if (status === 0 && paid === 2) {
    const title = order.duigong_aduit === 2 ? '审核不通过，请重新提交资料' : '已上传对公转账回执'
    const when = isRunning ? `商户将在${REST}内完成核实` : '商户正在核实，请耐心等待'
    return { title, lines: [when, '您也可以随时联系商家客服'] }
  }
  if (status === -1) {
    const reason = order.orderProduct[0]?.refundOrder[0]?.refund_message || '不想要了'
    const lines = ['卖家已完成退款，款项按原路退回', `申请退款原因：${reason}`]
    return order.refund_price ? { title: '退款金额:', price: order.refund_price, lines } : { title: '', lines }
  }
  if (status === 11) {
    return { title: '已付定金:', price: pay_price, lines: ['预售商品超时未付', '过期作废且不支持退款'] }
  }
  if (hasParcel(order)) return undefined
  if (order.delivery_type === '3') {
    return { ...paidPrice('金额', pay_price), lines: ['订单已完成', '该订单为虚拟商品'] }
  }
  if (status === 9) return { title: '金额', price: order.total_price, lines: ['参团成功', '等待其他人参加拼团'] }
  return undefined
}
