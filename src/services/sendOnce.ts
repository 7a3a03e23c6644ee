import { showDialog, whileBusy } from '@/platform/messages'
import { followPage } from '@/platform/pages/stack'
import { PhoneError } from '@/platform/vendors'
import { hashText } from '@/utils/texts'
import { isLost, told, withoutWord } from './request'
import { $getStorage, $setStorage } from './storage'

/** What the phone remembers of something that is being sent, until an answer comes. */
interface Note {
  /** Tells whether it is the same again; never the text itself. */
  sent: string
  /** The number that only this act raises, as it stood before. */
  before?: number
}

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
  looking: '正在确认支付结果…',
  again: '上次支付已到账，仍要再次支付吗？',
  unsure: '还没有查到上次支付的结果，仍要再次支付吗？',
  lost: '没有收到支付结果，再次付款前会先核实',
  unknown: '无法核实上次支付的结果，请稍后再试',
}

const hashOf = (sent: unknown) => hashText(JSON.stringify(sent) ?? '')

const notes = () => $getStorage<Record<string, Note | undefined>>('beingSent') || {}
const keep = (name: string, note?: Note) => $setStorage('beingSent', { ...notes(), [name]: note })

/** Whether something was sent under this name and no answer has come. */
export const isOpen = (name: string) => notes()[name] !== undefined

/** Undefined where the server gives no number; only one that can't be reached is a failure. */
async function read(grown?: Grown) {
  try {
    const number = await grown?.()
    return Number.isFinite(number) ? number : undefined
  } catch (error) {
    if (isLost(error)) throw error
    return undefined
  }
}

const hasRisen = (now: number | undefined, { before }: Note) =>
  now !== undefined && before !== undefined && now > before

/** How high the number stands if what was sent has happened after all, although no answer came. */
export async function findSent(name: string, sent: unknown, grown: Grown) {
  const note = notes()[name]
  if (!note || note.sent !== hashOf(sent)) return undefined
  const now = await read(grown)
  if (!hasRisen(now, note)) return undefined
  keep(name)
  return now
}

/**
 * Sends what nobody wants twice. A note outlives a lost answer and the end of the app: whoever tries again learns first
 * what became of it. Gives nothing when the user leaves it at that, or when it is on its way already.
 * @param name of the act, with the id of the record that it is about
 * @param sent all that makes it the same again
 * @param grown none where the server shows nothing of it: then the user is asked
 */
export async function sendOnce<Answer>(
  name: string,
  sent: unknown,
  send: () => Promise<Answer> | false,
  grown?: Grown,
  words = WORDS,
): Promise<Sent<Answer> | undefined> {
  const isHere = followPage()
  const hash = hashOf(sent)
  const asks = async (content: string) => isHere() && (await showDialog({ content }))

  const earlier = notes()[name]
  let before: number | undefined
  try {
    before = await (earlier ? whileBusy(words.looking, () => read(grown)) : read(grown))
  } catch (error) {
    throw earlier ? told(words.unknown) : error
  }
  if (earlier && hasRisen(before, earlier)) {
    keep(name)
    if (earlier.sent === hash) return { grown: before }
    if (!(await asks(words.again))) return undefined
  } else if (earlier && (before === undefined || words === PAYING)) {
    // A provider may be late to tell of a payment.
    if (!(await asks(words.unsure))) return undefined
  }

  const note = { sent: hash, before }
  keep(name, note)
  try {
    const answer = await withoutWord(send)
    keep(name, answer ? undefined : earlier)
    return answer ? { answer } : undefined
  } catch (error) {
    if (!isLost(error) || error instanceof PhoneError) {
      keep(name)
      throw error
    }
    const now = await whileBusy(words.looking, () => read(grown)).catch(() => undefined)
    if (!hasRisen(now, note)) throw told(words.lost)
    keep(name)
    return { grown: now }
  }
}

/** The highest number of rows that only ever get new ones. */
export const highest = <Row>(rows: Row[], number: (row: Row) => unknown) =>
  Math.max(0, ...rows.map((row) => Number(number(row)) || 0))
