/*
 * Sends the requests behind trade fairs, exhibitor cards, contacts, community, news, the magazine,
 * fair highlights and search. Parameters are mostly loose Params, and the trailing isLoading flag
 * is handed on to the request unchanged. Replies take one of three ways: a reader for the whole
 * reply, a reader for the rows of a list, or none. Three detail requests also demand an id in the
 * reply before reading it. No state is kept between calls.
 */
import { del, get, type Id, type Listed, type Params, path, post, postToRead } from '@/services/request'
import {
  readArticleDetail,
  readCommunityUser,
  readFan,
  readFocus,
  readGoods,
  readPostDetail,
  readReplies,
} from './readers/community'
import { readContact, readExhibitorRow, readExhibitors, readFair, readGuests, readSeats } from './readers/fairs'
import { demanding, readEntries, taking, takingList } from './readers/fill'
import {
  readAlbum,
  readAlbumPage,
  readIssueDetail,
  readIssuePages,
  readOwnHighlight,
  readPageContent,
  readParcels,
  readSubscription,
  readSubscriptions,
  readTrack,
} from './readers/magazines'
import {
  readBusinessCard,
  readCard,
  readCardFairs,
  readCompany,
  readInvitation,
  readParticipant,
  readRegistering,
  readStaff,
} from './readers/passes'
import { readArticle, readArticleCategories, readIssue, readPeriod, readPost, readTopics } from './readers/posts'
import { readPurchase } from './readers/purchases'
import type {
  ArticleDetail,
  CommunityUser,
  FanRow,
  FocusRow,
  LinkableGoods,
  NewPost,
  ReplyList,
} from './records/community'
import type { MerchantRow } from './records/company'
import type { VectorPlan } from './records/exhibition'
import type {
  CategoryCount,
  ContactPerson,
  ExhibitorRow,
  Fair,
  GuestRow,
  LetterBook,
  ReviewTopic,
  SeatRecord,
} from './records/fair'
import type { Album, AlbumPage, OwnHighlight } from './records/highlight'
import type { FairNotice, Invitation } from './records/home'
import type {
  Issue,
  IssuePageContent,
  IssuePages,
  MagazineParcel,
  SubscriptionRecord,
  SubscriptionRequest,
} from './records/magazine'
import type { ParcelTrack } from './records/order'
import type {
  BusinessCard,
  CardCompany,
  CardFair,
  CardRequest,
  FairCard,
  FairInvitation,
  Participant,
  RegisteringCompany,
  StaffAccount,
} from './records/pass'
import type {
  ArticleCategory,
  ArticleRow,
  FairPeriod,
  MagazineRow,
  Post,
  PostDetail,
  TopicCategory,
} from './records/post'
import type { Brand, ProductCategory, ProductRow } from './records/product'
import type { PurchaseList, PurchaseRow } from './records/purchase'
import type { City } from './records/region'
import type { DocumentRow, EverythingFound, HotKeyword } from './records/search'

// Trade fairs and exhibitors
export const exhibitorSvgInfo = (data?: Params, isLoading?: boolean) =>
  get<VectorPlan>('/api/store/product/detailinfo', data, isLoading)
/**
 * readFair gets the whole reply, so callers see its result and not the bare record.
 */
export const zhProduct = (exhibitionId: Id, isLoading?: boolean) =>
  get<Fair>(path`/api/store/product/zh_data/${exhibitionId}`, undefined, isLoading).then(taking(readFair))
/**
 * The type promises just a name and an avatar for each merchant. Code that needs an id or other
 * merchant fields cannot rely on this reply.
 */
export const zhProductMerchants = (exhibitionId: Id, isLoading?: boolean) =>
  get<Pick<MerchantRow, 'mer_name' | 'mer_avatar'>[]>(
    path`/api/store/product/join_merchants/${exhibitionId}`,
    undefined,
    isLoading,
  )
/**
 * The address speaks of adding, so do not treat this GET as free to repeat, for instance when a
 * page merely redraws.
 */
export const zhAddBrowse = (exhibitionId: Id) => get(path`/api/store/product/add_browse_product/${exhibitionId}`)
/**
 * Differs from zhList2 in the address alone; both use the same row type and readPeriod, so pages
 * can swap them without changing how rows are handled.
 */
export const zhList = (data?: Params) =>
  get<Listed<FairPeriod>>('/api/product/spu/lst_zh', data).then(takingList(readPeriod))
