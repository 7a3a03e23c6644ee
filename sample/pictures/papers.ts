/*
 * Draws the papers and signs around an order: a licence, a parcel, a transfer receipt and
 * carriers' logos. Licence and logo vary with a number, while parcel and receipt take none. Each
 * builds one string of SVG fragments, back to front, and hands it to picture with its size; the
 * parcel's cartons first go through model, camera and stand.
 */
import { box, camera, model, stand, type Solid } from './solid'
import { dice, inTurn, label, picture, round, tone } from './svg'

/** A business licence, marked as a sample so that it can't pass for a real one. */
export function drawLicence(number: number) {
  // One generator serves the whole licence: the 121 squares draw from it first, then the 14 digits
  // of the code. A draw added in between, or another order, changes what a given number looks
  // like.
  const random = dice(number)
  const digits = (count: number) => Array.from({ length: count }, () => Math.floor(random() * 10)).join('')
  // Values follow from the number by remainders, and year and month share one: 13 gives 500 万元整
  // and 2011 年 2 月. The last row has no name since it carries on the row above.
  const rows = [
    ['名　　称', '示例塑业科技有限公司'],
    ['类　　型', '有限责任公司'],
    ['法定代表人', ['陈立', '周敏', '林涛', '吴倩', '郑凯'][number % 5]],
    ['注册资本', `${(number % 9) + 1}00 万元整`],
    ['成立日期', `20${10 + (number % 12)} 年 ${(number % 12) + 1} 月 8 日`],
    ['经营范围', '塑料机械、塑料原料及制品的'],
    ['', '研发、生产与销售'],
  ]
  // An 11 by 11 grid of cells 9 wide; i = 12 lands at 831, 159. Under the evenodd fill below, a
  // cell listed here lies both in its own square and in the frame and so stays open, while the
  // skipped cells turn dark. The frame leaves 6 on each side of the grid.
  const squares = Array.from({ length: 121 }, (_, i) =>
    random() > 0.5 ? `M${822 + (i % 11) * 9} ${150 + Math.floor(i / 11) * 9}h9v9h-9z` : '',
  ).join('')
  // The faint sample mark comes last so that it runs across the rows. The code has 18 characters:
  // 91, six digits, MA and eight digits.
  return picture(
    1000,
    700,
    '<path d="M0 0h1000v700H0z" fill="url(slant #fffdf4 #f6efdb)"/><rect x="26" y="26" width="948" height="648" fill="none" stroke="#c79a4b" stroke-width="12"/>' +
      '<rect x="44" y="44" width="912" height="612" fill="none" stroke="#d9b777" stroke-width="3"/>' +
      `<g fill="none" stroke="#e9d6ac" stroke-width="2">${[150, 200, 250].map((radius) => `<circle cx="500" cy="390" r="${radius}"/>`).join('')}` +
      '<path d="M250 390h500M500 140v500M323 213l354 354M677 213L323 567"/></g>' +
      `<circle cx="500" cy="94" r="34" fill="url(ball #ffe9ae #d99a2b)"/><path d="M500 70l7 15 17 2-12 12 3 17-15-8-15 8 3-17-12-12 17-2z" fill="#c23a2a"/>` +
      '<text x="500" y="196" font-size="64" font-weight="700" letter-spacing="18" text-anchor="middle" fill="#2b2b2b">营业执照</text>' +
      `<text x="90" y="150" font-size="20" fill="#5b5140">统一社会信用代码</text><text x="90" y="180" font-size="22" font-weight="700">91${digits(6)}MA${digits(8)}</text>` +
      `<path d="${squares}M816 144h111v111h-111z" fill="#2b2b2b" fill-rule="evenodd" fill-opacity=".85"/>` +
      rows
        .map(
          ([name, value], i) =>
            `<text x="110" y="${278 + i * 46}" font-size="23" fill="#6c5f47">${name}</text><text x="270" y="${278 + i * 46}" font-size="26" fill="#222">${value}</text>`,
        )
        .join('') +
      '<g transform="translate(800 540)rotate(-12)" fill="none" stroke="#d2382c" stroke-width="6" opacity=".8">' +
      '<circle r="72"/><path d="M0-30l8 20 22 2-17 14 6 22-19-12-19 12 6-22-17-14 22-2z" fill="#d2382c" stroke="none"/>' +
      '<text y="56" font-size="17" text-anchor="middle" fill="#d2382c" stroke="none">登记专用章</text></g>' +
      `<text x="500" y="470" font-size="150" font-weight="700" letter-spacing="60" text-anchor="middle" fill="#b08a45" fill-opacity=".16" transform="rotate(-18 500 420)">样本</text>`,
  )
}

/**
 * Box and markings are shares of size, so they keep their proportions on any carton: at 180 the
 * tape starts at 75.6 and is 28.8 wide, which centres it on 90.
 */
