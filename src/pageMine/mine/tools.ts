import type { CompanyDetail } from '@/api/records/company'
import type { StoreFigures } from '@/api/records/figures'
import type { User } from '@/api/records/user'
import { LATELY } from '@/config/app'
import { present } from '@/platform/clock'
import type { Destination } from '@/platform/pages/stack'
import { daysBetween } from '@/utils/dates'
import type { IconName } from './icons'

/** Where the tools lead, with the store's id as each page calls it. The others show a sheet. */
const PAGES = {
  fk: (id: number): Destination => ['/pageAdmin/statisticsVisitor/index', { time: LATELY, id }],
  xp: (id: number): Destination => ['/pagePro/company/companyInquiry/index', { id }],
  dd: (id: number): Destination => ['/pageAdmin/statistics/index', { type: 2, time: LATELY, id }],
  jy: (id: number): Destination => ['/pageAdmin/statistics/index', { type: 1, time: LATELY, id }],
  sjzx: (id: number): Destination => ['/pageAdmin/order/index', { type: 1, time: 'today', id }],
  ddgl: (merId: number): Destination => ['/pageAdmin/orderList/index', { types: 0, merId }],
  fbsp: (merId: number): Destination => ['/pageAdmin/goods/goodsUpload/index', { merId }],
  spgl: (merId: number): Destination => ['/pageAdmin/goods/goodsOnSale/index', { merId, type: 2 }],
  dpzx: (merId: number): Destination => ['/pageMine/storeFinish/index', { merId }],
  hyqy: (): Destination => ['/pageMine/storeVIPInfo/index', { type: 'renew' }],
  qg: (): Destination => ['/pagePro/qiugou/qiugouList/index'],
  AD: (): Destination => ['/pagePro/AD/ADInfo/index'],
  jfph: (): Destination => ['/pageMine/integral/integralRanking/index'],
  ssyxts: (): Destination => ['/pageAdmin/userSearch/index'],
}
export const LEADS = 'jysjxs'
export type ToolCode = keyof typeof PAGES | typeof LEADS

export const pageOf = (code: Exclude<ToolCode, typeof LEADS>, id: number) => PAGES[code](id)

export interface Tool {
  title: string
  icon: IconName
  /** Without one it is only to be had at a desk. */
  code?: ToolCode
  tag?: string
  /** The tag's colour; red without one. */
  isNew?: true
}
export const tools: Tool[] = [
  { title: '发布商品', icon: 'publish', code: 'fbsp', tag: '热点' },
  { title: '管理商品', icon: 'goods', code: 'spgl' },
  { title: '店铺装修', icon: 'decorate', code: 'dpzx', tag: 'NEW', isNew: true },
  { title: '订单管理', icon: 'orders', code: 'ddgl' },
  { title: '会员权益', icon: 'member', code: 'hyqy', tag: '推广神器' },
  { title: '数据中心', icon: 'figures', code: 'sjzx' },
  { title: '我的求购', icon: 'wanted', code: 'qg' },
  { title: '活动报名', icon: 'activity' },
  { title: '经营数据线索', icon: 'leads', code: LEADS },
  { title: '搜索意向推送', icon: 'push', code: 'ssyxts' },
  { title: '我要反馈', icon: 'feedback' },
  { title: '优惠券', icon: 'coupon' },
  { title: '积分排行榜', icon: 'ranking', code: 'jfph' },
  { title: '核销订单', icon: 'verify' },
]

export const tips: { title: string; line: string; code: ToolCode }[] = [
  { title: '上架第1个商品', line: '超100天未上架 关闭店铺', code: 'fbsp' },
  { title: '如何使用热力值', line: '提升产品的位置 获更多订单', code: 'jfph' },
  { title: '如何投放广告', line: '海量精准客户 询盘不停', code: 'AD' },
]

/** The store's figures of the last thirty days, beside yesterday's. */
export function tiles({ lately30, yesterday }: StoreFigures) {
  const tile = (title: string, code: ToolCode, figure: keyof typeof lately30, sign = '') => ({
    title,
    code,
    figure: lately30[figure],
    note: `昨日 ${sign}${yesterday[figure]}`,
  })
  return [
    tile('访客数', 'fk', 'visitUser'),
    tile('询盘数', 'xp', 'phone_num'),
    tile('订单数', 'dd', 'payOrderNum'),
    tile('交易额', 'jy', 'payOrderPrice', '¥'),
  ]
}

/** What waits for the store, with the tab of the order list that shows it. */
export const orderSteps: { title: string; icon: IconName; count: keyof StoreFigures['order_data']; tab: number }[] = [
  { title: '待付款', icon: 'unpaid', count: 'unpaid', tab: 0 },
  { title: '待发货', icon: 'unshipped', count: 'unshipped', tab: 3 },
  { title: '待评价', icon: 'unevaluate', count: 'unevaluate', tab: 5 },
  { title: '退款/售后', icon: 'refund', count: 'refunding', tab: 7 },
]

/** How long the membership lasts; empty where nobody knows. */
export function vipTime({ is_msvip = 0, msvip_z_endtime, msvip_q_endtime }: Partial<User>, now = present()) {
  if (is_msvip <= 1) return '长期'
  const end = (is_msvip === 2 ? msvip_z_endtime : msvip_q_endtime) || msvip_z_endtime
  if (!end) return ''
  return `距到期还剩${Math.max(daysBetween(now, end), 0)}天`
}

export type Popup = 'guide' | 'leads'

/** Which popup opens by itself when the store has come, after those that have been open on this visit. */
export function popupFor({ is_zhuangxiu, is_product }: Partial<CompanyDetail>, seen: ReadonlySet<Popup>) {
  if (is_zhuangxiu === 0 && !seen.has('guide')) return 'guide'
  if (is_zhuangxiu === 1 && is_product === 0) return undefined
  return seen.has('leads') ? undefined : 'leads'
}
