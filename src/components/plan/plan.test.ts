import { expect, test } from 'vitest'
import type { Outline, PlanMark } from '@/api/records/exhibition'
import { lookOf, markAt, pinOf } from './marks'
import { boxOf, centreOf, holds } from './shapes'
import { fitted, followed, pointOf, shownAt } from './view'

const rect: Outline = { type: 'rect', x: 10, y: 20, w: 40, h: 20 }
const circle: Outline = { type: 'circle', cx: 50, cy: 50, r: 10 }
const polygon = (...points: [number, number][]): Outline => ({
  type: 'polygon',
  points: points.map(([x, y]) => ({ x, y })),
})
const triangle = polygon([0, 0], [30, 0], [0, 30])

test.each<[string, Outline, centre: [number, number] | undefined]>([
  ['a rectangle', rect, [30, 30]],
  ['a circle', circle, [50, 50]],
  ['a triangle, by its mass', triangle, [10, 10]],
  ['a polygon drawn the other way round', polygon([0, 30], [30, 0], [0, 0]), [10, 10]],
  ['a line, by its box', polygon([0, 0], [20, 10], [10, 5]), [10, 5]],
  ['no points at all', polygon(), undefined],
  ['an unknown shape', { type: 'star' } as never, undefined],
])('finds the centre of %s', (_name, outline, centre) => {
  const found = centreOf(outline)
  expect(found && [found.x, found.y]).toEqual(centre)
})

test.each<[Outline, [number, number], boolean]>([
  [rect, [10, 20], true],
  [rect, [50.1, 30], false],
  [circle, [60, 50], true],
  [circle, [58, 58], false],
  [triangle, [5, 5], true],
  [triangle, [20, 20], false],
  [polygon([0, 0], [30, 0], [30, 30], [15, 10], [0, 30]), [15, 20], false],
])('%j holds %j: %s', (outline, [x, y], isInside) => {
  expect(holds(outline, { x, y })).toBe(isInside)
})

const booth = (more: PlanMark = {}): PlanMark => ({ ccords: rect, is_zhanwei: 1, sku: 'A1', stock: 1, ...more })
test.each<[string, PlanMark, isChosen: boolean, object]>([
  ['a free booth is left to the picture', booth(), false, {}],
  ['a chosen one is outlined', booth({ stock: '2' }), true, { fill: 'rgba(0,255,0,0.3)' }],
  ['a sold one says so', booth({ stock: '0' }), true, { fill: '#88dd75', label: true }],
  ['without a stock it is sold, without a place it says nothing', { is_zhanwei: 1 }, false, { label: false }],
  ['a mark with a number of its own is hidden', { no: 3, stock: 0, sku: 'A' }, true, {}],
  ['an exhibitor that the picture names stays visible', booth({ is_company_logo: 1, stock: 0 }), false, {}],
])('%s', (_name, mark, isChosen, look) => {
  const drawn = lookOf(mark, isChosen)
  expect(drawn).toMatchObject(look)
  if (!Object.keys(look).length) expect(drawn).toEqual({})
})

test('the upper of two booths is hit, and one pin stands on the last that is chosen or looked for', () => {
  const marks = [booth({ svg_id: 'a' }), booth({ svg_id: 'b' }), booth({ svg_id: '', ccords: circle })]
  expect(markAt(marks, { x: 20, y: 30 })).toBe(1)
  expect(markAt(marks, { x: 0, y: 0 })).toBe(-1)
  expect(pinOf(marks, 0, 'b')).toMatchObject({ x: 30, isChosen: false })
  expect(pinOf(marks, 2, 'b')).toMatchObject({ x: 50, isChosen: true })
  // Nothing is looked for.
  expect(pinOf(marks, -1, '')).toBeUndefined()
})

const frame = { width: 400, height: 800 }
const plan = { width: 800, height: 800 }
const here = { x: 100, y: 400 }

test('two fingers keep what lies under them, between the whole plan and three times its size', () => {
  const start = fitted(plan, frame)
  expect(start).toEqual({ scale: 0.5, x: 0, y: 200 })
  const closer = followed(start, { x: 10, y: 0 }, 2, here, plan, frame)
  expect(closer.scale).toBe(1)
  expect(pointOf(closer, here)).toEqual(pointOf(start, { x: 90, y: 400 }))
  expect(followed(closer, { x: 0, y: 0 }, 9, here, plan, frame).scale).toBe(3)
  expect(followed(closer, { x: 0, y: 0 }, 0.1, here, plan, frame).scale).toBe(0.5)
})

test('a plan stays in sight, and a booth comes to its middle as far as that allows', () => {
  const start = fitted(plan, frame)
  expect(followed(start, { x: -5000, y: 5000 }, 1, here, plan, frame)).toMatchObject({ x: 30 - 400, y: 770 })
  const show = (outline: Outline, from = start) => shownAt(from, centreOf(outline)!, boxOf(outline)!, plan, frame)
  // Small booths enlarge the plan by no more than two and a half; a plan that is closer already stays so.
  expect(show(circle).scale).toBe(1.25)
  expect(show(circle, { scale: 2, x: 0, y: 0 })).toEqual({ scale: 2, x: 100, y: 300 })
  expect(show({ ...rect, w: 800, h: 800 } as Outline).scale).toBe(0.5)
})
