/*
 * Completes what the pages about money show: balances, bills, withdrawals, top-ups and payout
 * accounts. Amounts are texts, mostly '0.00', so they can be shown as they are but must be
 * converted before any sum. `wallet` and `bill` are exported as tables for others to build on.
 */
import type { PayoutAccount, Withdrawal } from '../records/commission'
import type { Bill, TopUp, TopUpQuota, Wallet } from '../records/wallet'
import { fill, optional, type Empty } from './fill'

// What the pages about a user's money find where the server says nothing.

export const wallet: Empty<Wallet> = { now_money: '0.00', brokerage_price: '0.00' }
export const bill: Empty<Bill> = { title: '', mark: '', create_time: '', pm: 0, number: '0' }
const withdrawal: Empty<Withdrawal> = {
  extract_sn: '',
  extract_type: 0,
  status: 0,
  fail_msg: '',
  create_time: '',
  extract_price: '0.00',
}
const topUp: Empty<TopUp> = { pay_price: '0.00', group_order_sn: '', user_phone: '', pay_type: 0, pay_time: '' }

export const readBill = (row: Bill) => fill(row, bill)
export const readWithdrawal = (row: Withdrawal) => fill(row, withdrawal)
export const readTopUp = (record: TopUp) => fill(record, topUp)
/**
 * The price of a quota lies one level down, in `data`, so the row table has to repeat that
 * nesting.
 */
export const readQuotas = (record: { recharge_quota: TopUpQuota[] }) =>
  fill(record, { recharge_quota: [{ data: { price: '0' } }] })
/** Those that can be chosen. */
export const readBank = (row: { name: string }) => fill(row, { name: '' })
/**
 * Every field is optional: an account that was not filled in stays absent, and a form can tell
 * that from a field left empty.
 */
export const readPayout = (record: PayoutAccount) =>
  fill(record, {
    extract_type: optional(0),
    real_name: optional(''),
    bank_name: optional(''),
    bank_code: optional(''),
    bank_address: optional(''),
    alipay_code: optional(''),
    extract_pic: optional(''),
  })
