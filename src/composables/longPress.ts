import { onBeforeUnmount } from 'vue'

const HOLD_TIME = 500
/** A finger that moves farther, in px, scrolls. */
const SLIP = 10

/** Listeners for `v-on` that tell when a finger rests on the element. */
export function useLongPress(pressed: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let start = { x: 0, y: 0 }
  const end = () => clearTimeout(timer)
  onBeforeUnmount(end)

  return {
    pointerdown({ clientX, clientY, isPrimary }: PointerEvent) {
      end()
      start = { x: clientX, y: clientY }
      if (isPrimary) timer = setTimeout(pressed, HOLD_TIME)
    },
    pointermove({ clientX, clientY }: PointerEvent) {
      if (Math.hypot(clientX - start.x, clientY - start.y) > SLIP) end()
    },
    pointerup: end,
    pointercancel: end,
    // The browser's own menu for pictures.
    contextmenu: (event: Event) => event.preventDefault(),
  }
}
