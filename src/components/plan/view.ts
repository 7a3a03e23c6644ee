import { clamp, zoomAround, type Point, type Size, type View } from '@/utils/zoom'
import type { Box } from './shapes'

/** A plan is placed by its top left corner, in px from that of its frame. */

const MOST = 3
/** So many px of the plan stay in sight. */
const EDGE = 30
/** How much of the frame a booth fills at most when it is shown, and how far that may enlarge the plan. */
const SHARE = 0.4
const CLOSER = 2.5

/** The whole plan in the middle of the frame. */
export function fitted(plan: Size, frame: Size): View {
  const scale = Math.min(frame.width / plan.width, frame.height / plan.height)
  return { scale, x: (frame.width - plan.width * scale) / 2, y: (frame.height - plan.height * scale) / 2 }
}

const limited = ({ scale, x, y }: View, plan: Size, frame: Size): View => ({
  scale,
  x: Math.max(Math.min(x, frame.width - EDGE), EDGE - plan.width * scale),
  y: Math.max(Math.min(y, frame.height - EDGE), EDGE - plan.height * scale),
})

/** Follows fingers that have moved, and changed their distance by a factor around a point. */
export function followed(view: View, by: Point, factor: number, around: Point, plan: Size, frame: Size): View {
  const from = { x: around.x - by.x, y: around.y - by.y }
  const scale = factor === 1 ? view.scale : clamp(view.scale * factor, fitted(plan, frame).scale, MOST)
  const zoomed = zoomAround(view, from, scale)
  return limited({ scale, x: zoomed.x + by.x, y: zoomed.y + by.y }, plan, frame)
}

/** Brings a booth to the middle, closer if it is small, and never further away. */
export function shownAt(view: View, centre: Point, { w, h }: Box, plan: Size, frame: Size): View {
  const fit = fitted(plan, frame).scale
  const wanted = Math.min((SHARE * frame.width) / w, (SHARE * frame.height) / h, CLOSER * fit)
  const scale = Math.max(view.scale, wanted, fit)
  const x = frame.width / 2 - centre.x * scale
  return limited({ scale, x, y: frame.height / 2 - centre.y * scale }, plan, frame)
}

export const pointOf = (view: View, { x, y }: Point): Point => ({
  x: (x - view.x) / view.scale,
  y: (y - view.y) / view.scale,
})
