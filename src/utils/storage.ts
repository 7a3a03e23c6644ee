import type { StoredKey } from '@/config/stored'
import { readStored, removeStored, writeStored } from '@/platform/storage'

/** The value stored under the key, or the empty text. */
export function $getStorage<Value = string>(key: StoredKey): Value | '' {
  return (readStored(key) ?? '') as Value | ''
}

export const $setStorage = (key: StoredKey, value: unknown) => writeStored(key, value)
export const $removeStorage = (key: StoredKey) => removeStored(key)

/** Digits only; the empty text passes too. */
export const $authPhone = (text: string) => /^\d*$/.test(text)

/** The shape of an 18-character identity number, its date of birth included. The check digit is not verified. */
export const $idCard = (text: string) =>
  /^[1-9]\d{5}(18|19|20)\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dXx]$/.test(text)
