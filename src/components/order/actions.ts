import { applyInvoiceApi, cartagain, groupCancel, orderDel, orderdetail, orderTake } from '@/api/mall'
import type { InvoiceTitle } from '@/api/records/invoice'
import type { Order, OrderProduct } from '@/api/records/order'
import { $showToast, showLoading } from '@/platform/messages'
import { open } from '@/platform/pages/stack'
import { $showModal } from '@/utils/common'
import type { Id } from '@/utils/request'
import { changeOrders } from './changes'
import { firstOf, FLASH_SALE, GROUP_BUY, isTicket } from './rules'

const FAIR = '17'

/** Opens the cashier; `id2` is the order's own id beside that of all that is paid together. */
export function payorder(order: Order, id2: number) {
  const goods = firstOf(order)
  const forTicket = isTicket(goods) && { pageType: 'zh', payType: goods.sys_labels === FAIR ? 'corporate' : '' }
  return open('/pagePro/cashier/index', { id: order.group_order_id, id2, ...forTicket })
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
  const id = type === GROUP_BUY ? await groupBuyOf(product) : product_id
  return isTicket(product) ? openFair(id) : open('/pagePro/detail/index', { id, type, product_id: id })
}

/** Puts the same goods into a new order. Offers have to be looked at again, and tickets need their form. */
async function buyAgain(order: Order) {
  const product = firstOf(order)
  const { product_type: type, product_id } = product
  if (type === GROUP_BUY || type === FLASH_SALE) {
    const id = type === GROUP_BUY ? await groupBuyOf(product) : product_id
    return open('/pagePro/detail/index', { id, type, product_id })
  }
  if (isTicket(product)) return openFair(product_id)
  showLoading()
  const reply = await cartagain({
    data: order.orderProduct.map(({ product_id, product_sku, product_num }) => ({
      product_id,
      product_attr_unique: product_sku,
      cart_num: product_num,
    })),
  })
  return reply && open('/pagePro/write/index', { cart_id: reply.data.cart_id.join() })
}

/** What a button does in the same way wherever an order shows. */
export const orderActions = {
  payBalance: ({ order_id }: Order) => open('/pagePro/cashier/index', { id: order_id, pageType: 'presell' }),
  buyAgain,
  visitFair: (order: Order) => openFair(firstOf(order).product_id),
  urge: () => $showToast('已提醒卖家抓紧时间发货，请耐心等待'),
  track: ({ order_id }: Order) => open('/pagePro/goods/index', { order_id }),
  review: ({ order_id }: Order) => open('/pagePro/evaluate/index', { id: order_id }),
}

// These ask first, and go on with `done` once the server has done it.

type Done = (message: string) => unknown

export async function deleteOrder({ order_id }: Order, done: Done) {
  if (!(await $showModal({ title: '删除订单', content: '是否确定删除订单？' }))) return
  showLoading('删除中...')
  await changeOrders(
    () => orderDel(order_id),
    ({ message }) => done(message),
  )
}

export async function takeDelivery({ order_id }: Order, done: Done) {
  const content = '为了保障您的消费权益，请您确认签收无误后，再进行订单操作。'
  if (!(await $showModal({ title: '确认收货提示', content }))) return
  showLoading()
  await changeOrders(
    () => orderTake(order_id),
    ({ message }) => done(message),
  )
}

export async function quitTeam(group_buying_id: Id, done: Done) {
  if (!(await $showModal({ title: '取消拼团', content: '是否确定取消拼团？' }))) return
  showLoading('取消中...')
  await changeOrders(
    () => groupCancel({ group_buying_id }),
    ({ message }) => done(message),
  )
}
export const leaveTeam = (order: Order, done: Done) => quitTeam(firstOf(order).activity_id, done)

/** Asks the seller for an invoice that is made out to this title. */
export const applyForInvoice = ({ order_id }: Order, title: InvoiceTitle) =>
  changeOrders(
    () => applyInvoiceApi(order_id, title),
    () => void $showToast('已成功申请开票，请等待商家跟进'),
  )
