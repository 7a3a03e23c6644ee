/*
 * Checks the rules behind the shipping form without opening the app: which ways of sending are
 * offered, when an order can be split, and how typed pieces are read. Most cases are rows of a
 * table whose first entry names the case.
 */
import { expect, test } from 'vitest'
import type { SoldProduct } from '@/api/records/sale'
import { canBeSplit, isOthers, kindsOf, partsOf, piecesOf, splitOf } from './delivery'

/**
 * Holds just the two fields that these rules read; `refund_num` gives the pieces that can still be
 * sent.
 */
const line = (id: number, refund_num: number) => ({ order_product_id: id, refund_num }) as SoldProduct

test.for([
  ['neither', 0, { tarvo_serve_dump: 0, delivery_status: 0 }, [1, 2, 3]],
  ['both', 0, { tarvo_serve_dump: 1, delivery_status: 1 }, [1, 2, 3, 4, 5]],
  ['no answer', 0, undefined, [1, 2, 3]],
  ['goods without a parcel', 1, { tarvo_serve_dump: 1, delivery_status: 1 }, [3]],
] as const)('ways to send: %s', ([, is_virtual, config, kinds]) => {
  // Goods without a parcel get way 3 only, even if the configuration allows everything.
  expect(kindsOf({ is_virtual }, config).map(({ value }) => value)).toEqual(kinds)
})

test.for([
  ['one piece', [1], 0, false],
  ['two pieces', [2], 0, true],
  ['two lines', [1, 1], 0, true],
  ['a presale', [5, 5], 2, false],
  ['nothing', [], 0, false],
] as const)('sent in parts: %s', ([, pieces, activity_type, can]) => {
  expect(canBeSplit({ orderProduct: pieces.map((count, id) => line(id, count)), activity_type })).toBe(can)
})

test('a shipment in parts leaves out what is unticked or being refunded', () => {
  const parts = partsOf({ orderProduct: [line(1, 3), line(2, 0), line(3, 4)] } as never)
  expect(splitOf(parts)).toEqual([
    { id: 1, num: 3 },
    { id: 3, num: 4 },
  ])
  parts[0]!.checked = false
  // Index 2 is still the third line: `partsOf` keeps the line with 0 pieces, and `splitOf` drops
  // it.
  parts[2]!.count = 1
  expect(splitOf(parts)).toEqual([{ id: 3, num: 1 }])
})

test.for([
  ['', 1],
  ['0', 1],
  ['-3', 1],
  ['2.7', 2],
  ['9', 5],
  ['abc', 1],
] as const)('typed pieces "%s" of 5', ([typed, pieces]) => {
  expect(piecesOf(typed, 5)).toBe(pieces)
})

test.for([
  ['still here', 0, '', 'FT1', false],
  ['gone with this parcel', 1, 'FT1', 'FT1', false],
  ['gone with a colleague’s', 1, 'FT2', 'FT1', true],
  ['gone without a parcel', 1, '', undefined, false],
] as const)('whose shipment it was: %s', ([, status, delivery_id, own, others]) => {
  expect(isOthers({ status, delivery_id }, { delivery_id: own })).toBe(others)
})
