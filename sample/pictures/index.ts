/*
 * Connects picture addresses with the functions that draw them, in both directions. The small
 * functions at the end build addresses from numbers and texts; drawPicture takes such an address
 * apart again and calls the drawer registered for its group. Texts travel in the query, so a
 * parameter name has to be the same where the address is built and where the drawer reads it. A
 * new numbered group needs an entry in the map and usually a function that builds its address.
 */
import { drawAdSlot } from './adSlots'
import { drawBanner, drawPopup, drawPoster } from './adverts'
import { drawArticle } from './articles'
import { drawAvatar } from './avatar'
import { drawBadge } from './badge'
import { drawCategory } from './category'
import { drawFair } from './halls'
import { drawHelp } from './help'
import { drawLogo } from './logo'
import { drawCover, drawLeaf } from './magazine'
import { drawHighlight } from './magazine/highlights'
import { drawCarrier, drawLicence, drawParcel, drawReceipt } from './papers'
import { drawChip, drawPost } from './posts'
import { drawDrawPoster, drawPrize } from './prizes'
import { drawProduct, type ProductKind } from './products'
import { drawStore } from './stores'
import { drawWaybill } from './waybill'

export type { ProductKind }

const BADGE = '/pictures/badge.svg'

/**
 * Keys must be plain lower-case letters, since the pattern in drawPicture lets nothing else
 * through. Drawers listed by bare name receive the whole query too and may read it themselves. The
 * wrapped ones get their texts picked out, with an empty string for a missing one, except the
 * banner, which gets null.
 */
const drawers = new Map<string, (number: number, query: URLSearchParams) => string>([
  ['avatar', drawAvatar],
  ['logo', (number, query) => drawLogo(number, query.get('text') ?? '')],
  ['store', drawStore],
  ['licence', drawLicence],
  ['banner', (number, query) => drawBanner(number, query.get('title'), query.get('sub'))],
  ['poster', drawPoster],
  ['popup', drawPopup],
  ['category', drawCategory],
  ['slot', drawAdSlot],
  ['fair', drawFair],
  ['help', drawHelp],
  ['article', drawArticle],
  ['carrier', drawCarrier],
  ['prize', drawPrize],
  ['draw', drawDrawPoster],
  ['waybill', (number, query) => drawWaybill(number, query.get('text') ?? '')],
  ['post', drawPost],
  ['cover', (number, query) => drawCover(number, query.get('month') ?? '', query.get('lines')?.split('|') ?? [])],
  ['leaf', (number, query) => drawLeaf(number, query.get('page') ?? '', query.get('title') ?? '')],
  ['highlight', drawHighlight],
  ['chip', (number, query) => drawChip(number, query.get('text') ?? '')],
])

/**
 * Draws the picture that an address under /pictures/ names; undefined when there is none.
 * Numbers count from 1, and past a group's last picture it begins again.
 */
export function drawPicture(path: string, query = new URLSearchParams()): string | undefined {
  // These three addresses carry no number and would fail the pattern below, so they are compared
  // first.
  if (path === parcelPicture) return drawParcel()
  if (path === receiptPicture) return drawReceipt()
  if (path === BADGE) return drawBadge(query.get('text') ?? '')
  // Splits /pictures/product/mould/2.svg into product, mould and 2; the middle part may be
  // missing. Numbers have one to nine digits and no leading zero, so 0 and 01 don't match. Without
  // a match the empty array leaves group and digits empty and kind undefined, and the lookup at
  // the end then gives undefined.
  const [, group = '', kind, digits = ''] =
    path.match(/^\/pictures\/([a-z]+)(?:\/([a-z-]+))?\/([1-9]\d{0,8})\.svg$/) ?? []
  // Only products have a kind. Another group with a middle part gives undefined instead of quietly
  // ignoring it.
  if (kind) return group === 'product' ? drawProduct(kind, +digits) : undefined
  return drawers.get(group)?.(+digits, query)
}

/**
 * Takes the group first and returns the function for its numbers. The group may contain a slash,
 * which is how products add their kind.
 */
const numbered = (group: string) => (number: number) => `/pictures/${group}/${number}.svg`

const withTexts = (address: string, texts: Record<string, string | undefined>) => {
  // Drops only undefined, so an empty text still appears in the address, and so does sight 0 as
  // "0". If nothing is left, the address gets no question mark. URLSearchParams encodes signs such
  // as & that would otherwise split a text.
  const given = Object.entries(texts).filter((text): text is [string, string] => text[1] !== undefined)
  return given.length ? `${address}?${new URLSearchParams(given)}` : address
}

/** Pictures 1 to 5 show one product, 6 to 9 others of its kind; from 10 on all nine return in the next colour. */
export const productPicture = (kind: ProductKind, number: number) => numbered(`product/${kind}`)(number)
export const avatarPicture = numbered('avatar')
/**
 * Tested anywhere in the name by facePicture, which wants an even number on a match and an odd one
 * otherwise. When the parity is wrong it adds 1001, an odd amount that flips it: a matching name
 * with number 3 gets avatar 1004.
 */
const WOMAN = /[芳娜敏静丽艳娟兰霞桐燕萍珍梅婷姐]|女士|周周|Amy/
/** A face that goes with the name; the even ones are women's. */
export const facePicture = (number: number, name: string) =>
  avatarPicture(WOMAN.test(name) === (number % 2 === 0) ? number : number + 1001)
export const logoPicture = (number: number, text?: string) => withTexts(numbered('logo')(number), { text })
/** Sights of a company: 0 a shop floor, 1 offices, 2 the works, 3 the reception, 4 a warehouse. */
export const storePicture = (number: number, sight?: number) =>
  withTexts(numbered('store')(number), { sight: sight?.toString() })
export const licencePicture = numbered('licence')
export const bannerPicture = (number: number, title?: string, sub?: string) =>
  withTexts(numbered('banner')(number), { title, sub })
export const posterPicture = numbered('poster')
export const popupPicture = numbered('popup')
export const categoryPicture = numbered('category')
export const slotPicture = numbered('slot')
export const fairPicture = numbered('fair')
export const helpPicture = numbered('help')
export const articlePicture = numbered('article')
/** Of the lotteries: see `prizes.ts`. */
export const prizePicture = numbered('prize')
export const drawPosterPicture = numbered('draw')
export const parcelPicture = '/pictures/parcel.svg'
export const receiptPicture = '/pictures/receipt.svg'
export const badgePicture = (text: string) => withTexts(BADGE, { text })
export const carrierPicture = numbered('carrier')
export const waybillPicture = (number: number, text?: string) => withTexts(numbered('waybill')(number), { text })
export const postPicture = numbered('post')
export const chipPicture = (number: number, text: string) => withTexts(numbered('chip')(number), { text })
/**
 * The lines travel as one text joined by |, and the map above splits them there again, so a line
 * can't contain that sign itself.
 */
export const coverPicture = (number: number, month: string, lines: string[]) =>
  withTexts(numbered('cover')(number), { month, lines: lines.join('|') })
export const leafPicture = (number: number, page: number, title: string) =>
  withTexts(numbered('leaf')(number), { page: String(page), title })
/** Of a fair; the same one is stored in several sizes. */
export const highlightPicture = (number: number, size?: 'thumb' | 'middle') =>
  withTexts(numbered('highlight')(number), { size })

/** A short film of a machine for everything that has a video. */
export const sampleVideo = '/uploads/videos/machine.mp4'
