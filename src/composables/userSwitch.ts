import { computed, ref } from 'vue'
import type { User } from '@/api/records/user'
import { useStore } from '@/store/app'
import { followUser } from '@/store/session'
import { useSubmit } from './submit'

/** A field of the user's record as a switch. It turns at once, and back when the server doesn't take it. */
export function useSwitch(
  field: 'is_tongzhi' | 'is_show_yinsi',
  on: number,
  off: number,
  send: (value: number) => unknown,
) {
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
