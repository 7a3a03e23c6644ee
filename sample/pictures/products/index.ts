/*
 * Turns a product kind and a picture number into one 800 by 800 picture. The number selects one of
 * nine shots and, with the kind's position in the catalogue, a colour series; the product's solids
 * are built once in those colours and then projected by the chosen shot. Backgrounds come first in
 * each string, because later markup paints over earlier markup. The exported figure takes a
 * shorter path: it returns just the projected model, with its own default angle instead of the
 * product's.
 */
import { camera, fit, model, stand, type Solid } from '../solid'
import { inTurn, label, picture, round, tone } from '../svg'
import { kinds, type Product } from './kinds'
import type { Look } from './look'

export type ProductKind = keyof typeof kinds

/**
 * Order matters: drawProduct and figure pick a look by position, so inserting or moving an entry
 * recolours existing pictures.
 */
const series: Look[] = [
  { body: '#eaeef3', main: '#f0712c', dark: '#39424f' },
  { body: '#eaeef3', main: '#2474d6', dark: '#2f3b4d' },
  { body: '#ecefec', main: '#1c9a6c', dark: '#36424a' },
  { body: '#eeecea', main: '#d63b30', dark: '#3b3f49' },
  { body: '#e8eef1', main: '#178fa3', dark: '#2c3e4c' },
  { body: '#efeee9', main: '#eda51c', dark: '#3a3d45' },
]

const studio = (light: string, shade: string) =>
  `<path d="M0 0h800v800H0z" fill="url(down ${light} ${shade}@64 ${tone(shade, 0.55)})"/>` +
  '<ellipse cx="400" cy="390" rx="420" ry="330" fill="url(glow #ffffffee #ffffff00)"/>'

/**
 * Built once and shared by two shots. The machine silhouettes reach down to 386 while the floor,
 * painted after them, starts at 384, so no gap shows along the horizon.
 */
const workshop =
  '<path d="M0 0h800v800H0z" fill="url(down #dfe7ef #c6d1dc@48 #c6d1dc)"/>' +
  `<g fill="url(down #ffffff #cfe4f4)">${[40, 236, 432, 628].map((x) => `<path d="M${x} 90h132v120h-132z"/>`).join('')}</g>` +
  '<path d="M0 26h800M0 62h800" stroke="#9fb0c1" stroke-width="7"/><path d="M16 0v390M204 0v390M400 0v390M596 0v390M784 0v390" stroke="#a9b8c7" stroke-width="13"/>' +
  '<g fill="#a3b3c4"><path d="M40 386v-96h120v40h60v56z"/><path d="M520 386v-70h70v-52h44v52h110v70z"/>' +
  '</g><path d="M90 300h50v30h-50zM650 330h70v12h-70z" fill="#d7e1ea"/>' +
  '<path d="M0 384h800v416H0z" fill="url(down #86b3a0 #5f9a84@50 #7db09c)"/><path d="M0 412h800M0 724l800 54" stroke="#f4c542" stroke-width="12"/>' +
  '<path d="M60 384h120l-60 416h-190zM470 384h110l90 416h-190z" fill="#fff" fill-opacity=".1"/>'

const ink = '#27496d'

/**
 * Rows follow the insertion order of the facts and sit 52 apart with a height of 50, leaving a gap
 * of 2. From y 600, three rows end at 754, but a fourth would end at 806, past the picture's edge.
 * Names and values go into the markup as they are, so they must be valid there.
 */
function table(facts: Product['facts'], x: number, y: number, width: number) {
  const rows = Object.entries(facts).map(([name, value], i) => {
    const top = y + i * 52
    return (
      `<path d="M${x} ${top}h${width}v50h-${width}z" fill="${i % 2 ? '#f4f7fa' : '#e6edf4'}"/>` +
      `<text x="${x + 18}" y="${top + 34}" fill="#5d7186">${name}</text><text x="${x + width - 18}" y="${top + 34}" text-anchor="end" font-weight="700" fill="${ink}">${value}</text>`
    )
  })
  return `<g font-size="25">${rows.join('')}</g>`
}

