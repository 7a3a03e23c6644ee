import { showDialog, $showToast, whileBusy, type DialogOptions } from '@/platform/messages'
import type { Reply } from '@/services/request'
import { sendAndRenew } from '@/services/sendAndRenew'

/** Asks; calls `success` or `cancel`, and resolves with whether the user confirmed. */
export async function $showModal(options: DialogOptions & { success?: () => void; cancel?: () => void } = {}) {
  const confirmed = await showDialog({
    ...options,
    title: options.title ?? '提示',
    content: options.content ?? '是否删除',
  })
  if (confirmed) options.success?.()
  else options.cancel?.()
  return confirmed
}

interface Question {
  title: string
  content: string
  /** Shown while it is being done. */
  busy?: string
}

/**
 * Asks first, and tells when it is done, in the server's words unless `done` has others. Whatever comes of it, `renew`
 * reads again what the page shows.
 */
export async function confirmDelete(
  { title, content, busy = '删除中...' }: Question,
  send: () => Promise<Reply> | false,
  renew: () => unknown,
  done: (reply: Reply) => unknown = ({ message }) => void $showToast(message, { icon: 'success' }),
) {
  if (!(await $showModal({ title, content }))) return
  await sendAndRenew(() => whileBusy(busy, send), done, renew)
}
