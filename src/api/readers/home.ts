/*
 * Reads the blocks of the home tab, its activity and invitation rows, the notices and the red
 * envelope through patterns given to fill. Larger patterns are built from smaller ones, so a
 * change to one of those reaches every reader that includes it. Lists come out as lists even if
 * nothing was sent, while optional fields stay undefined.
 */
import type {
  Activity,
  FairNotice,
  HomeBlocks,
  Invitation,
  NoticeData,
  PostNotice,
  PurchaseNotice,
  QuoteNotice,
  RedEnvelope,
} from '../records/home'
import { fill, optional, type Empty } from './fill'

// What the home tab and the notices over it find where the server says nothing.

const pictures = { list: [{ image: '' }] } satisfies Empty<HomeBlocks['group']>
/**
 * A block that is missing altogether is read as { list: [] }, so a page can loop over it without
 * asking first.
 */
const blocks: Empty<HomeBlocks> = {
  cateinfo: { list: [{ image: '', name: '', url: '#', url_type: 1 }] },
  group: pictures,
  seckill: pictures,
  spec_sub: pictures,
}
const activity: Empty<Activity> = { avatar: '', account: '', message: '' }
const invitation: Empty<Invitation> = { czs_avatar: '', czs_name: '' }
const news: Empty<FairNotice> = { ...invitation, czs_type: 0, zhanhui_name: '', company_name: '', is_platform: 0 }

/**
 * The name qiugou_time ends in "time", so a ten-digit timestamp is written out as text and a zero
 * becomes ''. The number in qiugou_num is merely turned into text.
 */
const purchase: Empty<PurchaseNotice> = {
  avatar: '',
  linker: '',
  phone: '',
  company: '',
  image: '',
  title: '',
  qiugou_num: '',
  content: '',
  qiugou_time: '',
}
const post: Empty<PostNotice> = {
  avatar: '',
  nickname: '',
  account: '',
  mer_name: '',
  image: '',
  title_o: '',
  title: '',
  cate_name: '',
  price: '',
  content: '',
  count_reply: 0,
  visit2: 0,
  create_time: '',
}
const quote: Empty<QuoteNotice> = {
  cate_name: '',
  is_yijia: 0,
  m_svip_price: '',
  price: '',
  thumb_image: '',
  mer_phone: '',
  baojia_data: optional({ avatar: '', account: '', baojia_time: '' }),
}
/**
 * As optional(0), a flag that is null or missing becomes undefined, while a sent 0 stays 0 and "1"
 * becomes 1. Code that uses them can tell "not said" from "no".
 */
const notices: Empty<NoticeData> = {
  is_ruzhu: optional(0),
  is_tongzhi: optional(0),
  merchant_list: [{ mer_avatar: '', mer_name: '', ruzhu_time: '' }],
  qiugou_list: [purchase],
  community_list: [post],
  product_list: [quote],
}
/**
 * A start or end sent as 0 counts as there and is read as ''; only null or a missing field gives
 * undefined.
 */
const envelope: Empty<RedEnvelope> = {
  hongbao: optional(''),
  hongbao_start_time: optional(''),
  hongbao_end_time: optional(''),
}

export const readBlocks = (record: HomeBlocks) => fill(record, blocks)
export const readHomeActivity = (row: Activity) => fill(row, activity)
export const readStandInvitation = (row: Invitation) => fill(row, invitation)
export const readFairNotice = (row: FairNotice) => fill(row, news)
export const readNotices = (record: NoticeData) => fill(record, notices)
export const readEnvelope = (record: RedEnvelope) => fill(record, envelope)
