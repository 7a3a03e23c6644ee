/*
 * Sells memberships to stores and to buyers, and works out how long each lasts. For stores,
 * plansFor leaves out what hasBetter rules out, and joinPlan then writes level and end dates on
 * the user, opens and marks the store, approves its application and reports the sale. Buyers'
 * memberships run apart from that: extendSvip moves only the end kept in the person's svip. Both
 * kinds add new time to what is left, and both write svip_type on the same user.
 */
import type {
  MembershipPlan,
  OptionGroups,
  SavedMembershipForm,
  SvipOrder,
  SvipPlan,
  TrialOffer,
} from '../../src/api/records/membership'
import type { User } from '../../src/api/records/user'
import { badgePicture, bannerPicture } from '../pictures'
import type { World } from '.'
import { approveApplications, openStore } from './applications'
import { PLANS, type Plan } from './companies'
import { memberJoined } from './consequences'
import { toCents } from './money'
import { nameOf, type Person } from './people'
import { DAY, timeOf, timeText } from './time'

/** By the level that the user's record names; the first is for good. */
const EDITIONS: Record<string, Plan> = { 1: '标准版', 2: '专业版', 3: '旗舰版' }

/**
 * A price of 0 is what marks a plan as lasting for good in year_desc.
 */
const plan = (id: number, merchant_type: string, price: number, name: string, rights: string): MembershipPlan => ({
  group_data_id: id,
  value: { svip_name: name, price, quanyi_detail: rights, merchant_type, year_desc: price ? '年' : '长期' },
})

export const plans = [
  plan(1061, '2', 1689, '专业版会员', '手机店铺 1 年，上架 50 个商品\n求购信息最多推送 500 条，人工精修 25 张图'),
  plan(1062, '3', 6689, '旗舰版会员', '手机店铺 1 年，上架 100 个商品\n求购信息推送不限条数，首页和频道置顶各 1 次'),
  plan(1063, '1', 0, '标准版会员', '手机店铺长期有效，上架 5 个商品\n可以随时升级，已上架的商品保留'),
]
/** It is sold by its own offer only. */
export const trialPlan = plan(1066, '2', 9.9, '专业版体验会员', '专业版全部权益，7 天')

/**
 * The level is kept as text in the plan and as a number on the user; without Number the strict
 * comparisons below would never match.
 */
const levelOf = ({ value }: MembershipPlan) => Number(value.merchant_type)
type Membership = Pick<User, 'is_msvip' | 'msvip_z_endtime'>
/** Whether the user has something better for now, or, before a trial, the same. */
export function hasBetter({ is_msvip, msvip_z_endtime }: Membership, plan: MembershipPlan, now: number) {
  // An empty end counts as nothing better, which covers the free level, as joinPlan leaves its end
  // empty.
  if (!msvip_z_endtime || timeOf(msvip_z_endtime) < now) return false
  // The trial is recognised as this very object, so a copy of trialPlan would miss the rule that
  // refuses it to a present member of level 2.
  return is_msvip > levelOf(plan) || (plan === trialPlan && is_msvip === levelOf(plan))
}
/** Whoever pays for one is offered the same first; the free one needs no renewal. */
export function plansFor(user: Membership | undefined, now: number) {
  // With level 2 still running, the standard plan is left out and the professional one comes
  // before the flagship. filter makes a new array, so sorting leaves the shared plans in their
  // order.
  const isOwn = (plan: MembershipPlan) => levelOf(plan) > 1 && levelOf(plan) === user?.is_msvip
  return plans
    .filter((plan) => !user || !hasBetter(user, plan, now))
    .sort((a, b) => Number(isOwn(b)) - Number(isOwn(a)))
}
/**
 * In days.
 */
const TRIAL = 7

/**
 * The price here is a text for display, while joinPlan charges the 9.9 of trialPlan; the two have
 * to be changed together.
 */
export const trialOffer: TrialOffer = {
  images: [
    bannerPicture(8, '7天体验开店', '专业版全部权益'),
    bannerPicture(5, '商品上架就有曝光', '买家按分类找到您'),
    bannerPicture(12, '求购信息每天推送', '看见需求 马上报价'),
  ],
  price: '9.90',
  org_price: '199.00',
  title: '企业店铺 7 天体验：开店、上架、接求购，合适再续费',
  sales: 1286,
  group_data_id: trialPlan.group_data_id,
}

/**
 * An answer is the label's place counted from 1, and saved forms hold only these numbers:
 * jingying_type 3 is '经销商'. New labels belong at the end, or earlier answers change their meaning.
 */
