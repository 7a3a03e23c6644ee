import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import { readAbout, readCompany, readRecords } from './readers/companies'
import { readEntries, taking } from './readers/fill'
import { readFigures } from './readers/sales'
import type {
  AboutCompany,
  CertificateCaptcha,
  CompanyDetail,
  CompanyRecords,
  MerchantCategory,
  MerchantFilter,
  MerchantRow,
  ProfileRequest,
} from './records/company'
import type { StoreFigures } from './records/figures'
import type { ProductCategory, SalesStore } from './records/product'
import type { GoodsQuery } from './records/search'
import type { AlbumRow, Follower } from './records/store'

export const merchantList = (data: Paging & MerchantFilter, isLoading?: boolean) =>
  get<Listed<MerchantRow>>('/api/store/merchant/lst', data, isLoading)
export const merchantMyList = (_?: undefined, isLoading?: boolean) =>
  get<{ list: MerchantRow[]; is_zhuangxiu: number }>('/api/store/merchant/my_lst', undefined, isLoading)
export const categoryList = (isLoading?: boolean) =>
  get<{ list: MerchantCategory[] }>('/api/store/merchant/category_lst', undefined, isLoading)
export const tuijian_merchant = (data: Paging & { cate_id: Id }) =>
  get<Listed<SalesStore>>('/api/article/tuijian_merchant', data)

// One company
export const companyDetail = (merId: Id, isLoading?: boolean) =>
  get<CompanyDetail>(path`/api/store/merchant/detail/${merId}`, undefined, isLoading).then(taking(readCompany))
export const getStoreDetail = (merId: Id, _?: undefined, isLoading?: boolean) => companyDetail(merId, isLoading)
export const companyAboutUs = (merId: Id, isLoading?: boolean) =>
  get<AboutCompany>(path`/api/store/merchant/about_us/${merId}`, undefined, isLoading).then(taking(readAbout))
export const companyDangan = (merId: Id, isLoading?: boolean) =>
  get<CompanyRecords>(path`/api/store/merchant/dangan/${merId}`, undefined, isLoading).then(taking(readRecords))
export const companyGoods = (
  data: Paging & Partial<Omit<GoodsQuery, 'cate_pid'>> & { mer_cate_id?: Id; action?: string },
  merId: Id,
  isLoading?: boolean,
) => get<Listed<AlbumRow>>(path`/api/product/spu/merchant/${merId}`, data, isLoading)
export const companyCategoryList = (merId: Id, isLoading?: boolean) =>
  get<ProductCategory[]>(path`/api/store/merchant/category/lst/${merId}`, undefined, isLoading).then(
    taking(readEntries),
  )
export const companyClassifyList = companyCategoryList
export const companyCaptcha = () => get<CertificateCaptcha>('/api/captcha')
export const companyCertificate = (data: { code: string; key?: string; merId: Id }, merId: Id) => {
  const reply = post<string[]>(path`/api/store/certificate/${merId}`, data)
  return reply && reply.then(taking(readEntries))
}
export const companyQrcode = (data: { redirect_url: string }, merId: Id) =>
  get<{ url: string }>(path`/api/store/merchant/qrcode/${merId}`, data)
export const merchantInfo = (merId: Id, isLoading?: boolean) =>
  get<StoreFigures>(path`/api/store/merchant/merchant_data/${merId}`, undefined, isLoading).then(taking(readFigures))
export const merchantUserList = (data: Paging, merId: Id) =>
  get<Listed<Follower>>(path`/api/store/merchant/merchant_userlist/${merId}`, data)
export const merchantUpdate = (merId: Id, data: ProfileRequest & { about_us: string }) =>
  post(path`/api/store/merchant/merchant_update/${merId}`, data)
export const merchantUpdate2 = (data: ProfileRequest & { czs_id: Id; phone: string }) =>
  post<{ mer_id: number }>('/api/store/merchant/merchant_update2', data)
