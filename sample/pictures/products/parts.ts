/*
 * Assembles machine parts from boxes, turned bodies, balls and cables at fixed coordinates, with z
 * 0 as the floor. Each builder takes its accent colours from the look and returns solids whose
 * `draw` runs later with a view. Details such as bolts, plates and vents are SVG text handed to a
 * box face, so they use that face's own coordinates. Parts that touch share a boundary number, and
 * thin discs stand a fraction proud of the surface behind them; moving one part means moving those
 * that build on it.
 */
import { dial, lamps, plate, vents } from '../art'
import { ball, box, cable, mouth, turned, type Point, type Solid } from '../solid'
import { bolts, corners, motor, steel, tube, type Look } from './look'

export function mouldBase({ main }: Look): Solid[] {
  const pale = '#cdd5df'
  const holes = bolts(9, [26, 26], [274, 26], [26, 194], [274, 194])
  // `slab` fills in `{h}` as its height less 8, so the lines keep 4 units clear at both ends: a 24
  // high slab gets lines of 16.
  const edge = '<path d="M16 4v{h}M284 4v{h}" stroke="#10183a" stroke-opacity=".12" stroke-width="3"/>'
  const slab = (z: number, height: number, wide: number, colour: string) =>
    box([-wide, 0, z], [300 + wide * 2, 220, height], colour, { front: edge.replaceAll('{h}', `${height - 8}`) })
  // Reads upwards from the floor, each z being the sum of the heights below. The rails span 24 to
  // 86, the two steel plates float between them, and the pillars fill the opening from 160 to 226.
  // The last disc sits at 303.2, just above the ring that ends at 303.
  return [
    slab(0, 24, 22, steel),
    box([0, 0, 24], [52, 220, 62], pale),
    box([248, 0, 24], [52, 220, 62], pale),
    box([58, 6, 30], [184, 208, 14], steel),
    box([58, 6, 48], [184, 208, 14], steel),
    slab(86, 30, 0, steel),
    box([0, 0, 116], [300, 220, 44], pale, {
      front: plate('MB-3030', 20, 30, 22, main) + bolts(8, [220, 22], [256, 22]),
      top: '<rect x="66" y="44" width="168" height="132" rx="6" fill="url(down #5d6a7b #8d9aab)"/>',
    }),
    ...corners(32, 32, 236, 156).map(([x, y]) => turned([x, y, 160], 2, '0 13, 66 13', '#e3e9f0', 'steel')),
    box([0, 0, 226], [300, 220, 44], pale, { front: bolts(8, [40, 22], [76, 22]) }),
    box([-22, 0, 270], [344, 220, 24], steel, { top: holes.replaceAll('cx="', 'cx="2') }),
    turned([150, 110, 294], 2, '0 40, 9 40, 9 14', '#e3e9f0', 'steel'),
    turned([150, 110, 303.2], 2, '0 13, 0.2 13', '#39424f'),
  ]
}

export function mould({ main }: Look): Solid[] {
  const cup = (x: number, y: number) =>
    `<rect x="${x}" y="${y}" width="62" height="78" rx="14" fill="url(slant #55606f #c6d0db)" stroke="#39424f" stroke-width="2"/>` +
    `<rect x="${x + 11}" y="${y + 12}" width="40" height="54" rx="9" fill="url(slant #8492a3 #e8eef4)"/>`
  // The runner's cross strokes span 92 to 128, exactly the space between the cups, whose inner
  // edges are 30 + 62 and 128.
  const cavities = `${cup(30, 26)}${cup(128, 26)}${cup(30, 136)}${cup(128, 136)}<path d="M110 66v110M92 66h36M92 176h36" stroke="#39424f" stroke-width="5"/>${bolts(8, [14, 14], [206, 14], [14, 226], [206, 226])}`
  const hose = (z: number, colour: string) => turned([36, -16, z], 1, '0 8, 16 8', colour)
  // Runs along x as two halves, 0 to 118 and 262 to 376. The gap between them leaves the
  // `cavities` side visible, and the pins reach 90 into it, to 208, so they stop short of the
  // other half.
  return [
    box([0, 0, 0], [22, 220, 240], '#9fabba'),
    box([22, 0, 0], [44, 220, 240], '#c3ccd7', { front: bolts(5, [22, 20], [22, 220]) }),
    box([66, 0, 0], [52, 220, 240], '#d3dae3', { side: cavities, front: `<path d="M0 0h52v16h-52z" fill="${main}"/>` }),
    hose(70, '#2f7de1'),
    hose(110, '#e8443a'),
    hose(150, '#2f7de1'),
    ...corners(24, 24, 172, 192).map(([y, z]) => turned([118, y, z], 0, '0 9, 84 9, 90 6', '#e9eef4', 'steel')),
    box([262, 0, 0], [52, 220, 240], '#d3dae3', {
      front: `<path d="M0 0h52v16h-52z" fill="${main}"/>` + bolts(7, [26, 90], [26, 130], [26, 170]),
    }),
    box([314, 0, 0], [40, 220, 240], '#c3ccd7', { front: bolts(5, [20, 20], [20, 220]) }),
    box([354, 0, 0], [22, 220, 240], '#9fabba'),
    turned([376, 110, 120], 0, '0 38, 9 38, 9 14', '#e3e9f0', 'steel'),
    turned([385.2, 110, 120], 0, '0 13, 0.2 13', '#39424f'),
    turned([92, 110, 240], 2, '0 7, 10 7, 10 14, 18 14', '#39424f'),
    turned([288, 110, 240], 2, '0 7, 10 7, 10 14, 18 14', '#39424f'),
  ]
}

