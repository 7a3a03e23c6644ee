/** An amount with two decimals; nothing unless it is above 0. */
export function topUpPrice(amount: string) {
  const price = Number(amount)
  return price > 0 ? price.toFixed(2) : undefined
}
