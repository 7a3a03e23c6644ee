/*
 * Draws a numbered snapshot from a fair. The number settles scene, accent colour and picture size
 * together. Scenes share a space of 750 by 420 and are strings of SVG fragments painted from back
 * to front, so what stands later covers what stands earlier. drawHighlight picks the scene and
 * crops that space to the shape.
 */
import { talk } from '../articles'
import { accents, fairHall, hall, person } from '../halls'
import { figure, type ProductKind } from '../products'
import { stand } from '../solid'
import { inTurn, label, picture, tone } from '../svg'

/* What a photographer brings home from a fair. */

const coats = ['#2b3a67', '#5a6b80', '#1c8f78', '#f0f3f6', '#c9414c', '#3d7dd8', '#e0652a']

/** People side by side, their feet on one line. */
const row = (first: number, count: number, x: number, gap: number, y: number, height: number) =>
  Array.from({ length: count }, (_, place) =>
    person(x + place * gap, y - (place % 2) * 4, height + ((place * 7) % 3) * 5, inTurn(coats, first + place)),
  ).join('')

const backdrop = (title: string, accent: string) =>
  `${hall('#b9c6d6')}<path d="M96 60h558v214H96z" fill="url(slant ${tone(accent, 0.1)} ${tone(accent, -0.35)})"/>` +
  `<path d="M96 250h558v24H96z" fill="#fff" fill-opacity=".25"/>${label(title, 375, 150, 56, 500, 'text-anchor="middle" font-weight="700" fill="#fff"')}`

/**
 * The ribbon comes after the people so that it lies across them. Its bows are 164 apart, twice the
 * 82 between people, so moving the row means moving the bows.
 */
const opening = (number: number, accent: string) =>
  `${backdrop('开幕式', '#c93a34')}<path d="M60 300h630l60 60H0z" fill="${tone(accent, 0.45)}"/>${row(number, 7, 132, 82, 352, 132)}` +
  '<path d="M70 306Q150 322 214 306T358 306 502 306 680 306" fill="none" stroke="#d8262c" stroke-width="9"/>' +
  `<path d="${[150, 314, 478, 642].map((x) => `M${x} 306l-17-12v24zM${x} 306l17-12v24z`).join('')}" fill="#d8262c"/>`

const demonstration = (kind: ProductKind) => (number: number, accent: string) =>
  `${hall('#a9bccd')}<path d="M150 96h450v42H150z" fill="${accent}"/>${label('新品现场演示', 375, 127, 28, 400, 'text-anchor="middle" font-weight="700" fill="#fff"')}` +
  `<path d="M110 300h530l60 90H50z" fill="${tone(accent, 0.7)}"/>${stand(figure(kind, number, 30, 16), 170, 130, 410, 240)}` +
  `${person(618, 372, 150, '#2b5fa8')}${row(number, 3, 70, 58, 410, 156)}`

const booth = (number: number, accent: string) =>
  `${hall('#b9c6d6')}${stand(figure('booth', number, 26, 14), 120, 66, 510, 310)}<path d="M300 352h150v44H300z" fill="#fff"/><path d="M300 352h150v10H300z" fill="${accent}"/>` +
  `${row(number, 2, 330, 90, 398, 150)}${row(number + 3, 2, 90, 64, 414, 160)}`

/**
 * The second row starts 30 further right, about half the gap of 64, and is painted later, so its
 * people stand before the gaps of the first.
 */
const group = (number: number, accent: string) =>
  `${backdrop('观众参观团合影', accent)}${row(number, 9, 120, 64, 330, 120)}${row(number + 4, 8, 150, 64, 398, 136)}`

/** By place: the opening, stands, new machines, talks, groups. */
const scenes: ((number: number, accent: string) => string)[] = [
  opening,
  booth,
  demonstration('robot'),
  (number, accent) => talk(accent, number),
  group,
  fairHall,
  demonstration('injection-machine'),
]
/**
 * Grows with the list, but TALK is a position in it: a scene put in before the talk means raising
 * TALK as well.
 */
export const SCENES = scenes.length
/** The speaker stands on the right. */
const TALK = 3

const SHAPES: [width: number, height: number][] = [
  [900, 600],
  [600, 800],
  [960, 640],
  [700, 700],
]
export const shapeOf = (number: number) => inTurn(SHAPES, number)

export function drawHighlight(number: number) {
  const [width, height] = shapeOf(number)
  // Numbers count from 1: 1 gives place 0, 4 gives the talk at 3, 8 is back at 0. A 0 would give
  // -1, where there is no scene to call.
  const place = (number - 1) % SCENES
  const scene = scenes[place]!(number, inTurn(accents, number))
  // Each shape is narrower than 750:420, so slice fills the height and cuts the sides: 600 by 800
  // scales by 1.9 and shows about 315 of the 750 units. For the talk, xMax keeps the right edge.
  return picture(
    width,
    height,
    `<svg width="${width}" height="${height}" viewBox="0 0 750 420" preserveAspectRatio="${place === TALK ? 'xMax' : 'xMid'}YMid slice">${scene}</svg>`,
  )
}
