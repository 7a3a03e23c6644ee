/*
 * Loads the industries, builds the form from them and sends it. Until they have come there is no
 * form, and applying does nothing. A phone that differs from the account's stops the sending and
 * raises a question: the user either goes back to the form or takes the account's number, which
 * sends at once.
 */
import { ref, watch } from 'vue'
import { getCategoryList } from '@/api/categories'
import { applyMsvipSpread } from '@/api/commission'
import { useFormCheck } from '@/components/form/check'
import { useLeaving } from '@/composables/leaving'
import { useRecord } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
import { whileBusy } from '@/platform/messages'
import { open } from '@/platform/pages/stack'
import { $checkLogin } from '@/services/request'
import { sendAndRenew } from '@/services/sendAndRenew'
import { useStore } from '@/store/app'
import { followUser, refreshUser } from '@/store/session'
import { newApplication } from './application'

/** Takes an application to become a partner. */
export function useApplication() {
  const store = useStore()
  const form = ref<ReturnType<typeof newApplication>>()
  const industries = useRecord(async () => {
    const reply = await getCategoryList()
    const names = reply.data.list.map(({ cate_name }) => cate_name)
    // Loading again keeps the form, and so what the user has typed.
    form.value ??= newApplication(names, store.userInfo.phone)
    return reply
  })
  // Somebody may sign in meanwhile.
  watch(
    () => store.userInfo.phone,
    (phone) => {
      // Only an empty field is filled; a number that was typed before signing in stays.
      if (form.value && phone) form.value.values.phone ||= phone
    },
  )

  const check = useFormCheck()
  /** The phone in the form is not that of the account, and the user is asked which counts. */
  const asksForPhone = ref(false)
  const { leave } = useLeaving()
  const { busy, submit: send } = useSubmit(() => {
    const patchUser = followUser()
    return sendAndRenew(
      () => whileBusy('提交中...', () => applyMsvipSpread(form.value!.values)),
      () => {
        patchUser({ is_msvip_spread: 1 })
        return leave(() => open('/pageMine/brokerage/brokerageApplySuccess/index'))
      },
      refreshUser,
    )
  })

  return {
    form,
    industries,
    asksForPhone,
    busy,
    async apply() {
      // The form is checked last, so a guest or a form that hasn't loaded ends this before any
      // field is faulted.
      if (!$checkLogin() || !form.value || !(await check(form.value))) return
      if (form.value.values.phone === store.userInfo.phone) await send()
      else asksForPhone.value = true
    },
    // The typed number stays, so applying again with it asks again.
    keepForm() {
      asksForPhone.value = false
    },
    takeOwnPhone() {
      asksForPhone.value = false
      // Sending goes straight on, without `apply`, which would check the form and compare the
      // phones again.
      form.value!.values.phone = store.userInfo.phone ?? ''
      return send()
    },
  }
}
export type Application = ReturnType<typeof useApplication>
