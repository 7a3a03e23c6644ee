import { onBeforeUnmount } from 'vue'
import { events, type AppEvent } from '@/platform/bus'
import { isOnTop, onShow, usePage } from '@/platform/pages/lifecycle'
import { open } from '@/platform/pages/stack'
import type { QueryInput } from '@/platform/pages/paths'
import { perRun } from '@/platform/run'

interface Question {
  event: AppEvent
  answered: (answer: never) => void
}

/** Who waits for an answer, the latest last: an answer reaches only the latest who asked for it. */
const state = perRun(() => ({ questions: [] as Question[] }))

/** Opens pages on which the user chooses something for this page, such as an address. */
export function useAnswers() {
  const page = usePage()
  const stops = new Map<AppEvent, () => void>()

  const stop = (event?: AppEvent) => {
    for (const [asked, end] of stops) if (!event || asked === event) end()
  }
  // Back here without an answer, nobody will give one any more.
  onShow(() => stop())
  onBeforeUnmount(() => stop())

  /** The answer may come from the opened page or one further up; it ends the waiting. */
  function ask<Answer>(path: string, query: QueryInput, event: AppEvent, answered: (answer: Answer) => void) {
    stop(event)
    const question: Question = { event, answered: answered as Question['answered'] }
    state.questions.push(question)
    const off = events.on<Answer>(event, (answer) => {
      if (state.questions.findLast((other) => other.event === event) !== question) return
      // Leaves after this event, so that it doesn't fall through to an earlier question.
      queueMicrotask(end)
      answered(answer)
    })
    const end = () => {
      off()
      stops.delete(event)
      state.questions = state.questions.filter((other) => other !== question)
    }
    stops.set(event, end)
    return open(path, query).then((opened) => {
      if (!opened && isOnTop(page)) end()
      return opened
    })
  }

  return { ask }
}
