import { platformName } from '@/platform/device'
import { saveToAlbum } from '@/platform/media'
import { $showToast } from '@/platform/messages'
import { isAccessRefused } from '@/platform/vendors'
import { $checkPermision } from './checkPermission'

/** Saves a picture to the album and gives where it is. Tells the user when it can't be saved, and gives nothing then. */
export async function savePicture(address: string, label = '相册') {
  if (platformName() === 'android' && !(await $checkPermision('photoLibrary', label))) return undefined
  try {
    return await saveToAlbum(address)
  } catch (error) {
    if (isAccessRefused(error)) void $checkPermision('photoLibrary', '相册')
    else void $showToast('保存失败，请重试')
    return undefined
  }
}
