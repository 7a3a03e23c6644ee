import { computed } from 'vue'
import { addresslst } from '@/api/addresses'
import type { Address } from '@/api/records/address'
import type { CouponChoice, CreatedOrder, OrderPreview } from '@/api/records/order'
import { usePlacing } from '@/components/order/placing'
import { addressAmong } from '@/components/records/addresses'
import { $showToast, whileBusy } from '@/platform/messages'
import { isOnTop, kept, onAgain, onShow, usePage } from '@/platform/pages/lifecycle'
import { backTo, pageStack, redirect } from '@/platform/pages/stack'
import type { Reply } from '@/services/request'
import { says } from '@/services/sentences'

/** Where goods come from. Each looks again at what can be had. */
const SOURCES = ['/pages/cart/index', '/pagePro/goodsCart/index', '/pagePro/detail/index'] as const

const idsOf = (coupons: OrderPreview['platformCoupon']) =>
  coupons.filter(({ checked }) => checked).map(({ coupon_user_id }) => coupon_user_id)

/** The coupons that the server applied, as the next preview asks for them. */
function appliedCoupons({ order, platformCoupon }: Pick<OrderPreview, 'order' | 'platformCoupon'>) {
  const applied: CouponChoice = { 0: [] }
  for (const { mer_id, coupon } of order) applied[mer_id] = idsOf(coupon)
  for (const { mer_id, coupon_user_id, checked } of platformCoupon) if (checked) applied[mer_id] = [coupon_user_id]
  return applied
}

/** Leads on from an order of goods: to the cashier, or to the orders when there was nothing to pay. */
function followOrder(reply: Reply<CreatedOrder>) {
  if (says(reply, 'paid')) return redirect('/pagePro/order/index')
  const { order_id: id, order_id2: id2 } = reply.data.result
  return redirect('/pagePro/cashier/index', { id, id2 })
}

/** What the buyer chose, and what that costs. */
export function usePreview(cart_id: string[]) {
  const page = usePage()
  /** Null when there is none, undefined until that is known. */
  const address = kept<Address | null | undefined>('address', undefined)
  const coupons = kept<CouponChoice>('coupons', {})
  const usesPoints = kept('usesPoints', false)

  const placing = usePlacing({
    choose: () => ({
      cart_id,
      takes: [],
      address_id: address.value?.address_id ?? '',
      use_coupon: coupons.value,
      use_integral: usesPoints.value,
    }),
    priced(preview) {
      coupons.value = appliedCoupons(preview)
      return { use_coupon: coupons.value }
    },
    /** Who comes back sees there what can't be ordered. */
    refused() {
      if (isOnTop(page) && SOURCES.some((source) => backTo(source))) return
      placing.leaveFor(() => redirect('/pagePro/order/index'))
    },
    async renew() {
      if (await readAddress().catch(() => false)) void $showToast('收货地址有变化，请重新确认')
    },
    follow: followOrder,
  })
  const { preview: order, isPriced, isGuest, price, busy, submit } = placing
  // Without any goods there is nothing to order.
  const failed = computed(() => placing.failed.value || order.value?.order.length === 0)

  let newestList = 0
  /** Takes the chosen address as it reads now. True when that may change the price. */
  async function readAddress() {
    const request = ++newestList
    const { data } = await addresslst()
    if (request !== newestList) return false
    const before = JSON.stringify(address.value)
    address.value = addressAmong(data.list, address.value) ?? null
    return JSON.stringify(address.value) !== before
  }
  function chooseAddress(chosen: Address) {
    newestList += 1
    address.value = chosen
    void price()
  }

  async function begin() {
    const isChanged = await whileBusy(!order.value && '加载中', readAddress).catch(() => false)
    address.value ??= null
    if (!pageStack().includes(page)) return
    if (isChanged || failed.value || !order.value) await price()
  }
  onShow(begin)
  onAgain(begin)

  return {
    address,
    usesPoints,
    order,
    isPriced,
    failed,
    isGuest,
    busy,
    submit,
    chooseAddress,
    chooseCoupons(giver: number, chosen: number | number[]) {
      coupons.value = { ...coupons.value, [giver]: chosen }
      void price()
    },
    choosePoints(uses: boolean) {
      usesPoints.value = uses
      void price()
    },
  }
}
