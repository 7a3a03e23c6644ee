import { accents, fairHall, production } from '../halls'
import { figure, type ProductKind } from '../products'
import { stand } from '../solid'
import { label, picture, tone } from '../svg'

const shown: ProductKind[] = ['injection-machine', 'robot', 'mould', 'bottle', 'extruder', 'masterbatch', 'screw']

/** The cover of an issue, with its month and up to three headlines. */
export function drawCover(number: number, month: string, lines: string[]) {
  const accent = accents[number % accents.length]!
  const sight = number % 3
  const photo =
    sight === 2
      ? `<svg y="250" width="600" height="336" viewBox="0 0 750 420">${fairHall(number, accent)}</svg>`
      : sight === 1
        ? `<svg y="250" width="600" height="336" viewBox="0 0 750 420">${production(number, 'injection-machine')}</svg>`
        : stand(figure(shown[number % shown.length]!, number, 30), 70, 250, 460, 330)
  return picture(
    600,
    800,
    `<path d="M0 0h600v800H0z" fill="url(down ${tone(accent, 0.82)} ${tone(accent, 0.55)})"/>${photo}` +
      `<path d="M0 0h600v210H0z" fill="${accent}"/><text x="36" y="120" font-size="104" font-weight="700" fill="#fff">塑业月刊</text>` +
      `<text x="40" y="176" font-size="30" fill="#fff" fill-opacity=".9">PLASTICS MONTHLY</text>` +
      `<text x="560" y="176" font-size="34" font-weight="700" text-anchor="end" fill="#fff">${month}</text>` +
      `<path d="M0 600h600v200H0z" fill="#fff" fill-opacity=".9"/><path d="M36 626h10v${lines.length * 48 - 14}h-10z" fill="${accent}"/>` +
      lines
        .map((line, place) =>
          label(line, 62, 656 + place * 48, place ? 28 : 34, 500, `fill="#22303f" font-weight="${place ? 400 : 700}"`),
        )
        .join(''),
  )
}
