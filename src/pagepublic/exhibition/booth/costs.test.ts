/*
 * Checks the notes and amounts in the price of a booth, and the choice of a lot.
 */
import { expect, test } from 'vitest'
import { costLines, freeLot } from './costs'

/**
 * The sums come from different bases: 1000 / 3 gives 333.33 per square metre, 10% of 12600 is
 * 1260.00, and 5% of 2000.00 is 100.00.
 */
const costs = { price: '12600', cost: '1000', ot_price: '2000.00', volume: 3, extra_price_rate: 10, butie_rate: 5 }

test.each([
  ['each part of the price', {}, ['（3㎡ x ¥333.33/㎡）', '¥1000'], ['（10%）', '¥1260.00'], ['（5%）', '-¥100.00']],
  [
    'nothing extra',
    { extra_price_rate: 0, butie_rate: 0 },
    ['（3㎡ x ¥333.33/㎡）', '¥1000'],
    ['（0%）', '¥0.00'],
    ['（0%）', '-¥0.00'],
  ],
  ['no area', { volume: 0 }, ['（0㎡）', '¥1000'], ['（10%）', '¥1260.00'], ['（5%）', '-¥100.00']],
])('names %s', (_name, more, ...lines) => {
  expect(costLines({ ...costs, ...more }).map(({ note, amount }) => [note, amount])).toEqual(lines)
})

test('a lot that was sold meanwhile is not chosen', () => {
  const lot = (value: string, is_sale: number) => ({ name: '', value, unit_price: '1', is_sale })
  const lots = [lot('A', 1), lot('B', 0)]
  // A is sold, C isn't on the list and the empty value stands for no choice, so only B is found.
  expect(['A', 'B', 'C', ''].map((value) => freeLot(lots, value))).toEqual([undefined, lots[1], undefined, undefined])
  expect(freeLot(undefined, 'A')).toBeUndefined()
})
