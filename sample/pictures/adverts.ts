/*
 * Draws three shapes of advertising picture out of SVG strings: wide banners, tall posters and
 * popups. Each drawing takes a number counted from 1, looks up its texts and product in its own
 * table and a light and a dark colour in the shared grounds. It then joins ground, product,
 * lettering and button. Later pieces cover earlier ones, so the order of the strings is the order
 * of the layers.
 */
import { figure, type ProductKind } from './products'
import { stand } from './solid'
import { inTurn, label, measure, picture, round, tone } from './svg'

type Banner = [title: string, sub: string, shown: ProductKind]

const banners: Banner[] = [
  ['注塑机直降专场', '源头工厂直供 整机质保两年', 'injection-machine'],
  ['塑料原料每日报价', 'PP · ABS · PC · PVC 现货直发', 'pp'],
  ['塑料工业博览会', '专业观众 免费领票入场', 'booth'],
  ['精密模具定制', '48 小时快速报价 按图加工', 'mould'],
  ['干燥辅机一站配齐', '供料 干燥 除湿 整线方案', 'dryer'],
  ['色母粒满千减百', '免费打样 颜色任意定制', 'masterbatch'],
  ['机械手以旧换新', '五轴伺服 取件快至 0.9 秒', 'robot'],
  ['周转箱集采特惠', '加厚耐摔 支持印字', 'box'],
  ['包装瓶拼团特惠', '三人成团 立享工厂价', 'bottle'],
  ['薄膜卷材工厂直发', 'PE · PET · PP 规格齐全', 'film'],
  ['管材工程集采', '大单议价 物流送到工地', 'pipe'],
  ['输送线免费设计', '发布采购需求 工厂主动报价', 'conveyor'],
  ['挤出整线交付', '安装调试 培训一步到位', 'extruder'],
  ['轴承配件限时秒杀', '每日十点 准时开抢', 'bearing'],
  ['热流道系统专场', '独立控温 换色更快', 'hot-runner'],
  ['冷水机夏季大促', '低温稳定 省电三成', 'chiller'],
  ['工程塑料零切', '板材棒材 当天发货', 'sheet'],
  ['展位预订早鸟价', '黄金位置 先到先得', 'booth'],
  ['液压元件现货', '全系列库存 当日出库', 'valve'],
  ['螺杆料筒定制', '双合金耐磨 寿命翻倍', 'screw'],
  ['模温机新品上市', '控温精度 ±0.5℃', 'temperature-controller'],
  ['绿色再生专场', '粉碎回收 循环利用', 'crusher'],
  ['瓶坯瓶盖配套', '食品级原料 尺寸齐全', 'cap'],
  ['观展领券中心', '门票与采购券 一次领齐', 'ticket'],
]

/**
 * The order counts: drawPoster and drawPopup reach in by position, and drawPoster gets no further
 * than the first seven pairs.
 */
const grounds: [light: string, dark: string][] = [
  ['#ff8a3c', '#e8431f'],
  ['#3f8cf5', '#1a4cc0'],
  ['#ef5350', '#b81f3a'],
  ['#22b08a', '#0b6e67'],
  ['#5b6ee8', '#3a2f9e'],
  ['#f7b733', '#e2701c'],
  ['#2fa9cf', '#125d93'],
  ['#3a4a75', '#1a2342'],
]

const groundOf = (number: number) => inTurn(grounds, number - 1)

/**
 * x and y are the middle of the top face. The lower ellipse is painted first and the top one last,
 * so the side covers the back of the base and the top closes the drum.
 */
const podium = (x: number, y: number, radius: number, colour: string) =>
  `<ellipse cx="${x}" cy="${y + 22}" rx="${radius}" ry="${round(radius * 0.25)}" fill="${tone(colour, -0.3)}"/>` +
  `<path d="M${x - radius} ${y}v22h${radius * 2}v-22z" fill="url(across ${tone(colour, 0.25)} ${tone(colour, -0.3)})"/>` +
  `<ellipse cx="${x}" cy="${y}" rx="${radius}" ry="${round(radius * 0.25)}" fill="url(across #ffffff ${tone(colour, 0.6)})"/>`

/**
 * Measures are shares of the width and height, so nothing here depends on the banner's size. With
 * 3 patterns against 8 grounds, the same pair of both returns after 24 banners, provided inTurn
 * starts over at the end of a list.
 */
const patterns = [
  (width: number, height: number) =>
    `<circle cx="${width * 0.76}" cy="${height * 0.5}" r="${height * 0.62}" fill="#fff" fill-opacity=".14"/>` +
    `<circle cx="${width * 0.76}" cy="${height * 0.5}" r="${height * 0.42}" fill="#fff" fill-opacity=".16"/>`,
  (width: number, height: number) =>
    `<path d="M${width * 0.52} 0h${width * 0.2}L${width * 0.56} ${height}h-${width * 0.2}zM${width * 0.82} 0h${width * 0.1}L${width * 0.76} ${height}h-${width * 0.1}z" fill="#fff" fill-opacity=".13"/>`,
  (width: number, height: number) =>
    `<path d="M0 ${height * 0.78}Q${width * 0.3} ${height * 0.5} ${width * 0.56} ${height * 0.78}T${width} ${height * 0.5}V${height}H0z" fill="#fff" fill-opacity=".15"/>` +
    `<path d="M${width * 0.5} 0Q${width * 0.62} ${height * 0.5} ${width} ${height * 0.3}V0z" fill="#fff" fill-opacity=".12"/>`,
]

