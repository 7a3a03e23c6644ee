/*
 * Models eleven plastics machines as lists of boxes, turned shapes and shared parts, coloured by
 * the look passed in. There is no layout step: x runs along the machine, y from front to back and
 * z upwards, and neighbouring parts meet because their hand-written numbers add up. Changing one
 * length therefore means shifting what follows it, and often the close-up point in the catalogue
 * as well. Panels, lamps and vents are markup strings joined for one face of a box, where later
 * pieces cover earlier ones.
 */
import { door, lamps, pane, plate, screen, stripe, vents } from '../art'
import { bar, box, cable, turned, type Solid } from '../solid'
import { barrel, beacon, castors, hopper, legs, motor, steel, type Look } from './look'

/**
 * The clamp housing ends at 74 + 204 = 278, the fixed plate at 304, and the barrel runs from there
 * to 398, where the drive box begins. The hopper starts at that box's top, 86 + 66 = 152.
 */
export function injectionMachine({ body, main, dark }: Look): Solid[] {
  // Painted from back to front: the pane, the rods, the mould halves, then the glare over them.
  // The glare spans 14 to 96, the same height as the pane, so it stays within the glass.
  const inside =
    pane(14, 14, 168, 82) +
    '<path d="M24 40h148M24 72h148" stroke="#dfe8f0" stroke-width="5" opacity=".7"/>' +
    '<path d="M40 24h20v64h-20zM128 24h24v64h-24z" fill="#c9d4de" opacity=".75"/><path d="M62 34h28v44h-28zM98 34h28v44h-28z" fill="#8495a8" opacity=".9"/>' +
    '<path d="M60 14h46l-50 82h-42v-8z" fill="#fff" opacity=".13"/><path d="M98 14v82" stroke="#1c2a3c" stroke-width="3"/>'
  // The control panel's front is at y -14, ahead of the cabinet at 0, and is the face the close-up
  // aims at.
  return [
    box([8, 8, 0], [504, 104, 10], dark),
    box([0, 0, 10], [520, 120, 62], body, {
      front:
        stripe(0, 520, 8, main) +
        door(84, 16, 92, 38) +
        door(182, 16, 92, 38) +
        vents(312, 22, 70, 30) +
        vents(400, 22, 70, 30),
      side: vents(24, 20, 72, 32),
    }),
    turned([6, 60, 124], 0, '0 20, 10 30, 50 30', steel, 'steel'),
    box([40, 8, 72], [34, 104, 104], dark),
    box([74, 2, 72], [204, 116, 112], body, { front: inside, top: stripe(0, 204, 10, main) }),
    box([278, 6, 72], [26, 108, 116], main),
    barrel([304, 60, 122], 94, 12, 4),
    box([394, 24, 72], [112, 72, 14], dark),
    box([398, 28, 86], [104, 64, 66], body, {
      front: stripe(46, 104, 12, main) + plate('VT 160', 12, 32, 20, main),
      side: vents(10, 12, 44, 30),
    }),
    hopper(424, 60, 152, 27, '#e6ebf1', main),
    box([470, 34, 152], [26, 52, 20], dark),
    box([276, -14, 88], [52, 12, 78], dark, {
      front:
        screen(5, 6, 42, 36) +
        lamps(12, 54, 9, '#3fbf5f', '#f7b52c', '#fff', '#e8443a') +
        '<path d="M8 66h36" stroke="#8b97a8" stroke-width="4"/>',
    }),
    beacon(92, 96, 184),
  ]
}

/**
 * The line is one chain along x: the head covers 2 to 74, the barrel ends at 282, the feed block
 * at 326 and the gearbox at 402, where the motor starts. A longer barrel moves the last three and
 * the hopper.
 */
