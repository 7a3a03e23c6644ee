import { copyText } from '@/platform/device'
import { $showToast } from '@/platform/messages'

/** Puts a text on the clipboard and says so. */
export async function copyAndTell(text: string, message = '复制成功') {
  await copyText(text)
  void $showToast(message)
}
