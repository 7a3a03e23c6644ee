/*
 * Draws pictures such as people post from their phones, among them machine screens, a bill, a
 * repair and a tool wall, and small topic signs. Each post is a function without parameters, so
 * sights can list them and drawPost runs the one its number picks. Fragments are painted from back
 * to front. Solid things go through stand with the rectangle they are to take, while lettering and
 * flat parts are plain SVG.
 */
import { dial, lamps } from '../art'
import { accents, hall, person } from '../halls'
import { figure } from '../products'
import { ball, box, camera, model, stand, type Solid } from '../solid'
import { inTurn, label, picture, tone } from '../svg'

/* What people take with their phones: a screen, a bench, a bill. */

const rows = (
  x: number,
  y: number,
  width: number,
  step: number,
  ink: string,
  ...lines: [name: string, value: string][]
) =>
  lines
    .map(
      ([name, value], place) =>
        `<path d="M${x} ${y + place * step + 14}h${width}" stroke="${ink}" stroke-opacity=".16" stroke-width="2"/>` +
        `<text x="${x}" y="${y + place * step}" fill="${ink}" fill-opacity=".7">${name}</text>` +
        `<text x="${x + width}" y="${y + place * step}" text-anchor="end" font-weight="700" fill="${ink}">${value}</text>`,
    )
    .join('')

/** The panel of a machine, taken a little from the side. */
const panel = (title: string, body: string) =>
  picture(
    800,
    600,
    '<path d="M0 0h800v600H0z" fill="url(slant #c9d1da #8e9aa8)"/><g transform="rotate(-2 400 300)">' +
      '<rect x="60" y="50" width="680" height="500" rx="26" fill="url(down #3a4554 #222a35)"/>' +
      `<rect x="92" y="84" width="616" height="370" rx="8" fill="#0d2b45"/><path d="M92 84h616v52H92z" fill="#1b6fb5"/>` +
      `<text x="116" y="120" font-size="28" font-weight="700" fill="#fff">${title}</text>${lamps(600, 110, 32, '#4ade80', '#facc15', '#64748b')}${body}` +
      `${lamps(140, 502, 78, '#22a559', '#d33a31', '#e9a92b', '#e8edf2', '#e8edf2')}${dial(640, 502, 30)}</g>` +
      '<path d="M92 84l260 0-170 370H92z" fill="#fff" fill-opacity=".07"/>',
  )

/**
 * Five rows at a step of 52 run from 190 to 398, and the last rule lies at 412, still on the
 * screen, which ends at 454.
 */
const settings = () =>
  panel(
    '保压设定',
    `<g font-size="27">${rows(120, 190, 560, 52, '#cfe6ff', ['模温 动模 / 定模', '46 / 48 ℃'], ['保压一段', '62 bar  1.2 s'], ['保压二段', '48 bar  0.9 s'], ['保压三段', '30 bar  0.6 s'], ['切换位置', '9.5 mm'])}</g>`,
  )

/**
 * Both curves use the same x positions, so they can be compared point by point; they are furthest
 * apart at 540, by 96. A smaller y is higher on the screen. The grid has five lines, from 180 to
 * 404.
 */
const curve = () =>
  panel(
    '壁厚曲线',
    `<path d="${[0, 1, 2, 3, 4].map((i) => `M130 ${180 + i * 56}h540`).join('')}" stroke="#cfe6ff" stroke-opacity=".2" stroke-width="2"/>` +
      '<path d="M130 404L180 350 240 330 300 300 360 306 420 280 480 220 540 196 600 226 670 330" fill="none" stroke="#4ade80" stroke-width="6" stroke-linejoin="round"/>' +
      '<path d="M130 420L180 380 240 360 300 340 360 338 420 330 480 300 540 292 600 306 670 370" fill="none" stroke="#facc15" stroke-width="4" stroke-dasharray="12 9"/>',
  )

/**
 * Opaque and made for 800 by 600, so it has to come first in a picture of that size.
 */
const bench =
  '<path d="M0 0h800v600H0z" fill="url(down #d9b98c #b98f5c)"/><path d="M0 120h800M0 262h800M0 410h800M0 540h800" stroke="#8a6536" stroke-opacity=".35" stroke-width="4"/>'

/**
 * The figures are written out and hang together: 41,280 less 31,640 is 9,640, and 9,640 × 0.82 is
 * 7,904.8, shown without its fraction. Changing one means changing the others. The shadow stays
 * outside the turned group, and the red ring follows the amount so that it lies over it.
 */
