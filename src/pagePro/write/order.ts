import { ref, shallowRef, watch } from 'vue'
import type { InvoiceTitle } from '@/api/records/invoice'
import type { ExtensionField } from '@/api/records/order'
import { useFormCheck } from '@/components/form/check'
import { newForm, type Form } from '@/components/form/fields'
import { $showToast } from '@/platform/messages'
import { kept } from '@/platform/pages/lifecycle'
import { extensionFields } from './extension'
import type { usePreview } from './preview'

/** What the buyer adds to a priced order. */
export function useOrder(preview: ReturnType<typeof usePreview>, isVirtual: boolean) {
  const { address, order, isPriced, busy, submit } = preview
  /** By store: the buyer's remark, and to whom it makes out an invoice. */
  const remarks = kept<Record<string, string>>('remarks', {})
  const invoices = kept<Record<string, InvoiceTitle>>('invoices', {})
  const agrees = ref(true)
  /** What the server asks, with the form for it. A later preview leaves the buyer's answers as they are. */
  const questions = shallowRef<ExtensionField[]>([])
  const form = ref<Form>()
  watch(order, (order) => {
    if (!order?.order_extend?.length || form.value) return
    questions.value = order.order_extend
    form.value = newForm(extensionFields(order.order_extend))
  })
  const check = useFormCheck()

  async function isComplete() {
    if (!isVirtual) {
      if (!address.value) void $showToast('请选择地址')
      return !!address.value
    }
    const isFilled = !form.value || (await check(form.value))
    if (!agrees.value) void $showToast('请阅读并同意协议')
    return isFilled && agrees.value
  }

  const prepare = async () =>
    (await isComplete())
      ? {
          mark: remarks.value,
          receipt_data: invoices.value,
          extend: questions.value.map((question, place) => ({ ...question, value: form.value!.values[place]! })),
          post: address.value ?? ('' as const),
        }
      : undefined

  return {
    remarks,
    invoices,
    agrees,
    form,
    busy,
    /** Nobody can agree to a price that is still on its way. */
    place: () => (isPriced.value ? submit(prepare) : undefined),
  }
}
