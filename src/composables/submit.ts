import { ref } from 'vue'
import { phoneTime } from '@/platform/clock'
import { tellFailure } from '@/services/request'

/**
 * Guards an action against a second tap: it stays busy until the action has ended, with whatever the action waits for.
 * Taps within the throttle time are ignored even after that. An action that fails says so.
 */
export function useSubmit<Arguments extends unknown[]>(
  action: (...args: Arguments) => Promise<unknown> | unknown,
  throttle = 0,
) {
  const busy = ref(false)
  let last = -Infinity

  async function submit(...args: Arguments) {
    // The phone's clock may have been set back.
    if (busy.value || Math.abs(phoneTime() - last) < throttle) return
    busy.value = true
    last = phoneTime()
    try {
      await action(...args)
    } catch (error) {
      tellFailure(error)
      throw error
    } finally {
      busy.value = false
    }
  }

  return { busy, submit }
}
