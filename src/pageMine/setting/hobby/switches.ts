/*
 * Supplies two settings switches, each tied to a field of the user, its two values and the request
 * that saves it.
 */
import { update_tongzhi } from '@/api/notices'
import { updataUserInfo } from '@/api/user'
import { useSwitch } from '@/composables/userSwitch'
import { followSession } from '@/services/request'
import { $getStorage, $setStorage } from '@/services/storage'

/** Whether the phone shows notices is decided by a record of its own. */
async function setNotices(is_tongzhi: number) {
  // Taken before the request, so that a reply arriving after the session has changed doesn't write
  // to the record.
  const isCurrent = followSession()
  const reply = await update_tongzhi({ is_tongzhi })
  if (isCurrent()) $setStorage('globalNoticeData', { ...($getStorage<object>('globalNoticeData') || {}), is_tongzhi })
  return reply
}

export const useNoticeSwitch = () => useSwitch('is_tongzhi', 1, 0, setNotices)
/**
 * This field switches between 2 and 1, not 1 and 0.
 */
export const useFanSwitch = () => useSwitch('is_show_yinsi', 2, 1, (is_show_yinsi) => updataUserInfo({ is_show_yinsi }))