export function extruder({ body, main, dark }: Look): Solid[] {
  // The supports end at z 84, between the underside of the barrel at 87 and that of its bands at
  // about 81, so the barrel looks carried.
  return [
    box([30, 20, 0], [470, 76, 10], dark),
    box([30, 14, 10], [470, 88, 52], body, {
      front: stripe(36, 470, 8, main) + [60, 170, 280, 390].map((x) => door(x - 40, 6, 90, 26)).join(''),
    }),
    ...[90, 160, 230].flatMap((x) => [box([x, 36, 62], [40, 44, 22], main, { front: vents(5, 5, 30, 14, 5) })]),
    barrel([74, 58, 104], 208, 17, 6),
    turned([2, 58, 104], 0, '0 9, 14 9, 44 20, 56 20, 56 28, 72 28', steel, 'steel'),
    box([282, 28, 62], [44, 60, 72], dark),
    hopper(304, 58, 134, 30, body, main),
    box([326, 22, 62], [76, 72, 86], main, {
      front: '<circle cx="38" cy="40" r="18" fill="#fff" fill-opacity=".25"/>',
      top: '<rect x="16" y="16" width="44" height="40" rx="4" fill="#10183a" fill-opacity=".25"/>',
    }),
    motor([402, 58, 102], 0, 88, 30, dark),
    box([330, 120, 0], [110, 44, 226], body, {
      front:
        screen(18, 22, 44, 30) +
        lamps(76, 30, 12, '#3fbf5f', '#e8443a') +
        vents(18, 150, 74, 44) +
        stripe(74, 110, 8, main),
      side: vents(8, 150, 26, 44),
    }),
  ]
}

/**
 * Strands run from x -34 to 24, the die's left face; the die ends at 50, where the first block
 * begins. At the other end the gearbox stops at 390, the coupling at 406, and the motor follows.
 */
export function twinScrew({ body, main, dark }: Look): Solid[] {
  // A step of 41 with a width of 38 leaves seams of 3. The last block ends at 255 + 38 = 293, just
  // short of the gearbox at 298, so a seventh would run into it.
  const blocks = Array.from({ length: 6 }, (_, i) =>
    box([50 + i * 41, 36, 82], [38, 48, 46], i % 2 ? steel : '#c8d0da', {
      front:
        '<path d="M5 8h28M5 38h28" stroke="#10183a" stroke-opacity=".35" stroke-width="3"/><circle cx="19" cy="23" r="6" fill="#c08a52"/>',
    }),
  )
  // The side feeder reaches from y -8 to 36, the front of the blocks. Its small hopper starts at z
  // 118, the feeder's axis at 106 plus its radius of 12, while the main hopper stands on the block
  // tops at 128.
  return [
    box([40, 14, 0], [470, 92, 10], dark),
    box([40, 10, 10], [470, 100, 56], body, {
      front: stripe(40, 470, 9, main) + [56, 166, 276, 386].map((x) => vents(x - 30, 10, 70, 24, 6)).join(''),
    }),
    box([56, 44, 66], [230, 32, 16], dark),
    ...blocks,
    box([24, 40, 88], [26, 40, 34], dark, { side: lamps(8, 17, 8, '#f2f5f8', '#f2f5f8', '#f2f5f8', '#f2f5f8') }),
    ...[52, 60, 68].map((y) => turned([-34, y, 104], 0, '0 2, 58 2', main)),
    hopper(250, 60, 128, 26, body, main),
    turned([126, 60, 128], 2, '0 11, 20 11, 20 15, 26 15', steel, 'steel'),
    turned([188, 36, 106], 1, '-44 12, 0 12', steel, 'steel'),
    hopper(188, 4, 118, 15, body, main),
    box([298, 26, 66], [92, 68, 84], main, { front: plate('TSE-75', 12, 48, 21) }),
    turned([390, 60, 108], 0, '0 14, 16 14', dark),
    motor([406, 60, 108], 0, 100, 36, body),
  ]
}

