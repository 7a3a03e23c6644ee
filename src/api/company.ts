/*
 * Sends requests for companies, stores, their offers and purchase requests, with loosely typed
 * Params and, in many functions, an isLoading flag handed on to the request. Several addresses
 * also appear in companies.ts, contacts.ts and coupons.ts, where parameters are narrower and more
 * replies are read. Here some replies go through a reader and others reach the caller as get
 * resolves them, so check each function before relying on filled fields. Where a request has no
 * data, undefined holds its place so that the flag stays third.
 */
import { get, type Id, type Listed, type Params, path, post } from '@/services/request'
import { readAbout, readCompany, readRecords } from './readers/companies'
import { readExhibitor, readServices } from './readers/fairs'
import { readEntries, taking, takingList } from './readers/fill'
import { readPost } from './readers/posts'
import { readGroupOffer } from './readers/promotions'
import { readPurchaseDetail } from './readers/purchases'
import { readFigures } from './readers/sales'
import { readCaller } from './readers/stores'
import type {
  AboutCompany,
  CertificateCaptcha,
  CompanyDetail,
  CompanyRecords,
  Exhibit,
  MerchantCategory,
  MerchantRow,
} from './records/company'
import type { Coupon } from './records/coupon'
import type { ExhibitorDetail, ServiceContact } from './records/fair'
import type { StoreFigures } from './records/figures'
import type { Post } from './records/post'
import type { ProductCategory } from './records/product'
import type { GroupOffer } from './records/promotion'
import type { PurchaseDetail } from './records/purchase'
import type { Province } from './records/region'
import type { AlbumRow, Caller, CallInvitation, FlashSaleRow, Follower } from './records/store'

// Companies and stores
export const merchantList = (data?: Params, isLoading?: boolean) =>
  get<Listed<MerchantRow>>('/api/store/merchant/lst', data, isLoading)
/**
 * Unlike the function of the same name in companies.ts, this one applies no row reader and does
 * not fill is_zhuangxiu, so callers must cope with a missing value.
 */
export const merchantMyList = (data?: Params, isLoading?: boolean) =>
  get<{ list: MerchantRow[]; is_zhuangxiu: number }>('/api/store/merchant/my_lst', data, isLoading)
/**
 * The flag is the only parameter. categoryList(true) calls get with the address, undefined and
 * true; dropping the undefined would send the flag as data.
 */
export const categoryList = (isLoading?: boolean) =>
  get<{ list: MerchantCategory[] }>('/api/store/merchant/category_lst', undefined, isLoading)
/**
 * The flag comes before the data here, the reverse of the neighbouring functions, and the two are
 * swapped back for get. provinceList(true) therefore requests without data and with the flag set.
 */
export const provinceList = (isLoading?: boolean, data?: Params) =>
  get<Province[]>('/api/system/city/province_list', data, isLoading).then(taking(readEntries))
export const companyMessages = (data?: Params) => get('/api/store/product/category/messages2', data)
/**
 * readCompany gets the reply with no identified step before it, so the requested id is not
 * supplied to the chain as it is in companies.ts.
 */
export const companyDetail = (merId: Id, isLoading?: boolean) =>
  get<CompanyDetail>(path`/api/store/merchant/detail/${merId}`, undefined, isLoading).then(taking(readCompany))
export const companyAboutUs = (merId: Id, isLoading?: boolean) =>
  get<AboutCompany>(path`/api/store/merchant/about_us/${merId}`, undefined, isLoading).then(taking(readAbout))
export const companyDangan = (merId: Id, isLoading?: boolean) =>
  get<CompanyRecords>(path`/api/store/merchant/dangan/${merId}`, undefined, isLoading).then(taking(readRecords))
export const merchantInfo = (merId: Id, isLoading?: boolean) =>
  get<StoreFigures>(path`/api/store/merchant/merchant_data/${merId}`, undefined, isLoading).then(taking(readFigures))
/**
 * Rows are typed as AlbumRow but no reader runs on them; companies.ts applies readProductRow to
 * the same address.
 */
export const companyGoods = (data: Params, merId: Id, isLoading?: boolean) =>
  get<Listed<AlbumRow>>(path`/api/product/spu/merchant/${merId}`, data, isLoading)
/**
 * readEntries receives the whole reply, not one category at a time, and no reader for single
 * categories is applied.
 */
export const companyCategoryList = (merId: Id, isLoading?: boolean) =>
  get<ProductCategory[]>(path`/api/store/merchant/category/lst/${merId}`, undefined, isLoading).then(
    taking(readEntries),
  )
/** The same request as companyCategoryList, for the store's classification page. */
export const companyClassifyList = (merId: Id) => companyCategoryList(merId)
/**
 * The row type is a compile-time statement only: nothing in this chain fills or checks the rows.
 */
export const companySeckillList = (data?: Params, isLoading?: boolean) =>
  get<Listed<FlashSaleRow>>('/api/store/product/seckill/lst', data, isLoading)
/**
 * In contrast to the flash sale list above, each row goes through readGroupOffer.
 */
