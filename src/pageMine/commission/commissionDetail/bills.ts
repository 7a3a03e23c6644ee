import type { CommissionBill } from '@/api/records/commission'

/** What a row says about a movement. Withdrawals and red envelopes come from nobody's order and have no level. */
export const describeBill = ({ title, create_time, pm, number, level, is_daozhang }: CommissionBill) => ({
  title,
  time: create_time,
  amount: (pm === 0 ? '-' : '+') + number,
  incoming: pm !== 0,
  tag: level ? (Number(level) === 1 ? '一级' : '二级') : '',
  state: is_daozhang === 0 ? '冻结中' : '',
})
