import { capture } from '@/platform/capture'
import { showDialog, $showToast, whileBusy } from '@/platform/messages'
import { savePicture } from '@/services/savePicture'

/** Draws a poster. A failure is told to the user and gives nothing. */
export async function drawPoster(element: HTMLElement, scale: number, busy = '正在生成图片') {
  try {
    return await whileBusy(busy, () => capture(element, scale))
  } catch (error) {
    const reason = error instanceof Error ? error.message : ''
    void showDialog({ title: '提示', content: `【生成图片失败，请重试】${reason}`, showCancel: false })
    return undefined
  }
}

/** Saves a drawn poster to the album and tells the user how it went. False when it was not saved. */
export async function savePoster(url: string, label?: string) {
  const place = await savePicture(url, label)
  if (place) void $showToast(`保存图片成功，请在${place}查看`)
  return Boolean(place)
}
