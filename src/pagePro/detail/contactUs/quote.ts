/*
 * Describes the form with which a user asks for a quote, and starts it with his name and phone
 * number. The real name is preferred; when it is missing or empty, the nickname takes its place.
 */
import type { QuoteRequest } from '@/api/records/purchase'
import type { User } from '@/api/records/user'
import { newForm, type Field } from '@/components/form/fields'
import { category, CONTACT } from '@/components/purchaseRequest/fields'

/**
 * The order here is the order of the questions, with the shared contact fields at the end. The
 * prefilled linker and phone are matched by name, so they rely on those shared fields.
 */
const FIELDS: Field[] = [
  { name: 'title', label: '设备/配件名称', placeholder: '请输入设备/配件名称' },
  { name: 'category_id', kind: 'page', label: '商品类别', required: true, asking: category },
  {
    name: 'qiugou_num',
    label: '意向购买数量',
    required: true,
    placeholder: '请填写数量和单位（如10台）',
    missing: '请输入意向购买数量',
  },
  { name: 'content', label: '商品描述', placeholder: '请填写规格或参数说明（选填）' },
  ...CONTACT,
]

/** The questions of a quote request, with what is known of the user filled in. */
export const newQuote = ({ real_name, nickname, phone }: Partial<User>) =>
  newForm<QuoteRequest>(FIELDS, { linker: real_name || nickname, phone })
