import type { Cart, CartLine, LineProduct, LineSku } from '../../src/api/records/cart'
import type { MerchantRow } from '../../src/api/records/company'
import type { InvoiceApplication } from '../../src/api/records/invoice'
import type { Order, OrderPreview, OrderProduct } from '../../src/api/records/order'
import type { ProductDetail } from '../../src/api/records/product'
import type { Refund } from '../../src/api/records/refund'
import type { RefundClaim, Sale } from '../../src/api/records/sale'
import { toCents, toText } from './money'
import { omit, pick } from './rows'

// What the answers tell. Each tells what it is asked for, and no page can count on more.

const goodsOf = <Fact extends keyof LineProduct = never, Price extends keyof LineSku = never>(
  { product, productAttr }: { product: LineProduct; productAttr: LineSku },
  facts: Fact[],
  prices: Price[],
) => ({
  product: { ...pick(product, 'image', 'store_name'), ...pick(product, ...facts) },
  productAttr: { sku: productAttr.sku, ...pick(productAttr, ...prices) },
})

/** An order in the list. */
export const shownOrder = (order: Order) => ({
  ...pick(order, 'order_id', 'group_order_id', 'group_order_id2', 'merchant', 'status', 'paid', 'is_del'),
  ...pick(order, 'activity_type', 'presellOrder', 'duigong_aduit', 'total_num', 'total_postage', 'pay_price'),
  /** Only whether there is one. */
  receipt: order.receipt && {},
  orderProduct: order.orderProduct.map((line) => ({
    ...pick(line, 'order_id', 'product_id', 'product_type', 'product_num', 'product_sku', 'sys_labels'),
    ...pick(line, 'activity_id', 'send_time', 'is_refund'),
    cart_info: goodsOf(line.cart_info, [], ['price', 'shichang_price']),
  })),
})

/** An order's own page. Its fair has a position, without which nobody could be led there. */
export const shownOrderPage = ({ receipt, ...order }: Order) => ({
  ...order,
  receipt: receipt && {
    order_receipt_id: receipt.order_receipt_id,
    receipt_info: pick(receipt.receipt_info, 'receipt_title'),
  },
  orderProduct: order.orderProduct.map((line) => ({
    ...line,
    cart_info: {
      ...goodsOf(line.cart_info, ['type'], ['image', 'price', 'ot_price', 'shichang_price']),
      activeSku: line.cart_info.activeSku,
    },
  })),
})

/** A refund in the list. */
export const shownRefund = (refund: Refund) => ({
  ...pick(refund, 'refund_order_id', 'refund_type', 'merchant', 'status'),
  refundProduct: refund.refundProduct.map(({ product, ...state }) => ({
    ...state,
    product: { product_num: product.product_num, cart_info: goodsOf(product.cart_info, [], ['price', 'ot_price']) },
  })),
})

/** A refund's own page. */
export const shownRefundPage = (refund: Refund) => ({
  // Messages lead here without knowing the kind, so that `refund_type` has to come along.
  ...omit(refund, 'merchant'),
  refundProduct: refund.refundProduct.map(({ product }) => ({
    product: { product_num: product.product_num, cart_info: goodsOf(product.cart_info, ['price'], ['price']) },
  })),
})

/** A line of an order that may be refunded. */
export const shownRefundable = (line: OrderProduct) => ({
  ...pick(line, 'product_type', 'product_num', 'refund_num'),
  cart_info: { ...goodsOf(line.cart_info, [], ['price', 'ot_price']), activeSku: line.cart_info.activeSku },
})

const shownLine = ({ product, productAttr, ...line }: CartLine) => ({
  ...pick(line, 'cart_id', 'cart_num', 'product_id', 'product_type', 'ActiveSku'),
  product: pick(product, 'image', 'store_name', 'once_min_count', 'once_max_count'),
  productAttr: productAttr && pick(productAttr, 'sku', 'price', 'org_price'),
})
export const shownCart = ({ list, fail }: Cart) => ({
  list: list.map((store) => ({ ...store, list: store.list.map(shownLine) })),
  fail: fail.map(shownLine),
})

/** Only goods tell how each store sends them (`send_info`); the preview itself knows one way for all. */
export const shownPreview = (preview: OrderPreview) => ({
  ...preview,
  order: preview.order.map((store) => ({
    ...store,
    list: store.list.map((line) => ({
      ...line,
      ...goodsOf(
        line,
        ['unit_name', 'guaranteeTemplate', 'send_info'],
        ['image', 'price', 'org_price', 'shichang_price'],
      ),
      activeSku: line.activeSku && omit(line.activeSku, 'product_group_id'),
    })),
  })),
})

/**
 * Goods on their own page; what marks them in lists is left to these. A flash sale's `active_id` stays, since messages
 * about it go by that.
 */
