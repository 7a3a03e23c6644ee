/*
 * Derives a monthly magazine from the clock and sells it for points. Issues are not stored:
 * createIssues builds them anew from world.now() at each call, and an issue is found again by its
 * number or its month. What is kept are the subscriptions in world.subscriptions; subscribe writes
 * them, and reading rights, records and parcels follow from the months that each one lists. The
 * pages of an issue come from leavesOf, whose order gives the page numbers to the table of
 * contents, to the content of a single page and to the web page alike.
 */
import type {
  Issue,
  IssuePackage,
  IssuePageContent,
  IssuePages,
  SubscriptionRecord,
  SubscriptionRequest,
} from '../../src/api/records/magazine'
import type { MagazineRow } from '../../src/api/records/post'
import { articlePicture, coverPicture, leafPicture, productPicture, sampleVideo } from '../pictures'
import type { World } from '.'
import { toHtml } from './articles'
import { themes, type Story } from './magazineStories'
import { carriers } from './parcels'
import type { Person } from './people'
import { demand } from './refusal'
import { pick } from './rows'
import { dateText, DAY, HOUR, timeOf, timeText } from './time'
import { movePoints } from './wallet'

/**
 * Counts the present month too. A month that falls out of these 26 is refused by issueCalled and
 * no longer appears in a subscription's zz_arr, though its months still name it.
 */
const ISSUES = 26
const OFFER = 1
const SINGLE = '本期'
/**
 * The first entry has to stay the single issue, since issueDetail quotes its points as the price
 * of one. num is the number of months that a subscription gets.
 */
const packages: IssuePackage[] = [
  { name: SINGLE, point: 60, num: 1 },
  { name: '半年刊', point: 320, num: 6 },
  { name: '全年刊', point: 580, num: 12 },
]

/** An issue with its month, such as "2026-03". */
interface KeptIssue extends Omit<MagazineRow, 'is_dy'> {
  date: string
  isFree: boolean
  stories: Story[]
}

/** "2026-03", so many months after another. */
const monthAfter = (month: string, count: number) =>
  new Date(Date.UTC(Number(month.slice(0, 4)), Number(month.slice(5)) - 1 + count)).toISOString().slice(0, 7)
const monthOf = (time: number) => dateText(time).slice(0, 7)

/** One a month, the latest first. */
export const createIssues = (now: number) =>
  Array.from({ length: ISSUES }, (_, place): KeptIssue => {
    // Month numbers below zero roll back into the year before: three months back from "2026-03" is
    // month index -1, which gives "2025-12".
    const date = monthAfter(monthOf(now), -place)
    const [year, number] = date.split('-').map(Number) as [number, number]
    // The numbers run on over the year's end: "2025-12" is 75 * 12 + 12 = 912 and "2026-01" is
    // 913. Stories, cover and view count hang on this number and not on the place in the list, so
    // an issue keeps them as the months pass.
    const zz_id = (year - 1950) * 12 + number
    const stories = themes[zz_id % themes.length]!
    const titles = stories.map(({ title }) => title)
    // zz_id % 6 depends on the month alone, so the June and December issues are free, but not
    // while they are the latest.
    return {
      zz_id,
      zz_name: `塑业月刊 ${year}年${number}月刊`,
      cover1: coverPicture(zz_id, date.replace('-', '.'), titles),
      jcyl: titles.join('；'),
      view_count: 1360 + ((zz_id * 4813) % 21_000),
      mer_id: 226,
      date,
      isFree: place > 0 && zz_id % 6 === 0,
      stories,
    }
  })

/**
 * A missing id becomes NaN, which equals no number, so it is refused just like an unknown one.
 */
export function issueCalled(world: World, id: string | number | undefined) {
  const issue = createIssues(world.now()).find(({ zz_id }) => zz_id === Number(id))
  demand(issue, '该期杂志不存在或已下架')
  return issue
}

export interface Subscription extends Omit<SubscriptionRecord, 'zz_arr' | 'res_num'> {
  uid: number
  /** The months whose issues it covers. */
  months: string[]
}

/**
 * The start month counts as the first: six months from "2026-11" end with "2027-04".
 */
const monthsFrom = (start: string, count: number) =>
  Array.from({ length: count }, (_, place) => monthAfter(start, place))

export const subscriptionsOf = ({ subscriptions }: World, { user }: Person) =>
  subscriptions.filter(({ uid }) => uid === user.uid)

/** 1 where the user may read an issue. */
export const mayRead = (world: World, { isFree, date }: KeptIssue, person?: Person) =>
  Number(isFree || (person && subscriptionsOf(world, person).some(({ months }) => months.includes(date))) || false)

