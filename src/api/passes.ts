/*
 * Submits and lists cards for fairs, manages the staff authorised for a product and maintains
 * contact persons. Paged answers go through `takingList` and bare arrays through `takingRows`,
 * while the calls that add, edit or remove return the server's answer unread. None of them
 * refreshes a list, so a page has to fetch it again after a change.
 */
import { del, get, type Id, type Listed, type Paging, path, post, postToRead } from '@/services/request'
import { readContact } from './readers/fairs'
import { taking, takingList, takingRows } from './readers/fill'
import { readBusinessCard, readCard, readCardFair, readCompany, readStaff } from './readers/passes'
import type { ContactPerson } from './records/fair'
import type {
  BusinessCard,
  CardCompany,
  CardFair,
  CardRequest,
  FairCard,
  RegistrationForm,
  StaffAccount,
  VisitorRequest,
} from './records/pass'

export const zhSubmitInfo = (data: RegistrationForm) => post('/api/user/submit_info3', data)
export const aliScanCard = (data: { image: string }) =>
  postToRead<BusinessCard>('/api/common/ali_api', data).then(taking(readBusinessCard))
export const addCzsCardList = (data: Paging & { uid?: Id; keyword?: string; mer_id?: Id; order_id?: Id }) =>
  get<Listed<FairCard>>('/api/store/product/czs_card_lst', data).then(takingList(readCard))
/**
 * `json_str` is typed as an array, not a string, and is handed to `post` as it stands, so callers
 * shouldn't stringify it.
 */
export const addCzsCard = (data: { json_str: CardRequest[] }) => post('/api/store/product/add_czs_card', data)
export const addCzsCard2 = (data: { json_str: CardRequest[]; phone: string; code: string }) =>
  post('/api/store/product/add_czs_card2', data)
/**
 * Takes VisitorRequest rows where addCzsCard2 takes CardRequest rows; both require `phone` and
 * `code`.
 */
export const addCzsCard2_2 = (data: { json_str: VisitorRequest[]; phone: string; code: string }) =>
  post('/api/store/product/add_czs_card2_2', data)
export const applyExhibitorMyCardCzsList = (exhibitionId: Id, data: Paging & { keyword?: string }) =>
  get<Listed<CardCompany>>(path`/api/store/product/czs_lst_select/${exhibitionId}`, data).then(takingList(readCompany))
/**
 * Takes no paging and is typed as a bare array, hence takingRows where applyExhibitorMyCardCzsList
 * uses takingList.
 */
export const applyExhibitorMyCardZhList = () =>
  get<CardFair[]>('/api/store/product/zh_lst_select').then(takingRows(readCardFair))
/**
 * Shares readCard with addCzsCardList, but `keyword` is required here and optional there.
 */
export const GZList = (data: Paging & { keyword: string }) =>
  get<Listed<FairCard>>('/api/store/product/gz_lst', data).then(takingList(readCard))

// Staff who may act for an exhibitor
/** A GET that authorises an employee's phone number. */
export const zhCzsAuth = (data: { product_id: Id; phone: string }) => get('/api/store/product/czs_auth', data)
export const zhCzsAuthRecord = (data: { product_id: Id }) =>
  get<StaffAccount[]>('/api/store/product/auth_record', data).then(takingRows(readStaff))
/**
 * Wants the id of the authorisation, not the product id or phone number that were given to
 * zhCzsAuth.
 */
export const zhCzsAuthDel = (czsAuthId: Id) => del(path`/api/store/product/del_auth/${czsAuthId}`)

// Contact persons of ticket buyers
export const contactsList = (data: Paging) =>
  get<Listed<ContactPerson>>('/api/user/lianxi_list', data).then(takingList(readContact))
/**
 * Omit leaves `lianxi_id` out of the data; contactsEdit takes that id as a separate argument for
 * its path.
 */
export const contactsAdd = (data: Omit<ContactPerson, 'lianxi_id'>) => post('/api/user/add_lianxi', data)
export const contactsEdit = (lianxiId: Id, data: Omit<ContactPerson, 'lianxi_id'>) =>
  post(path`/api/user/edit_lianxi/${lianxiId}`, data)
export const contactsDel = (lianxiId: Id) => del(path`/api/user/del_lianxi/${lianxiId}`)
