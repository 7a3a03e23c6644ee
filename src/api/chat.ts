import { get, type Id, type Listed, type Paging, path } from '@/services/request'
import { readMessage, readPresale } from './readers/chat'
import { identified, taking, takingList } from './readers/fill'
import type { ChatMessage, PresaleCard } from './records/chat'

export const serviceUserList = (merId: Id) => get(path`/api/service/user_list/${merId}`)
export const serviceList = () => get('/api/service/list')
/** Page 1 is the newest; the rows of a page are the oldest first. */
export const getChatRecord = (merId: Id, data: Paging) =>
  get<Listed<ChatMessage>>(path`/api/service/history/${merId}`, data).then(takingList(readMessage))
/** The user comes first here, the store first in the path. */
export const getMerHistory = (uid: Id, merId: Id, data: Paging & { last_id: Id }) =>
  get<Listed<ChatMessage>>(path`/api/service/mer_history/${merId}/${uid}`, data).then(takingList(readMessage))
export const getDeepseek = () => get('/api/user/v2/get_deepseek')
export const getPresellProductDetail = (presellId: Id) =>
  get<PresaleCard>(path`/api/store/product/presell/detail/${presellId}`)
    .then(identified({ product_presell_id: presellId }))
    .then(taking(readPresale))
