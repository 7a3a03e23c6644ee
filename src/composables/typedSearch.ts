import { nextTick, ref, shallowRef, watch } from 'vue'
import { tellFailure } from '@/services/request'
import { latestOnly } from './latest'
import { useTimer } from './timer'

/** Whoever types on within this time, in ms, is not done yet. */
const PAUSE = 200

/**
 * Searches while the user types: `v-model:typed` of a `SearchField`. Only the newest answer counts, and what was found
 * stays until there is another.
 */
export function useTypedSearch<Found>(find: (word: string) => Promise<Found>) {
  const word = ref('')
  const found = shallowRef<Found>()
  const { start, stop } = useTimer()
  const ask = latestOnly(find)

  /** Without waiting any longer. */
  async function search() {
    stop()
    try {
      found.value = (await ask(word.value)) ?? found.value
    } catch (error) {
      tellFailure(error)
    }
  }
  watch(word, () => start(() => void search(), PAUSE))

  return {
    word,
    found,
    search,
    /** For a field that was cleared, not emptied: nothing is searched for. */
    rest: () => void nextTick(stop),
  }
}
