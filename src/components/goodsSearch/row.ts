import type { ProductRow } from '@/api/records/product'
import { accSub } from '@/utils/money'
import { discountText, isPositive, offerRate } from '../variants/prices'

/** What the rows of one list show beside the name and the price. */
export interface RowOptions {
  /** What companies pay stands above the price, for goods that have such a price. */
  company?: boolean
  /** How the tag says what is saved: against the ordinary price, or in whole yuan against the market price. */
  saving?: 'offer' | 'market'
  /** Strikes the ordinary price through, while an offer holds. */
  former?: boolean
  /** What stands before the number of sales; left out, it isn't shown. */
  sales?: string
  /** Names the store, and leads there with "visit". */
  store?: 'visit' | 'name'
  /** Shows the members' price below the price and the market price, whoever looks. */
  members?: 'm_svip_price' | 'svip_price'
  /** Says beside that price why to buy. */
  slogan?: string
}

/** The lists of the app that show goods in rows. */
export const rows = {
  result: { company: true, saving: 'market', sales: '热卖：', store: 'visit' },
  search: { company: true, saving: 'offer', former: true, sales: '热卖: ', store: 'visit' },
  brand: { saving: 'offer', former: true, sales: '热卖: ', store: 'visit' },
  coupon: { saving: 'offer', former: true, store: 'visit' },
  promotion: { saving: 'offer', former: true, store: 'name' },
  store: { saving: 'offer', former: true, sales: '热卖: ' },
  companies: { members: 'm_svip_price' },
  vip: { members: 'svip_price' },
  svip: { members: 'svip_price', slogan: '下单回本' },
} satisfies Record<string, RowOptions>

const money = (price: string) => Number(price).toFixed(2)
const wholeYuan = (price: string) => Math.round(Number(price))

/** What the tag says of a price that is below another. */
function savingText(usual = '0', price = '0', write: (saved: string) => string | number) {
  const saved = accSub(usual, price)
  return isPositive(saved) ? `直降${write(saved)}元` : undefined
}

const BADGES = { m_svip_price: '/static/company.svg', svip_price: '/static/vip.svg' }

/** What a row of a list says of its goods. */
export function describeRow(row: ProductRow, options: RowOptions) {
  const { price, ot_price, product } = row
  if (options.members) {
    const own = product[options.members]
    const member = isPositive(own) ? { price: own, badge: BADGES[options.members] } : undefined
    return { price, former: isPositive(ot_price) ? ot_price : undefined, member }
  }
  const prefer =
    product.is_discount === 1 && isPositive(product.product_prefer?.price) ? product.product_prefer : undefined
  const onRequest = product.is_yijia === 1
  const company = options.company && !onRequest && isPositive(product.m_svip_price) ? product.m_svip_price : undefined
  const count = row.sales
  return {
    badge: prefer && !isPositive(row.m_svip_price) ? discountText(offerRate(product)) : undefined,
    company,
    onRequest,
    price: prefer ? prefer.price : price,
    saving:
      options.saving === 'market'
        ? product.is_extension === 1 && savingText(ot_price, price, wholeYuan)
        : prefer && savingText(product.price, prefer.price, money),
    former: options.former && prefer && product.price ? money(product.price) : undefined,
    sales: options.sales && count > 0 ? options.sales + count : undefined,
  }
}
