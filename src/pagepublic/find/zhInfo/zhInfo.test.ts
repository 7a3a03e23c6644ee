/*
 * Checks where each way to register leads, what the closing notice says, and what a shared fair
 * carries. The first two tests call `registrationStep` and `describeClosing` with made-up values;
 * the last one shares a fair from the running app.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Fair, Ticket } from '@/api/records/fair'
import { openApp } from '../../../../test/app'
import { describeClosing } from '../zhHimt/closing'
import { registrationStep, type TicketType } from './tickets'

const ticket = (zhanwei_type2: string, unique = 'x') => ({ zhanwei_type2, unique }) as Ticket
/**
 * A fair that still sells and has days left; rows override only what they are about.
 */
const times = { isSelling: true, daysLeft: 3 }

// Label 16 makes the fair a conference and 17 doesn't, which decides between the notices. Zero
// days left already counts as over, while further details can be given even after the end.
test.each<[string, string, Ticket[], TicketType, Partial<typeof times>, object]>([
  ['speakers after the sale', '16', [ticket('2')], '2', { isSelling: false }, { title: '演讲赞助时间到期了' }],
  ['details even after the end', '16', [], '3', { daysLeft: -4 }, { kind: 'details' }],
  ['visitors on the last day', '17', [ticket('1')], '1', { daysLeft: 0 }, { type: 'zhgz', is_end: 1 }],
  ['speakers who are not asked for', '16', [ticket('1')], '2', {}, { title: '演讲赞助', is_end: 0 }],
  ['visitors without tickets', '16', [ticket('2')], '1', {}, { kind: 'refusal' }],
  ['speakers', '17', [ticket('1'), ticket('2'), ticket('3')], '2', {}, { kind: 'tickets' }],
])('%s', (_name, sys_labels, menpiao_sku, type, more, expected) => {
  const fair = { product: { sys_labels }, menpiao_sku } as Fair
  expect(registrationStep(fair, type, { ...times, ...more })).toMatchObject(expected)
})

// A type without lines of its own falls back to those for lists or visitors. So "zzgq" has its own
// line once over, but not before.
test.each([
  ['', false, '尚未开放此名单', '索取参会商名单即可'],
  ['zzgq', true, '已关闭报名登记入口', '咨询报名登记情况即可'],
  ['zzgq', false, '尚未开放此名单', '咨询报名登记情况即可'],
  ['zhgz', true, '已关闭观众入口', '观众报名情况即可'],
])('the notice for "%s", over: %s', (type, isOver, line, hint) => {
  const notice = describeClosing({ type, isOver, title: '参会商名单' })
  expect([notice.lines[0], notice.hint]).toEqual([expect.stringContaining(line), expect.stringContaining(hint)])
})

test('a fair is shared straight with a friend, and the card names the sharer', async () => {
  const { phone } = await openApp({ path: '/pagepublic/find/zhInfo/index?id=22611', user: 1 })
  phone.answers.share = true
  await expect.element(page.getByRole('dialog')).toBeVisible()
  // The dialog that opens with the page has to go before the share button is used.
  document.querySelector<HTMLElement>('.popup .close')!.click()
  await page.getByRole('button', { name: /分享至/ }).click()
  // The link carries the sharer's `uid`, and the path to open as one encoded parameter.
  const target = /zhInfo\/index\?id=22611&uid=1&shareParams=%2Fpagepublic%2Fhuiyi%2Findex%3Fid%3D22611$/
  await expect
    .poll(() => phone.shown.screens.at(-1))
    .toMatchObject({ title: '余姚塑料原料与改性技术展', target: expect.stringMatching(target) })
})
