/*
 * Places raw plastic stock and finished plastic goods in space as lists of solids, each with
 * bounds and a `draw(view)` that returns SVG text. Building a scene projects nothing; that waits
 * until `draw` receives a view. Heaps and ribbed caps project points themselves through the view's
 * `eye`, `right` and `up`, while the rest lean on the solid helpers. `granules` takes its colours
 * first and returns the builder, whereas the other scenes take a look directly.
 */
import { add, along, box, mouth, scaled, turned, upright, type Point, type Solid } from '../solid'
import { dice, round, tone } from '../svg'
import { tube, type Look } from './look'

/** A heap of granules on the floor. */
function heap(x: number, y: number, radius: number, height: number, colour: string, count: number): Solid {
  // `#f6c324` gives `pf6c324`, so the colour needs its leading `#`. The shapes depend on the
  // colour alone, so heaps of one colour repeat identical definitions.
  const name = `p${colour.slice(1)}`
  return {
    low: [x - radius, y - radius, 0],
    high: [x + radius, y + radius, height],
    draw(view) {
      const random = dice(count)
      const spots = Array.from({ length: count }, (_, i) => {
        // The golden angle spreads them evenly, as the seeds of a sunflower.
        const [reach, angle] = [Math.sqrt((i + 0.3 + random() * 0.4) / count) * 1.02, i * 2.39996]
        // Near the rim `reach` passes 1, about 1.018 for the last of 170 pellets, and a negative
        // base with a fractional power would give NaN. At reach 0.5 and height 150 the pellet lies
        // at about z 84.
        const rise = Math.max(0, 1 - reach) ** 0.85
        return [
          x + radius * reach * Math.cos(angle),
          y + radius * reach * Math.sin(angle),
          5 + (height - 8) * rise,
        ] as Point
      })
      // Grows towards the camera, so the ascending sort paints far pellets first and near ones
      // over them.
      const away = ([a, b]: Point) => a * view.eye[0] + b * view.eye[1]
      const pellets = spots
        .sort((a, b) => away(a) - away(b))
        .map((spot, i) => {
          const [left, top] = view.flat(spot).map(Math.round)
          return `<use href="#${name}${i % 3}" x="${left}" y="${top}"/>`
        })
      const shapes = [-24, 18, 70].map(
        (turn, i) =>
          `<g id="${name}${i}"><ellipse rx="11" ry="8.8" transform="rotate(${turn})" fill="url(ball ${tone(colour, 0.5)} ${colour}@45 ${tone(colour, -0.42)})"/></g>`,
      )
      const [middle = 0, peak = 0] = view.flat([x, y, height * 0.86]).map(round)
      const [left, right] = [-1, 1].map((side) =>
        view.flat([x + side * radius * view.right[0], y + side * radius * view.right[1], 0]).map(round),
      )
      const squeeze = round(radius * view.eye[2])
      // `left` and `right` are coordinate pairs that become `x,y` as text. The arc returns along
      // the near edge of the floor circle; painted before the pellets, the mound fills the gaps
      // between them.
      const mound = `<path d="M${left}Q${middle - radius * 0.35} ${peak} ${middle},${peak}Q${middle + radius * 0.35} ${peak} ${right}A${radius} ${squeeze} 0 0 1 ${left}" fill="${tone(colour, -0.3)}"/>`
      return `<defs>${shapes.join('')}</defs>${mound}${pellets.join('')}`
    },
  }
}

/** A 25 kg sack with its print. */
function sack(x: number, y: number, print: string, grade: string, colour: string): Solid {
  const outline = 'M14 6Q110 16 206 6L214 20Q206 150 216 292Q110 308 4 292Q14 150 6 20z'
  // The outline is drawn twice, and the grey copy shifted by 9 and -3 peeks out behind the front
  // as thickness. Prints longer than three characters shrink from 68 to 56.
  const art =
    `<path d="${outline}" transform="translate(9 -3)" fill="#a9b4c2"/><path d="${outline}" fill="url(across #dfe5ec #fdfeff@22 #f1f4f8@70 #c3ccd8)"/>` +
    `<path d="M10 96Q110 104 210 96L209 186Q110 194 11 186z" fill="url(across ${tone(colour, -0.08)} ${tone(colour, 0.12)}@25 ${colour}@70 ${tone(colour, -0.25)})"/>` +
    `<path d="M12 22Q110 32 208 22" fill="none" stroke="#8b97a8" stroke-width="3" stroke-dasharray="9 5"/>` +
    `<g text-anchor="middle" font-weight="700"><text x="110" y="165" font-size="${print.length > 3 ? 56 : 68}" fill="#fff">${print}` +
    `</text><text x="110" y="74" font-size="25" fill="${colour}">${grade}</text>` +
    `<text x="110" y="226" font-size="19" fill="#5d6a7b">塑料原料 25kg</text></g><path d="M60 246h100M76 260h68" stroke="#b6c0cc" stroke-width="5"/>` +
    `<path d="M30 40Q50 120 28 270M188 60Q170 150 192 280" fill="none" stroke="#10183a" stroke-opacity=".07" stroke-width="10"/>`
  return { ...upright([x, y, 0], 220, 300, art), high: [x + 224, y + 60, 304] }
}

