/** How much one order must and may hold; 0 where there is no limit. */
export interface Limits {
  least: number
  most: number
}

export const canLower = (count: number, { least }: Limits) => count > (least || 1)
export const canRaise = (count: number, { most }: Limits) => !most || count < most

/** The quantity for what somebody typed; undefined for anything but digits. */
export function readQuantity(text: string, { least, most }: Limits) {
  if (!/^\d+$/.test(text)) return undefined
  const count = Number(text)
  return most && count >= most ? most : Math.max(count, least || 1)
}
