import { useTimer } from './timer'

const HOLD_TIME = 500
/** A finger that moves farther, in px, scrolls. */
const SLIP = 10

/** Listeners for `v-on` that tell when a finger rests on an element, which can still be scrolled. */
export function useLongPress(pressed: () => void) {
  const { start, stop } = useTimer()
  let from = { x: 0, y: 0 }

  return {
    pointerdown({ clientX, clientY }: PointerEvent) {
      from = { x: clientX, y: clientY }
      start(pressed, HOLD_TIME)
    },
    pointermove({ clientX, clientY }: PointerEvent) {
      if (Math.hypot(clientX - from.x, clientY - from.y) > SLIP) stop()
    },
    pointerup: stop,
    pointercancel: stop,
    // The browser's own menu for pictures.
    contextmenu: (event: Event) => event.preventDefault(),
  }
}
