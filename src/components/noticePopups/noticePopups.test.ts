/*
 * Plays through the timed popups in a running app. The setup opens the demo page and waits for its
 * notices on the real clock; from then on the tests move a faked one by hand, down to the last
 * millisecond, and look at what shows and what is marked for the day. Storage carries the state:
 * the notices to show and the marks that keep a popup from showing again.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { NoticeData } from '@/api/records/home'
import { lockScroll } from '@/platform/pages/lifecycle'
import { back, open, topPage } from '@/platform/pages/stack'
import { writeStored } from '@/platform/storage'
import { type DayMarks, todaysMarks } from '@/services/dayRecord'
import { $getStorage, $setStorage } from '@/services/storage'
import { openApp } from '../../../test/app'

const tap = (name: string) => page.getByRole('button', { name }).click()
/**
 * A dialog without an h2 makes this throw rather than go unnoticed.
 */
const titles = () =>
  page
    .getByRole('dialog')
    .elements()
    .map((dialog) => dialog.querySelector('h2')!.textContent)
const notices = () => $getStorage<NoticeData>('globalNoticeData') as NoticeData
const PURCHASES = '优质采购买家'
const POSTS = '今日头条品评'

beforeEach(async () => {
  await openApp({ path: '/demo/index?show=Popups', user: 1, stored: { NoticeTimestamp: undefined } })
  await expect.element(page.getByRole('button', { name: 'BuyerPopup' })).toBeVisible()
  await expect.poll(() => notices().qiugou_list).toBeDefined()
  // Faked last, so that loading isn't held up. Date goes along with the timeouts, or the clock
  // would stand apart from the delays.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
})
// Runs after a failed test as well, so the next setup can load on the real clock.
afterEach(() => void vi.useRealTimers())

test('buyers show after 5 seconds, and posts 20 seconds later, also when the buyers were closed', async () => {
  await tap('BuyerPopup')
  await vi.advanceTimersByTimeAsync(4999)
  expect(titles()).toEqual([])
  await vi.advanceTimersByTimeAsync(1)
  expect(titles()).toEqual([PURCHASES])
  expect(todaysMarks()).toEqual({ buyerPopup: 1 })
  await tap('关闭')
  await vi.advanceTimersByTimeAsync(20_000)
  await expect.element(page.getByText(POSTS)).toBeVisible()
  expect(todaysMarks()).toEqual({ buyerPopup: 1, communityPopup: 1 })

  // This text belongs to the second post, so the id expected is that of community_list[1], as a
  // string, which is how a query holds it.
  await tap('TA刚发布')
  await expect.poll(() => topPage()!.route).toBe('pagepublic/community/communityInfo/index')
  expect(topPage()!.query).toEqual({ id: String(notices().community_list![1]!.community_id) })
})

// By the rounds of usePopupTimer, the check at 5000 ms finds another page on top and begins again;
// the next is due at 9000 + 1000 = 10,000 ms, when the page is back in front.
test('buyers wait until their page is in front again', async () => {
  await tap('BuyerPopup')
  await open('/pageMine/setting/TCP/index')
  await vi.advanceTimersByTimeAsync(9000)
  expect(todaysMarks()).toEqual({})
  back()
  await vi.advanceTimersByTimeAsync(1000)
  expect(titles()).toEqual([PURCHASES])
})

// The 60 seconds are well beyond the 20 after which the posts would follow; their mark must still
// be missing.
test('who looks at a buyer is left alone', async () => {
  await tap('BuyerPopup')
  await vi.advanceTimersByTimeAsync(5000)
  await tap('立即拨号私聊')
  await expect.poll(() => topPage()!.route).toBe('pagePro/qiugou/qiugouInfo/index')
  back()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(todaysMarks()).toEqual({ buyerPopup: 1 })
})

// `stored` mixes storage keys with two switches, `single` and `qiugou_list`, which are taken out
// before the rest is written. A row without `marked` leaves the marks unchecked.
test.for<[what: string, stored: Record<string, unknown>, marks: DayMarks, shown: string[], marked?: DayMarks]>([
  ['the posts alone when the buyers have been seen', {}, { buyerPopup: 1 }, [POSTS]],
  ['nothing when both have been seen', {}, { buyerPopup: 1, communityPopup: 1 }, []],
  ['nothing over the red envelope', { isShowRedEnvelope: 1 }, {}, []],
  ['the posts at once when nobody buys', { qiugou_list: [] }, {}, [POSTS], { communityPopup: 1 }],
  ['a single buyer', { single: true }, {}, [PURCHASES]],
])('shows %s', async ([, { single, qiugou_list, ...stored }, marks, shown, marked]) => {
  const all = notices()
  // Replaces all the notices, so the posts are gone too and a lone buyer is left.
  if (single) $setStorage('globalNoticeData', { qiugou_list: all.qiugou_list!.slice(0, 1) })
  // An empty list is truthy, so the row with [] does get here; the posts stay.
  if (qiugou_list) $setStorage('globalNoticeData', { ...all, qiugou_list })
  for (const [key, value] of Object.entries(stored)) writeStored(key, value)
  $setStorage('NoticeTimestamp', [1, marks])
  await tap('BuyerPopup')
  await vi.advanceTimersByTimeAsync(5000)
  expect(titles()).toEqual(shown)
  if (marked) expect(todaysMarks()).toEqual(marked)
})

test('quotations are offered after 6 seconds to who is still there', async () => {
  await tap('CategoryPopup')
  await vi.advanceTimersByTimeAsync(6000)
  await expect.element(page.getByText('企业会员专享价')).toBeVisible()
  expect(todaysMarks().categoryPopup).toBe(1)
  await tap('10家甄选源头工厂')
  await expect.poll(() => topPage()!.query).toMatchObject({ type: 'cate' })
  back()

  // Leaving after 5999 ms, one short of the 6000, must end the wait for good.
  await tap('CategoryPopup')
  await vi.advanceTimersByTimeAsync(5999)
  await tap('返回')
  await vi.advanceTimersByTimeAsync(60_000)
  expect(todaysMarks().categoryPopup).toBe(1)
})

test('nothing is offered over what the user has open', async () => {
  await tap('CategoryPopup')
  const release = lockScroll(topPage()!)
  // Ten rounds of 6 seconds, all of them under the lock. The next full round after the release
  // brings the popup.
  await vi.advanceTimersByTimeAsync(60_000)
  expect(titles()).toEqual([])
  release()
  await vi.advanceTimersByTimeAsync(6000)
  await expect.element(page.getByText('企业会员专享价')).toBeVisible()
})
