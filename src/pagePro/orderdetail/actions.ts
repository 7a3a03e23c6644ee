/*
 * Supplies the buyer's actions on the page of a single order. The page calls act with the name of
 * an action; it is looked up in a table that lays this page's own handlers over the shared ones
 * and gets the order as last loaded. Actions after which the order has no place here also leave
 * the page.
 */
import { duigongUpload, orderpay } from '@/api/orders'
import type { Order } from '@/api/records/order'
import { renewSum } from '@/components/cashier/due'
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
import type { OrderAction } from '@/components/order/rules'
import { isRejected, isUnpaid } from '@/components/order/stage'
import { useLeaving } from '@/composables/leaving'
import type { RecordState } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
import { $showToast, whileBusy } from '@/platform/messages'
import { back, switchTab } from '@/platform/pages/stack'
import { downloadAndOpenFile } from '@/services/downloadAndOpenFile'

/**
 * Where back() finds nothing to return to, as when the page was opened directly, the user's tab is
 * shown instead.
 */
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
  const renew = () =>
    renewSum(() => (record.data && isUnpaid(record.data) ? record.data.pay_price : undefined), record.load)
  // A receipt that was rejected is replaced on this one order, by order_id. A first one counts as
  // paying by transfer, which covers the whole group_order_id.
  const { submit: sendReceipt } = useReceipts(renew, (duigong_pingzheng) => {
    const { order_id, group_order_id } = record.data!
    return changeOrders(
      () =>
        whileBusy('提交中...', () =>
          isRejected(record.data!)
            ? duigongUpload(order_id, { duigong_pingzheng })
            : orderpay(group_order_id, { type: 'duigong', duigong_pingzheng }),
        ),
      ({ message }) => void $showToast(message),
    )
  })

  // The shared handlers come first, so that the entries below win over those of the same name.
  const actions: Partial<Record<OrderAction, (order: Order) => unknown>> = {
    ...orderActions,
    pay: (order) => payorder(order, order.order_id),
    cancel: ({ group_order_id }) => askToCancel(group_order_id),
    // It may take as long as the user looks for a picture.
    sendReceipt: () => void sendReceipt(),
    contract: ({ hetong_url }) => whileBusy('加载中...', () => downloadAndOpenFile(hetong_url)),
    delete: (order) => deleteOrder(order, tellAndLeave),
    // The order lives on after delivery, so this one tells without leaving, unlike the deletion
    // above.
    take: (order) => takeDelivery(order, tell),
    leaveTeam: (order) => leaveTeam(order, (message) => leaveWith(message, undefined, goback)),
  }
  // An action without a handler does nothing.
  const { submit: act } = useSubmit((action: OrderAction) => actions[action]?.(record.data!))

  return { renew, act, askForInvoice: useInvoiceRequest(), tellAndLeave }
}
