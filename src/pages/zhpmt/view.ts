import type { Point, Size, View } from '@/utils/zoom'

/** This plan is as wide as its frame at first, and grows from its own top left corner. */
export function fitted(plan: Size, frame: Size): View {
  const scale = frame.width / plan.width
  return { scale, x: 0, y: (frame.height - plan.height * scale) / 2 }
}

/** How far the plan may be moved on one side: so that a hundredth of the frame still shows it. */
const reach = (frame: number, shown: number) => Math.abs((frame + shown) / 2 - frame / 100)

const held = (offset: number, most: number) => (Math.abs(offset) > most ? Math.sign(offset) * most : offset)

export function pinched(view: View, factor: number, plan: Size, frame: Size): View {
  const least = fitted(plan, frame).scale
  const scale = view.scale * factor
  if (scale <= least) return { ...view, scale: least }
  return {
    scale,
    x: held(view.x, reach(frame.width, plan.width * scale)),
    y: held(view.y, reach(frame.height, plan.height * scale)),
  }
}

/** Each side moves by itself, as far as it may. */
export function panned(view: View, by: Point, plan: Size, frame: Size): View {
  const moved = (offset: number, step: number, frame: number, shown: number) =>
    Math.abs(offset + step - (frame - shown) / 2) < reach(frame, shown) ? offset + step : offset
  return {
    scale: view.scale,
    x: moved(view.x, by.x, frame.width, plan.width * view.scale),
    y: moved(view.y, by.y, frame.height, plan.height * view.scale),
  }
}
