import { globalData } from '@/platform/device'
import { $showToast } from '@/platform/messages'
import { vendors } from '@/platform/vendors'
import { $checkPermision } from '@/services/checkPermission'

const askPermission = () => $checkPermision('call', '拨打电话')

/** Android asks for the permission before the call. */
export const mayDial = async () => globalData.platform !== 'android' || askPermission()

/** Numbers come from stores and users too. With a "*" or "#" they could change the phone itself, such as forward its calls. */
const isNumber = (text: string) => /^\+?\d[\d-]*$/.test(text)

/** Resolves when the user is back from the dialler, with whether it opened. */
export async function dial(text: string) {
  const number = text.replace(/\s/g, '')
  if (!isNumber(number)) {
    void $showToast('电话号码有误，无法拨打')
    return false
  }
  try {
    await vendors().dial(number)
    return true
  } catch {
    return false
  } finally {
    void askPermission()
  }
}
