import type { Address } from '@/api/records/address'
import type { LinkableGoods } from '@/api/records/community'
import type { ContactPerson } from '@/api/records/fair'
import type { InvoiceTitle } from '@/api/records/invoice'
import type { CardCompany, CardFair, RegisteringCompany } from '@/api/records/pass'
import type { ProductCategory, SalesStore } from '@/api/records/product'
import type { User } from '@/api/records/user'
import { question } from '@/platform/pages/questions'
import type { MapPlace } from '@/platform/vendors'
import type { Id } from '@/services/request'
import type { IndustryChoice } from './industries'

/** What pages ask each other: where the answer is given, its type, and that of what the asking page tells beforehand. */

export const whichAddress = question<Address>('/pagePro/chooseaddress/index')
/** None stands for doing without an invoice. */
export const whichInvoiceTitle = question<InvoiceTitle | null>('/pagePro/chooseinvoice/index')
export const whichCategory = question<ProductCategory>('/pagePro/qiugou/qiugouClass/index')
export type ChosenStore = Pick<SalesStore, 'mer_id' | 'mer_name'>
/** Stores that are to get a request. Those given are chosen already. */
export const whichStores = question<ChosenStore[], ChosenStore[]>('/pagePro/company/SelectionFactory/index')
/** On a map. */
export const whichPlace = question<MapPlace>('/pagepublic/map/index')
export interface IndustryQuestion {
  /** The picker's title. */
  title: string
  /** What is chosen already. */
  values?: Id[]
  /** Keeps the choice as the user's own interests too. */
  submit?: 'savehobby'
}
/** Branches of the industries. */
export const whichIndustries = question<IndustryChoice, IndustryQuestion>('/pages/category/index')
/** The same, as their numbers and their names joined by commas. */
export const whichInterests = question<{ ids: string; name: string }>('/pageMine/setting/interest/index')
export const whichGoods = question<LinkableGoods[], LinkableGoods[]>('/pagepublic/find/findGoods/index')

/** The words that a list is searched for. */
export const whichExhibitors = question<string>('/pagepublic/find/exhibitor/search')
export const whichOfMyFairs = question<string>('/pagepublic/exhibition/myList/search')

export const whichFair = question<CardFair>('/pagepublic/exhibition/exhibitorMyCard/zhList')
/** One that was typed has nothing but its name. */
export const whichExhibitor = question<Partial<CardCompany>>('/pagepublic/exhibition/exhibitorMyCard/merList')
export const whichRegistered = question<RegisteringCompany>(
  '/pagepublic/exhibition/informationRegisterCompanyList/index',
)
/** By the numbers of their earlier cards; what else is known of them stays with the server. */
export const whichStaff = question<number[]>('/pagepublic/exhibition/personnelList/index')
/** Those who are to come, by their `lianxi_id`. */
export type ChosenContacts = Record<string, ContactPerson>
export const whichContacts = question<ChosenContacts, ChosenContacts>('/pagepublic/contacts/contactsList/index')

/** A chat is asked nothing, but told who the customer is: its address could give him any name. */
export const withCustomer = question<never, Pick<User, 'avatar' | 'nickname'>>('/pagepublic/chat/customer_list/chat')

/** Formatted texts, with the one to begin with. */
export const aboutStore = question<string, string>('/pageMine/storeFinishEditor/index')
export const goodsDetail = question<string, string>('/pageAdmin/goods/goodsUpload/addGoodDetils')
