import { ref, watch } from 'vue'
import type { InvoiceTitle } from '@/api/records/invoice'
import type { ExtensionField } from '@/api/records/order'
import { isSecret } from '@/components/form/typed'
import { $showToast } from '@/platform/messages'
import { kept } from '@/platform/pages/lifecycle'
import { firstFault } from './extension'
import type { usePreview } from './preview'

/** What the buyer adds to a priced order. */
export function useOrder(preview: ReturnType<typeof usePreview>, isVirtual: boolean, focus: (place: number) => void) {
  const { address, order, isPriced, busy, submit } = preview
  /** By store: the buyer's remark, and to whom it makes out an invoice. */
  const remarks = kept<Record<string, string>>('remarks', {})
  const invoices = kept<Record<string, InvoiceTitle>>('invoices', {})
  const agrees = ref(true)
  const answers = kept<ExtensionField[]>('answers', [], (answers) =>
    answers.map((answer) => (isSecret(answer.title) ? { ...answer, value: '' } : answer)),
  )
  // A later preview leaves the buyer's answers as they are.
  watch(order, (order) => {
    if (order?.order_extend?.length && !answers.value.length) answers.value = order.order_extend
  })

  function isComplete() {
    if (!isVirtual) {
      if (!address.value) void $showToast('请选择地址')
      return !!address.value
    }
    const fault = firstFault(answers.value)
    if (fault) focus(fault.place)
    const message = agrees.value ? fault?.message : '请阅读并同意协议'
    if (message) void $showToast(message)
    return !message
  }

  const prepare = () =>
    isComplete()
      ? {
          mark: remarks.value,
          receipt_data: invoices.value,
          extend: answers.value,
          post: address.value ?? ('' as const),
        }
      : undefined

  return {
    remarks,
    invoices,
    agrees,
    answers,
    busy,
    /** Nobody can agree to a price that is still on its way. */
    place: () => (isPriced.value ? submit(prepare) : undefined),
  }
}