const carton = (x: number, size: number, colour: string): Solid =>
  box([x, 0, 0], [size, size * 0.8, size * 0.68], colour, {
    front:
      `<path d="M${size * 0.42} 0h${size * 0.16}v${round(size * 0.68)}h-${size * 0.16}z" fill="#f3d9ae" fill-opacity=".75"/>` +
      `<path d="M${size * 0.66} ${round(size * 0.4)}h${size * 0.26}v${size * 0.18}h-${size * 0.26}z" fill="#fff"/>` +
      `<path d="M${size * 0.7} ${size * 0.46}h${size * 0.18}M${size * 0.7} ${size * 0.52}h${size * 0.1}" stroke="#5d6a7b" stroke-width="${size * 0.02}"/>`,
    top: `<path d="M${size * 0.42} 0h${size * 0.16}v${size * 0.8}h-${size * 0.16}z" fill="#f3d9ae" fill-opacity=".75"/>`,
  })

/**
 * The second carton starts at 200, which is 20 beyond the first one's width of 180, so the two
 * don't meet.
 */
export const drawParcel = () =>
  picture(
    400,
    400,
    `<path d="M0 0h400v400H0z" fill="url(down #fff5ea #fde3cb)"/>${stand(model([carton(0, 180, '#d59a5c'), carton(200, 110, '#e0aa6d')], camera(30, 24)), 40, 70, 320, 270)}`,
  )

/** A bank's receipt of a transfer. */
export const drawReceipt = () =>
  picture(
    750,
    1000,
    '<path d="M0 0h750v1000H0z" fill="#e9eef4"/><rect x="40" y="40" width="670" height="920" rx="18" fill="#fff"/>' +
      '<path d="M40 58a18 18 0 0 1 18-18h634a18 18 0 0 1 18 18v92H40z" fill="#c5392f"/>' +
      '<text x="375" y="112" font-size="40" font-weight="700" text-anchor="middle" fill="#fff">转账电子回单</text>' +
      '<circle cx="375" cy="236" r="44" fill="#2fae6b"/><path d="M354 236l15 16 28-32" fill="none" stroke="#fff" stroke-width="8"/>' +
      '<text x="375" y="326" font-size="34" font-weight="700" text-anchor="middle" fill="#222">转账成功</text>' +
      [
        ['付款方', '企业对公账户'],
        ['收款方', '以订单所示账户为准'],
        ['币种', '人民币'],
        ['附言', '汇款识别号'],
        ['渠道', '企业网上银行'],
      ]
        .map(
          ([name, value], row) =>
            `<path d="M80 ${392 + row * 84}h590" stroke="#e3e7ec" stroke-width="2"/>` +
            `<text x="84" y="${444 + row * 84}" font-size="28" fill="#7c8794">${name}</text>` +
            `<text x="666" y="${444 + row * 84}" font-size="28" text-anchor="end" fill="#222">${value}</text>`,
        )
        .join('') +
      '<g transform="translate(560 850)rotate(-14)" fill="none" stroke="#d2382c" stroke-width="5" opacity=".75"><circle r="66"/>' +
      '<text y="10" font-size="26" text-anchor="middle" fill="#d2382c" stroke="none">回单专用章</text></g>' +
      '<text x="84" y="900" font-size="24" fill="#9aa4b0">示例回单，不作凭证</text>',
  )

/**
 * Marks are drawn around 0,0, roughly 60 each way, and drawCarrier moves them into place. Its
 * evenodd fill is what opens the inner hexagon of the fourth mark.
 */
const carriers: [name: string, colour: string, mark: string][] = [
  ['飞驼速运', '#e0452a', 'M-58 14L-6-40H22L-8-8H58L6 46H-22L8 14z'],
  ['蓝雁物流', '#2474d6', 'M-60-20Q-20-34 0 4Q20-34 60-20Q30-10 0 40Q-30-10-60-20z'],
  ['石桥快运', '#1c9a6c', 'M-56 30L-14-44L8-6L18-22L56 30z'],
  ['橙蜂专线', '#e98a1c', 'M0-48L42-24V24L0 48L-42 24V-24zM0-22L-19-11V11L0 22L19 11V-11z'],
  ['星渡货运', '#4b59c9', 'M0-52L13-13L52 0L13 13L0 52L-13 13L-52 0L-13-13z'],
  ['象力大件', '#39506b', 'M-56-26H14V24H-56zM20-10H42L56 8V24H20zM-44 30a10 10 0 1 0 20 0zM24 30a10 10 0 1 0 20 0z'],
]

export function drawCarrier(number: number) {
  // Carriers are counted from 1, the list from 0. Reordering the list gives existing numbers
  // another carrier.
  const [name, colour, mark] = inTurn(carriers, number - 1)
  return picture(
    200,
    200,
    `<path d="M0 0h200v200H0z" fill="url(slant ${tone(colour, 0.16)} ${tone(colour, -0.12)})"/>` +
      `<path d="${mark}" transform="translate(100 82)" fill="#fff" fill-rule="evenodd"/>${label(name, 100, 166, 32, 170, 'text-anchor="middle" font-weight="700" fill="#fff"')}`,
  )
}
