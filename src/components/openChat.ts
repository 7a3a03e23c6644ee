import type { PageQuery } from '@/config/pages'
import { open } from '@/platform/pages/stack'
import { $checkLogin, type Id } from '@/services/request'

/**
 * Opens the user's chat with a store, or with the customer service when none is named. What it is `about`, such as an
 * order, can be sent there with one tap.
 */
export const openChat = (mer_id?: Id, about?: PageQuery<'/pagepublic/chat/customer_list/chat'>) =>
  $checkLogin() && open('/pagepublic/chat/customer_list/chat', { mer_id, ...about })
