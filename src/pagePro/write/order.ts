import { ref, watch } from 'vue'
import { ordercreate } from '@/api/orders'
import type { InvoiceTitle } from '@/api/records/invoice'
import type { ExtensionField } from '@/api/records/order'
import { isSecret } from '@/components/form/typed'
import { useLeaving } from '@/composables/leaving'
import { useSubmit } from '@/composables/submit'
import type { PagePath } from '@/config/pages'
import { showLoading, $showToast } from '@/platform/messages'
import { tellChange } from '@/platform/pages/changes'
import { kept } from '@/platform/pages/lifecycle'
import type { QueryInput } from '@/platform/pages/paths'
import { redirect } from '@/platform/pages/stack'
import { says } from '@/services/sentences'
import { firstFault } from './extension'
import type { usePreview } from './preview'

/** What the buyer adds to a priced order, and its making. */
export function useOrder(preview: ReturnType<typeof usePreview>, isVirtual: boolean, focus: (place: number) => void) {
  const { address, order, isOld } = preview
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

  async function create(): Promise<[path: PagePath, query?: QueryInput] | undefined> {
    showLoading('提交中...')
    const reply = await ordercreate({
      ...preview.request(),
      pay_type: 'weixin',
      order_type: '0',
      mark: remarks.value,
      receipt_data: invoices.value,
      extend: answers.value,
      post: address.value ?? '',
    })
    if (!reply) return
    tellChange('orders')
    if (says(reply, 'paid')) return ['/pagePro/order/index']
    const { order_id, order_id2 } = reply.data.result
    return ['/pagePro/cashier/index', { id: order_id, id2: order_id2 }]
  }

  const { leave } = useLeaving()
  /** Where the order goes on, once it is made. */
  let next: Awaited<ReturnType<typeof create>>
  const { busy, submit } = useSubmit(async () => {
    if (!isComplete()) return
    try {
      next ??= await create()
    } catch (error) {
      return preview.renew(error)
    }
    if (next) await leave(() => redirect(...next!))
  }, 1000)

  return {
    remarks,
    invoices,
    agrees,
    answers,
    busy,
    /** Nobody can agree to a price that is still on its way. */
    place: () => (isOld.value ? undefined : submit()),
  }
}
