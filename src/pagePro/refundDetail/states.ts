import type { Refund } from '@/api/records/refund'

/** Stands for the rest of the time in which a step has to be taken. */
const TIME = '{time}'

export interface RefundState {
  title: string
  /** In two parts where the rest of the time stands between them. */
  text: string[]
  /** How many of the four steps of a return have been taken. */
  step?: number
}

const state = (title: string, text: string, step?: number): RefundState => ({ title, text: text.split(TIME), step })

const REFUSED = state('状态：卖家已拒绝', '卖家已拒绝退款\n请您查看卖家拒绝原因')
const withdrawn = (kind: string) => state('状态：取消申请', `您已取消申请${kind}\n如需退款请重新申请${kind}`)

const refunds: Record<number, RefundState> = {
  0: state('状态：退款申请中', `卖家将在${TIME}内处理申请\n卖家超时未处理，系统将自动为您完成退款`),
  3: state('状态：退款完成', '卖家已完成退款，款项按原路退回\n请您查支付订单时的账号明细'),
  [-1]: REFUSED,
  [-2]: withdrawn('退款'),
}

const returns: Record<number, RefundState> = {
  0: state(
    '等待卖家处理',
    `卖家将在${TIME}内处理申请，若超时未处理，系统将自动同意退货申请。卖家同意退货后，系统将向您提供退货联系/地址信息。`,
    0,
  ),
  1: state(
    '等待买家退货',
    `请您在${TIME}内将货品退回以下地址并录入退货的物流信息（快递公司、单号），若超时未处理，系统将自动关闭退货申请。`,
    1,
  ),
  2: state(
    '等待卖家收货',
    `卖家将在${TIME}内将确认退回货品，若超时未处理，系统将自动把货款原路退回到您的支付账户中。`,
    2,
  ),
  3: state('退款完成，金额￥', '卖家已收到退件并将货款原路退回到您的支付账户中，请您注意查收！', 3),
  [-1]: REFUSED,
  [-2]: withdrawn('退货退款'),
}

/** Where a refund stands, and what comes next. */
export function stateOf({ status, refund_price }: Pick<Refund, 'status' | 'refund_price'>, isReturn: boolean) {
  if (!isReturn) return refunds[status] ?? state('状态：退款申请中', '')
  const found = returns[status] ?? state('卖家不同意', '', status)
  return status === 3 ? { ...found, title: found.title + refund_price } : found
}

type RefundAction = 'consult' | 'withdraw' | 'applyAgain'
interface RefundButton {
  text: string
  action: RefundAction
  isMain?: boolean
}

const SERVE: RefundButton = { text: '联系客服', action: 'consult' }
const CANCEL: RefundButton = { text: '取消申请', action: 'withdraw' }
const AGAIN: RefundButton = { text: '再次申请', action: 'applyAgain', isMain: true }

/** Nothing is left to do once the goods are on their way back. */
export function refundButtons(status: number): RefundButton[] {
  if (status === 2 || status === 3) return []
  return [SERVE, ...(status === 0 || status === 1 ? [CANCEL] : []), ...(status < 0 ? [AGAIN] : [])]
}

/** What is known about a refund. */
export function facts(refund: Refund, isReturn: boolean) {
  const { status, delivery_type, delivery_id } = refund
  const rows: [label: string, value: string | number | undefined, shown?: boolean][] = [
    [isReturn ? '退货商品数量' : '退款商品数量', refund.refund_num],
    ['退款编号', refund.refund_order_sn],
    ['申请时间', refund.create_time],
    ['完成时间', refund.status_time, status === 3 || status === -1],
    ['退款金额', `¥${refund.refund_price}`],
    [isReturn ? '退货原因' : '退款原因', refund.refund_message],
    ['说明/凭证', refund.mark],
    ['物流公司', delivery_type, Boolean(delivery_type)],
    ['物流单号', delivery_id, Boolean(delivery_id)],
  ]
  return rows.filter(([, , shown = true]) => shown)
}
