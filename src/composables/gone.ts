import { watch } from 'vue'
import { tellChange } from '@/platform/pages/changes'

/** Once what the page is about is gone, or taken, the pages below read again: they may still show it. */
export const tellWhenGone = (isGone: () => unknown) =>
  watch(
    () => Boolean(isGone()),
    (isGone) => isGone && tellChange('gone'),
    { immediate: true },
  )
