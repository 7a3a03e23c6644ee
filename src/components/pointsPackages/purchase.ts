import type { PointsPackage } from '@/api/records/points'
import { topUpFault } from '@/services/amount'
import { accDiv } from '@/utils/money'

/** What the points cashier is asked for: a package, or as many points as the typed amount buys. */
export function purchaseOf({ group_data_id: id, value }: PointsPackage, typed: string, rate: string | number) {
  if (!value.is_auto) return { id, price: value.price, integral: value.integral }
  const isPayable = !topUpFault(typed) && Number(rate) > 0
  return isPayable ? { id, price: String(Number(typed)), integral: accDiv(typed, rate) } : undefined
}
