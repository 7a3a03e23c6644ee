/*
 * Reads the plans, the applications and the saved form of the two memberships. Most readers give
 * fill a fixed pattern. The questions of a form can't be read that way, as their groups have free
 * names: readQuestions goes through the entries instead, drops groups whose options aren't a list
 * and makes is_duoxuan a number.
 */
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
  TrialOffer,
} from '../records/membership'
import { fill, optional, type Empty } from './fill'

// What the pages of both memberships find where the server says nothing.

interface Plans<Plan> {
  list: Plan[]
}
/**
 * A plan that comes without its value still gets one, with price '0', so value.price can be read
 * for every entry of the list.
 */
const plans: Empty<Plans<MembershipPlan>> = {
  list: [{ value: { svip_name: '', price: '0', quanyi_detail: '', year_desc: '', merchant_type: '' } }],
}
const svipPlans: Empty<Plans<SvipPlan>> = { list: [{ value: { svip_name: '', price: '0', cost_price: '' } }] }
/**
 * The name svip_endtime ends in "time", so a ten-digit timestamp becomes a written date and 0
 * becomes ''.
 */
const svip: Empty<SvipState> = {
  user: { is_svip: 0, svip_endtime: '', svip_save_money: '0.00' },
  interests: [{ on_pic: '', name: '' }],
}
/**
 * Images that come as one text are split at the commas: 'a.png,b.png' gives two entries.
 */
const offer: Empty<TrialOffer> = { images: [], price: '', org_price: '', title: '', sales: 0 }
const listed: Empty<StoreApplication> = { mer_name: '', create_time: '', status: 0, fail_msg: '' }
/**
 * The ids are one text here: a list [3, 5] is joined to '3,5', and an empty list gives ''. Without
 * a merchantuser the field is undefined, so check it before reading its end times.
 */
const application: Empty<StoreApplicationDetail> = {
  ...listed,
  merchant_category_ids: '',
  images: [],
  login_url: '',
  phone: '',
  password: '',
  merchantuser: optional({ is_msvip: 0, msvip_z_endtime: '', msvip_q_endtime: '' }),
}
const order: Empty<SvipOrder> = {
  title: '',
  create_time: '',
  end_time: '',
  pay_type: '',
  pay_price: '',
  status: 0,
}
const typed = { mer_name: '', name: '', phone: '', email: '', job: '', mer_address: '', guanwang: '' }
/**
 * The same kind of ids is a list of numbers here: '3,5' is split and each part converted, giving
 * [3, 5]. An empty list sent for mer_select_options becomes {}, so it can be used by key. Although
 * the type is Partial, fields missing from a saved form are filled in as well.
 */
const saved: Empty<Partial<SavedMembershipForm>> = {
  category_ids: [0],
  category_ids_zh: '',
  mer_select_options: {},
  ...typed,
}

export const readPlans = (record: Plans<MembershipPlan>) => fill(record, plans)
export const readSvipPlans = (record: Plans<SvipPlan>) => fill(record, svipPlans)
export const readSvip = (record: SvipState) => fill(record, svip)
export const readOffer = (record: TrialOffer) => fill(record, offer)
export const readListedApplication = (record: StoreApplication) => fill(record, listed)
export const readIntentionCategory = (record: IntentionCategory) => fill(record, { category_name: '' })
export const readSvipOrder = (record: SvipOrder) => fill(record, order)
export const readApplication = (record: StoreApplicationDetail) => fill(record, application)
export const readSavedForm = (record: Partial<SavedMembershipForm>) => fill(record, saved)
/** Only what can be answered is a question. */
export const readQuestions = (groups: OptionGroups): OptionGroups =>
  Object.fromEntries(
    Object.entries(groups)
      .filter(([, group]) => Array.isArray(group?.options))
      .map(([name, group]) => [name, { ...group, is_duoxuan: Number(group.is_duoxuan) }]),
  )
