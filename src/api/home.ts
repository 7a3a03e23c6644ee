/*
 * Loads what the home screen shows: content blocks, messages, notices, the red envelope, the cart
 * number and pending invitations. Each request is a GET, and apart from companyMessages the
 * replies pass through a reader or a default before use. The two calls at the end are wrapped in
 * withoutWord because the app makes them unprompted, and yhbyq also depends on the stored token.
 */
import { get, known, withoutWord } from '@/services/request'
import { $getStorage } from '@/services/storage'
import { fill, taking, takingRows } from './readers/fill'
import {
  readBlocks,
  readEnvelope,
  readFairNotice,
  readHomeActivity,
  readNotices,
  readStandInvitation,
} from './readers/home'
import type { Activity, FairNotice, HomeBlocks, Invitation, NoticeData, RedEnvelope } from './records/home'

export const homeinfo = () => get<HomeBlocks>('/api/common/homeinfo').then(taking(readBlocks))
export const userMessages = () =>
  get<Activity[]>('/api/store/product/category/messages').then(takingRows(readHomeActivity))
/**
 * Unlike userMessages, this applies no reader and names no type, so callers must check the reply's
 * fields themselves.
 */
export const companyMessages = () => get('/api/store/product/category/messages2')
export const getNoticeList = () => get<NoticeData>('/api/article/tanchuang_list').then(taking(readNotices))
export const get_hongbaoinfo = () => get<RedEnvelope>('/api/user/hongbao_info').then(taking(readEnvelope))
/** A GET that claims the red envelope: a second tap is not held back. */
export const get_hongbao = () => get<RedEnvelope>('/api/user/get_hongbao').then(taking(readEnvelope))
/** The number on the cart. */
export const cartcount = () =>
  get<{ count: number }[]>('/api/user/cart/count').then(takingRows((row) => fill(row, { count: 0 })))

// The app asks for both by itself.

/** Guests have none. */
export const yhbyq = async () =>
  $getStorage('token')
    ? withoutWord(() => get<Invitation[]>('/api/store/product/my_yq2')).then(takingRows(readStandInvitation))
    : known<Invitation[]>([])
/**
 * Does not look at the stored token as yhbyq does, so the request also goes out for guests.
 */
export const storeZhPush = () =>
  withoutWord(() => get<FairNotice[]>('/api/store/product/zh_tanchuang2')).then(takingRows(readFairNotice))
