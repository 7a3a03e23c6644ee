import type { CardRecords, MessageKind } from '@/api/records/chat'
import { FLASH_SALE, GROUP_BUY } from '@/components/variants/goods'
import type { Destination } from '@/platform/pages/stack'
import { KIND } from './kinds'

/** What a card shows: goods with a large picture, or an order and the like under its number. */
export interface Card {
  /** What the number is, and the number. */
  label?: string
  number?: string
  canCopy?: boolean
  picture?: string
  name: string
  price?: string
  onRequest?: boolean
  /** How many pieces. */
  count?: number
  /** The price is for all pieces, and says how many; otherwise the picture does. */
  isTotal?: boolean
  to?: Destination
}

/** Who looks at the card, and whose it is. */
export interface View {
  /** The store, where its people look and not the user. */
  service?: number
  isOwn: boolean
}

type Message = CardRecords & { msn_type: MessageKind }

const priced = ({ image, store_name, price, is_yijia }: NonNullable<CardRecords['productGroup']>['product']) => ({
  picture: image,
  name: store_name,
  price,
  onRequest: is_yijia === 1,
})

/** The card of a message; none for a text, or where the server doesn't give the record. */
export function cardOf(message: Message, { service, isOwn }: View): Card | undefined {
  const { product, orderInfo, refundOrder, presell, productGroup, productSeckill, productZh } = message
  const invoice = message.StoreOrderReceipt
  switch (message.msn_type) {
    case KIND.product: {
      if (!product?.product_id) return undefined
      const { product_id: id, product_type: type } = product
      return { ...priced(product), to: ['/pagePro/detail/index', { id, type }] }
    }
    case KIND.order: {
      if (!orderInfo) return undefined
      const { order_id, order_sn, total_num, pay_price, orderProduct } = orderInfo
      const goods = orderProduct?.[0]?.cart_info?.product
      return {
        label: '订单号：',
        number: order_sn,
        canCopy: true,
        count: total_num,
        price: pay_price,
        picture: goods?.image,
        name: goods?.store_name ?? '',
        to: service
          ? ['/pageAdmin/orderDetail/index', { id: order_id, merId: service }]
          : ['/pagePro/orderdetail/index', { order_id }],
      }
    }
    case KIND.refund: {
      if (!refundOrder) return undefined
      const { refund_order_id: id, refund_order_sn: number, refund_num: count, refund_price: price } = refundOrder
      const line = refundOrder.refundProduct?.[0]?.product.cart_info
      const card = { number, count, price, picture: line?.product.image, name: line?.product.store_name ?? '' }
      if (service && isOwn) return { ...card, label: '订单号：', canCopy: true }
      const label = '退款单号：'
      // The page for users shows nobody else's refunds.
      if (service) return { ...card, label, to: ['/pageAdmin/orderRefundDetail/index', { id, merId: service }] }
      const to: Card['to'] = ['/pagePro/refundDetail/index', { refundOrderId: id, type: 1 }]
      return isOwn ? { ...card, label, isTotal: true, to } : { ...card, label, price: line?.productAttr.price, to }
    }
    case KIND.presale:
      if (!presell?.product_presell_id) return undefined
      return { picture: presell.product?.image, name: presell.store_name, price: presell.price }
    case KIND.groupBuy: {
      if (!productGroup?.product_group_id) return undefined
      const { product, product_group_id: id } = productGroup
      return { ...priced(product), to: ['/pagePro/detail/index', { id, type: GROUP_BUY }] }
    }
    case KIND.flashSale: {
      if (!productSeckill) return undefined
      const { product, product_id: id } = productSeckill
      return { ...priced(product), to: ['/pagePro/detail/index', { id, type: FLASH_SALE }] }
    }
    case KIND.fair: {
      if (!productZh) return undefined
      const { product, product_id: id, zhanhui_name: name } = productZh
      return { picture: product?.slider_image?.[0], name, to: ['/pagepublic/huiyi/index', { id }] }
    }
    case KIND.invoice: {
      if (!invoice) return undefined
      const { order_receipt_id: invoiceId, storeOrder } = invoice
      const line = storeOrder?.orderProduct?.[0]
      return {
        label: '发票订单号：',
        number: storeOrder?.order_sn,
        count: line?.product_num,
        isTotal: true,
        price: line?.product_price,
        picture: line?.cart_info.product.image,
        name: line?.cart_info.product.store_name ?? '',
        to: service ? undefined : ['/pageMine/invoiceDetail/index', { invoiceId }],
      }
    }
  }
  return undefined
}