export function hotRunner({ main }: Look): Solid[] {
  const drops = corners(30, 30, 240, 120)
  // The nozzles end at 130, the underside of the manifold, and the discs start at 170, its top. A
  // colour in an outline paints just the stretch that ends there, so 30 to 60 is copper while its
  // neighbours stay steel.
  return [
    ...drops.map(([x, y]) =>
      turned(
        [x, y, 0],
        2,
        '0 3, 14 11, 30 11, 30 15, 60 15 #c98f55, 60 12, 72 12, 72 15, 104 15 #c98f55, 104 22, 130 22',
        steel,
        'steel',
      ),
    ),
    box([0, 4, 130], [300, 52, 40], '#c6cfd9', {
      front: bolts(7, [30, 20], [270, 20]) + `<path d="M52 12h196M52 28h196" stroke="#c98f55" stroke-width="6"/>`,
    }),
    box([0, 124, 130], [300, 52, 40], '#c6cfd9'),
    box([122, 56, 130], [56, 68, 40], '#c6cfd9'),
    turned([150, 90, 170], 2, '0 26, 14 26, 14 17, 44 17, 44 9', '#e3e9f0', 'steel'),
    ...drops.map(([x, y]) => turned([x, y, 170], 2, '0 17, 10 17', '#e3e9f0', 'steel')),
    ...[0, 1, 2].map((i) =>
      cable(
        6,
        ['#e8443a', main, '#2f7de1'][i]!,
        [250 - i * 14, 20, 170],
        [270 - i * 10, 0, 260],
        [340, 20, 250 - i * 8],
        [372, 40, 170 - i * 9],
      ),
    ),
    box([362, 18, 120], [50, 60, 60], '#39424f', {
      front: lamps(12, 16, 13, '#3fbf5f', '#f7b52c') + vents(8, 32, 34, 22),
    }),
  ]
}

export function screwAndBarrel({ main }: Look): Solid[] {
  // Each flight climbs from the root radius 13 to 24 and falls back within 10 units, at a pitch of
  // 25. The last starts at 412 and ends at 422, before the shank at 440. Put into `screw`, the
  // array joins with commas, which is also the separator of an outline.
  const flights = Array.from({ length: 15 }, (_, i) => 62 + i * 25).map(
    (x) => `${x} 13, ${x + 2} 24, ${x + 8} 24, ${x + 10} 13`,
  )
  const screw = `0 2, 26 16, 34 16, 34 24, 44 24, 44 13, ${flights}, 440 13, 440 19, 500 19`
  return [
    ...tube([30, 120, 42], 0, 420, 36, 16, '#b9c3cf', 'steel'),
    turned([0, 120, 42], 0, '0 54, 30 54', '#cfd7e0', 'steel'),
    turned([-0.5, 120, 42], 0, '0 20, 0.3 20', '#2a3346'),
    turned([0, 0, 28], 0, screw, '#d5b878', 'steel'),
    ...[20, 420].map((x) => box([x, 84, 0], [26, 72, 8], main)),
    box([420, -16, 0], [26, 32, 9], main),
  ]
}

