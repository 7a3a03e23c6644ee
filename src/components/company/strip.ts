import type { ShallowRef } from 'vue'
import { usePage } from '@/platform/pages/lifecycle'

/** For a strip that sticks under the page's bar: brings what follows it up to the strip, if that has been passed. */
export function useStrip(strip: Readonly<ShallowRef<{ $el: HTMLElement } | null>>) {
  const page = usePage()
  return () => {
    const bar = strip.value?.$el
    const next = bar?.nextElementSibling
    if (!next) return
    const passed = next.getBoundingClientRect().top - bar.getBoundingClientRect().bottom
    if (passed < 0) page.scroller?.scrollBy({ top: passed, behavior: 'instant' })
  }
}
