import { $showToast } from '@/platform/messages'
import { showOver } from '@/platform/pages/lifecycle'
import { $checkLogin } from '@/services/request'
import { useStore } from '@/store/app'
import CallSheet from './CallSheet.vue'
import { dial, mayDial } from './dial'

/** Lets a signed-in user phone somebody without either seeing the other's number. */
export function callPhone(toPhone: string) {
  if (!$checkLogin()) return
  if (toPhone === useStore().userInfo.phone) void $showToast('这是您自己的电话')
  else showOver(CallSheet, { toPhone })
}

/** Lets a signed-in user dial a number as it is. Resolves when he is back, with whether the dialler opened. */
export const dialPhone = async (number: string) => $checkLogin() && (await mayDial()) && dial(number)
