import type { DeliveryConfig, Sale, Shipment, SoldProduct } from '@/api/records/sale'
import type { Field } from '@/components/form/fields'
import { PRESALE } from '@/components/variants/goods'
import { isMobile } from '@/utils/texts'

export const [CARRIER, OWN, NONE, WAYBILL, CITY] = [1, 2, 3, 4, 5] as const

/** The ways in which an order can be sent. */
export function kindsOf({ is_virtual }: Pick<Sale, 'is_virtual'>, config?: DeliveryConfig) {
  if (is_virtual === 1) return [{ value: NONE, text: '虚拟发货' }]
  return [
    { value: CARRIER, text: '发货' },
    { value: OWN, text: '送货' },
    { value: NONE, text: '无需物流' },
    ...(Number(config?.tarvo_serve_dump) === 1 ? [{ value: WAYBILL, text: '电子面单' }] : []),
    ...(Number(config?.delivery_status) === 1 ? [{ value: CITY, text: '同城配送' }] : []),
  ]
}

const phone = (name: string, label: string, missing: string): Field => ({
  name,
  label,
  keyboard: 'tel',
  longest: 11,
  required: true,
  placeholder: `请输入${label}`,
  missing,
  fault: (phone) => (isMobile(phone) ? '' : '请填写正确的手机号码'),
})
const text = (name: string, label: string): Field => ({
  name,
  label,
  required: true,
  placeholder: `请输入${label}`,
  missing: `请填写${label}`,
})

/** What has to be told about each way; the carrier and its waybill are chosen apart. */
export const fieldsOf: Record<number, Field[]> = {
  [CARRIER]: [text('delivery_id', '快递单号')],
  [OWN]: [text('to_name', '送货人姓名'), phone('to_phone', '送货人电话', '请填写送货人手机号码')],
  [NONE]: [],
  [WAYBILL]: [
    text('from_name', '寄件人姓名'),
    phone('from_tel', '寄件人电话', '请填写寄件人手机号码'),
    text('from_addr', '寄件人地址'),
  ],
  [CITY]: [
    text('station_id', '配送站点'),
    { ...text('cargo_weight', '货物重量'), kind: 'number', unit: '公斤' },
    { name: 'mark', label: '配送备注', placeholder: '请输入配送备注' },
  ],
}

/** A line of the order, and how much of it is sent now. */
export interface Part {
  line: SoldProduct
  checked: boolean
  count: number
}

/** Rises with each parcel: what was sent is an order of its own by then, or the whole one, which leaves 0. */
export const sentOf = ({ status, orderProduct }: Pick<Sale, 'status' | 'orderProduct'>) =>
  status > 0 ? 0 : -orderProduct.reduce((pieces, { product_num }) => pieces + product_num, 0)

/** Whether the order has gone with another parcel, or another driver, than this one: a colleague was quicker. */
export const isOthers = ({ status, delivery_id }: Pick<Sale, 'status' | 'delivery_id'>, sent: Partial<Shipment>) =>
  status > 0 && Boolean(delivery_id && sent.delivery_id) && delivery_id !== sent.delivery_id

/** All that nobody wants money back for, unless the user has chosen before. */
export const partsOf = ({ orderProduct }: Sale, chosen: Part[] = []): Part[] =>
  orderProduct.map((line) => {
    const most = line.refund_num
    const former = chosen.find((part) => part.line.order_product_id === line.order_product_id)
    return { line, checked: most > 0 && (former?.checked ?? true), count: Math.min(former?.count ?? most, most) }
  })

export const canBeSplit = ({ orderProduct, activity_type }: Pick<Sale, 'orderProduct' | 'activity_type'>) =>
  activity_type !== PRESALE && (orderProduct.length > 1 || (orderProduct[0]?.refund_num ?? 0) > 1)

export const splitOf = (parts: Part[]): Shipment['split'] =>
  parts
    .filter(({ checked, count }) => checked && count > 0)
    .map(({ line, count }) => ({ id: line.order_product_id, num: count }))

/** What stays of a typed number of pieces. */
export function piecesOf(typed: string, most: number) {
  const number = Math.floor(Number(typed))
  return number > 0 ? Math.min(number, most) : 1
}

interface Chosen {
  type: number
  values: Record<string, string>
  /** The codes of the carrier and of its waybill. */
  company?: string
  waybill?: string
}

/** How the way of delivery is told to the server. */
export function wayOf({ type, values, company, waybill }: Chosen): Partial<Shipment> {
  if (type === CARRIER) return { delivery_id: values.delivery_id, delivery_name: company }
  if (type === OWN) return { delivery_name: values.to_name, delivery_id: values.to_phone }
  return type === WAYBILL ? { ...values, delivery_name: company, temp_id: waybill } : values
}
