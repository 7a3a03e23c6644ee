/*
 * Draws halls in perspective and fills them with machines, stands and visitors. hall gives the
 * empty room, repeated places copies of one model in it, and crowd adds people, whose size grows
 * towards the front. Depth comes only from the order of the markup, so whatever is further back
 * has to be written first.
 */
import { figure, type ProductKind } from './products'
import { fit, type Model } from './solid'
import { dice, inTurn, picture, round, tone } from './svg'

export const accents = ['#e0652a', '#2474d6', '#1c9a6c', '#c93a34', '#178fa3', '#4b59c9']

/**
 * Returns loose shapes for a ground of 750 by 420, not a finished picture; only the floor takes
 * the given colour.
 */
export const hall = (floor: string) =>
  '<path d="M0 0h750v420H0z" fill="url(down #dce6ef #eef3f7@50)"/><path d="M0 0h750v20L560 120H190L0 20z" fill="#b7c5d3"/>' +
  '<path d="M0 20l190 100M750 20L560 120M110 0l120 120M300 0l30 120M450 0l-30 120M640 0L520 120" stroke="#8fa2b5" stroke-width="5"/>' +
  '<path d="M150 40h90l12 22h-92zM330 40h90v22h-90zM510 40h90l-10 22h-92z" fill="#fff"/><path d="M190 120h370v90H190z" fill="#cdd9e4"/>' +
  '<path d="M210 136h70v50h-70zM296 136h70v50h-70zM382 136h70v50h-70zM468 136h70v50h-70z" fill="url(down #ffffff #d3e9f8)"/>' +
  `<path d="M0 20l190 100v90L0 330zM750 20L560 120v90l190 120z" fill="#d5dfe8"/><path d="M190 210h370l190 120v90H0v-90z" fill="url(down ${tone(floor, 0.2)} ${floor})"/>`

/** One model, placed several times. */
type Place = [x: number, y: number, width: number]
/**
 * The model's markup is written once, in the group u, and the other places refer to it. The
 * transform of the first place sits on an outer group, since on u itself it would also act on
 * every copy. The first place is painted last and so lies in front. The id is fixed, so a picture
 * can hold one such set.
 */
function repeated(shown: Model, first: Place, ...others: Place[]) {
  const moveTo = ([left, bottom, width]: Place) => {
    // A place names the bottom edge, so the box handed to fit begins 400 higher.
    const { x, y, scale } = fit(shown, left, bottom - 400, width, 400)
    return `transform="translate(${x} ${y})scale(${scale})"`
  }
  return `${others.map((place) => `<use href="#u" ${moveTo(place)}/>`).join('')}<g ${moveTo(first)}><g id="u">${shown.shadow}${shown.body}</g></g>`
}

export const production = (number: number, kind: ProductKind) =>
  `${hall('#6fa890')}<path d="M250 210L90 420M500 210l160 210" stroke="#f4c542" stroke-width="7"/>` +
  repeated(figure(kind, number, 34, 18), [300, 392, 400], [300, 262, 190], [70, 322, 270])

/**
 * The feet stand at x and y. At height 100 the scale is 1 and the top of the head is at 80 + 11 =
 * 91.
 */
export const person = (x: number, y: number, height: number, coat: string, skin = '#efbd96') => {
  const unit = height / 100
  return (
    `<g transform="translate(${x} ${y})scale(${round(unit)})"><path d="M-16-60Q0-72 16-60L13-26H9L7 0H1L0-24L-1 0H-7L-9-26H-13z" fill="${coat}"/>` +
    `<path d="M-9-28H9L7 0H1L0-24L-1 0H-7z" fill="#2b3340"/><circle cy="-80" r="11" fill="${skin}"/>` +
    '<path d="M-11-80A11 11 0 0 1 11-80Q6-86 0-86T-11-80z" fill="#2b2522"/></g>'
  )
}

function crowd(seed: number, count: number, top: number, bottom: number) {
  const random = dice(seed)
  const coats = ['#2b3a67', '#e0652a', '#5a6b80', '#1c8f78', '#c9414c', '#f0f3f6', '#3d7dd8']
  return Array.from({ length: count }, (_, i) => {
    // Grows with each person, so nearer ones cover those behind. For 9 people between 292 and 412
    // the first stands at about 305 and is 63 high, the last at 412 and 108 high.
    const y = top + ((bottom - top) * (i + 1)) / count
    return person(
      Math.round(40 + random() * 670),
      Math.round(y),
      40 + (y - 250) * 0.42,
      coats[Math.floor(random() * 7)]!,
    )
  }).join('')
}

export function fairHall(number: number, accent: string) {
  const banner = (x: number, colour: string, width = 74) =>
    `<path d="M${x} 36v20M${x + width} 36v20" stroke="#8fa2b5" stroke-width="2"/><path d="M${x} 54h${width}v92h-${width}z" fill="url(down ${colour} ${tone(colour, -0.25)})"/>` +
    `<path d="M${x + 12} 118h${width - 24}M${x + 12} 130h${width - 40}" stroke="#fff" stroke-width="5"/>` +
    `<circle cx="${x + width / 2}" cy="86" r="17" fill="#fff" fill-opacity=".85"/>`
  const stall = figure('booth', number, 30, 16)
  // Two places after the colour that drawFair picks; with six accents the middle banner therefore
  // differs from its neighbours.
  const other = inTurn(accents, number + 2)
  return (
    `${hall('#b9c6d6')}<path d="M330 210h90l120 210H210z" fill="${tone(accent, 0.15)}"/>${banner(214, accent)}${banner(338, other)}${banner(462, accent)}` +
    `${repeated(stall, [-50, 390, 330], [500, 376, 300])}${crowd(number, 9, 292, 412)}`
  )
}

export const drawFair = (number: number) => picture(750, 420, fairHall(number, inTurn(accents, number)))
