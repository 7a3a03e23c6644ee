/*
 * Describes the inputs for a decision on a refund: the reason for refusing, or the address for
 * goods that come back. Each field's name must be a key of the decision, so a misspelt one doesn't
 * compile.
 */
import type { RefundDecision } from '@/api/records/sale'
import type { Field } from '@/components/form/fields'
import { isMobile } from '@/utils/texts'

/**
 * The two answers are texts, while the refund type below is a number.
 */
export const AGREE = '1'
export const REFUSE = '-1'
/** The `refund_type` in which the buyer sends the goods back. */
export const GOODS_COME_BACK = 2

export const REASON: Field & { name: keyof RefundDecision } = {
  name: 'fail_message',
  label: '拒绝理由',
  kind: 'lines',
  required: true,
  placeholder: '',
  missing: '请填写拒绝理由',
}
/** Where the buyer sends the goods. */
export const ADDRESS: (Field & { name: keyof RefundDecision })[] = [
  {
    name: 'mer_delivery_user',
    label: '收货人',
    required: true,
    placeholder: '请输入收货人',
    missing: '请填写收货人姓名',
  },
  {
    name: 'phone',
    label: '手机号',
    keyboard: 'tel',
    longest: 11,
    required: true,
    placeholder: '请输入手机号',
    missing: '请填写手机号',
    // An empty text means that the number is fine; any other is the message.
    fault: (phone) => (isMobile(phone) ? '' : '请填写正确的手机号码'),
  },
  {
    name: 'mer_delivery_address',
    label: '收货地址',
    kind: 'lines',
    required: true,
    placeholder: '请输入收货地址',
    missing: '请填写收货地址',
  },
]
