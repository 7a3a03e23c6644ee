import { get, type Id, type Params, path, post, postToRead } from '@/services/request'
import type { Cart, CartPrices } from './records/cart'

export const cartlst = () => get<Cart>('/api/user/cart/lst')
/** Runs in the background, beside calls whose loading indicator stays. */
export const cartcount = () => get<{ count: number }[]>('/api/user/cart/count', undefined, true)
export const cartcreate = (data?: Params) => post<{ cart_id: number }>('/api/user/cart/create', data)
export const productOrderNumber = (data: Params, cartId: Id) => post(path`/api/user/cart/change/${cartId}`, data)
export const cartDelete = (data?: Params) => post('/api/user/cart/delete', data)
export const cartagain = (data?: Params) => post<{ cart_id: number[] }>('/api/user/cart/again', data)
export const productOrderDiscount = (data?: Params) => postToRead<CartPrices>('/api/v2/order/check_before', data)
