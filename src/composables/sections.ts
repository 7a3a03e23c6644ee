import { onMounted, ref, watch } from 'vue'
import { glide } from '@/platform/motion'
import { usePage } from '@/platform/pages/lifecycle'
import { useTimer } from './timer'

/** So near to the end the last section is the one being read, in px. */
const NEAR_END = 50
/** Scrolling has ended when nothing has moved for so long. */
const STILL = 120

interface Options {
  /** What scrolls, if that is not the page. */
  scroller?: () => HTMLElement | null
  /** How far below the scroller's upper edge a section comes to lie, in px: under a bar. */
  edge?: () => number
}

/**
 * Tells which section is being read, and leads to one. A section names itself by `data-section`. It is looked for and
 * measured whenever that counts, so sections may come and go, and their pictures may come late.
 */
export function useSections({ scroller, edge = () => 0 }: Options = {}) {
  const page = usePage()
  const current = ref('')
  const box = () => (scroller ? scroller() : page.scroller)
  /** The section that the user has chosen; it stays marked until they scroll by themselves. */
  let chosen: string | undefined
  const { start } = useTimer()
  const first = useTimer()

  const sections = () =>
    [...(box()?.querySelectorAll<HTMLElement>('[data-section]') ?? [])].filter(({ offsetHeight }) => offsetHeight)
  const distance = (section: HTMLElement) =>
    section.getBoundingClientRect().top - box()!.getBoundingClientRect().top - edge()

  function mark() {
    if (chosen !== undefined) return
    const found = sections()
    const { scrollTop, scrollHeight, clientHeight } = box()!
    const isAtEnd = scrollTop > 0 && scrollHeight - clientHeight - scrollTop < NEAR_END
    const read = isAtEnd ? found.at(-1) : (found.findLast((section) => distance(section) < 2) ?? found[0])
    current.value = read?.dataset.section ?? ''
  }

  function approach(behavior: ScrollBehavior) {
    if (chosen === undefined) return
    const section = sections().find(({ dataset }) => dataset.section === chosen)
    if (section && Math.abs(distance(section)) > 1) box()!.scrollBy({ top: distance(section), behavior })
  }
  function scrolled() {
    mark()
    // What has grown on the way has moved the section.
    start(() => approach('instant'), STILL)
  }
  function release() {
    chosen = undefined
  }

  const events = { scroll: scrolled, touchstart: release, wheel: release }
  onMounted(() => {
    watch(
      box,
      (box, _, onCleanup) => {
        for (const [name, listen] of Object.entries(events)) box?.addEventListener(name, listen, { passive: true })
        onCleanup(() => {
          first.stop()
          for (const [name, listen] of Object.entries(events)) box?.removeEventListener(name, listen)
        })
        // In a task of its own, as it takes the whole page's layout.
        if (box) first.start(mark, 0)
      },
      { immediate: true, flush: 'post' },
    )
  })

  return {
    /** The key of the section that is being read. */
    current,
    /** Keeps the chosen section in its place when others have changed their height. */
    settle: () => approach('instant'),
    goTo(key: string, behavior: ScrollBehavior = glide()) {
      chosen = key
      current.value = key
      approach(behavior)
    },
  }
}
