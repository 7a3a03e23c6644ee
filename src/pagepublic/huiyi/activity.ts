import type { Fair, LayoutButton, ReviewTopic } from '@/api/records/fair'
import {
  chooseBooth,
  chooseTicket,
  isConference,
  isOpen,
  openAlbum,
  openClosedRegistration,
  openExhibitors,
  openSeats,
  ticketQuery,
} from '@/components/fair/fair'
import { $showToast } from '@/platform/messages'
import { isWebAddress, openLink } from '@/platform/pages/links'
import { open } from '@/platform/pages/stack'
import { vendors } from '@/platform/vendors'
import { $checkLogin } from '@/utils/common'

export interface Activity {
  fair: Fair
  topics: ReviewTopic[]
  spread_uid: string
}

/** What the page with texts gets. */
export interface TextHandOver {
  title: string
  type: string
  content: string
  info?: Fair & { topicList: ReviewTopic[] }
}

/** Opens a page, and hands it what it needs but can't read from its address. */
async function openWith(name: string, data: unknown, ...page: Parameters<typeof open>) {
  const opened = await open(...page)
  opened?.channel.emit(name, data)
}

const openText = ({ fair, topics }: Activity, title: string, type: string, content = '') => {
  const handed: TextHandOver = { title, type, content, info: { ...fair, topicList: topics } }
  return openWith('zhRichText', handed, '/pagepublic/huiyi/subPage/richText')
}
export const openPark = (activity: Activity) => openText(activity, '停车码', 'tc', activity.fair.tc_content)

const PASS = 'menpiao'

/** The latest of the tickets that admit visitors. */
export const visitorTicket = ({ new_menpiao_sku }: Pick<Fair, 'new_menpiao_sku'>) =>
  new_menpiao_sku.findLast(({ svg_id }) => svg_id.includes(PASS))?.list[0]?.unique ?? ''

function registerVisitor({ fair, spread_uid }: Activity) {
  if (!isOpen(fair)) return openClosedRegistration(fair)
  const query = { ...ticketQuery(fair, spread_uid), unique: visitorTicket(fair), svg_id: PASS }
  return openWith('huiyiBuyForm', { data: fair.extend }, '/pagepublic/huiyi/subPage/menpiaoBuy', query)
}

function chooseAmong({ fair, spread_uid }: Activity, category: string) {
  const kinds = fair.new_menpiao_sku.filter(({ fenlei_id }) => String(fenlei_id) === category)
  const hasPass = kinds.some(({ svg_id }) => svg_id.includes(PASS))
  return chooseTicket(fair, spread_uid, kinds, hasPass)
}

function signIn({ fair }: Activity) {
  if (fair.is_join !== 1) return $showToast(`您还没有参加该${isConference(fair) ? '会议' : '展会'}哦~`)
  const { qrcode, zuowei_info, ruzhu_time, product_id: id, zhanhui_name: title } = fair
  const query = { title, sys_labels: fair.product.sys_labels }
  return openWith('zhSignIn', { qrcode, zuowei_info, ruzhu_time, id }, '/pagepublic/huiyi/subPage/signIn', query)
}

function openMiniProgram({ fair }: Activity) {
  const { wechat } = vendors()
  const fail = () => $showToast('无法打开小程序')
  return wechat ? wechat.openMiniProgram(`pages/zhanhui/zhInfo/zhInfo?id=${fair.product_id}`).catch(fail) : fail()
}

/** What a button does, by the type that the server gives it. */
const ACTIONS: Record<string, (activity: Activity, button: LayoutButton) => unknown> = {
  gk: (activity, { title }) => openText(activity, title, 'gk', activity.fair.gaikuang_content),
  lc: (activity, { title }) => openText(activity, title, 'lc', activity.fair.rc_content),
  richText: (activity, { title, richText_content }) => openText(activity, title, 'richText', richText_content),
  park: openPark,
  bm: registerVisitor,
  multipleBuy: (activity, { url = '' }) => chooseAmong(activity, url),
  buyBooth: ({ fair }) => chooseBooth(fair),
  chmd: ({ fair }) => openExhibitors(fair, 'all'),
  zwcx: ({ fair }) => openSeats(fair),
  qd: signIn,
  xczb: openMiniProgram,
  yxc: ({ fair }) => openAlbum(fair),
  cj: ({ fair: { choujiang_id: id, product_id, zhanhui_name: title } }) =>
    open('/pagepublic/lotteryApply/index', { id, product_id, title }),
  exhibitorSearch: ({ fair: { product_id: id, pingmian_image: image } }) =>
    openWith('exhibitorSearchOpenerPage', { image }, '/pagepublic/exhibition/exhibitorSearch/index', { id }),
  exhibitsList: ({ fair }) => open('/pagepublic/exhibition/companyGoodsList/index', { id: fair.product_id }),
  conferenceList: ({ fair }) =>
    openWith('conferenceListOpenerPage', { data: fair.huiyi_list }, '/pagepublic/huiyi/subPage/conferenceList'),
  webview: (_activity, { title, url = '' }) =>
    isWebAddress(url) ? open('/pages/webview/index', { title, url }) : undefined,
}

export function press(activity: Activity, button: LayoutButton) {
  if (!$checkLogin()) return
  const action = ACTIONS[button.type]
  if (action) return action(activity, button)
  const path = button.appurl || button.url
  return path && openLink(path, { from: 'server' })
}
