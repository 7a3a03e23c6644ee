/*
 * Draws a picture of a company's premises, 750 by 420, chosen by its number. Each scene lists
 * boxes, balls and turned shapes in model units, and `model` and `stand` fit them into a rectangle
 * over a flat background. Backgrounds are written first, because SVG paints in the order of the
 * text. The finished scene goes through `picture`, which turns the gradients named in place into
 * real ones. The same number gives the same sky, accent and scene unless a query picks another
 * scene.
 */
import { vents } from './art'
import { accents, hall, production } from './halls'
import { companyMark } from './logo'
import type { ProductKind } from './products'
import { ball, box, camera, model, stand, turned, type Solid } from './solid'
import { inTurn, picture, round, tone } from './svg'

/**
 * Taken in turn by number, so number 6 gets the third pair, as 6 % 4 is 2.
 */
const skies: [high: string, low: string][] = [
  ['#8cc4f2', '#e6f3fc'],
  ['#f6b98a', '#fdeedd'],
  ['#a9c9e6', '#eef4f9'],
  ['#7fb2e8', '#d9ecfb'],
]
/**
 * Starts at the lower left end of a flat base four sizes long, and the three arcs lead back to
 * that point. The minus signs are part of the text, so the size must be positive.
 */
const cloud = (x: number, y: number, size: number) =>
  `<path d="M${x} ${y}h${size * 4}a${size * 0.8} ${size * 0.8} 0 0 0 0-${size * 1.6}a${size * 1.3} ${size * 1.3} 0 0 0-${size * 2.4}-${size * 0.6}a${size} ${size} 0 0 0-${size * 1.6} ${size * 2.2}z" fill="#fff" opacity=".75"/>`

/**
 * The crown is centred at 1.35 sizes: for size 50 it reaches from 36.5 to 98.5 above the ground.
 * Trunk and crown are separate solids, so callers spread them into the model's list, where each is
 * sorted by itself.
 */
const tree = (x: number, y: number, size: number): Solid[] => [
  turned([x, y, 0], 2, `0 ${size * 0.12}, ${size} ${size * 0.1}`, '#8b6a4f'),
  ball([x, y, size * 1.35], size * 0.62, '#5fae6e'),
]

/**
 * Drawn from its own 0,0, so callers move it into place on a side. Only inner lines are made: 7
 * columns on a width of 222 give 6 posts, the first at 31.7, and a single row gives no floor line
 * at all.
 */
const glassWall = (width: number, height: number, columns: number, rows: number) => {
  const posts = Array.from({ length: columns - 1 }, (_, i) => `M${round(((i + 1) * width) / columns)} 0v${height}`)
  const floors = Array.from({ length: rows - 1 }, (_, i) => `M0 ${round(((i + 1) * height) / rows)}h${width}`)
  return (
    `<path d="M0 0h${width}v${height}h-${width}z" fill="url(slant #bfe3f8 #5a9fd0@45 #8ec7ea@60 #33699c)"/>` +
    `<path d="${posts.join('')}${floors.join('')}" stroke="#f1f6fa" stroke-width="2.4"/>` +
    `<path d="M${width * 0.3} 0h${width * 0.16}L${width * 0.22} ${height}h-${width * 0.16}z" fill="#fff" opacity=".2"/>`
  )
}

/**
 * Here x and y say where the mark's own origin falls, and a size of 140 leaves it unscaled.
 */
const mark = (number: number, x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y})scale(${size / 140})">${companyMark(number)}</g>`

/**
 * The layers go from far to near: sky, clouds, hills, grass, road, and then the body over them
 * all. The sky reaches its lower colour at 70% of 420, which is 294, behind the grass that begins
 * at 270.
 */
const outdoors = (number: number, body: string) => {
  const [high, low] = inTurn(skies, number)
  return (
    `<path d="M0 0h750v420H0z" fill="url(down ${high} ${low}@70)"/>${cloud(70, 84, 18)}${cloud(540, 60, 14)}` +
    '<path d="M0 262q90-50 190-22t210-16 190 10 160-18v60H0z" fill="#9fbcb4" opacity=".55"/>' +
    '<path d="M0 270h750v150H0z" fill="url(down #a9cf9b #7db27a)"/><path d="M0 318h750v102H0z" fill="url(down #ccd4dd #aeb9c5)"/>' +
    `<path d="M0 392h750" stroke="#fff" stroke-width="5" stroke-dasharray="46 30"/>${body}`
  )
}

