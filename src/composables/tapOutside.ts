import { onBeforeUnmount, onMounted, type ShallowRef } from 'vue'
import { usePage } from '@/platform/pages/lifecycle'

/** Tells of a tap anywhere else on the page, its bar included, once what it hit has answered. */
export function onTapOutside(element: Readonly<ShallowRef<HTMLElement | null>>, tapped: () => void) {
  const page = usePage()
  const judge = ({ target }: Event) => {
    if (!element.value?.contains(target as Node)) tapped()
  }
  onMounted(() => page.frame?.addEventListener('click', judge))
  onBeforeUnmount(() => page.frame?.removeEventListener('click', judge))
}
