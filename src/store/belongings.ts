import { storedKeys } from '@/config/stored'
import { $getStorage, $removeStorage, $setStorage } from '@/services/storage'

type Name = keyof typeof storedKeys
const OWN = (Object.keys(storedKeys) as Name[]).filter((key) => storedKeys[key] === 'user')

interface Left {
  uid: number
  things: [key: Name, value: unknown][]
}

/** Takes what belongs to a user who leaves out of everybody's sight. */
export function leaveThings(uid: number) {
  const things = OWN.map((key): Left['things'][number] => [key, $getStorage(key)]).filter(([, value]) => value !== '')
  OWN.forEach($removeStorage)
  $setStorage('formerUser', { uid, things } satisfies Left)
}

/**
 * Gives a user who comes back what he has left, unless he has something newer from his time as a guest. False when
 * somebody else was here last, whose things go for good.
 */
export function returnThings(uid: number) {
  const left = $getStorage<Left>('formerUser')
  $removeStorage('formerUser')
  if (!left || left.uid !== uid) return false
  for (const [key, value] of left.things) if ($getStorage(key) === '') $setStorage(key, value)
  return true
}
