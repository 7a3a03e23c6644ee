/*
 * Decides where the entries of the user's tab lead and which menu rows are shown. The keys of one
 * table form the item type, so a row can only name an item that has a destination. A caller builds
 * the rows with menuRows and passes a tapped row's key to pageOf, together with the user's record,
 * on which some destinations depend.
 */
import type { User } from '@/api/records/user'
import type { Destination } from '@/platform/pages/stack'

type Account = Partial<User>

/** Where the entries of the tab lead; all of them are for signed-in users only. */
const PAGES = {
  vipType: '/pageMine/storeVIPInfo/index',
  dpht: '/pageMine/mine/index',
  // A function, because the query needs the id of the user at the time of the tap.
  fabu: ({ uid }: Account): Destination => ['/pagepublic/community/communityUser/index', { id: uid }],
  coupon: '/pagepublic/coupon/couponUserList/index',
  integral: '/pageMine/integral/integralCenter/index',
  collect: '/pagePro/collectGoodsList/index',
  shopCard: '/pagePro/goodsCart/index',
  svipList: '/pageMine/storeApplyRecord/index',
  yaoqing: '/pageMine/poster/posterCenter/index',
  qiugou: '/pagePro/qiugou/qiugouMyList/index',
  zhyq: '/pagepublic/exhibition/myList/index',
  money: '/pageMine/money/moneyPay/index',
  zlxz: '/pagepublic/documentDownloadList/index',
  hhr: '/pageMine/brokerage/brokerageApplyForm/index',
  wdshyq: '/pagePro/company/companyInquiryUser/index',
  ad: '/pagePro/AD/ADList/index',
  dy: '/pagepublic/find/zzRecord/index',
  help: '/pageMine/helpCenter/center/index',
  fxGoods: '/pageMine/commission/commissionGoods/index',
  // Only the value 1 opens the commission centre. Any other value, or a record not yet loaded,
  // leads to the application form that hhr also opens.
  fenxiao: ({ is_promoter }: Account): Destination => [
    is_promoter === 1 ? '/pageMine/commission/commissionCenter/index' : '/pageMine/brokerage/brokerageApplyForm/index',
  ],
  hyqy: (): Destination => ['/pageMine/storeMembersIntroduce/index', { type: 'apply' }],
} as const

export type MineItem = keyof typeof PAGES

/**
 * A plain path becomes a destination without a query; a function entry gets the user and builds
 * its own.
 */
export function pageOf(item: MineItem, user: Account): Destination {
  const page = PAGES[item]
  return typeof page === 'string' ? [page] : page(user)
}

interface Circumstances {
  user: Account
  /** Goods in the cart. */
  number: number | ''
  /** Entries for buying, VIP and advertising are hidden. */
  hidesSelling: boolean
  /** Cities still look for partners. */
  seeksPartners: boolean
  /** The user has asked for the rarer rows. */
  isUnfolded: boolean
}

/** The rows of the menu, from the top. */
export function menuRows({ user, number, hidesSelling, seeksPartners, isUnfolded }: Circumstances) {
  const partner = user.is_msvip_spread === 1 ? '城市合伙人 （赚30%佣金）' : '申请成为城市合伙人 赚30%佣金'
  // The check with satisfies rejects a key that PAGES lacks. An empty cart count is shown as 0, as
  // is a missing number of calls.
  const rows = [
    { key: 'shopCard', title: '我的购物车', note: `加购${number || 0}件` },
    { key: 'svipList', title: '企业店铺开通记录' },
    { key: 'yaoqing', title: '邀请好友' },
    { key: 'qiugou', title: '我的求购', note: `拨通${user.qiugou_phone_num ?? 0}次` },
    { key: 'zhyq', title: '我的展会' },
    { key: 'money', title: '我的账户' },
    { key: 'zlxz', title: '资料下载' },
    { key: 'hhr', title: partner, isShown: seeksPartners && !hidesSelling },
    { key: 'wdshyq', title: '我的商户邀请', isShown: isUnfolded && !hidesSelling },
    { key: 'ad', title: '我的广告', isShown: isUnfolded && !hidesSelling },
    { key: 'dy', title: '我的订阅', isShown: isUnfolded },
    { key: 'help', title: '帮助中心', note: '为您解答疑惑', isShown: isUnfolded },
  ] satisfies { key: MineItem; title: string; note?: string; isShown?: boolean }[]
  // A row without isShown counts as shown, and the order stays. With selling hidden and the menu
  // unfolded, the seven unconditional rows remain, followed by dy and help: nine in all.
  return rows.filter(({ isShown = true }: { isShown?: boolean }) => isShown)
}
