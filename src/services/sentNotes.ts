import { phoneTime } from '@/platform/clock'
import { hashText } from '@/utils/texts'
import { $getStorage, $setStorage } from './storage'

/** What the phone remembers of something that `sendOnce` is sending, until an answer comes. */
export interface Note {
  /** Tells whether it is the same again; never the text itself. */
  hash: string
  /** The number as it stood before; none where it couldn't be read. */
  before?: number
  /** When it was sent, in ms. Notes are told apart by it. */
  time: number
}
/** Long enough that a clock set forward loses no note. */
export const KEPT = 7 * 86_400_000

export const hashOf = (what: unknown) => hashText(JSON.stringify(what) ?? '')

const notes = () => $getStorage<Record<string, Note | undefined>>('beingSent') || {}
export const keepNote = (name: string, note?: Note) => $setStorage('beingSent', { ...notes(), [name]: note })
/** Below zero where the clock was set back meanwhile. */
export const ageOf = (note: Note) => phoneTime() - note.time
export function findNote(name: string) {
  const note = notes()[name]
  return note && ageOf(note) < KEPT ? note : undefined
}
/** Puts another note, or none, in the place of this one, unless that has gone already. */
export function replaceNote(name: string, note: Note, next?: Note) {
  if (notes()[name]?.time === note.time) keepNote(name, next)
}

/** For who has learned in another way that nothing came of it. */
export function forgetSent(name: string) {
  if (notes()[name]) keepNote(name)
}

export const hasRisen = (now: number | undefined, { before }: Note) =>
  now !== undefined && before !== undefined && now > before

/** Whether the number, now this high, shows that what was sent has happened, although no answer came. */
export function hasHappened(name: string, what: unknown, now?: number) {
  const note = findNote(name)
  return note?.hash === hashOf(what) && hasRisen(now, note)
}
