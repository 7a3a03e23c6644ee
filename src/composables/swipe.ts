/** Listeners for `v-on` that keep a touch from the page and tell how far it went, in whole px. */
export function useSwipe(ended: (across: number, down: number, event: TouchEvent) => void) {
  let start = { clientX: 0, clientY: 0 }
  return {
    touchstart(event: TouchEvent) {
      event.stopPropagation()
      start = event.changedTouches[0]!
    },
    touchend(event: TouchEvent) {
      event.stopPropagation()
      const { clientX, clientY } = event.changedTouches[0]!
      ended(Math.round(clientX - start.clientX), Math.round(clientY - start.clientY), event)
    },
  }
}
