/*
 * Draws the picture at the head of an article by choosing one of ten sights by number and an
 * accent colour to go with it. The sights return bare SVG markup that fills 750 by 420, and
 * drawArticle alone wraps the chosen one with picture. Several share panel for the ground, and
 * products are made by figure and placed by stand.
 */
import { vents } from './art'
import { accents, fairHall, person, production } from './halls'
import { companyMark } from './logo'
import { figure, type ProductKind } from './products'
import { box, camera, model, stand, type Spot } from './solid'
import { works } from './stores'
import { dice, inTurn, picture, tone } from './svg'

const panel = (accent: string, body: string) =>
  `<path d="M0 0h750v420H0z" fill="url(slant ${tone(accent, 0.8)} ${tone(accent, 0.45)})"/>` +
  `<circle cx="640" cy="60" r="190" fill="#fff" fill-opacity=".22"/><circle cx="70" cy="400" r="150" fill="#fff" fill-opacity=".18"/>${body}`

function prices(number: number, accent: string) {
  const random = dice(number)
  // Height counts downwards, so taking off 14 for each step makes the prices climb. With random
  // between 0 and 1 the first point lies between 210 and 270, the last between 98 and 158.
  const line = Array.from({ length: 9 }, (_, i): Spot => [70 + i * 42, Math.round(270 - i * 14 - random() * 60)])
  const [x, y] = line.at(-1)!
  // Each bar starts 34 below its point and ends on the lowest grid line, 330. The lowest possible
  // point, 270, still leaves a bar 26 high.
  const bars = line.map(([x, y]) => `M${x - 11} ${y + 34}h22V330h-22z`).join('')
  return panel(
    accent,
    '<rect x="36" y="54" width="410" height="312" rx="18" fill="#fff"/><path d="M70 120h340M70 190h340M70 260h340M70 330h340" stroke="#e3e9f0" stroke-width="3"/>' +
      `<path d="${bars}" fill="${tone(accent, 0.55)}"/><path d="M${line.join('L')}" fill="none" stroke="${accent}" stroke-width="7" stroke-linejoin="round" stroke-linecap="round"/>` +
      `<circle cx="${x}" cy="${y}" r="11" fill="#fff" stroke="${accent}" stroke-width="6"/>` +
      stand(figure(inTurn(['pp', 'abs', 'pc', 'pvc'] as const, number), number, 20), 440, 90, 290, 280),
  )
}

/**
 * Paints its own dark ground instead of using panel. The eleven listeners come last, in front of
 * the stage; they stand 68 apart, which fills the width, and every other head is 14 higher.
 */
export function talk(accent: string, number: number) {
  return (
    `<path d="M0 0h750v420H0z" fill="url(down #1e2a4a #33456f)"/><path d="M150 40h450v190H150z" fill="url(slant ${tone(accent, 0.25)} ${tone(accent, -0.25)})" stroke="#fff" stroke-width="7"/><g transform="translate(240 132)scale(.7)">${companyMark(number, '#2b3a67')}</g>` +
    '<path d="M320 96h230M320 132h180M320 166h210" stroke="#fff" stroke-width="13" stroke-linecap="round"/>' +
    '<path d="M60 0l110 300H-60zM690 0l120 300H560z" fill="#fff" opacity=".08"/><path d="M0 286h750v134H0z" fill="#18223d"/>' +
    `<path d="M90 262h570l40 40H50z" fill="#4a5d8a"/>${person(590, 280, 120, '#e0652a')}<path d="M610 220h56l-8 60h-40z" fill="#d9a566"/>` +
    Array.from(
      { length: 11 },
      (_, i) =>
        `<g fill="${i % 3 ? '#0f1730' : '#141f3f'}"><circle cx="${34 + i * 68}" cy="${356 - (i % 2) * 14}" r="19"/>` +
        `<path d="M${i * 68} 420q0-44 34-44t34 44z"/></g>`,
    ).join('')
  )
}

