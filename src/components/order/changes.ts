import { whileBusy } from '@/platform/messages'
import { onChange, tellChange } from '@/platform/pages/changes'
import { isOnTop, onHide, onShow, usePage } from '@/platform/pages/lifecycle'
import { $showModal } from '@/services/dialogs'
import { withoutWord, type Reply } from '@/services/request'
import { sendAndRenew } from '@/services/sendAndRenew'

/**
 * Sends what changes orders, and goes on once the server has done it. Every open page then reads its orders again; after
 * a refusal too, since they are not as they looked, and after a lost answer. It ends when `done` has ended.
 */
export const changeOrders = <Answer>(
  send: () => Promise<Answer | false | undefined> | false,
  done: (answer: Answer) => unknown,
) => sendAndRenew(send, done, () => tellChange('orders'), '网络异常，请以订单的最新状态为准')

/** The same for what the user has to confirm first; `done` hears what the server says to it. */
export async function confirmChange(
  { title, content, busy = '加载中...' }: { title: string; content: string; busy?: string },
  send: () => Promise<Reply> | false,
  done: (message: string) => unknown,
) {
  if (!(await $showModal({ title, content }))) return
  await changeOrders(
    () => whileBusy(busy, send),
    ({ message }) => done(message),
  )
}

/**
 * Has a page read its orders again, without a word, after each change and each time the user comes back to it: the other
 * side changes them too, and the page that he has just left may have told him.
 */
export function renewOrders(renew: () => unknown) {
  let isRead = false
  function read() {
    if (isRead) return
    isRead = true
    // Who comes back often hears of a change at the same moment.
    queueMicrotask(() => (isRead = false))
    void withoutWord(renew)
  }
  onChange('orders', read)

  // One that a restart brings back below others was read before its time.
  let isAway = !isOnTop(usePage())
  onHide(() => (isAway = true))
  onShow(() => {
    if (isAway) read()
    isAway = false
  })
}
