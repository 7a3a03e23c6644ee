/*
 * Draws the prizes of a fair's draw and the posters that go with them. Each prize is a fragment in
 * a square of 200, kept in PRIZES; drawPrize gives one its own picture, while drawDrawPoster
 * places them, scaled, in a larger one. The order of the keys ties names to numbers, and
 * prizeNumber and drawPrize have to agree on counting from 1.
 */
import { inTurn, picture } from './svg'

const GOLD = 'url(slant #ffeaa6 #fbbd3a@50 #e88a12)'
/**
 * x and y are the middle; a size of 1.4 gives a radius of 70. The darker disc 4 lower shows as the
 * coin's edge.
 */
const coin = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y})scale(${size})"><circle cy="4" r="50" fill="#d97a0f"/><circle r="50" fill="${GOLD}"/>` +
  '<circle r="38" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="4"/><path d="m-16-18 16 34 16-34" fill="none" stroke="#fff" stroke-width="10" stroke-linecap="round" stroke-linejoin="round"/></g>'

/**
 * Later shapes cover earlier ones: the chest's coins come before its box, so they peep out from
 * behind it. New prizes belong at the end, as one put in between would shift the numbers of those
 * after it.
 */
const PRIZES = {
  coin: coin(100, 100, 1.4),
  coins: coin(66, 122, 0.95) + coin(136, 122, 0.95) + coin(100, 72, 0.95),
  chest:
    coin(70, 74, 0.6) +
    coin(128, 70, 0.6) +
    coin(100, 58, 0.6) +
    '<path d="M26 92h148l-12 80a8 8 0 0 1-8 7H46a8 8 0 0 1-8-7z" fill="url(down #ff8f5a #ee4326)"/><path d="M22 84h156v22H22z" fill="#ff7a45"/>' +
    `<path d="M86 84h28v44a14 14 0 0 1-28 0z" fill="${GOLD}"/>`,
  film:
    '<path d="M44 62h96v94H44z" fill="url(across #5bb9e8 #bfe6fb@40 #3f97cc)"/><path d="M140 98q40 6 40 52h-40z" fill="#bfe6fb" opacity=".7"/>' +
    '<ellipse cx="92" cy="156" rx="48" ry="15" fill="#3f97cc"/><ellipse cx="92" cy="62" rx="48" ry="15" fill="#e4f5fe"/><ellipse cx="92" cy="62" rx="19" ry="6" fill="#c98d4e"/>',
  ticket:
    '<g transform="rotate(-12 100 100)"><path d="M24 62h152v22a16 16 0 0 0 0 32v22H24v-22a16 16 0 0 0 0-32z" fill="url(slant #ff9a62 #ee4326)"/>' +
    '<path d="M128 66v68" stroke="#fff" stroke-width="5" stroke-dasharray="7 8"/><path d="M52 86h56M52 102h56M52 118h34" stroke="#fff" stroke-width="7" stroke-linecap="round"/></g>',
  smile:
    '<circle cx="100" cy="100" r="70" fill="url(ball #ffe9a0 #f8b62d)"/><path d="M68 92q10-12 20 0M112 92q10-12 20 0M68 116q32 32 64 0" fill="none" stroke="#8a4b06" stroke-width="9" stroke-linecap="round"/>',
  cup:
    '<path d="M66 60h68l-5 108a10 10 0 0 1-10 9H81a10 10 0 0 1-10-9z" fill="url(across #2f7de1 #7db4f5@35 #1c59ad)"/>' +
    '<path d="M60 40a8 8 0 0 1 8-8h64a8 8 0 0 1 8 8v22H60z" fill="url(across #39424f #76818f@35 #2c343f)"/><path d="M76 104h48v28H76z" fill="#fff" opacity=".85"/>',
  tools:
    '<path d="M72 60V46a10 10 0 0 1 10-10h36a10 10 0 0 1 10 10v14h-14V50H86v10z" fill="#39424f"/><path d="M24 62h152a8 8 0 0 1 8 8v86a10 10 0 0 1-10 10H26a10 10 0 0 1-10-10V70a8 8 0 0 1 8-8z" fill="url(down #ff8f5a #ee4326)"/>' +
    '<path d="M16 102h168v12H16z" fill="#c9361d"/><path d="M86 94h28v30H86z" fill="#ffe08a"/>',
}

/**
 * Object.keys keeps the order in which these keys are written, which makes coin 1, coins 2 and
 * chest 3.
 */
const NAMES = Object.keys(PRIZES) as PrizeName[]
export type PrizeName = keyof typeof PRIZES
/** By this number a prize is drawn. */
export const prizeNumber = (name: PrizeName) => NAMES.indexOf(name) + 1

