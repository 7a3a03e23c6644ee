/** The beginning of a typed text that is an amount of money, or may become one. */
export const asAmount = (text: string) => /^\d*\.?\d{0,2}/.exec(text.trim())![0]

/** For the `input` event of a field: leaves nothing else in it, and gives the amount. */
export function typedAmount({ target }: Event) {
  const field = target as HTMLInputElement
  const amount = asAmount(field.value)
  if (field.value !== amount) field.value = amount
  return amount
}
