import type { Caller } from '@/api/records/store'
import { maskPhoneNumber } from '@/utils/texts'

const AGREED = 1

/** What the store can do next with somebody who wanted to phone it. */
const STEPS: Record<number, { text: string; next?: 'invite' | 'call' }> = {
  [-1]: { text: '邀请', next: 'invite' },
  0: { text: '已邀请' },
  [AGREED]: { text: '拨打电话', next: 'call' },
  2: { text: '被拒绝' },
}

/** "2024-05-06 10:20:30" is of "2024年", and reads "05月06日 10:20". */
export function describeCaller({ create_time, yq_status, user }: Caller) {
  const [, year = '', month, day, time] = /^(\d{4})\D(\d\d)\D(\d\d) (\d\d:\d\d)/.exec(create_time) ?? []
  return {
    year: year && `${year}年`,
    time: year ? `${month}月${day}日 ${time}` : create_time,
    // Nobody gives away his number before he has agreed to a call.
    account: yq_status === AGREED ? user.account : maskPhoneNumber(user.account),
    step: STEPS[yq_status],
  }
}
