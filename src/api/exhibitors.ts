import { get, type Id, type Listed, type Params, path, post } from '@/services/request'
import { readExhibit, readExhibitor, readExhibitorRow, readExhibitors, readGuests, readSeats } from './readers/fairs'
import { readEntries, taking, takingList } from './readers/fill'
import { readRegistering } from './readers/passes'
import type { Exhibit } from './records/company'
import type {
  CategoryCount,
  ExhibitorDetail,
  ExhibitorRow,
  FairExhibit,
  GuestRow,
  LetterBook,
  SeatRecord,
} from './records/fair'
import type { RegisteringCompany } from './records/pass'

export const exhibitorList = (exhibitionId: Id, data?: Params, isLoading?: boolean) =>
  get<LetterBook<ExhibitorRow>>(path`/api/store/product/czs_lst/${exhibitionId}`, data, isLoading).then(
    taking(readExhibitors),
  )
export const exhibitorListPage = (exhibitionId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<ExhibitorRow>>(path`/api/store/product/czs_lst_page/${exhibitionId}`, data, isLoading).then(
    takingList(readExhibitorRow),
  )
export const exhibitorListAll = (data?: Params, isLoading?: boolean) =>
  get<Listed<RegisteringCompany>>('/api/store/product/czs_lst_all', data, isLoading).then(takingList(readRegistering))
export const categoryCount = (data?: Params, isLoading?: boolean) =>
  get<CategoryCount[]>('/api/store/product/category_count', data, isLoading)
export const addressBook = (exhibitionId: Id, data?: Params, isLoading?: boolean) =>
  get<LetterBook<GuestRow>>(path`/api/store/product/czs_lst_tongxun/${exhibitionId}`, data, isLoading).then(
    taking(readGuests),
  )
export const seatInquiry = (data?: Params, isLoading?: boolean) =>
  get<SeatRecord>('/api/store/product/get_zuowei', data, isLoading).then(taking(readSeats))
export const czsDetail = (czsId: Id, data?: Params) =>
  get<ExhibitorDetail>(path`/api/store/product/czs_detail/${czsId}`, data).then(taking(readExhibitor))

// What they show
export const merchantczsProduct = (merId: Id, isLoading?: boolean) =>
  get<Exhibit[]>(path`/api/common/czs_product/${merId}`, undefined, isLoading).then(taking(readEntries))
export const ZhanpinGoodsList = (exhibitionId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<FairExhibit>>(path`/api/store/product/zhanpin_list/${exhibitionId}`, data, isLoading).then(
    takingList(readExhibit),
  )
export const createZhanpinGoods = (data?: Params, isLoading?: boolean) =>
  post('/api/store/product/create_zhanpin', data, isLoading)
