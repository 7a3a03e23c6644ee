/*
 * Draws floor plans: one hall or a slice of it, the whole ground with its halls, and a plain
 * venue. Stand outlines become path data through pathOf and are joined into a few paths by colour.
 * In a hall, stands flagged isNamed get mark and name from named, the rest number and size from
 * numbered. Outlines stay in hall coordinates, and a transform around them shifts or scales them
 * into the picture.
 */
import { boxOf, HALL, type FairHall, type Stand } from '../world/halls'
import { companyMark } from './logo'
import { label, measure, picture, round, tone } from './svg'

const GROUNDS = { 标展: '#e3eefb', 特展: '#fff0e2', 光地: '#fff6cf' }
const EDGES = { 标展: '#8fb2dc', 特展: '#eaa777', 光地: '#d9b84a' }
/**
 * Keyed by hall code. drawHall falls back to grey for another code, but drawSite needs an entry
 * for each hall it is given.
 */
const CARPETS: Record<string, string> = { N1: '#e0652a', N2: '#1c9a6c', N3: '#2474d6' }

/**
 * Each outline starts with its own M and closes with z, so results can be joined into one path
 * without lines between stands.
 */
const pathOf = ({ outline }: Stand) => {
  if (outline.type === 'rect') return `M${outline.x} ${outline.y}h${outline.w}v${outline.h}h-${outline.w}z`
  return `M${outline.points.map(({ x, y }) => `${x} ${y}`).join('L')}z`
}

/** What the logo's address says of it. */
const logoOf = (address: string) => ({
  number: Number(/(\d+)\.svg/.exec(address)?.[1] ?? 1),
  sign: new URLSearchParams(address.split('?')[1]).get('text') ?? '',
})

/**
 * Reads stand.company without a check, so it must be called with stands that have one; drawHall
 * relies on isNamed for that.
 */
function named(stand: Stand) {
  const { x, y, w, h } = boxOf(stand)
  const { logo, name } = stand.company!
  // An address ending in 12.svg?text=AB gives mark 12 and sign AB; without those parts it gives
  // mark 1 and an empty sign.
  const { number, sign } = logoOf(logo)
  const size = h * 0.52
  // The mark takes 52% of the height but at most 60% of the width: on a stand of 80 by 100, 52 is
  // cut to 48 and the scale is 48 / 140, about 0.34.
  const across = Math.min(size, w * 0.6)
  const place = `translate(${round(x + w / 2)} ${round(y + h * 0.36)})scale(${round(across * 10) / 1400})`
  // The full name needs a wide stand and a short name, measured with its ending still on;
  // otherwise the logo's sign is written.
  const says = w > 150 && measure(name) < 14 ? name.replace(/有限公司$/, '') : sign
  return (
    `<g transform="${place}">${companyMark(number)}</g>` +
    label(says, x + w / 2, y + h - h * 0.12, h * 0.22, w - 8, 'text-anchor="middle" font-weight="700" fill="#2b3340"')
  )
}

function numbered(stand: Stand) {
  const { x, y, w, h } = boxOf(stand)
  // Cuts the first three characters, so N1-A05 would read A05. These labels set no anchor or fill;
  // both come from the group that drawHall puts around them.
  const number = stand.id.slice(3)
  if (w < 150) return label(number, x + w / 2, y + h / 2 + 4, 12, w - 6)
  // Three lots with a volume of 36 read 光地 3 × 36㎡; without lots the same volume reads 特装 36㎡.
  const kind = stand.lots.length ? `光地 ${stand.lots.length} × ${stand.volume}㎡` : `特装 ${stand.volume}㎡`
  return label(number, x + w / 2, y + h / 2 - 2, 22, w) + label(kind, x + w / 2, y + h / 2 + 22, 15, w - 12)
}

const sign = (x: number, y: number, colour: string, text: string) =>
  `<g transform="translate(${x} ${y})"><rect x="-62" y="-22" width="124" height="44" rx="22" fill="${colour}"/>` +
  `<text y="7" font-size="20" text-anchor="middle" fill="#fff">${text}</text></g>`

