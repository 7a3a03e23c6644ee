import { watch } from 'vue'
import { kept } from '@/platform/pages/lifecycle'

/**
 * Brings the choice among titles back after a restart, as a tap would. It is kept by its title, as what the server names
 * may come in another order by then, or late.
 */
export function keepChosenTitle(titles: () => string[], chosen: () => number, choose: (place: number) => unknown) {
  const title = kept('chosenTitle', '')
  const stop = watch(
    titles,
    (titles) => {
      const place = titles.indexOf(title.value)
      if (place >= 0 && place !== chosen()) choose(place)
    },
    { immediate: true },
  )
  watch(chosen, (place) => {
    stop()
    title.value = titles()[place] ?? ''
  })
}