export const shownProduct = ({ product_prefer: offer, ...product }: ProductDetail) => ({
  ...omit(product, 'is_coupon', 'is_group', 'is_seckill', 'is_good', 'extension_price', 'extension_self'),
  product_prefer: offer && omit(offer, 'discount_rate'),
})

/** Goods that a team buys. */
export const shownTeamGoods = ({ merchant, ...product }: ProductDetail) => ({
  ...pick(product, 'product_id', 'image', 'store_name', 'store_info', 'price', 'stock', 'attr', 'new_sku'),
  ...pick(product, 'is_yijia', 'is_extension', 'max_extension'),
  merchant: pick(merchant, 'mer_id', 'service_phone'),
})

/** A store in a list, with some of its goods. */
export const shownStore = (store: MerchantRow) => ({
  ...pick(store, 'mer_id', 'mer_name', 'mer_avatar', 'mer_info', 'mer_phone', 'msvip_image', 'mini_banner', 'video1'),
  ...pick(store, 'chengli_time', 'category_name', 'type_name', 'region_city', 'product_count', 'visit_num', 'is_care'),
  recommend: store.recommend.map((product) =>
    pick(product, 'product_id', 'product_type', 'image', 'price', 'is_yijia', 'sales'),
  ),
})

/** An order in its store's list. */
export const shownSale = (sale: Sale) => ({
  ...pick(sale, 'order_id', 'order_sn', 'create_time', 'activity_type', 'order_type', 'refunding'),
  ...pick(sale, 'remark', 'total_num', 'total_price', 'pay_postage', 'coupon_price', 'integral_price', 'pay_price'),
  orderProduct: sale.orderProduct.map((line) => ({
    ...pick(line, 'product_num', 'is_refund'),
    cart_info: goodsOf(line.cart_info, [], ['price']),
  })),
})

/** An order as its store works on it. */
export const shownSalePage = ({ order_id: _id, ...sale }: Sale) => ({
  ...sale,
  orderProduct: sale.orderProduct.map((line) => ({
    ...line,
    cart_info: { ...goodsOf(line.cart_info, [], ['price', 'ot_price']), activeSku: line.cart_info.activeSku },
  })),
})

/** What a buyer wants back from a store. */
export const shownClaim = (claim: RefundClaim) => ({
  ...claim,
  refundProduct: claim.refundProduct.map(({ refund_num, product }) => ({
    refund_num,
    product: { cart_info: goodsOf(product.cart_info, [], ['price']) },
  })),
})

/** An invoice that was asked for, with the goods on it. */
export const shownInvoice = ({ receipt_info, storeOrder, ...application }: InvoiceApplication) => ({
  ...application,
  receipt_info:
    receipt_info && pick(receipt_info, 'receipt_type', 'receipt_title_type', 'receipt_title', 'duty_paragraph'),
  storeOrder: storeOrder && {
    ...storeOrder,
    orderProduct: storeOrder.orderProduct.map((line) => ({
      product_num: line.product_num,
      cart_info: goodsOf(line.cart_info, [], ['price']),
    })),
  },
})

// What the cards in a chat stand for.

const SHOWN_IN_CHATS = ['image', 'store_name'] as const
export const goodsCard = (product: Pick<LineProduct, 'image' | 'store_name'> & { price: string }) =>
  pick(product, ...SHOWN_IN_CHATS, 'price')
export const orderCard = (order: Order) => ({
  ...pick(order, 'order_id', 'order_sn', 'mer_id', 'total_num', 'pay_price'),
  orderProduct: order.orderProduct.map(({ cart_info }) => ({
    cart_info: { product: pick(cart_info.product, ...SHOWN_IN_CHATS) },
  })),
})
export const refundCard = (refund: Refund) => ({
  ...pick(refund, 'refund_order_id', 'refund_order_sn', 'refund_num', 'refund_price'),
  refundProduct: refund.refundProduct.map(({ product: { cart_info } }) => ({
    product: {
      cart_info: {
        product: pick(cart_info.product, ...SHOWN_IN_CHATS),
        productAttr: pick(cart_info.productAttr, 'price'),
      },
    },
  })),
})
export const invoiceCard = ({
  order_sn,
  receipt,
  orderProduct,
}: Pick<Order, 'order_sn' | 'receipt'> & { orderProduct: Pick<OrderProduct, 'product_num' | 'cart_info'>[] }) => ({
  order_receipt_id: receipt!.order_receipt_id,
  storeOrder: {
    order_sn,
    orderProduct: orderProduct.map(({ product_num, cart_info }) => ({
      product_num,
      product_price: toText(toCents(cart_info.productAttr.price) * product_num),
      cart_info: { product: pick(cart_info.product, ...SHOWN_IN_CHATS) },
    })),
  },
})
