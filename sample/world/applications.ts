import type { CompanyDetail, Merchant } from '../../src/api/records/company'
import type { StoreApplication, StoreApplicationDetail } from '../../src/api/records/membership'
import { logoPicture } from '../pictures'
import type { World } from '.'
import { merchantCategories } from './companies'
import { industries } from './industries'
import type { Person } from './people'
import { demand } from './refusal'
import { cityIn } from './regions'
import { pick } from './rows'
import { DAY, timeText } from './time'

interface KeptApplication extends StoreApplication {
  uid: number
  phone: string
  merchant_category_ids: string
  images: string[]
}

const WAITS = 0
const APPROVED = 1
const REFUSED = 2

/** The latest first. */
export function createApplications(now: number): KeptApplication[] {
  const application = (id: number, uid: number, days: number, more: Partial<KeptApplication>): KeptApplication => ({
    mer_intention_id: id,
    uid,
    mer_id: 0,
    fail_msg: '',
    images: [],
    merchant_category_ids: '801',
    mer_name: '上海梅川塑机配件有限公司',
    phone: '13800000002',
    status: REFUSED,
    create_time: timeText(now - days * DAY),
    ...more,
  })
  return [
    application(604, 2, 2, { mer_name: '上海梅川塑机配件有限公司苏州分公司', status: WAITS }),
    application(603, 1, 21, {
      mer_name: '上海建国塑料制品有限公司',
      phone: '13800000001',
      fail_msg: '营业执照照片不清晰，请重新上传原件照片',
    }),
    application(602, 2, 65, { status: APPROVED, mer_id: 208 }),
    application(601, 2, 71, { mer_name: '梅川配件', fail_msg: '公司名称须与营业执照一致' }),
  ]
}

/** The web back office of every store; its first password is the end of the phone number. */
export const detailOf = (world: World, application: KeptApplication): StoreApplicationDetail => {
  const { uid, ...known } = application
  const { user } = world.people.get(uid)!
  const store = world.merchants.find(({ mer_id }) => mer_id === known.mer_id)
  return {
    ...known,
    login_url: 'https://shop.veltora.example/merchant',
    password: `vt${known.phone.slice(-6)}`,
    mer_type_id: store?.type_id ?? 0,
    merchantuser: {
      is_msvip: user.is_msvip,
      msvip_z_endtime: user.msvip_z_endtime,
      msvip_q_endtime: user.msvip_z_endtime,
    },
  }
}

const branches = industries.flatMap(({ children }) => children)
const namesOf = (ids: string) =>
  ids
    .split(',')
    .flatMap((id) => branches.find(({ value }) => value === Number(id))?.label ?? [])
    .join(',')

/** What an owner has told about a store, beyond what the world knew of it. */
type Profile = Partial<Pick<CompanyDetail, 'about_us' | 'category_ids' | 'mer_xiangce' | 'is_zhuangxiu'>>
const profiles = new WeakMap<Merchant, Profile>()

/** Stores that users have opened. Nobody but their owners tells anything about them. */
const opened = new WeakSet<Merchant>()
export const isOwnersWork = (store: Merchant) => opened.has(store)

/** How the lists of companies name what their owners choose: a branch, or a whole industry. Others have the same name. */
const CATEGORIES: Record<string, string> = {
  塑料机械: '注塑机械',
  挤出机: '挤出机械',
  流延机: '挤出机械',
  压延机: '挤出机械',
  吹塑机: '吹塑机械',
  吹膜机: '吹塑机械',
  辅助设备: '辅机设备',
  模具: '模具制造',
  塑料制品: '包装制品',
}
const categoriesByBranch = new Map(
  industries.flatMap(({ label: industry, children }) =>
    children.map(({ value, label }) => {
      const name = CATEGORIES[label] ?? CATEGORIES[industry] ?? industry
      return [String(value), merchantCategories.find(({ category_name }) => category_name === name)!] as const
    }),
  ),
)

/** The first branch that the owner has chosen decides where the store is listed. */
function listUnder(store: Merchant, category_ids: string) {
  const category = categoriesByBranch.get(category_ids.split(',')[0]!)
  if (category)
    Object.assign(store, { category_id: category.merchant_category_id, category_name: category.category_name })
}

export function profileOf(merchant: Merchant): Profile & Pick<CompanyDetail, 'category_names'> {
  const kept = profiles.get(merchant)
  const [branch = ''] =
    [...categoriesByBranch].find(([, { merchant_category_id }]) => merchant_category_id === merchant.category_id) ?? []
  const category_ids = kept?.category_ids ?? branch
  return { is_zhuangxiu: 1, ...kept, category_ids, category_names: namesOf(category_ids) }
}

