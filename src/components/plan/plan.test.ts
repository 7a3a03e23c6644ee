/*
 * Checks the geometry of outlines, the looks and hits of marks, and the arithmetic of the plan's
 * view, with numbers small enough to follow by hand. Outlines lie in px of the plan from its
 * corner, whereas views and fingers are measured from the middle of the frame; pointOf leads from
 * the second to the first.
 */
import { expect, test } from 'vitest'
import type { Outline, PlanMark } from '@/api/records/exhibition'
import { lookOf, markAt, pinOf } from './marks'
import { centreOf, holds, spotOf } from './shapes'
import { followed, pointOf, settled, shownAt } from './view'

const rect: Outline = { type: 'rect', x: 10, y: 20, w: 40, h: 20 }
const circle: Outline = { type: 'circle', cx: 50, cy: 50, r: 10 }
const polygon = (...points: [number, number][]): Outline => ({
  type: 'polygon',
  points: points.map(([x, y]) => ({ x, y })),
})
const triangle = polygon([0, 0], [30, 0], [0, 30])

// The triangle's mass lies at the mean of its corners, (0 + 30 + 0) / 3 = 10, while its box would
// give 15. Drawn the other way round, the area and both sums change sign together, so the quotient
// stays. The line has no area and falls back to its box.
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

// The last polygon has a notch down to (15, 10). From (15, 20) a ray to the right crosses edges at
// x = 22.5 and x = 30, an even number, so the point is outside.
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
  // toMatchObject accepts anything for an empty look, so a mark that should get no look is
  // compared exactly.
  if (!Object.keys(look).length) expect(drawn).toEqual({})
})

test('the upper of two booths is hit, and one pin stands on the last that is chosen or looked for', () => {
  const marks = [booth({ svg_id: 'a' }), booth({ svg_id: 'b' }), booth({ svg_id: 'c', ccords: circle })]
  // The first two booths share one rectangle, and the later in the list wins.
  expect(markAt(marks, { x: 20, y: 30 })).toBe(marks[1])
  expect(markAt(marks, { x: 0, y: 0 })).toBeUndefined()
  expect(pinOf(marks, 'a', 'b')).toMatchObject({ x: 30, isChosen: false })
  expect(pinOf(marks, 'c', 'b')).toMatchObject({ x: 50, isChosen: true })
  // Nothing is looked for.
  expect(pinOf([...marks, booth({ svg_id: '' })], '', '')).toBeUndefined()
})

const frame = { width: 400, height: 800 }
const plan = { width: 800, height: 800 }
const whole = { scale: 0.5, x: 0, y: 0 }
const still = { x: 0, y: 0 }

test('two fingers keep what lies under them, up to the largest scale', () => {
  const here = { x: -100, y: 50 }
  const closer = followed(whole, { x: 10, y: 0 }, 2, here, 0.5, 3)
  expect(closer.scale).toBe(1)
  // The fingers came from (-110, 50) to (-100, 50); under both lies the plan's point (180, 500).
  expect(pointOf(closer, here, plan)).toEqual(pointOf(whole, { x: -110, y: 50 }, plan))
  expect(followed(closer, still, 9, here, 0.5, 3).scale).toBe(3)
})

test('a plan that was pushed or shrunk too far glides back', () => {
  // At scale 2 the plan is 1600 px wide, so x may go (1600 - 400) / 2 = 600 either way and y 400.
  // At 0.5 it is no larger than the frame, and both return to 0.
  const rest = (view: typeof whole) => settled(view, plan, frame, 0.5)
  expect(rest(followed(whole, still, 0.1, still, 0.5, 3))).toEqual(whole)
  expect(rest({ scale: 0.5, x: 5000, y: 5000 })).toEqual(whole)
  // As far as its edges.
  expect(rest({ scale: 2, x: -5000, y: 300 })).toEqual({ scale: 2, x: -600, y: 300 })
})

test('a booth comes to the middle as far as the plan allows', () => {
  // For a spot 20 px wide 0.4 * 400 / 20 = 8 is wanted, but 2.5 * 0.5 = 1.25 is the limit. The
  // circle at 50 would need x = 437.5 and stops at the edge, 300.
  const show = (outline: Outline, from = whole) => shownAt(from, spotOf(outline)!, plan, frame, 0.5)
  const middle: Outline = { type: 'circle', cx: 420, cy: 400, r: 10 }
  // A small one enlarges the plan by no more than two and a half; a plan that is closer already stays so.
  expect(show(middle)).toMatchObject({ scale: 1.25, x: -25 })
  expect(show(middle, { scale: 2, x: 0, y: 0 })).toMatchObject({ scale: 2, x: -40 })
  expect(show(circle)).toEqual({ scale: 1.25, x: 300, y: 100 })
  expect(show({ type: 'rect', x: 0, y: 0, w: 800, h: 800 }).scale).toBe(0.5)
})