export const granules = (print: string, grade: string, colour: string, band: string) => (): Solid[] => [
  sack(0, 60, print, grade, band),
  heap(240, -50, 140, 150, colour, 170),
]

export function masterbatch({ main }: Look): Solid[] {
  return [
    heap(0, 150, 96, 130, '#f6c324', 60),
    heap(190, 150, 96, 130, '#f1f3f5', 60),
    heap(100, 0, 120, 150, main, 95),
    heap(250, -10, 64, 66, '#2764c9', 32),
  ]
}

export function sheets({ main }: Look): Solid[] {
  const rod = (x: number, z: number, colour: string, radius: number) =>
    turned([x, -40, z], 1, `0 ${radius}, 330 ${radius}`, colour)
  // Sheets 24 thick sit at a pitch of 26. Rods of radius 30 stand 64 apart, and each layer shifts
  // by 32 and rises 54, which keeps centres about 62.8 apart, so no rod cuts into another.
  return [
    ...['#f4f6f8', main, '#2a3346', '#e9dcc0', '#3f9b6c', '#f4f6f8', '#2f7de1'].map((colour, i) =>
      box([(i % 3) * 9, 0, i * 26], [250, 290, 24], colour),
    ),
    rod(296, 30, '#f4f6f8', 30),
    rod(360, 30, '#2a3346', 30),
    rod(424, 30, '#e9dcc0', 30),
    rod(328, 84, main, 30),
    rod(392, 84, '#3f9b6c', 30),
    rod(360, 138, '#2f7de1', 30),
  ]
}

export function film({ main }: Look): Solid[] {
  // Repeating the distance `length` with a smaller radius makes the flat end face, from which the
  // core sticks out 8 units. The mouth has to sit at `length + 8`, on the tip of that core.
  const roll = (at: Point, axis: 0 | 2, length: number, radius: number, colour: string) => [
    turned(
      at,
      axis,
      `0 ${radius}, ${length} ${radius}, ${length} ${radius * 0.36}, ${length + 8} ${radius * 0.36} #c9a26a`,
      colour,
      'steel',
    ),
    mouth(add(at, along(axis, length + 8)), axis, radius * 0.27, '#a8824f'),
  ]
  return [
    box([-20, -78, 0], [330, 40, 1.5], '#dcecf6'),
    ...roll([0, 20, 72], 0, 290, 72, '#c5dff0'),
    ...roll([60, 190, 0], 2, 210, 66, tone(main, 0.35)),
    ...roll([220, 200, 0], 2, 260, 58, '#e9eff5'),
  ]
}

export function pipes({ main }: Look): Solid[] {
  const colours = ['#f1f4f7', main, '#2a3346', '#f1f4f7', '#2f7de1', main, '#f1f4f7', '#3f9b6c', '#2a3346', main]
  // Gives ten spots, one for each entry in `colours`, so both must change together. Neighbours are
  // 84 apart in a row and about 83.4 between rows, just over the 82 of two radii.
  const spots = [4, 3, 2, 1].flatMap((count, row) =>
    Array.from({ length: count }, (_, i): [number, number] => [i * 84 + row * 42, 41 + row * 72]),
  )
  return spots.flatMap(([x, z], i) => tube([x, -60, z], 1, 380, 41, i % 3 ? 9 : 6, colours[i]!))
}

/**
 * Outlines are fractions of height and radius. The band's 1.01 keeps it just outside the body's 1,
 * and the cap starts where the body ends: for height 330 and radius 58, at 297 with radius 27.26.
 */
const bottle = (x: number, y: number, height: number, radius: number, colour: string, cap: string) => [
  turned([x, y, 0], 2, scaled('0 .88, .04 1, .64 1, .74 .86, .84 .5, .9 .4', height, radius), colour, 'glass'),
  turned(
    [x, y, 0],
    2,
    scaled('.26 1.01, .52 1.01', height, radius),
    tone(cap, 0.15),
    'paint',
    scaled('.29 1, .49 1', height, radius),
  ),
  turned([x, y, 0], 2, scaled('.9 .47, .985 .45', height, radius), cap, 'paint', scaled('.92 .47', height, radius)),
]