/**
 * The layout mirrors around x 125. The mould halves end at 108 and begin again at 142, leaving a
 * gap of 34 for the hanging tube, and the rams fill the spaces from 22 to 62 and 188 to 228
 * between posts and moulds.
 */
export function blowMachine({ body, main, dark }: Look): Solid[] {
  // Heights stack as base to 46, posts to 196 and deck to 210, where the die head and extruder box
  // start. The finished bottles stand in front on a table whose top is 40 + 5 = 45.
  return [
    box([0, 0, 0], [250, 150, 46], body, {
      front: stripe(0, 250, 8, main) + vents(20, 20, 90, 20) + door(136, 14, 92, 26),
      side: vents(24, 18, 100, 20),
    }),
    box([10, 100, 46], [230, 46, 150], steel),
    ...[6, 228].map((x) => box([x, 4, 46], [16, 16, 150], main)),
    ...[62, 142].map((x) =>
      box([x, 30, 70], [46, 66, 84], steel, {
        front: '<path d="M8 12h30M8 72h30" stroke="#10183a" stroke-opacity=".3" stroke-width="4"/>',
        side: '<path d="M24 14h18v8q8 4 8 12v32h-34v-32q0-8 8-12z" fill="#10183a" fill-opacity=".35"/>',
      }),
    ),
    ...[22, 188].map((x) => turned([x, 56, 106], 0, '0 11, 40 11', steel, 'steel')),
    cable(14, '#d9f1fb', [125, 62, 84], [125, 62, 190]),
    box([0, 0, 196], [250, 150, 14], dark),
    turned([125, 62, 210], 2, '0 24, 34 24, 40 18', steel, 'steel'),
    barrel([146, 74, 232], 38, 13, 2),
    box([184, 44, 210], [60, 60, 52], main, { front: plate('BM-5L', 5, 32, 16) }),
    hopper(212, 74, 262, 24, body, main),
    box([250, 16, 0], [18, 60, 178], dark, {
      side: screen(10, 16, 40, 34) + lamps(16, 64, 14, '#3fbf5f', '#f7b52c', '#e8443a'),
    }),
    box([20, -56, 0], [190, 44, 40], dark),
    box([14, -58, 40], [202, 48, 5], steel),
    ...[38, 100, 162].map((x) => turned([x, -34, 45], 2, `0 15, 32 15, 46 7, 58 7 ${main}`, '#d9f1fb')),
  ]
}

/**
 * The feed hood is a y and z outline drawn out along x. It starts on the chamber's top at 90 + 62
 * = 152 and leans out over the front to y -34.
 */
export function crusher({ body, main, dark }: Look): Solid[] {
  // The dark slab marks the feed opening and must lie just above the hood's sloping top. That
  // slope rises 32 over 168, so at y -30 it is near 236.8 and the slab starts at 237; with a lower
  // start it would sink into the hood.
  return [
    ...castors(10, 6, 170, 128, 10),
    box([0, 0, 20], [190, 140, 70], body, {
      front:
        '<rect x="20" y="14" width="120" height="50" rx="3" fill="url(down #d5dde6 #9aa7b7)" stroke="#10183a" stroke-opacity=".4"/>' +
        '<path d="M56 38h48" stroke="#39424f" stroke-width="7" stroke-linecap="round"/>',
      side: vents(30, 16, 80, 38),
    }),
    box([14, 8, 90], [162, 124, 62], main, {
      front: plate('PC-600', 54, 40, 26),
      side: '<circle cx="62" cy="30" r="20" fill="#fff" fill-opacity=".2"/>',
    }),
    bar([10, 152, 134, 152, 134, 268, -34, 236], 0, 24, 166, body),
    bar([-30, 237, 126, 267, 126, 268.5, -30, 238.5], 0, 32, 158, '#2b3340'),
    box([176, 34, 94], [16, 80, 60], dark, {
      side: '<circle cx="40" cy="30" r="22" fill="#f7b52c"/><path d="M40 16l14 25h-28z" fill="#2b3340"/>',
    }),
    box([18, -8, 98], [38, 16, 44], dark, {
      front: screen(6, 6, 18, 14) + lamps(9, 31, 10, '#3fbf5f', '#f7b52c', '#e8443a'),
    }),
  ]
}

