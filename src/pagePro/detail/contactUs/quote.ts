import type { QuoteRequest } from '@/api/records/purchase'
import type { User } from '@/api/records/user'
import { AREA_CODE } from '@/components/form/fields'
import { isMobile } from '@/utils/texts'

interface FormItem {
  label: string
  placeholder?: string
  /** It must be filled in. */
  required?: boolean
  type: 'text' | 'click' | 'phone'
  /** Under this name its value is sent. */
  field: keyof QuoteRequest
  value: string
  /** What the user reads in the place of a chosen id. */
  shown: string
  areaCode?: { value: string }
}

const empty = { value: '', shown: '' }

/** The questions of a quote request, with what is known of the user filled in. */
export const formData = ({ real_name, nickname = '', phone = '' }: Partial<User>): FormItem[] => [
  { label: '设备/配件名称', placeholder: '请输入设备/配件名称', type: 'text', field: 'title', ...empty },
  { label: '商品类别', required: true, type: 'click', field: 'category_id', ...empty },
  {
    label: '意向购买数量',
    placeholder: '请填写数量和单位（如10台）',
    required: true,
    type: 'text',
    field: 'qiugou_num',
    ...empty,
  },
  { label: '商品描述', placeholder: '请填写规格或参数说明（选填）', type: 'text', field: 'content', ...empty },
  {
    label: '联系人姓名',
    placeholder: '请输入（如：李先生）',
    required: true,
    type: 'text',
    field: 'linker',
    ...empty,
    value: real_name || nickname,
  },
  {
    label: '联系人手机',
    placeholder: '输入或从通讯录中添加',
    required: true,
    type: 'phone',
    field: 'phone',
    ...empty,
    value: phone,
    areaCode: { value: AREA_CODE },
  },
]

const FAULTS: Record<FormItem['type'], { text: string; isFault: (value: string) => boolean }> = {
  text: { text: '请输入', isFault: (value) => !value },
  click: { text: '请选择', isFault: (value) => !value },
  phone: { text: '请输入正确的', isFault: (value) => !isMobile(value) },
}

/** What the user has to correct first; undefined when nothing is wrong. */
export function formFault(form: FormItem[]) {
  const item = form.find(({ required, type, value }) => required && FAULTS[type].isFault(value))
  return item && FAULTS[item.type].text + item.label
}

/** The request that the filled-in form makes. */
export function formValues(form: FormItem[]): QuoteRequest {
  const valueOf = (field: FormItem['field']) => form.find((item) => item.field === field)?.value ?? ''
  return {
    title: valueOf('title'),
    category_id: valueOf('category_id'),
    qiugou_num: valueOf('qiugou_num'),
    content: valueOf('content'),
    linker: valueOf('linker'),
    area_no: form.find(({ areaCode }) => areaCode)?.areaCode?.value ?? AREA_CODE,
    phone: valueOf('phone'),
  }
}
