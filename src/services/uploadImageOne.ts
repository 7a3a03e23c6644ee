/*
 * Has one picture chosen, posts it as a form and hands the parsed reply to one of two callbacks.
 * What goes wrong while sending ends in a toast, not a rejection. Neither callback runs without a
 * picture, after a 403 or for an unreadable answer.
 */
import { BASE_URL, TOKEN_HEADER } from '@/config/settings'
import { chooseImage, type PickedFile } from '@/platform/media'
import { $showToast, whileBusy } from '@/platform/messages'
import { uploadForm } from '@/platform/network'
import { isAccessRefused } from '@/platform/vendors'
import { askForCamera } from '@/services/checkPermission'
import type { Reply } from '@/services/request'
import { $getStorage } from '@/services/storage'
import { wordsIn } from '@/utils/texts'
import { readAnswer } from './answers'

type ImageOptions = NonNullable<Parameters<typeof chooseImage>[0]> & {
  /** The path behind "/api/". */
  url?: string
  /** The form's field that holds the file. */
  name?: string
}

const FAILED = '上传图片失败'

function send(picture: PickedFile, url: string, name: string) {
  const form = new FormData()
  form.append('filename', name)
  form.append(name, picture.file)
  // The field's name also ends the path: "a/b" given as plain text goes to "/api/a/b/field".
  const address = `${BASE_URL}/api/${url}/${name}`
  const header = { [TOKEN_HEADER]: `Bearer ${$getStorage('token')}` }
  return whileBusy('图片上传中', () => uploadForm({ address, form, header }), { mask: false })
}

/** Lets the user pick a picture and sends it to the server, not to the object storage. */
export async function uploadImageOne(
  options: ImageOptions | string,
  onSuccess: (reply: Reply) => void,
  onFailure?: (reply: Reply) => void,
) {
  // `choice` is spread last below, so it may override count and size; still only the first picture
  // is sent.
  const { url = '', name = 'field', ...choice } = typeof options === 'string' ? { url: options } : options
  await askForCamera()
  let picture: PickedFile | undefined
  try {
    ;[picture] = await chooseImage({ count: 1, sizeType: ['compressed'], ...choice })
  } catch (error) {
    if (isAccessRefused(error)) await askForCamera()
    else void $showToast((error as Error).message || FAILED)
  }
  if (!picture) return

  let reply: Reply
  try {
    const { statusCode, data } = await send(picture, url, name)
    // Comes before parsing, so this body need not be JSON.
    if (statusCode === 403) {
      void $showToast(wordsIn(data) || FAILED)
      return
    }
    // An empty body or a JSON null becomes an empty object.
    reply = readAnswer(JSON.parse(data || '{}') ?? {})
  } catch {
    void $showToast(FAILED)
    return
  }
  // Outside the `try`, so an error thrown by `onSuccess` isn't shown as a failed upload.
  if (Number(reply.status) === 200) {
    onSuccess(reply)
    return
  }
  onFailure?.(reply)
  void $showToast(reply.message || FAILED)
}
