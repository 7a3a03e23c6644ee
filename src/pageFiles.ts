import type { Component } from 'vue'
import { pages, type PagePath } from './config/pages'

type PageModule = { default: Component }

/**
 * How to fetch each page, by its file. Page files begin with a small letter; what begins with a capital belongs to a
 * page. The list is long, and the first screen comes without it.
 */
export const files = import.meta.glob<PageModule>('./{pages,pageMine,pagePro,pagepublic,pageAdmin}/**/[a-z]*.vue')

/** What the tabs lead to, and the way from goods to their payment; the likeliest first. */
const NEXT: PagePath[] = [
  '/pages/find/index',
  '/pages/shop/index',
  '/pages/mine/index',
  '/pagePro/detail/index',
  '/pages/login/login',
  '/pagepublic/search/index',
  '/pagepublic/result/index',
  '/pagepublic/searchcon/index',
  '/pagepublic/class/index',
  '/pagepublic/community/communityInfo/index',
  '/pagepublic/community/communityArticleInfo/index',
  '/pagepublic/huiyi/index',
  '/pagepublic/find/zhInfo/index',
  '/pagepublic/exhibition/plan/index',
  '/pagePro/company/companyStoreInfo/index',
  '/pagePro/company/companyInfo/index',
  '/pagePro/goodsCart/index',
  '/pagePro/write/index',
  '/pagePro/cashier/index',
  '/pagePro/order/index',
  '/pagePro/orderdetail/index',
  '/pagepublic/chat/customer_list/index',
  '/pagepublic/chat/customer_list/chat',
  '/pagePro/rankinglist/index',
  '/pagePro/seckilllist/index',
  '/pagepublic/coupon/couponList/index',
  '/pagePro/qiugou/qiugouEdit/index',
  '/pagePro/qiugou/qiugouInfo/index',
  '/pagepublic/find/addFind/index',
  '/pagepublic/find/search/index',
  '/pagepublic/find/zazhi/index',
  '/pages/webview/index',
  '/pages/cityLocation/index',
  '/pagepublic/exhibition/myList/index',
  '/pageMine/set/set',
  '/pageMine/integral/integralCenter/index',
]
/** A store's back office, without the editor, which weighs more than all of that. */
const BACK_OFFICE = /^\/(pageMine\/mine|pageAdmin\/(?!.*\/addGoodDetils))/

/** The pages that the user is likely to open next. */
export const nextPages = (hasStore: boolean): PagePath[] => [
  ...NEXT,
  ...(hasStore ? pages.map(({ path }) => path).filter((path) => BACK_OFFICE.test(path)) : []),
]
