/** The beginning of a typed text that is an amount of money, or may become one. */
export const asAmount = (text: string) => /^\d*\.?\d{0,2}/.exec(text)![0]

/** An amount with two decimals; nothing unless it is above 0. */
export function topUpPrice(amount: string) {
  const price = Number(amount)
  return price > 0 ? price.toFixed(2) : undefined
}