function offices(number: number, accent: string) {
  const white = '#f0f3f6'
  // Heights build on each other: the slab is 5 thick, the main block of 196 ends at 201, where the
  // sign stands, and posts of 55 carry the canopy at 60. The slab comes first in the list because
  // trees are set at height 0, within its thickness, and solids that reach into each other keep
  // their order.
  return outdoors(
    number,
    stand(
      model(
        [
          box([-40, -70, 0], [560, 250, 5], '#dde4ea'),
          box([0, 0, 5], [250, 120, 196], white, {
            front: `<g transform="translate(14 40)">${glassWall(222, 142, 7, 5)}</g>`,
            side: `<g transform="translate(12 40)">${glassWall(96, 142, 3, 5)}</g>`,
          }),
          box([80, 30, 201], [84, 6, 60], white, { front: mark(number, 42, 30, 50) }),
          box([250, 14, 5], [210, 106, 118], accent, {
            front: `<g transform="translate(12 20)">${glassWall(186, 82, 6, 3)}</g>`,
            side: vents(14, 20, 78, 80, 12),
          }),
          box([92, -34, 60], [78, 34, 6], accent),
          box([96, -32, 5], [4, 4, 55], '#8b97a8'),
          box([162, -32, 5], [4, 4, 55], '#8b97a8'),
          ...tree(-20, -40, 34),
          ...tree(300, -50, 30),
          ...tree(400, -44, 36),
          ...tree(480, -20, 32),
        ],
        camera(24, 14),
      ),
      30,
      56,
      690,
      310,
    ),
  )
}

export function works(number: number, accent: string) {
  // Four ridges of 112 at steps of 120 leave gaps of 8 and end at 472, within the hall's 480. They
  // rest at 100, the height of the hall.
  const ridges = [0, 1, 2, 3].map((i): Solid =>
    box([i * 120, 0, 100], [112, 190, 26], i % 2 ? '#d9e0e7' : '#cdd6df', {
      front: `<g transform="translate(8 5)">${glassWall(96, 15, 6, 1)}</g>`,
    }),
  )
  // The hall has to stay 100 high and the ridges 26, or the piece set on the roof at 126 would
  // float or sink. The three wheels are set at y -82, just in front of the vehicle at -80, and
  // stand after it in the list.
  return outdoors(
    number,
    stand(
      model(
        [
          box([0, 0, 0], [480, 190, 100], '#e9edf1', {
            front:
              `<path d="M0 0h480v18h-480z" fill="${accent}"/>${mark(number, 42, 54, 50)}<path d="M96 44h60v56h-60zM206 44h60v56h-60zM316 44h60v56h-60z" fill="url(down #7d8b9b #a9b4c1)"/>${[96, 206, 316].map((x) => vents(x, 50, 60, 46, 7)).join('')}` +
              `<g transform="translate(396 40)">${glassWall(66, 36, 3, 1)}</g>`,
            side: `<path d="M0 0h190v18h-190z" fill="${accent}"/><g transform="translate(16 40)">${glassWall(158, 30, 6, 1)}</g>`,
          }),
          ...ridges,
          turned([440, 150, 126], 2, '0 10, 74 8', '#c3ccd7'),
          box([250, -80, 12], [104, 42, 54], accent, {
            front: '<path d="M10 14h84M10 40h84" stroke="#fff" stroke-opacity=".5" stroke-width="3"/>',
          }),
          box([356, -80, 10], [34, 42, 42], '#f4f6f8', {
            side: '<path d="M5 6h32v16h-32z" fill="#39506b"/>',
            front: '<path d="M12 6h16v14h-16z" fill="#39506b"/>',
          }),
          ...[270, 330, 374].map((x) => turned([x, -82, 9], 1, '0 9, 6 9', '#2b3340')),
          ...tree(-30, -40, 32),
          ...tree(150, -60, 28),
          ...tree(520, 20, 34),
        ],
        camera(26, 16),
      ),
      40,
      90,
      670,
      290,
    ),
  )
}

