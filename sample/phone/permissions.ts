/*
 * Keeps what the user has allowed and answers the app's questions about it in the manner of each
 * platform. The app's kinds and Android's permission names are first mapped to one shared set of
 * states. The service then reads a state or lets request ask by a dialog, which writes the answer
 * back. Tests may set the same states directly.
 */
import { platformName } from '@/platform/device'
import { perRun } from '@/platform/run'
import type { PermissionKind, Permissions } from '@/platform/vendors'
import { device } from './device'
import PermissionDialog from './PermissionDialog.vue'
import { ask } from './screens'

export const permissionNames = {
  camera: '相机',
  photoLibrary: '照片',
  record: '麦克风',
  location: '位置',
  call: '电话',
  notices: '通知',
}
export type Permission = keyof typeof permissionNames

/** "refused" may be asked again, which only Android does; "never" is changed in the settings only. */
export type PermissionState = 'undetermined' | 'allowed' | 'refused' | 'never'

export const permissions = perRun((): Record<Permission, PermissionState> => ({
  camera: 'undetermined',
  photoLibrary: 'undetermined',
  record: 'undetermined',
  location: 'undetermined',
  call: 'undetermined',
  notices: 'allowed',
}))

/**
 * Settled states return without a dialog. On Android two refusals lead from undetermined to
 * refused to never; on iOS the first already gives never.
 */
async function request(permission: Permission): Promise<PermissionState> {
  const state = permissions[permission]
  if (state === 'allowed' || state === 'never') return state
  const platform = platformName()
  const allowed = await ask('permission', PermissionDialog, { platform, permission })
  // Android takes the second refusal as final, iOS the first.
  const final = platform === 'ios' || state === 'refused'
  permissions[permission] = allowed ? 'allowed' : final ? 'never' : 'refused'
  return permissions[permission]
}

/**
 * Reading and writing storage share one state, so the answer to one holds for the other.
 */
const androidNames: Record<string, Permission> = {
  'android.permission.CAMERA': 'camera',
  'android.permission.READ_EXTERNAL_STORAGE': 'photoLibrary',
  'android.permission.WRITE_EXTERNAL_STORAGE': 'photoLibrary',
  'android.permission.RECORD_AUDIO': 'record',
  'android.permission.ACCESS_FINE_LOCATION': 'location',
  'android.permission.CALL_PHONE': 'call',
}

const hasStoragePermission = () => platformName() === 'ios' || device.apiLevel < 33

/** What the kind needs on this phone; some need nothing. */
function neededFor(kind: PermissionKind): Permission | undefined {
  // Scanning has no state of its own and stands or falls with the camera.
  if (kind === 'scan') return 'camera'
  if (kind === 'network' || kind === 'documentDownload') return undefined
  return kind === 'photoLibrary' && !hasStoragePermission() ? undefined : kind
}

export const permissionService: Omit<Permissions, 'openSettings' | 'apiLevel'> = {
  async requestAndroid(names) {
    // The worst answer wins: 1 allowed, 0 refused, -1 never. Allowed and never together give -1;
    // an empty list gives 1.
    let answer = 1
    for (const name of names) {
      const permission = androidNames[name]!
      // From version 13 on Android refuses these without a question.
      const state = permission === 'photoLibrary' && !hasStoragePermission() ? 'never' : await request(permission)
      answer = Math.min(answer, state === 'allowed' ? 1 : state === 'never' ? -1 : 0)
    }
    return answer
  },
  // Only looks and does not ask. Both refused and never read as denied.
  async queryIos(kind) {
    const permission = neededFor(kind)
    const state = permission ? permissions[permission] : 'allowed'
    return state === 'allowed' ? 'authorized' : state === 'undetermined' ? 'undetermined' : 'denied'
  },
  async ensure(kind) {
    const permission = neededFor(kind)
    if (!permission) return true
    // Asks only the first time. After a refusal this returns false without a dialog, unlike
    // requestAndroid, which asks again.
    if (permissions[permission] === 'undetermined') await request(permission)
    return permissions[permission] === 'allowed'
  },
}
