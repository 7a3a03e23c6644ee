import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import { readBanks } from './readers/commission'
import { taking } from './readers/fill'
import type { PayoutAccount, Withdrawal } from './records/commission'
import type { Bill, PreparedPayment, TopUp, TopUpQuota, TopUpRequest, WithdrawalRequest } from './records/wallet'

export const moneyPayList = () => get<{ recharge_quota: TopUpQuota[] }>('/api/common/recharge_quota')
export const moneyPay = (data: TopUpRequest) => post<PreparedPayment>('/api/user/recharge', data)
export const moneyOrderDetail = (orderId: Id) => get<TopUp>(path`/api/order/status/${orderId}`)
export const moneyUserBill = (data: Paging & { type: string; pm: string }) => get<Listed<Bill>>('/api/user/bill', data)

// Withdrawals
export const brokerageExtractList = (data: Paging, isLoading?: boolean) =>
  get<Listed<Withdrawal>>('/api/user/extract/lst', data, isLoading)
export const bankList = (isLoading?: boolean) =>
  get<{ name: string }[]>('/api/user/extract/banklst', undefined, isLoading).then(taking(readBanks))
export const bankHistoryList = (isLoading?: boolean) =>
  get<PayoutAccount>('/api/user/extract/history_bank', undefined, isLoading)
export const extractCreate = (data: WithdrawalRequest) => post('/api/user/extract/create', data)