/**
 * Takes back the 1 that prizeNumber adds: film is 4 and stands at index 3.
 */
export const drawPrize = (number: number) => picture(200, 200, PRIZES[inTurn(NAMES, number - 1)])

const SHARE = '#ffe9c9'

/** What a draw at a fair has to win, and how it goes; 3 shows what points do for products. */
export function drawDrawPoster(number: number) {
  // x and y are the upper left corner of the scaled square: the chest at 225 with size 1.5 is 300
  // wide and so centred on 375.
  const at = (name: PrizeName, x: number, y: number, size = 1) =>
    `<g transform="translate(${x} ${y})scale(${size})">${PRIZES[name]}</g>`
  // Text and extra attributes go into the markup as they are, so the words must be free of & and
  // <. The fixed 375 is the middle of the posters' width of 750.
  const words = (text: string, y: number, size: number, fill = '#fff', more = '') =>
    `<text x="375" y="${y}" font-size="${size}" text-anchor="middle" fill="${fill}" ${more}>${text}</text>`
  if (number === 3) {
    // Each top is moved down by 50 and its bar reaches the floor at 300, so 62 gives the tallest,
    // 188 high.
    const steps = [120, 90, 150, 62].map((top, place) => `<path d="M${430 + place * 72} ${top + 50}h56V300h-56z"/>`)
    return picture(
      750,
      300,
      `<path d="M0 0h750v300H0z" fill="url(slant #ff8a4c #fe6727@60 #e8401f)"/><g fill="#fff" opacity=".28">${steps.join('')}</g>` +
        `<g fill="#fff"><text x="48" y="136" font-size="56" font-weight="800">花积分 提排名</text><text x="50" y="190" font-size="28">商品排得越前 询价来得越快</text></g>` +
        at('coins', 540, 60, 0.9),
    )
  }
  if (number === 2) {
    // The steps sit at 186, 276 and 366; a fourth at 456 would run into the dashed line at 448.
    const steps = ['点下方按钮，用微信报名', '看现场大屏幕，每天三轮开奖', '中奖后到登录大厅服务台领取']
    return picture(
      750,
      660,
      '<path d="M0 0h750v660H0z" fill="url(down #e8401f #c72a12)"/><rect x="40" y="20" width="670" height="580" rx="28" fill="#fff7ec"/>' +
        words('怎么参加', 100, 40, '#c72a12', 'font-weight="700"') +
        steps
          .map(
            (step, place) =>
              `<circle cx="110" cy="${186 + place * 90}" r="28" fill="#ee4326"/><text x="110" y="${198 + place * 90}" font-size="32" font-weight="700" text-anchor="middle" fill="#fff">${place + 1}</text>` +
              `<text x="164" y="${198 + place * 90}" font-size="32" fill="#6b3a20">${step}</text>`,
          )
          .join('') +
        '<path d="M90 448h570" stroke="#f1d5b8" stroke-width="2" stroke-dasharray="8 8"/>' +
        words('开奖时间：11:00  14:00  16:30', 506, 30, '#6b3a20') +
        words('须本人到场，过号不补', 556, 26, '#a9795c'),
    )
  }
  // 18 rays at 20 degrees close the circle. Each is 730 long, more than the 570 or so from 375,
  // 430 to a corner, so the outer ends stay out of sight.
  const rays = Array.from(
    { length: 18 },
    (_, ray) => `<path d="M375 430 330-300h90z" transform="rotate(${ray * 20} 375 430)"/>`,
  )
  // Numbers other than 2 and 3 end here. The shadow is painted before the chest, and the smaller
  // prizes after it, so they lie on top where they meet.
  return picture(
    750,
    860,
    '<path d="M0 0h750v860H0z" fill="url(down #ffb066 #f4592c@45 #e8401f)"/>' +
      `<g fill="#fff" opacity=".09">${rays.join('')}</g>` +
      words('华东国际塑料工业展', 190, 36, SHARE) +
      words('现场抽大奖', 296, 100, '#fff', 'font-weight="800"') +
      '<rect x="215" y="336" width="320" height="58" rx="29" fill="#fff"/>' +
      words('每天三轮 到场有份', 376, 30, '#e8401f', 'font-weight="600"') +
      '<ellipse cx="375" cy="770" rx="290" ry="44" fill="#b92a10" opacity=".55"/>' +
      at('chest', 225, 456, 1.5) +
      at('cup', 96, 560) +
      at('film', 470, 556) +
      at('ticket', 80, 440, 0.8) +
      at('coins', 520, 440, 0.75),
  )
}
