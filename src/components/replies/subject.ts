import { onChange, tellChange } from '@/platform/pages/changes'
import type { Id } from '@/utils/request'

export const ARTICLE = 2

/** What replies are about: a post, or an article, which has a type. */
export interface Subject {
  id: Id
  type?: number
}

export const tellReply = (subject: Subject) => tellChange('replies', subject)

/** Hears of each reply that the user has sent about this, on whichever page. */
export function onReply(subject: () => Subject, heard: () => unknown) {
  onChange('replies', ({ id, type }) => {
    const own = subject()
    if (String(id) === String(own.id) && type === own.type) heard()
  })
}

/** Keeps the number of replies that a record tells. */
export function countReplies<Field extends string>(
  subject: () => Subject,
  record: () => Record<Field, number> | undefined,
  field: Field,
) {
  onReply(subject, () => {
    const counted: Record<string, number> | undefined = record()
    if (counted) counted[field] = Number(counted[field]) + 1
  })
}
