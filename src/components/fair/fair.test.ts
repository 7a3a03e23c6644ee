/*
 * Checks the rules of the fair pages on plain records, without mounting a page or calling a
 * server. Moments in time are handed in as numbers, so the windows and the days left don't depend
 * on the clock of the machine. The buttons at the foot are tested from finished times instead of
 * dates, which keeps their rules apart from the reckoning of time. The rest covers the counters
 * over the slides, the letter groups of exhibitors and the comparison of phones.
 */
import { expect, test } from 'vitest'
import type { ExhibitorRow, Fair, LetterBook } from '@/api/records/fair'
import { timeOf } from '@/utils/dates'
import { countersOf, slidesOf } from './banner'
import { isSamePhone } from './exhibitors'
import { footButtons, noticeButtons } from './footer'
import { groupsOf } from './letterBook'
import { cycleOf, timesOf, type FairTimes } from './times'

const dates = {
  kz_start_time: '2025-03-12 09:00:00',
  kz_end_time: '2025-03-14 17:00:00',
  xg_start_time: '2025-01-01 00:00:00',
  xg_end_time: '2025-03-01 12:00:00',
  bm_start_time: '2025-02-01',
  bm_end_time: '',
}
const at = (time: string) => timeOf(time)

// The days left are whole days, rounded down, plus one. From noon on 1 March to 17:00 on 14 March
// there are 13 days and 5 hours, so 14; two hours past the end give -1 + 1 = 0, thirty hours -2 +
// 1 = -1. The first two rows stand on both sides of the last second of sales, which still counts.
test.each([
  ['the last moment of sales', '2025-03-01T12:00:00', { isSelling: true, daysLeft: 14 }],
  ['just after it', '2025-03-01T12:00:01', { isSelling: false }],
  ['two hours after its end', '2025-03-14T19:00:00', { daysLeft: 0 }],
  ['thirty hours after its end', '2025-03-15T23:00:00', { daysLeft: -1 }],
])('a fair at %s', (_name, now, expected) => {
  // A window without an end is closed.
  expect(timesOf(dates, at(now))).toMatchObject({ ...expected, isRegistering: false, days: 3 })
})

test('a day as an end lasts to its midnight', () => {
  const plain = { ...dates, kz_end_time: '2025-03-14', bm_end_time: '2025-03-14' }
  expect(timesOf(plain, at('2025-03-14T23:59'))).toMatchObject({ days: 3, daysLeft: 1, isRegistering: true })
  expect(timesOf(plain, at('2025-03-15T00:01'))).toMatchObject({ daysLeft: 0, isRegistering: false })
})

test('a fair names its days, and how often it comes', () => {
  // No moment is handed in here, since the text of the dates comes from start and end alone.
  expect(timesOf(dates).dates).toBe('2025年03月12日 ~ 03月14日')
  expect(timesOf({ ...dates, kz_end_time: '2025-03-12 17:00:00' }).dates).toBe('2025年03月12日')
  // An empty start makes the difference of both ends NaN, and that yields the empty text.
  expect(timesOf({ ...dates, kz_start_time: '' }).dates).toBe('')
  expect([871, 1078, 5].map((zhouqi_id) => cycleOf({ zhouqi_id }))).toEqual(['一年一届', '三年一届', ''])
})

/**
 * Holds just what the buttons read, hence the cast. `more` is spread last, so a case can override
 * `is_join`.
 */
const known = (label: string, more: object = {}) =>
  ({ product: { sys_labels: label, price: '1200.50', sales: 12 }, gz_count: 7, is_join: 0, ...more }) as Fair
const open: FairTimes = { dates: '', days: 1, daysLeft: 5, isSelling: true, isRegistering: true }

