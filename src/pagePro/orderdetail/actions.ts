import type { Ref } from 'vue'
import { applyInvoiceApi, duigongUpload, orderpay, refundDel } from '@/api/mall'
import type { InvoiceTitle } from '@/api/records/invoice'
import type { Order } from '@/api/records/order'
import { deleteOrder, leaveTeam, orderActions, payorder, takeDelivery } from '@/components/order/actions'
import { useReceipts } from '@/components/order/receipts'
import type { OrderAction } from '@/components/order/rules'
import { useAnswers } from '@/composables/answer'
import { useLeaving } from '@/composables/leaving'
import { useSubmit } from '@/composables/submit'
import { events } from '@/platform/bus'
import { showLoading, $showToast } from '@/platform/messages'
import { usePage } from '@/platform/pages/lifecycle'
import { back, open, switchTab } from '@/platform/pages/stack'
import { previewPictures } from '@/ui/picturePreview'
import { downloadAndOpenFile } from '@/utils/downloadAndOpenFile'

export const receiptsOf = ({ duigong_pingzheng }: Order) => duigong_pingzheng.split(',').filter(Boolean)

export const goback = () => void (back() || switchTab('/pages/mine/index'))

/** What the buyer does with the order on its own page. */
export function useActions(info: Ref<Order | undefined>, getorderdetail: (quiet?: boolean) => unknown) {
  const { payOrderId = '' } = usePage().query
  const { leave, leaveWith } = useLeaving()
  const tellLists = () => events.emit('uploadList')

  function leaveAfter(message: string) {
    void $showToast(message, { icon: 'success' })
    tellLists()
    leave(goback)
  }

  const { submit: uploadImgae } = useReceipts(async (duigong_pingzheng) => {
    const order = info.value!
    const isRejected = order.duigong_aduit === 2
    showLoading('提交中...')
    const reply = await (isRejected
      ? duigongUpload(order.order_id, { duigong_pingzheng })
      : orderpay(payOrderId, { type: 'duigong', duigong_pingzheng }))
    if (!reply) return
    await $showToast(reply.message, { mask: true })
    tellLists()
    await getorderdetail()
  })

  const actions: Partial<Record<OrderAction, (order: Order) => unknown>> = {
    ...orderActions,
    pay: (order) => payorder(order, order.order_id),
    // It may take as long as the user looks for a picture.
    sendReceipt: () => void uploadImgae(),
    viewReceipt: (order) => previewPictures(receiptsOf(order)),
    contract: ({ hetong_url }) => {
      showLoading()
      return downloadAndOpenFile(hetong_url)
    },
    viewTeam: ({ orderProduct }) => open('/pagePro/groupItemInfo/index', { id: orderProduct[0]!.activity_id }),
    async delete(order) {
      const reply = await deleteOrder(order)
      if (reply) leaveAfter(reply.message)
    },
    async take(order) {
      const reply = await takeDelivery(order)
      if (!reply) return
      void $showToast(reply.message, { icon: 'success' })
      tellLists()
      await getorderdetail(true)
    },
    async leaveTeam(order) {
      const reply = await leaveTeam(order)
      if (reply) await leaveWith(reply.message, tellLists, goback)
    },
  }
  const { submit: act } = useSubmit((action: OrderAction) => actions[action]?.(info.value!))

  const { submit: cancelorder } = useSubmit(async (reason: string) => {
    showLoading()
    const reply = await refundDel(info.value!.group_order_id, { reason })
    if (reply) leaveAfter(reply.message)
  })

  const { ask } = useAnswers()
  const openfp = ({ order_id }: Order) =>
    ask<InvoiceTitle>('/pagePro/chooseinvoice/index', { type: 'detail' }, 'upOrderDetailInvoiceInfo', async (title) => {
      if (!(await applyInvoiceApi(order_id, title))) return
      void $showToast('已成功申请开票，请等待商家跟进')
      await getorderdetail(true)
    })

  return { act, cancelorder, openfp }
}
