/*
 * Keeps a stack of open overlays for each page, the uppermost last. Opening takes a scroll lock
 * and joins the stack; closing and unmounting undo both through `leave`.
 */
import { onBeforeUnmount, watch } from 'vue'
import { lockScroll, onBackPress, usePage } from '@/platform/pages/lifecycle'
import { unsettle } from '@/platform/pages/taps'

const openOverlays = new WeakMap<object, symbol[]>()

/** While something lies over the page, the page doesn't scroll, and the back key closes the uppermost first. */
export function useOverlay(isOpen: () => boolean, close: () => void) {
  const page = usePage()
  const self = Symbol('overlay')
  const others = () => (openOverlays.get(page) ?? []).filter((overlay) => overlay !== self)
  let release: (() => void) | undefined

  const leave = () => {
    // Also reached when the overlay starts closed or unmounts after closing: no lock is held then.
    if (!release) return
    unsettle()
    release()
    release = undefined
    openOverlays.set(page, others())
  }

  watch(
    isOpen,
    (open) => {
      if (!open) return leave()
      unsettle()
      release ??= lockScroll(page)
      openOverlays.set(page, [...others(), self])
    },
    { immediate: true },
  )
  onBeforeUnmount(leave)

  onBackPress(() => {
    // With [A, B] open, A returns false and B closes.
    if (openOverlays.get(page)?.at(-1) !== self) return false
    close()
    return true
  })
}
