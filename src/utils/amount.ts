/** The beginning of a typed text that is an amount of money, or may become one; a zero before others goes. */
export const asAmount = (text: string) => /^\d*\.?\d{0,2}/.exec(text.trim().replace(/^0+(?=\d)/, ''))![0]

const asCount = (text: string) => text.replace(/\D/g, '').replace(/^0+(?=\d)/, '')

const keeping =
  (fit: (text: string) => string) =>
  ({ target }: Event) => {
    const field = target as HTMLInputElement
    const text = fit(field.value)
    if (field.value !== text) field.value = text
    return text
  }

/** For the `input` event of a field: leaves nothing but an amount in it, and gives that. */
export const typedAmount = keeping(asAmount)
/** The same for whole numbers. */
export const typedCount = keeping(asCount)
