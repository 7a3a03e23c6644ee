/*
 * Requests for a user's address book: list and detail go through readers before a page sees them,
 * while creating and deleting are plain posts without a typed reply.
 */
import { get, type Id, path, post } from '@/services/request'
import { readAddress, readAddressDetail } from './readers/addresses'
import { taking, takingList } from './readers/fill'
import type { Address, AddressDetail, AddressRequest } from './records/address'

export const addresslst = () => get<{ list: Address[] }>('/api/user/address/lst').then(takingList(readAddress))
export const addressDetail = (addressId: Id) =>
  get<AddressDetail>(path`/api/user/address/detail/${addressId}`).then(taking(readAddressDetail))
export const addresscreate = (data: AddressRequest) => post('/api/user/address/create', data)
export const addressDelete = (addressId: Id) => post(path`/api/user/address/delete/${addressId}`)
