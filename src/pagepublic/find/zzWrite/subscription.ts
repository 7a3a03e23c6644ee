/*
 * Holds the rules of the subscription form: the months on offer, what is still missing, the price,
 * and the request. A `Choice` grows as the user fills in the form, and `missingIn` has to find
 * nothing missing before `requestFor` is called.
 */
import type { Address } from '@/api/records/address'
import type { Issue, IssuePackage, SubscriptionRequest } from '@/api/records/magazine'
import { twoDigits } from '@/utils/dates'
import { isMail } from '@/utils/texts'

/** The package of the current issue alone, which begins with it. */
const SINGLE = '本期'

/** All months of the year. */
export const monthsOf = (year: number) =>
  Array.from({ length: 12 }, (_, place) => ({
    text: `${place + 1}月`,
    note: `${year}年`,
    value: `${year}-${twoDigits(place + 1)}`,
  }))

export interface Choice {
  /** "2026-03" */
  month?: string
  chosen?: IssuePackage
  email: string
}

/**
 * Also true while no package is chosen, so the month is asked for first.
 */
export const needsMonth = ({ chosen }: Choice) => chosen?.name !== SINGLE

/** What the user still has to do, in the words that tell him. */
export function missingIn(choice: Choice) {
  if (!choice.month && needsMonth(choice)) return '请选择起订日期'
  if (!choice.chosen) return '请选择订阅套餐'
  // Trimmed here as in `requestFor`, so blanks around the address do no harm.
  if (!isMail(choice.email.trim())) return '请填写正确邮箱'
  return undefined
}

export const priceOf = ({ use_point }: Issue, { chosen }: Choice) => Number(chosen ? chosen.point : use_point)

/**
 * Needs a chosen package. The address may be absent, and its fields are then sent as empty texts.
 */
export function requestFor(
  { tc_id, zz_id }: Issue,
  { month = '', chosen, email }: Choice,
  address?: Address,
): SubscriptionRequest {
  const { province, city, district, street, detail, phone = '', real_name = '' } = address ?? ({} as Partial<Address>)
  return {
    tc_id,
    zz_id,
    start_month: month,
    email: email.trim(),
    tc_num: chosen!.num,
    tc_type_name: chosen!.name,
    mobile: phone,
    address: [province, city, district, street, detail].filter(Boolean).join(' '),
    nickname: real_name,
  }
}
