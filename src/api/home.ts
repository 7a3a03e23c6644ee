import { get, known, withoutWord } from '@/services/request'
import { $getStorage } from '@/services/storage'
import { taking, takingRows } from './readers/fill'
import { readBlocks, readFairNotice, readHomeActivity, readNotices, readStandInvitation } from './readers/home'
import type { Activity, FairNotice, HomeBlocks, Invitation, NoticeData } from './records/home'

export const homeinfo = () => get<HomeBlocks>('/api/common/homeinfo').then(taking(readBlocks))
export const userMessages = () =>
  get<Activity[]>('/api/store/product/category/messages').then(takingRows(readHomeActivity))
export const companyMessages = () => get('/api/store/product/category/messages2')
export const getNoticeList = () => get<NoticeData>('/api/article/tanchuang_list').then(taking(readNotices))

// The app asks for both by itself.

/** Guests have none. */
export const yhbyq = async () =>
  $getStorage('token')
    ? withoutWord(() => get<Invitation[]>('/api/store/product/my_yq2')).then(takingRows(readStandInvitation))
    : known<Invitation[]>([])
export const storeZhPush = () =>
  withoutWord(() => get<FairNotice[]>('/api/store/product/zh_tanchuang2')).then(takingRows(readFairNotice))
