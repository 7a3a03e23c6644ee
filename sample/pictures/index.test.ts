/*
 * Checks the pictures through their addresses, the way a page asks for them: every listed address
 * must give readable SVG, texts must not turn into markup, and malformed or unknown addresses must
 * give nothing. The parsing needs DOMParser, so the tests have to run in an environment with a
 * DOM.
 */
import { expect, test } from 'vitest'
import * as pictures from '.'
import { drawSession } from './conferences'
import { kinds } from './products/kinds'

function draw(address: string) {
  // The host only makes the relative address complete for URL; it isn't contacted.
  const { pathname, searchParams } = new URL(address, 'http://localhost')
  return pictures.drawPicture(pathname, searchParams)
}

const read = (svg: string) => new DOMParser().parseFromString(svg, 'image/svg+xml')

const groups = 'avatar logo store licence banner poster popup category fair article carrier'.split(' ')
/**
 * Counts from 1, as addresses do. With 24 numbers per group, the twenty categories are also tried
 * past their end.
 */
const upTo = (count: number) => Array.from({ length: count }, (_, i) => i + 1)
const addresses = [
  pictures.parcelPicture,
  ...groups.flatMap((group) => upTo(24).map((number) => `/pictures/${group}/${number}.svg`)),
  ...(Object.keys(kinds) as pictures.ProductKind[]).flatMap((kind) =>
    upTo(9).map((number) => pictures.productPicture(kind, number)),
  ),
]

test('every address names a picture that a browser can read', () => {
  const broken = addresses.filter((address) => {
    // An address without a picture becomes an empty string and counts as broken instead of
    // stopping the loop.
    const svg = draw(address) ?? ''
    return read(svg).documentElement.nodeName !== 'svg' || /NaN|undefined/.test(svg)
  })
  expect(broken).toEqual([])
})

test('texts of the address are shown as they are and add no markup', () => {
  // Holds a closing tag, a quote, an ampersand and a null character, which XML forbids even when
  // escaped.
  const text = '</text><script>"海科" & \u0000'
  const addresses = [
    pictures.logoPicture(1, text),
    pictures.bannerPicture(1, text, text),
    pictures.waybillPicture(1, text),
    pictures.coverPicture(1, text, [text]),
    pictures.leafPicture(1, 2, text),
    pictures.chipPicture(1, text),
    pictures.badgePicture(text),
  ]
  for (const svg of [...addresses.map(draw), drawSession(1, text, text, text)]) {
    const shown = read(svg!)
    expect(shown.querySelector('script, parsererror')).toBeNull()
    expect(shown.documentElement.textContent).toContain('</text')
  }
})

test.each([
  '/pictures/product/constructor/1.svg',
  '/pictures/avatar/0.svg',
  '/pictures/qr.svg',
  '/pictures/avatar/x/1.svg',
])('there is no %s', (address) => expect(draw(address)).toBeUndefined())
