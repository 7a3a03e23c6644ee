import { ref, shallowRef } from 'vue'
import { ordercheck, ordercreate, orderlist } from '@/api/orders'
import type { FormQuestion } from '@/api/records/form'
import type { CreatedOrder, ExtensionField, OrderPreview, OrderRequest, PreviewRequest } from '@/api/records/order'
import { useLeaving } from '@/composables/leaving'
import { useSubmit } from '@/composables/submit'
import { useTimer } from '@/composables/timer'
import { $showToast, whileBusy } from '@/platform/messages'
import { tellChange } from '@/platform/pages/changes'
import { isOnTop, kept, usePage } from '@/platform/pages/lifecycle'
import { redirect } from '@/platform/pages/stack'
import { isRefusal, isSignedOut, type Reply } from '@/services/request'
import { findSent, highest, sendOnce, type Sent } from '@/services/sendOnce'
import { hashText } from '@/utils/texts'

type Order = OrderRequest<ExtensionField | FormQuestion>
/** What the buyer tells beside what was priced; tickets have more to tell than others. */
type Answers = Omit<Order, 'cart_id' | 'key'>

interface Way {
  /** What is to be priced: what is chosen by then. */
  choose(): PreviewRequest | Promise<PreviewRequest>
  /** Takes in what the server has chosen itself, which the order then asks for. */
  priced?(preview: OrderPreview): Partial<PreviewRequest>
  /** The goods can't be had; the server has said why. */
  refused(): unknown
  /** Looks again at what may have changed, before all is priced once more. */
  renew?(): Promise<unknown>
  /** Where it goes on from the order. */
  follow(reply: Reply<CreatedOrder>): unknown
  /** False where the buyer can go on choosing while the price is on its way. */
  mask?: boolean
}

/** As long as the server's reason shows, in ms. */
const MESSAGE = 1500
const ORDER = 'order'

/** The latest of the buyer's own orders. */
async function newestOrder() {
  const { data } = await orderlist({ status: '-2', page: 1, limit: 10, keyword: '' })
  return highest(data.list, ({ order_id }) => order_id)
}
const openOrder = (order_id: number) => redirect('/pagePro/orderdetail/index', { order_id })
const linesOf = ({ order }: OrderPreview) =>
  order.flatMap(({ list }) =>
    list.map(({ product, productAttr, cart_num }) => [product.store_name, productAttr.sku, cart_num]),
  )

/** The way from a price to an order. What is ordered is what was priced last; if that fails, all is priced again. */
export function usePlacing(way: Way) {
  const page = usePage()
  const { leave } = useLeaving()
  const message = useTimer()
  const preview = shallowRef<OrderPreview>()
  /** The price is that of what is chosen now. */
  const isPriced = ref(false)
  const failed = ref(false)
  /** It has failed because nobody is signed in any more. */
  const isGuest = ref(false)
  let agreed: Pick<Order, 'cart_id' | 'key'> | undefined
  /** Tells what was ordered last. The price is another one each time, and so may be the line in the cart. */
  const ordered = kept('ordered', '')
  /** Of several answers only that to the newest question counts. */
  let newest = 0

  async function ask() {
    const own = ++newest
    message.stop()
    isPriced.value = false
    try {
      const { takes, ...choice } = await way.choose()
      if (own !== newest) return
      const { data } = await ordercheck({ ...choice, takes })
      if (own !== newest) return
      agreed = { ...choice, ...way.priced?.(data), key: data.key }
      preview.value = data
      failed.value = false
      isPriced.value = true
    } catch (error) {
      if (own !== newest) return
      isGuest.value = isSignedOut(error)
      if (!isRefusal(error) || isGuest.value) failed.value = true
      else await refuse()
    }
  }
  const price = () => whileBusy(isOnTop(page) && '加载中', ask, { mask: way.mask })

  /** Leads away once the user has read why. */
  const leaveFor = (step: () => unknown) =>
    message.start(() => (isOnTop(page) ? void step() : (failed.value = true)), MESSAGE)
  /** What can't be had any more may have been ordered, although no answer came. */
  async function refuse() {
    try {
      const order_id = await findSent(ORDER, ordered.value, newestOrder)
      await (order_id ? leave(() => openOrder(order_id)) : way.refused())
    } catch {
      void $showToast('订单可能已提交，请在我的订单中查看')
      leaveFor(() => redirect('/pagePro/order/index'))
    }
  }

  /** Stays until the user is led on. */
  let made: Sent<Reply<CreatedOrder>> | undefined
  async function place(answers: Answers) {
    const order: Order = { ...answers, order_type: '0', pay_type: 'weixin', ...agreed! }
    ordered.value = hashText(JSON.stringify([answers, linesOf(preview.value!)]))
    try {
      made ??= await whileBusy('提交中...', () => sendOnce(ORDER, ordered.value, () => ordercreate(order), newestOrder))
    } catch {
      await way.renew?.()
      // Without an indicator, which would take the place of the reason.
      return ask()
    }
    if (!made) return
    tellChange('orders')
    const { answer, grown } = made
    await leave(() => (answer ? way.follow(answer) : openOrder(grown!)))
  }

  /** Orders with these answers; without any, something is missing, which the user has been told. */
  const { busy, submit } = useSubmit(async (prepare: () => Answers | undefined | Promise<Answers | undefined>) => {
    const answers = await prepare()
    if (answers) await place(answers)
  }, 1000)

  return { preview, isPriced, failed, isGuest, price, leaveFor, busy, submit }
}
