/*
 * Checks that `toggled` compares goods by `spu_id` alone, and that it refuses a sixth.
 */
import { expect, test } from 'vitest'
import { toggled } from './selection'

const goods = (spu_id: number) => ({ spu_id, image: 'a.svg', store_name: '', price: '1', product: { is_yijia: 0 } })
const ids = (list?: { spu_id: number }[]) => list?.map(({ spu_id }) => spu_id)

test('the same goods of another list are taken back, and a sixth has no room', () => {
  const five = [1, 2, 3, 4, 5].map(goods)
  expect(ids(toggled(five, { ...goods(2), store_name: 'as another list has it' }))).toEqual([1, 3, 4, 5])
  expect(toggled(five, goods(6))).toBeUndefined()
  // With the first gone only four are left, so it fits again and goes to the end.
  expect(ids(toggled(five.slice(1), goods(1)))).toEqual([2, 3, 4, 5, 1])
})
