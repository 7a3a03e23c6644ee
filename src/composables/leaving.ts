import { $showToast, type ToastOptions } from '@/platform/messages'
import { isOnTop, onShow, onUnload, usePage } from '@/platform/pages/lifecycle'
import { back } from '@/platform/pages/stack'

/** For pages that end by themselves. A page that the user has closed meanwhile takes no other page with it. */
export function useLeaving() {
  const page = usePage()
  let goes: (() => unknown) | undefined
  let tells: (() => unknown) | undefined

  function go() {
    const step = goes
    goes = undefined
    return step?.()
  }
  function tell() {
    const step = tells
    tells = undefined
    step?.()
  }
  onShow(go)
  onUnload(tell)

  /** Does what takes this page off the stack: now, with its result, or once no other page lies above it. */
  function leave(step: () => unknown = () => back()) {
    goes = step
    return isOnTop(page) ? go() : undefined
  }

  /** Leaves after a message, and tells others why just before; they hear it too when the user leaves earlier. */
  async function leaveWith(message: string, telling?: () => unknown, step?: () => unknown, options?: ToastOptions) {
    tells = telling
    // Who has gone on is only told.
    await $showToast(message, { mask: isOnTop(page), ...options })
    tell()
    await leave(step)
  }

  return { leave, leaveWith }
}
