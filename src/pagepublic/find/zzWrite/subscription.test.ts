/*
 * Checks the rules of the subscription form without a page: what is still missing, what the
 * request holds, and what it costs.
 */
import { expect, test } from 'vitest'
import type { Issue } from '@/api/records/magazine'
import { missingIn, monthsOf, priceOf, requestFor, type Choice } from './subscription'

const [single, half] = [
  { name: '本期', point: 60, num: 1 },
  { name: '半年刊', point: 320, num: 6 },
]
const issue = { tc_id: 1, zz_id: 925, use_point: 60 } as Issue
const email = 'wang.jg@example.com'
/**
 * The first month of that year, "2027-01".
 */
const month = monthsOf(2027)[0]!.value

test.for<[string, Partial<Choice>, string | undefined]>([
  ['nothing', {}, '请选择起订日期'],
  ['no package', { month }, '请选择订阅套餐'],
  ['no address', { month, chosen: half, email: '' }, '请填写正确邮箱'],
  ['a domain without a point', { month, chosen: half, email: 'a@bcd' }, '请填写正确邮箱'],
  ['more behind the address', { month, chosen: half, email: `${email} 转` }, '请填写正确邮箱'],
  ['a point before the @', { month, chosen: half }, undefined],
  ['the current issue needs no month', { chosen: single }, undefined],
])('%s', ([, choice, missing]) => {
  // The row comes last, so its own `email` replaces the valid one.
  expect(missingIn({ email, ...choice })).toBe(missing)
})

test('the house number goes with the address, and a month that was chosen with any package', () => {
  const address = {
    address_id: 1,
    is_default: 1,
    real_name: '王建国',
    phone: '13800000001',
    province: '上海市',
    city: '上海市',
    district: '松江区',
    street: '',
    detail: '新茸路 158 号',
  }
  // The package for the current issue needs no month, but one chosen earlier is still sent. The
  // blank before the address must be gone from the request.
  const choice = { month, chosen: single, email: ` ${email}` }
  expect(requestFor(issue, choice, address)).toEqual({
    tc_id: 1,
    zz_id: 925,
    tc_num: 1,
    tc_type_name: '本期',
    start_month: '2027-01',
    email,
    address: '上海市 上海市 松江区 新茸路 158 号',
    mobile: '13800000001',
    nickname: '王建国',
  })
  expect(requestFor(issue, { chosen: half, email })).toMatchObject({ start_month: '', address: '', mobile: '' })
  // Without a package the price is the issue's own 60 points; with the half year it is the
  // package's 320.
  expect([priceOf(issue, { email }), priceOf(issue, { chosen: half, email })]).toEqual([60, 320])
})
