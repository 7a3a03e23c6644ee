import type { Fair } from '@/api/records/fair'
import { isConference } from './fair'
import type { FairTimes } from './times'

export type Purpose = 'album' | 'ticket' | 'register' | 'booth'

/** A button at the foot of a fair's page; without a purpose it only tells how things stand. */
export interface FootButton {
  text: string
  purpose?: Purpose
  look: 'words' | 'outline' | 'full'
  /** A smaller line: above the text, or below it. */
  above?: string
  below?: string
  price?: string
}

type Known = Pick<Fair, 'product' | 'is_join' | 'gz_count'>

/** What one can do once nothing is sold any more. */
const WATCH: FootButton = { text: '看现场直播', purpose: 'album', look: 'full' }

export function footButtons(fair: Known, { daysLeft, isSelling, isRegistering }: FairTimes): FootButton[] {
  const { price, sales } = fair.product
  const hasTicket = fair.is_join === 1
  if (daysLeft < 0 || (!isSelling && !isRegistering)) {
    return hasTicket ? [WATCH, { text: '我的门票信息', purpose: 'ticket', look: 'outline' }] : [WATCH]
  }
  const isPaid = Number(price) > 0 && isSelling
  if (isConference(fair)) {
    const below = sales > 0 ? `已有${sales}人报名` : undefined
    return [
      hasTicket
        ? { text: '我的门票信息', purpose: 'ticket', look: 'words', below }
        : { text: '尚未报名', look: 'words', below },
      { text: isPaid ? '购票报名' : '免费报名', purpose: 'register', look: 'full', price: isPaid ? price : undefined },
    ]
  }
  return [
    { text: '观众报名', purpose: 'register', look: isPaid ? 'outline' : 'full', above: `${fair.gz_count}人已关注` },
    ...(isPaid ? [{ text: '购买展位', purpose: 'booth', look: 'full', price } satisfies FootButton] : []),
  ]
}

/** The same for the page that only informs: what is over says so. */
export function noticeButtons(fair: Known, times: FairTimes): FootButton[] {
  const over = (text: string): FootButton[] => [{ text, look: 'words' }]
  if (times.daysLeft < 0) return over(isConference(fair) ? '会议结束' : '展会结束')
  if (!times.isSelling && !times.isRegistering) return over('报名已结束')
  return footButtons(fair, times).map((button) =>
    button.text === '我的门票信息' ? { ...button, text: '我已报名', purpose: undefined } : button,
  )
}
