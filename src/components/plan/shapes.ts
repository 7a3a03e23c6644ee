import type { Outline } from '@/api/records/exhibition'
import type { Point } from '@/utils/zoom'
import type { Spot } from './view'

export interface Box extends Point {
  w: number
  h: number
}

/** The smallest upright box around an outline; undefined for one that encloses nothing known. */
export function boxOf(outline: Outline | undefined): Box | undefined {
  if (outline?.type === 'rect') return outline
  if (outline?.type === 'circle') {
    const { cx, cy, r } = outline
    return { x: cx - r, y: cy - r, w: 2 * r, h: 2 * r }
  }
  if (outline?.type !== 'polygon' || !outline.points?.length) return undefined
  const xs = outline.points.map(({ x }) => x)
  const ys = outline.points.map(({ y }) => y)
  const [x, y] = [Math.min(...xs), Math.min(...ys)]
  return { x, y, w: Math.max(...xs) - x, h: Math.max(...ys) - y }
}

/** The centre of mass; that of the box for a polygon without any area. */
export function centreOf(outline: Outline | undefined): Point | undefined {
  const box = boxOf(outline)
  if (!box) return undefined
  const middle = { x: box.x + box.w / 2, y: box.y + box.h / 2 }
  if (outline!.type !== 'polygon') return middle
  let [area, x, y] = [0, 0, 0]
  const { points } = outline!
  points.forEach((point, place) => {
    const next = points[(place + 1) % points.length]!
    const cross = point.x * next.y - next.x * point.y
    area += cross / 2
    x += (point.x + next.x) * cross
    y += (point.y + next.y) * cross
  })
  return area ? { x: x / (6 * area), y: y / (6 * area) } : middle
}

/** What has to be in sight for the outline to be. */
export function spotOf(outline: Outline | undefined): Spot | undefined {
  const [box, centre] = [boxOf(outline), centreOf(outline)]
  return box && centre && { ...centre, w: box.w, h: box.h }
}

/** Whether a point lies in an outline; edges count, save those of a polygon. */
export function holds(outline: Outline | undefined, { x, y }: Point): boolean {
  if (outline?.type === 'rect') {
    return x >= outline.x && x <= outline.x + outline.w && y >= outline.y && y <= outline.y + outline.h
  }
  if (outline?.type === 'circle') return Math.hypot(x - outline.cx, y - outline.cy) <= outline.r
  if (outline?.type !== 'polygon') return false
  // A ray to the right leaves it an odd number of times.
  const { points = [] } = outline
  return points.reduce((inside, a, place) => {
    const b = points[(place + 1) % points.length]!
    const crosses = a.y > y !== b.y > y && x < ((b.x - a.x) * (y - a.y)) / (b.y - a.y) + a.x
    return crosses ? !inside : inside
  }, false)
}
