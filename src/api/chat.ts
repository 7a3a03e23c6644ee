import { get, type Id, type Listed, type Paging, path } from '@/services/request'
import type { ChatMessage } from './records/chat'

export const serviceUserList = (merId: Id) => get(path`/api/service/user_list/${merId}`)
export const serviceList = () => get('/api/service/list')
/** Page 1 is the newest; the rows of a page are the oldest first. */
export const getChatRecord = (merId: Id, data: Paging, isLoading?: boolean) =>
  get<Listed<ChatMessage>>(path`/api/service/history/${merId}`, data, isLoading)
/** The user comes first here, the store first in the path. */
export const getMerHistory = (uid: Id, merId: Id, data: Paging & { last_id: Id }, isLoading?: boolean) =>
  get<Listed<ChatMessage>>(path`/api/service/mer_history/${merId}/${uid}`, data, isLoading)
export const getDeepseek = () => get('/api/user/v2/get_deepseek')
