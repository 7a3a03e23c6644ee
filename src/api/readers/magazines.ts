/*
 * Reads magazine issues with their pages, subscriptions with their parcels, and photo albums. The
 * readers at the end pair each kind of record with its pattern. Missing covers get a placeholder
 * picture, missing counts 0 and missing lists []. Fields whose names end in "time" or "date" and
 * begin as '' are read as times.
 */
import type { Album, AlbumPage, OwnHighlight } from '../records/highlight'
import type { Issue, IssuePageContent, IssuePages, MagazineParcel, SubscriptionRecord } from '../records/magazine'
import { fill, type Empty } from './fill'

// What issues, subscriptions and albums hold where the server says nothing.

const issue: Empty<Issue> = {
  zz_name: '',
  cover1: '/static/missing.svg',
  is_free: 0,
  is_dy: 0,
  fbzq: '',
  publisher: '',
  fb_date: '',
  zz_url: '',
  use_point: 0,
  dy_count: 0,
  view_count: 0,
  tc_attr: [{ name: '', point: 0, num: 0 }],
}
/**
 * A heading without a page number leads to page 1; one sent as "12" becomes 12.
 */
const pages: Empty<IssuePages> = {
  page_list: [{ cover: '/static/missing.svg' }],
  page_list2: [{ title: '', children: [{ title: '', page: 1 }] }],
}
const content: Empty<IssuePageContent> = {
  images: [{ url: '/static/missing.svg' }],
  video_link: '',
  title: '',
  content: '',
  products: [{ product_type: 0, image: '/static/missing.svg', store_name: '' }],
}
/**
 * A pay_time of '0000-00-00 00:00:00' becomes ''. The name start_month ends in neither "time" nor
 * "date", so a value like 202405 only becomes the text '202405'.
 */
const subscription: Empty<SubscriptionRecord> = {
  zz_arr: [{ cover1: '/static/missing.svg', zz_name: '', fb_date: '' }],
  tc_order_sn: '',
  tc_name: '',
  tc_type_name: '',
  start_month: '',
  tc_num: 0,
  res_num: 0,
  pay_time: '',
  point: 0,
  nickname: '',
  mobile: '',
  address: '',
  email: '',
}
/**
 * The placeholder stands in for null or a missing field only. An avatar or image sent as '' is a
 * text already and stays ''.
 */
const album: Empty<Album> = {
  zhanhui_name: '',
  start_date: '',
  avatar: '/static/missing.svg',
  image: '/static/missing.svg',
  care_count: 0,
  video_count: 0,
  image_count: 0,
  visit_count: 0,
  star_count: 0,
  download_count: 0,
  share_count: 0,
}
/**
 * Sizes sent as text become numbers, width "800" giving 800, so that they can be calculated with.
 * Where they are missing they are 0, which anything that divides by them has to expect.
 */
const albumPage: Empty<AlbumPage> = {
  list: [
    {
      type: 1,
      thumb_image: '',
      middle_image: '',
      image: '',
      size: 0,
      width: 0,
      height: 0,
      video: '',
      is_star: 0,
      star_count: 0,
    },
  ],
  count: 0,
  hxlx: [{ name: '', type: '' }],
}
/**
 * No placeholder picture here: a missing image or video is '', which can be tested as false.
 */
const own: Empty<OwnHighlight> = {
  size: 0,
  image: '',
  thumb_image: '',
  video: '',
  video_first_url: '',
  width: 0,
  height: 0,
}

export const readIssueDetail = (record: Issue) => fill(record, issue)
export const readIssuePages = (record: IssuePages) => fill(record, pages)
export const readPageContent = (record: IssuePageContent) => fill(record, content)
export const readSubscription = (record: SubscriptionRecord) => fill(record, subscription)
export const readParcel = (row: MagazineParcel) => fill(row, { delivery_company: '', delivery_sn: '' })
/**
 * The name "time" alone counts as a time as well, so a timestamp is written out here too.
 */
export const readTrack = (row: { status: string; time: string }) => fill(row, { status: '', time: '' })
export const readAlbum = (row: Album) => fill(row, album)
export const readAlbumPage = (record: AlbumPage) => fill(record, albumPage)
export const readOwnHighlight = (row: OwnHighlight) => fill(row, own)