export const companyGroupList = (data?: Params, isLoading?: boolean) =>
  get<Listed<GroupOffer>>('/api/store/product/group/lst', data, isLoading).then(takingList(readGroupOffer))
/**
 * Typed as plain Coupon rows without a reader, whereas coupons.ts reads the same address as
 * CouponOffer rows. Code moved between the two must change its types too.
 */
export const companyCouponList = (data?: Params, isLoading?: boolean) =>
  get<Listed<Coupon>>('/api/coupon/getlst', data, isLoading)
export const companyCommunity = (data?: Params, isLoading?: boolean) =>
  get<Listed<Post>>('/api/community/lst', data, isLoading).then(takingList(readPost))
/**
 * Changes the post named by communityId; no company id is involved.
 */
export const companyStart = (data: Params, communityId: Id) => post(path`/api/community/start/${communityId}`, data)
export const companyCaptcha = () => get<CertificateCaptcha>('/api/captcha')
/**
 * The store id is used for the address only. If the body needs it as well, the caller has to put
 * it into data, as the typed version in companies.ts demands.
 */
export const companyCertificate = (data: Params, merId: Id) => {
  const reply = post<string[]>(path`/api/store/certificate/${merId}`, data)
  // A falsy result of post is returned unchanged, so callers must test the return value before
  // chaining on it. Otherwise readEntries handles the reply.
  return reply && reply.then(taking(readEntries))
}
export const companyQrcode = (data: Params, merId: Id, isLoading?: boolean) =>
  get<{ url: string }>(path`/api/store/merchant/qrcode/${merId}`, data, isLoading)
export const relationCreate = (data?: Params, isLoading?: boolean) => post('/api/user/relation/create', data, isLoading)
/**
 * Takes no loading flag, unlike relationCreate, so a second argument would be a type error.
 */
export const relationDelete = (data?: Params) => post('/api/user/relation/delete', data)
export const merchantUserList = (data: Params, merId: Id, isLoading?: boolean) =>
  get<Listed<Follower>>(path`/api/store/merchant/merchant_userlist/${merId}`, data, isLoading)
/**
 * readServices is given the whole array, while contacts.ts reads the same address row by row with
 * readService.
 */
export const kefuList = (data?: Params) =>
  get<ServiceContact[]>('/api/store/product/kefu_list', data).then(taking(readServices))
export const merchantPhoneList = (data: Params, merId: Id, isLoading?: boolean) =>
  get<Listed<Caller>>(path`/api/store/merchant/merchant_phone_lst/${merId}`, data, isLoading).then(
    takingList(readCaller),
  )
/** A GET that invites a user to call the store back. */
export const phoneYq = (data?: Params) => get('/api/store/product/phone_yq', data)
/**
 * Invitations come back unread here; contacts.ts passes them through readCallInvitation.
 */
export const phoneYqMy = (data?: Params) => get<Listed<CallInvitation>>('/api/store/product/my_yq3', data)
/** A GET that accepts or declines an invitation. */
export const jieshouYq = (data?: Params) => get('/api/store/product/jieshou_yq', data)
/**
 * The id selects the exhibitor through the address, and data can add further query fields.
 */
export const czsDetail = (czsId: Id, data?: Params) =>
  get<ExhibitorDetail>(path`/api/store/product/czs_detail/${czsId}`, data).then(taking(readExhibitor))
export const merchantczsProduct = (merId: Id, isLoading?: boolean) =>
  get<Exhibit[]>(path`/api/common/czs_product/${merId}`, undefined, isLoading).then(taking(readEntries))

// Purchase requests
export const qiugouCreate = (data?: Params, isLoading?: boolean) => post('/api/qiugou/create', data, isLoading)
/**
 * Order matters: body, id, flag. contactsEdit in exhibition.ts takes the id first, so the two
 * calls cannot be written alike.
 */
export const qiugouUpdate = (data: Params, qiugouId: Id, isLoading?: boolean) =>
  post(path`/api/qiugou/update/${qiugouId}`, data, isLoading)
/**
 * readPurchaseDetail works on the whole record, so pages get its result and not the bare reply.
 */
export const qiugouInfo = (qiugouId: Id, isLoading?: boolean) =>
  get<PurchaseDetail>(path`/api/qiugou/detail/${qiugouId}`, undefined, isLoading).then(taking(readPurchaseDetail))
/** A GET that unlocks the buyer's contact details: a second tap is not held back. */
export const qiugouUnlock = (qiugouId: Id, isLoading?: boolean) =>
  get(path`/api/qiugou/unlock/${qiugouId}`, undefined, isLoading)
export const qiugouShoucang = (data: Params, qiugouId: Id, isLoading?: boolean) =>
  post(path`/api/qiugou/shoucang/${qiugouId}`, data, isLoading)
/** A GET that counts a call to the buyer. */
export const qiugouPhoneCall = (qiugouId: Id, isLoading?: boolean) =>
  get(path`/api/qiugou/phonecall/${qiugouId}`, undefined, isLoading)
