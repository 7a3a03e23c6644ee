/*
 * Builds solids that know their bounds and can draw themselves for a given view. The bounds serve
 * to sort solids, cast shadows and frame the model, while drawing waits until the view is known.
 * Flat faces share one helper that shades them by their direction to the lamp, and art is laid
 * onto them by a matrix. Gradients are written in place as `url(down ...)` or `url(ball ...)`, so
 * the result has to pass through `picture` before a browser can show it.
 */
import { inTurn, round, tone } from '../svg'
import { add, along, brightness, dot, each, frameOf, otherAxes, polygon, unit } from './space'
import type { Axis, Point, Solid, Spot, View } from './space'

/**
 * The corners must go round the side in order, as they are joined just as they come. The height
 * that decides between plain colour and gradient is measured in model units, before any scaling.
 */
function side(corners: Point[], normal: Point, colour: string, view: View) {
  const light = brightness(normal, view)
  const spots = corners.map(view.flat)
  const { top, bottom } = frameOf(spots)
  // On a small side nobody sees the gradient.
  const fill =
    bottom - top < 56 ? tone(colour, light) : `url(down ${tone(colour, light + 0.05)} ${tone(colour, light - 0.07)})`
  return `<path d="${polygon(spots)}" fill="${fill}"/>`
}

/** Flat art for the sides of a box, drawn in the box's own units from a side's top left corner. */
interface Art {
  front?: string
  /** Whichever of the two short sides is seen. */
  side?: string
  top?: string
}

export function box(low: Point, size: Point, colour: string, art: Art = {}): Solid {
  const high = add(low, size)
  return {
    low,
    high,
    draw(view) {
      // The corner nearest the viewer, from which the seen sides are built. Where the eye's part
      // is 0 it falls to low, which does no harm because that side is filtered out below.
      const near = each((axis) => (view.eye[axis] > 0 ? high[axis] : low[axis]))
      /** The corner next to the nearest one, or beyond. */
      const next = (...steps: Axis[]) =>
        each((axis) => (steps.includes(axis) ? low[axis] + high[axis] - near[axis] : near[axis]))
      // At most one side per axis faces the viewer, and those sides of a box never cover each
      // other, so their order is free. A side seen edge-on is left out.
      const sides = ([2, 1, 0] as Axis[])
        .filter((axis) => Math.abs(view.eye[axis]) > 0.02)
        .map((axis) => {
          const [a, b] = otherAxes(axis)
          const normal = along(axis, Math.sign(view.eye[axis]))
          const flatArt = [art.side, art.front, art.top][axis]
          return (
            side([near, next(a), next(a, b), next(b)], normal, colour, view) +
            (flatArt ? onSide(axis, flatArt, low, high, view) : '')
          )
        })
      // Thin boxes get no light edges, as the lines would cover too much of them.
      if (Math.min(...size) < 11) return sides.join('')
      const [x, y, z] = ([0, 1, 2] as Axis[]).map((axis) => view.flat(next(axis)).map(round))
      const corner = view.flat(near).map(round)
      return `${sides.join('')}<path class="e" d="M${x}L${corner}L${y}M${corner}L${z}"/>`
    },
  }
}

function onSide(axis: Axis, art: string, low: Point, high: Point, view: View) {
  const fromRight = view.eye[0] > 0
  // The top left corner of the side as the viewer sees it. A right side starts at its front edge
  // and a left side at its back edge, so art reads from left to right on both.
  const corner: Point = [
    axis === 0 && fromRight ? high[0] : low[0],
    axis === 1 || (axis === 0 && fromRight) ? low[1] : high[1],
    high[2],
  ]
  const rightwards = axis === 0 ? along(1, fromRight ? 1 : -1) : along(0)
  const downwards = axis === 2 ? along(1, -1) : along(2, -1)
  // The two steps are multiplied by the art's coordinates, so they keep three decimals: an error
  // of 0.05 would grow to 12.5 across a width of 250, one of 0.0005 only to 0.125.
  const steps = [...view.flat(rightwards), ...view.flat(downwards)].map((part) => Math.round(part * 1000) / 1000)
  return `<g transform="matrix(${steps} ${view.flat(corner).map(round)})">${art}</g>`
}