export const zhList2 = (data?: Params) =>
  get<Listed<FairPeriod>>('/api/product/spu/lst_zh2', data).then(takingList(readPeriod))
/**
 * With no data to send, undefined fills the second place and keeps the flag third.
 */
export const zhActivityList = (isLoading?: boolean) =>
  get<{ huodong_id: number; image: string }[]>('/api/common/huodong_list', undefined, isLoading).then(
    taking(readEntries),
  )
/**
 * Data comes before the id here, while exhibitorList takes the id first. The namesake in
 * community.ts accepts the id alone.
 */
export const zhTopicList = (data: Params, exhibitionId: Id, isLoading?: boolean) =>
  get(path`/api/community/topicList/${exhibitionId}`, data, isLoading)
/**
 * Answers with a bare array of review topics and no reader, unlike zhTopicList, whose reply has no
 * declared type.
 */
export const zhTopicList2 = (exhibitionId: Id, isLoading?: boolean) =>
  get<ReviewTopic[]>(path`/api/store/product/huigu/${exhibitionId}`, undefined, isLoading)
/**
 * The id sits in the qrcode_zh_id field of an object; the reply is not the number itself.
 */
export const getZHId = (data?: Params, isLoading?: boolean) =>
  get<{ qrcode_zh_id: number }>('/api/common/get_zh_id', data, isLoading)
/**
 * Returns a LetterBook, a different shape from the paged list of exhibitorListPage. The whole book
 * goes to readExhibitors, so a page that switches between the two must also change how it walks
 * the result.
 */
export const exhibitorList = (exhibitionId: Id, data?: Params, isLoading?: boolean) =>
  get<LetterBook<ExhibitorRow>>(path`/api/store/product/czs_lst/${exhibitionId}`, data, isLoading).then(
    taking(readExhibitors),
  )
/**
 * Here readExhibitorRow sees one row at a time, because takingList applies it to the list's rows.
 */