export function gearPump({ body, main, dark }: Look): Solid[] {
  // Eight bolts at 45 degree steps on a radius of 56 around 75, 75; the second lands at 115, 115.
  // The translation by 5 where they are drawn brings them to the centre of the circles at 80, 75.
  const flange = bolts(
    7,
    ...[0, 1, 2, 3, 4, 5, 6, 7].map((i): [number, number] => [
      75 + Math.round(56 * Math.cos((i * Math.PI) / 4)),
      75 + Math.round(56 * Math.sin((i * Math.PI) / 4)),
    ]),
  )
  // Pump, coupling and motor share the axis y 75, z 130. The coupling covers 170 to 242, where the
  // gearbox begins, and the motor starts at its far side, 302.
  return [
    box([0, 0, 0], [340, 150, 20], dark),
    box([20, 18, 20], [140, 114, 36], '#5d6a7b'),
    box([10, 10, 56], [160, 130, 150], '#c3ccd7', {
      front:
        '<circle cx="80" cy="75" r="68" fill="url(slant #eef2f6 #98a5b5)"/><circle cx="80" cy="75" r="36" fill="url(slant #39424f #76859a)"/>' +
        `<g transform="translate(5)">${flange}</g>`,
      top: bolts(8, [22, 22], [138, 22], [22, 108], [138, 108]),
    }),
    turned([90, 75, 206], 2, '0 18, 16 18, 16 24, 24 24', steel, 'steel'),
    turned([170, 75, 130], 0, `0 34, 14 34, 14 12, 44 12, 44 26, 58 26 ${main}, 58 12, 72 12`, steel, 'steel'),
    box([242, 30, 20], [60, 90, 160], main, {
      front: plate('GP', 10, 50, 30) + vents(10, 90, 40, 50),
      side: vents(14, 90, 60, 50),
    }),
    motor([302, 75, 130], 0, 120, 46, body),
    box([340, 40, 20], [60, 70, 64], dark),
  ]
}

export function heaterBands({ main }: Look): Solid[] {
  // The clamp overlaps the band by 2 units in depth so no gap shows, and covers the middle half of
  // its height. With height 84 it runs from 21 to 63 above the base, its bolt halfway up.
  const ring = (x: number, y: number, z: number, radius: number, height: number, colour: string): Solid[] => [
    turned(
      [x, y, z],
      2,
      `0 ${radius}, ${height} ${radius}`,
      colour,
      'steel',
      `${height * 0.2} ${radius}, ${height * 0.8} ${radius}`,
    ),
    mouth([x, y, z + height], 2, radius * 0.88, '#a8b3c1'),
    box([x - 14, y - radius - 14, z + height * 0.25], [28, 16, height * 0.5], '#e3e9f0', {
      front: bolts(5, [14, Math.round(height * 0.25)]),
    }),
  ]
  return [
    ...ring(110, 150, 0, 96, 84, '#cdb083'),
    ...ring(110, 150, 84.5, 96, 70, '#c3ccd7'),
    ...ring(290, 90, 0, 72, 62, '#c3ccd7'),
    ...ring(170, -60, 0, 50, 44, '#cdb083'),
    cable(7, main, [296, 0, 30], [310, -50, 10], [340, -90, 4], [420, -60, 3]),
    cable(7, '#e9eef4', [282, 0, 30], [290, -70, 10], [340, -110, 4], [424, -84, 3]),
  ]
}

export function servoMotor({ main, dark }: Look): Solid[] {
  return [
    box([0, 0, 0], [26, 150, 150], '#c3ccd7'),
    turned([-8, 75, 75], 0, '0 52, 8 52', '#dfe6ee', 'steel'),
    turned([-74, 75, 75], 0, '0 15, 4 18, 66 18', '#e9eef4', 'steel'),
    box([26, 8, 8], [190, 134, 134], '#333c49', {
      front: vents(10, 18, 170, 34, 11) + vents(10, 90, 170, 34, 11) + plate('SERVO 3.8kW', 16, 76, 23),
      top: '<path d="M10 20h170M10 114h170" stroke="#fff" stroke-opacity=".2" stroke-width="4"/>',
    }),
    box([216, 0, 0], [18, 150, 150], '#4a5565'),
    turned([234, 75, 75], 0, '0 62, 52 62, 60 54', dark, 'paint', '14 62, 26 62, 38 62'),
    box([150, 46, 142], [54, 58, 36], main, { front: bolts(5, [10, 10], [44, 10], [10, 27], [44, 27]) }),
    turned([100, 75, 142], 2, '0 20, 24 20, 24 16, 40 16', steel, 'steel'),
    cable(15, '#2b3340', [204, 75, 160], [270, 75, 170], [300, 20, 120], [330, -30, 6]),
  ]
}

