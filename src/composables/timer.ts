import { onBeforeUnmount } from 'vue'

/** One timer at a time, which ends with its component. */
export function useTimer() {
  let timer: ReturnType<typeof setTimeout> | undefined
  const stop = () => clearTimeout(timer)
  onBeforeUnmount(stop)

  return {
    start(due: () => void, delay: number) {
      stop()
      timer = setTimeout(due, delay)
    },
    stop,
  }
}
