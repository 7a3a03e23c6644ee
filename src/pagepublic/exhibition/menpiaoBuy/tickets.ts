import type { Fair, Ticket } from '@/api/records/fair'
import type { FormQuestion } from '@/api/records/form'
import type { BusinessCard } from '@/api/records/pass'

export const SPONSOR = '2'

/** Those for speakers and sponsors, or for visitors, that can be had. */
export const offeredTickets = ({ menpiao_sku }: Pick<Fair, 'menpiao_sku'>, type: string) =>
  menpiao_sku.filter(({ zhanwei_type2, stock }) => stock > 0 && Number(zhanwei_type2) > 1 === (type === SPONSOR))

/** How many come besides the buyer; undefined where the ticket doesn't say, and whoever is entered stays. */
export function othersWith({ no, num }: Pick<Ticket, 'num'> & { no?: number }, type: string) {
  const people = no ?? num
  return type === SPONSOR || !people ? undefined : people - 1
}

const question = (name: string, title: string, placeholder: string, more: Partial<FormQuestion> = {}) => ({
  name,
  title,
  key: 'text',
  value: '',
  require: true,
  placeholder,
  ...more,
})
const hint = { labelHint: '接收订单及会议动态消息' }

/** What each visitor is asked. */
export const QUESTIONS: FormQuestion[] = [
  question('companyName', '公司名称', '请填写工商营业执照上的名称'),
  question('name', '联系人名称', '请填写联系人名称'),
  question('phone', '联系方式', '请填写联系方式', hint),
  question('job', '职位', '请填写职位', { require: false }),
  question('email', '邮箱/Email', '请填写您的邮箱', { ...hint, require: false }),
]

/** The answers that a business card gives; a card without a company or phone leaves those that are there. */
export function answersFrom({ company, name, tel_cell, email }: BusinessCard) {
  return {
    ...(company[0] && { companyName: company[0] }),
    name,
    ...(tel_cell[0] && { phone: tel_cell[0] }),
    email: email[0] ?? '',
  }
}
