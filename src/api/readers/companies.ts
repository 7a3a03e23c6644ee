import type { AboutCompany, CompanyDetail, CompanyRecords } from '../records/company'
import { fill, type Empty } from './fill'

// What a company's pages hold where the server says nothing.

const company: Empty<CompanyDetail> = {
  mer_name: '',
  thumb_mer_name: '',
  mer_avatar: '',
  mer_info: '',
  mer_address: '',
  service_phone: '',
  msvip_image: '',
  type_id: 0,
  service_score: 0,
  care: false,
  care_count: 0,
  latitude: '',
  longitude: '',
  video1: '',
  video_first_image1: '',
  video2: '',
  video_first_image2: '',
  mer_take_time: [],
  mer_xiangce: [],
  mer_xiangce2: [],
  all_recommend2: [{ product_type: 0, image: '', store_name: '', price: '', sys_labels: [] }],
}
const about: Empty<AboutCompany> = {
  about_us: '',
  members: [{ avatar: '', nickname: '', province: '', phone: '', user: { nickname: '', account: '' } }],
  lichengs: [{ image: '', title: '', title2: '', start_time: '', end_time: '' }],
  shixiangs: [{ video_first_url: '', title: '', title2: '', video: '' }],
}
const records: Empty<CompanyRecords> = {
  dangan: [{ name: '', value: '' }],
  brands: { list: [{ pic: '' }] },
  mer_data_show: 0,
  jy_data: { phone_num: 0, visit_user_num: 0, order_num: 0, visit_num: 0 },
}

export const readCompany = (record: CompanyDetail) => fill(record, company)
export const readAbout = (record: AboutCompany) => fill(record, about)
export const readRecords = (record: CompanyRecords) => fill(record, records)
