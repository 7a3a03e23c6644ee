import { expect, test } from 'vitest'
import type { Sku } from '@/api/records/product'
import { firstChoice, isAvailable, matchSku, readOptions, tapOption } from './options'
import { readQuantity } from './quantity'

type Groups = Record<string, string[]>

const CLOTHES: Groups = { 颜色: ['red', 'blue'], 尺码: ['S', 'L'] }
const CLOTHES_STOCK = ['red,S 3', 'red,L 0', 'blue,L 2']
const SIZES: Groups = { 长: ['1', '2'], 宽: ['1', '2'] }

/** Taps options, each named by its group's place and its text, and tells what the buyer sees then. */
function choose(groups: Groups, stock: string[], taps: [group: number, text: string][]) {
  const attr = Object.entries(groups).map(([attr_name, texts]) => ({
    attr_name,
    attr_value: texts.map((attr) => ({ attr })),
  }))
  const skus = stock.map((line, place) => {
    const [, sku = '', count] = /^(.*) (\d+)$/.exec(line)!
    return { sku, unique: String(place), stock: Number(count) } as Sku
  })
  const options = readOptions(attr, skus)
  const choice = taps.reduce((choice, [group, text]) => tapOption(options, choice, group, text), firstChoice(options))
  const missing = Object.values(groups).flatMap((texts, group) =>
    texts.filter((text) => choice[group] !== text && !isAvailable(options, choice, group, text)),
  )
  const unique = matchSku(options, choice)?.unique
  return [choice.map((text) => text ?? '-').join(' '), missing.join(' '), unique && stock[Number(unique)]]
}

test.for<[what: string, Groups, stock: string[], taps: [number, string][], seen: (string | undefined)[]]>([
  ['all options are free at first', CLOTHES, CLOTHES_STOCK, [], ['- -', '', undefined]],
  ['the last option is chosen by itself', CLOTHES, CLOTHES_STOCK, [[0, 'red']], ['red S', 'blue L', 'red,S 3']],
  [
    'what is not there cannot be chosen',
    CLOTHES,
    CLOTHES_STOCK,
    [
      [0, 'red'],
      [0, 'blue'],
    ],
    ['red S', 'blue L', 'red,S 3'],
  ],
  [
    'a second tap frees every group, and chooses nothing',
    CLOTHES,
    CLOTHES_STOCK,
    [
      [0, 'red'],
      [1, 'S'],
    ],
    ['- -', '', undefined],
  ],
  ['a product may leave no choice', CLOTHES, ['red,S 3', 'blue,L 0'], [], ['red S', 'blue L', 'red,S 3']],
  ['nor any goods', CLOTHES, ['red,S 0'], [[0, 'red']], ['- -', 'red blue S L', undefined]],
  [
    'groups may have the same options',
    SIZES,
    ['1,2 5', '2,1 5', '1,1 5'],
    [
      [0, '1'],
      [1, '2'],
    ],
    ['1 2', '2', '1,2 5'],
  ],
  [
    'a part counts for one group only',
    { 长: ['1', 'x'], 宽: ['1', 'y'] },
    ['y,1 5'],
    [[1, 'y']],
    ['1 y', 'x 1', 'y,1 5'],
  ],
  ['blanks and the order of the parts do not matter', CLOTHES, ['L , red 4'], [], ['red L', 'blue S', 'L , red 4']],
  ['of equal SKUs the last counts', CLOTHES, ['red,S 3', 'red,S 7'], [], ['red S', 'blue L', 'red,S 7']],
])('%s', ([, groups, stock, taps, seen]) => expect(choose(groups, stock, taps)).toEqual(seen))

test.for<[typed: string, least: number, most: number, count: number | undefined]>([
  ['0', 0, 0, 1],
  ['2', 5, 0, 5],
  ['12', 0, 10, 10],
  ['7', 5, 10, 7],
  ['99999', 5, 0, 99_999],
  ['2a', 0, 0, undefined],
  ['1.5', 0, 0, undefined],
  ['', 0, 0, undefined],
])('%s, at least %i and at most %i, makes %s', ([typed, least, most, count]) => {
  expect(readQuantity(typed, { least, most })).toBe(count)
})
