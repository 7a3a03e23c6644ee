import { cartagain } from '@/api/cart'
import { applyInvoiceApi } from '@/api/invoices'
import { orderDel, orderdetail, orderTake } from '@/api/orders'
import { groupCancel } from '@/api/promotions'
import type { Order, OrderProduct } from '@/api/records/order'
import { whichInvoiceTitle } from '@/composables/questions'
import { $showToast, whileBusy } from '@/platform/messages'
import { tellChange } from '@/platform/pages/changes'
import { useQuestion } from '@/platform/pages/questions'
import { followPage, open } from '@/platform/pages/stack'
import type { Id } from '@/services/request'
import { previewPictures } from '@/ui/picturePreview'
import { GROUP_BUY } from '../variants/goods'
import { changeOrders, confirmChange } from './changes'
import { isOffer, isTicket } from './rules'
import { firstOf, isToShip } from './stage'

/** Opens the cashier; `id2` is the order's own id beside that of all that is paid together. */
export function payorder(order: Order, id2: number) {
  const pageType = isTicket(firstOf(order)) ? 'zh' : undefined
  return open('/pagePro/cashier/index', { id: order.group_order_id, id2, pageType })
}

/** Group buys go by an id of their own, which not every list tells. */
async function groupBuyOf(product: OrderProduct) {
  const { activeSku } = product.cart_info
  if (activeSku) return activeSku.product_group_id
  const { data } = await orderdetail(product.order_id)
  return firstOf(data).cart_info.activeSku?.product_group_id
}

const openFair = (id?: number) => open('/pagepublic/huiyi/index', { id })

export async function openProduct(product: OrderProduct) {
  const { product_type: type, product_id } = product
  const isHere = followPage()
  const id = type === GROUP_BUY ? await groupBuyOf(product) : product_id
  if (!isHere()) return
  return isTicket(product) ? openFair(id) : open('/pagePro/detail/index', { id, type, product_id })
}

/** Puts the same goods into a new order. Offers have to be looked at again, and tickets need their form. */
async function buyAgain(order: Order) {
  const product = firstOf(order)
  if (isOffer(product) || isTicket(product)) return openProduct(product)
  const isHere = followPage()
  const reply = await whileBusy('加载中...', () =>
    cartagain({
      data: order.orderProduct.map(({ product_id, product_sku, product_num }) => ({
        product_id,
        product_attr_unique: product_sku,
        cart_num: product_num,
      })),
    }),
  )
  return reply && isHere() && open('/pagePro/write/index', { cart_id: reply.data.cart_id.join() })
}

/** What a button does in the same way wherever an order shows. */
export const orderActions = {
  payBalance: ({ order_id }: Order) => open('/pagePro/cashier/index', { id: order_id, pageType: 'presell' }),
  buyAgain,
  visitFair: (order: Order) => openFair(firstOf(order).product_id),
  /** Who has shipped meanwhile needs no reminder. */
  async urge({ order_id }: Order) {
    const { data } = await orderdetail(order_id)
    if (isToShip(data)) return $showToast('已提醒卖家抓紧时间发货，请耐心等待')
    tellChange('orders')
    return $showToast('订单状态已更新')
  },
  viewReceipt: ({ duigong_pingzheng }: Order) => previewPictures(duigong_pingzheng.split(',').filter(Boolean)),
  viewTeam: (order: Order) => open('/pagePro/groupItemInfo/index', { id: firstOf(order).activity_id }),
  track: ({ order_id }: Order) => open('/pagePro/goods/index', { order_id }),
  review: ({ order_id }: Order) => open('/pagePro/evaluate/index', { id: order_id }),
}

type Done = (message: string) => unknown

export const deleteOrder = ({ order_id }: Order, done: Done) =>
  confirmChange({ title: '删除订单', content: '是否确定删除订单？', busy: '删除中...' }, () => orderDel(order_id), done)

export const takeDelivery = ({ order_id }: Order, done: Done) =>
  confirmChange(
    { title: '确认收货提示', content: '为了保障您的消费权益，请您确认签收无误后，再进行订单操作。' },
    () => orderTake(order_id),
    done,
  )

export const quitTeam = (group_buying_id: Id, done: Done) =>
  confirmChange(
    { title: '取消拼团', content: '是否确定取消拼团？', busy: '取消中...' },
    () => groupCancel({ group_buying_id }),
    done,
  )
export const leaveTeam = (order: Order, done: Done) => quitTeam(firstOf(order).activity_id, done)

/** Asks the seller of an order for an invoice, once the user has chosen to whom it is made out. */
export function useInvoiceRequest() {
  const ask = useQuestion(
    whichInvoiceTitle,
    (title, order_id: number) =>
      title &&
      changeOrders(
        () => applyInvoiceApi(order_id, title),
        () => void $showToast('已成功申请开票，请等待商家跟进'),
      ),
  )
  return ({ order_id }: Order) => ask({ type: 'detail' }, { about: order_id })
}
