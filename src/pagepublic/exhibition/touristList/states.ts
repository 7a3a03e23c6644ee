import type { Participant } from '@/api/records/pass'

interface State {
  /** Where it stands. */
  told?: string
  note?: string
  /** What comes next. */
  step?: { text: string; does: 'invite' | 'call' }
}

/** How far an exhibitor has come with a visitor. */
const STATES: Record<number, State> = {
  '-2': { step: { text: '邀请', does: 'invite' } },
  '-1': { told: '暂不受邀' },
  0: { told: '已邀请', note: '1次' },
  1: { told: '已受邀', step: { text: '打电话 约时间', does: 'call' } },
  2: { told: '被拒绝' },
}
export const stateOf = ({ status }: Pick<Participant, 'status'>): State => STATES[status] ?? {}
