import { onChange, tellChange } from '@/platform/pages/changes'
import type { Id } from '@/services/request'

export const ARTICLE = 2

/** What replies are about: a post, or an article, which has a type. */
export interface Subject {
  id: Id
  type?: number
}

/** `answered` is the reply that was answered, or 0. */
export const tellReply = (subject: Subject, answered: number) => tellChange('replies', { ...subject, answered })

/** Hears of each reply that the user has sent about this, on whichever page. */
export function onReply(subject: () => Subject, heard: (answered: number) => unknown) {
  onChange('replies', ({ id, type, answered }) => {
    const own = subject()
    if (String(id) === String(own.id) && type === own.type) heard(answered)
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
