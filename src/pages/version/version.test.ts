/*
 * Walks through the version history as a user would: the list fails once and is reloaded, the page
 * is shared, and a version's button opens its article.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { arriveAt, createServer, openApp } from '../../../test/app'

const button = (name: string | RegExp) => page.getByRole('button', { name })

test('each version leads to its article, and the history can be shared', async () => {
  const server = createServer()
  // With `times: 1` only the first request fails, so the reload button shows and the second
  // request succeeds.
  server.control.fail({ path: '/api/article/version_list', http: 502, times: 1 })
  const { phone } = await openApp({ path: '/pages/version/index', user: 1, server })
  await button('重新加载').click()
  await expect.element(button('5.8.2')).toBeVisible()

  phone.answers.share = true
  await button('分享').click()
  await button('微信好友').click()
  const card = { title: '塑料企业数字化营销升级之路', target: `${location.origin}/?uid=1` }
  await expect.poll(() => phone.shown.screens.at(-1)).toMatchObject(card)

  await button('5.8.2').click()
  await arriveAt('pageMine/userAgree/index')
  expect(topPage()!.query).toEqual({ id: '6002' })
})