const bill = () =>
  picture(
    600,
    800,
    '<path d="M0 0h600v800H0z" fill="url(down #d9b98c #b98f5c)"/><path d="M0 160h600M0 350h600M0 560h600" stroke="#8a6536" stroke-opacity=".35" stroke-width="4"/>' +
      '<path d="M98 96l430 22-20 640-440-24z" fill="#10183a" fill-opacity=".2"/><g transform="rotate(3 300 400)"><path d="M80 70h440v640H80z" fill="#fffef8"/>' +
      '<path d="M80 70h440v84H80z" fill="#1c8f78"/><text x="300" y="126" font-size="36" font-weight="700" text-anchor="middle" fill="#fff">电费通知单</text>' +
      `<g font-size="26">${rows(112, 216, 376, 62, '#33404f', ['去年 6 月', '41,280 度'], ['今年 6 月', '31,640 度'], ['少用', '9,640 度'], ['每度', '0.82 元'])}</g>` +
      '<text x="112" y="530" font-size="30" fill="#33404f">本月省下</text><text x="488" y="590" font-size="62" font-weight="700" text-anchor="end" fill="#d33a31">¥7,904</text>' +
      '<ellipse cx="300" cy="566" rx="216" ry="62" fill="none" stroke="#d33a31" stroke-width="5" transform="rotate(-4 300 566)"/>' +
      '<path d="M112 640h250M112 668h180" stroke="#c9d1da" stroke-width="10" stroke-linecap="round"/></g>',
  )

/**
 * Beam and jaws come first, then the slider that covers them where it sits. The group carries its
 * own place and tilt, so repair adds none.
 */
const caliper =
  '<g transform="translate(70 440)rotate(-8)"><path d="M0 0h520v34H0z" fill="url(down #eef2f6 #a9b4c1)"/><path d="M20 34l0 92 22-30V34zM110 34v100l-24-34V34z" fill="#b9c3ce"/>' +
  '<path d="M84-14h120v62H84z" fill="#39424f"/><path d="M94-4h76v34H94z" fill="#cfe3cf"/><text x="164" y="24" font-size="28" text-anchor="end" font-weight="700" fill="#22301f">0.10</text></g>'

const repair = () =>
  picture(
    800,
    600,
    `${bench}<path d="M60 70h430v270H60z" fill="#3f6f9b" transform="rotate(-3 270 200)"/>${stand(figure('screw', 1, 26, 24), 70, 60, 420, 270)}` +
      `${stand(figure('bearing', 2, 30, 34), 520, 80, 220, 190)}${caliper}` +
      '<g transform="translate(600 340)rotate(24)"><path d="M-14 0h28v170h-28z" fill="#d33a31"/><path d="M-6-110h12V0H-6z" fill="#c3ccd7"/></g>',
  )

/**
 * The transform works from right to left: the hall moves 165 to the left, then grows by 1.9, so
 * the 800 px show its units from 165 to about 586.
 */
const trial = () =>
  picture(
    800,
    800,
    `<g transform="scale(1.9)translate(-165 0)">${hall('#6fa890')}</g>${stand(figure('mould', 3, 34, 20), 90, 150, 430, 520)}` +
      `${person(640, 560, 330, '#2b5fa8')}${stand(figure('box', 1, 26, 26), 470, 470, 270, 240)}`,
  )

/**
 * size changes width and height but not the depth of 80, so cartons in a stack stay flush front
 * and back. The tape runs from 40 to 56, the middle of a full width of 96.
 */
const carton = (x: number, y: number, z: number, size = 1): Solid =>
  box([x, y, z], [96 * size, 80, 62 * size], '#d9a566', {
    front:
      '<path d="M40 0h16v62h-16z" fill="#f3dfb8" fill-opacity=".8"/><path d="M8 30h26v20H8z" fill="#fff"/><path d="M11 35h20M11 40h20M11 45h12" stroke="#33404f" stroke-width="2"/>',
  })

/**
 * Each layer starts at the top of the one below: the pallet is 12 high and a carton 62, hence 12,
 * 74 and 136. Another carton height means other layers. At a step of 100, cartons 96 wide leave
 * gaps of 4.
 */
const parcels = () =>
  picture(
    800,
    600,
    `<g transform="scale(1.43)translate(-95 0)">${hall('#a8b6c3')}</g>` +
      stand(
        model(
          [
            box([-10, -10, 0], [420, 100, 12], '#b98f5c'),
            ...[0, 100, 200, 300].map((x) => carton(x, 0, 12)),
            ...[20, 122, 224].map((x) => carton(x, 0, 74)),
            ...[70, 176].map((x) => carton(x, 0, 136, 0.95)),
          ],
          camera(24, 18),
        ),
        60,
        110,
        520,
        430,
      ) +
      person(680, 560, 330, '#e0652a'),
  )

