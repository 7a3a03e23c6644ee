import { onBeforeUnmount } from 'vue'
import type { Point } from '@/utils/zoom'

/** Points are measured in px from the middle of the element. */
export interface Gestures {
  /** One finger moved, or two moved and changed their distance by a factor around a point. */
  move(by: Point, factor: number, around: Point, fingers: number): void
  /** All fingers are up again; the speed is in px per ms. */
  end(speed: Point): void
  tap?(at: Point): void
  doubleTap?(at: Point): void
  longPress?(): void
}

/** So far a finger may slip and still tap, in px. */
const SLIP = 8
const DOUBLE_TAP = 250
const LONG_PRESS = 500
/** The speed of a finger is that of its last moments, in ms. */
const MOMENT = 80
const WHEEL_STEP = 400
const STILL: Point = { x: 0, y: 0 }

const minus = (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y })

/** Handlers for `v-on` that follow fingers, a mouse and its wheel. The element needs `touch-action: none`. */
export function useGestures(gestures: Gestures) {
  const fingers = new Map<number, Point>()
  let start = STILL
  /** A touch may still become anything, or it moves, or it was a long press, after which it means nothing more. */
  let phase: 'down' | 'moving' | 'spent' = 'down'
  /** Where the single finger has been lately. */
  let trail: { time: number; point: Point }[] = []
  let pressing: ReturnType<typeof setTimeout> | undefined
  let tapping: ReturnType<typeof setTimeout> | undefined

  const pointOf = (event: MouseEvent): Point => {
    const box = (event.currentTarget as HTMLElement).getBoundingClientRect()
    return { x: event.clientX - box.left - box.width / 2, y: event.clientY - box.top - box.height / 2 }
  }
  const measure = () => {
    const [a = STILL, b] = fingers.values()
    if (!b) return { middle: a, spread: 1 }
    return { middle: { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 }, spread: Math.hypot(a.x - b.x, a.y - b.y) || 1 }
  }

  function pointerdown(event: PointerEvent) {
    fingers.set(event.pointerId, pointOf(event))
    clearTimeout(pressing)
    trail = []
    if (fingers.size > 1) {
      phase = 'moving'
      return
    }
    phase = 'down'
    start = pointOf(event)
    if (!gestures.longPress) return
    pressing = setTimeout(() => {
      phase = 'spent'
      gestures.longPress!()
    }, LONG_PRESS)
  }

  function pointermove(event: PointerEvent) {
    if (!fingers.has(event.pointerId) || phase === 'spent') return
    const point = pointOf(event)
    if (phase === 'down') {
      const slipped = minus(point, start)
      if (Math.hypot(slipped.x, slipped.y) < SLIP) return
      clearTimeout(pressing)
      phase = 'moving'
      // Fingers are held by the element that they touched; a mouse has to be.
      if (event.pointerType === 'mouse') (event.currentTarget as HTMLElement).setPointerCapture(event.pointerId)
    }
    const before = measure()
    fingers.set(event.pointerId, point)
    const after = measure()
    trail = fingers.size > 1 ? [] : [...lately(event), { time: event.timeStamp, point }]
    gestures.move(minus(after.middle, before.middle), after.spread / before.spread, after.middle, fingers.size)
  }

  const lately = ({ timeStamp }: Event) => trail.filter(({ time }) => timeStamp - time < MOMENT)

  function speedAt(event: Event): Point {
    const [first, ...rest] = lately(event)
    const last = rest.at(-1)
    if (!first || !last || last.time === first.time) return STILL
    const way = minus(last.point, first.point)
    return { x: way.x / (last.time - first.time), y: way.y / (last.time - first.time) }
  }

  function lift(event: PointerEvent) {
    if (!fingers.delete(event.pointerId) || fingers.size) return
    clearTimeout(pressing)
    if (phase === 'moving') gestures.end(speedAt(event))
  }

  /** The browser would take the end of a long press for a tap on what has opened under the finger. */
  function touchend(event: TouchEvent) {
    if (phase === 'spent') event.preventDefault()
  }

  /** A tap is the browser's click, the last that comes of it: what opens then isn't hit by it. */
  function click() {
    if (phase !== 'down') return
    const at = start
    if (!gestures.doubleTap) return gestures.tap?.(at)
    clearTimeout(tapping)
    if (tapping) {
      tapping = undefined
      return gestures.doubleTap(at)
    }
    tapping = setTimeout(() => {
      tapping = undefined
      gestures.tap?.(at)
    }, DOUBLE_TAP)
  }

  function wheel(event: WheelEvent) {
    event.preventDefault()
    gestures.move(STILL, Math.exp(-event.deltaY / WHEEL_STEP), pointOf(event), 2)
    gestures.end(STILL)
  }

  onBeforeUnmount(() => {
    clearTimeout(pressing)
    clearTimeout(tapping)
  })

  return { pointerdown, pointermove, pointerup: lift, pointercancel: lift, touchend, click, wheel }
}
