import { get, type Id, type Listed, type Params, path, post, postToRead } from '@/services/request'
import {
  readBanks,
  readCommissionBill,
  readExplanation,
  readReferredUser,
  readSpreadOrder,
  readLevels,
  readLevelState,
  readPosters,
} from './readers/commission'
import { taking, takingList } from './readers/fill'
import { readStakes } from './readers/lottery'
import { readApplication, readPlans, readQuestions, readSavedForm, readSvip, readSvipPlans } from './readers/membership'
import { readEstimate, readMonths, readPointsOffer, readReport, readSignIn } from './readers/points'
import type { SystemNotice } from './records/chat'
import type {
  BagExplanation,
  CommissionBill,
  CommissionLevel,
  CommissionSummary,
  GiftBag,
  InvitationPosters,
  LevelState,
  PayoutAccount,
  PromotedProduct,
  PromoterRanking,
  ReferredUser,
  SpreadOrder,
  Withdrawal,
} from './records/commission'
import type { Article } from './records/content'
import type { HelpArticle, HelpCategory } from './records/help'
import type { GlobalConfig } from './records/home'
import type { InvoiceApplication, InvoiceTitle } from './records/invoice'
import type { Stakes } from './records/lottery'
import type {
  IntentionCategory,
  MembershipPlan,
  OptionGroups,
  SavedMembershipForm,
  StoreApplication,
  StoreApplicationDetail,
  SvipOrder,
  SvipPlan,
  SvipState,
} from './records/membership'
import type { PayReply } from './records/order'
import type { PartnerRanking } from './records/partner'
import type {
  OwnProduct,
  PointsOffer,
  RankedRow,
  RankEstimate,
  RankingReport,
  SignInMonth,
  SignInRecord,
  SignInState,
} from './records/points'
import type { ProductRow } from './records/product'
import type { User } from './records/user'
import type { Bill, PreparedPayment, TopUp, TopUpQuota } from './records/wallet'

// User record, account and settings
export const user = (isLoading?: boolean) => get<User>('/api/user', undefined, isLoading)
export const updataUserInfo = (data?: Params, isLoading?: boolean) => post('/api/user/change/info', data, isLoading)
export const savehobby = (data?: Params, isLoading?: boolean) => get('/api/user/savehobby', data, isLoading)
/** A GET that signs the user in to the web back office whose code was scanned. */
export const loginMeradmin = (data?: Params, isLoading?: boolean) => get('/api/user/v2/login_meradmin', data, isLoading)
export const userFeedback = (data?: Params, isLoading?: boolean) => post('/api/user/feedback', data, isLoading)
export const userLogout = (data?: Params, isLoading?: boolean) => post('/api/user/cancel', data, isLoading)
export const permissionConfig = (data?: Params, isLoading?: boolean) =>
  get<GlobalConfig>('/api/article/is_show_config', data, isLoading)
export const getUserUid = (data?: Params, isLoading?: boolean) =>
  get<{ uid: number | '' }>('/api/article/get_user_uid', data, isLoading)
export const bindUserSpread = (data?: Params, isLoading?: boolean) => post('/api/user/spread', data, isLoading)
export const userAgree = (articleId: Id, isLoading?: boolean) =>
  get<Article>(path`/api/article/detail/${articleId}`, undefined, isLoading)
export const helpCateory = (isLoading?: boolean) =>
  get<HelpCategory[]>('/api/article/category/lst2', undefined, isLoading)
export const helpArticleList = (data?: Params, isLoading?: boolean) =>
  get<Listed<HelpArticle>>('/api/article/lstcate2', data, isLoading)
/** Notices of the server, or with `type` 1 the user's own feedback. */
export const msgList = <Row = SystemNotice>(data?: Params, isLoading?: boolean) =>
  get<Listed<Row>>('/api/qiugou/tuisong_msg', data, isLoading)
export const readMsgAll = (data?: Params, isLoading?: boolean) => get('/api/qiugou/read_msg_all', data, isLoading)
export const readMsg = (data?: Params, isLoading?: boolean) => get('/api/qiugou/read_msg', data, isLoading)

// Invoices
export const receiptcreate = (data?: Params) => post('/api/user/receipt/create', data)
export const receiptlst = (data?: Params, isLoading?: boolean) =>
  get<InvoiceTitle[]>('/api/user/receipt/lst', data, isLoading)
export const receiptOrderList = (data?: Params) => get<Listed<InvoiceApplication>>('/api/user/receipt/order', data)
export const receiptOrderDetail = (invoiceId: Id) => get<InvoiceApplication>(path`/api/user/receipt/order/${invoiceId}`)
/** A GET that changes or withdraws an invoice application. */
export const updateReceipt = (invoiceId: Id, data?: Params) =>
  get(path`/api/user/receipt/update_receipt/${invoiceId}`, data)
export const receiptDetail = (receiptId: Id) => get<InvoiceTitle>(path`/api/user/receipt/detail/${receiptId}`)
export const receiptUpdate = (data: Params, receiptId: Id) => post(path`/api/user/receipt/update/${receiptId}`, data)
export const receiptDelete = (receiptId: Id) => post(path`/api/user/receipt/delete/${receiptId}`)

