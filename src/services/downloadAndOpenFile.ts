import { platformName } from '@/platform/device'
import { fileEnding } from '@/platform/files'
import { $showToast } from '@/platform/messages'
import { downloadFile } from '@/platform/network'
import { decodeValue } from '@/platform/pages/paths'
import { followPage } from '@/platform/pages/stack'
import { vendors, type OtherApp } from '@/platform/vendors'
import { $showModal } from '@/services/dialogs'

type DocumentKind = 'pdf' | 'word' | 'excel' | 'ppt' | 'image'

const kinds: Record<string, DocumentKind> = {
  pdf: 'pdf',
  doc: 'word',
  docx: 'word',
  xls: 'excel',
  xlsx: 'excel',
  ppt: 'ppt',
  pptx: 'ppt',
  jpg: 'image',
  jpeg: 'image',
  png: 'image',
  gif: 'image',
}

interface Viewer {
  name: string
  androidName: OtherApp['androidName']
}

const office: Viewer = { name: 'WPS Office', androidName: 'cn.wps.moffice_eng' }
/** What to install when nothing on the phone can show a document. */
const viewers: Partial<Record<DocumentKind, Viewer>> = {
  pdf: { name: 'PDF阅读器', androidName: 'com.adobe.reader' },
  word: office,
  excel: office,
  ppt: office,
}

async function download(address: string) {
  try {
    return await downloadFile(address)
  } catch (error) {
    throw new Error(`下载失败: ${(error as Error).message}`)
  }
}

/**
 * Shows a document of the server in the phone's viewer, unless the user has left the page meanwhile. Tells him how it
 * went, and never rejects.
 */
export async function downloadAndOpenFile(address: string): Promise<void> {
  const isHere = followPage()
  const kind = kinds[fileEnding(address)]
  try {
    const { statusCode, path } = await download(address)
    if (statusCode !== 200) throw new Error(`下载失败，状态码: ${statusCode}`)
    if (!kind) throw new Error('不支持的文件类型')
    if (!isHere()) return
    // The phone writes a file of this name: nothing in it leads to another folder, or reads backwards.
    const name = decodeValue(address.split(/[?#]/)[0]!.split('/').at(-1)!).replace(/[\\/\p{C}]/gu, '_')
    await vendors().openDocument({ path, name, fileType: kind === 'pdf' ? 'pdf' : 'all' })
    void $showToast('文件打开成功', { icon: 'success' })
  } catch (error) {
    console.warn('文件操作失败:', error)
    const { message } = error as Error
    void $showToast(`操作失败: ${message}`)
    const viewer = kind && viewers[kind]
    if (viewer && message.includes('没有应用可以打开此文件')) offerViewer(viewer)
  }
}

function offerViewer({ name, androidName }: Viewer) {
  if (platformName() === 'android') {
    void $showModal({
      content: `需要安装${name}才能打开此文件，是否现在安装？`,
      success: () => void vendors().apps?.open(`market://details?id=${androidName}`),
    })
  } else {
    void $showModal({ content: `请安装${name}来打开此类文件`, showCancel: false })
  }
}
