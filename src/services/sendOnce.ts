import { phoneTime } from '@/platform/clock'
import { showDialog, whileBusy } from '@/platform/messages'
import { followPage } from '@/platform/pages/stack'
import { PhoneError } from '@/platform/vendors'
import { hashText } from '@/utils/texts'
import { Failure, followSession, isLost, told, withoutWord } from './request'
import { $getStorage, $setStorage } from './storage'

/** What the phone remembers of something that is being sent, until an answer comes. */
interface Note {
  /** Tells whether it is the same again; never the text itself. */
  hash: string
  /** The number that only this act raises, as it stood before. */
  before?: number
  /** When it was sent, in ms. */
  time: number
}
/** Who sends the same again within this time means the same; later he may well want another, such as a withdrawal. */
const SAME = 3_600_000
/** As long as a phone keeps what was entered. */
const KEPT = 86_400_000

/** A number that only this act raises, such as the highest of one's own. */
export type Grown = () => Promise<number>

/** What came of it: the answer, or, where that got lost, how high the number has risen. */
export interface Sent<Answer> {
  answer?: Answer
  grown?: number
}

const WORDS = {
  looking: '正在确认是否已提交...',
  again: '上次提交已成功，仍要提交新的内容吗？',
  unsure: '上次提交可能已成功，仍要再次提交吗？',
  lost: '没有收到结果，再次提交前会先核实',
  unknown: '无法核实上次是否已提交，请稍后再试',
}
export const PAYING: typeof WORDS = {
  looking: '正在确认支付结果...',
  again: '上次支付已到账，仍要再次支付吗？',
  unsure: '还没有查到上次支付的结果，仍要再次支付吗？',
  lost: '没有收到支付结果，再次付款前会先核实',
  unknown: '无法核实上次支付的结果，请稍后再试',
}

const hashOf = (what: unknown) => hashText(JSON.stringify(what) ?? '')

const notes = () => $getStorage<Record<string, Note | undefined>>('beingSent') || {}
const keep = (name: string, note?: Note) => $setStorage('beingSent', { ...notes(), [name]: note })
const ageOf = (note: Note) => phoneTime() - note.time
function find(name: string) {
  const note = notes()[name]
  return note && ageOf(note) < KEPT ? note : undefined
}

/** Whether something was sent under this name and no answer has come; this very thing, where it is given. */
export function isUnanswered(name: string, what?: unknown) {
  const note = find(name)
  return note !== undefined && (what === undefined || note.hash === hashOf(what))
}

/** For who has learned in another way that nothing came of it. */
export function forgetSent(name: string) {
  if (notes()[name]) keep(name)
}

/** Undefined where the server gives no number; only one that can't be reached is a failure. */
async function read(grown?: Grown) {
  try {
    const number = await grown?.()
    return Number.isFinite(number) ? number : undefined
  } catch (error) {
    if (error instanceof Failure && isLost(error)) throw error
    return undefined
  }
}

const hasRisen = (now: number | undefined, { before }: Note) =>
  now !== undefined && before !== undefined && now > before

/** Whether the number, now this high, shows that what was sent has happened, although no answer came. */
export function hasHappened(name: string, what: unknown, now?: number) {
  const note = find(name)
  return note?.hash === hashOf(what) && hasRisen(now, note)
}

/** How high the number stands if what was sent has happened after all. */
export async function findSent(name: string, what: unknown, grown: Grown) {
  if (!isUnanswered(name, what)) return undefined
  const now = await read(grown)
  if (!hasHappened(name, what, now)) return undefined
  keep(name)
  return now
}

/**
 * Sends what nobody wants twice. A note outlives a lost answer and the end of the app: whoever tries again learns first
 * what became of it. Gives nothing when the user leaves it at that, or when it is on its way already.
 * @param name of the act, with the id of the record that it is about
 * @param what is sent: all that makes it the same again
 * @param grown none where the server shows nothing of it: then the user is asked
 */
export async function sendOnce<Answer>(
  name: string,
  what: unknown,
  send: () => Promise<Answer> | false,
  grown?: Grown,
  words = WORDS,
): Promise<Sent<Answer> | undefined> {
  const isHere = followPage()
  const isCurrent = followSession()
  const hash = hashOf(what)
  const asks = async (content: string) => isHere() && (await showDialog({ content }))
  /** Once he has signed out, the notes here are somebody else's. */
  const settle = (note?: Note) => isCurrent() && keep(name, note)

  const earlier = find(name)
  /** An earlier one that may still have happened, whatever is refused now. */
  let doubt: Note | undefined
  let before: number | undefined
  try {
    before = await (earlier ? whileBusy(words.looking, () => read(grown)) : read(grown))
  } catch (error) {
    throw earlier ? told(words.unknown) : error
  }
  if (!isCurrent()) return undefined
  if (earlier && hasRisen(before, earlier)) {
    if (earlier.hash === hash && ageOf(earlier) < SAME) {
      settle()
      return { grown: before }
    }
    const isNew = await asks(words.again)
    // Who has left without an answer is asked another time.
    if (isHere()) settle()
    if (!isNew) return undefined
  } else if (earlier && (before === undefined || earlier.before === undefined || words === PAYING)) {
    // A provider may be late to tell of a payment.
    if (!(await asks(words.unsure))) return undefined
    doubt = earlier
  }

  const note = { hash, before, time: phoneTime() }
  settle(note)
  try {
    const answer = await withoutWord(send)
    settle(answer ? undefined : earlier)
    return answer ? { answer } : undefined
  } catch (error) {
    if (!isLost(error) || error instanceof PhoneError) {
      settle(doubt)
      throw error
    }
    // Nobody else hears of it; its note waits with his other things.
    const now = isCurrent() ? await whileBusy(words.looking, () => read(grown)).catch(() => undefined) : undefined
    if (!isCurrent()) return undefined
    if (!hasRisen(now, note)) throw told(words.lost)
    settle()
    return { grown: now }
  }
}

/** For who shows what the server says to it: where its answer got lost, these words. */
export const orSaying =
  (message: string) =>
  <Answer>(sent?: Sent<Answer>) =>
    sent && (sent.answer ?? { message })

/** The highest number of rows that only ever get new ones. */
export const highest = <Row>(rows: Row[], number: (row: Row) => unknown) =>
  Math.max(0, ...rows.map((row) => Number(number(row)) || 0))
