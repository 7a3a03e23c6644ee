import { storedKeys } from '@/config/stored'
import { now } from '@/platform/clock'
import { $getStorage, $removeStorage, $setStorage } from '@/services/storage'
import { DAY } from '@/utils/dates'

type Name = keyof typeof storedKeys
const keysOf = (owner: string) => (Object.keys(storedKeys) as Name[]).filter((key) => storedKeys[key] === owner)
const OWN = keysOf('user')

/** For so long, in ms, they wait for him. */
const KEPT = 30 * DAY

interface Left {
  uid: number
  /** When he left. */
  time: number
  things: [key: Name, value: unknown][]
}

/** Takes what belongs to a user who leaves out of everybody's sight. */
export function leaveThings(uid: number) {
  const things = OWN.map((key): Left['things'][number] => [key, $getStorage(key)]).filter(([, value]) => value !== '')
  for (const key of [...OWN, ...keysOf('session')]) $removeStorage(key)
  $setStorage('formerUser', { uid, time: now(), things } satisfies Left)
}

export function dropOldThings() {
  const left = $getStorage<Left>('formerUser')
  if (left && !(now() - left.time < KEPT)) $removeStorage('formerUser')
}

/**
 * Gives a user who comes back what he has left, unless he has something newer from his time as a guest. False when
 * somebody else was here last, whose things go for good.
 */
export function returnThings(uid: number) {
  dropOldThings()
  const left = $getStorage<Left>('formerUser')
  $removeStorage('formerUser')
  if (!left || left.uid !== uid) return false
  for (const [key, value] of left.things) if ($getStorage(key) === '') $setStorage(key, value)
  return true
}
