/*
 * Checks the two pure rules of a reply thread, how far it unfolds and which reply an answer goes
 * to, without mounting anything.
 */
import { expect, test } from 'vitest'
import { targetOf, unfold } from './thread'

// With 23 replies, one step leaves 13, more than a step, so the button offers 10; two steps leave
// 3, which it calls the remainder.
test.for<[count: number, steps: number, shown: number, more: string | 0]>([
  [0, 1, 0, 0],
  [10, 1, 10, 0],
  [11, 1, 10, '展开剩余1条回复'],
  [23, 1, 10, '展开10条回复'],
  [23, 2, 20, '展开剩余3条回复'],
  [23, 3, 23, 0],
])('of %i replies %i steps show %i', ([count, steps, shown, more]) => {
  expect(unfold(count, steps)).toEqual({ shown, more })
})

const ME = 1
// Only a reply that is both mine and under another gives way to its pid.
test.for<[what: string, answered: Parameters<typeof targetOf>[0], target: number]>([
  ['the post itself', undefined, 0],
  ['a reply', { reply_id: 7, pid: 0, uid: 5 }, 7],
  ['my own reply', { reply_id: 7, pid: 0, uid: ME }, 7],
  ['one under it', { reply_id: 8, pid: 7, uid: 5 }, 8],
  ['my own under it, which means the one above', { reply_id: 8, pid: 7, uid: ME }, 7],
])('answers %s', ([, answered, target]) => {
  expect(targetOf(answered, ME)).toBe(target)
})
