/*
 * Turns a list of solids and a view into SVG text. The solids are first put into painting order,
 * because later shapes cover earlier ones, and then drawn one by one. A shadow on the floor and a
 * frame around their flattened corners are worked out beside them. The frame is in the model's own
 * units until the last step scales and moves everything into a rectangle of the picture.
 */
import { round } from '../svg'
import { add, each, frameOf, polygon } from './space'
import type { Axis, Point, Solid, Spot, View } from './space'

/**
 * Bit 0 of the index picks low or high on x, bit 1 on y and bit 2 on z: 5 is binary 101, so it
 * gives high x, low y, high z.
 */
const corners = ({ low, high }: Solid) =>
  Array.from({ length: 8 }, (_, i) => each((axis) => ((i >> axis) & 1 ? high : low)[axis]))

const axes: Axis[] = [0, 1, 2]

/**
 * The solids must share more than 0.01 on all three axes, so boxes that merely rest against each
 * other do not count.
 */
const touch = (a: Solid, b: Solid) =>
  axes.every((axis) => a.low[axis] < b.high[axis] - 0.01 && b.low[axis] < a.high[axis] - 0.01)

/** Whether one solid stands before another: a plane between them tells, unless a second one tells the opposite. */
function before(front: Solid, back: Solid, view: View) {
  // An axis at right angles to the view has no say. With the eye's y below 0, a front at y 0 to 10
  // and a back at 20 to 30 give 1, since 20 >= 10; ranges that overlap give 0.
  const sides = axes
    .filter((axis) => Math.abs(view.eye[axis]) > 0.01)
    .map((axis) => {
      const [near, far] = view.eye[axis] > 0 ? [front, back] : [back, front]
      if (near.low[axis] >= far.high[axis] - 0.01) return 1
      return near.high[axis] <= far.low[axis] + 0.01 ? -1 : 0
    })
  return sides.includes(1) && !sides.includes(-1)
}

/** From the back to the front; solids that reach into each other keep their order. */
function sorted(solids: Solid[], view: View) {
  const placed = solids.map((solid, place) => ({ solid, place, frame: frameOf(corners(solid).map(view.flat)) }))
  type Placed = (typeof placed)[number]
  const overlap = ({ frame: a }: Placed, { frame: b }: Placed) =>
    a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom
  const order = new Set<Solid>()
  const visited = new Set<Placed>()
  // Goes depth first: what belongs behind a solid is added before it. Marking the solid on entry
  // ends the recursion when solids lie behind each other in a ring.
  const visit = (one: Placed) => {
    if (visited.has(one)) return
    visited.add(one)
    for (const other of placed) {
      if (other === one || !overlap(one, other)) continue
      const isEarlier = other.place < one.place && touch(other.solid, one.solid)
      if (isEarlier || before(one.solid, other.solid, view)) visit(other)
    }
    order.add(one.solid)
  }
  for (const one of placed) visit(one)
  return [...order]
}

function hull(spots: Spot[]) {
  const half = (chain: Spot[], spot: Spot) => {
    const turnsBack = (a: Spot, b: Spot) => (b[0] - a[0]) * (spot[1] - a[1]) <= (b[1] - a[1]) * (spot[0] - a[0])
    while (chain.length > 1 && turnsBack(chain.at(-2)!, chain.at(-1)!)) chain.pop()
    return [...chain, spot]
  }
  const ordered = [...spots].sort((a, b) => a[0] - b[0] || a[1] - b[1])
  // Each way drops its last spot, because the other way begins with it.
  return [ordered, [...ordered].reverse()].flatMap((way) => way.reduce(half, []).slice(0, -1))
}

/** What the solids keep from the floor, thrown to the right and back. */
function shadow(solids: Solid[], view: View) {
  const floor = Math.min(...solids.map(({ low }) => low[2]))
  const slide = each((axis) => (axis === 2 ? 0 : 0.32 * view.right[axis] - 0.18 * view.eye[axis]))
  const area = ({ low, high }: Solid) => (high[0] - low[0]) * (high[1] - low[1])
  // Small footprints cast no shadow: beside a slab of 560 by 250 the limit is 140000 * 0.06 =
  // 8400.
  const smallest = Math.max(...solids.map(area)) * 0.06
  const fall = ([x, y, z]: Point) => view.flat(add([x, y, floor], slide, Math.min(z - floor, 260)))
  const shapes = solids
    .filter((solid) => area(solid) > smallest)
    .map((solid) => polygon(hull(corners(solid).map(fall))))
  return `<path d="${shapes.join('')}" fill="#1b2547" opacity=".3" filter="url(#soft)"/>`
}

export function model(solids: Solid[], view: View) {
  return {
    body: `<g stroke-linejoin="round">${sorted(solids, view)
      .map((solid) => solid.draw(view))
      .join('')}</g>`,
    shadow: shadow(solids, view),
    frame: frameOf(solids.flatMap((solid) => corners(solid).map(view.flat))),
  }
}

export type Model = ReturnType<typeof model>

/** How a model has to be scaled and moved to fill a rectangle, with its feet on the lower edge. */
export function fit({ frame }: Model, x: number, y: number, width: number, height: number) {
  // The tighter direction decides: a frame 200 wide and 100 high in a rectangle of 400 by 300 gets
  // min(2, 3) = 2, and the spare height stays above it.
  const scale = Math.min(width / (frame.right - frame.left), height / (frame.bottom - frame.top))
  const left = x + width / 2 - ((frame.left + frame.right) / 2) * scale
  return { scale: Math.round(scale * 1000) / 1000, x: round(left), y: round(y + height - frame.bottom * scale) }
}

export function stand(shown: Model, x: number, y: number, width: number, height: number) {
  const place = fit(shown, x, y, width, height)
  return `<g transform="translate(${place.x} ${place.y})scale(${place.scale})">${shown.shadow}${shown.body}</g>`
}
