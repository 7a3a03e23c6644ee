import type { ExtensionField } from '@/api/records/order'
import { $authPhone, $idCard, isMobile } from '@/utils/texts'

export const isPhone = (title: string) => /电话|手机号/.test(title)
/** Unlike a mobile's, the number of a landline may be shorter. */
const isNumber = (title: string, value: string) =>
  title.includes('手机') ? isMobile(value) : $authPhone(value) && value.length >= 7

function faultOf({ title, require, value }: ExtensionField) {
  if (require && !value) return `请填写${title}`
  const isWrong = isPhone(title) ? value && !isNumber(title, value) : title.includes('身份证') && !$idCard(value)
  return isWrong ? `请填写正确${title}` : ''
}

/** The first answer that has to be corrected, and why. */
export function firstFault(formData: ExtensionField[]) {
  const place = formData.findIndex(faultOf)
  return place < 0 ? undefined : { place, message: faultOf(formData[place]!) }
}
