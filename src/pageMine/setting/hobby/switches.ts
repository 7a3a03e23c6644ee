import { computed, ref } from 'vue'
import { update_tongzhi } from '@/api/notices'
import type { User } from '@/api/records/user'
import { updataUserInfo } from '@/api/user'
import { useSubmit } from '@/composables/submit'
import { followSession } from '@/services/request'
import { $getStorage, $setStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { followUser } from '@/store/session'

/** A field of the user's record as a switch. It turns at once, and back when the server doesn't take it. */
function useSwitch(field: 'is_tongzhi' | 'is_show_yinsi', on: number, off: number, send: (value: number) => unknown) {
  const store = useStore()
  const asked = ref<boolean>()
  const { submit } = useSubmit(async (isOn: boolean) => {
    const patchUser = followUser()
    asked.value = isOn
    try {
      const value = isOn ? on : off
      if (await send(value)) patchUser({ [field]: value } as Partial<User>)
    } finally {
      asked.value = undefined
    }
  })
  return computed({ get: () => asked.value ?? store.userInfo[field] === on, set: (isOn) => void submit(isOn) })
}

/** Whether the phone shows notices is decided by a record of its own. */
async function setNotices(is_tongzhi: number) {
  const isCurrent = followSession()
  const reply = await update_tongzhi({ is_tongzhi })
  if (isCurrent()) $setStorage('globalNoticeData', { ...($getStorage<object>('globalNoticeData') || {}), is_tongzhi })
  return reply
}

export const useNoticeSwitch = () => useSwitch('is_tongzhi', 1, 0, setNotices)
export const useFanSwitch = () => useSwitch('is_show_yinsi', 2, 1, (is_show_yinsi) => updataUserInfo({ is_show_yinsi }))
