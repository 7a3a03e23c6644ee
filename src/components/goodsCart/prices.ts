import { computed, ref, type Ref } from 'vue'
import { productOrderDiscount } from '@/api/cart'
import type { CartLine, CartPrices } from '@/api/records/cart'
import { toCents } from '@/utils/money'

interface DiscountRow {
  name: string
  key: keyof CartPrices
  /** "off" is taken off, "total" is what remains to be paid. */
  type?: 'off' | 'total'
}

const ROWS: DiscountRow[] = [
  { name: '商品总额', key: 'total_price' },
  { name: '活动折扣', key: 'xianshi_discount', type: 'off' },
  { name: 'VIP优惠', key: 'vip_price_discount', type: 'off' },
  { name: '平台优惠券', key: 'platform_coupon_price', type: 'off' },
  { name: '店铺/商品优惠券', key: 'merchant_coupon_price', type: 'off' },
  { name: '合计', key: 'final_price', type: 'total' },
]

const rowsOf = (prices?: CartPrices) =>
  ROWS.map((row) => ({ ...row, value: Number(prices?.[row.key] ?? 0).toFixed(2) }))

/** Has the server work out what lines cost together. */
export const askPrices = (lines: CartLine[]) =>
  productOrderDiscount({
    cart_id: lines.map(({ cart_id }) => cart_id).join(),
    address_id: '',
    takes: '',
    use_coupon: '',
    use_integral: '',
  })

/** What the selected lines cost. */
export function useCartPrices(selected: Ref<CartLine[]>) {
  const goods = computed(() => selected.value.map(({ cart_id, cart_num }) => `${cart_id}x${cart_num}`).join())
  /** The last answer, and for which goods it holds. */
  const priced = ref<{ goods: string; prices: CartPrices }>()
  let newest = 0

  async function fetchPrices() {
    const wanted = goods.value
    if (!wanted) return
    const request = ++newest
    const { data } = await askPrices(selected.value)
    if (request === newest) priced.value = { goods: wanted, prices: data }
  }

  const prices = computed(() => (goods.value ? priced.value?.prices : undefined))
  const rows = computed(() => rowsOf(prices.value))
  const saved = computed(() => {
    const cents = rows.value.map(({ type, value }) => (type === 'off' ? toCents(value) : 0))
    return cents.reduce((sum, value) => sum + value) / 100
  })
  /** What presales leave to be paid later. */
  const later = computed(() => {
    const { total_price = 0, final_price = 0 } = prices.value ?? {}
    return (toCents(total_price) - toCents(saved.value) - toCents(final_price)) / 100
  })

  /** The total is still that of an earlier selection. */
  const isOld = computed(() => goods.value !== '' && goods.value !== priced.value?.goods)

  /** The rows come to another sum than the server's: a price has changed since they were read. */
  function isRepriced() {
    if (!prices.value || isOld.value) return false
    const { total_price, xianshi_discount, vip_price_discount } = prices.value
    const listed = selected.value.map(({ productAttr, cart_num }) => toCents(productAttr?.price) * cart_num)
    const charged = toCents(total_price) - toCents(xianshi_discount) - toCents(vip_price_discount)
    return listed.reduce((sum, cents) => sum + cents, 0) !== charged
  }

  return {
    fetchPrices,
    isRepriced,
    forget() {
      newest += 1
      priced.value = undefined
    },
    priceRows: computed(() => {
      const balance = { name: '预售尾款（稍后支付）', type: 'off', value: later.value.toFixed(2) } as const
      return later.value > 0 ? [...rows.value.slice(0, -1), balance, ...rows.value.slice(-1)] : rows.value
    }),
    saved,
    later,
    total: computed(() => prices.value?.final_price ?? 0),
    isOld,
  }
}