/** The floor of a hall between two heights, with every stand as it was at first. */
export function drawHall({ title, code, stands }: FairHall, top = 0, bottom = HALL.height, part = '') {
  // A stand belongs to the part in which its upper edge lies. As bottom itself is excluded, parts
  // 0 to 900 and 900 to 1800 share no stand: one at 900 goes to the second.
  const shown = stands.filter((stand) => {
    const { y } = boxOf(stand)
    return y >= top && y < bottom
  })
  const carpet = CARPETS[code] ?? '#5a6b80'
  // One path for each kind, since its stands share fill and outline. Named stands are left out
  // here and painted white afterwards.
  const kinds = (['标展', '特展', '光地'] as const).map((type) => {
    const paths = shown.filter((stand) => stand.type === type && !stand.isNamed).map(pathOf)
    return `<path d="${paths.join('')}" fill="${GROUNDS[type]}" stroke="${EDGES[type]}" stroke-width="1.5"/>`
  })
  const brands = shown.filter(({ isNamed }) => isNamed)
  // The stage and the signs beside it lie between 672 and 840 of the hall, so a part that starts
  // at 700 or beyond goes without them.
  const isWithStage = top < 700
  const stage =
    `<circle cx="660" cy="756" r="84" fill="${tone(carpet, 0.72)}" stroke="${carpet}" stroke-width="4" stroke-dasharray="14 9"/>` +
    `<text x="660" y="750" font-size="26" font-weight="700" text-anchor="middle" fill="${tone(carpet, -0.3)}">新品</text>` +
    `<text x="660" y="782" font-size="26" font-weight="700" text-anchor="middle" fill="${tone(carpet, -0.3)}">发布台</text>` +
    sign(176, 706, '#7a8aa0', '洽谈区') +
    sign(176, 806, '#7a8aa0', '服务台') +
    sign(1144, 706, '#a07a5a', '咖啡简餐') +
    sign(1144, 806, '#7a8aa0', '洗手间')
  const height = bottom - top
  // Stands, aisles and stage keep hall coordinates and are shifted up by top: with top 900, a
  // stand at 1000 shows at 100. Title and entrance signs are outside that group, so each part has
  // them at its own edges.
  return picture(
    HALL.width,
    height,
    `<path d="M0 0h${HALL.width}v${height}H0z" fill="#cfd8e3"/><path d="M28 28h${HALL.width - 56}v${height - 56}H28z" fill="#fbfcfe"/>` +
      `<g transform="translate(0 ${-top})"><path d="M28 114h1264v46H28zM28 606h1264v36H28zM28 870h1264v32H28z" fill="${tone(carpet, 0.86)}"/>` +
      `<path d="M444 912h36v1260h-36zM840 912h36v1260h-36z" fill="${tone(carpet, 0.92)}"/>${kinds.join('')}` +
      `<path d="${brands.map(pathOf).join('')}" fill="#fff" stroke="${carpet}" stroke-width="2"/>${brands.map(named).join('')}` +
      `<g text-anchor="middle" fill="#53657d">${shown
        .filter(({ isNamed }) => !isNamed)
        .map(numbered)
        .join('')}</g>${isWithStage ? stage : ''}</g>` +
      `<text x="60" y="86" font-size="46" font-weight="700" fill="${tone(carpet, -0.2)}">${title}${part && ` · ${part}`}</text>` +
      sign(HALL.width / 2, height - 30, carpet, '南入口') +
      sign(HALL.width - 130, 72, carpet, '北入口'),
  )
}

/** The whole ground: where each hall stands on it, in px. */
export const SITE = {
  width: 1000,
  height: 1720,
  halls: [
    { x: 50, y: 130, w: 430, h: 700 },
    { x: 50, y: 900, w: 430, h: 700 },
    { x: 520, y: 900, w: 430, h: 700 },
  ],
}

const tree = (x: number, y: number) =>
  `<circle cx="${x}" cy="${y}" r="15" fill="#8cc79a"/><circle cx="${x - 4}" cy="${y - 5}" r="8" fill="#a9dab3"/>`

function block(x: number, y: number, w: number, h: number, colour: string, title: string, line: string) {
  return (
    `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="14" fill="${tone(colour, 0.8)}" stroke="${colour}" stroke-width="3"/>` +
    `<text x="${x + w / 2}" y="${y + h / 2 - 4}" font-size="32" font-weight="700" text-anchor="middle" fill="${tone(colour, -0.3)}">${title}</text>` +
    `<text x="${x + w / 2}" y="${y + h / 2 + 32}" font-size="20" text-anchor="middle" fill="${tone(colour, -0.15)}">${line}</text>`
  )
}

