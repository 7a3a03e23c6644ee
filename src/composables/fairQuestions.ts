import { zhProduct } from '@/api/exhibition'
import type { FormQuestion } from '@/api/records/form'
import { $getStorage, $setStorage } from '@/utils/storage'

const QUESTIONS = 'exhibitionExtend'
const FAIR = 'exhibitionExtendId'

/** Keeps what a fair asks of its exhibitors, for their order. */
export function keepQuestions(fairId: string | number, questions: FormQuestion[]) {
  $setStorage(QUESTIONS, questions)
  $setStorage(FAIR, String(fairId))
}

/** Those of this fair, which need not be the one that was looked at last. */
export async function questionsOf(fairId: string) {
  const kept = $getStorage<FormQuestion[]>(QUESTIONS)
  if (kept && $getStorage(FAIR) === fairId) return kept
  const { data } = await zhProduct(fairId, true)
  return data.extend ?? []
}