/** What it costs and covers the offer decides, whatever the request says. */
export function subscribe(world: World, person: Person, request: SubscriptionRequest) {
  // Every check comes before the order number is drawn and the points are moved, so a request
  // refused here changes nothing. The issue must exist for the longer packages too, though only
  // the single one takes its month from it.
  const issue = issueCalled(world, request.zz_id)
  const chosen = packages.find(({ name }) => name === request.tc_type_name)
  demand(chosen && Number(request.tc_id) === OFFER, '订阅套餐不存在')
  // Two digits for the month are required, as months are compared as texts later on; "2026-3"
  // would match no issue.
  demand(chosen.name === SINGLE || /^\d{4}-(0[1-9]|1[0-2])$/.test(request.start_month), '请选择起订日期')
  demand(request.address?.trim() && request.mobile, '请添加收货地址')
  demand(/.@.+\../.test(request.email ?? ''), '请填写正确邮箱')
  // A balance equal to the price is enough.
  demand(person.user.integral >= chosen.point, '积分不足，请先充值')
  const start_month = chosen.name === SINGLE ? issue.date : request.start_month
  const tc_order_id = world.nextId()
  const pay_time = timeText(world.now())
  movePoints(world, person, -chosen.point, '订阅杂志', `塑业月刊 ${chosen.name}`)
  // Months, number and points are written into the record, so a change to the packages leaves
  // earlier orders as they were sold. The latest order stands first.
  world.subscriptions.unshift({
    tc_order_id,
    start_month,
    pay_time,
    uid: person.user.uid,
    months: monthsFrom(start_month, chosen.num),
    tc_order_sn: `ZZ${pay_time.replace(/\D/g, '')}${tc_order_id}`,
    tc_name: '塑业月刊订阅',
    tc_type_name: chosen.name,
    tc_num: chosen.num,
    point: chosen.point,
    ...pick(request, 'nickname', 'mobile', 'address', 'email'),
  })
}

/**
 * uid and months are taken out here because the rest is sent as it is; another private field of
 * Subscription would have to be taken out as well.
 */
export function subscriptionRecord(world: World, { uid: _, months, ...kept }: Subscription): SubscriptionRecord {
  // createIssues knows no future month, so only issues already out are listed, turned round to put
  // the earliest first.
  const zz_arr = createIssues(world.now())
    .filter(({ date }) => months.includes(date))
    .map(({ zz_id, cover1, zz_name, date }) => ({ zz_id, cover1, zz_name, fb_date: date }))
    .reverse()
  const thisMonth = monthOf(world.now())
  // Six months from "2026-03", seen in "2026-05", leave 3: June, July and August. The present
  // month does not count.
  return { ...kept, zz_arr, res_num: months.filter((month) => month > thisMonth).length }
}

/** The printed issues, each sent on the second day of its month or soon after the order; the latest comes first. */
export function parcelsOf(world: World, { tc_order_id, months, pay_time }: Subscription) {
  const ordered = timeOf(pay_time)
  return months
    .map((month, place) => {
      // For an order paid on 15 March at 12:00, the March issue leaves on 16 March at 08:00 and
      // the April issue on 2 April at 10:20.
      const shipped = Math.max(timeOf(`${month}-02 10:20:00`), ordered + 20 * HOUR)
      // received stays 0 until two days after shipping have passed. The carrier is chosen by the
      // place among all months, before the filter, so it does not change as more parcels leave.
      return {
        shipped,
        received: shipped + 2 * DAY < world.now() ? shipped + 2 * DAY : 0,
        delivery_name: carriers[(tc_order_id + place) % carriers.length]!,
        delivery_id: `YK${month.replace('-', '')}${tc_order_id}`,
      }
    })
    .filter(({ shipped }) => shipped <= world.now())
    .reverse()
}

const PRICES: [name: string, yuan: number][] = [
  ['PP 拉丝', 7420],
  ['PP 薄壁注塑', 7780],
  ['HDPE 中空', 8060],
  ['ABS 通用', 10_350],
  ['PC 中粘', 13_200],
  ['PVC 五型', 5190],
]
function priceTable(number: number) {
  const rows = PRICES.map(([name, yuan], place) => {
    // Runs from -140 to 140 in steps of 10 and depends only on issue and row, so an issue shows
    // the same prices each time. For issue 915 the first row has a remainder of 12, a change of
    // -20 and a price of 7420 - 40 = 7380.
    const change = ((number * 37 + place * 53) % 29) * 10 - 140
    return `<tr><td>${name}</td><td>${yuan + change * 2}</td><td>${change > 0 ? '+' : ''}${change}</td></tr>`
  })
  return `<p>华东市场月均价，单位：元/吨。</p><table><tr><th>品种</th><th>均价</th><th>比上月</th></tr>${rows.join('')}</table><p>价格随库存和运费变动，签单前请以供应商当日报价为准。</p>`
}

const LETTERS = [
  '读者来信：',
  '“我们车间把上一期的参数卡印出来贴在机器上，夜班接班少打了很多电话。”——台州 吹瓶车间',
  '“能不能多讲讲小厂怎么排产？我们只有六台机器，却有四十副模具。”——汕头 玩具厂',
  '编辑回复：',
  '排产的专题已经在准备。欢迎把您的排产表拍下来发给我们，选中的会请老师傅逐行点评。',
]

