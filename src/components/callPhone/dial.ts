import { globalData } from '@/platform/device'
import { vendors } from '@/platform/vendors'
import { $checkPermision } from '@/utils/checkPermission'

const askPermission = () => $checkPermision('call', '拨打电话')

/** Android asks for the permission before the call. */
export const mayDial = async () => globalData.platform !== 'android' || askPermission()

/** Resolves when the user is back from the dialler, with whether it opened. */
export async function dial(number: string) {
  try {
    await vendors().dial(number.replace(/\s/g, ''))
    return true
  } catch {
    return false
  } finally {
    void askPermission()
  }
}
