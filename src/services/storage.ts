import type { StoredKey } from '@/config/stored'
import { readStored, removeStored, writeStored } from '@/platform/storage'

/** The value stored under the key, or the empty text. */
export function $getStorage<Value = string>(key: StoredKey): Value | '' {
  return (readStored(key) ?? '') as Value | ''
}

export const $setStorage = (key: StoredKey, value: unknown) => writeStored(key, value)
export const $removeStorage = (key: StoredKey) => removeStored(key)
