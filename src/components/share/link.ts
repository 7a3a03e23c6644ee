import { SHARE_URL } from '@/config/settings'
import { resolveAddress } from '@/platform/network'
import { formatPath, type QueryInput } from '@/platform/pages/paths'

/** The server's web pages for shared links, and the page of the app that shows the same. */
const APP_PAGES = {
  goodsDetails: 'pagePro/detail/index',
  communityInfo: 'pagepublic/community/communityInfo/index',
  communityArticleInfo: 'pagepublic/community/communityArticleInfo/index',
  communityUser: 'pagepublic/community/communityUser/index',
  zhInfo: 'pagepublic/huiyi/index',
  titbitListInfo: 'pagepublic/titbits/titbitListInfo/index',
  companyInfo: 'pagePro/company/companyInfo/index',
  companyStoreInfo: 'pagePro/company/companyStoreInfo/index',
  companyInfoExhibitor: 'pagePro/company/companyInfoExhibitor/index',
  companyGoodsAlbumInfo: 'pagePro/company/companyGoodsAlbumInfo/index',
  exhibitor: 'pagepublic/find/exhibitor/list',
  exhibitionCompanyInfo: 'pagepublic/exhibition/company/index',
  qiugouInfo: 'pagePro/qiugou/qiugouInfo/index',
  qiugouArticle: 'pagePro/qiugou/qiugouArticle/index',
  zazhi: 'pagepublic/find/zazhi/index',
  activityZh: 'pages/activityZh/index',
  storeVIPInfo: 'pageMine/storeVIPInfo/index',
  partner: 'pageMine/brokerage/brokerageApplyForm/index',
  userTryVip: 'pageMine/userTryVip/index',
  lottery: 'pagepublic/lottery/index',
  index: '',
}

/**
 * The link to a web share page. Whoever has the app, or installs it from there, lands on `appPath`, which takes the
 * same query unless told otherwise.
 */
export function shareLink(
  kind: keyof typeof APP_PAGES,
  query: QueryInput = {},
  appPath = APP_PAGES[kind] && formatPath(APP_PAGES[kind], query),
) {
  return resolveAddress(SHARE_URL + formatPath(`share/pages/${kind}/index`, { ...query, shareParams: appPath }))
}
