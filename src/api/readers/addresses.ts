/*
 * Fills the gaps in an address, either as a row or in detail, with blank text and a zero default
 * flag.
 */
import type { Address, AddressDetail } from '../records/address'
import { fill, type Empty } from './fill'

// What addresses hold where the server says nothing.

export const address: Empty<Address> = {
  real_name: '',
  phone: '',
  province: '',
  city: '',
  district: '',
  street: '',
  detail: '',
  is_default: 0,
}
/**
 * The detail has its region as rows in area, where Address has separate text fields.
 */
const detail: Empty<AddressDetail> = {
  real_name: '',
  phone: '',
  detail: '',
  is_default: 0,
  area: [{ name: '', snum: 0 }],
}
export const readAddress = (record: Address) => fill(record, address)
export const readAddressDetail = (record: AddressDetail) => fill(record, detail)
