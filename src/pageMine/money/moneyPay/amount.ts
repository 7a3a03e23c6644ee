import { topUpFault } from '@/services/amount'

/** An amount with two decimals; nothing where it can't be topped up. */
export const topUpPrice = (amount: string) => (topUpFault(amount) ? undefined : Number(amount).toFixed(2))
