/*
 * Draws company logos from a number and an optional text. The number chooses a mark, a pair of
 * colours and whether the ground is white or filled, so the same number gives the same logo each
 * time. companyMark returns the bare mark around the origin for use on other grounds, and drawLogo
 * moves it into a square of 200 and sets the text below.
 */
import { inTurn, label, picture, tone } from './svg'

const colours: [dark: string, light: string][] = [
  ['#e0552a', '#f7a531'],
  ['#1f5fd0', '#37b6f0'],
  ['#0f8a68', '#7ccf4e'],
  ['#b92a3c', '#f0695a'],
  ['#4a3bb0', '#b069e0'],
  ['#12809c', '#3fd0bd'],
  ['#28334a', '#e0652a'],
  ['#a86a12', '#f2c33d'],
]

/**
 * Repeats a shape around the origin at equal angles, taking the fills in turn: six copies with two
 * fills alternate every 60 degrees. The shape must not set a fill of its own, or the group's
 * colour has no effect.
 */
const turned = (shape: string, times: number, fills: string[]) =>
  Array.from(
    { length: times },
    (_, i) => `<g fill="${inTurn(fills, i)}" transform="rotate(${(360 / times) * i})">${shape}</g>`,
  ).join('')

/** Marks of about 140 units around the origin: a dark and a light colour on their ground. */
const marks: ((dark: string, light: string, ground: string) => string)[] = [
  (a, b) => turned('<path d="M0-66L57-33L28-16L0-32z"/>', 6, [a, b]),
  (a, b) => `<path d="M-66-52h38L0 16V66z" fill="${a}"/><path d="M66-52H28L0 16V66z" fill="${b}"/>`,
  (a, b) => turned('<path d="M0-4C-34-22-30-58 0-70C30-58 34-22 0-4z"/>', 5, [a, b, a, b, tone(a, 0.35)]),
  (a, b) =>
    `<path d="M-62 10L0-52L62 10V40L0-20L-62 40z" fill="${a}"/><path d="M-62 58L0-2L62 58H24L0 34L-24 58z" fill="${b}"/>`,
  (a, b) =>
    `<g fill="none" stroke-width="19"><path d="M-50 58V46A96 96 0 0 1 46-50H58" stroke="${a}"/>` +
    `<path d="M-15 58V46A61 61 0 0 1 46-15H58" stroke="${b}"/></g><path d="M14 60V46A32 32 0 0 1 46 14H60V60z" fill="${a}"/>`,
  (a, b) =>
    `<path d="M0-68L58-35L0-2L-58-35z" fill="${b}"/><path d="M-58-28L-4 3V66L-58 35z" fill="${a}"/>` +
    `<path d="M58-28L4 3V66L58 35z" fill="${tone(a, 0.28)}"/>`,
  (a, b) =>
    `<path d="M0-70C30-30 52-6 52 20A52 52 0 0 1-52 20C-52-6-30-30 0-70z" fill="${a}"/><path d="M-52 20Q-24-4 0 20T52 20A52 52 0 0 1-52 20z" fill="${b}"/>`,
  (a, b, ground) =>
    `<g fill="none" stroke-width="18"><rect x="-60" y="-60" width="78" height="78" rx="18" stroke="${a}"/>` +
    `<rect x="-18" y="-18" width="78" height="78" rx="18" stroke="${ground}" stroke-width="32"/>` +
    `<rect x="-18" y="-18" width="78" height="78" rx="18" stroke="${b}"/></g>`,
  (a, b) => turned('<path d="M4-4V-64H34A30 30 0 0 1 64-34V-4z"/>', 4, [a, b]),
  (a, b) =>
    `<path d="M-60 8h30v48h-30z" fill="${b}"/><path d="M-18-20h34V56H-18z" fill="${a}"/><path d="M28-56h34V56H28z" fill="${tone(a, -0.25)}"/>` +
    `<path d="M-62-12L4-58" stroke="${b}" stroke-width="11" stroke-linecap="round"/>`,
  (a, b) =>
    `<path d="M-36-30a30 30 0 0 0 0 60C-6 30 6-30 36-30a30 30 0 0 1 0 60C6 30-6-30-36-30z" fill="none" stroke="${a}" stroke-width="19"/>` +
    `<path d="M6-7C14-19 22-30 36-30a30 30 0 0 1 0 60" fill="none" stroke="${b}" stroke-width="19"/>`,
  (a, b) =>
    `<path d="M-70 52L-16-50L10-2L-18 52z" fill="${a}"/><path d="M-6 52L30-18L70 52z" fill="${b}"/>` +
    `<circle cx="36" cy="-42" r="14" fill="${b}"/>`,
  (a, b, ground) =>
    `${turned('<rect x="-10" y="-68" width="20" height="26" rx="4"/>', 8, [a])}<circle r="50" fill="${a}"/>` +
    `<circle r="31" fill="${ground}"/><path d="M0-24C11-9 17-2 17 8A17 17 0 0 1-17 8C-17-2-11-9 0-24z" fill="${b}"/>`,
  (a, b) => turned('<path d="M0-6L-30-37L0-68L30-37z"/>', 4, [a, b]),
  (a, b, ground) =>
    `<circle r="64" fill="${a}"/><path d="M-60-22C-20-54 6 12 62-16A64 64 0 0 1 38 52C4 60-14 0-62 16A64 64 0 0 1-60-22z" fill="${b}"/>` +
    `<path d="M-62 16C-14 0 4 60 38 52" fill="none" stroke="${ground}" stroke-width="6"/>`,
]

/**
 * After each full round of the 15 marks the colours move on by three more places, so a returning
 * mark looks different. Numbers 1 and 16 share a mark, but the first takes colour index 1 and the
 * second 16 + 3 = 19, which is index 3 among eight.
 */
const coloursOf = (number: number) => inTurn(colours, number + Math.floor(number / marks.length) * 3)

/**
 * Some marks paint gaps in the ground colour, so it must match what lies behind them. The
 * comparison is with the exact text #ffffff; any other value, even #fff, gives a white mark with a
 * lightened second colour.
 */
export function companyMark(number: number, ground = '#ffffff') {
  const [dark, light] = coloursOf(number)
  const draw = inTurn(marks, number)
  return ground === '#ffffff' ? draw(dark, light, ground) : draw('#ffffff', tone(light, 0.5), ground)
}

export function drawLogo(number: number, text: string) {
  const [dark] = coloursOf(number)
  // Numbers 3, 7, 11 and so on get a coloured ground.
  const filled = number % 4 === 3
  const ground = filled ? `url(slant ${tone(dark, 0.14)} ${dark})` : '#fff'
  // With a text the mark shrinks to 76 percent and moves up to make room; without one it fills the
  // middle.
  const place = text ? 'translate(100 74)scale(.76)' : 'translate(100 100)'
  // companyMark gets the flat dark colour and not the gradient, because it needs a plain colour
  // for the gaps. An empty text adds an empty string here, so no label is drawn.
  return picture(
    200,
    200,
    `<path d="M0 0h200v200H0z" fill="${ground}"/><g transform="${place}">${companyMark(number, filled ? dark : '#ffffff')}</g>` +
      (text &&
        label(
          text,
          100,
          172,
          40,
          172,
          `text-anchor="middle" font-weight="700" fill="${filled ? '#fff' : tone(dark, -0.25)}"`,
        )),
  )
}
