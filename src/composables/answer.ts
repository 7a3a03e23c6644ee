import { onBeforeUnmount } from 'vue'
import type { PagePath } from '@/config/pages'
import { events, type AppEvent } from '@/platform/bus'
import { isOnTop, onShow, usePage } from '@/platform/pages/lifecycle'
import type { QueryInput } from '@/platform/pages/paths'
import { open, pageStack, type OpenPage } from '@/platform/pages/stack'
import { perRun } from '@/platform/run'

interface Question {
  event: AppEvent
  owner: symbol
  page: OpenPage
  lasts: boolean
  answered: (answer: never) => void
}

const state = perRun(() => ({
  /** Who waits for an answer, the latest last. */
  questions: [] as Question[],
  heard: new Set<AppEvent>(),
}))

function drop(matches: (question: Question) => boolean) {
  state.questions = state.questions.filter((question) => !matches(question))
}

/** Hands each answer to the latest who asked for it, and to nobody else. */
function hear(event: AppEvent) {
  if (state.heard.has(event)) return
  state.heard.add(event)
  events.on(event, (answer) => {
    const question = state.questions.findLast((one) => one.event === event && pageStack().includes(one.page))
    if (!question) return
    // First, since the answer may be passed on under the same name.
    drop((other) => other === question)
    question.answered(answer as never)
  })
}

/** Opens pages on which the user chooses something for this page, such as an address. */
export function useAnswers() {
  const page = usePage()
  const owner = Symbol('owner')
  let opening = 0

  const stop = () => drop((question) => question.owner === owner && !question.lasts)
  // Back here without an answer, nobody will give one any more.
  onShow(stop)
  onBeforeUnmount(() => drop((question) => question.owner === owner))

  /**
   * The answer may come from the opened page or one further up; it ends the waiting. With `lasts`, coming back here
   * doesn't: the answer may be given on a later visit, as by a form that kept a draft.
   */
  async function ask<Answer>(
    path: PagePath,
    query: QueryInput,
    event: AppEvent,
    answered: (answer: Answer) => void,
    { lasts = false } = {},
  ) {
    drop((question) => question.owner === owner && question.event === event)
    state.questions.push({ event, owner, page, lasts, answered })
    hear(event)
    opening += 1
    const opened = await open(path, query)
    opening -= 1
    // A second tap opens nothing while the first is still about to.
    if (!opening && isOnTop(page)) stop()
    return opened
  }

  return { ask }
}
