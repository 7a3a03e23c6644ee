import { showLoading, $showToast } from '@/platform/messages'
import { $showModal } from './common'
import type { Reply } from './request'

interface Question {
  title: string
  content: string
  /** Shown while it is being done. */
  busy?: string
}

/** Asks first, and tells when it is done. True if it was. */
export async function confirmDelete(
  { title, content, busy = '删除中...' }: Question,
  send: () => Promise<Reply> | false,
) {
  if (!(await $showModal({ title, content }))) return false
  showLoading(busy)
  const reply = await send()
  if (reply) void $showToast(reply.message, { icon: 'success' })
  return Boolean(reply)
}
