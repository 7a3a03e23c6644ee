import { fetchLater } from '@/platform/code'
import { platformName } from '@/platform/device'
import { vendors, type PermissionKind } from '@/platform/vendors'
import { $showModal } from '@/services/dialogs'

/** For taking pictures and for choosing them. */
export const askForCamera = () => $checkPermision('camera', '相机或读取相册')

/**
 * Whether the caller may go on with a call that needs the permission. A permission that is refused for good is a no,
 * and the user is shown the way to the settings. On Android ask before the call, on iOS after it was refused.
 */
export async function $checkPermision(kind: PermissionKind, label = ''): Promise<boolean> {
  const { permissions } = vendors()
  // A browser asks by itself.
  if (!permissions) return true
  const offerSettings = (showCancel: boolean) =>
    void $showModal({
      content: `${label}权限未打开，请前往设置打开权限`,
      showCancel,
      success: () => permissions.openSettings(),
    })

  if (platformName() === 'android') {
    const { askAndroid } = await fetchLater(() => import('./askAndroid'))
    const allowed = await askAndroid(permissions, kind)
    if (!allowed) offerSettings(true)
    return allowed
  }
  if (kind === 'network') offerSettings(false)
  if (kind === 'network' || kind === 'call') return true
  // What iOS has never asked for has no entry in the settings yet; the phone's own call will ask.
  const allowed = (await permissions.queryIos(kind)) !== 'denied'
  if (!allowed) offerSettings(true)
  return allowed
}
