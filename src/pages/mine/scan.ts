import { bindUserSpread, loginMeradmin } from '@/api/user'
import { BACK_OFFICE } from '@/config/settings'
import { platformName } from '@/platform/device'
import { $showToast, whileBusy } from '@/platform/messages'
import { vendors } from '@/platform/vendors'
import { $checkPermision } from '@/services/checkPermission'
import { $showModal } from '@/services/dialogs'
import { $getStorage, $setStorage } from '@/services/storage'
import { $getUrlParams } from '@/utils/texts'

const DECODED = '1000'

/** Android is asked once, before the first scan; the scanner of iOS asks by itself. */
async function mayScan() {
  if ($getStorage('isFirstScan')) return true
  if (platformName() === 'android' && !(await $checkPermision('scan', '相机或读取相册'))) return false
  $setStorage('isFirstScan', true)
  return true
}

async function bindReferrer(uid: string) {
  // The user has been told, and the code may serve to sign in all the same.
  await whileBusy('绑定中...', () => bindUserSpread({ spread_spid: uid })).catch(() => {})
}

/** Barcodes, pages of the app, addresses and what else begins with a scheme. */
const LEADS_ELSEWHERE = /^(\d+|\/.*|[a-z][\w+.-]*:.*)$/is

/** Whether the back office may have made the code, which holds a text of its own or an address there. */
const signsIn = (text: string) => text.startsWith(BACK_OFFICE) || !LEADS_ELSEWHERE.test(text)

/** Scans a code: it may name the user who recommends the app, and sign the merchant's back office in on a computer. */
export async function scanCode() {
  const { scanner } = vendors()
  if (!scanner || !(await mayScan())) return
  const { resp_code, resp_result: text } = await scanner.mpaasScan({
    scanType: ['qrCode', 'barCode'],
    hideAlbum: false,
  })
  if (resp_code !== DECODED || !text) return
  const { uid } = $getUrlParams(text)
  if (uid) await bindReferrer(uid)
  if (!signsIn(text)) return void (uid || $showToast('无法识别此码'))
  // Whoever shows the code gets into the back office, so it must be the user's own wish.
  if ($getStorage('token') && (await $showModal({ content: '确定在电脑上登录店铺后台吗？' })))
    await loginMeradmin({ key: text })
}
