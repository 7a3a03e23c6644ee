import { clamp, keepInside, zoomAround, type Point, type Size, type View } from '@/utils/zoom'

/** A plan is placed by its middle, in px from that of its frame. */

/** What is brought into sight: its middle and its size, in px of the plan. */
export interface Spot extends Point {
  w: number
  h: number
}

/** How much of the frame a booth fills at most when it is shown, and how far that may enlarge the plan. */
const SHARE = 0.4
const CLOSER = 2.5
/** Under the fingers the plan may be so much smaller than it comes to rest. */
const GIVE = 0.6

/** Follows fingers that have moved, and changed their distance by a factor around a point. */
export function followed(view: View, by: Point, factor: number, around: Point, least: number, most: number): View {
  const scale = factor === 1 ? view.scale : clamp(view.scale * factor, least * GIVE, most)
  const { x, y } = zoomAround(view, { x: around.x - by.x, y: around.y - by.y }, scale)
  return { scale, x: x + by.x, y: y + by.y }
}

/** The nearest view to rest in: at least whole, and without a gap where the plan could fill it. */
export const settled = (view: View, plan: Size, frame: Size, least: number): View =>
  keepInside({ ...view, scale: Math.max(view.scale, least) }, plan, frame)

/** Brings a spot as near to the middle as the plan allows, closer if it is small, and never further away. */
export function shownAt(view: View, { x, y, w, h }: Spot, plan: Size, frame: Size, least: number): View {
  const wanted = Math.min((SHARE * frame.width) / w, (SHARE * frame.height) / h, CLOSER * least)
  const scale = Math.max(view.scale, wanted)
  const centred = { scale, x: (plan.width / 2 - x) * scale, y: (plan.height / 2 - y) * scale }
  return settled(centred, plan, frame, least)
}

export const pointOf = (view: View, at: Point, plan: Size): Point => ({
  x: (at.x - view.x) / view.scale + plan.width / 2,
  y: (at.y - view.y) / view.scale + plan.height / 2,
})
export const placeOf = (view: View, { x, y }: Point, plan: Size): Point => ({
  x: view.x + (x - plan.width / 2) * view.scale,
  y: view.y + (y - plan.height / 2) * view.scale,
})
