import { isOwnStore } from '@/composables/follow'
import type { PageQuery } from '@/config/pages'
import { $showToast } from '@/platform/messages'
import { open } from '@/platform/pages/stack'
import { $checkLogin, type Id } from '@/services/request'

/**
 * Opens the user's chat with a store, or with the customer service when none is named. What it is `about`, such as an
 * order, can be sent there with one tap. Nobody talks to the own store, except as one of its people with a customer.
 */
export function openChat(mer_id?: Id, about?: PageQuery<'/pagepublic/chat/customer_list/chat'>) {
  if (!$checkLogin()) return
  if (isOwnStore(mer_id) && !about?.userId) return void $showToast('不能咨询自己的店铺')
  return open('/pagepublic/chat/customer_list/chat', { mer_id, ...about })
}
