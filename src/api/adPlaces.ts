/*
 * Requests for advertising places, from the list of slots through audience and detail to the
 * order. The GETs pass their replies to a reader, while the order's reply is returned as it comes.
 */
import { get, type Id, path, post } from '@/services/request'
import { readAdOrder, readAudience, readPosition, readSlots } from './readers/adPlaces'
import { taking, takingList } from './readers/fill'
import type { AdAudience, AdOrder, AdPositionDetail, AdSlot } from './records/advertising'
import type { PayReply } from './records/order'

export const ggwListInfo = () => get<{ list: AdSlot[] }>('/api/svip/pay_ggw_lst').then(taking(readSlots))
export const ggwListInfo2 = (ggwId: Id) =>
  get<{ uv_data: AdAudience }>(path`/api/svip/pay_ggw_lst2/${ggwId}`).then(taking(readAudience))
export const ggwDetail = (ggwId: Id) =>
  get<AdPositionDetail>(path`/api/svip/ggw_detail/${ggwId}`).then(taking(readPosition))
/**
 * All five fields are required strings, the dates and the place's number too, so callers convert
 * them first.
 */
export const ggwCreateOrder = (
  data: Record<'ggw_id' | 'start_date' | 'end_date' | 'return_url' | 'pay_type', string>,
) => post<PayReply>('/api/svip/createGgwOrder', data)
export const ggwOrderList = () => get<{ list: AdOrder[] }>('/api/user/gg_order/lst').then(takingList(readAdOrder))
