/*
 * Copies a text and says so only once that has worked: a failed copy rejects to the caller before
 * the toast, which itself isn't waited for.
 */
import { copyText } from '@/platform/device'
import { showToast } from '@/platform/messages'

export async function copyFn(text: string) {
  await copyText(text)
  void showToast({ title: '复制成功' })
}