const group = (title: string, is_duoxuan: number, ...labels: string[]) => ({
  title,
  is_duoxuan,
  options: labels.map((label, place) => ({ label, value: place + 1 })),
})
export const questions: OptionGroups = {
  jingying_type: group('企业类型', 0, '工厂/生产商', '品牌营运商', '经销商', '代理商', '零售商'),
  renshu: group('企业规模', 0, '20人以下', '20-100人', '100-500人', '500人以上'),
  xuqiu: group('希望平台帮您做什么', 1, '找新客户', '推广新品', '参加展会', '采购原料', '招代理商'),
}

/** What applicants have entered, by their number. */
export const createSavedForms = () =>
  new Map<number, SavedMembershipForm>([
    [
      2,
      {
        mer_intention_id: 602,
        mer_name: '上海梅川塑机配件有限公司',
        name: '李梅',
        phone: '13800000002',
        email: 'limei@meichuan.example',
        job: '总经理',
        mer_address: '上海市闵行区',
        guanwang: '',
        category_ids: [801, 802],
        category_ids_zh: '螺杆料筒,液压元件',
        // The last was asked once.
        mer_select_options: { jingying_type: [3], renshu: [2], xuqiu: [1, 3], nianxian: [2] },
      },
    ],
  ])

/** A paid plan runs on from the end of the present one; the store opens with the first, as its owner has described it. */
export function joinPlan(
  world: World,
  person: Person,
  { group_data_id, value }: MembershipPlan,
  form?: SavedMembershipForm,
  sharer = 0,
) {
  const { user } = person
  const level = Number(value.merchant_type)
  const edition = EDITIONS[level]!
  // Time left is kept: with 10 days to go, a paid year ends 375 days from now. An end that has
  // passed counts for nothing.
  const from = Math.max(world.now(), user.msvip_z_endtime ? timeOf(user.msvip_z_endtime) : 0)
  const days = group_data_id === trialPlan.group_data_id ? TRIAL : 365
  // The new level holds at once, even for days bought at a lower one. Level 1 gets an empty end
  // and a five_endtime instead, the date that roomOf in merchantGoods.ts checks; a false spread
  // adds no field.
  Object.assign(user, {
    is_msvip: level,
    svip_type: 2,
    msvip_z_endtime: level === 1 ? '' : timeText(from + days * DAY),
    ...(level === 3 && { msvip_q_endtime: timeText(from + days * DAY) }),
    ...(level === 1 && { five_endtime: timeText(from + days * DAY) }),
  })
  // Empty texts fall through to the next name, and a missing jingying_type becomes NaN and then
  // undefined.
  const store = openStore(world, person, {
    mer_name: form?.mer_name || user.company || `${nameOf(user)}的店铺`,
    mer_address: form?.mer_address,
    category_ids: form?.category_ids.join() ?? '',
    jingying_type: Number(form?.mer_select_options.jingying_type?.[0]) || undefined,
  })
  // Set at every joining, so an upgrade changes the store's type and badge as well.
  Object.assign(store, { type_id: PLANS[edition], msvip_image: badgePicture(edition) })
  approveApplications(world, person, store, form?.mer_intention_id)
  memberJoined(world, person, { name: value.svip_name, cents: toCents(value.price), sharer })
}

/**
 * days stands beside the plan and not in it, so the plan can be sent as it is.
 */
const svipPlan = (id: number, svip_name: string, price: number, cost_price: number, days: number) => ({
  days,
  plan: { group_data_id: id, value: { svip_name, price, cost_price, product_id: `svip.${id}` } } satisfies SvipPlan,
})
export const svipPlans = [
  svipPlan(1031, '月度会员', 19.9, 39, 31),
  svipPlan(1032, '季度会员', 49.9, 99, 92),
  svipPlan(1033, '年度会员', 99, 299, 365),
]

export const BENEFITS = ['SVIP专享价', '免费领样品', '运费券', '专属客服', '优先发货', '双倍积分']

/** A buyer's own membership. */
export interface Svip {
  /** In ms. */
  end: number
  orders: SvipOrder[]
}

/** Buyers who are members pay members' prices, unless they have a store's. */
export function extendSvip(world: World, { user, svip }: Person, days: number) {
  // 31 days bought with 5 left end 36 days from now; after a lapse they count from now.
  svip.end = Math.max(svip.end, world.now()) + days * DAY
  // Fills in only an empty type, so the 2 that joinPlan gives to store members stays.
  user.svip_type ||= 1
}
