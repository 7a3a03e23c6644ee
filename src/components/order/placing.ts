import { ref, shallowRef } from 'vue'
import { ordercheck, ordercreate, orderlist } from '@/api/orders'
import type { FormQuestion } from '@/api/records/form'
import type {
  CreatedOrder,
  ExtensionField,
  OrderPreview,
  OrderRequest,
  PreviewLine,
  PreviewRequest,
} from '@/api/records/order'
import { useLeaving } from '@/composables/leaving'
import { useSubmit } from '@/composables/submit'
import { useTimer } from '@/composables/timer'
import { $showToast, whileBusy } from '@/platform/messages'
import { tellChange } from '@/platform/pages/changes'
import { isOnTop, kept, usePage } from '@/platform/pages/lifecycle'
import { pageStack, redirect } from '@/platform/pages/stack'
import { isRefusal, isSignedOut, tellFailure, type Reply } from '@/services/request'
import { highest, sendOnce, takeSent, type Sent } from '@/services/sendOnce'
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
/** Whoever orders other goods doesn't ask for the same again. */
const nameOf = (lines: string[]) => `order ${hashText([...lines].sort().join())}`
const ORDERS = '/pagePro/order/index'

const latestOrders = async () => (await orderlist({ status: '-2', page: 1, limit: 20, keyword: '' })).data.list

const lineOf = ({ product, productAttr }: Pick<PreviewLine, 'product' | 'productAttr'>, count: number) =>
  `${product.store_name} ${productAttr.sku} ${count}`
const linesOf = ({ order }: OrderPreview) =>
  order.flatMap(({ list }) => list.map((line) => lineOf(line, line.cart_num)))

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
  const ordered = kept('ordered', { hash: '', lines: [] as string[] })
  /** What was ordered in one go keeps this number, also when a store ships it in parts. */
  async function newestOrder(before?: number) {
    const orders = await latestOrders()
    const linesIn = (group: number) =>
      orders
        .filter(({ group_order_id }) => group_order_id === group)
        .flatMap(({ orderProduct }) => orderProduct.map((line) => lineOf(line.cart_info, line.product_num)))
    return highest(
      orders,
      ({ group_order_id }) => group_order_id,
      before,
      ({ group_order_id }) => nameOf(linesIn(group_order_id)) === nameOf(ordered.value.lines),
    )
  }
  async function openOrder(group: number) {
    const orders = await latestOrders().catch(() => [])
    const order = orders.find(({ group_order_id }) => group_order_id === group)
    return leave(() =>
      order ? redirect('/pagePro/orderdetail/index', { order_id: order.order_id }) : redirect(ORDERS),
    )
  }
  /** Opens what was ordered from here without an answer. Fails where nobody can tell. */
  async function followSent() {
    const { hash, lines } = ordered.value
    const sent = await takeSent(nameOf(lines), hash, newestOrder)
    if (sent) await openOrder(sent.grown)
    return Boolean(sent)
  }
  /** Of several answers only that to the newest question counts. */
  let newest = 0

  async function ask() {
    const own = ++newest
    message.stop()
    isPriced.value = false
    try {
      // What was ordered is in no cart any more.
      if (await followSent().catch(() => false)) return
      if (own !== newest) return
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
    tellChange('orders')
    try {
      if (!(await followSent())) await way.refused()
    } catch {
      void $showToast('订单可能已提交，请在我的订单中查看')
      leaveFor(() => redirect(ORDERS))
    }
  }

  /** Stays until the user is led on. */
  let made: Sent<Reply<CreatedOrder>> | undefined
  async function place(answers: Answers) {
    const order: Order = { ...answers, order_type: '0', pay_type: 'weixin', ...agreed! }
    const lines = linesOf(preview.value!)
    const hash = hashText(JSON.stringify([answers, lines]))
    ordered.value = { hash, lines }
    try {
      made ??= await whileBusy('提交中...', () => sendOnce(nameOf(lines), hash, () => ordercreate(order), newestOrder))
    } catch (error) {
      tellFailure(error)
      // What is for sale on the pages below may be gone, or the user's.
      tellChange('orders')
      await way.renew?.()
      // Without an indicator, which would take the place of the reason.
      return ask()
    }
    if (!made) return
    tellChange('orders')
    const { answer, grown } = made
    if (!pageStack().includes(page)) void $showToast('订单已提交，请在我的订单中查看')
    await (answer ? leave(() => way.follow(answer)) : openOrder(grown!))
  }

  /** Orders with these answers; without any, something is missing, which the user has been told. */
  const { busy, submit } = useSubmit(async (prepare: () => Answers | undefined | Promise<Answers | undefined>) => {
    const answers = await prepare()
    if (answers) await place(answers)
  }, 1000)

  return { preview, isPriced, failed, isGuest, price, leaveFor, busy, submit }
}
