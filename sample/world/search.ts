/*
 * Answers searches for fairs, lists a person's coupons, and holds the hot keywords and downloads.
 * Fairs are built anew from the current time at each search, while coupons are joined with their
 * offer and store when asked for. Whether a fair is over or a coupon has expired is thus worked
 * out at that moment and not stored.
 */
import type { HotKeyword, UserCoupon } from '../../src/api/records/search'
import type { World } from '.'
import { couponOffers } from './coupons'
import { createFairCalendar, type FairEvent } from './fairCalendar'
import type { Person } from './people'
import { pick } from './rows'
import { DAY, timeText } from './time'
import { holds } from './words'

/**
 * Split at spaces, so no keyword can contain one. The ids follow the order, from 1 for '注塑机', and
 * shift if a word is put in between.
 */
const HOT = '注塑机 机械手 冷水机 PP ABS 色母 螺杆 缠绕膜 粉碎机 热流道 模温机 塑料工业展 信塑 再生料 干燥机'
export const hotKeywords = HOT.split(' ').map((keyword, place): HotKeyword => ({ group_data_id: place + 1, keyword }))

/** Fairs or conferences by their label, those over last. */
/** A fair as lists show it. */
export const fairRow = ({ label: _label, start: _start, end: _end, ...row }: FairEvent) => row

export function findFairs({ now }: World, label: string, keyword: string) {
  // The label must match exactly; the keyword is looked for in the name and region joined
  // together.
  const found = createFairCalendar(now()).filter(
    (fair) => fair.label === label && holds(`${fair.store_name}${fair.product.send_region}`, keyword),
  )
  // Gives 0 or 1, so the sort only moves past fairs behind the others. Sorting is stable, so
  // within each group the calendar's order remains.
  const isOver = ({ end }: (typeof found)[number]) => Number(end < now())
  return found.sort((a, b) => isOver(a) - isOver(b)).map(fairRow)
}

const [USABLE, USED, EXPIRED] = [0, 1, 2]

/**
 * Each coupon's offer has to be among `couponOffers`, or this throws; a store that isn't found
 * just leaves `merchant` undefined.
 */
export const userCoupons = ({ merchants, now }: World, { coupons }: Person) =>
  coupons.map(({ coupon_user_id, coupon_id, received, usedBy }): UserCoupon => {
    const offer = couponOffers.find((offer) => offer.coupon_id === coupon_id)!
    const merchant = merchants.find(({ mer_id }) => mer_id === offer.mer_id)
    // `coupon_time` counts days from receipt, not from the start of a day: with 7, a coupon
    // received at 15:00 ends at 15:00 a week later.
    const end = received + offer.coupon_time * DAY
    // Use comes before expiry, so a used coupon stays used after its end. At the very moment of
    // `end` an unused one has expired.
    return {
      coupon_user_id,
      coupon_id,
      ...pick(offer, 'mer_id', 'coupon_price', 'use_min_price'),
      coupon_title: offer.title,
      start_time: timeText(received),
      end_time: timeText(end),
      coupon: pick(offer, 'type'),
      merchant: merchant && pick(merchant, 'mer_avatar', 'mer_name'),
      status: usedBy ? USED! : now() < end ? USABLE! : EXPIRED!,
    }
  })

/** What users can download, with how many days ago it came. The server keeps some for members. */
export const documents: { title: string; file: string; days: number; forMembers?: true }[] = [
  { title: '注塑成型常见缺陷与对策手册', file: 'defects.pdf', days: 3 },
  { title: '注塑机周保养点检表', file: 'maintenance.xlsx', days: 6 },
  { title: '华东国际塑料工业展 参展手册与搭建须知', file: 'exhibitors.pdf', days: 9 },
  {
    title: '二零二六年通用塑料行情半年报（含 PP、PE、PVC、ABS 现货均价与库存走势）',
    file: 'market.pptx',
    days: 14,
    forMembers: true,
  },
  { title: '塑料制品购销合同范本', file: 'contract.docx', days: 21 },
  { title: '模具验收标准表', file: 'mould-check.xls', days: 30 },
  { title: '再生料进厂检验流程', file: 'recycling.pdf', days: 38 },
  { title: '供应商名录 广东分册', file: 'suppliers.csv', days: 44, forMembers: true },
  { title: '螺杆组合选型指南', file: 'screws.pdf', days: 52 },
  { title: '设备采购询价单模板', file: 'inquiry.doc', days: 60 },
  { title: '冷却水路设计培训课件', file: 'cooling.ppt', days: 75 },
  { title: '企业开店图文教程', file: 'store-guide.pdf', days: 90 },
  { title: '平台标识与二维码素材包', file: 'logos.zip', days: 120 },
]
