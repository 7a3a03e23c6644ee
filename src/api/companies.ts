/*
 * Sends the requests about merchants and single companies, with typed parameters and a reader on
 * nearly every structured reply. Lists go through takingList, bare arrays through takingRows and
 * single records through taking, each with the reader that fits the row or record. A few functions
 * are aliases or thin wrappers, so a change to the original also changes them. The functions hold
 * no state, and any id in an address goes through the path tag.
 */
import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import {
  readAbout,
  readCompany,
  readMerchant,
  readMerchantCategory,
  readRecords,
  readSeller,
} from './readers/companies'
import { fill, identified, taking, takingList, takingRows } from './readers/fill'
import { readCategory, readProductRow } from './readers/products'
import { readFigures } from './readers/sales'
import { readFollower } from './readers/stores'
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

export const merchantList = (data: Paging & MerchantFilter) =>
  get<Listed<MerchantRow>>('/api/store/merchant/lst', data).then(takingList(readMerchant))
/**
 * The rows are read first; the second step then copies that result and replaces only is_zhuangxiu,
 * passed through fill with 0. Without the spread, the list would be lost.
 */
export const merchantMyList = () =>
  get<{ list: MerchantRow[]; is_zhuangxiu: number }>('/api/store/merchant/my_lst')
    .then(takingList(readMerchant))
    .then(taking((own) => ({ ...own, is_zhuangxiu: fill(own.is_zhuangxiu, 0) })))
export const categoryList = () =>
  get<{ list: MerchantCategory[] }>('/api/store/merchant/category_lst').then(takingList(readMerchantCategory))
export const tuijian_merchant = (data: Paging & { cate_id: Id }) =>
  get<Listed<SalesStore>>('/api/article/tuijian_merchant', data).then(takingList(readSeller))

// One company
export const companyDetail = (merId: Id) =>
  get<CompanyDetail>(path`/api/store/merchant/detail/${merId}`)
    .then(identified({ mer_id: merId }))
    .then(taking(readCompany))
/**
 * Delegates instead of repeating the request, so it also gets the identified step and readCompany.
 */
export const getStoreDetail = (merId: Id) => companyDetail(merId)
export const companyAboutUs = (merId: Id) =>
  get<AboutCompany>(path`/api/store/merchant/about_us/${merId}`).then(taking(readAbout))
export const companyDangan = (merId: Id) =>
  get<CompanyRecords>(path`/api/store/merchant/dangan/${merId}`).then(taking(readRecords))
/**
 * Every goods filter is optional and cate_pid is taken out of the type; a store's own category
 * goes in mer_cate_id. Paging stays required.
 */
export const companyGoods = (
  data: Paging & Partial<Omit<GoodsQuery, 'cate_pid'>> & { mer_cate_id?: Id; action?: string },
  merId: Id,
) => get<Listed<AlbumRow>>(path`/api/product/spu/merchant/${merId}`, data).then(takingList(readProductRow))
export const companyCategoryList = (merId: Id) =>
  get<ProductCategory[]>(path`/api/store/merchant/category/lst/${merId}`).then(takingRows(readCategory))
export const companyClassifyList = companyCategoryList
export const companyCaptcha = () => get<CertificateCaptcha>('/api/captcha')
/**
 * merId is given twice, in the body and for the address, and nothing here compares them. For store
 * 5, pass 5 in both places.
 */
export const companyCertificate = (data: { code: string; key?: string; merId: Id }, merId: Id) => {
  const reply = post<string[]>(path`/api/store/certificate/${merId}`, data)
  // post may return something falsy instead of a promise. The test hands that value back as it is;
  // calling then on undefined would throw.
  return reply && reply.then(takingRows())
}
export const companyQrcode = (data: { redirect_url: string }, merId: Id) =>
  get<{ url: string }>(path`/api/store/merchant/qrcode/${merId}`, data)
export const merchantInfo = (merId: Id) =>
  get<StoreFigures>(path`/api/store/merchant/merchant_data/${merId}`).then(taking(readFigures))
export const merchantUserList = (data: Paging, merId: Id) =>
  get<Listed<Follower>>(path`/api/store/merchant/merchant_userlist/${merId}`, data).then(takingList(readFollower))
/**
 * Here the id comes first and the data second, the reverse of companyQrcode.
 */
export const merchantUpdate = (merId: Id, data: ProfileRequest & { about_us: string }) =>
  post(path`/api/store/merchant/merchant_update/${merId}`, data)
/**
 * No id goes into the address: czs_id travels in the body, and the reply is typed to bring back a
 * mer_id.
 */
export const merchantUpdate2 = (data: ProfileRequest & { czs_id: Id; phone: string }) =>
  post<{ mer_id: number }>('/api/store/merchant/merchant_update2', data)
