import { platformName } from './device'
import { readFile, saveFile } from './files'
import { whileBusy } from './messages'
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

/** In a browser one may pick any file, whatever was asked for. */
async function pick(kind: 'image' | 'video', ...options: [count: number, sources: PictureSource[], longest?: number]) {
  const files = await vendors().pickFiles(`${kind}/*`, ...options)
  if (files.every(({ type }) => type.startsWith(`${kind}/`))) return files
  throw new PhoneError(kind === 'image' ? '只能选择图片' : '只能选择视频')
}

const picked = (file: File): PickedFile => ({ path: URL.createObjectURL(file), name: file.name, size: file.size, file })
/** The browser holds a file for as long as it has an address. */
export const releaseFile = ({ path }: PickedFile) => URL.revokeObjectURL(path)

/** Pictures from the album or the camera; none when the user cancels. Rejects when the access is refused. */
export async function chooseImage({
  count = 9,
  sizeType = ['original', 'compressed'],
}: { count?: number; sizeType?: ('original' | 'compressed')[] } = {}): Promise<PickedFile[]> {
  await ensureAccess('camera')
  const files = await pick('image', count, ['album', 'camera'])
  const small = sizeType.includes('compressed') ? await whileBusy('加载中...', () => compressAll(files)) : files
  return small.map(picked)
}

/**
 * One video; undefined when the user cancels. Rejects when the access is refused, or when this device can't read the
 * video. The camera records for so many seconds at most; one from the album may be longer.
 */
export async function chooseVideo(longest: number): Promise<PickedVideo | undefined> {
  await ensureAccess('camera')
  await ensureAccess('record')
  const [file] = await pick('video', 1, ['album', 'camera'], longest)
  if (!file) return undefined
  const video = picked(file)
  try {
    return { ...video, ...(await getVideoInfo(video.path)) }
  } catch {
    releaseFile(video)
    throw new PhoneError('无法读取该视频，请换一个')
  }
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
  const picture = await createImageBitmap(file).catch(() => {
    throw new PhoneError('无法读取该图片，请换一个')
  })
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

/** One after the other, as each takes that much. */
async function compressAll(files: File[]) {
  const small: File[] = []
  for (const file of files) small.push(await compress(file))
  return small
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

const ENDINGS: Record<string, string> = {
  'image/jpeg': 'jpg',
  'image/png': 'png',
  'image/gif': 'gif',
  'image/webp': 'webp',
}

/**
 * The picture at an address, as a file that any album shows. Other users' files come this way too: what is no picture
 * is refused, and none keeps a name of its own.
 */
async function readPicture(address: string) {
  const content = await readFile(address)
  const path = URL.createObjectURL(content)
  const picture = new Image()
  picture.src = path
  await picture.decode().finally(() => URL.revokeObjectURL(path))
  const name = `veltora-${Date.now()}`
  const ending = ENDINGS[content.type]
  if (ending) return new File([content], `${name}.${ending}`, { type: content.type })
  const { naturalWidth: width, naturalHeight: height } = picture
  const target = new File([], `${name}.png`, { type: 'image/png' })
  return cutImage(target, picture, { x: 0, y: 0, width, height }, Infinity)
}

/** Saves a picture to the phone's album, or to a browser's downloads, and tells where it is. */
export async function saveToAlbum(address: string): Promise<'相册' | '浏览器的下载列表'> {
  await ensureAccess('photoLibrary')
  const picture = await readPicture(address)
  const { album } = vendors()
  if (album) {
    await album(picture)
    return '相册'
  }
  saveFile(picture, picture.name)
  return '浏览器的下载列表'
}
