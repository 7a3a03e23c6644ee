import { platformName } from './device'
import { saveFile } from './files'
import { PhoneError, vendors, type PermissionKind, type PictureSource } from './vendors'

export interface PickedFile {
  /** Its address on this device, good until the app restarts or the file is released. */
  path: string
  name: string
  size: number
  file: File
}

export interface PickedVideo extends PickedFile {
  width: number
  height: number
  /** In seconds. */
  duration: number
}

async function ensureAccess(kind: PermissionKind) {
  if ((await vendors().permissions?.ensure(kind)) === false) {
    throw new PhoneError('没有访问权限', platformName() === 'ios' ? 2 : undefined)
  }
}

const picked = (file: File): PickedFile => ({ path: URL.createObjectURL(file), name: file.name, size: file.size, file })
/** The browser holds a file for as long as it has an address. */
export const releaseFile = ({ path }: PickedFile) => URL.revokeObjectURL(path)

/** Pictures from the album or the camera; none when the user cancels. Rejects when the access is refused. */
export async function chooseImage({
  count = 9,
  sizeType = ['original', 'compressed'],
  sourceType = ['album', 'camera'],
}: { count?: number; sizeType?: ('original' | 'compressed')[]; sourceType?: PictureSource[] } = {}): Promise<
  PickedFile[]
> {
  await ensureAccess('camera')
  const files = await vendors().pickFiles('image/*', count, sourceType)
  return (sizeType.includes('original') ? files : await Promise.all(files.map(compress))).map(picked)
}

/**
 * One video; undefined when the user cancels. Rejects when the access is refused. The camera records for so many
 * seconds at most; one from the album may be longer.
 */
export async function chooseVideo(longest: number): Promise<PickedVideo | undefined> {
  await ensureAccess('camera')
  await ensureAccess('record')
  const [file] = await vendors().pickFiles('video/*', 1, ['album', 'camera'], longest)
  if (!file) return undefined
  const video = picked(file)
  // Not every browser can play what a phone records; the video can be sent all the same.
  const info = await getVideoInfo(video.path).catch(() => ({ width: 0, height: 0, duration: 0 }))
  return { ...video, ...info }
}

const COMPRESSED_SIDE = 1920
const QUALITY = 0.85

/** Draws a part of a picture into a new file of the same name, with no side longer than told. */
export async function cutImage(
  file: File,
  picture: CanvasImageSource,
  part: { x: number; y: number; width: number; height: number },
  longestSide: number,
) {
  const scale = Math.min(1, longestSide / Math.max(part.width, part.height))
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(part.width * scale)
  canvas.height = Math.round(part.height * scale)
  canvas
    .getContext('2d')!
    .drawImage(picture, part.x, part.y, part.width, part.height, 0, 0, canvas.width, canvas.height)
  const content = await new Promise<Blob | null>((resolve) => {
    canvas.toBlob(resolve, file.type, QUALITY)
  })
  if (!content) throw new Error('图片处理失败')
  return new File([content], file.name, { type: content.type })
}

/** A photograph that is smaller in pixels and bytes; other pictures stay as they are. */
async function compress(file: File) {
  if (file.type !== 'image/jpeg') return file
  const picture = await createImageBitmap(file)
  const small = await cutImage(
    file,
    picture,
    { x: 0, y: 0, width: picture.width, height: picture.height },
    COMPRESSED_SIDE,
  )
  // A photograph takes some 50 MB until then.
  picture.close()
  return small.size < file.size ? small : file
}

/** The picture's own size. */
export async function getImageInfo(address: string) {
  const picture = new Image()
  picture.src = address
  await picture.decode()
  return { width: picture.naturalWidth, height: picture.naturalHeight }
}

/** The video's own size, and its length in seconds. */
export function getVideoInfo(address: string): Promise<{ width: number; height: number; duration: number }> {
  const video = document.createElement('video')
  video.preload = 'metadata'
  return new Promise((resolve, reject) => {
    video.onloadedmetadata = () =>
      resolve({ width: video.videoWidth, height: video.videoHeight, duration: video.duration })
    video.onerror = () => reject(new PhoneError(video.error?.message || '视频读取失败'))
    video.src = address
  })
}

/** Saves a picture or video to the album; in a browser that is the user's downloads. */
export async function saveToAlbum(address: string) {
  await ensureAccess('photoLibrary')
  await saveFile(address)
}
