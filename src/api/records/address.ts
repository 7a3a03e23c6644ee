import type { Id } from '@/services/request'
import type { Region } from './region'

export interface Address {
  address_id: number
  real_name: string
  phone: string
  province: string
  city: string
  district: string
  /** The last three may be empty. */
  street: string
  detail: string
  /** 1 for the default address. */
  is_default: number
}

/** An address as its editor gets it. */
export interface AddressDetail extends Pick<Address, 'address_id' | 'real_name' | 'phone' | 'detail' | 'is_default'> {
  /** The regions from the province down. */
  area: Region[]
}

export interface AddressRequest extends Omit<AddressDetail, 'address_id'> {
  /** Empty for a new address. */
  address_id: Id
}
