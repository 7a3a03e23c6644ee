import { get, type Id, type Listed, type Params, path, post } from '@/services/request'
import { readBanks } from './readers/commission'
import { taking } from './readers/fill'
import type { PayoutAccount, Withdrawal } from './records/commission'
import type { Bill, PreparedPayment, TopUp, TopUpQuota, TopUpRequest, WithdrawalRequest } from './records/wallet'

export const moneyPayList = (isLoading?: boolean) =>
  get<{ recharge_quota: TopUpQuota[] }>('/api/common/recharge_quota', undefined, isLoading)
export const moneyPay = (data: TopUpRequest, isLoading?: boolean) =>
  post<PreparedPayment>('/api/user/recharge', data, isLoading)
export const moneyOrderDetail = (orderId: Id, isLoading?: boolean) =>
  get<TopUp>(path`/api/order/status/${orderId}`, undefined, isLoading)
export const moneyUserBill = (data?: Params, isLoading?: boolean) =>
  get<Listed<Bill>>('/api/user/bill', data, isLoading)

// Withdrawals
export const brokerageExtractList = (data?: Params, isLoading?: boolean) =>
  get<Listed<Withdrawal>>('/api/user/extract/lst', data, isLoading)
export const bankList = (isLoading?: boolean) =>
  get<{ name: string }[]>('/api/user/extract/banklst', undefined, isLoading).then(taking(readBanks))
export const bankHistoryList = (isLoading?: boolean) =>
  get<PayoutAccount>('/api/user/extract/history_bank', undefined, isLoading)
export const extractCreate = (data: WithdrawalRequest, isLoading?: boolean) =>
  post('/api/user/extract/create', data, isLoading)
