import type { LevelState, LevelTask } from '@/api/records/commission'

/** Money has its sign before the figure, what is counted a word behind it. */
const UNITS: Record<string, (figure: string | number) => string> = {
  spread_user: (figure) => `${figure}人`,
  spread_money: (figure) => `￥${figure}`,
  pay_money: (figure) => `￥${figure}`,
}
const orders = (figure: string | number) => `${figure}笔`

/** What leads to the next level, with what is reached so far. */
export const tasksOf = (tasks: Record<string, LevelTask>) =>
  Object.entries(tasks).map(([key, { name, num, task }]) => {
    const write = UNITS[key] ?? orders
    return { key, name, asked: write(num), reached: write(task), isDone: Number(task) >= Number(num) }
  })

/** The user's level and those before him, as stops of a road. */
export function stopsOf({ brokerage, next_brokerage: next, down_brokerage: last }: LevelState) {
  if (!brokerage || !last) return []
  const isReached = next?.brokerage_level === brokerage.brokerage_level
  return [
    { name: brokerage.brokerage_name, state: '(当前等级)', kind: 'reached' },
    ...(next ? [{ name: next.brokerage_name, state: isReached ? '(已完成)' : '(进行中)', kind: 'next' }] : []),
    { name: last.brokerage_name, state: '(待解锁)', kind: 'locked' },
  ]
}
