/*
 * Checks what a store learns about people who wanted to phone it, and what it can do next with
 * them. The first tests call describeCaller on a made-up record. The later ones drive the app
 * itself, where buyer and store take turns on one shared server, so that a step taken by one side
 * is met by the other.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Caller } from '@/api/records/store'
import { createServer, openApp } from '../../../../test/app'
import { describeCaller } from './callers'

/**
 * Starts from somebody who has not been asked yet, so a test names just the field that it changes.
 */
const caller = (changed: Partial<Caller>) =>
  describeCaller({
    uid: 1,
    create_time: '2024-05-06 10:20:30',
    yq_status: -1,
    user: { avatar: '', nickname: '', account: '13800000001', phone: '13800000001' },
    ...changed,
  })

// State 7 has no entry in STEPS, so its step is undefined and no button can be offered. The number
// stays masked there too, since 1 alone reveals it.
test.for([
  ['not asked yet', -1, { account: '138****0001', step: { text: '邀请', next: 'invite' } }],
  ['asked', 0, { account: '138****0001', step: { text: '已邀请' } }],
  ['who agreed', 1, { account: '13800000001', step: { text: '拨打电话', next: 'call' } }],
  ['who refused', 2, { account: '138****0001', step: { text: '被拒绝' } }],
  ['in a state that nobody knows', 7, { account: '138****0001', step: undefined }],
] as const)('a caller %s', ([, yq_status, expected]) => expect(caller({ yq_status })).toMatchObject(expected))

test('a time is told by its year, and the rest', () => {
  expect(caller({})).toMatchObject({ year: '2024年', time: '05月06日 10:20' })
  // An empty time does not match the pattern: the year falls back to '' and the time is handed
  // back as it came.
  expect(caller({ create_time: '' })).toMatchObject({ year: '', time: '' })
})

test('who phones a store may be asked to talk, and is phoned only once he agrees', async () => {
  const server = createServer()
  const { world } = server.control
  // Filters anew at each call, so that polling sees a record that the server adds later.
  const calls = () => world.storeCalls.filter(({ uid, mer_id }) => uid === 3 && mer_id === 208)
  const row = (name: string) => page.getByRole('article').filter({ hasText: name })
  const asBuyer = (path: string) => openApp({ path, server, user: 3 })
  const asStore = () => openApp({ path: '/pagePro/company/companyInquiry/index?id=208', server, user: 2 })
  const press = (name: string) => page.getByRole('button', { name, exact: true }).first()

  const { phone } = await asBuyer('/pagePro/company/companyStoreInfo/index?merchantId=208')
  phone.answers.permission = true
  await press('拨打电话').click()
  await press('立即呼叫').click()
  await expect.poll(() => calls()).toHaveLength(1)

  await asStore()
  // A locator looks its element up at each use, so this one still serves after the app has been
  // opened again for the store.
  const buyer = row('用户0003')
  await expect.element(buyer).toHaveTextContent('138****0003')
  await buyer.getByRole('button', { name: '邀请' }).click()
  await expect.element(buyer).toHaveTextContent('已邀请')

  await asBuyer('/pagePro/company/companyInquiryUser/index')
  await press('接受邀请').click()
  await expect.element(row('上海梅川塑机配件有限公司')).toHaveTextContent('已受邀')

  await asStore()
  // Accepting the invitation is what turns the masked 138****0003 into the full number.
  await expect.element(buyer).toHaveTextContent('13800000003')
  await buyer.getByRole('button', { name: '拨打电话' }).click()
  await expect.element(press('立即呼叫')).toBeVisible()
})

test('only the owner learns who phones and follows a store', async () => {
  for (const path of ['companyInquiry/index?id=208', 'userFans/index?merchantId=208']) {
    await openApp({ path: `/pagePro/company/${path}`, user: 1 })
    // The refusal is awaited first: rows would also be missing from a page that has not finished
    // loading.
    await expect.element(page.getByText('您没有该店铺的管理权限')).toBeVisible()
    await expect.element(page.getByRole('article')).not.toBeInTheDocument()
  }
})
