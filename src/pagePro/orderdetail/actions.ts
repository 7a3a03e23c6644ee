import { duigongUpload, orderpay } from '@/api/orders'
import type { Order } from '@/api/records/order'
import { isSeen } from '@/components/cashier/due'
import {
  deleteOrder,
  leaveTeam,
  orderActions,
  payorder,
  takeDelivery,
  useInvoiceRequest,
} from '@/components/order/actions'
import { changeOrders } from '@/components/order/changes'
import { useReceipts } from '@/components/order/receipts'
import { firstOf, type OrderAction } from '@/components/order/rules'
import { useLeaving } from '@/composables/leaving'
import type { RecordState } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
import { showLoading, $showToast } from '@/platform/messages'
import { back, open, switchTab } from '@/platform/pages/stack'
import { downloadAndOpenFile } from '@/services/downloadAndOpenFile'
import { previewPictures } from '@/ui/picturePreview'

const REJECTED = 2

const receiptsOf = ({ duigong_pingzheng }: Order) => duigong_pingzheng.split(',').filter(Boolean)

export const goback = () => void (back() || switchTab('/pages/mine/index'))

/** What the buyer does with the order on its own page. */
export function useActions(record: RecordState<Order>, askToCancel: (group_order_id: number) => unknown) {
  const { leave, leaveWith } = useLeaving()
  const tell = (message: string) => void $showToast(message, { icon: 'success' })
  function tellAndLeave(message: string) {
    tell(message)
    return leave(goback)
  }

  /** Reads the order again, and tells whether it still costs what the buyer has seen. */
  const renew = () => isSeen(() => (record.data?.paid === 0 ? record.data.pay_price : undefined), record.load)
  const { submit: sendReceipt } = useReceipts(renew, (duigong_pingzheng) => {
    const { duigong_aduit, order_id, group_order_id } = record.data!
    showLoading('提交中...')
    return changeOrders(
      () =>
        duigong_aduit === REJECTED
          ? duigongUpload(order_id, { duigong_pingzheng })
          : orderpay(group_order_id, { type: 'duigong', duigong_pingzheng }),
      ({ message }) => void $showToast(message),
    )
  })

  const actions: Partial<Record<OrderAction, (order: Order) => unknown>> = {
    ...orderActions,
    pay: (order) => payorder(order, order.order_id),
    cancel: ({ group_order_id }) => askToCancel(group_order_id),
    // It may take as long as the user looks for a picture.
    sendReceipt: () => void sendReceipt(),
    viewReceipt: (order) => previewPictures(receiptsOf(order)),
    contract: ({ hetong_url }) => {
      showLoading()
      return downloadAndOpenFile(hetong_url)
    },
    viewTeam: (order) => open('/pagePro/groupItemInfo/index', { id: firstOf(order).activity_id }),
    delete: (order) => deleteOrder(order, tellAndLeave),
    take: (order) => takeDelivery(order, tell),
    leaveTeam: (order) => leaveTeam(order, (message) => leaveWith(message, undefined, goback)),
  }
  const { submit: act } = useSubmit((action: OrderAction) => actions[action]?.(record.data!))

  return { renew, act, askForInvoice: useInvoiceRequest(), tellAndLeave }
}
