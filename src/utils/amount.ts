/** The beginning of a typed text that is an amount of money, or may become one; a zero before others goes. */
export const asAmount = (text: string) => /^\d*\.?\d{0,2}/.exec(text.trim().replace(/^0+(?=\d)/, ''))![0]

/** For the `input` event of a field: leaves nothing else in it, and gives the amount. */
export function typedAmount({ target }: Event) {
  const field = target as HTMLInputElement
  const amount = asAmount(field.value)
  if (field.value !== amount) field.value = amount
  return amount
}

/** The same for a field of whole numbers; a zero before others goes. */
export function typedCount({ target }: Event) {
  const field = target as HTMLInputElement
  const count = field.value.replace(/\D/g, '').replace(/^0+(?=\d)/, '')
  if (field.value !== count) field.value = count
  return count
}
