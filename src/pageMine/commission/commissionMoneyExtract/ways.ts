import type { PayoutAccount } from '@/api/records/commission'
import { newForm, type Field, type Form } from '@/components/form/fields'

interface PayoutWay {
  title: string
  icon: string
  /** As the request names it; the list of withdrawals has numbers of its own. */
  extract_type: string
  /** The numbers of the list that mean it. */
  listed: number[]
  fields: Field[]
}

const code: Field = { name: 'extract_pic', label: '收款码', kind: 'pictures', count: 1, required: true }

export const WAYS: PayoutWay[] = [
  {
    title: '支付宝',
    icon: 'alipay',
    extract_type: '2',
    listed: [2],
    fields: [
      {
        name: 'alipay_code',
        label: '账号',
        placeholder: '请填写您的支付宝账号',
        missing: '请填写支付宝账号',
        required: true,
      },
      code,
    ],
  },
  { title: '微信', icon: 'weixin', extract_type: '3', listed: [1, 3], fields: [code] },
  {
    title: '银行卡',
    icon: 'duigong',
    extract_type: '0',
    listed: [0],
    fields: [
      { name: 'bank_name', label: '收款银行', placeholder: '选择收款银行', kind: 'select', options: [] },
      { name: 'real_name', label: '持卡人姓名', required: true },
      { name: 'bank_code', label: '银行卡号', keyboard: 'numeric', required: true },
      { name: 'bank_address', label: '支行信息', required: true },
    ],
  },
]
export const BANK_CARD = 2

type Answers = Record<string, string | string[]>

/** A form for each way. Where the last withdrawal went is entered already; its code belongs to that way only. */
export function formsFor(banks: { name: string }[], last: PayoutAccount): Form<Answers>[] {
  const names = banks.map(({ name }) => name)
  // It may not be among those that are offered.
  if (last.bank_name && !names.includes(last.bank_name)) names.push(last.bank_name)
  const options = names.map((name) => ({ text: name, value: name }))
  return WAYS.map(({ fields, listed }) => {
    const isLast = last.extract_type !== undefined && listed.includes(last.extract_type)
    return newForm<Answers>(
      fields.map((field) => (field.kind === 'select' ? { ...field, options } : field)),
      { ...last, bank_name: last.bank_name || names[0], extract_pic: isLast ? last.extract_pic : '' },
    )
  })
}

/** The whole request. Red-envelope money is marked; otherwise it is commission. */
export function payoutRequest(way: number, values: Answers, extract_price: string, isRedEnvelope: boolean) {
  const answers = Object.entries(values).map(([name, answer]) => [name, [answer].flat()[0] ?? ''])
  return {
    ...(Object.fromEntries(answers) as Record<string, string>),
    extract_type: WAYS[way]!.extract_type,
    extract_price,
    ...(isRedEnvelope && { type: 1 }),
  }
}
