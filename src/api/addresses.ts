import { get, type Id, path, post } from '@/services/request'
import type { Address, AddressDetail, AddressRequest } from './records/address'

export const addresslst = (_?: undefined, isLoading?: boolean) =>
  get<{ list: Address[] }>('/api/user/address/lst', undefined, isLoading)
export const addressDetail = (addressId: Id) => get<AddressDetail>(path`/api/user/address/detail/${addressId}`)
export const addresscreate = (data: AddressRequest) => post('/api/user/address/create', data)
export const addressDelete = (addressId: Id) => post(path`/api/user/address/delete/${addressId}`)