// A price counts only while sales run: with `isSelling` false the conference offers 免费报名 despite
// its 1200.50. In the fifth case both windows are open, yet -1 days left decides first.
test.each<[string, Fair, Partial<FairTimes>, string[]]>([
  ['a fair that sells booths', known('17'), {}, ['观众报名', '购买展位 1200.50']],
  ['a fair that only registers', known('17'), { isSelling: false }, ['观众报名']],
  ['a conference with tickets', known('16'), {}, ['尚未报名', '购票报名 1200.50']],
  ['one to which the user goes', known('16', { is_join: 1 }), { isSelling: false }, ['我的门票信息', '免费报名']],
  ['one that is over', known('16', { is_join: 1 }), { daysLeft: -1 }, ['看现场直播', '我的门票信息']],
  ['one that is closed', known('17'), { isSelling: false, isRegistering: false }, ['看现场直播']],
])('the foot of %s', (_name, fair, times, expected) => {
  const buttons = footButtons(fair, { ...open, ...times })
  expect(buttons.map(({ text, price }) => [text, price].filter(Boolean).join(' '))).toEqual(expected)
})

test('the page that only informs says what is over', () => {
  const texts = (times: object) =>
    noticeButtons(known('16', { is_join: 1 }), { ...open, ...times }).map(({ text }) => text)
  expect(texts({})).toEqual(['我已报名', '购票报名'])
  expect(texts({ daysLeft: -1 })).toEqual(['会议结束'])
  expect(texts({ isSelling: false, isRegistering: false })).toEqual(['报名已结束'])
})

test('floor plans are counted apart from the video and the covers', () => {
  const product = { slider_image: ['a', 'b'], video_link: 'v', video_first_url: 'p' } as Fair['product']
  // Six slides: plans at 0 to 2, the video at 3, covers at 4 and 5. Video and covers share a
  // counter, so slide 4 is the second of three in a group that begins at 3.
  const slides = slidesOf({ pingmian_image2: ['1', '2', '3'], product }, ['plan', 'video', 'cover'])
  const counts = (shown: number) =>
    countersOf(slides, shown).map(({ current, count, isShown, first }) => [current, count, isShown, first])
  expect(counts(4)).toEqual([
    [1, 3, false, 0],
    [2, 3, true, 3],
  ])
  expect(countersOf(slidesOf({ product }, ['plan', 'cover']), 0)).toMatchObject([{ title: '封面', count: 2 }])
  const coversFirst = slidesOf({ pingmian_image2: ['1'], product }, ['video', 'cover', 'plan'])
  expect(countersOf(coversFirst, 3).map(({ title, first }) => [title, first])).toEqual([
    ['封面', 0],
    ['展会平面图', 3],
  ])
})

test('a category leaves out the recommended ones, and finds whoever names several', () => {
  const row = (czs_name: string, first_zimu: string, cate_name: string) =>
    ({ czs_name, first_zimu, cate_name }) as ExhibitorRow
  // `b` is also the recommended one, so the whole book shows it twice, under 热 and under B. `a`
  // names two categories and is found by a part of its `cate_name`.
  const [a, b, c] = [row('a', 'A', '模具,原料'), row('b', 'B', '原料'), row('c', '#', '模具')]
  const book: LetterBook<ExhibitorRow> = {
    count: 3,
    category_count: [],
    command_list: [b],
    list: { A: [a], B: [b], '#': [c] },
  }
  const letters = (cate_name: string, category_id: number | string) =>
    groupsOf(book, { cate_name, category_id, czs_count: 0 }).map(({ letter, rows }) => [letter, rows!.length])
  expect(letters('全部', '')).toEqual([
    ['热', 1],
    ['A', 1],
    ['B', 1],
    ['#', 1],
  ])
  expect(letters('模具', 4)).toEqual([
    ['A', 1],
    ['#', 1],
  ])
})

test('two users without a phone are two', () => {
  // '0' stands for no phone, just as the empty text does.
  expect([isSamePhone('', ''), isSamePhone('0', ''), isSamePhone('138', '138')]).toEqual([false, false, true])
})
