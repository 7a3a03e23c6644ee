/** What comes back for so many of the pieces, by their share of the whole. */
export const shareOf = (total: string, count: number, most: number) => ((Number(total) / most) * count).toFixed(2)

/** Whether the price can be asked for; nothing can only be asked for when nothing was paid. */
export const isPrice = (price: string, total: string) =>
  price.trim() !== '' && (Number(price) > 0 || (Number(price) === 0 && Number(total) === 0))