// Store application and store membership
export const storeIntention = () => get<IntentionCategory[]>('/api/intention/cate')
export const storeIntentionApply = (data?: Params) => post<{ mer_id: number }>('/api/intention/create', data)
export const payMsvipLst = (data?: Params) =>
  get<{ list: MembershipPlan[] }>('/api/svip/pay_msvip_lst', data).then(taking(readPlans))
export const merSelectValues = (data?: Params) =>
  get<OptionGroups>('/api/user/v2/mer_select_values', data).then(taking(readQuestions))
export const storeIntentionList = (data?: Params) => get<Listed<StoreApplication>>('/api/intention/lst', data)
export const storeIntentionDetail = (intentionId: Id) =>
  get<StoreApplicationDetail>(path`/api/intention/detail/${intentionId}`).then(taking(readApplication))
export const storeIntentionInfoSubmit = (data?: Params) => post('/api/user/v2/submit_merchant', data)
export const storeIntentionInfoQuery = (data?: Params) =>
  get<Partial<SavedMembershipForm>>('/api/user/v2/submit_detail', data).then(taking(readSavedForm))
export const storeIntentionPay = (data?: Params) => post<PayReply>('/api/svip/pay_msvip', data)
export const merchantUpdate = (merId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/store/merchant/merchant_update/${merId}`, data, isLoading)
export const merchantUpdate2 = (data?: Params, isLoading?: boolean) =>
  post<{ mer_id: number }>('/api/store/merchant/merchant_update2', data, isLoading)
/** What an offer's page shows; each kind of offer has its own record. */
export const speProduct = <Offer>(articleId: Id, isLoading?: boolean) =>
  get<Offer>(path`/api/article/spe_product/${articleId}`, undefined, isLoading)

// Points
export const integralPayList = (data?: Params, isLoading?: boolean) =>
  get<PointsOffer>('/api/svip/pay_point_lst', data, isLoading).then(taking(readPointsOffer))
export const integralPay = (data?: Params) => post<PayReply>('/api/svip/pay_point', data)
export const integralRecordList = (data?: Params) => get<Listed<Bill>>('/api/user/integral/lst', data)
export const integralGoodsList = (data?: Params) => get<Listed<OwnProduct>>('/api/svip/product_list', data)
export const integralGoodsRanking = (data?: Params) => get<RankedRow[]>('/api/svip/point_product_rank', data)
export const integralPayGoodsRankEstimate = (data: Params, productId: Id) =>
  get<RankEstimate>(path`/api/svip/product_detail/${productId}`, data).then(taking(readEstimate))
export const integralPayGoodsRank = (data?: Params) => post('/api/svip/pay_point_product', data)
export const integralRankingDetail = (data?: Params, isLoading?: boolean) =>
  get<RankingReport>('/api/svip/point_baobiao', data, isLoading).then(taking(readReport))

// Daily sign-in
export const signInfo = (data?: Params) => get<SignInState>('/api/user/sign/info', data).then(taking(readSignIn))
export const signCreate = (data?: Params) => post<{ integral: number }>('/api/user/sign/create', data)
export const signList = (data?: Params, isLoading?: boolean) =>
  get<Listed<SignInRecord>>('/api/user/sign/lst', data, isLoading)
export const signMonthList = (data?: Params, isLoading?: boolean) =>
  get<SignInMonth[]>('/api/user/sign/month', data, isLoading).then(taking(readMonths))

// User VIP
export const vipUserInfo = (isLoading?: boolean) =>
  get<SvipState>('/api/svip/user_info', undefined, isLoading).then(taking(readSvip))
export const vipPayList = (isLoading?: boolean) =>
  get<{ list: SvipPlan[] }>('/api/svip/pay_lst', undefined, isLoading).then(taking(readSvipPlans))
export const vipGoodsList = (data?: Params, isLoading?: boolean) =>
  get<Listed<ProductRow>>('/api/svip/product_lst', data, isLoading)
export const vipPay = (data: Params, planId: Id, isLoading?: boolean) =>
  post<PayReply>(path`/api/svip/pay/${planId}`, data, isLoading)
export const vipIosPay = (data?: Params, isLoading?: boolean) => post('/api/svip/verify_receipt', data, isLoading)
export const vipRecordList = (data?: Params, isLoading?: boolean) =>
  get<Listed<SvipOrder>>('/api/user/svip_order/lst', data, isLoading)

// Wallet
export const moneyInfo = (isLoading?: boolean) => get<CommissionSummary>('/api/user/spread_info', undefined, isLoading)
export const moneyPayList = (isLoading?: boolean) =>
  get<{ recharge_quota: TopUpQuota[] }>('/api/common/recharge_quota', undefined, isLoading)
export const moneyPay = (data?: Params, isLoading?: boolean) =>
  post<PreparedPayment>('/api/user/recharge', data, isLoading)
/** The same request as vipIosPay, for a top-up. */
export const moneyIosPay = (data?: Params, isLoading?: boolean) => post('/api/svip/verify_receipt', data, isLoading)
export const moneyOrderDetail = (orderId: Id, isLoading?: boolean) =>
  get<TopUp>(path`/api/order/status/${orderId}`, undefined, isLoading)
export const moneyUserBill = (data?: Params, isLoading?: boolean) =>
  get<Listed<Bill>>('/api/user/bill', data, isLoading)

// Commission, partners and withdrawals
export const brokerageList = (data?: Params, isLoading?: boolean) =>
  get<Listed<CommissionBill>>('/api/user/brokerage_list', data, isLoading).then(takingList(readCommissionBill))
export const spreadOrderList = (data?: Params, isLoading?: boolean) =>
  get<Listed<SpreadOrder>>('/api/user/spread_order', data, isLoading).then(takingList(readSpreadOrder))
export const spreadList = (data?: Params, isLoading?: boolean) =>
  get<Listed<ReferredUser>>('/api/user/spread_list', data, isLoading).then(takingList(readReferredUser))
export const brokerageRankingList = (data?: Params, isLoading?: boolean) =>
  get<PromoterRanking>('/api/user/brokerage_top', data, isLoading)
export const brokerageExtractList = (data?: Params, isLoading?: boolean) =>
  get<Listed<Withdrawal>>('/api/user/extract/lst', data, isLoading)
export const bankList = (isLoading?: boolean) =>
  get<{ name: string }[]>('/api/user/extract/banklst', undefined, isLoading).then(taking(readBanks))
export const bankHistoryList = (isLoading?: boolean) =>
  get<PayoutAccount>('/api/user/extract/history_bank', undefined, isLoading)
export const extractCreate = (data?: Params, isLoading?: boolean) => post('/api/user/extract/create', data, isLoading)
export const brokerageInfoAll = (isLoading?: boolean) =>
  get<CommissionLevel[]>('/api/user/brokerage/all', undefined, isLoading).then(taking(readLevels))
export const brokerageInfo = (isLoading?: boolean) =>
  get<LevelState>('/api/user/brokerage/info', undefined, isLoading).then(taking(readLevelState))
export const brokerageAgreement = (isLoading?: boolean) =>
  get<{ sys_brokerage: string }>('/api/agreement/sys_brokerage', undefined, isLoading)
export const bagExplain = (isLoading?: boolean) =>
  get<BagExplanation>('/api/store/product/bag/explain', undefined, isLoading).then(taking(readExplanation))
export const bagRecommend = (isLoading?: boolean) =>
  get<{ list: GiftBag[] }>('/api/product/spu/bag/recommend', undefined, isLoading)
export const bagList = (data?: Params, isLoading?: boolean) =>
  get<Listed<GiftBag>>('/api/product/spu/bag', data, isLoading)
export const spreadProductList = (data?: Params, isLoading?: boolean) =>
  get<Listed<PromotedProduct>>('/api/user/spread_product', data, isLoading)
export const spreadProductList2 = (data?: Params, isLoading?: boolean) =>
  get<Listed<PromotedProduct>>('/api/user/spread_product2', data, isLoading)
export const applyMsvipSpread = (data?: Params, isLoading?: boolean) =>
  post('/api/user/apply_msvip_spread', data, isLoading)
export const msvipSpreadRank = (data?: Params, isLoading?: boolean) =>
  get<PartnerRanking>('/api/user/msvip_spread_rank2', data, isLoading)

// Posters and pictures
export const createBase64Image = (data?: Params, isLoading?: boolean) =>
  postToRead<{ image: string }>('/api/common/base64', data, isLoading)
export const posterQrcode = (data?: Params, isLoading?: boolean) =>
  get<{ image: string }>('/api/store/merchant/qrcode2', data, isLoading)
export const posterQrcode2 = (data?: Params, isLoading?: boolean) =>
  get<{ image: string }>('/api/store/merchant/qrcode3', data, isLoading)
export const salesPoster = (data?: Params, isLoading?: boolean) =>
  get<InvitationPosters>('/api/user/v2/spread_image', data, isLoading).then(taking(readPosters))

// Lottery
/** Each kind of lottery has its own record. */
export const lotteryInfo = <Lottery>(data?: Params, isLoading?: boolean) =>
  get<Lottery>('/api/svip/lottery_info', data, isLoading)
/** A GET that draws: a second tap is not held back. */
export const lotteryResult = (data?: Params, isLoading?: boolean) =>
  get<{ id: number }>('/api/svip/choujiang', data, isLoading)
/** A GET that stakes points: a second tap is not held back. */
export const lotteryJoin = (lotteryId: Id, data?: Params, isLoading?: boolean) =>
  get(path`/api/svip/lottery_join/${lotteryId}`, data, isLoading)
export const lotteryUserList = (lotteryId: Id, data?: Params, isLoading?: boolean) =>
  get<Stakes>(path`/api/svip/lottery_user_list2/${lotteryId}`, data, isLoading).then(taking(readStakes))
export const lotteryApply = (data?: Params, isLoading?: boolean) => post('/api/auth/wxcodelogin2', data, isLoading)
