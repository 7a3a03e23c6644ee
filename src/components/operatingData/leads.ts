import {
  clueAddGoodsCard,
  clueAddGoodsCardUserInvite,
  clueAddGoodsCardUserList,
  clueAddGoodsVisit,
  clueAddGoodsVisitUserInvite,
  clueAddGoodsVisitUserList,
  clueSearchInvite,
  clueSearchList,
  clueUserFansInvite,
  clueUserFansList,
} from '@/api/leads'
import type {
  CartLead,
  CartLeads,
  FanLead,
  InviteStatus,
  LeadInvitation,
  SearchLead,
  VisitLead,
  VisitLeads,
} from '@/api/records/lead'
import { $showToast } from '@/platform/messages'
import type { Id, Listed, Paging, Reply } from '@/services/request'

/** Somebody who may buy from the store. */
export interface Lead {
  uid: number
  name: string
  avatar: string
  create_time: string
  invite_status: InviteStatus
  account: string
  /** What was searched for. */
  content?: string
  /** What the sheet calls somebody who has looked at goods. */
  nickname?: string
}

/** A product, and the first of those whom it has drawn. */
export interface GoodsLeads {
  product_id: number
  name: string
  image: string
  days: number
  count: number
  leads: Lead[]
}

/** The nickname is the sheet's own, whatever else a server tells of somebody. */
const leadOf = (record: Omit<Lead, 'name'>, name: string, nickname?: string): Lead => ({ ...record, name, nickname })
const ofCart = (record: CartLead) => leadOf(record, record.jiagou_name)
const ofVisit = (record: VisitLead) => leadOf(record, record.visit_name, record.nickname)
const ofSearch = (record: SearchLead) => leadOf(record, record.visit_name)
const ofFan = (record: FanLead) => leadOf(record, record.fans_name)

type Page<Row> = Reply<Listed<Row> & { days?: number; count0?: number }>
type Ask<Row, Query = Paging> = (store: Id, params: Query) => Promise<Page<Row>>
interface OfProduct {
  product_id: number
}

/** Takes in a page of a list, whose fields have other names in each. */
const reading =
  <Record, Row, Query>(ask: Ask<Record, Query>, read: (record: Record) => Row): Ask<Row, Query> =>
  async (store, params) => {
    const reply = await ask(store, params)
    return { ...reply, data: { ...reply.data, list: reply.data.list.map(read) } }
  }

interface GoodsKind {
  title: string
  /** What people did, on the goods' own page and in the sheet, and what its time is called. */
  did: string
  done: string
  when: string
  list: Ask<GoodsLeads>
  /** Further people of a product. */
  more: Ask<Lead, Paging & OfProduct>
  invite: (params: LeadInvitation & OfProduct) => Promise<Reply>
}
/** Leads that come with the product that has drawn them. */
export const goodsLeads: Record<'cart' | 'visit', GoodsKind> = {
  cart: {
    title: '加购线索',
    did: '加购了',
    done: '将该商品加入了购物车',
    when: '加购时间',
    list: reading(clueAddGoodsCard, ({ product_id, store_name, thumb_image, days, count, list }: CartLeads) => ({
      product_id,
      name: store_name,
      image: thumb_image,
      days,
      count,
      leads: list.map(ofCart),
    })),
    more: reading(clueAddGoodsCardUserList, ofCart),
    invite: clueAddGoodsCardUserInvite,
  },
  visit: {
    title: '历史浏览记录',
    did: '浏览过',
    done: '浏览了该商品',
    when: '访问时间',
    list: reading(clueAddGoodsVisit, ({ product_id, store_name, image, days, total, visit_list }: VisitLeads) => ({
      product_id,
      name: store_name,
      image,
      days,
      count: total,
      leads: visit_list.map(ofVisit),
    })),
    more: reading(clueAddGoodsVisitUserList, ofVisit),
    invite: clueAddGoodsVisitUserInvite,
  },
}
export type GoodsReason = keyof typeof goodsLeads

interface PeopleKind {
  title: string
  list: Ask<Lead>
  text: (lead: Lead) => string
  invite: (store: Id, params: LeadInvitation) => Promise<Reply>
}
/** Leads that come by themselves. */
export const people: Record<'search' | 'fan', PeopleKind> = {
  search: {
    title: '搜索线索',
    list: reading(clueSearchList, ofSearch),
    text: ({ content }) => `TA搜索了“${content ?? ''}”`,
    invite: clueSearchInvite,
  },
  fan: {
    title: '粉丝列表',
    list: reading(clueUserFansList, ofFan),
    text: () => 'TA关注了您的店铺',
    invite: clueUserFansInvite,
  },
}
export type PeopleReason = keyof typeof people

const INVITED = 1
const ONE = 0
const EVERYBODY = 1

export const inviteOne = (uid: number): LeadInvitation => ({ type: ONE, uid, invite_status: INVITED })
export const inviteEverybody: LeadInvitation = { type: EVERYBODY, uid: 0, invite_status: INVITED }

/** Sends an invitation, and says so; the lead shows it from then on. */
export async function invite(send: () => Promise<Reply>, lead?: Lead) {
  await send()
  await $showToast('已邀请用户对接，请等待用户处理')
  if (lead) lead.invite_status = INVITED
}
