import type { Bill } from '../../src/api/records/wallet'
import type { World } from '.'
import { toCents, toText } from './money'
import type { Person } from './people'
import { demand } from './refusal'
import { timeText } from './time'

/** 1 spending, 2 a top-up; anything else shows among all movements only. */
type BillKind = 0 | 1 | 2
export type KeptBill = Bill & { kind: BillKind }

const note = (world: World, amount: number, number: string, title: string, mark: string): Bill => ({
  title,
  mark,
  number,
  create_time: timeText(world.now()),
  pm: amount < 0 ? 0 : 1,
})

/** Moves money into the wallet, or out of it when the amount, in cents, is below 0. */
export function moveMoney(world: World, person: Person, cents: number, kind: BillKind, title: string, mark = '') {
  const balance = toCents(person.user.now_money) + cents
  demand(balance >= 0, '账户余额不足')
  person.user.now_money = toText(balance)
  person.bills.unshift({ ...note(world, cents, toText(Math.abs(cents)), title, mark), kind })
}

export function movePoints(world: World, person: Person, points: number, title: string, mark = '') {
  if (!points) return
  // Whoever buys points for an amount of his own may get a tenth of one.
  person.user.integral = Math.round((person.user.integral + points) * 10) / 10
  person.pointBills.unshift(note(world, points, String(Math.abs(points)), title, mark))
}