export function drawSite(halls: FairHall[]) {
  const { width, height } = SITE
  // Halls are matched to SITE.halls by position, so at most three fit; a fourth would find no
  // rectangle and throw.
  const drawn = halls.map(({ code, title, stands }, place) => {
    const { x, y, w, h } = SITE.halls[place]!
    const colour = CARPETS[code]!
    // Width and height scale apart so that the hall fills what its card leaves: 410 by 620,
    // starting 10 in and 70 down, below the header of 62.
    const scale = `translate(${x + 10} ${y + 70})scale(${round(((w - 20) / HALL.width) * 1000) / 1000} ${round(((h - 80) / HALL.height) * 1000) / 1000})`
    return (
      `<rect x="${x + 6}" y="${y + 10}" width="${w}" height="${h}" rx="16" fill="#27405c" fill-opacity=".16"/>` +
      `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="16" fill="#fff" stroke="${colour}" stroke-width="4"/>` +
      `<path d="M${x} ${y + 62}v-46a16 16 0 0 1 16-16h${w - 32}a16 16 0 0 1 16 16v46z" fill="${colour}"/>` +
      `<text x="${x + 24}" y="${y + 43}" font-size="34" font-weight="700" fill="#fff">${title}</text>` +
      `<text x="${x + w - 22}" y="${y + 41}" font-size="22" text-anchor="end" fill="#fff">${stands.length} 个展位</text>` +
      `<path d="${stands.map(pathOf).join('')}" transform="${scale}" fill="${tone(colour, 0.62)}"/>`
    )
  })
  const trees = Array.from({ length: 17 }, (_, i) => tree(24, 150 + i * 92) + tree(976, 150 + i * 92)).join('')
  // The three halls leave the upper right free; the blocks there run from 130 to 830, level with
  // the first hall. The ground is drawn with fixed numbers, so a change of SITE has to be repeated
  // here.
  return picture(
    width,
    height,
    `<path d="M0 0h1000v1720H0z" fill="#dcecdc"/><path d="M40 84h920v1556H40z" fill="#eef1f5"/>` +
      `<path d="M0 1640h1000v80H0z" fill="#aeb9c5"/><path d="M0 1680h1000" stroke="#fff" stroke-width="5" stroke-dasharray="42 28"/>${trees}` +
      `<text x="500" y="56" font-size="30" font-weight="700" text-anchor="middle" fill="#4b6a58">展馆总平面图</text>` +
      drawn.join('') +
      block(520, 130, 430, 250, '#8a63c9', '登录大厅', '观众登记 · 胸卡领取') +
      block(520, 414, 205, 190, '#c9863a', '会议中心', '论坛 · 发布') +
      block(745, 414, 205, 190, '#178fa3', '美食广场', '11:00 – 14:00') +
      block(520, 638, 430, 192, '#5a6b80', 'P1 停车场', '地铁 9 号线 3 号口') +
      sign(500, 1668, '#e0652a', '主入口'),
  )
}

/** A fair of which no more is known than how its ground is laid out. */
export const drawVenue = (name: string, place: string) =>
  picture(
    1000,
    1150,
    '<path d="M0 0h1000v1150H0z" fill="#dcecdc"/><path d="M40 150h920v920H40z" fill="#eef1f5"/>' +
      label(name, 500, 64, 38, 900, 'text-anchor="middle" font-weight="700" fill="#35506b"') +
      label(place, 500, 112, 26, 900, 'text-anchor="middle" fill="#5a6b80"') +
      block(70, 190, 420, 390, '#e0652a', '1 号馆', '设备 · 模具') +
      block(510, 190, 420, 390, '#2474d6', '2 号馆', '原料 · 助剂') +
      block(70, 610, 420, 250, '#1c9a6c', '3 号馆', '制品 · 包装') +
      block(510, 610, 420, 250, '#c9863a', '会议中心', '论坛 · 发布') +
      block(70, 890, 860, 130, '#8a63c9', '登录大厅', '观众登记 · 胸卡领取') +
      sign(500, 1070, '#e0652a', '主入口'),
  )
