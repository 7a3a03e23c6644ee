import { expect, test } from 'vitest'
import { saveToAlbum } from './media'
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
  const { width, height } = await createImageBitmap(album[0]!)
  expect([width, height]).toEqual([30, 20])

  await expect(saveToAlbum(addressOf('PK\u0003\u0004 an app', 'image/png'))).rejects.toThrow()
  expect(album).toHaveLength(1)
})
