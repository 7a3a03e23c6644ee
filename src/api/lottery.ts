import { get, type Id, type Paging, path, post } from '@/services/request'
import { taking } from './readers/fill'
import { readStakes } from './readers/lottery'
import type { Stakes } from './records/lottery'

/** Each kind of lottery has its own record; that of the wheel has no number. */
export const lotteryInfo = <Lottery>(data?: { lottery_id: Id }) => get<Lottery>('/api/svip/lottery_info', data)
/** A GET that draws: a second tap is not held back. */
export const lotteryResult = () => get<{ id: number }>('/api/svip/choujiang')
/** A GET that stakes points: a second tap is not held back. */
export const lotteryJoin = (lotteryId: Id, data: { spread_uid: Id; num: number }) =>
  get(path`/api/svip/lottery_join/${lotteryId}`, data)
export const lotteryUserList = (lotteryId: Id, data: Paging) =>
  get<Stakes>(path`/api/svip/lottery_user_list2/${lotteryId}`, data).then(taking(readStakes))
export const lotteryApply = (data: { code: string }) => post('/api/auth/wxcodelogin2', data)
