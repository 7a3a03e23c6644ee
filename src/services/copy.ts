import { SERVICE_ACCOUNT } from '@/config/settings'
import { copyText } from '@/platform/device'
import { $showToast } from '@/platform/messages'

/** Puts a text on the clipboard and says so, or that the phone doesn't let it. */
export async function copyAndTell(text: string, message = '复制成功') {
  const isCopied = await copyText(text).then(
    () => true,
    () => false,
  )
  void $showToast(isCopied ? message : '复制失败，请重试')
}

/** Puts the customer service's WeChat account on the clipboard. */
export const copyServiceAccount = () => copyAndTell(SERVICE_ACCOUNT, '已复制微信号，请打开微信添加好友')