/** Seen straight on, as lines. */
function elevation(
  solids: Solid[],
  turn: number,
  x: number,
  y: number,
  width: number,
  height: number,
  across: number,
  up: number,
) {
  // A raise of 0 gives the level view. The frame is in model units, so its edges are scaled and
  // shifted to place the dimension lines on the page; across and up are only printed and never
  // affect the scale.
  const shown = model(solids, camera(turn, 0))
  const { scale, x: left, y: top } = fit(shown, x, y, width, height)
  const [from, to] = [Math.round(left + shown.frame.left * scale), Math.round(left + shown.frame.right * scale)]
  const [head, foot] = [Math.round(top + shown.frame.top * scale), Math.round(top + shown.frame.bottom * scale)]
  // Removes the stroke attributes and the fills other than none, leaving colour to the .d rules in
  // drawing. A fill of none has to survive, since .d [fill=none] selects on it and keeps open
  // outlines from being filled white. Attributes such as fill-opacity don't match and stay.
  const lines = shown.body.replace(/ (?:fill="(?!none)|stroke[-a-z]*=")[^"]*"/g, '')
  return (
    `<g class="d" transform="translate(${left} ${top})scale(${scale})">${lines}</g>` +
    `<path d="M${from} ${foot + 8}v34M${to} ${foot + 8}v34M${from} ${foot + 30}H${to}M${from - 8} ${head}h-34M${from - 8} ${foot}h-34M${from - 30} ${head}V${foot}" fill="none" stroke="#e0652a" stroke-width="2"/>` +
    `<g font-size="23" fill="#e0652a" text-anchor="middle"><text x="${(from + to) / 2}" y="${foot + 56}">${across}` +
    `</text><text transform="translate(${from - 38} ${(head + foot) / 2})rotate(-90)">${up}</text></g>`
  )
}

function drawing(product: Product, solids: Solid[]) {
  const title = `<path d="M0 0h800v800H0z" fill="#fbfcfe"/><path d="M0 0h800v84H0z" fill="${ink}"/><text x="36" y="55" font-size="34" font-weight="700" fill="#fff">${product.name}</text>`
  // Without dimensions there is nothing to label, so one angled view and a full-width table
  // replace the two elevations.
  if (!product.size)
    return `${title}${stand(model(solids, camera(24, 22)), 120, 120, 560, 400)}${table(product.facts, 36, 600, 728)}`
  const [length, width, height] = product.size
  // The non-scaling stroke keeps lines equally thin although each elevation has its own scale. The
  // first view's box ends at 450 and its label can reach 506, still above the second view at 540.
  return (
    `<style>.d *{fill:#fff;stroke:${ink};stroke-width:1.3;vector-effect:non-scaling-stroke}.d [fill=none]{fill:none}.d text{fill:${ink};stroke:none}.d .e{display:none}</style>${title}` +
    `<text x="764" y="53" font-size="22" fill="#fff" text-anchor="end">单位 mm</text>` +
    elevation(solids, 0, 100, 120, 640, 330, length, height) +
    elevation(solids, 90, 100, 540, 200, 180, width, height) +
    table(product.facts, 400, 580, 364)
  )
}

function closeUp(product: Product, solids: Solid[], colour: string) {
  const view = camera(product.turn ?? 30, 20)
  const shown = model(solids, view)
  const place = fit(shown, 40, 330, 560, 410)
  const [caption, ...at] = product.detail
  const [x, y] = view.flat(at)
  // The detail point is projected by the same camera as the model, then moved by the same scale
  // and offset, so the marker stays on the part when the turn or the box changes.
  const [left, top] = [round(place.x + x * place.scale), round(place.y + y * place.scale)]
  const zoom = 3.2
  // The lens reuses group m, enlarged, so the model is written once. The offset keeps the marked
  // point at the centre: with left at 300, 540 - 960 = -420, and 300 * 3.2 - 420 = 540. The leader
  // line runs to the centre and is hidden by the lens painted after it. The caption pill allows 36
  // per character, a full-width glyph at that font size, plus 22 at each end.
  return (
    studio('#e9eef5', '#d3dbe6') +
    `<g id="m" transform="translate(${place.x} ${place.y})scale(${place.scale})">${shown.shadow}${shown.body}</g>` +
    `<path d="M${left} ${top}L540 250" stroke="${colour}" stroke-width="4"/><circle cx="${left}" cy="${top}" r="34" fill="none" stroke="${colour}" stroke-width="5"/>` +
    '<clipPath id="c"><circle cx="540" cy="250" r="205"/></clipPath><circle cx="540" cy="250" r="212" fill="#fff"/>' +
    '<circle cx="540" cy="250" r="205" fill="#dde4ed"/>' +
    `<g clip-path="url(#c)"><use href="#m" transform="translate(${round(540 - left * zoom)} ${round(250 - top * zoom)})scale(${zoom})"/></g>` +
    `<circle cx="540" cy="250" r="209" fill="none" stroke="${colour}" stroke-width="7"/>` +
    `<rect x="40" y="48" width="${caption.length * 36 + 44}" height="64" rx="32" fill="${colour}"/>` +
    `<text x="62" y="92" font-size="36" font-weight="700" fill="#fff">${caption}</text>`
  )
}

function offer(name: string, colour: string) {
  return (
    `<path d="M0 672h800v128H0z" fill="url(across ${colour} ${tone(colour, -0.3)})"/><path d="M0 672h330l-44 128H0z" fill="${tone(colour, -0.45)}"/>` +
    `<g font-weight="700" fill="#fff"><text x="34" y="752" font-size="44">源头工厂</text>${label(name, 350, 728, 38, 420)}` +
    '<text x="350" y="774" font-size="25" font-weight="400">现货直发 · 全国联保 · 支持定制</text></g>'
  )
}

/**
 * A map accepts any string and finds just the listed keys, not inherited ones such as constructor.
 * Its value type also makes the optional size and turn readable on every entry.
 */
const all = new Map<string, Product>(Object.entries(kinds))

/** A product without its surroundings, for other pictures to place. */
export const figure = (kind: ProductKind, colours: number, turn = 30, raise = 20) =>
  model(kinds[kind].solids(inTurn(series, colours)), camera(turn, raise))

/**
 * Numbers are whole and start at 1; an unknown kind gives undefined before anything is drawn.
 */
export function drawProduct(kind: string, number: number) {
  const product = all.get(kind)
  if (!product) return undefined
  const shot = (number - 1) % 9
  // The first five shots share one look, then each later shot moves on by one. Numbers 1 to 5 give
  // 0, 6 gives 1 and 9 gives 4; number 10 starts the next round with 1.
  const turns = Math.floor((number - 1) / 9) + Math.max(0, shot - 4)
  const look = inTurn(series, [...all.keys()].indexOf(kind) + turns)
  const solids = product.solids(look)
  const turn = product.turn ?? 30
  // The first fit only finds the scale, from which the real height follows. A wide product limited
  // by the 700 width is then centred between top and bottom: a height of 400 in the default range
  // starts at (800 - 400) / 2 + 12 = 212.
  const whole = (angle: number, raise = 20, top = 70, bottom = 730) => {
    const shown = model(solids, camera(angle, raise))
    const { scale } = fit(shown, 50, top, 700, bottom - top)
    const height = (shown.frame.bottom - shown.frame.top) * scale
    return stand(shown, 50, (top + bottom - height) / 2 + 12, 700, height)
  }
  // Entries are functions so that only the chosen shot is drawn. There must be as many as the 9
  // used for shot. The banner shot stops the product at 640, clear of the banner that begins at
  // 672.
  const shots = [
    () => studio('#e9eef5', '#d5dce7') + whole(turn),
    () => closeUp(product, solids, look.main),
    () => studio('#efece8', '#dcd8d3') + whole(-turn, 24),
    () => drawing(product, solids),
    () => workshop + whole(turn, 20, 130, 760),
    () => studio(tone(look.main, 0.86), tone(look.main, 0.7)) + whole(turn, 24),
    () => studio('#eef2f7', '#d9e0ea') + whole(-turn, 20, 50, 640) + offer(product.name, look.main),
    () => studio('#dfe7ee', '#b9c6d4') + whole(turn, 28),
    () => workshop + whole(-turn, 20, 130, 760),
  ]
  return picture(800, 800, shots[shot]!())
}
