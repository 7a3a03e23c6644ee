import { computed, onBeforeUnmount, watch, type Ref } from 'vue'
import { isAsking } from '../messages'
import { isOnTop, usePage } from './lifecycle'
import { lastTapped } from './taps'

/** In ms. By then a page has slid in, and a sheet has come up. */
const ARRIVAL = 300

/** On its way back to one of these the focus would bring up the keyboard. */
const FIELDS = 'input:not([type=checkbox], [type=radio]), textarea, [contenteditable]'

/** Where a page is read from: its title, or else the chosen tab, or the way back. */
const PAGE_STARTS = ['h1:not(:empty), [role=dialog]', '.tab-bar [aria-selected=true]', 'button']
const SHEET_STARTS = ['h2:not(:empty)', 'button']

function startOf(layer: HTMLElement) {
  // Its name is read out.
  if (layer.ariaLabel) return layer
  const starts = layer.role ? SHEET_STARTS : PAGE_STARTS
  return starts.map((start) => layer.querySelector<HTMLElement>(start)).find(Boolean)
}

function give(element: HTMLElement) {
  // Only controls take it by themselves.
  if (element.tabIndex < 0) element.tabIndex = -1
  // Some browsers would draw a ring around it, though a finger has led here.
  element.dataset.led = ''
  element.addEventListener('blur', () => delete element.dataset.led, { once: true })
  element.focus({ preventScroll: true })
}

/**
 * Who can't see the screen is where the focus is. So that goes to whatever comes on top: the title of a page, a sheet, a
 * dialog. Once that has gone, it comes back to the control that led there.
 */
export function useFocus(layer: () => HTMLElement | null, top: () => unknown) {
  let left: HTMLElement | undefined
  let arriving: ReturnType<typeof setTimeout> | undefined

  function arrive() {
    const element = layer()
    const focused = document.activeElement
    if (!element || (element.contains(focused) && !focused?.closest('[inert]'))) return
    const target = left?.isConnected ? left : startOf(element)
    if (target) give(target)
  }

  watch(
    top,
    (isTop) => {
      clearTimeout(arriving)
      if (isTop) arriving = setTimeout(arrive, ARRIVAL)
      else {
        const tapped = lastTapped()
        left = tapped && layer()?.contains(tapped) && !tapped.matches(FIELDS) ? tapped : undefined
      }
    },
    { immediate: true },
  )
  onBeforeUnmount(() => clearTimeout(arriving))
}

/** The same for a sheet, which hides all of the page below it. Tells whether nothing lies over the sheet. */
export function useSheetFocus(panel: Readonly<Ref<HTMLElement | null>>, isOpen: () => boolean) {
  const page = usePage()
  const { look } = page
  const self = Symbol('sheet')
  const leave = () => {
    look.sheets = look.sheets.filter((sheet) => sheet !== self)
  }
  watch(isOpen, (open) => (open ? (look.sheets = [...look.sheets, self]) : leave()), { immediate: true })
  onBeforeUnmount(leave)

  const isFront = computed(() => look.sheets.at(-1) === self && !isAsking())
  useFocus(
    () => panel.value,
    () => isFront.value && isOnTop(page),
  )
  return isFront
}