/**
 * Nine doors 56 wide at a step of 72 run from 84 to 716, within the front of 40 to 760. Each
 * accent colour brings one person, 112 further right. Those lower in the picture are taller, 110,
 * 132 or 154 with feet at 500, 534 or 568, which gives depth.
 */
const entrance = () =>
  picture(
    800,
    600,
    '<path d="M0 0h800v600H0z" fill="url(down #8cc4f2 #e6f3fc@70)"/><path d="M0 430h800v170H0z" fill="url(down #cfd6dd #b4bdc7)"/>' +
      '<path d="M40 190Q400 70 760 190V440H40z" fill="url(down #f4f7fa #cdd8e3)"/><path d="M40 190Q400 70 760 190l0 26Q400 100 40 216z" fill="#e0652a"/>' +
      `<path d="${Array.from({ length: 9 }, (_, i) => `M${84 + i * 72} 262h56v178h-56z`).join('')}" fill="url(slant #9cc7e6 #5b8fb5)"/>` +
      `<path d="M230 176h340v70H230z" fill="#c93a34"/>${label('华东国际塑料工业展', 400, 222, 34, 310, 'text-anchor="middle" font-weight="700" fill="#fff"')}` +
      '<path d="M360 440h80l150 160H210z" fill="#c93a34" fill-opacity=".75"/>' +
      accents.map((coat, i) => person(120 + i * 112, 500 + (i % 3) * 34, 110 + (i % 3) * 22, coat)).join(''),
  )

/**
 * The holes are strokes 0.1 long that the round caps turn into dots 9 wide, ten rows of ten.
 * Spanners shrink by 18 each, from 150 to 78, and screwdriver blades by 14, from 110 to 68. The
 * handles take the first four accents, so that list can't be shorter.
 */
const tools = () =>
  picture(
    800,
    800,
    `<path d="M0 0h800v800H0z" fill="url(down #eef2f6 #d3dbe4)"/><path d="${Array.from({ length: 100 }, (_, i) => `M${60 + (i % 10) * 75} ${60 + Math.floor(i / 10) * 62}h.1`).join('')}" stroke="#9fb0c1" stroke-width="9" stroke-linecap="round"/>` +
      '<path d="M30 30h740v600H30z" fill="none" stroke="#2474d6" stroke-width="14"/>' +
      [0, 1, 2, 3, 4]
        .map(
          (i) =>
            `<g transform="translate(${120 + i * 92} 96)"><path d="M-9 20h18v${150 - i * 18}h-18z" fill="url(across #eef2f6 #93a1b1)"/><path d="M-24 26a26 26 0 1 1 48 0l-14-14h-20z" fill="#93a1b1"/></g>`,
        )
        .join('') +
      [0, 1, 2, 3]
        .map(
          (i) =>
            `<g transform="translate(${130 + i * 74} 350)"><path d="M-13 0h26v96h-26z" fill="${accents[i]}"/><path d="M-4 96h8v${110 - i * 14}h-8z" fill="#93a1b1"/></g>`,
        )
        .join('') +
      '<g transform="translate(560 340)"><path d="M-16 0h32v210h-32z" fill="#b98f5c"/><path d="M-70-40H70V20H-70z" fill="#4a5563"/></g>' +
      '<g font-size="24" fill="#5d7186"><text x="80" y="300">扳手 8–24</text><text x="80" y="606">螺丝刀</text><text x="520" y="606">铜锤</text></g>' +
      stand(
        model(
          [
            box([0, 0, 0], [300, 90, 40], '#2474d6'),
            ball([60, 40, 62], 22, '#e0652a'),
            ball([130, 40, 62], 22, '#1c9a6c'),
          ],
          camera(16, 20),
        ),
        120,
        650,
        560,
        130,
      ),
  )

/**
 * Holds functions, not pictures, so a post is drawn when its function is called. The order decides
 * which picture a number gets, so a new sight in the middle changes existing posts.
 */
const sights = [settings, curve, bill, repair, trial, parcels, entrance, tools]

export const drawPost = (number: number) => inTurn(sights, number - 1)()

/** A topic's name as a small sign. */
export function drawChip(number: number, text: string) {
  const colour = inTurn(accents, number)
  // The star ends at 53; the text starts at 62 and is given 160, up to 222, which keeps it off the
  // edge at 240. A radius of 36, half the height, makes the ends round.
  return picture(
    240,
    72,
    `<rect width="240" height="72" rx="36" fill="url(across ${colour} ${tone(colour, 0.35)})"/>` +
      `<path d="M34 16l5 13 14 1-11 9 4 14-12-8-12 8 4-14-11-9 14-1z" fill="#ffe08a"/>${label(text, 62, 47, 30, 160, 'font-weight="700" fill="#fff"')}`,
  )
}
