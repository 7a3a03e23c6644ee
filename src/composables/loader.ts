import { hasInjectionContext, onUnmounted } from 'vue'
import { onAgain } from '@/platform/pages/lifecycle'
import { Failure } from '@/services/request'

/** What only the next step of a closed page would ask fails without a word. */
const unasked = () => Promise.reject<never>(Object.assign(new Failure({}), { isTold: true }))

/**
 * Fetches something that belongs to the page. Where that has failed, or is about to, it is fetched again in the same way
 * once the user taps "重新加载" anywhere on the page.
 */
export function useLoader<Arguments extends unknown[], Result>(fetch: (...args: Arguments) => Promise<Result>) {
  let last: { args: Arguments; result: Promise<Result> } | undefined
  let isClosed = false
  function load(...args: Arguments) {
    const result = isClosed ? unasked() : fetch(...args)
    last = { args, result }
    return result
  }
  // A list may also be read without a page.
  if (hasInjectionContext()) {
    onUnmounted(() => (isClosed = true))
    onAgain(() => {
      const asked = last
      asked?.result.catch(() => {
        if (asked === last) void load(...asked.args)
      })
    })
  }
  return load
}
