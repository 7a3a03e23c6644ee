import { del, get, type Id, type Listed, type Params, path, post, postToRead } from '@/services/request'
import { readContact } from './readers/fairs'
import { taking, takingList } from './readers/fill'
import { readBusinessCard, readCard, readCardFairs, readCompany, readStaff } from './readers/passes'
import type { ContactPerson } from './records/fair'
import type { BusinessCard, CardCompany, CardFair, CardRequest, FairCard, StaffAccount } from './records/pass'

export const zhSubmitInfo = (data?: Params, isLoading?: boolean) => post('/api/user/submit_info3', data, isLoading)
export const aliScanCard = (data: { image: string }, isLoading?: boolean) =>
  postToRead<BusinessCard>('/api/common/ali_api', data, isLoading).then(taking(readBusinessCard))
export const addCzsCardList = (data?: Params, isLoading?: boolean) =>
  get<Listed<FairCard>>('/api/store/product/czs_card_lst', data, isLoading).then(takingList(readCard))
export const addCzsCard = (data: { json_str: CardRequest[] }, isLoading?: boolean) =>
  post('/api/store/product/add_czs_card', data, isLoading)
export const addCzsCard2 = (data?: Params, isLoading?: boolean) =>
  post('/api/store/product/add_czs_card2', data, isLoading)
export const addCzsCard2_2 = (data?: Params, isLoading?: boolean) =>
  post('/api/store/product/add_czs_card2_2', data, isLoading)
export const applyExhibitorMyCardCzsList = (exhibitionId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<CardCompany>>(path`/api/store/product/czs_lst_select/${exhibitionId}`, data, isLoading).then(
    takingList(readCompany),
  )
export const applyExhibitorMyCardZhList = (data?: Params, isLoading?: boolean) =>
  get<CardFair[]>('/api/store/product/zh_lst_select', data, isLoading).then(taking(readCardFairs))
export const GZList = (data?: Params, isLoading?: boolean) =>
  get<Listed<FairCard>>('/api/store/product/gz_lst', data, isLoading).then(takingList(readCard))

// Staff who may act for an exhibitor
/** A GET that authorises an employee's phone number. */
export const zhCzsAuth = (data: { product_id: Id; phone: string }, isLoading?: boolean) =>
  get('/api/store/product/czs_auth', data, isLoading)
export const zhCzsAuthRecord = (data?: Params, isLoading?: boolean) =>
  get<StaffAccount[]>('/api/store/product/auth_record', data, isLoading).then(taking(readStaff))
export const zhCzsAuthDel = (czsAuthId: Id, isLoading?: boolean) =>
  del(path`/api/store/product/del_auth/${czsAuthId}`, undefined, isLoading)

// Contact persons of ticket buyers
export const contactsList = (data?: Params, isLoading?: boolean) =>
  get<Listed<ContactPerson>>('/api/user/lianxi_list', data, isLoading).then(takingList(readContact))
export const contactsAdd = (data?: Params, isLoading?: boolean) => post('/api/user/add_lianxi', data, isLoading)
export const contactsEdit = (lianxiId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/user/edit_lianxi/${lianxiId}`, data, isLoading)
export const contactsDel = (lianxiId: Id, isLoading?: boolean) =>
  del(path`/api/user/del_lianxi/${lianxiId}`, undefined, isLoading)
