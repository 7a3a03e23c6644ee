import { ref, shallowRef } from 'vue'
import type { Order } from '@/api/records/order'
import { isTicket } from '@/components/order/rules'
import { isUnpaid, stageOf } from '@/components/order/stage'
import { adornment, fetchCode, type Pass } from '@/components/posters/passes'
import { toDataUrl } from '@/platform/files'
import { $showToast } from '@/platform/messages'
import { isOnTop, usePage } from '@/platform/pages/lifecycle'

/** The passes of a paid ticket, in the order of the server. One whose code got lost on the way has none. */
async function passesOf(order: Order, codeAt: (address: string) => Promise<string>): Promise<Pass[]> {
  const [product] = order.orderProduct
  if (!product || isUnpaid(order) || stageOf(order) === 'cancelled' || !isTicket(product)) return []
  const { zhanhui_name = '', zhanhui_name_en = '' } = product.zh_data ?? {}
  const image = adornment(toDataUrl(product.cart_info.product.image))
  const complete = order.gz_list.filter(({ czs_name, qrcode }) => czs_name && qrcode)
  const passes = complete.map(async ({ czs_name, company_name, qrcode, zhanwei_no }) => ({
    zhanhui_name,
    zhanhui_name_en,
    qrcode: await codeAt(qrcode),
    image: await image,
    lxrName: czs_name,
    mer_name: company_name,
    svg_id: product.svg_id.includes('menpiao') ? 'menpiao' : zhanwei_no,
  }))
  return Promise.all(passes)
}

/** The passes of an order, which open by themselves as soon as they are there. */
export function usePasses() {
  const page = usePage()
  const passes = shallowRef<Pass[]>([])
  const isOpen = ref(false)
  /** Whether one can't be shown yet, so that somebody would not get in. */
  const isShort = ref(false)
  let latest: Order | undefined

  /** What is here once stays, whatever becomes of the line. */
  const codes = new Map<string, string>()
  async function codeAt(address: string) {
    const code = codes.get(address) ?? (await fetchCode(address).catch(() => ''))
    if (code) codes.set(address, code)
    return code
  }

  async function show(order: Order) {
    latest = order
    const found = await passesOf(order, codeAt)
    if (latest !== order) return
    passes.value = found.filter(({ qrcode }) => qrcode)
    isShort.value = passes.value.length < found.length
    isOpen.value = passes.value.length > 0 && isOnTop(page)
    if (isOpen.value && isShort.value) void $showToast('部分进场码加载失败，请稍后再试')
  }

  return { passes, isOpen, isShort, show }
}
