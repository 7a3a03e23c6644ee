import { onBeforeUnmount, watch } from 'vue'
import { perRun } from '@/platform/run'
import { useStore } from '@/store/indexNew'
import { answersOf, newForm, type AnyForm, type Answer, type Field } from './fields'

interface Draft {
  values: Record<string, Answer>
  texts: Record<string, string>
}

/** In memory alone, since forms hold numbers of identity cards. */
const drafts = perRun(() => ({ kept: new Map<string, Draft[]>() }))

/**
 * Keeps what was entered when its page is closed, until the app ends or `forget` is called: once it has been sent.
 * The key names the page and what it is about.
 */
export function useDrafts(key: string, forms: () => AnyForm[]) {
  const store = useStore()
  let own = ''
  watch(
    () => store.userInfo.uid,
    (uid) => {
      // Whoever signs in while writing takes it along; it stays his when the session ends.
      if (uid || !own) own = `${uid ?? ''} ${key}`
    },
    { immediate: true, flush: 'sync' },
  )
  let isSent = false

  onBeforeUnmount(() => {
    const left = forms().map((form) => ({ values: { ...answersOf(form) }, texts: { ...form.texts } }))
    if (!isSent && left.length) drafts.kept.set(own, left)
  })

  return {
    /** Takes the forms up again as they were left; none when there is nothing to come back to. */
    restore(fieldsOf: (place: number) => Field[]) {
      const left = drafts.kept.get(own) ?? []
      drafts.kept.delete(own)
      return left.map(({ values, texts }, place) => newForm(fieldsOf(place), values, texts))
    },
    forget() {
      isSent = true
    },
  }
}