/**
 * The bin stands on its plate at 56 + 10 = 66, and its profile is 256 long, so the top is at 322.
 * Colours within the profile tint the bands and lid without extra solids.
 */
export function dryer({ main, dark }: Look): Solid[] {
  // The blower's axis at z 52 and radius of 34 put its underside on the base at 18. Its motor
  // starts at y 90, where the blower's 40 depth ends, and the upright duct ends at 138, under the
  // control box.
  return [
    ...legs(10, 10, 140, 130, 60, 10, dark),
    box([0, 0, 56], [160, 150, 10], dark),
    turned([80, 75, 24], 2, '0 18, 32 18', steel, 'steel'),
    turned(
      [80, 75, 66],
      2,
      `0 24, 56 66, 92 66, 92 69, 100 69 ${main}, 100 66, 196 66, 196 70, 206 70 ${main}, 226 34 ${main}, 226 14, 250 14, 250 19, 256 19`,
      '#cfd8e2',
      'steel',
    ),
    box([58, -3, 184], [44, 12, 52], dark, { front: pane(5, 5, 34, 42) }),
    turned([150, 75, 110], 0, '0 12, 34 12', steel, 'steel'),
    turned([196, 75, 66], 2, '0 16, 72 16', steel, 'steel'),
    turned([196, 50, 52], 1, '0 34, 40 34', main),
    motor([196, 90, 52], 1, 50, 24, dark),
    box([166, 40, 0], [60, 90, 18], dark),
    box([170, 34, 138], [52, 26, 84], '#eef2f6', {
      front:
        screen(8, 8, 36, 22) + lamps(14, 44, 12, '#3fbf5f', '#f7b52c', '#e8443a') + plate('HD-100', 6, 72, 11, main),
      side: vents(5, 10, 16, 50),
    }),
  ]
}

/**
 * The round parts share the axis 106, 85, the centre of the 212 by 170 base. They stack from 76 to
 * 206 for the drum, to 250 for the lid, then the cap; a taller drum moves the last two and the
 * latch.
 */
export function mixer({ body, main, dark }: Look): Solid[] {
  return [
    ...castors(6, 10, 200, 150, 10),
    box([0, 0, 20], [212, 170, 56], main, {
      front: plate('MX-100', 20, 36, 24) + vents(130, 16, 64, 28),
      side: vents(20, 16, 130, 28),
    }),
    turned([106, 85, 76], 2, '0 60, 14 60, 20 90, 130 90', '#cfd8e2', 'steel'),
    turned([106, 85, 206], 2, '0 95, 9 95, 14 88, 34 56, 44 20', '#dde4ec', 'steel'),
    turned([106, 85, 250], 2, '0 11, 10 11, 10 16, 18 16', main),
    box([100, -16, 192], [12, 10, 28], dark),
    box([84, -30, 96], [44, 36, 34], steel, { front: '<path d="M7 8h30v18h-30z" fill="#2b3340"/>' }),
    box([212, 40, 50], [20, 76, 120], body, {
      side: screen(14, 14, 48, 28) + lamps(22, 60, 16, '#3fbf5f', '#f7b52c', '#e8443a') + vents(14, 84, 48, 26),
    }),
  ]
}

/**
 * Five blades at steps of 72 degrees fill the circle, each turned about the fan's own centre. The
 * guard rings come last so that they lie over the blades. The path writes minus signs in front of
 * computed values, so the radius must be positive.
 */
