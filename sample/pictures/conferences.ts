/*
 * Draws the pictures of a conference: the seating plan, the dinner tables, programme entries, page
 * headings and buttons, and small line signs. Each function works out its positions from a few
 * constants, joins the markup and passes it to picture with the size in units. The plans for seats
 * and tables take no input and always look alike. The others choose a colour, a size or a path
 * from the tables by number or by name, and have a default for a name that isn't listed.
 */
import { escape, inTurn, label, picture, tone } from './svg'

/**
 * Used for the strokes of drawSign. The stage in drawSeats has the same colour written out in its
 * gradient, so a change here doesn't reach it.
 */
const INK = '#27496d'

/** The seats of a conference hall, as tickets name them. */
export function drawSeats() {
  // Ten rows of twelve seats. The first two rows are orange for guests and the rest blue; the
  // legend at the foot of the picture repeats both colours by hand and has to change along with
  // them.
  const rows = Array.from({ length: 10 }, (_, row) =>
    Array.from({ length: 12 }, (_, seat) => {
      // Seats stand 46 apart, and those from the seventh on move 44 further to leave an aisle.
      // Seat index 5 is at 92 + 230 = 322 and index 6 at 92 + 276 + 44 = 412. The dashed line, at
      // 346 + 29 = 375, runs through that gap.
      const x = 92 + seat * 46 + (seat > 5 ? 44 : 0)
      const y = 250 + row * 58
      return `<path d="M${x} ${y + 8}q0-8 8-8h20q8 0 8 8v24h-36z" fill="${row < 2 ? '#fe6727' : '#7fa7d6'}"/><path d="M${x - 4} ${y + 16}h44v22h-44z" rx="6" fill="${row < 2 ? '#ffd3bd' : '#d5e4f5'}"/>`
    }).join(''),
  )
  // The labels repeat the row pitch of 58 and sit 28 below the top of their row, so 278 goes with
  // the 250 used for the seats. Change them together.
  const numbers = Array.from(
    { length: 10 },
    (_, row) =>
      `<text x="46" y="${278 + row * 58}" font-size="20" text-anchor="middle" fill="#6b7f95">${row + 1}排</text>`,
  )
  return picture(
    750,
    900,
    '<path d="M0 0h750v900H0z" fill="#f4f7fb"/><path d="M110 60h530l-50 110H160z" fill="url(down #3d5a80 #27496d)"/>' +
      '<text x="375" y="128" font-size="38" font-weight="700" text-anchor="middle" fill="#fff">主席台</text>' +
      `<path d="M346 216v620" stroke="#c4d2e2" stroke-width="3" stroke-dasharray="8 10" transform="translate(29 0)"/>${rows.join('')}${numbers.join('')}` +
      '<g font-size="22" fill="#6b7f95"><path d="M200 862h26v22h-26z" fill="#fe6727"/><text x="238" y="881">嘉宾席</text>' +
      '<path d="M400 862h26v22h-26z" fill="#7fa7d6"/><text x="438" y="881">参会席</text></g>',
  )
}

/** The round tables of a dinner. */
export function drawTables() {
  const tables = Array.from({ length: 12 }, (_, table) => {
    // Three tables to a row, filled from the left: index 4 lands at x = 135 + 240 = 375 and y =
    // 300 + 160 = 460 and is labelled 5号.
    const [x, y] = [135 + (table % 3) * 240, 300 + Math.floor(table / 3) * 160]
    const chairs = Array.from({ length: 10 }, (_, chair) => {
      // Ten chairs, 36 degrees apart, on a circle of 62 around the table. With a radius of 11 they
      // start 51 from the centre, just clear of the table's 46 and its border.
      const angle = (chair / 10) * Math.PI * 2
      return `<circle cx="${Math.round(x + Math.cos(angle) * 62)}" cy="${Math.round(y + Math.sin(angle) * 62)}" r="11" fill="#e4b98f"/>`
    })
    return (
      `${chairs.join('')}<circle cx="${x}" cy="${y}" r="46" fill="url(ball #ffffff #f6dcc0)" stroke="#d99a5b" stroke-width="3"/>` +
      `<text x="${x}" y="${y + 9}" font-size="26" font-weight="700" text-anchor="middle" fill="#8a5a2b">${table + 1}号</text>`
    )
  })
  return picture(
    750,
    900,
    '<path d="M0 0h750v900H0z" fill="url(down #fff8f0 #fbeedd)"/><path d="M150 50h450v110H150z" fill="url(down #c9573a #a33e26)"/>' +
      `<text x="375" y="118" font-size="36" font-weight="700" text-anchor="middle" fill="#fff">宴会舞台</text>${tables.join('')}`,
  )
}

const COLOURS = ['#2474d6', '#e0652a', '#1c9a6c', '#4b59c9', '#c93a34', '#178fa3']

