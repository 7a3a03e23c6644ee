/*
 * Checks against the browser's own image decoding and canvas what reaches an album and what a
 * picker's file turns into; each test calls startRun and then hands useVendors the one function it
 * needs.
 */
import { expect, test } from 'vitest'
import { chooseImage, saveToAlbum } from './media'
import { startRun } from './run'
import { useVendors } from './vendors'

const DRAWING = '<svg xmlns="http://www.w3.org/2000/svg" width="30" height="20"><rect width="30" height="20"/></svg>'

test('an album gets pictures only, under a name that says so', async () => {
  startRun()
  const album: File[] = []
  useVendors({ album: async (picture) => void album.push(picture) })
  const addressOf = (content: string, type: string) => `data:${type};base64,${btoa(content)}`

  expect(await saveToAlbum(addressOf(DRAWING, 'image/svg+xml'))).toBe('相册')
  expect(album[0]!.name).toMatch(/^veltora-\d+\.png$/)
  // SVG has no entry in ENDINGS, so it is redrawn as PNG at its natural size: an infinite longest
  // side keeps the scale at 1.
  const { width, height } = await createImageBitmap(album[0]!)
  expect([width, height]).toEqual([30, 20])

  // The declared type doesn't count: decoding rejects before the album is called, so it still
  // holds one picture.
  await expect(saveToAlbum(addressOf('PK\u0003\u0004 an app', 'image/png'))).rejects.toThrow()
  expect(album).toHaveLength(1)
})

test('a photograph becomes smaller, unless only the original will do', async () => {
  startRun()
  const canvas = Object.assign(document.createElement('canvas'), { width: 2400, height: 1200 })
  canvas.getContext('2d')!.fillRect(0, 0, 900, 900)
  // Quality 1 keeps the source heavy, as compress returns the original unless its own result has
  // fewer bytes.
  const content = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 1))
  useVendors({ pickFiles: async () => [new File([content!], 'a.jpg', { type: 'image/jpeg' })] })
  const widthOf = async (choice?: Parameters<typeof chooseImage>[0]) => {
    const [picked] = await chooseImage(choice)
    return (await createImageBitmap(picked!.file)).width
  }
  // The scale is 1920 / 2400 = 0.8, which makes 2400 × 1200 into 1920 × 960.
  expect(await widthOf()).toBe(1920)
  expect(await widthOf({ sizeType: ['original'] })).toBe(2400)
})
