import { showLoading, $showToast } from '@/platform/messages'
import { tellChange } from '@/platform/pages/changes'
import { $showModal } from '@/services/dialogs'
import { isLost, type Reply } from '@/services/request'

/**
 * Sends what changes orders, and goes on once the server has done it. Every open page then reads its orders again; after
 * a refusal too, since they are not as they looked, and after a lost answer. It ends when `done` has ended.
 */
export async function changeOrders<Data>(
  send: () => Promise<Reply<Data>> | false,
  done: (reply: Reply<Data>) => unknown,
) {
  let following: unknown
  try {
    const reply = await send()
    if (reply) following = done(reply)
  } catch (error) {
    if (isLost(error)) void $showToast('网络异常，请以订单的最新状态为准')
    throw error
  } finally {
    tellChange('orders')
  }
  await following
}

/** The same for what the user has to confirm first; `done` hears what the server says to it. */
export async function confirmChange(
  { title, content, busy }: { title: string; content: string; busy?: string },
  send: () => Promise<Reply> | false,
  done: (message: string) => unknown,
) {
  if (!(await $showModal({ title, content }))) return
  showLoading(busy)
  await changeOrders(send, ({ message }) => done(message))
}
