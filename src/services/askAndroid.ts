import { messages } from '@/platform/messages'
import type { PermissionKind, Permissions } from '@/platform/vendors'

interface Request {
  names: string[]
  title: string
  text: string
}

const STORAGE = ['android.permission.READ_EXTERNAL_STORAGE', 'android.permission.WRITE_EXTERNAL_STORAGE']

/** What Android is asked for, and what the user reads meanwhile. */
const requests: Partial<Record<PermissionKind, Request>> = {
  location: {
    names: ['android.permission.ACCESS_FINE_LOCATION'],
    title: '对地理位置权限申请说明',
    text: '应用程序可以提供基于位置的服务、定位导航、附近搜索等功能。',
  },
  camera: {
    names: ['android.permission.CAMERA', ...STORAGE],
    title: '对摄像头/存储空间/照片权限申请说明',
    text: '便于您使用该功能上传您的照片/图片/视频及用于更换头像、发布商品/分享、下载、与客服沟通等场景中读取和写入相册和文件内容。',
  },
  photoLibrary: {
    names: STORAGE,
    title: '图片存储权限申请说明',
    text: '便于您使用该功能读取和写入相册',
  },
  call: {
    names: ['android.permission.CALL_PHONE'],
    title: '拨打/管理电话权限申请说明',
    text: '便于您使用该功能联系买家、客服等场景下使用',
  },
  scan: {
    names: ['android.permission.CAMERA', ...STORAGE],
    title: '扫一扫权限申请说明',
    text: '允许应用拍摄照片、视频和访问存储空间，扫描是为了让用户读取邀请二维码进行对邀请的验证。',
  },
  documentDownload: {
    names: ['android.permission.WRITE_EXTERNAL_STORAGE'],
    title: '下载文件权限申请说明',
    text: '允许应用下载文件到存储空间，下载文件是为了让用户读取资料。',
  },
  record: {
    names: ['android.permission.RECORD_AUDIO'],
    title: '录音权限申请说明',
    text: '便于您使用该功能上传视频、录音等场景下使用',
  },
}

/** Android 13 and later refuse the storage permissions unasked, and need none for what they once covered. */
const LAST_LEVEL_WITH_STORAGE = 32

/** Whether the phone allows it, or asks again at the next time. */
export async function askAndroid(permissions: Permissions, kind: PermissionKind) {
  const request = requests[kind]
  const hasStorage = permissions.apiLevel <= LAST_LEVEL_WITH_STORAGE
  const names = request?.names.filter((name) => hasStorage || !STORAGE.includes(name))
  if (!request || !names?.length) return true
  messages.explanation = { title: request.title, text: request.text }
  try {
    // Refused for this time is a yes: the phone's own call then meets the refusal.
    return (await permissions.requestAndroid(names)) >= 0
  } finally {
    messages.explanation = undefined
  }
}
