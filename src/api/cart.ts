/*
 * Requests for the cart and its prices. Only the cart and the prices go through readers; the
 * changes return the post's reply as it is.
 */
import { get, type Id, path, post, postToRead } from '@/services/request'
import { readCart, readPrices } from './readers/cart'
import { taking } from './readers/fill'
import type { Cart, CartAddition, CartPriceRequest, CartPrices } from './records/cart'

export const cartlst = () => get<Cart>('/api/user/cart/lst').then(taking(readCart))
export const cartcreate = (data: CartAddition) => post<{ cart_id: number }>('/api/user/cart/create', data)
export const productOrderNumber = (data: Pick<CartAddition, 'cart_num'>, cartId: Id) =>
  post(path`/api/user/cart/change/${cartId}`, data)
/**
 * Takes an array even for a single line.
 */
export const cartDelete = (data: { cart_id: number[] }) => post('/api/user/cart/delete', data)
/**
 * Puts several products in at once and so answers with an array of cart numbers, where cartcreate
 * gives one.
 */
export const cartagain = (data: { data: Pick<CartAddition, 'product_id' | 'product_attr_unique' | 'cart_num'>[] }) =>
  post<{ cart_id: number[] }>('/api/user/cart/again', data)
export const productOrderDiscount = (data: CartPriceRequest) =>
  postToRead<CartPrices>('/api/v2/order/check_before', data).then(taking(readPrices))