export const exhibitorListPage = (exhibitionId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<ExhibitorRow>>(path`/api/store/product/czs_lst_page/${exhibitionId}`, data, isLoading).then(
    takingList(readExhibitorRow),
  )
/**
 * The numbered exhibitor lists are not versions of one reply: this one yields FairInvitation rows,
 * exhibitorList3 Participant rows and exhibitorListAll RegisteringCompany rows. Exchanging them
 * breaks the fields a page reads.
 */
export const exhibitorList2 = (data?: Params, isLoading?: boolean) =>
  get<Listed<FairInvitation>>('/api/store/product/czs_lst2', data, isLoading).then(takingList(readInvitation))
export const exhibitorList3 = (data?: Params, isLoading?: boolean) =>
  get<Listed<Participant>>('/api/store/product/czs_lst3', data, isLoading).then(takingList(readParticipant))
export const exhibitorListAll = (data?: Params, isLoading?: boolean) =>
  get<Listed<RegisteringCompany>>('/api/store/product/czs_lst_all', data, isLoading).then(takingList(readRegistering))
/**
 * No reader runs, so an absent count stays absent.
 */
export const categoryCount = (data?: Params, isLoading?: boolean) =>
  get<CategoryCount[]>('/api/store/product/category_count', data, isLoading)
/**
 * A single SeatRecord comes back, not a list, hence taking and not takingList.
 */
export const seatInquiry = (data?: Params, isLoading?: boolean) =>
  get<SeatRecord>('/api/store/product/get_zuowei', data, isLoading).then(taking(readSeats))
/**
 * Has the same letter-book form as exhibitorList but holds guests, so it needs readGuests for its
 * rows.
 */
export const addressBook = (exhibitionId: Id, data?: Params, isLoading?: boolean) =>
  get<LetterBook<GuestRow>>(path`/api/store/product/czs_lst_tongxun/${exhibitionId}`, data, isLoading).then(
    taking(readGuests),
  )

// Exhibitor cards, passes, registrations and invitations
export const zhSubmitInfo = (data?: Params, isLoading?: boolean) => post('/api/user/submit_info3', data, isLoading)
/**
 * Uses postToRead because the caller waits for data from a POST. Its result is chained directly,
 * whereas company.ts tests the result of post before calling then on it.
 */
export const aliScanCard = (data?: Params, isLoading?: boolean) =>
  postToRead<BusinessCard>('/api/common/ali_api', data, isLoading).then(taking(readBusinessCard))
/**
 * Despite its name this reads: a GET for a page of cards. It shares readCard with GZList, so a
 * change there affects both lists.
 */
export const addCzsCardList = (data?: Params, isLoading?: boolean) =>
  get<Listed<FairCard>>('/api/store/product/czs_card_lst', data, isLoading).then(takingList(readCard))
/**
 * json_str takes the array of card requests itself. The type rejects a string, so callers must not
 * serialise it beforehand.
 */
export const addCzsCard = (data: { json_str: CardRequest[] }, isLoading?: boolean) =>
  post('/api/store/product/add_czs_card', data, isLoading)
/**
 * Unlike addCzsCard, this and addCzsCard2_2 accept any Params, so the compiler will not catch a
 * missing or misspelt field.
 */
export const addCzsCard2 = (data?: Params, isLoading?: boolean) =>
  post('/api/store/product/add_czs_card2', data, isLoading)
export const addCzsCard2_2 = (data?: Params, isLoading?: boolean) =>
  post('/api/store/product/add_czs_card2_2', data, isLoading)
/**
 * readCompany comes from ./readers/passes here. The reader of the same name in ./readers/companies
 * serves CompanyDetail replies and does not fit CardCompany rows.
 */
export const applyExhibitorMyCardCzsList = (exhibitionId: Id, data?: Params, isLoading?: boolean) =>
  get<Listed<CardCompany>>(path`/api/store/product/czs_lst_select/${exhibitionId}`, data, isLoading).then(
    takingList(readCompany),
  )
/**
 * The reply is a plain array without paging, and readCardFairs receives it whole.
 */
export const applyExhibitorMyCardZhList = (data?: Params, isLoading?: boolean) =>
  get<CardFair[]>('/api/store/product/zh_lst_select', data, isLoading).then(taking(readCardFairs))
export const GZList = (data?: Params, isLoading?: boolean) =>
  get<Listed<FairCard>>('/api/store/product/gz_lst', data, isLoading).then(takingList(readCard))
/** A GET that authorises an employee's phone number. */
export const zhCzsAuth = (data?: Params, isLoading?: boolean) => get('/api/store/product/czs_auth', data, isLoading)
/**
 * readStaff handles the complete array of accounts, so it is passed to taking and not to
 * takingList.
 */
export const zhCzsAuthRecord = (data?: Params, isLoading?: boolean) =>
  get<StaffAccount[]>('/api/store/product/auth_record', data, isLoading).then(taking(readStaff))
/**
 * Needs the id of the authorisation record, not that of the employee or the fair. The undefined
 * keeps the flag in third place.
 */
export const zhCzsAuthDel = (czsAuthId: Id, isLoading?: boolean) =>
  del(path`/api/store/product/del_auth/${czsAuthId}`, undefined, isLoading)
/** A GET that sends an invitation to an exhibitor. */
export const CZSYQ = (data: Params, exhibitionId: Id, isLoading?: boolean) =>
  get(path`/api/store/product/czs_yq/${exhibitionId}`, data, isLoading)
/**
 * Shares its row type and readInvitation with exhibitorList2, though the address differs.
 */
export const CZSMyYQ = (data?: Params, isLoading?: boolean) =>
  get<Listed<FairInvitation>>('/api/store/product/my_yq', data, isLoading).then(takingList(readInvitation))
/** A GET that accepts or declines an invitation. */
export const jieshouYq = (data?: Params, isLoading?: boolean) => get('/api/store/product/jieshou_yq', data, isLoading)
/**
 * These are Invitation records from the home types, not the FairInvitation rows of CZSMyYQ, and
 * they arrive as a bare array without a reader.
 */
export const yhbyq = (data?: Params, isLoading?: boolean) =>
  get<Invitation[]>('/api/store/product/my_yq2', data, isLoading)
/**
 * Notices also arrive unread, so a page must allow for empty fields.
 */
export const storeZhPush = (data?: Params, isLoading?: boolean) =>
  get<FairNotice[]>('/api/store/product/zh_tanchuang2', data, isLoading)

// Contact persons of ticket buyers
export const contactsList = (data?: Params, isLoading?: boolean) =>
  get<Listed<ContactPerson>>('/api/user/lianxi_list', data, isLoading).then(takingList(readContact))
/**
 * The new contact has no id yet, so everything travels in the body; contactsEdit names the
 * existing one in the address.
 */
export const contactsAdd = (data?: Params, isLoading?: boolean) => post('/api/user/add_lianxi', data, isLoading)
/**
 * The id leads and the body follows. Since data is optional, contactsEdit(3, undefined, true) sets
 * the flag without a body.
 */
export const contactsEdit = (lianxiId: Id, data?: Params, isLoading?: boolean) =>
  post(path`/api/user/edit_lianxi/${lianxiId}`, data, isLoading)
export const contactsDel = (lianxiId: Id, isLoading?: boolean) =>
  del(path`/api/user/del_lianxi/${lianxiId}`, undefined, isLoading)

// Community
export const communityList = (data?: Params, isLoading?: boolean) =>
  get<Listed<Post>>('/api/community/lst', data, isLoading).then(takingList(readPost))
/**
 * Leaves is_fans as readPost returns it. The function of this name in community.ts sets it to 1 on
 * every row, so pages cannot assume the same value from both.
 */
export const focusList = (data?: Params, isLoading?: boolean) =>
  get<Listed<Post>>('/api/community/focuslst', data, isLoading).then(takingList(readPost))
/**
 * The demand comes before the reader so that it tests the id in the reply, not a value the reader
 * may have supplied. Only undefined fails the test: null and 0 pass. The predicate destructures
 * its argument, so calling it with null would throw.
 */
export const communityInfo = (communityId: Id, isLoading?: boolean) =>
  get<PostDetail>(path`/api/community/show/${communityId}`, undefined, isLoading)
    .then(demanding(({ community_id }) => community_id !== undefined))
    .then(taking(readPostDetail))
/**
 * Reads take the id first, while communityReply and communityReplyStart below take the body first.
 * Loose types may not reveal a swap made elsewhere, so check the order when copying a call.
 */
export const communityReplyList = (communityId: Id, data?: Params, isLoading?: boolean) =>
  get<ReplyList>(path`/api/community/${communityId}/reply`, data, isLoading).then(taking(readReplies))
export const communityReply = (data: Params, communityId: Id) =>
  post(path`/api/community/reply/create/${communityId}`, data)
/**
 * Expects the reply's own id; the post's id would address a different record.
 */
export const communityReplyStart = (data: Params, replyId: Id) =>
  post(path`/api/community/reply/start/${replyId}`, data)
export const communityFans = (data: Params, uid: Id) => post(path`/api/community/fans/${uid}`, data)
/**
 * Inside the predicate, uid is the field of the reply and hides the parameter of the same name.
 * The test therefore asks whether the reply has a uid, not whether it equals the one requested.
 */
export const communityUserInfo = (uid: Id, isLoading?: boolean) =>
  get<CommunityUser>(path`/api/community/user/info/${uid}`, undefined, isLoading)
    .then(demanding(({ uid }) => uid !== undefined))
    .then(taking(readCommunityUser))
export const communityUserList = (data: Params, uid: Id) =>
  get<Listed<Post>>(path`/api/community/user/community/${uid}`, data).then(takingList(readPost))
/**
 * Takes no uid, unlike communityUserList, yet both yield posts read by readPost.
 */
export const communityStartList = (data?: Params) =>
  get<Listed<Post>>('/api/community/start/lst', data).then(takingList(readPost))
export const communityFansList = (data?: Params, isLoading?: boolean) =>
  get<Listed<FanRow>>('/api/community/fans/lst', data, isLoading).then(takingList(readFan))
export const communityFocusList = (data?: Params, isLoading?: boolean) =>
  get<Listed<FocusRow>>('/api/community/focus/lst', data, isLoading).then(takingList(readFocus))
/**
 * The body is typed as NewPost, stricter than the Params of the other community writes here, and
 * the reply is typed to carry the id of the created post.
 */
export const communityCreate = (data: NewPost, isLoading?: boolean) =>
  post<{ community_id: number }>('/api/community/create', data, isLoading)
export const communityDel = (communityId: Id, isLoading?: boolean) =>
  post(path`/api/community/delete/${communityId}`, undefined, isLoading)
export const findClassList = (data?: Params, isLoading?: boolean) =>
  get<TopicCategory[]>('/api/community/category/lst', data, isLoading).then(taking(readTopics))
/**
 * The three linkable goods lists have separate addresses but one row type and one reader, so one
 * component can show them all.
 */
export const payProductList = (data?: Params, isLoading?: boolean) =>
  get<Listed<LinkableGoods>>('/api/community/pay_product/lst', data, isLoading).then(takingList(readGoods))
export const relaProductList = (data?: Params, isLoading?: boolean) =>
  get<Listed<LinkableGoods>>('/api/community/rela_product/lst', data, isLoading).then(takingList(readGoods))
export const histProductList = (data?: Params, isLoading?: boolean) =>
  get<Listed<LinkableGoods>>('/api/community/hist_product/lst', data, isLoading).then(takingList(readGoods))
/**
 * The spelling commuunity belongs to the address and matches community.ts. Keep both the same.
 */
export const hotKeywordList = (isLoading?: boolean) =>
  get<{ group_data_id: number; keyword: string }[]>('/api/common/commuunity/hot_keyword', undefined, isLoading).then(
    taking(readEntries),
  )
export const articlePush = (isLoading?: boolean) => get('/api/article/xuanfu', undefined, isLoading)

// News articles and the trade magazine
export const articleCategoryList = (isLoading?: boolean) =>
  get<ArticleCategory[]>('/api/article/category/lst', undefined, isLoading).then(taking(readArticleCategories))
/**
 * The category belongs in the address and paging or filters in data, in the order data, category,
 * flag.
 */
export const articleList = (data: Params, categoryId: Id, isLoading?: boolean) =>
  get<Listed<ArticleRow>>(path`/api/article/lst/${categoryId}`, data, isLoading).then(takingList(readArticle))
/**
 * Follows the same rule as communityInfo: the demand on article_id must precede readArticleDetail,
 * or a value set by the reader could hide an id missing from the reply.
 */
export const articleDetail = (articleId: Id, isLoading?: boolean) =>
  get<ArticleDetail>(path`/api/article/detail/${articleId}`, undefined, isLoading)
    .then(demanding(({ article_id }) => article_id !== undefined))
    .then(taking(readArticleDetail))
/**
 * The issue list lives under /api/qiugou, while the detail, page and subscription requests use
 * /api/zz. Do not derive one address from the other.
 */
export const zzList = (data?: Params, isLoading?: boolean) =>
  get<Listed<MagazineRow>>('/api/qiugou/zzlist', data, isLoading).then(takingList(readIssue))
export const zzDetail = (zzId: Id, isLoading?: boolean) =>
  get<Issue>(path`/api/zz/zzdetail/${zzId}`, undefined, isLoading).then(taking(readIssueDetail))
/**
 * SubscriptionRequest fixes the fields of the body; no reader is applied to the answer.
 */
export const zzDy = (data: SubscriptionRequest, isLoading?: boolean) => post('/api/zz/dyzztc', data, isLoading)
/**
 * Fetches the pages of one issue by its id. The content of a page is a separate request,
 * zzContentCetail, whose selection goes in data and not in the address.
 */
export const zzPagesList = (zzId: Id, isLoading?: boolean) =>
  get<IssuePages>(path`/api/zz/getzzPages/${zzId}`, undefined, isLoading).then(taking(readIssuePages))
export const zzContentCetail = (data?: Params, isLoading?: boolean) =>
  get<IssuePageContent>('/api/zz/zzcontentdetail', data, isLoading).then(taking(readPageContent))
/**
 * Gives the subscription records as an array through readSubscriptions. zzDyDetail fetches one
 * such record by id and uses the singular reader, so a new field may need care in both.
 */
export const zzDyRecordList = (data?: Params, isLoading?: boolean) =>
  get<SubscriptionRecord[]>('/api/zz/dyrecord', data, isLoading).then(taking(readSubscriptions))
export const zzDyDetail = (dyId: Id, isLoading?: boolean) =>
  get<SubscriptionRecord>(path`/api/zz/dydetail/${dyId}`, undefined, isLoading).then(taking(readSubscription))
/**
 * Takes the id of the subscription, not of the magazine issue, and passes the whole array of
 * parcels to readParcels.
 */
export const zzDySendList = (dyId: Id, isLoading?: boolean) =>
  get<MagazineParcel[]>(path`/api/zz/dysendlist/${dyId}`, undefined, isLoading).then(taking(readParcels))
/**
 * A POST used for reading, like aliScanCard. The reply is typed as the express part of a
 * ParcelTrack, not as a complete ParcelTrack, and readTrack is applied to that part.
 */
export const zzDySendExpress2 = (data?: Params, isLoading?: boolean) =>
  postToRead<ParcelTrack['express']>('/api/order/express2', data, isLoading).then(taking(readTrack))

// Trade-fair highlights
export const titbitsList = (data?: Params, isLoading?: boolean) =>
  get<Listed<Album>>('/api/store/product/huaxv_lst', data, isLoading).then(takingList(readAlbum))
/**
 * Unlike titbitsList, the reply is one AlbumPage for a fair and not a list of albums, so
 * readAlbumPage gets all of it.
 */
export const titbitsInfoList = (data: Params, exhibitionId: Id, isLoading?: boolean) =>
  get<AlbumPage>(path`/api/store/product/zh_huaxv2/${exhibitionId}`, data, isLoading).then(taking(readAlbumPage))
/**
 * The address speaks of adding to a count, so each call may matter even though it is a GET. The id
 * is that of the highlight, not of the fair.
 */
export const titbitsAddCount = (data: Params, huaxvId: Id, isLoading?: boolean) =>
  get(path`/api/store/product/huaxv_add_count/${huaxvId}`, data, isLoading)
/**
 * Rows are OwnHighlight records with a reader of their own; they do not share the Album type used
 * by titbitsList.
 */
export const titbitsUploadList = (data?: Params, isLoading?: boolean) =>
  get<Listed<OwnHighlight>>('/api/store/product/huaxv_upload_lst', data, isLoading).then(takingList(readOwnHighlight))
export const uploadVideo = (data?: Params, isLoading?: boolean) => post('/api/upload/video', data, isLoading)

// Search, classification and cities
/** Goods, or trade fairs where they are asked for. */
export const searchList = <Row = ProductRow>(data?: Params) => get<Listed<Row>>('/api/product/spu/lst', data)
export const allSearchList = (data?: Params) => get<EverythingFound>('/api/product/spu/alllist', data)
/**
 * readEntries is given the full reply, and no reader for single keywords follows, so fields inside
 * an entry are not filled by this chain.
 */
export const searchHotKeyword = (data?: Params, isLoading?: boolean) =>
  get<HotKeyword[]>('/api/common/hot_keyword', data, isLoading).then(taking(readEntries))
/**
 * Typed as PurchaseList, while qiugouMyList is typed as an ordinary list. Both send their rows
 * through readPurchase, so rows can be shown alike.
 */
export const qiugouList = (data?: Params) => get<PurchaseList>('/api/qiugou/lst', data).then(takingList(readPurchase))
export const qiugouMyList = (data?: Params) =>
  get<Listed<PurchaseRow>>('/api/qiugou/myqiugoulist', data).then(takingList(readPurchase))
export const merchantList = (data?: Params, isLoading?: boolean) =>
  get<Listed<MerchantRow>>('/api/store/merchant/lst', data, isLoading)
/**
 * Returns product categories as a bare array. The functions called categoryList in companies.ts
 * and company.ts return merchant categories inside a list field, so an import from the wrong
 * module changes both shape and meaning.
 */
export const categoryList = (data?: Params, isLoading?: boolean) =>
  get<ProductCategory[]>('/api/store/product/category/lst2', data, isLoading)
export const categoryNextList = (data?: Params) => get<ProductCategory[]>('/api/store/product/category/nextlst', data)
export const categoryRelationList = (data?: Params) => get<ProductCategory[]>('/api/store/product/category/lst3', data)
/**
 * Brands are wrapped in an object under list, and the type declares no count to page by.
 */
export const brandList = (data?: Params) => get<{ list: Brand[] }>('/api/store/product/brand/lst', data)
/**
 * Cities come grouped under string keys. Looking up a key that the reply lacks gives undefined, so
 * test the group before looping over it. getHotCityList and searchCityList return flat arrays
 * instead.
 */
export const getCityList = (isLoading?: boolean) =>
  get<Record<string, City[]>>('/api/system/city/lst2', undefined, isLoading)
export const getHotCityList = (isLoading?: boolean) =>
  get<City[]>('/api/system/city/get_hot_city', undefined, isLoading)
export const searchCityList = (data?: Params, isLoading?: boolean) =>
  get<City[]>('/api/system/city/get_city_list', data, isLoading)

// Documents and other requests
export const documentDownloadList = (data?: Params, isLoading?: boolean) =>
  get<Listed<DocumentRow>>('/api/common/file_list', data, isLoading)
/**
 * can_download is typed as a number, so comparing it with true by === would fail even for 1. Test
 * it as a number.
 */
export const documentDownloadVerify = (data?: Params, isLoading?: boolean) =>
  get<{ can_download: number }>('/api/user/v2/is_download', data, isLoading)
/**
 * The reply has no declared type or reader, so callers must establish its shape before using it.
 */
export const getDeepseek = (data?: Params, isLoading?: boolean) => get('/api/user/v2/get_deepseek', data, isLoading)
