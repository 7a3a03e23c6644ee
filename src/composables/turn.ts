import { onBeforeUnmount, ref } from 'vue'

/** As many as a screen holds of the cards or rows that long lists are made of. */
const SCREENFUL = 8
/** By then the first screen has been drawn. */
const PAUSE = 30

let together = 0
const waiting = new Set<() => void>()

function drawNext() {
  for (const draw of [...waiting].slice(0, SCREENFUL)) draw()
  if (waiting.size) setTimeout(drawNext)
}

/**
 * Whether it is this card's turn to be drawn. Of cards that come together, those beyond the first screenful have only
 * their places until that stands.
 */
export function useTurn() {
  if (!together) queueMicrotask(() => (together = 0))
  together += 1
  const isDrawn = ref(together <= SCREENFUL)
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
