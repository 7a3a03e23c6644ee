import type { PurchaseDetail, PurchaseOffer, PurchaseRow } from '../records/purchase'
import { fill, type Empty } from './fill'

// What purchase requests hold where the server says nothing.

const row: Empty<PurchaseRow> = {
  uid: 0,
  status: 1,
  image: [],
  title: '',
  cate_name: '',
  qiugou_num: '',
  content: '',
  phone: '',
  is_jiesuo: 0,
  qiugou_status2: 0,
  count_phone: 0,
  count_phone2: 0,
}
const detail: Empty<PurchaseDetail> = {
  ...row,
  category_id: '',
  company: '',
  address: '',
  linker: '',
  area_no: '',
  email: '',
  end_time: '',
  video_link: '',
  create_time: '',
  is_fans: 0,
  count_shoucang: 0,
  need_points: 0,
  unlockInfo: [{ is_shoucang: 0 }],
}
const offer: Empty<PurchaseOffer> = {
  title_o: '',
  images: [],
  title: '',
  sales: 0,
  content: [],
  button_desc: '',
  app_button_url: '',
}

export const readPurchase = (record: PurchaseRow) => fill(record, row)
export const readPurchaseDetail = (record: PurchaseDetail): PurchaseDetail => ({
  ...fill(record, detail),
  userInfo: record.userInfo && fill(record.userInfo, { uid: 0, avatar: '', nickname: '' }),
})
export const readPurchaseOffer = (record: PurchaseOffer) => fill(record, offer)
