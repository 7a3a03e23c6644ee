import type { Participant } from '@/api/records/pass'

interface State {
  text: string
  /** What a tap does. */
  step?: 'invite' | 'call'
  note?: string
}

/** How far an exhibitor has come with a visitor. */
const STATES: Record<number, State> = {
  '-2': { text: '邀请', step: 'invite' },
  '-1': { text: '暂不受邀' },
  0: { text: '已邀请', note: '1次' },
  1: { text: '已受邀', step: 'call', note: '打电话 约时间' },
  2: { text: '被拒绝' },
}
export const stateOf = ({ status }: Pick<Participant, 'status'>): State => STATES[status] ?? { text: '' }