function warehouse(accent: string) {
  const goods = ['#d9a566', '#cf9757', '#e2b47c', '#2474d6', '#d9a566', accent]
  // Shelves are 66 apart and goods start 5 above a shelf's lower side, so even a box of 48 ends at
  // 61, clear of the next shelf at 74. The posts reach slightly into the shelves and are listed
  // later, so they are painted over them. Since x also picks the colours, it must be a whole
  // number.
  const rack = (x: number) => [
    ...[0, 1, 2].flatMap((level): Solid[] => [
      box([x, 0, level * 66 + 8], [240, 60, 5], '#e0652a'),
      ...[0, 1, 2].map((i) =>
        box(
          [x + 10 + i * 76, 6, level * 66 + 13],
          [66, 48, 40 + ((i + level) % 2) * 8],
          inTurn(goods, x + i * 2 + level),
          { front: '<path d="M26 0h12v40h-12z" fill="#fff" fill-opacity=".4"/>' },
        ),
      ),
    ]),
    ...[x - 5, x + 238].map((post) => box([post, 0, 0], [6, 60, 206], '#2b5fa8')),
  ]
  return `${hall('#a8b6c3')}${stand(model([...rack(0), ...rack(262)], camera(18, 12)), 60, 70, 630, 300)}`
}

/**
 * The camera is not turned, so boxes show just their front and top, and art for a side would not
 * appear. The desk top lies at 74, the height of the counter, and what stands on it starts at 81.
 */
function reception(number: number, accent: string) {
  return (
    '<path d="M0 0h750v300H0z" fill="url(slant #f7f9fb #dbe3eb)"/><path d="M0 300h750v120H0z" fill="url(down #c9b79f #e3d5c2)"/>' +
    `<path d="M190 40h370v230H190z" fill="url(slant ${tone(accent, 0.1)} ${tone(accent, -0.3)})"/>` +
    `<circle cx="375" cy="140" r="68" fill="#fff"/>${mark(number, 375, 140, 84)}` +
    '<path d="M250 20l-60 20h120zM500 20l-60 20h120z" fill="#fff6d8"/><path d="M20 40h130v200H20zM600 40h130v200H600z" fill="url(slant #bfe3f8 #7db8dd)"/>' +
    '<path d="M85 40v200M665 40v200M20 140h130M600 140h130" stroke="#fff" stroke-width="5"/>' +
    stand(
      model(
        [
          box([0, 0, 0], [300, 70, 74], '#ffffff', {
            front: `<path d="M0 14h300v8h-300z" fill="${accent}"/><path d="M0 60h300v14h-300z" fill="#c9b79f"/>`,
          }),
          box([-8, -6, 74], [316, 82, 7], '#3b4656'),
          box([60, 30, 81], [46, 6, 30], '#2b3340'),
          ...tree(-60, 30, 50),
          ...tree(360, 30, 50),
        ],
        camera(0, 14),
      ),
      130,
      210,
      490,
      180,
    )
  )
}

/**
 * There are five sights, so production comes up at numbers 0, 5, 10 and so on. Dividing by 5 then
 * moves through this list: 5 gives the extruder, 10 the twin-screw, 15 the first again.
 */
const machines: ProductKind[] = ['injection-machine', 'extruder', 'twin-screw']

/** What is seen of the company follows from its number unless told. */
export function drawStore(number: number, query = new URLSearchParams()) {
  const accent = inTurn(accents, number)
  // Functions, so that only the chosen scene is drawn. A `sight` of 2 shows the works whatever the
  // number, while accent and mark still follow the number. Both must be whole and not negative,
  // because a remainder picks the entry.
  const sights = [
    () => production(number, inTurn(machines, Math.floor(number / 5))),
    () => offices(number, accent),
    () => works(number, accent),
    () => reception(number, accent),
    () => warehouse(accent),
  ]
  return picture(750, 420, inTurn(sights, Number(query.get('sight') ?? number))())
}