/** White letters with a soft edge below. */
const headline = (text: string, x: number, y: number, size: number, width: number, anchor = '') =>
  label(text, x, y + size * 0.06, size, width, `${anchor} font-weight="700" fill="#000" fill-opacity=".2"`) +
  label(text, x, y, size, width, `${anchor} font-weight="700" fill="url(down #ffffff #fff3dc)"`)

/**
 * x and y are the upper left corner, and the height is twice the letter size. The text goes into
 * the markup as it stands, so it must hold no < or &.
 */
const button = (text: string, x: number, y: number, size: number, ink: string, fill = 'url(down #fffdf5 #ffe2a6)') => {
  // The measure is in letter sizes, and the 1.6 leaves 0.8 free at either end. A text that
  // measures 4 at size 24 gives 5.6 × 24 = 134.4, so 134.
  const width = Math.round((measure(text) + 1.6) * size)
  return (
    `<rect x="${x}" y="${y}" width="${width}" height="${size * 2}" rx="${size}" fill="${fill}"/>` +
    `<text x="${x + width / 2}" y="${round(y + size * 1.36)}" font-size="${size}" font-weight="700" text-anchor="middle" fill="${ink}">${text}</text>`
  )
}

/**
 * A null title or sub falls back to the table's text, but an empty one is kept, since ?? does not
 * replace it. The product follows the number even when both texts are given.
 */
export function drawBanner(number: number, title: string | null, sub: string | null) {
  const [ownTitle, ownSub, shown] = inTurn(banners, number - 1)
  const [light, dark] = groundOf(number)
  // Podium and product share the middle 575, as the product's box starts at 440 and is 270 wide.
  // Moving one means moving the other.
  return picture(
    750,
    300,
    `<path d="M0 0h750v300H0z" fill="url(slant ${light} ${dark})"/>${inTurn(patterns, number)(750, 300)}${podium(575, 236, 155, light)}` +
      stand(figure(shown, number + 1, number % 2 ? 30 : 24, 18), 440, 34, 270, 212) +
      headline(title ?? ownTitle, 40, 112, 56, 390) +
      label(sub ?? ownSub, 42, 164, 27, 380, 'fill="#fff" fill-opacity=".92"') +
      button('立即查看', 40, 200, 24, dark),
  )
}

interface Poster {
  tag: string
  title: [string, string]
  lines: [string, string]
  shown: ProductKind
  action: string
}

const posters: Poster[] = [
  {
    tag: '塑料工业博览会',
    title: ['智造新塑', '链接未来'],
    lines: ['3000 家展商 · 18 万平方米', '专业观众 免费领票'],
    shown: 'booth',
    action: '立即领票',
  },
  {
    tag: '年中采购节',
    title: ['设备直降', '满万减千'],
    lines: ['注塑 挤出 吹塑 全线开抢', '整机质保两年 送货上门'],
    shown: 'injection-machine',
    action: '进入会场',
  },
  {
    tag: '原料超级日',
    title: ['现货特价', '当天发货'],
    lines: ['PP ABS PC PVC 全牌号', '平台质检 先行赔付'],
    shown: 'abs',
    action: '查看报价',
  },
  {
    tag: '模具定制季',
    title: ['精工细作', '一站开模'],
    lines: ['上传图纸 48 小时报价', '百万模次寿命保障'],
    shown: 'mould',
    action: '免费询价',
  },
  {
    tag: '自动化专场',
    title: ['少人车间', '从此开始'],
    lines: ['机械手 输送线 整体方案', '工程师免费上门测量'],
    shown: 'robot',
    action: '预约测量',
  },
  {
    tag: '企业会员',
    title: ['一键开店', '买家上门'],
    lines: ['专属店铺 优先展示', '会员专享采购价'],
    shown: 'box',
    action: '立即开通',
  },
]