/** An entry of a programme. */
export function drawSession(number: number, time: string, title: string, place: string) {
  // The number goes in without a minus one, so entry 1 takes the second colour.
  const colour = inTurn(COLOURS, number)
  // The time is escaped here because it goes straight into the template, whereas title and place
  // are handed to label as they came.
  return picture(
    690,
    400,
    `<path d="M0 0h690v400H0z" fill="url(slant ${tone(colour, 0.18)} ${tone(colour, -0.2)})"/>` +
      '<circle cx="610" cy="60" r="150" fill="#fff" fill-opacity=".08"/><circle cx="660" cy="330" r="110" fill="#fff" fill-opacity=".08"/>' +
      `<path d="M44 56h10v74H44z" fill="#fff"/><text x="74" y="112" font-size="54" font-weight="700" fill="#fff">${escape(time)}</text>` +
      label(title, 44, 226, 50, 600, 'font-weight="700" fill="#fff"') +
      label(place, 44, 336, 34, 600, 'fill="#fff" fill-opacity=".85"'),
  )
}

/** A button or a heading of a page that an organiser has laid out. */
export function drawLayout(name: string) {
  // When the lookup finds nothing, the banner's size and texts are used.
  const [width, height, ...texts] = LAYOUTS[name] ?? LAYOUTS.banner!
  const [title = '', sub = ''] = texts
  const colour = height > 500 ? '#1f6f8b' : '#e0652a'
  // Small buttons scale their text and tall banners stop at 64: height 106 gives 27.56, while 620
  // would give 161.2 and is capped. The second text has half this size and stands one size lower.
  const size = Math.min(height * 0.26, 64)
  return picture(
    width,
    height,
    `<path d="M0 0h${width}v${height}H0z" fill="url(slant ${tone(colour, 0.25)} ${tone(colour, -0.3)})"/>` +
      `<path d="M0 ${height}L${width * 0.3} ${height * 0.55}L${width * 0.55} ${height * 0.8}L${width} ${height * 0.35}V${height}z" fill="#fff" fill-opacity=".12"/>` +
      label(title, width / 2, height / 2, size, width * 0.88, 'text-anchor="middle" font-weight="700" fill="#fff"') +
      label(sub, width / 2, height / 2 + size, size * 0.5, width * 0.88, 'text-anchor="middle" fill="#fff"'),
  )
}

/**
 * Only the size is required; a missing text becomes an empty string in drawLayout. Heights above
 * 500 also switch the colour from orange to teal there.
 */
const LAYOUTS: Record<string, [width: number, height: number, title?: string, sub?: string]> = {
  banner: [750, 620, '塑料原料与改性技术展', '余姚 · 塑博中心'],
  conference: [750, 620, '医用塑料合规与洁净生产', '北京 · 丰台会议中心'],
  way: [420, 106, '导航到会场'],
  park: [260, 106, '停车码'],
  tickets: [700, 200, '观众登记 免费领取入场证', '扫码直接入场'],
  foot: [750, 160, '余姚塑料行业协会', '咨询电话 0574 6266 8810'],
  half1: [345, 180, '会议概况'],
  half2: [345, 180, '日程指南'],
  half3: [345, 180, '座位查询'],
  half4: [345, 180, '现场签到'],
}

/**
 * Outlines for a square of 84, drawn as strokes without fill. Full circles end .1 beside their
 * start, since SVG leaves out an arc whose two ends coincide.
 */
const SIGNS: Record<string, string> = {
  about: 'M20 14h34l10 10v50H20zM54 14v10h10M30 38h24M30 50h24M30 62h16',
  time: 'M42 16a28 28 0 1 0 .1 0zM42 28v18l13 8',
  people:
    'M32 44a11 11 0 1 0 0-22 11 11 0 0 0 0 22zM14 70c0-12 8-18 18-18s18 6 18 18M56 44a9 9 0 1 0-2-18M60 54c8 2 12 8 12 16',
  booth: 'M16 34h52l-6-16H22zM20 34v36h44V34M34 70V50h16v20',
  seat: 'M26 18h32v30H26zM20 48h44v12H20zM26 60v12M58 60v12',
  scan: 'M18 30V18h12M54 18h12v12M66 56v12H54M30 68H18V56M18 43h48',
  film: 'M16 24h52v38H16zM36 34l16 9-16 9z',
  gift: 'M18 34h48v12H18zM22 46h40v24H22zM42 34v36M42 34c-16 0-16-18-4-16 6 2 4 16 4 16zm0 0c16 0 16-18 4-16-6 2-4 16-4 16z',
  goods: 'M42 14l26 14v28L42 70 16 56V28zM16 28l26 14 26-14M42 42v28',
  web: 'M42 14a28 28 0 1 0 .1 0zM14 42h56M42 14c-18 18-18 38 0 56M42 14c18 18 18 38 0 56',
}
export const drawSign = (name: string) =>
  picture(
    84,
    84,
    `<path d="${SIGNS[name] ?? SIGNS.about}" fill="none" stroke="${INK}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>`,
  )
