/*
 * Fetches the exhibitors, guests, seats and exhibits of a trade fair, and submits a new exhibit. A
 * read goes out through get, and its reply is then handed to a wrapper that fits its shape: taking
 * for one record, takingList for a Listed page, takingRows for a bare array. Where a reader is
 * given, callers see its result and not the raw reply. No state is kept here, so calls can run in
 * any order.
 */
import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import {
  readCategoryCount,
  readExhibit,
  readExhibitor,
  readExhibitorRow,
  readExhibitors,
  readGuests,
  readSeats,
} from './readers/fairs'
import { taking, takingList, takingRows } from './readers/fill'
import { readRegistering } from './readers/passes'
import type { Exhibit } from './records/company'
import type {
  CategoryCount,
  ExhibitorDetail,
  ExhibitorRow,
  ExhibitRequest,
  FairExhibit,
  GuestRow,
  LetterBook,
  SeatRecord,
} from './records/fair'
import type { RegisteringCompany } from './records/pass'

export const exhibitorList = (exhibitionId: Id, data: { keyword: string; czs_type: number }) =>
  get<LetterBook<ExhibitorRow>>(path`/api/store/product/czs_lst/${exhibitionId}`, data).then(taking(readExhibitors))
/**
 * Reads row by row with readExhibitorRow, where exhibitorList hands its whole letter book to
 * readExhibitors. The two replies differ in shape, so neither the readers nor the wrappers can be
 * swapped.
 */
export const exhibitorListPage = (
  exhibitionId: Id,
  data: Paging & { keyword: string; category_id: Id; czs_type: number },
) =>
  get<Listed<ExhibitorRow>>(path`/api/store/product/czs_lst_page/${exhibitionId}`, data).then(
    takingList(readExhibitorRow),
  )
/**
 * Rows are RegisteringCompany, not ExhibitorRow, and the fair goes in the data as product_id
 * instead of in the path.
 */
export const exhibitorListAll = (data: Paging & { product_id: Id }) =>
  get<Listed<RegisteringCompany>>('/api/store/product/czs_lst_all', data).then(takingList(readRegistering))
/**
 * The type requires is_yq, so a caller with no number to send passes an empty string and does not
 * leave the key out.
 */
export const categoryCount = (data: { product_id: Id; czs_type: Id; keyword: string; is_yq: number | '' }) =>
  get<CategoryCount[]>('/api/store/product/category_count', data).then(takingRows(readCategoryCount))
export const addressBook = (exhibitionId: Id, data: { keyword: string; czs_type: number }) =>
  get<LetterBook<GuestRow>>(path`/api/store/product/czs_lst_tongxun/${exhibitionId}`, data).then(taking(readGuests))
export const seatInquiry = (data: { product_id: Id; type: number; name: string }) =>
  get<SeatRecord>('/api/store/product/get_zuowei', data).then(taking(readSeats))
export const czsDetail = (czsId: Id) =>
  get<ExhibitorDetail>(path`/api/store/product/czs_detail/${czsId}`).then(taking(readExhibitor))

// What they show
export const merchantczsProduct = (merId: Id) =>
  get<Exhibit[]>(path`/api/common/czs_product/${merId}`).then(takingRows())
/**
 * mall.ts exports a function of the same name for the same endpoint and reader, so a change to
 * readExhibit reaches both.
 */
export const ZhanpinGoodsList = (exhibitionId: Id, data: Paging & { keyword: string }) =>
  get<Listed<FairExhibit>>(path`/api/store/product/zhanpin_list/${exhibitionId}`, data).then(takingList(readExhibit))
export const createZhanpinGoods = (data: ExhibitRequest) => post('/api/store/product/create_zhanpin', data)