export function drawPoster(number: number) {
  const { tag, title, lines, shown, action } = inTurn(posters, number - 1)
  // Steps through the grounds by three, and by one more after each full round of posters. Numbers
  // 1 to 6 give 4, 0, 3, 6, 2 and 5, all different; 7 gives 2, where number 1 had 4. From 1 up the
  // remainder stays between 0 and 6, which the ! relies on.
  const [light, dark] = grounds[(number * 3 + 1 + Math.floor((number - 1) / posters.length)) % 7]!
  const middle = 'text-anchor="middle"'
  // The ground runs from dark to light, so the headlines are white and the two lines under the
  // podium dark. The button is centred by counting each character as one letter size: four give
  // 5.6 × 20 = 112, half the width, so it starts at 263. An action with narrow Latin letters would
  // sit off centre.
  return picture(
    750,
    1334,
    `<path d="M0 0h750v1334H0z" fill="url(down ${tone(dark, -0.15)} ${light}@62 ${tone(light, 0.25)})"/>` +
      '<g fill="#fff"><path d="M375 760L-200 60V-90zM375 760L130-90H-60zM375 760L330-90h150zM375 760L690-90h160zM375 760L950 120V330z" fill-opacity=".07"/>' +
      '<circle cx="375" cy="800" r="330" fill-opacity=".12"/><circle cx="375" cy="800" r="235" fill-opacity=".14"/></g>' +
      '<g fill="#ffd98a"><path d="M92 470l22 12-20 14zM640 520l26-8-8 26zM70 880l26 6-18 18zM668 900l10 24-26-6z"/>' +
      '<circle cx="690" cy="620" r="9"/><circle cx="130" cy="600" r="7"/></g>' +
      `<rect x="215" y="128" width="320" height="58" rx="29" fill="none" stroke="#fff" stroke-width="3"/>${label(tag, 375, 168, 31, 280, `${middle} fill="#fff"`)}` +
      headline(title[0], 375, 308, 118, 640, middle) +
      headline(title[1], 375, 442, 118, 640, middle) +
      podium(375, 968, 290, light) +
      stand(figure(shown, number + 2, 30, 18), 120, 520, 510, 470) +
      label(lines[0], 375, 1112, 36, 640, `${middle} font-weight="700" fill="${tone(dark, -0.35)}"`) +
      label(lines[1], 375, 1162, 30, 640, `${middle} fill="${tone(dark, -0.3)}"`) +
      `<g transform="translate(${375 - (action.length + 1.6) * 20} 1206)">${button(action, 0, 0, 40, '#fff', `url(across ${dark} ${tone(dark, -0.35)})`)}</g>`,
  )
}

/**
 * y is the top edge. The ticket is 42 + 28 + 42 = 112 high, with a half circle of radius 14 cut
 * into either side. Coupons at 432 and 558 therefore leave 14 between them, and the lower one ends
 * at 670, above the popup's button at 698.
 */
const coupon = (y: number, sum: string, rule: string, name: string) =>
  `<path d="M64 ${y}h472v42a14 14 0 0 0 0 28v42H64v-42a14 14 0 0 0 0-28z" fill="#fff8ec"/>` +
  `<path d="M216 ${y + 12}v88" stroke="#f0b58e" stroke-width="2.5" stroke-dasharray="6 6"/>` +
  `<g fill="#e0452a"><text x="140" y="${y + 72}" font-size="50" font-weight="700" text-anchor="middle">` +
  `<tspan font-size="26">¥</tspan>${sum}</text><text x="240" y="${y + 50}" font-size="30" font-weight="700">${name}` +
  `</text></g><text x="240" y="${y + 86}" font-size="22" fill="#a6775c">${rule}</text>`

const popups: [title: string, sub: string, shown: ProductKind, action: string][] = [
  ['新人采购礼包', '注册即领 两张采购券', 'box', '立即领取'],
  ['观展福利到账', '门票与酒店券 限量发放', 'ticket', '马上领取'],
  ['设备节红包雨', '整点开抢 手慢无', 'injection-machine', '去抢红包'],
  ['原料补贴来了', '下单立减 自动抵扣', 'pp', '领取补贴'],
]

export function drawPopup(number: number) {
  const [title, sub, shown, action] = inTurn(popups, number - 1)
  // These are positions in grounds, one for each popup: the second takes pair 4. Moving a pair
  // there recolours the popups.
  const [light, dark] = grounds[inTurn([0, 4, 2, 1], number - 1)]!
  // The card starts at 150 while the product's box reaches from 22 to 258, so the product stands
  // out over the upper edge.
  return picture(
    600,
    800,
    `<rect x="20" y="150" width="560" height="640" rx="40" fill="url(down ${light} ${dark})"/>` +
      `<path d="M20 470Q300 560 580 470V750a40 40 0 0 1-40 40H60a40 40 0 0 1-40-40z" fill="${tone(dark, -0.12)}"/>` +
      `<circle cx="300" cy="150" r="146" fill="url(down ${tone(light, 0.5)} ${light})"/><circle cx="300" cy="150" r="118" fill="#fff" fill-opacity=".35"/>${stand(figure(shown, number + 1, 28, 20), 150, 22, 300, 236)}` +
      headline(title, 300, 352, 58, 480, 'text-anchor="middle"') +
      label(sub, 300, 400, 27, 480, 'text-anchor="middle" fill="#fff"') +
      coupon(432, '200', '满 2000 元可用', '采购通用券') +
      coupon(558, '50', '满 500 元可用', '配件耗材券') +
      `<g transform="translate(${300 - (action.length + 1.6) * 18} 698)">${button(action, 0, 0, 36, dark)}</g>`,
  )
}
