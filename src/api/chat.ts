import { get, type Id, type Listed, type Params, path } from '@/services/request'
import type { ChatMessage } from './records/chat'

export const serviceUserList = (merId: Id, isLoading?: boolean) =>
  get(path`/api/service/user_list/${merId}`, undefined, isLoading)
export const serviceList = (isLoading?: boolean) => get('/api/service/list', undefined, isLoading)
/** Page 1 is the newest; the rows of a page are the oldest first. */
export const getChatRecord = (merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<ChatMessage>>(path`/api/service/history/${merId}`, data, isLoading)
/** The user comes first here, the store first in the path. */
export const getMerHistory = (uid: Id, merId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<ChatMessage>>(path`/api/service/mer_history/${merId}/${uid}`, data, isLoading)
export const getDeepseek = (data?: Params, isLoading?: boolean) => get('/api/user/v2/get_deepseek', data, isLoading)
