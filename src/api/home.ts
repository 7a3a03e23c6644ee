import { get, type Id, type Listed, type Params, path, post } from '@/services/request'
import { readEntries, taking, takingList } from './readers/fill'
import { readDiscount, readGroupOffer, readLabelled, readRounds } from './readers/promotions'
import type { Industry, ShareConfig, VersionArticle } from './records/content'
import type { Activity, Ad, HomeBlocks, NoticeData, RedEnvelope } from './records/home'
import type { ProductCategory, ProductRow, Ranking } from './records/product'
import type { DiscountRow, FlashSaleRound, GroupOffer, LabelledRow } from './records/promotion'
import type { FlashSaleRow } from './records/store'
import type { SignedIn } from './records/user'

export const PrivacyNumber = (data?: Params, isLoading?: boolean) =>
  get<{ return_number: string }>('/api/common/bind_yinsi', data, isLoading)
export const get_hongbaoinfo = (data?: Params, isLoading?: boolean) =>
  get<RedEnvelope>('/api/user/hongbao_info', data, isLoading)
/** A GET that claims the red envelope: a second tap is not held back. */
export const get_hongbao = (data?: Params, isLoading?: boolean) =>
  get<RedEnvelope>('/api/user/get_hongbao', data, isLoading)
export const add_brand = (data?: Params, isLoading?: boolean) =>
  post('/api/store/product/brand/add_brand', data, isLoading)
export const update_tongzhi = (data?: Params, isLoading?: boolean) => get('/api/user/update_tongzhi', data, isLoading)
export const getNoticeList = (data?: Params, isLoading?: boolean) =>
  get<NoticeData>('/api/article/tanchuang_list', data, isLoading)
export const getVersionlist = (data?: Params, isLoading?: boolean) =>
  get<VersionArticle[]>('/api/article/version_list', data, isLoading)
export const getCategorylist = (data?: Params, isLoading?: boolean) =>
  get<Industry[]>('/api/qiugou/getcategorylist', data, isLoading)
export const authLogin = (data?: Params, isLoading?: boolean) => post<SignedIn>('/api/auth/login', data, isLoading)
export const nextlst = (data?: Params) => get('/api/store/product/category/nextlst', data)
export const homeinfo = (data?: Params) => get<HomeBlocks>('/api/common/homeinfo', data)
export const hotranking = (data?: Params, isLoading?: boolean) =>
  get<Ranking[]>('/api/product/spu/get_hot_ranking', data, isLoading)
export const adposition = (data?: Params, isLoading?: boolean) => get('/api/common/adposition', data, isLoading)
/** A GET that counts one tap on an ad. */
export const ggVisit = (data?: Params) => get('/api/article/gg_visit', data)
export const newAdposition = (position: Id, data?: Params, isLoading?: boolean) =>
  get<Ad[]>(path`/api/article/gg/${position}`, data, isLoading).then(taking(readEntries))
export const recommend = (data?: Params, isLoading?: boolean) =>
  get<Listed<ProductRow>>('/api/product/spu/recommend', data, isLoading)
export const recommendIsGoods = (data?: Params, isLoading?: boolean) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/is_good', data, isLoading)
export const hotregio = (data?: Params, isLoading?: boolean) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/region', data, isLoading)
export const msvip = (data?: Params, isLoading?: boolean) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/msvip', data, isLoading)
export const svip = (data?: Params, isLoading?: boolean) =>
  get<Listed<ProductRow>>('/api/product/spu/hot/svip', data, isLoading)
export const alllst = (data?: Params) => get<{ list: ProductCategory[] }>('/api/store/product/category/alllst', data)
export const seckillselect = () =>
  get<{ seckillTime: FlashSaleRound[] }>('/api/store/product/seckill/select').then(taking(readRounds))
export const seckilllst = (data?: Params) => get<Listed<FlashSaleRow>>('/api/store/product/seckill/lst', data)
export const grouplst = (data?: Params) =>
  get<Listed<GroupOffer>>('/api/store/product/group/lst', data).then(takingList(readGroupOffer))
export const hotxianshi = (data?: Params) =>
  get<Listed<DiscountRow>>('/api/product/spu/hot/xianshi', data).then(takingList(readDiscount))
export const shopAllLabel = (data?: Params) => get('/api/product/spu/all_labels', data)
export const spuLabelsList = (data?: Params) =>
  get<Listed<LabelledRow>>('/api/product/spu/labels', data).then(takingList(readLabelled))
export const userMessages = (data?: Params) => get<Activity[]>('/api/store/product/category/messages', data)
export const shareConfig = (data?: Params, isLoading?: boolean) =>
  get<ShareConfig>('/api/common/share_config', data, isLoading)
