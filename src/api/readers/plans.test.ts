/*
 * Checks the reading of booths together with the code that uses it: raw rows go through
 * readAreaContent or readBoothDetail, and the results through cardOf and isForSale. A change of
 * defaults on either side can thus make it fail.
 */
import { expect, test } from 'vitest'
import { cardOf, isForSale } from '@/components/plan/card'
import type { BoothDetail, PlanMark } from '../records/exhibition'
import { readAreaContent, readBoothDetail } from './plans'

test('booths are read as the plan needs them, whatever the server leaves out or sends as text', () => {
  // The three rows are a booth with a holder, one without, and a mark that is no booth.
  const sent = {
    sku_list: [
      {
        is_zhanwei: '1',
        stock: '0',
        sku_name3: 'A01',
        ccords: { type: 'rect', x: '10', y: 0, w: 5, h: 5 },
        czs_info: { czs_name: '建国', is_platform: '1' },
      },
      { is_zhanwei: 1, stock: '2', price: 900, is_butie: '1', zhanwei_type: null },
      { is_zhanwei: 0, no: '7' },
    ],
  }
  const [sold, free, picture] = readAreaContent(sent as unknown as { sku_list: PlanMark[] }).sku_list!
  // The x was sent as '10'; a text would not match the number 10.
  expect(sold!.ccords).toMatchObject({ x: 10 })
  // The 0 for is_care was never sent and comes from the pattern.
  expect(cardOf(sold!).holder).toMatchObject({ name: '建国', place: 'A01', exhibitor: { is_platform: 1, is_care: 0 } })
  expect(cardOf(free!).offer).toMatchObject({ price: '900', tags: ['补贴'] })
  // With is_zhanwei 0 the row skips the booth pattern, yet its no still becomes a number.
  expect(picture).toMatchObject({ no: 7 })

  // Only a booth that is known to be sold can't be bought.
  const stockOf = (record: object) => isForSale(readBoothDetail(record as BoothDetail))
  expect([{}, { stock: null }, { stock: '0' }].map(stockOf)).toEqual([true, true, false])
})
