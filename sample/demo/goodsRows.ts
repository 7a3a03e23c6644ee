/*
 * Builds the goods that a demo list shows, one for each look a card can have: bare, overlong,
 * discounted, with member prices or commission. Each starts from the same plain goods, and row()
 * lays its differences over them.
 */
import type { ProductRow } from '@/api/records/product'
import { productPicture } from '../pictures'

const plain: ProductRow['product'] = {
  image: '',
  store_name: '',
  store_info: '',
  price: '120.00',
  svip_price: '0.00',
  m_svip_price: '0.00',
  is_yijia: 0,
  is_discount: 0,
  is_coupon: 0,
  is_group: 0,
  is_seckill: 0,
  send_region: '',
  is_extension: 0,
  extension_price: '0.00',
  extension_self: 0,
}
const kinds = [
  'crusher',
  'dryer',
  'mixer',
  'chiller',
  'robot',
  'screw',
  'bearing',
  'pipe',
  'valve',
  'mould',
  'pp',
] as const
/**
 * A price of 102.00 is 85 per cent of the plain 120.00, which agrees with the rate.
 */
const offer = { price: '102.00', svip_price: '', m_svip_price: '', discount_rate: 85, start_time: 0, end_time: 0 }

/**
 * Counts the rows made, so neighbours get different pictures. A row put in between shifts the
 * pictures of those after it.
 */
let turn = 0
/**
 * product changes the nested record, more the row around it; a price set in one leaves the other
 * as it was.
 */
const row = (store_name: string, product: Partial<typeof plain> = {}, more: Partial<ProductRow> = {}): ProductRow => ({
  product_id: 20101,
  product_type: 0,
  sys_labels: [],
  image: productPicture(kinds[turn++ % kinds.length]!, 1),
  store_name,
  store_info: '',
  price: '120.00',
  ot_price: '150.00',
  m_svip_price: '0.00',
  sales: 12,
  product: { ...plain, ...product },
  ...more,
})

/** Goods with every price and mark that a list may show. */
export const goodsRows = [
  row('只有名称和价格'),
  row('整数价格', {}, { price: '1280000' }),
  row(
    '名称特别特别长的一台全自动伺服节能卧式注塑机 1600吨 日用品家电外壳专用 现货三天发',
    { send_region: '新疆维吾尔自治区乌鲁木齐市', m_svip_price: '1268000.00' },
    { price: '1280000.50', store_info: '说明也特别长：比普通定量泵机型省电约四成，保修三年，上门安装调试' },
  ),
  row('价格面议', { is_yijia: 1, m_svip_price: '90.00', is_coupon: 1 }, { store_info: '按图纸报价' }),
  row('限时折扣', { is_discount: 1, product_prefer: offer, is_coupon: 1, send_region: '上海' }),
  row('拼团又秒杀', { is_group: 1, is_seckill: 1 }),
  row('两种会员价', { m_svip_price: '99.00', svip_price: '95.00', send_region: '江苏苏州' }),
  row('只有VIP价', { svip_price: '95.00' }),
  row('分享有佣金', { is_extension: 1, extension_price: '3.60' }),
  row('自购也省', { is_extension: 1, extension_price: '3.60', extension_self: 1 }),
]
