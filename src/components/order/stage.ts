import { fill } from '@/api/readers/fill'
import { orderProduct } from '@/api/readers/orderProducts'
import type { Order, OrderProduct } from '@/api/records/order'
import { PRESALE } from '../variants/goods'

/** Where an order stands. Whatever depends on that is a table by these names. */
export type Stage =
  | 'unpaid'
  /** A presale whose deposit isn't paid. */
  | 'deposit'
  | 'cancelled'
  /** Somebody looks whether the transfer has come. */
  | 'reviewing'
  | 'rejected'
  /** A group buy whose team isn't complete. */
  | 'teaming'
  /** A presale of which the balance is left, and one that was not paid in time. */
  | 'balance'
  | 'lapsed'
  | 'unshipped'
  | 'shipped'
  | 'received'
  | 'finished'
  | 'refunded'
  /** The server has a state that the app doesn't know. */
  | 'unknown'

const PAID: Record<number, Stage> = {
  0: 'unshipped',
  1: 'shipped',
  2: 'received',
  3: 'finished',
  [-1]: 'refunded',
  9: 'teaming',
  10: 'balance',
  11: 'lapsed',
}
const REVIEWED = 2
const REJECTED = 2

/** Where a record leaves one out, it is not set. */
export type Flags = Pick<Order, 'status' | 'paid'> & Partial<Pick<Order, 'is_del' | 'activity_type' | 'duigong_aduit'>>

export const isPresale = ({ activity_type }: Partial<Pick<Order, 'activity_type'>>) => activity_type === PRESALE
/** The receipt of its transfer was refused, and another can take its place. */
export const isRejected = ({ duigong_aduit }: Pick<Flags, 'duigong_aduit'>) => duigong_aduit === REJECTED

export function stageOf(order: Flags): Stage {
  const { status, paid, is_del } = order
  if (is_del === 1) return 'cancelled'
  if (!paid) return isPresale(order) ? 'deposit' : 'unpaid'
  if (paid === REVIEWED) return isRejected(order) ? 'rejected' : 'reviewing'
  return PAID[status] ?? 'unknown'
}

/** What has to come next: the first payment, a look at the transfer, the rest of a team, a presale's balance. */
export type Wait = 'payment' | 'review' | 'team' | 'balance' | 'shipment' | 'nothing'
const WAITS: Record<Stage, Wait> = {
  unpaid: 'payment',
  deposit: 'payment',
  cancelled: 'nothing',
  reviewing: 'review',
  rejected: 'review',
  teaming: 'team',
  balance: 'balance',
  lapsed: 'nothing',
  unshipped: 'shipment',
  shipped: 'nothing',
  received: 'nothing',
  finished: 'nothing',
  refunded: 'nothing',
  unknown: 'nothing',
}
export const waitOf = (order: Flags) => WAITS[stageOf(order)]

export const isUnpaid = (order: Flags) => waitOf(order) === 'payment'
export const isTransferred = (order: Flags) => waitOf(order) === 'review'
export const isToShip = (order: Flags) => waitOf(order) === 'shipment'
/** The first payment has come. */
export const isPaid = ({ paid }: Pick<Order, 'paid'>) => paid === 1

/** Whether nothing of the price is left to be paid, and the order goes its way. */
const SETTLED: Record<Stage, boolean> = {
  unpaid: false,
  deposit: false,
  cancelled: false,
  reviewing: false,
  rejected: false,
  teaming: false,
  balance: false,
  lapsed: false,
  unshipped: true,
  shipped: true,
  received: true,
  finished: true,
  refunded: false,
  unknown: false,
}
export const isSettled = (order: Flags) => SETTLED[stageOf(order)]

/** By its first goods an order is known as a ticket's or an offer's. One without goods is an ordinary one. */
export const firstOf = ({ orderProduct: [first] }: Pick<Order, 'orderProduct'>) =>
  first ?? fill({} as OrderProduct, orderProduct)
