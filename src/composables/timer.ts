import { onBeforeUnmount } from 'vue'

/** One timer at a time, which ends with its component. */
export function useTimer() {
  let timer: ReturnType<typeof setTimeout> | undefined
  let isOver = false
  const stop = () => clearTimeout(timer)
  onBeforeUnmount(() => {
    isOver = true
    stop()
  })

  return {
    start(due: () => void, delay: number) {
      stop()
      // An element that has gone may still be told that it was scrolled or let go.
      if (!isOver) timer = setTimeout(due, delay)
    },
    stop,
  }
}