export function bottles({ main }: Look): Solid[] {
  return [
    ...bottle(0, 60, 330, 58, '#8fcdf0', '#2f7de1'),
    ...bottle(140, 80, 370, 62, '#9adfc0', '#2f9e62'),
    ...bottle(275, 50, 300, 56, '#f2b98d', main),
    ...bottle(205, -60, 210, 44, '#a9d8ef', main),
  ]
}

export function preforms({ main }: Look): Solid[] {
  const preform = (x: number, y: number, colour: string) => [
    turned(
      [x, y, 0],
      2,
      '0 12, 8 22, 20 26, 150 27, 168 30, 168 41, 176 41, 176 31, 216 31',
      colour,
      'glass',
      '186 33, 196 33, 206 33',
    ),
    mouth([x, y, 216], 2, 25, colour),
  ]
  const colours = ['#8fcdf0', '#9adfc0', tone(main, 0.35)]
  return [0, 1, 2].flatMap((row) => [0, 1, 2].flatMap((i) => preform(i * 92 + row * 14, 160 - row * 92, colours[i]!)))
}

export function crates({ main }: Look): Solid[] {
  const grid =
    '<path d="M0 22h300M0 112h300M60 22v90M120 22v90M180 22v90M240 22v90" stroke="#fff" stroke-opacity=".3" stroke-width="5"/>' +
    '<path d="M0 0h300v14h-300z" fill="#fff" fill-opacity=".28"/><rect x="112" y="34" width="76" height="24" rx="12" fill="#10183a" fill-opacity=".55"/>'
  // Derives the 200 wide end from the 300 wide front by text: the lines shorten, the window moves
  // from 112 to 62 to stay centred, and the bar at 240 goes. The searches need the exact wording
  // of `grid`; a mismatch changes nothing and raises no error.
  const end = grid.replaceAll('300', '200').replace('<rect x="112"', '<rect x="62"').replace('M240 22v90', '')
  const inner =
    '<path d="M14 12h272v176h-272z" fill="url(down #10183a99 #10183a44)"/><path d="M14 12h272v60h-272z" fill="#fff" fill-opacity=".1"/>'
  const crate = (x: number, y: number, z: number, colour: string) =>
    box([x, y, z], [300, 200, 124], colour, { front: grid, side: end, top: inner })
  return [crate(0, 0, 0, '#2f7de1'), crate(0, 0, 124, main), crate(0, 0, 248, '#2f9e62')]
}

export function caps({ main }: Look): Solid[] {
  // The height is 0.95 of the radius, 83.6 for radius 88, which is why stacked caps start at z 84.
  const cap = (x: number, y: number, z: number, radius: number, colour: string) =>
    turned(
      [x, y, z],
      2,
      `0 ${radius}, ${radius * 0.2} ${radius}, ${radius * 0.24} ${radius * 0.95}, ${radius * 0.85} ${radius * 0.93}, ${radius * 0.95} ${radius * 0.84}`,
      colour,
      'paint',
      `${radius * 0.22} ${radius * 0.97}`,
    )
  const ribbed = (x: number, y: number, z: number, radius: number, colour: string): Solid => {
    const solid = cap(x, y, z, radius, colour)
    return {
      ...solid,
      draw(view) {
        const [left, top] = view.flat([x, y, z])
        // Half steps spread 17 ribs over the near half, with the ninth facing the camera. `drop`
        // follows the curve of the base, and each rib runs from 0.28 to 0.8 of the radius in
        // height, inside the side wall that spans 0.24 to 0.85.
        const ribs = Array.from({ length: 17 }, (_, i) => {
          const angle = ((i + 0.5) * Math.PI) / 17
          const drop = Math.sin(angle) * radius * 0.94 * view.eye[2]
          return `M${round(left - Math.cos(angle) * radius * 0.94)} ${round(top + drop - radius * 0.28 * view.up[2])}v${round(-radius * 0.52 * view.up[2])}`
        })
        return `${solid.draw(view)}<path d="${ribs.join('')}" stroke="#10183a" stroke-opacity=".3" stroke-width="${round(radius * 0.045)}"/>`
      },
    }
  }
  return [
    ribbed(0, 170, 0, 88, '#2f7de1'),
    ribbed(200, 190, 0, 88, '#f4f6f8'),
    ribbed(0, 170, 84, 88, main),
    ribbed(110, 0, 0, 96, main),
    ribbed(-70, -10, 0, 62, '#2f9e62'),
    ribbed(290, 20, 0, 66, '#f6c324'),
    ribbed(200, 190, 84, 88, '#2f9e62'),
  ]
}
