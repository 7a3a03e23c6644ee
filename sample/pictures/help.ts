/*
 * Draws square help signs, white on a coloured gradient, chosen by number from a table of ten.
 * Each entry holds its base colour and finished markup, and drawHelp adds only the ground, which
 * has to come first to lie beneath the sign.
 */
import { inTurn, picture, tone } from './svg'

/**
 * Shared by the outlines of all the signs, so one change here alters every one of them. Solid dots
 * set their own white fill instead.
 */
const LINE = 'fill="none" stroke="#fff" stroke-width="11" stroke-linecap="round" stroke-linejoin="round"'

/** White signs on coloured ground: what users may need help with. */
const signs: [colour: string, drawing: string][] = [
  ['#2f7de1', `<circle cx="100" cy="78" r="23" ${LINE}/><path d="M56 148q4-36 44-36t44 36" ${LINE}/>`],
  ['#f0712c', `<rect x="50" y="62" width="100" height="76" rx="12" ${LINE}/><path d="M50 90h100M70 116h22" ${LINE}/>`],
  [
    '#12a0a8',
    `<path d="M46 66h66v62H46zM112 86h24l18 20v22h-42" ${LINE}/><circle cx="72" cy="134" r="11" fill="#fff"/><circle cx="130" cy="134" r="11" fill="#fff"/>`,
  ],
  ['#e0553a', `<path d="M74 60L52 82l22 22M54 82h62a30 30 0 0 1 0 60H72" ${LINE}/>`],
  ['#c68a1c', `<path d="M62 48h76v104l-19-12-19 12-19-12-19 12zM82 78h36M82 104h36" ${LINE}/>`],
  ['#d84a5a', `<path d="M48 66h104v22a12 12 0 0 0 0 24v22H48v-22a12 12 0 0 0 0-24zM112 84v32" ${LINE}/>`],
  ['#7c5ce0', `<path d="M56 54h88l12 32H44zM56 88v60h88V88M86 148v-30h28v30" ${LINE}/>`],
  [
    '#1c9a6c',
    `<path d="M80 44l20 24 20-24M58 70h84v82H58zM84 128h32" ${LINE}/><circle cx="100" cy="98" r="11" fill="#fff"/>`,
  ],
  ['#3a8bd0', `<path d="M48 56h104v70h-56l-26 22v-22H48zM76 82h48M76 102h30" ${LINE}/>`],
  ['#5a6f8c', `<path d="M100 46l46 16v34q0 36-46 56-46-20-46-56V62zM80 98l15 15 27-29" ${LINE}/>`],
]

export function drawHelp(number: number) {
  // Number 1 means index 0, and 11 starts again with the first sign.
  const [colour, drawing] = inTurn(signs, number - 1)
  return picture(
    200,
    200,
    `<rect width="200" height="200" rx="64" fill="url(slant ${tone(colour, 0.3)} ${colour})"/>${drawing}`,
  )
}
