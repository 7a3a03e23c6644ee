import type { Address, AddressDetail } from '../../src/api/records/address'

/** The default comes first, then the latest. */
export const inOrder = <Row extends { is_default: number }>(rows: Row[]) =>
  [...rows].sort((a, b) => b.is_default - a.is_default)

/** Puts a record in the place of its earlier self, or before the others. At most one of them is the default. */
export function keep<Row extends { is_default: number }>(rows: Row[], row: Row, earlier?: Row) {
  if (row.is_default) for (const other of rows) other.is_default = 0
  if (earlier) rows[rows.indexOf(earlier)] = row
  else rows.unshift(row)
}

export function addressRow({ area, ...address }: AddressDetail): Address {
  const [province = '', city = '', district = '', street = ''] = area.map(({ name }) => name)
  return { ...address, province, city, district, street }
}
