import type { AppRelease } from '@/api/records/home'
import { platformName, type PlatformName } from '@/platform/device'
import { sendRequest } from '@/platform/network'
import { vendors } from '@/platform/vendors'
import type { Reply } from '@/services/request'

/** 1 when the first version is the newer one, -1 when the second is, 0 when they are the same. */
export function compareVersions(a = '0', b = '0') {
  const [left, right] = [a, b].map((version) => version.split('.').map(Number)) as [number[], number[]]
  for (let place = 0; place < Math.max(left.length, right.length); place++) {
    const [one = 0, other = 0] = [left[place], right[place]]
    if (one > other) return 1
    if (one < other) return -1
  }
  return 0
}

/** Of a new version the server may tell nothing but its number. */
export interface Update extends Partial<AppRelease> {
  appPlatform: PlatformName
}

/** Finds a version of the app that is newer than the installed one, and rejects when there is none. */
export async function checkUpdate(): Promise<Update> {
  const appPlatform = platformName()
  const { version } = vendors()
  const query = new URLSearchParams({ type: appPlatform, version })
  // Without the request layer, so that no message tells when this fails.
  const { data: reply } = await sendRequest(`/api/common/sysconfig?${query}`, {})
  const release = (reply as Reply<AppRelease> | undefined)?.data
  if (!release || compareVersions(release.version, version) < 1) throw new Error('当前版本已经是最新的，不需要更新')
  return { ...release, appPlatform }
}
