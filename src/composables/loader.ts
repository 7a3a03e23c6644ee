import { hasInjectionContext } from 'vue'
import { onAgain } from '@/platform/pages/lifecycle'

/**
 * Fetches something that belongs to the page. Where that has failed, or is about to, it is fetched again in the same way
 * once the user taps "重新加载" anywhere on the page.
 */
export function useLoader<Arguments extends unknown[], Result>(fetch: (...args: Arguments) => Promise<Result>) {
  let last: { args: Arguments; result: Promise<Result> } | undefined
  function load(...args: Arguments) {
    const result = fetch(...args)
    last = { args, result }
    return result
  }
  // A list may also be read without a page.
  if (hasInjectionContext()) {
    onAgain(() => {
      const asked = last
      asked?.result.catch(() => {
        if (asked === last) void load(...asked.args)
      })
    })
  }
  return load
}
