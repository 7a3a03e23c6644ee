import { ref, shallowRef } from 'vue'
import type { Order } from '@/api/records/order'
import { isTicket } from '@/components/order/rules'
import { isUnpaid, stageOf } from '@/components/order/stage'
import { adornment, type Pass } from '@/components/posters/passes'
import { toDataUrl } from '@/platform/files'
import { isOnTop, usePage } from '@/platform/pages/lifecycle'

/** The passes of a paid ticket that are complete, in the order of the server. */
async function passesOf(order: Order): Promise<Pass[]> {
  const [product] = order.orderProduct
  if (!product || isUnpaid(order) || stageOf(order) === 'cancelled' || !isTicket(product)) return []
  const { zhanhui_name = '', zhanhui_name_en = '' } = product.zh_data ?? {}
  const image = await adornment(toDataUrl(product.cart_info.product.image))
  const passes = order.gz_list.map(async ({ czs_name, company_name, qrcode, zhanwei_no }) => ({
    zhanhui_name,
    zhanhui_name_en,
    image,
    qrcode: czs_name && qrcode && (await toDataUrl(qrcode).catch(() => '')),
    lxrName: czs_name,
    mer_name: company_name,
    svg_id: product.svg_id.includes('menpiao') ? 'menpiao' : zhanwei_no,
  }))
  return (await Promise.all(passes)).filter(({ qrcode }) => qrcode)
}

/** The passes of an order, which open by themselves as soon as they are there. */
export function usePasses() {
  const page = usePage()
  const passes = shallowRef<Pass[]>([])
  const isOpen = ref(false)
  let latest: Order | undefined

  async function show(order: Order) {
    latest = order
    const found = await passesOf(order)
    if (latest !== order) return
    passes.value = found
    isOpen.value = found.length > 0 && isOnTop(page)
  }

  return { passes, isOpen, show }
}
