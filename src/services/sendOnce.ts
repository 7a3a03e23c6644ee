import { phoneTime } from '@/platform/clock'
import { showDialog, whileBusy } from '@/platform/messages'
import { followPage, rememberSoon, topPage, type OpenPage } from '@/platform/pages/stack'
import { perRun } from '@/platform/run'
import { PhoneError } from '@/platform/vendors'
import { Failure, followSession, isLost, told, withoutWord, type Listed } from './request'
import { ageOf, findNote, hashOf, hasRisen, keepNote, KEPT, replaceNote, type Note } from './sentNotes'
import { $getStorage } from './storage'

/** So long a server may still be at work on what got no answer, in ms. */
const AT_WORK = 30_000
/** So long the same again waits for that to be over, rather than ask a user who can't know, in ms. */
const WAITS = 15_000
/** What hasn't turned up by then won't, in ms: nobody is asked about it any more. */
const DOUBTED = 86_400_000
/** What got no answer is looked for after each of these pauses, in ms. */
const PAUSES = [0, 2000, 4000]

/**
 * A number that tells by rising that this very act has happened, such as the id that it creates. Given how high it stood
 * before, it is none (NaN) where something else may have raised it: see `highest` and `raisedBy`.
 */
export type Grown = (before?: number) => Promise<number>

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
  blind: '没有收到结果，可能已提交成功',
}
export const PAYING: typeof WORDS = {
  looking: '正在确认支付结果...',
  again: '上次支付已到账，仍要再次支付吗？',
  unsure: '还没有查到上次支付的结果，仍要再次支付吗？',
  lost: '没有收到支付结果，再次付款前会先核实',
  blind: '没有收到支付结果，可能已支付成功',
}

const pause = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time))

const isInDoubt = (note: Note) => ageOf(note) < DOUBTED
const mayBeAtWork = (note: Note) => ageOf(note) < AT_WORK && ageOf(note) > -KEPT
const isSoonOver = (note: Note) => mayBeAtWork(note) && ageOf(note) >= AT_WORK - WAITS

/** A page remembers what was sent from it, after a restart too: the same from another one is a new wish. */
const sentFrom = ({ memory }: OpenPage) => (memory.sendOnce ??= []) as number[]
function sign(note: Note) {
  const page = topPage()
  if (!page) return
  sentFrom(page).push(note.time)
  rememberSoon()
}
function isFromHere(note: Note) {
  const page = topPage()
  return !page || sentFrom(page).includes(note.time)
}

/** Whether something was sent under this name and no answer has come; this very thing, where it is given. */
export function isUnanswered(name: string, what?: unknown) {
  const note = findNote(name)
  return note !== undefined && (what === undefined || note.hash === hashOf(what))
}

/** Undefined where nobody can tell, which is none of the user's business. */
async function read(grown?: Grown, before?: number) {
  const number = await withoutWord(() => grown?.(before))?.catch(() => undefined)
  return Number.isFinite(number) ? number : undefined
}

/**
 * Looks for what was sent without an answer, and forgets it where it has happened: `grown` is then how high the number
 * stands. Fails where nobody can tell.
 */
export async function takeSent(name: string, what: unknown, grown: Grown) {
  const note = findNote(name)
  if (note?.hash !== hashOf(what)) return undefined
  const isOwn = isFromHere(note)
  const now = await read(grown, note.before)
  const isFound = hasRisen(now, note)
  if (isFound || !isInDoubt(note)) replaceNote(name, note)
  else if (now === undefined || note.before === undefined) throw new Failure({})
  return isFound ? { grown: now!, isOwn } : undefined
}

const run = perRun(() => ({ underWay: new Map<string, Promise<boolean>>() }))

