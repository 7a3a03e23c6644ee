import { whileBusy } from '@/platform/messages'
import { tellChange } from '@/platform/pages/changes'
import { $showModal } from '@/services/dialogs'
import type { Reply } from '@/services/request'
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
