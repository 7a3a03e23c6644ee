import { isDrawn, rememberSoon, type OpenPage } from './stack'

/** Where something is scrolled to: by what lies in its middle, as all around that is drawn anew and may grow late. */
export interface Place {
  /** The way from the page's frame down to it, as its number among its siblings in each step. */
  path: number[]
  /** So many steps lead to what scrolls. */
  depth: number
  /** In px, below the upper edge of what scrolls. */
  top: number
}

/** In ms. What has not moved for so long has come to rest. */
const REST = 150
/** So long, in ms, a page that a restart has brought back waits for what it showed. */
const PATIENCE = 10_000
const TOUCHES = ['pointerdown', 'wheel', 'keydown'] as const

function pathTo(element: Element, frame: Element) {
  const path: number[] = []
  for (let at = element; at !== frame; at = at.parentElement!) path.unshift([...at.parentElement!.children].indexOf(at))
  return path
}

/** What lies nearest to the middle of a scroller and can be seen as a whole. */
function middleOf(scroller: Element) {
  const { top, height } = scroller.getBoundingClientRect()
  const middle = top + height / 2
  const distance = (part: Element) => {
    const { top, bottom, height } = part.getBoundingClientRect()
    return height ? Math.max(top - middle, middle - bottom, 0) : Infinity
  }
  let found = scroller
  while (found === scroller || found.getBoundingClientRect().height > height / 2) {
    const parts = [...found.children].map((part) => ({ part, away: distance(part) }))
    const nearest = parts
      .sort((one, other) => one.away - other.away)
      .find(({ part, away }) => {
        return away < height && getComputedStyle(part).position !== 'fixed'
      })
    if (!nearest) break
    found = nearest.part
  }
  return found
}

function placeIn(scroller: Element, frame: Element): Place {
  const part = middleOf(scroller)
  const top = part.getBoundingClientRect().top - scroller.getBoundingClientRect().top
  return { path: pathTo(part, frame), depth: pathTo(scroller, frame).length, top }
}

function scrollTo({ path, depth, top }: Place, frame: Element) {
  const down = (from: Element | undefined, steps: number[]) =>
    steps.reduce<Element | undefined>((at, step) => at?.children[step], from)
  const scroller = down(frame, path.slice(0, depth))
  const part = down(scroller, path.slice(depth))
  if (!scroller || !part) return
  const away = part.getBoundingClientRect().top - scroller.getBoundingClientRect().top - top
  if (Math.abs(away) >= 1) scroller.scrollTop += away
}

/** Keeps where a page is scrolled to, with everything in it that scrolls by itself, and leads there after a restart. */
export function usePlaces(page: OpenPage) {
  const moved = new Set<Element>()
  let resting: ReturnType<typeof setTimeout> | undefined

  function note() {
    clearTimeout(resting)
    const { frame } = page
    if (!frame || !moved.size) return
    for (const scroller of moved) {
      const isList = scroller.clientHeight > frame.clientHeight / 3 && !scroller.closest('[role=dialog]')
      if (!isList || !frame.contains(scroller)) continue
      const way = pathTo(scroller, frame).join()
      page.places = page.places.filter(({ path, depth }) => path.slice(0, depth).join() !== way)
      if (scroller.scrollTop > 0) page.places.push(placeIn(scroller, frame))
    }
    moved.clear()
    rememberSoon()
  }

  // The phone may end the app at once.
  page.handlers.set('hide', (page.handlers.get('hide') ?? new Set()).add(note))

  return {
    scrolled({ target }: Event) {
      if (page.isReturning) return
      moved.add(target as Element)
      clearTimeout(resting)
      resting = setTimeout(note, REST)
    },
    /** Until the user does something, the page keeps to its places: what comes late may move them. */
    comeBack() {
      const { frame } = page
      if (!page.isReturning || !frame) return
      const end = () => {
        page.isReturning = false
        for (const touch of TOUCHES) frame.removeEventListener(touch, end, true)
      }
      for (const touch of TOUCHES) frame.addEventListener(touch, end, { capture: true, passive: true })
      setTimeout(end, PATIENCE)
      const keepTo = () => {
        if (!page.isReturning || !frame.isConnected) return
        if (isDrawn(page)) for (const place of page.places) scrollTo(place, frame)
        requestAnimationFrame(keepTo)
      }
      keepTo()
    },
  }
}
