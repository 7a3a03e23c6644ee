import type { Fair } from '@/api/records/fair'
import { isConference } from '@/components/fair/fair'
import type { FairTimes } from '@/components/fair/times'

/** What one registers for: as a visitor, as a speaker or sponsor, or with further details. */
export type TicketType = '1' | '2' | '3'

export type Step =
  | { kind: 'notice'; title: string; type: 'zzgq' | 'zhgz' | 'hygz' | 'hy'; is_end: 0 | 1 }
  | { kind: 'details' }
  | { kind: 'refusal' }
  | { kind: 'tickets' }

const SPEAKER = '2'
const DETAILS = '3'

/** Where a way to register leads; the first that holds counts. */
export function registrationStep(
  fair: Pick<Fair, 'product' | 'menpiao_sku'>,
  type: TicketType,
  { isSelling, daysLeft }: Pick<FairTimes, 'isSelling' | 'daysLeft'>,
): Step {
  const isTalk = isConference(fair)
  if (type === SPEAKER && !isSelling) return { kind: 'notice', title: '演讲赞助时间到期了', type: 'zzgq', is_end: 1 }
  if (type === DETAILS) return { kind: 'details' }
  if (daysLeft <= 0) return { kind: 'notice', title: '观众报名时间到期了', type: isTalk ? 'hygz' : 'zhgz', is_end: 1 }
  const ticket = fair.menpiao_sku.findLast(({ zhanwei_type2 }) => zhanwei_type2 === type)
  if (!ticket?.unique) {
    return isTalk && type === SPEAKER
      ? { kind: 'notice', title: '演讲赞助', type: 'hy', is_end: 0 }
      : { kind: 'refusal' }
  }
  return { kind: 'tickets' }
}
