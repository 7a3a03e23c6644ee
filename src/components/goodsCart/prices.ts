import { computed, ref, type Ref } from 'vue'
import { productOrderDiscount } from '@/api/mall'
import type { CartLine, CartPrices } from '@/api/records/cart'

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

/** What the selected lines cost, as the server works it out. */
export function useCartPrices(selected: Ref<CartLine[]>) {
  const goods = computed(() => selected.value.map(({ cart_id, cart_num }) => `${cart_id}x${cart_num}`).join())
  /** The last answer, and for which goods it holds. */
  const priced = ref<{ goods: string; prices: CartPrices }>()
  let newest = 0

  async function fetchPrices() {
    const wanted = goods.value
    if (!wanted) return
    const reply = productOrderDiscount({
      cart_id: selected.value.map(({ cart_id }) => cart_id).join(),
      address_id: '',
      takes: '',
      use_coupon: '',
      use_integral: '',
    })
    // The same has just been asked; its answer is on its way.
    if (!reply) return
    const request = ++newest
    const { data } = await reply
    if (request === newest) priced.value = { goods: wanted, prices: data }
  }

  const prices = computed(() => (goods.value ? priced.value?.prices : undefined))
  const priceRows = computed(() => rowsOf(prices.value))

  return {
    fetchPrices,
    forget() {
      newest += 1
      priced.value = undefined
    },
    priceRows,
    saved: computed(() => {
      const cents = priceRows.value.map(({ type, value }) => (type === 'off' ? Number(value) * 100 : 0))
      return Math.round(cents.reduce((sum, value) => sum + value)) / 100
    }),
    total: computed(() => prices.value?.final_price ?? 0),
    /** The total is still that of an earlier selection. */
    isOld: computed(() => goods.value !== '' && goods.value !== priced.value?.goods),
  }
}
