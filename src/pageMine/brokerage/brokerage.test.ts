/*
 * Runs the partners' programme in a browser against a test server: applying, sharing, signing in
 * and the page of the result. The server's world shows what has really been stored, and the
 * phone's record shows what was shared. Tests that aren't about the opening notice store
 * beforehand that it was read.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { open, systemBack, topPage } from '@/platform/pages/stack'
import { arriveAt, openApp } from '../../../test/app'
import { maskAccount } from './ranking'

const button = (name: string) => page.getByRole('button', { name, exact: true })
const field = (name: string) => page.getByRole('textbox', { name })
const FORM = '/pageMine/brokerage/brokerageApplyForm/index'
const SUCCESS = 'pageMine/brokerage/brokerageApplySuccess/index'
const read = { readHehuoren: '1' }

// Only the last test fakes timers, but it may fail midway, so they are restored here rather than
// at its end.
afterEach(() => void vi.useRealTimers())

test('other partners keep their numbers to themselves', () => {
  // Three digits stay at either end and four stars stand for the five between them.
  expect(maskAccount('13812345678')).toBe('138****678')
  expect(maskAccount('')).toBe('')
})

test('a user applies with the phone of the account, and becomes a partner by whom others earn', async () => {
  // The `uid` in the address is the partner who invited, and is expected as `spread_uid` at the
  // end.
  const { server } = await openApp({ path: `${FORM}?uid=2`, user: 1 })
  const { world } = server.control
  await button('我知道了').click()
  await button('申请成为合伙人').click()
  // The text may stand in more than one place, and a locator that matches several elements fails,
  // hence the last one.
  await expect.element(page.getByText('请选择所在行业').last()).toBeVisible()
  await button('所在行业').click()
  await page.getByRole('option', { name: '注塑机' }).click()
  await button('工作职位').click()
  await page.getByRole('option', { name: '采购人员' }).click()
  await field('E-mail').fill('wang@jianguo.example')
  // This isn't the number of the account, so applying first leads to a question. Declining it
  // sends nothing, as the unchanged 0 below shows; agreeing sends the application.
  await field('联系手机').fill('13900000000')
  await button('申请成为合伙人').click()
  await button('暂不使用').click()
  expect(world.people.get(1)!.user.is_msvip_spread).toBe(0)
  await button('申请成为合伙人').click()
  await button('同意').click()
  await arriveAt(SUCCESS)
  expect(world.people.get(1)).toMatchObject({ spread_uid: 2, user: { is_msvip_spread: 1 } })

  systemBack()
  await expect.element(button('立即分享二维码')).toBeVisible()
  await expect.element(button('申请成为合伙人')).not.toBeInTheDocument()
  await expect.element(page.getByText('高佣金商品')).toBeVisible()
})

test('a failed picture or ranking keeps nobody from applying', async () => {
  const { server } = await openApp({ path: '/demo/index', user: 1, stored: read })
  // The app starts on another page, so both failures are in place before the form asks for
  // anything.
  for (const path of ['/api/article/spe_product', '/api/user/msvip_spread_rank2'])
    server.control.fail({ path, http: 500 })
  await open(FORM)
  await button('所在行业').click()
  await expect.element(page.getByRole('option', { name: '注塑机' })).toBeVisible()
})

test.each([
  ['立即分享二维码', 'storeVIPInfo', '邀请您的企业入驻Veltora'],
  ['邀请成为合伙人', 'partner', '来做Veltora城市合伙人，免费加入'],
])('"%s" shares the page %s', async (name, kind, title) => {
  const { phone, server } = await openApp({ path: FORM, user: 2, stored: read })
  phone.answers.share = true
  await button(name).click()
  await button('微信好友').click()
  // The sharing screen comes some time after the click, so it is polled for.
  await expect.poll(() => phone.shown.screens.at(-1)).toMatchObject({ title })
  const { target } = phone.shown.screens.at(-1) as unknown as { target: string }
  const { pathname, searchParams } = new URL(target)
  expect(pathname).toBe(`/share/pages/${kind}/index`)
  expect(Object.fromEntries(searchParams)).toMatchObject({ is_msvip_spread: '1', uid: '2' })
  // The redirect isn't followed, since its `Location` header is what gets checked: the sharer has
  // to be in it both as `uid` and as `spread_uid`.
  const opened = await server.fetch(new Request(target, { redirect: 'manual' }))
  expect(opened.headers.get('Location')).toMatch(/^\/#\/pageMine\/.+\?uid=2&spread_uid=2$/)
})

test('guests are asked to sign in before they apply', async () => {
  await openApp({ path: '/pageMine/brokerage/brokerageApply/index' })
  await button('立即申请').click()
  await arriveAt('pages/login/login')
})

test('the result goes by itself, and takes no other page with it', async () => {
  await openApp({ path: '/demo/index', user: 2 })
  // Only timeouts are faked, and they still advance with real time, so the waits for the screen in
  // between can end.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true })
  await open(`/${SUCCESS}`)
  await expect.element(page.getByText('审核中')).toBeVisible()
  await vi.advanceTimersByTimeAsync(8000)
  await expect.element(page.getByText('您已成为第2位城市合伙人')).toBeVisible()
  await open('/pageMine/commission/commissionCenter/index')
  // Another page lies on top when the result's time is up. It has to stay, and going back from it
  // has to lead past the result, which left from beneath.
  await vi.advanceTimersByTimeAsync(3000)
  expect(topPage()!.route).toBe('pageMine/commission/commissionCenter/index')
  systemBack()
  await arriveAt('demo/index')
})
