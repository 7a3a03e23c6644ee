import { ref } from 'vue'
import { addresslst } from '@/api/addresses'
import { ordercheck } from '@/api/orders'
import type { Address } from '@/api/records/address'
import type { CouponChoice, OrderPreview, OrderRequest, PreviewRequest } from '@/api/records/order'
import { useTimer } from '@/composables/timer'
import { showLoading, $showToast } from '@/platform/messages'
import { isOnTop, kept, onAgain, onShow, usePage } from '@/platform/pages/lifecycle'
import { back, pageStack, redirect } from '@/platform/pages/stack'
import { isRefusal, isSignedOut } from '@/services/request'

const CARTS = ['pages/cart/index', 'pagePro/goodsCart/index']

/** As long as the server's reason shows, in ms. */
const MESSAGE = 1500

const idsOf = (coupons: OrderPreview['platformCoupon']) =>
  coupons.filter(({ checked }) => checked).map(({ coupon_user_id }) => coupon_user_id)

/** The coupons that the server applied, as the next preview asks for them. */
function appliedCoupons({ order, platformCoupon }: Pick<OrderPreview, 'order' | 'platformCoupon'>) {
  const applied: CouponChoice = { 0: [] }
  for (const { mer_id, coupon } of order) applied[mer_id] = idsOf(coupon)
  for (const { mer_id, coupon_user_id, checked } of platformCoupon) if (checked) applied[mer_id] = [coupon_user_id]
  return applied
}

/** The default address, the last where several are, else the first. */
const defaultAddress = (list: Address[]) => list.findLast(({ is_default }) => is_default === 1) ?? list[0]

/** What the buyer chose, and what that costs. The latest question counts, in whichever order the answers come. */
export function usePreview(cart_id: string[]) {
  const page = usePage()
  /** Null when there is none, undefined until that is known. */
  const address = kept<Address | null | undefined>('address', undefined)
  const coupons = kept<CouponChoice>('coupons', {})
  const usesPoints = kept('usesPoints', false)
  const order = ref<OrderPreview>()
  /** What the last preview was asked with: an order is made of exactly that. */
  let agreed: Omit<OrderRequest, 'cart_id'> = { key: '' }
  /** The buyer has chosen something else since the preview. */
  const isOld = ref(true)
  const failed = ref(false)
  /** It has failed because nobody is signed in any more. */
  const isGuest = ref(false)
  const message = useTimer()
  let newest = 0

  /** With the failure of a try to order, it leaves the reason on the screen. */
  async function price(failure?: unknown) {
    if (!failure && isOnTop(page)) showLoading('加载中')
    const choice: Omit<PreviewRequest, 'cart_id'> = {
      address_id: address.value?.address_id ?? '',
      use_coupon: coupons.value,
      use_integral: usesPoints.value,
    }
    const reply = ordercheck({ cart_id, takes: [], ...choice })
    if (!reply) return
    const request = ++newest
    message.stop()
    isOld.value = true
    try {
      const { data } = await reply
      if (request !== newest) return
      coupons.value = appliedCoupons(data)
      agreed = { ...choice, use_coupon: coupons.value, key: data.key }
      order.value = data
      isOld.value = false
      // Without any goods there is nothing to order.
      failed.value = !data.order.length
    } catch (error) {
      if (request !== newest) return
      isGuest.value = isSignedOut(error)
      if (isRefusal(error) && !isGuest.value) giveUp(failure)
      else failed.value = true
    }
  }
  /** The cart tells which line can't be ordered. What may have been ordered, its answer lost, is among the orders. */
  function giveUp(failure: unknown) {
    const isLost = failure && !isRefusal(failure)
    const isFromCart = isOnTop(page) && CARTS.includes(pageStack().at(-2)?.route ?? '')
    if (isFromCart && !isLost) return back()
    if (isLost) void $showToast('订单可能已提交，请在我的订单中查看')
    message.start(leave, MESSAGE)
  }
  function leave() {
    if (isOnTop(page)) void redirect('/pagePro/order/index')
    else failed.value = true
  }

  let newestList = 0
  /** Takes the chosen address as it reads now. True when that may change the price. */
  async function readAddress() {
    const request = ++newestList
    const { data } = await addresslst(undefined, true)
    if (request !== newestList) return false
    const same = data.list.find(({ address_id }) => address_id === address.value?.address_id)
    const before = JSON.stringify(address.value)
    address.value = same ?? defaultAddress(data.list) ?? null
    return JSON.stringify(address.value) !== before
  }
  function chooseAddress(chosen: Address) {
    newestList += 1
    address.value = chosen
    void price()
  }

  /** After an order that failed: the goods or the address may be others by now. */
  async function renew(failure: unknown) {
    if (await readAddress().catch(() => false)) void $showToast('收货地址有变化，请重新确认')
    await price(failure)
  }

  async function begin() {
    if (!order.value) showLoading('加载中')
    const isChanged = await readAddress().catch(() => false)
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
    isOld,
    failed,
    isGuest,
    price,
    renew,
    chooseAddress,
    chooseCoupons(giver: number, chosen: number | number[]) {
      coupons.value = { ...coupons.value, [giver]: chosen }
      void price()
    },
    choosePoints(uses: boolean) {
      usesPoints.value = uses
      void price()
    },
    request: () => ({ cart_id, ...agreed }),
  }
}
