/*
 * Covers the choosing of options and dates, from the reckoning of the wheels to the sheets on the
 * screen. The wheels are tested without an app; the other tests open sheets in a running one and
 * check what the promise of a choice gives after a tap or the back key.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { systemBack } from '@/platform/pages/stack'
import { openApp } from '../../../test/app'
import { chosenDate, dateWheels, partsOf, type DateKind } from './dates'
import { chooseDate, chooseOption } from './index'

const MIN = '2025-03-15 08:20'
const MAX = '2028-02-10 18:40'

// The lengths count the entries of each wheel, which is cut short only while all wheels before it
// stand on a bound. For 2028-02-10 23:59 these are 4 years, 2 months, 10 days, the hours 0 to 18
// and the minutes 0 to 40.
test.for<[DateKind, wanted: string, fits: string, lengths: number[]]>([
  ['year', '2026-05-01', '2026', [4]],
  ['month', '2025-01', '2025-03', [4, 10]],
  ['month', '2030-07', '2028-02', [4, 2]],
  ['date', '2027-02-31', '2027-02-28', [4, 12, 28]],
  ['date', '2025-03-01', '2025-03-15', [4, 10, 17]],
  ['minute', '2025-03-15 08:05', '2025-03-15 08:20', [4, 10, 17, 16, 40]],
  ['minute', '2028-02-10 23:59', '2028-02-10 18:40', [4, 2, 10, 19, 41]],
  ['minute', '2027-01-05 09:30:00', '2027-01-05 09:30', [4, 12, 31, 24, 60]],
])('%s: %s becomes %s', ([kind, wanted, fits, lengths]) => {
  const { columns, values } = dateWheels(kind, partsOf(MIN), partsOf(MAX), partsOf(wanted))
  expect(chosenDate(values)).toBe(fits)
  expect(columns.map(({ length }) => length)).toEqual(lengths)
})

test('the whole row of a choice is its control', async () => {
  await openApp({ path: '/demo/index?show=Wheels' })
  await page.getByText('展会月份', { exact: true }).click()
  await expect.element(page.getByRole('dialog', { name: '展会月份' })).toBeVisible()
  systemBack()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
})

test('the back key closes the upper of two sheets', async () => {
  await openApp()
  // Neither choice is awaited, as both sheets have to be open at once; the one opened last lies on
  // top.
  for (const title of ['厂商', '所在地']) void chooseOption(title, [{ text: '全部', value: 0 }])
  const sheet = (name: string) => page.getByRole('dialog', { name })
  await expect.element(sheet('所在地')).toBeVisible()
  systemBack()
  await expect.element(sheet('所在地')).not.toBeInTheDocument()
  await expect.element(sheet('厂商')).toBeVisible()
})

test('a choice opens on the present value and gives the new one, or nothing', async () => {
  await openApp({ path: '/demo/index?show=Countdown' })
  const options = ['工厂', '经销商', '代理商'].map((text, value) => ({ text, value }))
  const chosen = chooseOption('厂商', options, 1)
  await expect.element(page.getByRole('option', { selected: true })).toHaveTextContent('经销商')
  await page.getByRole('option', { name: '工厂' }).click()
  expect(await chosen).toEqual({ text: '工厂', value: 0 })

  const left = chooseOption('厂商', options)
  await expect.element(page.getByRole('dialog', { name: '厂商' })).toBeVisible()
  systemBack()
  // Leaving by the back key settles the promise too, so whoever awaits it isn't left hanging.
  expect(await left).toBeUndefined()

  const date = chooseDate('展会日期', { value: '2027-01-31', min: MIN, max: MAX })
  // From a month with 31 days to one with 28.
  await page.getByRole('button', { name: '02月' }).click()
  // The 31st doesn't exist in February 2027, so the day wheel ends at 28 and the chosen day gives
  // way to that.
  await expect.element(page.getByRole('button', { name: '29日' })).not.toBeInTheDocument()
  await page.getByRole('button', { name: '确定' }).click()
  expect(await date).toBe('2027-02-28')
})
