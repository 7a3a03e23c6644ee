import type { FairOfOrder, OrderProduct } from '../records/order'
import type { SoldProduct } from '../records/sale'
import { goods, groupBuy } from './cart'
import { optional, type Empty } from './fill'
import { guarantee } from './products'

// What the goods of an order hold where the server says nothing: for the store, and for who has bought them.

export const soldProduct: Empty<SoldProduct> = {
  product_type: 0,
  product_num: 1,
  refund_num: 0,
  is_refund: 0,
  cart_info: { ...goods, activeSku: groupBuy },
}

const fair: Empty<FairOfOrder> = {
  zhanhui_name: '',
  zhanhui_name_en: '',
  kz_start_time: '',
  kz_end_time: '',
  zgmc: '',
  zgdz: '',
  latitude: 0,
  longitude: 0,
  zhmj: 0,
  zwsl: 0,
  zbdw: '',
  zwlx: '',
}
export const orderProduct: Empty<OrderProduct> = {
  ...soldProduct,
  product_sku: '',
  isMenpiao: false,
  sys_labels: '',
  svg_id: '',
  send_time: '',
  guaranteeTemplate: [guarantee],
  refundOrder: [{ refund_type: 0, status: 0, refund_message: '' }],
  zh_data: optional(fair),
}