/** A flat outline drawn out along an axis; its corners are pairs in the two other axes, counter-clockwise. */
export function bar(outline: number[], axis: Axis, from: number, to: number, colour: string): Solid {
  // The lower of the two other axes takes the first number of each pair, so for axis 1 a pair
  // means x and z.
  const [first] = otherAxes(axis)
  const corners = outline.flatMap((across, i): Spot[] => (i % 2 ? [] : [[across, outline[i + 1]!]]))
  const at = ([across, upwards]: Spot, depth: number) =>
    each((part) => (part === axis ? depth : part === first ? across : upwards))
  const reach = (pick: (...values: number[]) => number) =>
    at([pick(...corners.map(([across]) => across)), pick(...corners.map(([, upwards]) => upwards))], pick(from, to))
  return {
    low: reach(Math.min),
    high: reach(Math.max),
    draw(view) {
      const walls = corners
        .map((start, i) => {
          const end = inTurn(corners, i + 1)
          // Points outwards only if the outline runs counter-clockwise: the lower edge from 0,0 to
          // 10,0 gives 0,-10, which is downwards. A clockwise outline would show its far walls
          // instead.
          const normal = unit(at([end[1] - start[1], start[0] - end[0]], 0))
          // Twice the middle of the wall measured towards the viewer. Sorting by it paints far
          // walls first, which matters where an outline bends inwards.
          return { start, end, normal, nearness: dot(add(at(start, 0), at(end, 0)), view.eye) }
        })
        .filter(({ normal }) => dot(normal, view.eye) > 0.01)
        .sort((one, other) => one.nearness - other.nearness)
        .map(({ start, end, normal }) =>
          side([at(start, from), at(end, from), at(end, to), at(start, to)], normal, colour, view),
        )
      const towards = view.eye[axis]
      if (Math.abs(towards) < 0.02) return walls.join('')
      // `from` has to be the smaller value, because a viewer on the positive side is shown the end
      // at `to`.
      const end = corners.map((corner) => at(corner, towards > 0 ? to : from))
      return walls.join('') + side(end, along(axis, Math.sign(towards)), colour, view)
    },
  }
}

/** Flat art that stands upright and faces the front. */
export function upright(low: Point, width: number, height: number, art: string): Solid {
  const high = add(low, [width, 1, height])
  return { low, high, draw: (view) => onSide(1, art, low, high, view) }
}

/** A cable, a wire or a strand: straight between two points, a curve through four. */
export function cable(width: number, colour: string, ...points: Point[]): Solid {
  // A curve never leaves the box around its four points, so the bounds hold for it too. They
  // follow the middle line and leave out the width.
  const reach = (pick: (...values: number[]) => number) => each((axis) => pick(...points.map((point) => point[axis])))
  return {
    low: reach(Math.min),
    high: reach(Math.max),
    draw(view) {
      const [start, ...rest] = points.map((point) => view.flat(point).map(round))
      const line = `M${start}${rest.length > 2 ? 'C' : 'L'}${rest.join(' ')}`
      const stroke = (wide: number, paint: string) =>
        `<path d="${line}" fill="none" stroke="${paint}" stroke-width="${round(wide)}" stroke-linecap="round"/>`
      // The dark stroke goes first and the lighter one at half its width on top, which makes the
      // cable look round.
      return stroke(width, tone(colour, -0.25)) + stroke(width / 2, tone(colour, 0.2))
    },
  }
}

export function ball(centre: Point, radius: number, colour: string): Solid {
  // Made once, since the gradient does not depend on the view. The radius needs no change either:
  // seen from far away, a ball is a circle of the same size from all sides.
  const fill = `url(ball ${tone(colour, 0.5)} ${colour}@45 ${tone(colour, -0.35)})`
  return {
    low: each((axis) => centre[axis] - radius),
    high: each((axis) => centre[axis] + radius),
    draw(view) {
      const [x, y] = view.flat(centre).map(round)
      return `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`
    },
  }
}