/**
 * The ground is a fixed green; the accent shows just in the strip along the bottom. One arrow is
 * drawn about the origin and turned by thirds, so it must stay centred there.
 */
function recycling(accent: string, number: number) {
  const arrow = '<path d="M-40-96H22V-124L78-80L22-36V-64H-22z" fill="#fff"/>'
  return panel(
    '#1c9a6c',
    `<g transform="translate(210 210)"><circle r="150" fill="url(slant #45c08d #14805a)"/>${[0, 120, 240].map((turn) => `<g transform="rotate(${turn})scale(.92)">${arrow}</g>`).join('')}` +
      `</g>${stand(figure('bottle', number, 16), 400, 70, 310, 300)}<path d="M0 410h750v10H0z" fill="${accent}"/>`,
  )
}

function shipping(accent: string) {
  const colours = [accent, '#2474d6', '#e9a92b', '#1c9a6c', '#c93a34', '#5a6b80']
  const ribs = vents(4, 5, 82, 30, 6)
  // Four columns 94 apart and three layers 40 apart, for containers 90 wide and 38 high. The first
  // layer starts at 44, the height of the hull. The fourth column ends at 372, clear of the bridge
  // at 382.
  const containers = Array.from({ length: 12 }, (_, i) =>
    box([(i % 4) * 94, 0, 44 + Math.floor(i / 4) * 40], [90, 60, 38], inTurn(colours, i * 5 + 1), { front: ribs }),
  )
  // The front waves are painted after the ship, so that they cover its lower edge and it seems to
  // lie in the water.
  return (
    '<path d="M0 0h750v420H0z" fill="url(down #f3b27f #fbe3c8@55 #fbe3c8)"/><circle cx="560" cy="150" r="56" fill="#fff3dc"/>' +
    '<path d="M0 276h750v144H0z" fill="url(down #5d9bc4 #2d628f)"/>' +
    stand(
      model(
        [
          box([-40, -6, 0], [470, 72, 44], '#2b3a5c', { front: '<path d="M0 34h470v10h-470z" fill="#c93a34"/>' }),
          ...containers,
          box([382, 4, 44], [40, 54, 130], '#f4f6f8', {
            front: '<path d="M4 12h32v10h-32zM4 34h32v6h-32zM4 54h32v6h-32z" fill="#39506b"/>',
          }),
        ],
        camera(16, 12),
      ),
      70,
      60,
      610,
      290,
    ) +
    '<path d="M0 338q47-16 94 0t94 0 94 0 94 0 94 0 94 0 94 0 94 0v82H0z" fill="#3f7cab"/><path d="M40 376h90M300 390h120M560 372h80" stroke="#fff" stroke-opacity=".4" stroke-width="5"/>'
  )
}

/**
 * Shares the width among the products: one gets 640 from 40 on, two get 320 each, at 40 and 375.
 * Adding i gives each figure a number of its own.
 */
const spotlight = (accent: string, number: number, kinds: ProductKind[]) =>
  panel(
    accent,
    `<path d="M0 330h750v90H0z" fill="#fff" fill-opacity=".4"/>${kinds.map((kind, i) => stand(figure(kind, number + i, 28), 40 + (i * 670) / kinds.length, 60, 640 / kinds.length, 300)).join('')}`,
  )

export function drawArticle(number: number) {
  const accent = inTurn(accents, number * 5)
  // Functions rather than strings, so that just the chosen sight is drawn. The position in this
  // list decides which article gets which sight; a new entry in the middle shifts those after it.
  const sights = [
    () => spotlight(accent, number, ['mould']),
    () => prices(number, accent),
    () => fairHall(number, accent),
    () => production(number, 'injection-machine'),
    () => recycling(accent, number),
    () => talk(accent, number),
    () => shipping(accent),
    () => spotlight(accent, number, ['robot']),
    () => works(number, accent),
    () => spotlight(accent, number, ['film', 'box']),
  ]
  return picture(750, 420, inTurn(sights, number)())
}
