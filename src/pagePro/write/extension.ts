import type { ExtensionField } from '@/api/records/order'
import { $authPhone, $idCard } from '@/utils/texts'

export const isPhone = (title: string) => /电话|手机号/.test(title)

function faultOf({ title, require, value }: ExtensionField) {
  if (require && !value) return `请填写${title}`
  const isWrong = isPhone(title) ? !$authPhone(value) : title.includes('身份证') && !$idCard(value)
  return isWrong ? `请填写正确${title}` : ''
}

/** The first answer that has to be corrected, and why. */
export function firstFault(formData: ExtensionField[]) {
  const place = formData.findIndex(faultOf)
  return place < 0 ? undefined : { place, message: faultOf(formData[place]!) }
}
