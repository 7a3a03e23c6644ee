/*
 * Draws the covers and inner pages of a magazine, 600 by 800 each. Both derive accent colour and
 * picture from their number: accentOf picks the colour, photograph one of three sights, placed at
 * the height the caller gives. A page is painted from the background up, so the order of fragments
 * decides what lies on top.
 */
import { accents, fairHall, production } from '../halls'
import { figure, type ProductKind } from '../products'
import { stand } from '../solid'
import { escape, inTurn, label, picture, tone } from '../svg'

const shown: ProductKind[] = ['injection-machine', 'robot', 'mould', 'bottle', 'extruder', 'masterbatch', 'screw']

const accentOf = (number: number) => inTurn(accents, number)

/** One of three sights, 600 wide and 336 high. */
function photograph(number: number, y: number) {
  const sight = number % 3
  // Multiples of 3 get a product, centred on the page: 70 plus half of 460 is 300. Of the rest,
  // remainder 1 gives production and 2 the fair.
  if (!sight) return stand(figure(inTurn(shown, number), number, 30), 70, y, 460, 330)
  const drawn = sight === 2 ? fairHall(number, accentOf(number)) : production(number, 'injection-machine')
  return `<svg y="${y}" width="600" height="336" viewBox="0 0 750 420">${drawn}</svg>`
}

/** The cover of an issue, with its month and up to three headlines. */
export function drawCover(number: number, month: string, lines: string[]) {
  const accent = accentOf(number)
  // The picture lies between the band that ends at 210 and the panel from 600. Headlines sit at
  // 656, 704 and 752; a fourth would land on the page's edge at 800. The month is written straight
  // into the markup, hence escape.
  return picture(
    600,
    800,
    `<path d="M0 0h600v800H0z" fill="url(down ${tone(accent, 0.82)} ${tone(accent, 0.55)})"/>${photograph(number, 250)}` +
      `<path d="M0 0h600v210H0z" fill="${accent}"/><text x="36" y="120" font-size="104" font-weight="700" fill="#fff">塑业月刊</text>` +
      `<text x="40" y="176" font-size="30" fill="#fff" fill-opacity=".9">PLASTICS MONTHLY</text>` +
      `<text x="560" y="176" font-size="34" font-weight="700" text-anchor="end" fill="#fff">${escape(month)}</text>` +
      `<path d="M0 600h600v200H0z" fill="#fff" fill-opacity=".9"/><path d="M36 626h10v${lines.length * 48 - 14}h-10z" fill="${accent}"/>` +
      lines
        .map((line, place) =>
          label(line, 62, 656 + place * 48, place ? 28 : 34, 500, `fill="#22303f" font-weight="${place ? 400 : 700}"`),
        )
        .join(''),
  )
}

/**
 * Columns start at 36 and 314, so the second ends at 564, as far from the right edge as the first
 * is from the left.
 */
const COLUMN = 250
/** Lines of text that are too small to read. */
const smallPrint = (x: number, from: number, to: number, last: number) =>
  Array.from(
    { length: Math.floor((to - from) / 22) },
    (_, line) => `M${x} ${from + line * 22}h${from + line * 22 > to - 22 ? last : COLUMN}`,
  ).join('')

/** A printed page with its number and its headline, seen from afar. */
export function drawLeaf(number: number, folio: string, title: string) {
  const accent = accentOf(number)
  // Odd pages have the picture above the text, even ones below, so this height and the range of
  // the text must change together: a picture from 190 ends by 526 and its text starts at 560.
  const top = number % 2 ? 190 : 424
  const [from, to] = number % 2 ? [560, 750] : [180, 400]
  // A folio of 007 is shown as 7; one that is not a number, or is 0, leaves the corner blank.
  return picture(
    600,
    800,
    `<path d="M0 0h600v800H0z" fill="#fffefb"/><path d="M36 40h528" stroke="${accent}" stroke-width="6"/>` +
      `<text x="36" y="76" font-size="22" fill="${accent}">塑业月刊</text><text x="564" y="76" font-size="26" text-anchor="end" fill="#5a6b80">${Number(folio) || ''}</text>` +
      `${label(title, 36, 142, 52, 528, 'font-weight="700" fill="#22303f"')}${photograph(number, top)}` +
      `<path d="${smallPrint(36, from!, to!, 160)}${smallPrint(314, from!, to!, 90)}" stroke="#b9c3ce" stroke-width="8"/>`,
  )
}
