import { nextTick, onBeforeUnmount, ref } from 'vue'
import { nextTask } from '@/platform/task'

/** So many cards or rows are drawn together at most: those that can be seen first. */
const FIRST = 4
/** In ms. What takes longer in one task has the finger wait; some rows cost as much as ten others. */
const SPAN = 16

let together = 0
let since = 0
const waiting = new Set<() => void>()

async function drawOthers() {
  let begun = performance.now()
  for (const draw of waiting) {
    draw()
    await nextTick()
    if (performance.now() - begun < SPAN) continue
    await nextTask()
    begun = performance.now()
  }
}

/** Whether it is this card's turn to be drawn. Of cards that come together, only the first are drawn at once. */
export function useTurn() {
  if (!together) {
    since = performance.now()
    queueMicrotask(() => (together = 0))
  }
  together += 1
  const isDrawn = ref(together <= FIRST && performance.now() - since < SPAN)
  if (isDrawn.value) return isDrawn

  const draw = () => {
    waiting.delete(draw)
    isDrawn.value = true
  }
  // Once the first can be seen.
  if (!waiting.size) requestAnimationFrame(() => void nextTask().then(drawOthers))
  waiting.add(draw)
  onBeforeUnmount(() => waiting.delete(draw))
  return isDrawn
}
