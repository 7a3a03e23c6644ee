/** Whole bets only. */
const cut = (points: number, bet: number) => (bet > 0 ? Math.floor(points / bet) * bet : 0)
const asText = (points: number) => (points > 0 ? String(points) : '')

/** The chance to win, in percent, of who has so many points in a pool that takes `target`. */
export function chanceOf(points: number, target: number, bet: number) {
  if (!(target > 0)) return '0.00'
  return points >= target ? '100' : ((cut(points, bet) * 100) / target).toFixed(2)
}

interface Judged {
  /** The points to put in; empty when there are none. */
  typed: string
  message?: string
}

/** What stays of a typed stake once the user is done typing. Less than a bet waits for more digits. */
export function settle(typed: string, bet: number): Judged {
  const points = Number(typed)
  if (!(points > 0)) return { typed: '' }
  if (points < bet || points % bet === 0) return { typed: String(points) }
  return { typed: asText(cut(points, bet)), message: `下注积分需为${bet}的倍数` }
}

interface Limits {
  /** The points of a bet. */
  bet: number
  /** The points that the user holds. */
  held: number
  /** The points that the pool still takes. */
  room: number
}

/** Whether a stake can be made: how many bets it is, or what speaks against it and what could be staked instead. */
export function judge(typed: string, { bet, held, room }: Limits): Judged & { bets?: number; isPoor?: boolean } {
  const settled = settle(typed, bet)
  if (settled.message) return settled
  const points = Number(settled.typed)
  if (!(bet > 0) || points < bet) return { ...settled, message: `请输入${bet || 10}倍数积分` }
  if (points > held && room > held) {
    return { typed: asText(cut(held, bet)), message: '当前积分不足哦~', isPoor: held < bet }
  }
  if (points > room) return { typed: asText(cut(room, bet)), message: '当前加注积分大于最大可加注积分，请修改积分' }
  return { ...settled, bets: points / bet }
}

const TICKS = 20

/** The figures that a counter shows on its way, one each tick. */
export function countUp(from: number, to: number) {
  const step = Math.max(Math.trunc((to - from) / TICKS), 1)
  const figures: number[] = []
  for (let shown = from + step; shown < to && figures.length < TICKS - 1; shown += step) figures.push(shown)
  return [...figures, to]
}
