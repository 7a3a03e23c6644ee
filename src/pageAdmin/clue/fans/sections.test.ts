import { expect, test } from 'vitest'
import { sectionsOf } from './sections'

const rows = (count: number) => Array.from({ length: count }, (_, place) => place)

test.for([
  ['the first page', 10, [10, 10], { recent: [10, false], all: [10, false] }],
  ['more of the recent', 20, [20, 10], { recent: [15, true], all: [10, false] }],
  ['all of them', 30, [10, 30], { recent: [10, false], all: [30, true] }],
] as const)('15 recent followers of 30: %s', ([, fetched, [recent, all], expected]) => {
  const sections = sectionsOf({ rows: rows(fetched), recentCount: 15, count: 30 }, { recent, all })
  expect(Object.fromEntries(sections.map(({ name, rows, isAll }) => [name, [rows.length, isAll]]))).toEqual(expected)
})

test('a section without anybody is left out', () => {
  const unfolded = { recent: 10, all: 10 }
  expect(sectionsOf({ rows: rows(3), recentCount: 0, count: 3 }, unfolded).map(({ name }) => name)).toEqual(['all'])
  expect(sectionsOf({ rows: [], recentCount: 0, count: 0 }, unfolded)).toEqual([])
})
