import { ref, shallowRef, watch } from 'vue'
import type { InvoiceTitle } from '@/api/records/invoice'
import type { ExtensionField } from '@/api/records/order'
import { useFormCheck } from '@/components/form/check'
import { newForm, type Form } from '@/components/form/fields'
import { readInvoiceTitles } from '@/composables/invoiceTitles'
import { latestOnly } from '@/composables/latest'
import { $showToast, whileBusy } from '@/platform/messages'
import { kept, onShow } from '@/platform/pages/lifecycle'
import { extensionFields } from './extension'
import type { usePreview } from './preview'

/** What the buyer adds to a priced order. */
export function useOrder(preview: ReturnType<typeof usePreview>, isVirtual: boolean) {
  const { address, order, isPriced, busy, submit } = preview
  /** By store: the buyer's remark, and to whom it makes out an invoice. */
  const remarks = kept<Record<string, string>>('remarks', {})
  const invoices = kept<Record<string, InvoiceTitle>>('invoices', {})
  function chooseInvoice(title: InvoiceTitle | null | undefined, mer_id: number | string) {
    if (title) invoices.value[mer_id] = title
    else delete invoices.value[mer_id]
  }
  const readTitles = latestOnly(readInvoiceTitles)
  /** The chosen titles may have been mended or deleted since. */
  async function renewInvoices() {
    if (!Object.keys(invoices.value).length) return
    const titles = await readTitles()
    if (!titles) return
    for (const [mer_id, chosen] of Object.entries(invoices.value)) {
      const isChosen = ({ user_receipt_id }: InvoiceTitle) => user_receipt_id === chosen.user_receipt_id
      chooseInvoice(titles.find(isChosen), mer_id)
    }
  }
  /** While it is on its way. Browsers send equal questions one by one: on a slow line a second one would fail. */
  let renewal: Promise<void> | undefined
  onShow(() => {
    renewal = renewInvoices().finally(() => (renewal = undefined))
  })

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

  async function prepare() {
    if (!(await isComplete())) return undefined
    await whileBusy('提交中...', () => renewal ?? renewInvoices())
    return {
      mark: remarks.value,
      receipt_data: invoices.value,
      extend: questions.value.map((question, place) => ({ ...question, value: form.value!.values[place]! })),
      post: address.value ?? ('' as const),
    }
  }

  return {
    remarks,
    invoices,
    chooseInvoice,
    agrees,
    form,
    busy,
    /** Nobody can agree to a price that is still on its way. */
    place: () => (isPriced.value ? submit(prepare) : undefined),
  }
}
