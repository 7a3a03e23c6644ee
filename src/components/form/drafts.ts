import { onBeforeUnmount } from 'vue'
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
  const own = `${useStore().userInfo.uid ?? ''} ${key}`
  let isSent = false

  onBeforeUnmount(() => {
    const left = forms().map((form) => ({ values: { ...answersOf(form) }, texts: { ...form.texts } }))
    if (isSent) drafts.kept.delete(own)
    else if (left.length) drafts.kept.set(own, left)
  })

  return {
    /** The forms as they were left; none when there is nothing to come back to. */
    restore: (fieldsOf: (place: number) => Field[]) =>
      (drafts.kept.get(own) ?? []).map(({ values, texts }, place) => newForm(fieldsOf(place), values, texts)),
    forget() {
      isSent = true
    },
  }
}
