/*
 * Completes purchase requests, both as rows of a list and in full, together with the totals and
 * the offer shown around them. `detail` spreads `row`, so a fallback changed in `row` changes for
 * both. `readTotals` touches only the figures beside the rows and leaves `list` and `count` to
 * whoever reads them.
 */
import type { PurchaseDetail, PurchaseList, PurchaseOffer, PurchaseRow } from '../records/purchase'
import { fill, optional, type Empty } from './fill'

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
/**
 * `userInfo` is optional and has to be checked before use, while `unlockInfo` is a list whose rows
 * are completed one by one.
 */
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
  userInfo: optional({ uid: 0, avatar: '', nickname: '' }),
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
export const readPurchaseDetail = (record: PurchaseDetail) => fill(record, detail)
/** What a list tells beside its rows. */
export const readTotals = (found: PurchaseList): PurchaseList => ({
  ...found,
  ...fill<Omit<PurchaseList, 'list' | 'count'>>(found, { point: optional(0), myqiugoucount: optional(0) }),
})
export const readPurchaseOffer = (record: PurchaseOffer) => fill(record, offer)
