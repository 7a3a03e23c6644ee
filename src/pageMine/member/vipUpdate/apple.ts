import { ref } from 'vue'
import { vipIosPay, vipPay } from '@/api/membership'
import type { SvipPlan } from '@/api/records/membership'
import { faultOf, useProvider } from '@/components/cashier/provider'
import { showDialog, $showToast, whileBusy } from '@/platform/messages'
import { addressFor } from '@/platform/pages/address'
import { isOnTop, usePage } from '@/platform/pages/lifecycle'
import { perRun } from '@/platform/run'
import { Cancelled, vendors, type AppleStore, type Purchase } from '@/platform/vendors'
import { isRefusal, withoutWord } from '@/services/request'
import { $getStorage, $setStorage } from '@/services/storage'
import { useStore } from '@/store/app'

/** Orders whose receipt the server has refused; the next run of the app tries them again. */
const refused = perRun(() => ({ orders: new Set<string>() }))

/** By order, who pays it: the App Store only knows whose phone it is. */
const buyers = () => $getStorage<Record<string, number>>('appleOrders') || {}

/**
 * Buys the membership in the App Store. What was paid stays open there until the server has taken its receipt, so one
 * that got lost on the way is sent again later.
 */
export function useAppleStore(granted: () => unknown) {
  const page = usePage()
  const askProvider = useProvider()
  /** Something is paid that the server has not granted yet. */
  const isWaiting = ref(false)
  let isBuying = false

  /** What this user has paid, and the server may still grant. */
  async function findOpen() {
    const { uid } = useStore().userInfo
    const owners = buyers()
    const purchases = (await vendors().appleiap?.restore()) ?? []
    const open = purchases.filter(({ username }) => !refused.orders.has(username) && (owners[username] ?? uid) === uid)
    isWaiting.value = open.length > 0
    return open
  }

  async function confirm(purchase: Purchase) {
    const { transactionReceipt: receipt, username: order_id } = purchase
    try {
      if (!(await withoutWord(() => vipIosPay({ receipt, order_id })))) return
    } catch (error) {
      if (!isRefusal(error)) throw error
      return void refused.orders.add(order_id)
    }
    await vendors().appleiap?.finish(purchase)
    const others = buyers()
    delete others[order_id]
    $setStorage('appleOrders', others)
    void $showToast('恭喜您升级svip成功！')
    await granted()
  }

  async function confirmAll(purchases: Purchase[]) {
    try {
      for (const purchase of purchases) await confirm(purchase)
    } finally {
      await findOpen()
    }
  }

  /** Sends the receipts that the server has not taken yet. False when there was none. */
  async function redeem() {
    const open = isBuying ? [] : await findOpen()
    if (open.length) await confirmAll(open)
    return open.length > 0
  }

  async function pay(store: AppleStore, productid: string, username: string) {
    const isKnown = await store.requestProduct(productid).then(
      () => true,
      () => false,
    )
    if (!isKnown) return void $showToast('网络繁忙，请稍后重试')
    if (!isOnTop(page)) return
    $setStorage('appleOrders', { ...buyers(), [username]: useStore().userInfo.uid })
    try {
      return await askProvider(() => store.requestPayment({ productid, username }))
    } catch (error) {
      if (error instanceof Cancelled) void $showToast(faultOf(error))
      else void showDialog({ content: faultOf(error), showCancel: false })
    }
  }

  async function buy({ group_data_id, value: { product_id: productid } }: SvipPlan) {
    const { appleiap } = vendors()
    if (!appleiap) return void $showToast('当前设备不支持App内购买')
    // Nobody pays again for what he is still to get.
    if (await redeem()) return
    const return_url = addressFor('/pageMine/money/moneyDetail/index')
    const reply = await vipPay({ return_url, pay_type: 'applepay' }, group_data_id)
    if (!reply || !isOnTop(page)) return
    isBuying = true
    try {
      await whileBusy('支付中...', async () => {
        const purchase = await pay(appleiap, productid, String(reply.data.result.order_id))
        if (purchase) await confirmAll([purchase])
      })
    } finally {
      isBuying = false
    }
  }

  return { isWaiting, buy, redeem }
}
