import { expect, test } from 'vitest'
import { pages } from '@/config/pages'
import { back, open, topPage } from '@/platform/pages/stack'
import { openApp } from './app'

const folders = [...new Set(pages.map(({ path }) => path.split('/')[1]!))]

/** Without anything in their addresses; a page that throws then fails the test. */
test.each(folders)('every page under %s can be opened', { timeout: 180_000 }, async (folder) => {
  await openApp({ user: 2 })
  for (const { path, meta } of pages) {
    if (meta.isTabBar || !path.startsWith(`/${folder}/`)) continue
    await open(path)
    expect(topPage()?.entry.path).toBe(path)
    back()
  }
})
