import { nextTick, onBeforeUnmount, ref } from 'vue'
import { nextTask } from '@/platform/task'

/** So many cards or rows are drawn together at most: those that can be seen first. */
const FIRST = 6
/** In ms. What takes longer in one task has the finger wait; some rows cost as much as ten others. */
const SPAN = 16

let together = 0
let since = 0
let first = 0
/** With their places. */
const waiting = new Map<() => void, number>()

async function drawOthers() {
  let begun = performance.now()
  while (waiting.size) {
    for (const [draw] of [...waiting].sort(([, place], [, other]) => place - other)) {
      // It may have gone meanwhile.
      if (!waiting.has(draw)) continue
      draw()
      await nextTick()
      if (performance.now() - begun < SPAN) continue
      await nextTask()
      begun = performance.now()
    }
  }
}

/**
 * Whether it is this card's turn to be drawn. Of cards that come together, only the first are drawn at once. Those in
 * columns tell their place in the list, as one column is made after the other.
 */
export function useTurn(place = first + together) {
  if (!together) {
    since = performance.now()
    first = place
    queueMicrotask(() => (together = 0))
  }
  together += 1
  const isDrawn = ref(place - first < FIRST && performance.now() - since < SPAN)
  if (isDrawn.value) return isDrawn

  const draw = () => {
    waiting.delete(draw)
    isDrawn.value = true
  }
  // Once the first can be seen.
  if (!waiting.size) requestAnimationFrame(() => void nextTask().then(drawOthers))
  waiting.set(draw, place)
  onBeforeUnmount(() => waiting.delete(draw))
  return isDrawn
}
