/*
 * Two trade-fair goods are built here as lists of solids: a pair of flat tickets and a furnished
 * booth. Each builder takes a product's colours, composes markup in the units of the face it
 * covers, and passes that on with a position and size. Larger y lies further back and z grows
 * upwards, so stacked parts share a z.
 */
import { plate, stripe } from '../art'
import { ball, box, turned, upright, type Solid } from '../solid'
import { tone } from '../svg'
import type { Look } from './look'

export function tickets({ main }: Look): Solid[] {
  // Both tickets share this outline. Its arcs bend inwards between x 306 and 334 on the two long
  // edges, so the notches centre on 320, where the dashed line in the ticket art also runs; move
  // them together.
  const notched =
    'M14 0h292a14 14 0 0 0 28 0h92q14 0 14 14v172q0 14-14 14h-92a14 14 0 0 0-28 0H14Q0 200 0 186V14Q0 0 14 0z'
  const ticket = (colour: string, kind: string) =>
    `<path d="${notched}" fill="url(slant ${tone(colour, 0.22)} ${colour}@55 ${tone(colour, -0.28)})"/>` +
    '<path d="M0 150L150 60l70 60 120-90v170H14Q0 200 0 186z" fill="#fff" fill-opacity=".12"/>' +
    '<path d="M320 22v158" stroke="#fff" stroke-width="3" stroke-dasharray="8 8"/><g fill="#fff" font-weight="700">' +
    `<text x="28" y="50" font-size="20">塑料工业博览会</text><text x="26" y="112" font-size="50">${kind}` +
    '</text><text x="28" y="166" font-size="18" font-weight="400">凭票入场 · 当日有效</text>' +
    '<text transform="translate(372 168)rotate(-90)" font-size="30">ADMIT ONE</text></g><path d="M396 30v140" stroke="#fff" stroke-width="20" stroke-dasharray="3 4 7 3 2 5"/>'
  return [
    upright([40, 70, 96], 440, 200, `<g transform="rotate(-9 220 100)">${ticket('#2b3a67', 'VIP 贵宾票')}</g>`),
    upright([0, 0, 0], 440, 200, ticket(main, '专业观众票')),
  ]
}

export function booth({ main, dark }: Look): Solid[] {
  // Only x varies: calls 100 apart leave gaps of 30 between panels 70 wide.
  const poster = (x: number, colour: string) =>
    `<path d="M${x} 66h70v104h-70z" fill="url(slant ${tone(colour, 0.45)} ${colour})"/><path d="M${x + 10} 146h50M${x + 10} 156h34" stroke="#fff" stroke-width="4"/>` +
    `<circle cx="${x + 35}" cy="104" r="20" fill="#fff" fill-opacity=".5"/>`
  // Positions are chained by hand. The counter top is at 10 + 78 = 88, where the pot starts. The
  // stool formula gives x 226.2 for y 60 and 296.4 for y 120, on opposite sides of the table at
  // 262, 90.
  return [
    box([0, 0, 0], [340, 300, 10], '#dfe5ec', { top: `<path d="M8 8h324v284H8z" fill="${tone(main, 0.3)}"/>` }),
    box([0, 288, 10], [340, 12, 230], '#f3f6f9', {
      front:
        stripe(0, 340, 46, main) +
        plate('VELTORA 塑料展区', 46, 33, 27) +
        poster(34, '#2474d6') +
        poster(134, main) +
        poster(234, '#1c9a6c'),
    }),
    box([0, 0, 10], [12, 288, 230], '#e6ebf1'),
    box([328, 0, 10], [12, 12, 230], dark),
    box([12, 0, 214], [316, 12, 26], main, { front: plate('标准展位 A-108', 70, 20, 20) }),
    box([70, 70, 10], [130, 50, 78], '#ffffff', {
      front: `<path d="M0 0h130v12h-130z" fill="${dark}"/>` + plate('咨询', 42, 56, 24, main),
    }),
    turned([100, 96, 88], 2, '0 9, 22 9', '#9adfc0'),
    ball([100, 96, 122], 18, '#3f9b6c'),
    turned([262, 90, 10], 2, '0 18, 4 18, 4 4, 62 4, 62 38, 68 38', '#f3f6f9'),
    ...[60, 120].map((y) => turned([156 + y * 1.17, y, 10], 2, '0 13, 3 13, 3 3, 36 3, 36 17, 44 17', main)),
  ]
}