export function bearing({ main }: Look): Solid[] {
  // The second body paints concentric faces by stepping the radius down at almost no height: the
  // seal at 85, steel at 62 and the dark bore at 44. It tops out at 48.5, so the bearing stacked
  // on it starts at 48.6.
  const flat = (z: number, seal: string) => [
    turned([70, 130, z], 2, '0 101, 3 104, 45 104, 48 101', '#c9d2dc', 'steel'),
    turned([70, 130, z + 48], 2, `0 85, .2 85 ${seal}, .2 62, .4 62, .4 44, .5 44 #2a3346`, '#c9d2dc', 'steel'),
  ]
  const balls = Array.from({ length: 11 }, (_, i): Solid => {
    const angle = (i * Math.PI * 2) / 11
    return ball([232 + 84 * Math.cos(angle), -20, 122 + 84 * Math.sin(angle)], 17, '#dfe6ee')
  })
  const upright: Point = [232, 0, 122]
  // The standing bearing is layered towards negative y. The balls are drawn around y -20, but
  // their bounds are replaced by one thin slab from -1 to -0.6, which lies between the dark disc
  // and the inner ring at -1.6. Ball centres at 84 with radius 17 stay within the 66 to 104 race.
  return [
    ...flat(0, main),
    ...flat(48.6, '#39424f'),
    turned(upright, 1, '0 122, 52 122', '#c9d2dc', 'steel'),
    turned([232, -0.4, 122], 1, '0 104, 0.2 104 #4a5565', '#4a5565'),
    ...balls.map((solid) => ({ ...solid, low: [100, -1, 0] as Point, high: [360, -0.6, 244] as Point })),
    turned([232, -1.6, 122], 1, '0 66, 0.3 66', '#d5dce5', 'steel'),
    turned([232, -2.2, 122], 1, '0 46, 0.3 46', '#2a3346'),
  ]
}

export function hydraulicValve({ main }: Look): Solid[] {
  // Valves 90 wide repeat every 106. Their solenoids use negative distances, so they grow forwards
  // from the valve face at y 22 to -54, where the pin takes over.
  return [
    box([0, 0, 0], [330, 140, 76], '#5d6a7b', {
      front: [55, 165, 275]
        .map(
          (x) =>
            `<circle cx="${x}" cy="38" r="21" fill="url(slant #2a3346 #8b97a8)" stroke="#c3ccd7" stroke-width="5"/>`,
        )
        .join(''),
      side: '<circle cx="70" cy="38" r="21" fill="#2a3346" stroke="#c3ccd7" stroke-width="5"/>',
    }),
    ...[0, 1, 2].flatMap((i): Solid[] => [
      box([14 + i * 106, 22, 76], [90, 96, 74], i === 1 ? main : '#8fa0b3', {
        front: plate(['V-06', 'V-10', 'V-16'][i]!, 12, 46, 20),
        top: bolts(6, [14, 14], [76, 14], [14, 82], [76, 82]),
      }),
      turned([59 + i * 106, 22, 112], 1, '-76 25, -70 29, 0 29', '#2f3845', 'paint', '-20 29, -50 29'),
      turned([59 + i * 106, -54, 112], 1, '-10 9, 0 9', '#e3e9f0', 'steel'),
      box([38 + i * 106, -34, 141], [42, 34, 24], '#20293a'),
    ]),
    turned([30, 100, 150], 2, '0 7, 26 7', steel, 'steel'),
    turned([30, 96, 200], 1, '-18 30, 0 30', '#e3e9f0', 'steel'),
    upDial(30, 77, 200),
  ]
}

/**
 * Keeps the bounds of a thin disc but swaps its drawing for `dial`, which gets a rounded screen
 * position and a size, nothing of the view's tilt. As a `const` below its user, it exists only
 * once the module has loaded, so `hydraulicValve` must not be called before that.
 */
const upDial = (x: number, y: number, z: number): Solid => ({
  ...turned([x, y, z], 1, '0 24, 0.5 24', '#ffffff'),
  draw: (view) => {
    const [left, top] = view.flat([x, y, z])
    return dial(Math.round(left), Math.round(top), 23)
  },
})