const fan = (x: number, y: number, radius: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="#2b3340"/><g fill="#8fa0b3">${[0, 72, 144, 216, 288].map((turn) => `<path d="M${x} ${y}q${radius * 0.5}-${radius * 0.9} ${radius * 0.8}-${radius * 0.2}z" transform="rotate(${turn} ${x} ${y})"/>`).join('')}</g>` +
  `<g fill="none" stroke="#dfe6ee" stroke-width="2.5"><circle cx="${x}" cy="${y}" r="${radius}"/>` +
  `<circle cx="${x}" cy="${y}" r="${radius * 0.66}"/><circle cx="${x}" cy="${y}" r="${radius * 0.3}"/></g>`

/**
 * The fans sit on the middle of the 142 deep top. With radius 52 they cover 18 to 122 and 142 to
 * 246, leaving a gap of 20 between them.
 */
export function chiller({ body, main }: Look): Solid[] {
  // The grille is recoloured to show on the dark panel beneath it. With a string pattern, replace
  // changes only the first match, so this depends on how vents writes its colour.
  return [
    ...castors(8, 6, 250, 130, 10),
    box([0, 0, 20], [266, 142, 196], body, {
      front:
        '<rect x="14" y="58" width="160" height="122" rx="3" fill="#39424f"/>' +
        vents(18, 64, 152, 112, 8).replace('#10183a', '#9fb0c2') +
        stripe(0, 266, 40, main) +
        plate('WATER CHILLER', 14, 27, 18) +
        screen(192, 64, 56, 34) +
        lamps(198, 114, 18, '#3fbf5f', '#f7b52c', '#e8443a') +
        door(186, 130, 66, 50),
      side: stripe(0, 142, 40, main) + vents(20, 60, 102, 110, 9),
      top: fan(70, 71, 52) + fan(194, 71, 52),
    }),
    ...[50, 80].map((z) => turned([266, 110, z], 0, '0 8, 14 8, 14 11, 22 11', steel, 'steel')),
  ]
}

/**
 * Heights chain down from the arm as well as up from the foot: the vertical arm starts at 76, the
 * wrist at 52, the gripper plate at 40 and the cups at 20, which is the top of the held part at -8
 * + 28. Raising the arm means raising all of these.
 */
export function robotArm({ body, main, dark }: Look): Solid[] {
  // The column carries the beam from 146 to 192 and the carriage to 208. The cross arm's front is
  // at y -70, where the vertical arm, 28 deep from -98, meets it.
  return [
    box([10, 30, 0], [110, 90, 14], dark),
    box([30, 44, 14], [70, 62, 132], body, {
      front: plate('VR5', 12, 36, 26, main) + vents(12, 56, 46, 50),
      side: vents(10, 56, 42, 50),
    }),
    box([0, 40, 146], [350, 56, 46], main, {
      front: plate('ROBOT', 20, 32, 27) + stripe(38, 350, 3, '#fff'),
      top: '<path d="M10 16h330M10 40h330" stroke="#10183a" stroke-opacity=".4" stroke-width="5"/>',
    }),
    box([350, 40, 142], [14, 56, 54], dark),
    box([236, 20, 192], [70, 90, 16], dark),
    box([250, -70, 208], [42, 190, 26], body, { side: stripe(10, 190, 6, main) }),
    box([252, -98, 76], [38, 28, 236], body, {
      front: stripe(0, 38, 26, main) + '<path d="M19 38v186" stroke="#5d6a7b" stroke-width="8"/>',
      side: stripe(0, 28, 26, main),
    }),
    turned([271, -84, 52], 2, '0 12, 24 12', dark),
    box([212, -94, 40], [118, 20, 12], steel),
    ...[228, 314].map((x) => turned([x, -84, 20], 2, '0 12, 8 5, 20 5', '#2b3340')),
    box([196, -120, -8], [150, 72, 28], '#4cb5ea', {
      front: '<path d="M0 7h150" stroke="#fff" stroke-opacity=".5" stroke-width="4"/>',
      top: '<rect x="8" y="8" width="134" height="56" rx="5" fill="#10183a" fill-opacity=".28"/>',
    }),
  ]
}

/**
 * The front rail ends at z 122, below the belt surface at 126, so the goods stay in full view; the
 * rear rail rises to 132 behind them.
 */
export function conveyor({ main, dark }: Look): Solid[] {
  // Left edges, 130 apart. Goods are 70 wide, so the last ends at 390, well before the belt's end
  // at 472.
  const goods = [60, 190, 320]
  // The rollers have radius 15 around z 112 and so reach 127, just above the belt block's top. The
  // motor starts at x 392, where its gearbox, 26 long from 366, ends.
  return [
    ...[30, 232, 434].flatMap((x) => [
      box([x, 4, 0], [12, 12, 100], steel),
      box([x, 104, 0], [12, 12, 100], steel),
      box([x, 16, 30], [12, 88, 10], steel),
    ]),
    turned([8, 8, 112], 1, '0 15, 104 15', dark),
    turned([472, 8, 112], 1, '0 15, 104 15', dark),
    box([8, 12, 100], [464, 96, 26], '#2f8f63', {
      top: '<path d="M0 20h464M0 76h464" stroke="#fff" stroke-opacity=".1" stroke-width="14"/>',
    }),
    box([0, 0, 98], [480, 10, 24], '#dfe5ec', {
      front: '<path d="M10 12h460" stroke="#10183a" stroke-opacity=".25" stroke-width="4"/>',
    }),
    box([0, 110, 98], [480, 10, 34], '#dfe5ec'),
    motor([392, -30, 72], 0, 60, 20, main),
    box([366, -46, 50], [26, 36, 46], dark),
    box([254, -12, 56], [46, 14, 56], main, {
      front: lamps(12, 16, 11, '#3fbf5f', '#f7b52c', '#e8443a') + screen(8, 28, 30, 18),
    }),
    ...goods.map((x, i) =>
      box([x, 30, 126], [70, 58, 46], i === 1 ? '#58b7ea' : '#f6a24b', {
        front: '<path d="M0 10h70M22 10v36M48 10v36" stroke="#fff" stroke-opacity=".4" stroke-width="3"/>',
        top: '<rect x="7" y="7" width="56" height="44" fill="#10183a" fill-opacity=".35"/>',
      }),
    ),
  ]
}

/**
 * Castors of radius 11 set the cabinet at z 22, and its 216 height puts the top at 238, where the
 * cap starts. A new castor size shifts the cabinet, the cap and the close-up point.
 */
export function temperatureController({ body, main, dark }: Look): Solid[] {
  // The door is drawn before the vents because they lie within it and would be covered. Each pipe
  // is a steel stub from x 120 to 140 with a coloured fitting after it, blue at z 60 and red at z
  // 110.
  return [
    ...castors(4, 8, 112, 210, 11),
    box([0, 0, 22], [120, 226, 216], body, {
      front:
        stripe(0, 120, 66, main) +
        screen(14, 14, 50, 38) +
        lamps(78, 24, 13, '#3fbf5f', '#f7b52c', '#e8443a') +
        '<path d="M78 44h28" stroke="#fff" stroke-width="6"/>' +
        door(10, 76, 100, 126) +
        vents(24, 130, 56, 56),
      side: stripe(0, 226, 66, main) + vents(30, 90, 166, 46, 9) + plate('180°C', 30, 46, 34),
      top: '<path d="M20 26h80M20 200h80" stroke="#10183a" stroke-opacity=".25" stroke-width="7"/>',
    }),
    ...[60, 110].flatMap((z, i) => [
      turned([120, 176, z], 0, '0 9, 20 9', steel, 'steel'),
      turned([140, 176, z], 0, '0 13, 10 13, 10 8, 26 8', i ? '#e8443a' : '#2f7de1'),
    ]),
    turned([60, 70, 238], 2, '0 8, 12 8', dark),
  ]
}
