import type { StoredKey } from '@/config/stored'
import { $getStorage, $setStorage } from '@/services/storage'

/** What the user has searched for in the mall, in stores and everywhere. */
export const SEARCHED = 'historyKeyWord'

/** The words searched for that are kept under a storage key. */
export function searchedWords(key: StoredKey): string[] {
  const words = $getStorage<string[]>(key)
  return Array.isArray(words) ? words : []
}

/** Keeps a new word, the newest first unless told otherwise; one that is there already keeps its place. */
export function keepWord(key: StoredKey, word: string, atEnd = false) {
  const words = searchedWords(key)
  if (!word || words.includes(word)) return words
  const kept = atEnd ? [...words, word] : [word, ...words]
  $setStorage(key, kept)
  return kept
}
