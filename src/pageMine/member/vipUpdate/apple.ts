import type { SvipPlan } from '@/api/records/membership'
import { vipIosPay, vipPay } from '@/api/user'
import { hideLoading, showDialog, showLoading, $showToast } from '@/platform/messages'
import { resolveAddress } from '@/platform/network'
import { vendors, type Purchase } from '@/platform/vendors'

/**
 * Buys the membership in the App Store. What was paid stays open there until the server has taken its receipt, so one
 * that got lost on the way is sent again later.
 */
export function useAppleStore(granted: () => unknown) {
  let isBuying = false

  async function confirm(purchase: Purchase) {
    const { transactionReceipt: receipt, username: order_id } = purchase
    if (!(await vipIosPay({ receipt, order_id }, true))) return
    await vendors().appleiap?.finish(purchase)
    await granted()
  }

  /** Sends the receipts that the server has not taken yet. */
  async function redeem() {
    if (isBuying) return
    for (const purchase of (await vendors().appleiap?.restore()) ?? []) await confirm(purchase)
  }

  async function buy({ group_data_id, value: { product_id: productid } }: SvipPlan) {
    const { appleiap } = vendors()
    if (!appleiap) return void $showToast('当前设备不支持App内购买')
    await redeem()
    const return_url = resolveAddress('/pageMine/money/moneyPaySuccess/index')
    const reply = await vipPay({ return_url, pay_type: 'applepay' }, group_data_id)
    if (!reply) return
    isBuying = true
    showLoading('支付中...')
    try {
      const isKnown = await appleiap.requestProduct(productid).then(
        () => true,
        () => false,
      )
      if (!isKnown) return void $showToast('网络繁忙，请稍后重试')
      const username = String(reply.data.result.order_id)
      const purchase = await appleiap.requestPayment({ productid, username }).catch(() => undefined)
      if (purchase) await confirm(purchase)
      else void showDialog({ content: '支付失败', showCancel: false })
    } finally {
      isBuying = false
      hideLoading()
    }
  }

  return { buy, redeem }
}