/**
 * Sends what nobody wants twice. A note outlives a lost answer and the end of the app: whoever tries again learns first
 * what became of it. Gives nothing when the user leaves it at that.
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
  const key = `${$getStorage('token')} ${name}`
  // A payment may wait for its provider for ever.
  const other = words !== PAYING && run.underWay.get(key)
  if (other) {
    const hasCome = await whileBusy(words.looking, () => Promise.race([other, pause(AT_WORK)]))
    if (hasCome && !(isHere() && (await showDialog({ content: words.again })))) return undefined
  }
  const sent = attempt(name, hashOf(what), send, grown, words)
  const end = sent.then(Boolean, () => false)
  run.underWay.set(key, end)
  void end.then(() => run.underWay.get(key) === end && run.underWay.delete(key))
  return sent
}

async function attempt<Answer>(
  name: string,
  hash: string,
  send: () => Promise<Answer> | false,
  grown: Grown | undefined,
  words: typeof WORDS,
): Promise<Sent<Answer> | undefined> {
  const isHere = followPage()
  const isCurrent = followSession()
  const asks = async (content: string) => isHere() && (await showDialog({ content }))
  const look = <Result>(work: () => Result) => whileBusy(isHere() && words.looking, work)
  /** Once he has signed out, the notes here are somebody else's. */
  const settle = (note: Note, next?: Note) => isCurrent() && replaceNote(name, note, next)

  const earlier = findNote(name)
  /** An earlier one that may still have happened, whatever is refused now. */
  let doubt: Note | undefined
  let before: number | undefined
  if (earlier) {
    const isOwn = earlier.hash === hash && isFromHere(earlier)
    before = await look(async () => {
      let now = await read(grown, earlier.before)
      const isOpen = () => now !== undefined && earlier.before !== undefined && !hasRisen(now, earlier)
      while (isOwn && words !== PAYING && isHere() && isCurrent() && isOpen() && isSoonOver(earlier)) {
        await pause(2000)
        now = await read(grown, earlier.before)
      }
      return now
    })
    if (!isCurrent()) return undefined
    if (hasRisen(before, earlier)) {
      if (isOwn) {
        settle(earlier)
        return { grown: before }
      }
      const isNew = await asks(words.again)
      // Who has left without an answer is asked another time.
      if (isHere()) settle(earlier)
      if (!isNew) return undefined
    } else if (
      isInDoubt(earlier) &&
      (before === undefined || earlier.before === undefined || mayBeAtWork(earlier) || words === PAYING)
    ) {
      // A provider may be late to tell of a payment.
      if (!(await asks(words.unsure))) return undefined
      doubt = earlier
    }
  }
  before ??= await read(grown)
  if (!isCurrent()) return undefined

  const note = { hash, before, time: phoneTime() }
  keepNote(name, note)
  sign(note)
  try {
    const answer = await withoutWord(send)
    settle(note, answer ? undefined : earlier)
    return answer ? { answer } : undefined
  } catch (error) {
    if (!isLost(error) || error instanceof PhoneError) {
      settle(note, doubt)
      throw error
    }
    if (!isCurrent()) return undefined
    if (before === undefined) throw told(words.blind)
    const now = await look(async () => {
      for (const time of PAUSES) {
        await pause(time)
        // Nobody else hears of it; its note waits with his other things.
        const now = isCurrent() ? await read(grown, before) : undefined
        if (hasRisen(now, note)) return now
      }
      return undefined
    })
    if (!isCurrent()) return undefined
    if (now === undefined) throw told(words.lost)
    settle(note)
    return { grown: now }
  }
}

/** For who shows what the server says to it: where its answer got lost, these words. */
export const orSaying =
  (message: string) =>
  <Answer>(sent?: Sent<Answer>) =>
    sent && (sent.answer ?? { message })

/**
 * The highest number of rows that only ever get new ones. The user's other phones bring some too: of those since `before`
 * only one that looks like what was sent is a proof.
 */
export function highest<Row>(
  rows: Row[],
  number: (row: Row) => unknown,
  before = Infinity,
  isSame: (row: Row) => boolean,
) {
  const numberOf = (row: Row) => Number(number(row)) || 0
  const newer = rows.filter((row) => numberOf(row) > before)
  const same = newer.filter(isSame)
  return newer.length && !same.length ? NaN : Math.max(0, ...(newer.length ? same : rows).map(numberOf))
}

/** The same for rows without numbers, the latest first: how many there are. */
export const counted = <Row>({ list, count }: Listed<Row>, before = count, isSame: (row: Row) => boolean) =>
  count > before && !list.slice(0, count - before).some(isSame) ? NaN : count

/** A sum that rises by `added` with this act, and by something else with others. */
export const raisedBy = (added: number, now: number, before = now) =>
  now > before && now !== before + added ? NaN : now
