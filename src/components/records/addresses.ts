import type { Address } from '@/api/records/address'

/** The chosen address as it reads by now. Without it the default one, the last where several are, or else the first. */
export const addressAmong = (list: Address[], chosen?: Address | null) =>
  list.find(({ address_id }) => address_id === chosen?.address_id) ??
  list.findLast(({ is_default }) => is_default === 1) ??
  list[0]