const NEW_STORE = {
  mer_info: '',
  type_id: 0,
  msvip_image: '',
  category_id: 0,
  category_name: '',
  service_score: 5,
  chengli_time: '',
  mini_banner: '',
  video1: '',
  visit_num: 0,
  care_count: 0,
}

interface NewStore {
  mer_name: string
  category_ids: string
  mer_address?: string
  jingying_type?: number
}

/** The user's store; who has none gets one. It lies where its address is, or its name, or where the owner has goods sent. */
export function openStore(world: World, { user, addresses }: Person, entered: NewStore): Merchant {
  const { merchants } = world
  const own = merchants.find(({ mer_id }) => mer_id === user.mer_id)
  if (own) return own
  const { mer_name, category_ids, mer_address = '', jingying_type = 1 } = entered
  const mer_id = Math.max(...merchants.map((merchant) => merchant.mer_id)) + 1
  const home = addresses.flatMap(({ area }) => area.map(({ name }) => name))
  const city = cityIn([mer_address, mer_name, ...home].join(' '))
  const store: Merchant = {
    ...NEW_STORE,
    mer_id,
    mer_name,
    mer_address,
    jingying_type,
    city: city?.name ?? '',
    province_id: Math.floor((city?.id ?? 0) / 100),
    mer_avatar: logoPicture(mer_id, mer_name.replace(/^.{2}市?/, '').slice(0, 2) || mer_name.slice(0, 2)),
    service_phone: user.phone,
  }
  listUnder(store, category_ids)
  opened.add(store)
  profiles.set(store, { about_us: '', mer_xiangce: [], is_zhuangxiu: 0, category_ids })
  merchants.push(store)
  user.mer_id = mer_id
  // The lowest level, by which the app shows its owner the way to it.
  user.is_msvip ||= 1
  return store
}

/** A first application, by which the user gets a store. */
export function applyForStore(
  world: World,
  person: Person,
  { mer_name = '', merchant_category_ids = '', images = [], phone = '' }: Partial<KeptApplication>,
) {
  const { user } = person
  demand(mer_name && merchant_category_ids, '请完善申请资料')
  demand(phone === user.phone, '请使用登录手机号申请')
  demand(!user.mer_id, '手机号已存在，不可申请')
  const { mer_id } = openStore(world, person, { mer_name, category_ids: merchant_category_ids })
  user.svip_type ||= 1
  world.applications.unshift({
    mer_intention_id: world.nextId(),
    uid: user.uid,
    mer_id,
    status: WAITS,
    fail_msg: '',
    mer_name,
    merchant_category_ids,
    images,
    phone,
    create_time: timeText(world.now()),
  })
  return mer_id
}

/** Whoever has paid for a membership has passed, with all that he has applied for. */
export function approveApplications(world: World, { user: { uid, phone } }: Person, store: Merchant, id?: number) {
  const { mer_id, mer_name } = store
  for (const application of world.applications) {
    const isForStore = !application.mer_id || application.mer_id === mer_id
    if (application.uid !== uid || application.status !== WAITS || !isForStore) continue
    Object.assign(application, { status: APPROVED, mer_id })
  }
  if (world.applications.some((application) => application.uid === uid && application.mer_id === mer_id)) return
  world.applications.unshift({
    mer_intention_id: id ?? world.nextId(),
    mer_name,
    uid,
    mer_id,
    phone,
    status: APPROVED,
    fail_msg: '',
    merchant_category_ids: profileOf(store).category_ids!,
    images: [],
    create_time: timeText(world.now()),
  })
}

export interface StoreProfile extends Required<Profile> {
  mer_name: string
  mer_avatar: string
  mini_banner: string
  video1: string
  chengli_time: string
  mer_info: string
}

/** Takes a profile. Texts and files that it leaves out stay as they were. */
export function keepProfile(store: Merchant, profile: Partial<StoreProfile>) {
  const { mer_name, mer_avatar, category_ids = '', mer_xiangce = [], about_us } = profile
  demand(mer_name && mer_avatar && category_ids, '请完善店铺资料')
  const plain = pick({ ...store, ...profile } as StoreProfile, 'mini_banner', 'video1', 'chengli_time', 'mer_info')
  Object.assign(store, { mer_name, mer_avatar, ...plain })
  listUnder(store, category_ids)
  profiles.set(store, {
    mer_xiangce,
    category_ids,
    is_zhuangxiu: 1,
    about_us: about_us ?? profiles.get(store)?.about_us,
  })
}
