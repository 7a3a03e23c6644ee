type Decimal = number | string

const decimals = (value: Decimal) => String(value).split('.')[1]?.length ?? 0
/** The value as a whole number of its smallest decimal, which floating point holds exactly. */
const whole = (value: Decimal, places: number) => Math.round(Number(value) * 10 ** places)

/** Amounts of money are added up in cents; the server sends and wants them as texts. */
export const toCents = (amount: Decimal | null | undefined) => Math.round((Number(amount) || 0) * 100)
export const fromCents = (cents: number) => (cents / 100).toFixed(2)
/** So many per cent of an amount. */
export const percentOf = (amount: Decimal, rate: number) => fromCents(Math.round((toCents(amount) * (rate || 0)) / 100))

export function accAdd(a: Decimal, b: Decimal) {
  const places = Math.max(decimals(a), decimals(b))
  return (whole(a, places) + whole(b, places)) / 10 ** places
}

export function accSub(a: Decimal, b: Decimal) {
  const places = Math.max(decimals(a), decimals(b))
  return ((whole(a, places) - whole(b, places)) / 10 ** places).toFixed(places)
}

export function accMul(a: Decimal, b: Decimal) {
  return (whole(a, decimals(a)) * whole(b, decimals(b))) / 10 ** (decimals(a) + decimals(b))
}

export function accDiv(a: Decimal, b: Decimal) {
  const places = Math.max(decimals(a), decimals(b))
  return whole(a, places) / whole(b, places)
}
