/*
 * Turns the query of a page into cards that can be sent in a chat. goodsOffer settles on at most
 * one way of selling the goods; offersOf puts it first and adds invoice, order and refund as far
 * as the query names them. Nothing is asked of the server until the fetch of an offer is called,
 * which wraps the answer under the key that its kind of card uses.
 */
import { getPresellProductDetail } from '@/api/chat'
import { getZhDetail } from '@/api/fairs'
import { getReceiptDetail } from '@/api/invoices'
import { getOrderDetail } from '@/api/orders'
import { getProductDetail } from '@/api/productDetails'
import { getCombinationDetail, getSeckillDetail } from '@/api/promotions'
import type { CardRecords, MessageKind } from '@/api/records/chat'
import { refundDetail } from '@/api/refunds'
import type { Query } from '@/platform/pages/paths'
import { KIND } from './kinds'

/** What the user came from and may send with one tap. */
export interface Offer {
  msn: string | number
  msn_type: MessageKind
  button: string
  /** The record of the card; undefined where the server knows none. */
  fetch(): Promise<CardRecords | undefined>
}

/** Of several ways in which the goods may be sold, the first holds. */
function goodsOffer(query: Query): Offer | undefined {
  // A missing key, or a value that doesn't begin with a number, gives NaN and so 0, which the
  // checks below take as absent.
  const idOf = (key: string) => Number.parseInt(query[key] ?? '') || 0
  const productId = idOf('productId')
  const presellId = idOf('presellId')
  const combinationId = idOf('combinationId')
  const seckillId = idOf('seckillId')
  const zhId = idOf('zhId')

  const offer = (msn: number, msn_type: MessageKind, fetch: Offer['fetch']) => ({
    msn,
    msn_type,
    fetch,
    button: '发送商品',
  })
  // The order of these checks decides: with seckillId 3 and productId 9 the offer is a flash sale
  // with msn 3, since the plain product is tried last.
  if (presellId) {
    return offer(presellId, KIND.presale, async () => ({
      presell: (await getPresellProductDetail(presellId)).data,
    }))
  }
  if (combinationId) {
    return offer(combinationId, KIND.groupBuy, async () => {
      const { product_group_id, price, product } = (await getCombinationDetail(combinationId)).data
      // The price stands after the spread, so that of the group purchase replaces one that the
      // product brings along.
      return { productGroup: { product_group_id, product: { ...product, price } } }
    })
  }
  if (seckillId) {
    return offer(seckillId, KIND.flashSale, async () => {
      const { data: product } = await getSeckillDetail(productId)
      return { productSeckill: { product_id: product.product_id, product } }
    })
  }
  if (zhId) return offer(zhId, KIND.fair, async () => ({ productZh: (await getZhDetail(zhId)).data }))
  if (productId) {
    return offer(productId, KIND.product, async () => ({
      product: (await getProductDetail(productId)).data,
    }))
  }
  return undefined
}

export function offersOf(query: Query): Offer[] {
  const { order_id, refund_order_id, invoiceId } = query
  const offers = [goodsOffer(query)]
  // Missing, empty, "0" and anything that isn't a number all fail here, so no offer is made from
  // them.
  if (Number(invoiceId)) {
    offers.push({
      msn: invoiceId!,
      msn_type: KIND.invoice,
      button: '发送发票单',
      fetch: async () => ({ StoreOrderReceipt: (await getReceiptDetail(invoiceId!)).data }),
    })
  }
  if (order_id) {
    offers.push({
      msn: order_id,
      msn_type: KIND.order,
      button: '发送订单',
      fetch: async () => ({ orderInfo: (await getOrderDetail(order_id)).data }),
    })
  }
  if (Number(refund_order_id)) {
    offers.push({
      msn: refund_order_id!,
      msn_type: KIND.refund,
      button: '发送退款单',
      fetch: async () => ({ refundOrder: (await refundDetail(refund_order_id!)).data }),
    })
  }
  // Without goods in the query the first place holds undefined; it is taken out, and the others
  // keep their order.
  return offers.filter((offer) => offer !== undefined)
}
