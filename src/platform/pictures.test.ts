/*
 * Checks which addresses get the storage's resize query, and what an image element shows after its
 * address has failed. The two browser tests record the changes of `src` with a MutationObserver,
 * as the steps in between are soon replaced. Each installs the error listener before the picture
 * gets its address, or the failure would go unnoticed.
 */
import { expect, onTestFinished, test } from 'vitest'
import { pictureFor, replaceMissingPictures } from './pictures'

/**
 * 48 px times a sharpness of 3 is 144 each way.
 */
const SMALL = '?x-oss-process=image/resize,m_mfit,w_144,h_144'

test.for<[address: string | undefined, asked: string | undefined]>([
  ['/pictures/avatar/1.svg', `/pictures/avatar/1.svg${SMALL}`],
  ['https://app.example/storage/1.jpg', `https://app.example/storage/1.jpg${SMALL}`],
  // Signed, or made by the storage already.
  ['/storage/1.jpg?Signature=a', '/storage/1.jpg?Signature=a'],
  ['https://other.example/1.jpg', 'https://other.example/1.jpg'],
  ['/static/logo.svg', '/static/logo.svg'],
  ['', ''],
  [undefined, undefined],
])('for a place of 48 px, %s is asked for as %s', ([address, asked]) => expect(pictureFor(address, 48)).toBe(asked))

test('what the storage can not make smaller shows as it is, and what is not there as the placeholder', async () => {
  onTestFinished(replaceMissingPictures())
  const picture = new Image()
  onTestFinished(() => picture.remove())
  const shown: string[] = []
  new MutationObserver(() => shown.push(picture.getAttribute('src')!)).observe(picture, { attributeFilter: ['src'] })
  document.body.append(picture)
  picture.src = `/storage/missing${SMALL}`
  await expect.poll(() => shown.at(-1)).toMatch(/^data:/)
  // The entry before the placeholder is the address without its query: the whole picture is tried
  // first.
  expect(shown.at(-2)).toMatch(/\/storage\/missing$/)
})

test('a picture that could not be had for a moment comes once the line is back', async () => {
  onTestFinished(replaceMissingPictures())
  const address = '/pictures/avatar/771.svg'
  await fetch('/sample/control/fail', { method: 'POST', body: JSON.stringify({ path: address, http: 503, times: 1 }) })
  const picture = new Image()
  onTestFinished(() => picture.remove())
  document.body.append(picture)
  const shown: string[] = []
  new MutationObserver(() => shown.push(picture.getAttribute('src')!)).observe(picture, { attributeFilter: ['src'] })
  picture.src = address
  // The address, the placeholder, and the address again once a retry has loaded.
  await expect.poll(() => shown.map((src) => src.replace(/^data:.*/, 'placeholder'))).toHaveLength(3)
  expect(shown[1]).toMatch(/^data:/)
  expect(shown[2]).toMatch(address)
})
