import { fetchFile } from './network'

/** The ending of a file's name or address in small letters, without the point; empty when there is none. */
export function fileEnding(address: string) {
  const name = address.split(/[?#]/)[0]!.split('/').at(-1)!
  return /\.([a-z\d]+)$/i.exec(name)?.[1]?.toLowerCase() ?? ''
}

/** Reads a file by its address, which may also be a data URL or one of a file on this device. */
export async function readFile(address: string): Promise<Blob> {
  if (/^(blob|data):/.test(address)) return (await window.fetch(address.replace(/[\r\n]/g, ''))).blob()
  const { statusCode, file } = await fetchFile(address)
  if (statusCode !== 200) throw new Error(`下载失败，状态码: ${statusCode}`)
  return file
}

/** The content at an address as a data URL without line breaks. */
export async function toDataUrl(address: string): Promise<string> {
  const content = await readFile(address)
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(content)
  })
}

/** Puts a file among the user's downloads, which is where a browser may write. */
export function saveFile(content: Blob, name: string) {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(content)
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}
