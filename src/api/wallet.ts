/*
 * Tops up the wallet, lists its movements and withdraws from it. A top-up starts with the amounts
 * on offer, goes on with moneyPay, whose config is handed to the payment provider, and ends with
 * moneyOrderDetail for the paid order.
 */
import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import { taking, takingList, takingRows } from './readers/fill'
import { readBank, readBill, readPayout, readQuotas, readTopUp, readWithdrawal } from './readers/wallet'
import type { PayoutAccount, Withdrawal } from './records/commission'
import type { Bill, PreparedPayment, TopUp, TopUpQuota, TopUpRequest, WithdrawalRequest } from './records/wallet'

/**
 * The amounts lie in a field of a record, so the record is read whole and not as rows.
 */
export const moneyPayList = () =>
  get<{ recharge_quota: TopUpQuota[] }>('/api/common/recharge_quota').then(taking(readQuotas))
export const moneyPay = (data: TopUpRequest) => post<PreparedPayment>('/api/user/recharge', data)
export const moneyOrderDetail = (orderId: Id) => get<TopUp>(path`/api/order/status/${orderId}`).then(taking(readTopUp))
export const moneyUserBill = (data: Paging & { type: string; pm: string }) =>
  get<Listed<Bill>>('/api/user/bill', data).then(takingList(readBill))

// Withdrawals
export const brokerageExtractList = (data: Paging) =>
  get<Listed<Withdrawal>>('/api/user/extract/lst', data).then(takingList(readWithdrawal))
export const bankList = () => get<{ name: string }[]>('/api/user/extract/banklst').then(takingRows(readBank))
/**
 * Gives a single account, not a list, to fill in the next withdrawal.
 */
export const bankHistoryList = () => get<PayoutAccount>('/api/user/extract/history_bank').then(taking(readPayout))
export const extractCreate = (data: WithdrawalRequest) => post('/api/user/extract/create', data)
