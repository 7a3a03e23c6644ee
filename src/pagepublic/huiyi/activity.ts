/*
 * Turns a press on a button of a fair's page into its effect: a page of text, tickets, booths,
 * seats, an album, a mini program or just a message. Control enters through press, which checks
 * the login, looks up the button's type in ACTIONS and hands the activity and the button to the
 * entry found. A type without an entry falls back to the link that the button carries. No state is
 * kept between presses; what an action needs comes from the fair, and spread_uid travels on to the
 * ticket pages.
 */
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
} from '@/components/fair/fair'
import { $showToast } from '@/platform/messages'
import { isWebAddress, openLink } from '@/platform/pages/links'
import { open } from '@/platform/pages/stack'
import { vendors } from '@/platform/vendors'
import { $checkLogin } from '@/services/request'

export interface Activity {
  fair: Fair
  topics: ReviewTopic[]
  spread_uid: string
}

/**
 * The place is found with indexOf, which compares by identity, so a button must be the very object
 * from button_list; a copy would give -1. The park text belongs to no button and goes without a
 * place.
 */
const openText = ({ fair }: Activity, type: string, place?: number) =>
  open('/pagepublic/huiyi/subPage/richText', { id: fair.product_id, type, place })
export const openPark = (activity: Activity) => openText(activity, 'tc')

/**
 * Looked for inside svg_id, not compared with the whole of it, so 'xmenpiao' admits visitors too.
 */
const PASS = 'menpiao'

/** The latest of the tickets that admit visitors. */
export const visitorTicket = ({ new_menpiao_sku }: Pick<Fair, 'new_menpiao_sku'>) =>
  new_menpiao_sku.findLast(({ svg_id }) => svg_id.includes(PASS))?.list[0]?.unique ?? ''

function registerVisitor({ fair, spread_uid }: Activity) {
  // Comes first, so that a closed fair never reaches the ticket form.
  if (!isOpen(fair)) return openClosedRegistration(fair)
  const { product_id: id, mer_id } = fair
  const unique = visitorTicket(fair)
  return open('/pagepublic/huiyi/subPage/menpiaoBuy', { id, mer_id, spread_uid, unique, svg_id: PASS })
}

function chooseAmong({ fair, spread_uid }: Activity, category: string) {
  // For this type of button the url holds a category, not an address. It is text, hence String()
  // around fenlei_id: 12 would never equal '12'.
  const kinds = fair.new_menpiao_sku.filter(({ fenlei_id }) => String(fenlei_id) === category)
  const hasPass = kinds.some(({ svg_id }) => svg_id.includes(PASS))
  return chooseTicket(fair, spread_uid, category, hasPass)
}

function signIn({ fair }: Activity) {
  if (fair.is_join !== 1) return $showToast(`您还没有参加该${isConference(fair) ? '会议' : '展会'}哦~`)
  return open('/pagepublic/huiyi/subPage/signIn', { id: fair.product_id, sys_labels: fair.product.sys_labels })
}

function openMiniProgram({ fair }: Activity) {
  const { wechat } = vendors()
  // Serves both ways of failing: no WeChat on this device, and a call to it that is rejected.
  const fail = () => $showToast('无法打开小程序')
  return wechat ? wechat.openMiniProgram(`pages/zhanhui/zhInfo/zhInfo?id=${fair.product_id}`).catch(fail) : fail()
}

/** The page reads the button's title and text by its place. */
const openButtonText = (activity: Activity, button: LayoutButton) =>
  openText(activity, button.type, activity.fair.page_arr?.button_list.indexOf(button))

/** What a button does, by the type that the server gives it. */
const ACTIONS: Record<string, (activity: Activity, button: LayoutButton) => unknown> = {
  gk: openButtonText,
  lc: openButtonText,
  richText: openButtonText,
  park: openPark,
  bm: registerVisitor,
  multipleBuy: (activity, { url = '' }) => chooseAmong(activity, url),
  buyBooth: ({ fair }) => chooseBooth(fair),
  chmd: ({ fair }) => openExhibitors(fair, 'all'),
  zwcx: ({ fair }) => openSeats(fair),
  qd: signIn,
  xczb: openMiniProgram,
  yxc: ({ fair }) => openAlbum(fair),
  cj: ({ fair }) => open('/pagepublic/lotteryApply/index', { id: fair.choujiang_id }),
  exhibitorSearch: ({ fair }) => open('/pagepublic/exhibition/exhibitorSearch/index', { id: fair.product_id }),
  exhibitsList: ({ fair }) => open('/pagepublic/exhibition/companyGoodsList/index', { id: fair.product_id }),
  conferenceList: ({ fair }) => open('/pagepublic/huiyi/subPage/conferenceList', { id: fair.product_id }),
  // Where isWebAddress says no, the press ends without opening a page.
  webview: (_activity, { title, url = '' }) =>
    isWebAddress(url) ? open('/pages/webview/index', { title, url }) : undefined,
}

/**
 * The login is checked before the lookup, so buttons that are mere links need a signed-in user as
 * well. Of two links appurl wins, and url counts only if appurl is missing or blank.
 */
export function press(activity: Activity, button: LayoutButton) {
  if (!$checkLogin()) return
  const action = ACTIONS[button.type]
  if (action) return action(activity, button)
  const path = button.appurl || button.url
  return path && openLink(path, { from: 'server' })
}
