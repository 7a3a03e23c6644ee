import { bindUserSpread, loginMeradmin } from '@/api/user'
import { platformName } from '@/platform/device'
import { showLoading } from '@/platform/messages'
import { vendors } from '@/platform/vendors'
import { $checkPermision } from '@/utils/checkPermission'
import { $getUrlParams, $showModal } from '@/utils/common'
import { $getStorage, $setStorage } from '@/utils/storage'

const DECODED = '1000'

/** Android is asked once, before the first scan; the scanner of iOS asks by itself. */
async function mayScan() {
  if ($getStorage('isFirstScan')) return true
  if (platformName() === 'android' && !(await $checkPermision('scan', '相机或读取相册'))) return false
  $setStorage('isFirstScan', true)
  return true
}

async function bindReferrer(uid: string) {
  showLoading('绑定中...')
  // The user has been told, and the code may serve to sign in all the same.
  await Promise.resolve(bindUserSpread({ spread_spid: uid })).catch(() => {})
}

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
  // Whoever shows the code gets into the back office, so it must be the user's own wish.
  if ($getStorage('token') && (await $showModal({ content: '是否确认登录商户后台？' })))
    await loginMeradmin({ key: text })
}
