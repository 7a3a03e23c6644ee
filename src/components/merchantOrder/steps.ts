import type { Sale } from '@/api/records/sale'
import { $showToast } from '@/platform/messages'
import { open } from '@/platform/pages/stack'
import { $showModal } from '@/services/dialogs'
import type { Id } from '@/services/request'

/** Opens the page that ships an order, past a warning while the buyer wants money back. */
export async function openDelivery({ order_id, refunding }: Sale, merId: Id) {
  if (refunding && !(await $showModal({ content: '该订单有售后申请，请确认已处理！' }))) return
  await open('/pageAdmin/orderDelivery/index', { id: order_id, merId })
}

/** The button that orders and refunds share. */
export const REMARK = { text: '订单备注', action: 'remark' } as const

/** Some steps are taken at a desk only. */
export const tellDesktop = () => $showToast('该功能需前往电脑端网页查看')
