/*
 * Draws a pale ground with the slot's name on the left and a small phone on the right, in which a
 * coloured block marks the advertisement. drawAdSlot takes name, colour and sketch by number; the
 * sketch lays out the grey page and calls back mark for the advertisement, so the table needs no
 * lettering or gradients.
 */
import { inTurn, label, picture, tone } from './svg'

const GREY = '#e9edf2'
const MIDDLE = 'text-anchor="middle"'

type Sketch = (mark: (x: number, y: number, width: number, height: number) => string) => string

const block = (x: number, y: number, width: number, height: number, colour = GREY) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="9" fill="${colour}"/>`
const search = block(18, 44, 264, 30)
/**
 * Five centres from 44 to 256, 53 apart, which keeps the row even about 150, the middle of the
 * phone.
 */
const icons = (y: number) =>
  [0, 1, 2, 3, 4].map((place) => `<circle cx="${44 + place * 53}" cy="${y}" r="17" fill="${GREY}"/>`).join('')
/**
 * Reaches 162 below y, the height 首页推荐 gives its mark, so that the advertisement lines up with the
 * card beside it.
 */
const goods = (x: number, y: number) => block(x, y, 126, 120) + block(x, y + 130, 104, 12) + block(x, y + 150, 60, 12)
const row = (y: number) => block(18, y, 84, 76) + block(114, y + 8, 150, 13) + block(114, y + 34, 110, 12)

/** Where in the app each slot lies. */
const sketches: [name: string, colour: string, sketch: Sketch][] = [
  ['首页轮播', '#f0652f', (mark) => search + mark(18, 88, 264, 104) + icons(226) + goods(18, 262) + goods(156, 262)],
  ['首页推荐', '#2f7de1', (mark) => search + icons(108) + goods(18, 144) + mark(156, 144, 126, 162) + goods(18, 324)],
  [
    '商城轮播',
    '#5b6ee8',
    (mark) => block(0, 28, 300, 140, '#dfe5fb') + search + mark(18, 88, 264, 104) + row(212) + row(304),
  ],
  ['求购大厅', '#12939a', (mark) => search + mark(18, 88, 264, 84) + row(190) + row(282) + row(374)],
  ['企业库', '#c9821c', (mark) => search + row(90) + mark(18, 182, 264, 84) + row(284) + row(376)],
]

/** A phone that shows where the advertisement stands. */
export function drawAdSlot(number: number) {
  const [name, colour, sketch] = inTurn(sketches, number - 1)
  const mark = (x: number, y: number, width: number, height: number) =>
    block(x, y, width, height, `url(slant ${tone(colour, 0.25)} ${colour})`) +
    label('您的广告', x + width / 2, y + height / 2 + 9, 26, width * 0.8, `${MIDDLE} font-weight="700" fill="#fff"`)
  // The phone starts at 44 and is 540 high, so whatever a sketch places below 376 falls outside
  // the 420 of the picture.
  return picture(
    750,
    420,
    `<path d="M0 0h750v420H0z" fill="url(slant ${tone(colour, 0.9)} ${tone(colour, 0.62)})"/>` +
      `<circle cx="560" cy="240" r="210" fill="#fff" fill-opacity=".45"/>` +
      label(name, 56, 190, 62, 320, `font-weight="700" fill="${tone(colour, -0.35)}"`) +
      label('每天上万买家先看到您', 58, 244, 28, 320, `fill="${tone(colour, -0.15)}"`) +
      `<g transform="translate(410 44)"><rect x="-10" y="-10" width="320" height="560" rx="38" fill="#2b313c"/>` +
      `<rect width="300" height="540" rx="28" fill="#fff"/>${sketch(mark)}</g>`,
  )
}
