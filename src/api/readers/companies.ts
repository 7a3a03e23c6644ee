/*
 * Fills the gaps in what is shown of a company: its row in a list, its main page, its story, its
 * records and its sellers. Rows and main page share the fields in merchant. Flags and counts have
 * numbers as a rule, texts are blank, and lists take their one row as a pattern.
 */
import type { AboutCompany, CompanyDetail, CompanyRecords, MerchantCategory, MerchantRow } from '../records/company'
import type { SalesStore } from '../records/product'
import { fill, optional, type Empty } from './fill'
import { ranked } from './products'

// What a company's pages hold where the server says nothing.

const merchant = {
  mer_name: '',
  mer_avatar: '',
  mer_info: '',
  msvip_image: '',
  chengli_time: '',
  mini_banner: '',
  video1: '',
}
/**
 * Here category_name and type_name are plain text, but in CompanyDetail they are records that hold
 * the text under the same name. Code that takes both kinds must not mix them up.
 */
const row: Empty<MerchantRow> = {
  ...merchant,
  visit_num: 0,
  category_name: '',
  is_care: 0,
  product_count: 0,
  recommend: [ranked],
  type_name: '',
  region_city: '',
  mer_phone: '',
}
/**
 * The optional fields at the end stay absent when the server leaves them out, so a page can tell
 * that from a blank text or a 0. Here care is a boolean, where a row has the number is_care.
 */
const company: Empty<CompanyDetail> = {
  ...merchant,
  mer_address: '',
  service_phone: '',
  type_id: 0,
  service_score: 0,
  care_count: 0,
  thumb_mer_name: '',
  care: false,
  latitude: '',
  longitude: '',
  video_first_image1: '',
  video2: '',
  video_first_image2: '',
  mer_take_time: [],
  mer_xiangce: [],
  mer_xiangce2: [],
  all_recommend2: [
    { product_type: 0, image: '', store_name: '', store_info: '', price: '', is_yijia: 0, sys_labels: [''] },
  ],
  category_name: optional({ category_name: '' }),
  type_name: optional({ type_name: '' }),
  about_us: optional(''),
  category_ids: optional(''),
  category_names: optional(''),
  is_zhuangxiu: optional(0),
  is_product: optional(0),
}
const about: Empty<AboutCompany> = {
  about_us: '',
  members: [{ avatar: '', nickname: '', province: '', phone: '', user: { nickname: '', account: '' } }],
  lichengs: [{ image: '', title: '', title2: '', start_time: '', end_time: '' }],
  shixiangs: [{ video_first_url: '', title: '', title2: '', video: '' }],
}
/**
 * Nested records are filled too: without jy_data its four counts read as 0.
 */
const records: Empty<CompanyRecords> = {
  dangan: [{ name: '', value: '' }],
  brands: { list: [{ pic: '' }] },
  mer_data_show: 0,
  jy_data: { phone_num: 0, visit_user_num: 0, order_num: 0, visit_num: 0 },
}

const category: Empty<MerchantCategory> = { category_name: '', merchant_count: 0 }
const seller: Empty<SalesStore> = { mer_name: '', mer_avatar: '', type_id: 0, phone: '', phone_num: 0, browse: 0 }

export const readMerchant = (record: MerchantRow) => fill(record, row)
export const readMerchantCategory = (record: MerchantCategory) => fill(record, category)
export const readSeller = (record: SalesStore) => fill(record, seller)
export const readCompany = (record: CompanyDetail) => fill(record, company)
export const readAbout = (record: AboutCompany) => fill(record, about)
export const readRecords = (record: CompanyRecords) => fill(record, records)
