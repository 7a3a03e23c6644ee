import { SERVICE_ACCOUNT } from '@/config/settings'
import { copyText } from '@/platform/device'
import { $showToast } from '@/platform/messages'

/** Puts the customer service's WeChat account on the clipboard, and says so where that works. */
export async function copyServiceAccount() {
  try {
    await copyText(SERVICE_ACCOUNT)
  } catch {
    return
  }
  void $showToast('已复制微信号，请打开微信添加好友')
}
