import { hasInjectionContext } from 'vue'
import { onAgain } from '@/platform/pages/lifecycle'

/**
 * Fetches something that belongs to the page. Where it has failed, it is fetched again, with the same arguments, once the
 * user taps "重新加载" anywhere on the page.
 */
export function useLoader<Arguments extends unknown[], Result>(fetch: (...args: Arguments) => Promise<Result>) {
  let failed: Arguments | undefined
  async function load(...args: Arguments) {
    failed = undefined
    try {
      return await fetch(...args)
    } catch (error) {
      failed = args
      throw error
    }
  }
  // A list may also be read without a page.
  if (hasInjectionContext()) onAgain(() => failed && void load(...failed))
  return load
}
