import type { UploadPolicy } from '@/api/records/upload'
import { aliyunUploadFileKey } from '@/api/uploads'
import { now } from '@/platform/clock'
import { platformName } from '@/platform/device'
import { chooseImage, chooseVideo, type PickedFile, type PickedVideo } from '@/platform/media'
import { $showToast, whileBusy } from '@/platform/messages'
import { uploadForm } from '@/platform/network'
import { isAccessRefused } from '@/platform/vendors'
import { askForCamera, $checkPermision } from '@/services/checkPermission'
import { partsAt } from '@/utils/dates'
import { generateBitRandomNumber } from '@/utils/texts'

const FAILED = '当前网络不佳~ 请重新上传'

export interface UploadOptions {
  /** What the loading indicator says. */
  title: string
  /** Keeps the user from tapping meanwhile. */
  mask?: boolean
  /** The message when no answer came at all; the empty text shows none. */
  lost?: string
  /** Hears how much of a file has been sent, from 0 to 1, with the file's place. */
  onProgress?: (share: number, place: number) => void
}

/** The name under which the storage keeps a file: random characters, the day, the time and the file's ending. */
export function objectKey(file: { name: string; type: string }, time = now()) {
  const { year, month, day } = partsAt(time)
  const ending = /\.([a-z\d]+)$/i.exec(file.name)?.[1] ?? /^\w+\/([a-z\d]+)(?![-.\w])/.exec(file.type)?.[1]
  return `${generateBitRandomNumber(6)}${year}${month}${day}${time}${ending ? `.${ending.toLowerCase()}` : ''}`
}

/** The storage reads the fields in this order and ignores what comes after the file. */
function formFor(file: File, key: string, policy: UploadPolicy) {
  const form = new FormData()
  const fields = {
    key,
    policy: policy.policy,
    OSSAccessKeyId: policy.AccessKeyId,
    'x-oss-signature-version': policy['x-oss-signature-version'],
    'x-oss-credential': policy['x-oss-credential'],
    'x-oss-date': policy['x-oss-date'],
    'x-oss-signature': policy.signature,
    'x-oss-security-token': policy['x-oss-security-token'],
    success_action_status: '200',
  }
  for (const [name, value] of Object.entries(fields)) form.append(name, value)
  form.append('file', file)
  return form
}

/**
 * Puts files into the object storage and gives their addresses in the order in which they arrived. When one fails,
 * the user is told and there are none.
 */
export const uploadFiles = (files: File[], { title, mask = false, ...rest }: UploadOptions) =>
  whileBusy(title, () => sendFiles(files, rest), { mask })

async function sendFiles(files: File[], { lost = FAILED, onProgress }: Omit<UploadOptions, 'title'>) {
  const addresses: string[] = []
  let policy: UploadPolicy
  try {
    ;({ data: policy } = await aliyunUploadFileKey())
  } catch {
    void $showToast(FAILED)
    return []
  }

  const send = async (file: File, place: number) => {
    const key = objectKey(file)
    const reply = await uploadForm({
      address: policy.host,
      form: formFor(file, key, policy),
      onProgress: (share) => onProgress?.(share, place),
    }).catch(() => undefined)
    if (reply?.statusCode === 200) {
      addresses.push(`${policy.host}/${key}`)
      return
    }
    const message = reply ? FAILED : lost
    if (message) void $showToast(message)
  }
  await Promise.all(files.map(send))
  return addresses.length === files.length ? addresses : []
}

const askForVideo = async () => (await askForCamera()) && (await $checkPermision('record', '麦克风'))

/** Android is asked before the phone's own picker opens; iOS explains once that was refused. */
async function withAccess<Picked>(ask: () => Promise<boolean>, pick: () => Promise<Picked>) {
  if (platformName() === 'android' && !(await ask())) return undefined
  try {
    return await pick()
  } catch (error) {
    if (isAccessRefused(error)) await ask()
    else void $showToast((error as Error).message)
    return undefined
  }
}

/** Lets the user pick pictures; none when they cancel or refuse the access. */
export const pickImages = async (choice: Parameters<typeof chooseImage>[0]): Promise<PickedFile[]> =>
  (await withAccess(askForCamera, () => chooseImage(choice))) ?? []

/** In seconds, how long the camera records. */
const LONGEST_RECORDING = 60

/**
 * Lets the user pick or record a video; undefined when they cancel, refuse the access or pick one of more than `longest`
 * seconds, which they are told. Without such a limit one from the album may be of any length.
 */
export async function pickVideo(longest?: number): Promise<PickedVideo | undefined> {
  const video = await withAccess(askForVideo, () => chooseVideo(longest ?? LONGEST_RECORDING))
  // A recording of 15 seconds lasts a little longer.
  if (!video || !longest || Math.floor(video.duration) <= longest) return video
  void $showToast(`该视频长度大于${longest}秒，请重新上传！`)
  return undefined
}
