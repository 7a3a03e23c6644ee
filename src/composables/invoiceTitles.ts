import { computed, ref } from 'vue'
import type { InvoiceTitle } from '@/api/records/invoice'
import { receiptlst } from '@/api/user'
import { events } from '@/platform/bus'
import { onUnload } from '@/platform/pages/lifecycle'

const PERSON = 1
const COMPANY = 2

/** The user's invoice titles, read anew whenever one was saved. */
export function useInvoiceTitles() {
  const compay = ref<InvoiceTitle[]>([])
  const user = ref<InvoiceTitle[]>([])
  const loaded = ref(false)
  let newest = 0

  async function listFn() {
    const request = ++newest
    const [companies, people] = await Promise.all(
      [COMPANY, PERSON].map((receipt_title_type) => receiptlst({ receipt_title_type })),
    )
    if (request !== newest) return
    compay.value = companies!.data
    user.value = people!.data
    loaded.value = true
  }
  onUnload(events.on('uploadPage', () => void listFn()))

  /** Only those that hold titles. */
  const groups = computed(() =>
    [
      { name: '单位', titles: compay.value },
      { name: '个人', titles: user.value },
    ].filter(({ titles }) => titles.length),
  )
  return { compay, user, groups, loaded, listFn }
}
