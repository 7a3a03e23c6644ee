import type { Sale } from '@/api/records/sale'
import { $showToast } from '@/platform/messages'
import { open } from '@/platform/pages/stack'
import { perRun } from '@/platform/run'
import { $showModal } from '@/services/dialogs'
import type { Id } from '@/services/request'

/** Where the buyer wants money back, the store may want to see to that first. */
export const mayShip = ({ refunding }: Pick<Sale, 'refunding'>) =>
  !refunding || $showModal({ content: '该订单有售后申请，请确认已处理！' })

const state = perRun(() => ({ seenTo: undefined as Id | undefined }))
/** Whether the store has just said so of the order's claim, on the way to the page that ships it. */
export const isSeenTo = (id: Id) => String(state.seenTo) === String(id)

/** Opens that page. */
export async function openDelivery({ order_id, refunding }: Sale, merId: Id) {
  if (!(await mayShip({ refunding }))) return
  state.seenTo = refunding ? order_id : undefined
  await open('/pageAdmin/orderDelivery/index', { id: order_id, merId })
}

/** The button that orders and refunds share. */
export const REMARK = { text: '订单备注', action: 'remark' } as const

/** Some steps are taken at a desk only. */
export const tellDesktop = () => $showToast('该功能需前往电脑端网页查看')
