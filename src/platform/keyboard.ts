/** How much of the window the soft keyboard covers, in px; 0 where the window itself makes room for it. */
function coveredHeight() {
  const { visualViewport: seen } = window
  // While the user zooms in, the seen part is smaller without any keyboard.
  if (!seen || seen.scale > 1.01) return 0
  return Math.max(0, Math.round(window.innerHeight - seen.height - seen.offsetTop))
}

/** Keeps that height in `--keyboard`, by which styles lift what has to stay above the keyboard. */
export function followKeyboard() {
  const { visualViewport: seen } = window
  const tell = () => document.documentElement.style.setProperty('--keyboard', `${coveredHeight()}px`)
  seen?.addEventListener('resize', tell)
  seen?.addEventListener('scroll', tell)
  return () => {
    seen?.removeEventListener('resize', tell)
    seen?.removeEventListener('scroll', tell)
  }
}

const WRITING = 229
/** Whether the key only ends a word that is put together from letters, as Chinese is. Safari tells that by its code alone. */
export const endsWord = ({ isComposing, keyCode }: KeyboardEvent) => isComposing || keyCode === WRITING
