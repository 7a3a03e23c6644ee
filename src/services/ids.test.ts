/*
 * Checks that text ids become numbers at every depth and inside id lists, while codes, zero-padded
 * ids, null and unrelated fields come through unchanged.
 */
import { expect, test } from 'vitest'
import { withIds } from './ids'

test('an id is the same number wherever it stands, a code stays a text', () => {
  const rows = [{ id: '7', cart_id: ['3', 4], svg_id: '12', phone: '13800000001' }]
  expect(withIds({ mer_id: '208', uid: 2, parent_id: null, spu: { product_id: '0012' }, rows })).toEqual({
    mer_id: 208,
    uid: 2,
    parent_id: null,
    spu: { product_id: '0012' },
    rows: [{ id: 7, cart_id: [3, 4], svg_id: '12', phone: '13800000001' }],
  })
})
