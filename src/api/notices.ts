/*
 * Lists notices and marks them as read, sending even the changes through `get`. The Row parameter
 * of msgList changes just the type: its rows go through readNotice whichever type the caller
 * names.
 */
import { get, type Id, type Listed, type Paging } from '@/services/request'
import { readNotice } from './readers/chat'
import { takingList } from './readers/fill'
import type { SystemNotice } from './records/chat'

export const update_tongzhi = (data: { is_tongzhi: number }) => get('/api/user/update_tongzhi', data)
/** Notices of the server, or with `type` 1 the user's own feedback. */
export const msgList = <Row = SystemNotice>(data: Paging & { type: number }) =>
  get<Listed<Row>>('/api/qiugou/tuisong_msg', data).then(takingList<Row>(readNotice))
export const readMsgAll = (data: { type: number }) => get('/api/qiugou/read_msg_all', data)
/**
 * Needs the type as well as the message id, while readMsgAll takes the type alone.
 */
export const readMsg = (data: { type: number; msg_id: Id }) => get('/api/qiugou/read_msg', data)
