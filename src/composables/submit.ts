import { ref } from 'vue'
import { hideLoading, showLoading } from '@/platform/messages'
import { followPage } from '@/platform/pages/stack'
import { perRun } from '@/platform/run'
import { Failure, isLost, known, type Reply, tellFailure } from '@/services/request'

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
    if (busy.value || Date.now() - last < throttle) return
    busy.value = true
    last = Date.now()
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

const state = perRun(() => ({
  /** The server may have what was sent last: its answer got lost. */
  isUnsure: false,
}))

/**
 * Sends what nobody wants twice, such as a post. When the answer gets lost, `find` looks whether the server has it: at
 * once, and again before another try is sent.
 */
export async function sendOnce<Data, Found = Data>(
  send: () => Promise<Reply<Data>> | false,
  find: () => Promise<Found | undefined>,
): Promise<Reply<Data | Found> | false> {
  const isHere = followPage()
  async function look() {
    if (isHere()) showLoading('正在确认是否已提交...')
    const data = await find().finally(hideLoading)
    if (data === undefined) return undefined
    state.isUnsure = false
    return { ...known(data), message: '已提交成功' }
  }

  const earlier = state.isUnsure && (await look())
  if (earlier) return earlier
  try {
    const reply = await send()
    state.isUnsure = false
    return reply
  } catch (error) {
    state.isUnsure = isLost(error)
    const found = state.isUnsure && (await look().catch(() => undefined))
    if (found) return found
    // That it failed was covered by the look.
    throw state.isUnsure ? new Failure({}) : error
  }
}

/** The entry that says the same as what was sent. */
export const sameAs = <Row extends object>(rows: Row[], sent: { [Field in keyof Row]?: unknown }) =>
  rows.find((row) => Object.entries(sent).every(([field, value]) => row[field as keyof Row] === value))
