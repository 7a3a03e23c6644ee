/** Sums are made in cents; the wire carries texts with two decimals. */
export const toCents = (yuan: string | number = 0) => Math.round(Number(yuan) * 100)
export const toText = (cents: number) => (cents / 100).toFixed(2)

export const sum = <Item>(items: Item[], value: (item: Item) => number) =>
  items.reduce((total, item) => total + value(item), 0)

/** Shares an amount out by weight. The shares are whole, and add up to the amount. */
export function share(amount: number, weights: number[]) {
  let weight = sum(weights, (own) => own)
  return weights.map((own) => {
    const part = weight && Math.round((amount * own) / weight)
    amount -= part
    weight -= own
    return part
  })
}
