/*
 * Runs the text helpers over tables of inputs and expected results. The first table calls each
 * helper while its rows are built, so the test body just compares finished values. The age tests
 * depend on the current time, so they set a fake date before they call the helper, and the real
 * one returns after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { timeOf } from './dates'
import {
  countUpTo,
  countVisit,
  cutText,
  handlePublishTimeDesc,
  isMobile,
  maskMiddle,
  maskName,
  maskPhoneNumber,
  splitPrice,
} from './texts'

const DAY = 86_400_000

afterEach(() => vi.useRealTimers())

// 9999 is not above 9999, so it stays in thousands: 999.9 hundredths round to 1000, which reads
// 10k. 10050 gives 100.5 hundredths, rounded up to 1.01w.
test.for<[unknown, unknown]>([
  [splitPrice('1280.50'), ['1280', '.50']],
  [splitPrice(99), ['99', '']],
  [splitPrice(null), ['', '']],
  [countVisit(999), '999'],
  [countVisit('1500'), '1.5k'],
  [countVisit(9999), '10k'],
  [countVisit(10_000), '1w'],
  [countVisit(10_050), '1.01w'],
  [countVisit(12_345), '1.23w'],
  [countVisit(-3), '0'],
  [countVisit(undefined), '0'],
  [countUpTo(999, 999), '999'],
  [countUpTo(1000, 999), '999+'],
  [maskMiddle('13800000001'), '138****0001'],
  [maskMiddle('13800000001', 3, 4, '******'), '138******0001'],
  [maskPhoneNumber('13800000001 转 8'), '138****0001 转 8'],
  [maskPhoneNumber('020-8888'), '020-8888'],
  [maskName('张三'), '张*'],
  [maskName('欧阳小明'), '欧*明'],
  [maskName('王'), '王'],
  [maskName(undefined), ''],
  [cutText('👍🏭注塑机', 3), '👍🏭注...'],
  [cutText('注塑机', 3), '注塑机'],
  [isMobile('13800000001'), true],
  [isMobile('12800000001'), false],
  [isMobile('138000000011'), false],
])('%s', ([text, expected]) => expect(text).toEqual(expected))

// Ages round down: 45 days are 1.5 months of 30 and read 1. A time still to come has a negative
// age and reads like one under a minute.
test.for([
  [-10_000, '刚刚'],
  [59_000, '刚刚'],
  [60_000, '1分钟前'],
  [DAY - 1, '23小时前'],
  [29 * DAY, '29天前'],
  [45 * DAY, '1个月前'],
  [400 * DAY, '1年前'],
] as const)('%i ms ago reads %s', ([age, text]) => {
  vi.useFakeTimers({ toFake: ['Date'], now: timeOf('2027-01-20 12:00') })
  const then = new Date(Date.now() - age)
  expect(handlePublishTimeDesc(then.getTime())).toBe(text)
})

test('a phone abroad reads the server’s times in the server’s zone', () => {
  vi.useFakeTimers({ toFake: ['Date'], now: timeOf('2027-01-20 12:00') })
  expect(handlePublishTimeDesc('2027-01-20 09:30:00')).toBe('2小时前')
})
