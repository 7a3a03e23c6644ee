import { ref } from 'vue'
import { addresslst, ordercheck } from '@/api/mall'
import type { Address } from '@/api/records/address'
import type { CouponChoice, OrderPreview } from '@/api/records/order'
import { useTimer } from '@/composables/timer'
import { showLoading } from '@/platform/messages'
import { isOnTop, onShow, usePage } from '@/platform/pages/lifecycle'
import { redirect } from '@/platform/pages/stack'
import { Failure } from '@/utils/request'

/** The server won't have this order, and has told why in a message that shows so many ms. */
const REFUSED = 400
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
  const address = ref<Address | null>()
  const couponarr = ref<CouponChoice>({})
  const integral = ref(false)
  const orderArr = ref<OrderPreview>()
  /** What the last preview was asked with: an order is made of exactly that. */
  let priced = {}
  /** The buyer has chosen something else since the preview. */
  const isOld = ref(true)
  const failed = ref(false)
  const message = useTimer()
  let newest = 0

  async function getorder(isQuiet = false) {
    if (!isQuiet) showLoading('加载中')
    const choice = {
      address_id: address.value?.address_id ?? '',
      use_coupon: couponarr.value,
      use_integral: integral.value,
    }
    const reply = ordercheck({ cart_id, takes: [], ...choice })
    if (!reply) return
    const request = ++newest
    message.stop()
    isOld.value = true
    try {
      const { data } = await reply
      if (request !== newest) return
      couponarr.value = appliedCoupons(data)
      priced = { ...choice, use_coupon: couponarr.value, key: data.key }
      orderArr.value = data
      isOld.value = failed.value = false
    } catch (error) {
      if (request !== newest) return
      if (error instanceof Failure && error.status === REFUSED) message.start(leave, MESSAGE)
      else failed.value = true
    }
  }
  function leave() {
    if (isOnTop(page)) void redirect('/pagePro/order/index')
    else failed.value = true
  }

  let newestList = 0
  /** Takes the chosen address as it reads now. True when that may change the price. */
  async function getaddress() {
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
    void getorder()
  }

  async function starFn() {
    if (!orderArr.value) showLoading('加载中')
    const isChanged = await getaddress().catch(() => false)
    address.value ??= null
    if (isChanged || failed.value || !orderArr.value) await getorder()
  }
  onShow(starFn)

  return {
    address,
    integral,
    orderArr,
    isOld,
    failed,
    getorder,
    chooseAddress,
    chooseCoupons(giver: number, chosen: number | number[]) {
      couponarr.value = { ...couponarr.value, [giver]: chosen }
      void getorder()
    },
    switchFn() {
      integral.value = !integral.value
      void getorder()
    },
    request: () => ({ cart_id, ...priced }),
  }
}
