import { get, type Id, type Listed, type Params } from '@/services/request'
import type { SystemNotice } from './records/chat'
import type { NoticeData } from './records/home'

export const getNoticeList = (data?: Params, isLoading?: boolean) =>
  get<NoticeData>('/api/article/tanchuang_list', data, isLoading)
export const update_tongzhi = (data: { is_tongzhi: number }, isLoading?: boolean) =>
  get('/api/user/update_tongzhi', data, isLoading)
/** Notices of the server, or with `type` 1 the user's own feedback. */
export const msgList = <Row = SystemNotice>(data?: Params, isLoading?: boolean) =>
  get<Listed<Row>>('/api/qiugou/tuisong_msg', data, isLoading)
export const readMsgAll = (data?: Params, isLoading?: boolean) => get('/api/qiugou/read_msg_all', data, isLoading)
export const readMsg = (data: { type: number; msg_id: Id }, isLoading?: boolean) =>
  get('/api/qiugou/read_msg', data, isLoading)
