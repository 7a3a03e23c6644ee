import type { ExtensionField } from '@/api/records/order'
import type { Field } from '@/components/form/fields'
import { $authPhone, $idCard, isMobile } from '@/utils/texts'

/** Unlike a mobile's, the number of a landline may be shorter. */
const isNumber = (title: string, value: string) =>
  title.includes('手机') ? isMobile(value) : $authPhone(value) && value.length >= 7

/** What the server asks buyers of tickets and services. Only the titles tell what kind of answer it wants. */
export const extensionFields = (questions: ExtensionField[]) =>
  questions.map(({ title, require: required, value: start }, place): Field => {
    const row = { name: String(place), label: title, required, start }
    const wrong = `请填写正确${title}`
    if (/电话|手机号/.test(title))
      return { ...row, keyboard: 'tel', fault: (number) => (isNumber(title, number) ? '' : wrong) }
    // These orders always need an identity number, whatever the question says.
    if (title.includes('身份证'))
      return {
        ...row,
        required: true,
        missing: required ? undefined : wrong,
        fault: (id) => ($idCard(id) ? '' : wrong),
      }
    return row
  })
