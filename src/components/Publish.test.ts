/*
 * Checks the publishing sheet on the demo page: a guest is sent to sign in, a user is led to the
 * chosen page, and a swipe closes it. The helpers look up the sheet anew at each use, so they work
 * for every opening.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back, topPage } from '@/platform/pages/stack'
import { openApp } from '../../test/app'
import { swipe } from '../../test/swipe'

const path = '/demo/index?show=Publish'
const sheet = page.getByRole('dialog')
const open = () => page.getByRole('button', { name: '发布', exact: true }).click()
const tap = (name: string) => sheet.getByRole('button', { name }).click()

test('who signs in first finds the sheet again', async () => {
  await openApp({ path })
  await open()
  await tap('上传产品')
  await expect.poll(() => topPage()!.route).toBe('pages/login/login')
  // Going back is enough, even without signing in: the sheet was left open beneath the login page.
  back()
  await expect.element(sheet).toBeVisible()
})

test('the sheet leads on, and a swipe down closes it', async () => {
  await openApp({ path, user: 1 })
  await open()
  await expect.element(sheet).toBeVisible()
  const content = sheet.element().firstElementChild!
  // Neither 30 down nor any way up closes it; 31 down does.
  for (const down of [30, -200]) swipe(content, 0, down)
  await expect.element(sheet).toBeVisible()
  swipe(content, 0, 31)
  await expect.element(sheet).not.toBeInTheDocument()

  await open()
  await tap('热度 16.1万')
  await expect.poll(() => topPage()).toMatchObject({ query: { id: '454' } })
  expect(topPage()!.route).toBe('pagepublic/community/communityInfo/index')
})
