import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back, topPage } from '@/platform/pages/stack'
import { openApp } from '../../test/app'

test('links open their pages inside the app, pictures open large', async () => {
  await openApp({ path: '/demo/index?show=RichText' })
  for (const [name, id] of [
    ['查看配套机械手', '7'],
    ['配套模温机', '8'],
  ] as const) {
    await page.getByRole('link', { name }).click()
    await expect.poll(topPage, { timeout: 5000 }).toMatchObject({ route: 'pagePro/detail/index', query: { id } })
    back()
  }
  await page.getByRole('link', { name: '下载说明书' }).click()
  await expect
    .poll(topPage, { timeout: 5000 })
    .toMatchObject({ route: 'pages/webview/index', query: { url: 'https://www.example.com/manual' } })
  back()
  await page.getByRole('img', { name: '车间' }).click()
  await expect.element(page.getByRole('dialog')).toBeVisible()
})
