import type { Withdrawal } from '@/api/records/commission'

const TITLES: Record<number, string> = { 0: '提现到银行卡', 1: '提现到微信', 2: '提现到支付宝', 3: '提现到零钱' }
const STATES: Record<number, string> = { [-1]: '审核不通过', 0: '审核中', 1: '成功' }

/** What a row says about a withdrawal; one that was refused has taken nothing. */
export const describeWithdrawal = ({ extract_type, status, extract_price, create_time }: Withdrawal) => ({
  title: TITLES[extract_type] ?? '',
  state: STATES[status] ?? '',
  amount: status >= 0 ? `-${extract_price}` : '',
  time: create_time,
})
