import { onBeforeUnmount, ref } from 'vue'

/** So many cards or rows are drawn in one task; with more of them the finger would have to wait. */
const SHARE = 4
/** By then the first of them can be seen. */
const PAUSE = 30

let together = 0
const waiting = new Set<() => void>()

function drawNext() {
  for (const draw of [...waiting].slice(0, SHARE)) draw()
  if (waiting.size) setTimeout(drawNext)
}

/** Whether it is this card's turn to be drawn. Of cards that come together, only the first are drawn at once. */
export function useTurn() {
  if (!together) queueMicrotask(() => (together = 0))
  together += 1
  const isDrawn = ref(together <= SHARE)
  if (isDrawn.value) return isDrawn

  const draw = () => {
    waiting.delete(draw)
    isDrawn.value = true
  }
  if (!waiting.size) setTimeout(drawNext, PAUSE)
  waiting.add(draw)
  onBeforeUnmount(() => waiting.delete(draw))
  return isDrawn
}
