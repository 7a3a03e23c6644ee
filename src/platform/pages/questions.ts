import { onMounted, onUnmounted } from 'vue'
import type { PagePath } from '@/config/pages'
import { claimName, usePage } from './lifecycle'
import type { QueryInput } from './paths'
import { open, pageStack } from './stack'

/**
 * What one page lets the user choose or write for another, such as an address. Both sides import the same question, so
 * that what is asked and answered has one type.
 */
export interface Question<Answer, Given = undefined> {
  path: PagePath
  /** Only for the types. */
  means?: (answer: Answer, given: Given) => void
}

export const question = <Answer, Given = undefined>(path: PagePath): Question<Answer, Given> => ({ path })

const copy = <Value>(value: Value) => (value === undefined ? value : (JSON.parse(JSON.stringify(value)) as Value))

interface Asking<Given, About> {
  /** What the opened page needs besides its address. */
  given?: Given
  /** Comes back with the answer: what it is for, where a page asks the same for several things. */
  about?: About
}

/**
 * Gives a function that opens the page where the user answers. The answer finds this page also when the phone has ended
 * the app meanwhile.
 */
export function useQuestion<Answer, Given, About = undefined>(
  { path }: Question<Answer, Given>,
  answered: (answer: Answer, about: About) => unknown,
) {
  const page = usePage()
  const key = claimName(`answer ${path}`)
  page.questions.set(key, answered)
  onMounted(() => {
    const waiting = page.memory[key] as [Answer, About] | undefined
    delete page.memory[key]
    if (waiting) answered(...waiting)
  })
  onUnmounted(() => page.questions.delete(key))
  return (query?: QueryInput, { given, about }: Asking<Given, About> = {}) =>
    open(path, query, { by: page.id, key, given: copy(given), about })
}

/** For the page that is asked. Opened by nobody's question, its answers go nowhere. */
export function useAsked<Answer, Given>(_question: Question<Answer, Given>) {
  const { asked } = usePage()
  return {
    given: asked?.given as Given | undefined,
    /** Hands the answer over; the page closes itself. */
    answer(value: Answer) {
      const page = pageStack().find(({ id }) => id === asked?.by)
      if (!page) return
      const { key, about } = asked!
      const answered = page.questions.get(key) as ((answer: Answer, about: unknown) => unknown) | undefined
      if (answered) answered(copy(value), about)
      else page.memory[key] = [value, about]
    },
  }
}