interface Leaf {
  chapter: string
  title: string
  images: string[]
  content: string
  shown?: Story['shown']
  video?: boolean
}

function leavesOf({ zz_id, zz_name, cover1, stories }: KeptIssue): Leaf[] {
  // The first story gets a chapter of its own, and the second has a video in issues with an odd
  // number. The assertion on first below relies on each theme having at least one story.
  const [first, ...others] = stories.map((story, place): Leaf => ({
    chapter: place ? '车间笔记' : '封面故事',
    title: story.title,
    images: [productPicture(story.shown, 1 + (zz_id % 5)), articlePicture(zz_id * 3 + place)],
    content: toHtml(story.text),
    shown: story.shown,
    video: place === 1 && zz_id % 2 === 1,
  }))
  // The contents leaf is page 1, so the story at place 0 is on page 2. A leaf put in before the
  // stories would shift these numbers.
  const guide = stories.map(({ title }, place) => `<li>${title}（第${place + 2}页）</li>`)
  return [
    { chapter: '卷首', title: zz_name, images: [cover1], content: `<h3>本期导读</h3><ul>${guide.join('')}</ul>` },
    first!,
    ...others,
    { chapter: '行情与服务', title: '原料价格月评', images: [articlePicture(2)], content: priceTable(zz_id) },
    { chapter: '行情与服务', title: '读者信箱', images: [], content: toHtml(LETTERS) },
  ]
}

export function pagesOf(issue: KeptIssue): IssuePages {
  const leaves = leavesOf(issue)
  // A Set keeps the order of first appearance, so chapters are listed as the reader meets them.
  const chapters = [...new Set(leaves.map(({ chapter }) => chapter))]
  return {
    page_list: leaves.map(({ title }, place) => ({
      cover: place ? leafPicture(issue.zz_id + place, place + 1, title) : issue.cover1,
      zz_id: issue.zz_id,
      zz_article_id: place + 1,
    })),
    page_list2: chapters.map((title) => ({
      title,
      children: leaves.flatMap((leaf, place) =>
        leaf.chapter === title ? [{ title: leaf.title, page: place + 1 }] : [],
      ),
    })),
  }
}

export function contentOf({ products }: World, issue: KeptIssue, page: number): IssuePageContent {
  // Pages count from 1, as zz_article_id does in pagesOf; page 0 looks up index -1, finds nothing
  // and is refused.
  const leaf = leavesOf(issue)[page - 1]
  demand(leaf, '该页不存在')
  const { title, content, images, shown, video } = leaf
  // A video takes the place of the pictures. Products are matched by the folder in their picture's
  // path, at most three, and a leaf without shown gets none.
  return {
    title,
    content,
    video_link: video ? sampleVideo : '',
    images: video ? [] : images.map((url) => ({ url })),
    products: products
      .filter(({ image }) => shown && image.includes(`/${shown}/`))
      .slice(0, 3)
      .map((product) => pick(product, 'product_id', 'product_type', 'image', 'store_name')),
  }
}

/**
 * dy_count starts from a figure fixed by the issue's number, 86 + 35 = 121 for issue 915, and
 * grows by one for each subscription that covers its month.
 */
export const issueDetail = (world: World, issue: KeptIssue, origin: string, person?: Person): Issue => ({
  ...pick(issue, 'zz_id', 'zz_name', 'cover1', 'view_count'),
  is_free: Number(issue.isFree),
  use_point: packages[0]!.point,
  fbzq: '每月1日出版',
  dy_count: 86 + (issue.zz_id % 40) + world.subscriptions.filter(({ months }) => months.includes(issue.date)).length,
  publisher: '塑业月刊编辑部',
  fb_date: `${issue.date}-01`,
  is_dy: mayRead(world, issue, person),
  zz_url: `${origin}/static/diy/magazine.html?id=${issue.zz_id}`,
  tc_id: OFFER,
  tc_attr: packages,
})

/** The whole issue as one page for the browser. */
export const issueAsWebPage = (issue: KeptIssue) =>
  `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${issue.zz_name}</title>
<style>body{margin:0;background:#f4f2ec;font:16px/1.85 "PingFang SC","Noto Sans CJK SC",sans-serif;color:#2b3440}
section{max-width:40em;margin:0 auto 12px;padding:28px 22px;background:#fffefb}h2{margin:0 0 14px;font-size:23px;line-height:1.4}h3{margin:1.3em 0 .3em;font-size:17px}
p{margin:.6em 0}img{display:block;width:100%;margin-bottom:18px}table{width:100%;border-collapse:collapse}td,th{padding:8px;border-bottom:1px solid #ddd;text-align:left}</style>${leavesOf(
    issue,
  )
    .map(
      ({ title, images, content }) =>
        `<section>${images[0] ? `<img src="${images[0].replace(/&/g, '&amp;')}" alt="">` : ''}<h2>${title}</h2>${content}</section>`,
    )
    .join('')}</html>`
