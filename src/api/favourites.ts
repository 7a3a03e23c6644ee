/*
 * Adds and removes favourites, lists them, and lists or records browsing history. The two lists
 * are GETs whose rows go through a reader, while the changes are POSTs that return the result of
 * post as it is.
 */
import { get, type Id, type Listed, type Paging, post } from '@/services/request'
import { readFavourite, readVisited } from './readers/favourites'
import { takingList } from './readers/fill'
import type { FavouriteRow, HistoryRow } from './records/product'

export const relationCreate = (data: { type: number; type_id: Id }) => post('/api/user/relation/create', data)
export const relationDelete = (data: { type: number; type_id: Id }) => post('/api/user/relation/delete', data)
/**
 * An alias, as is goodsRelationDelete below, so both names send the same type and type_id pair.
 */
export const goodsRelationCreate = relationCreate
export const goodsRelationDelete = relationDelete
export const collectGoodsList = (data: Paging) =>
  get<Listed<FavouriteRow>>('/api/user/relation/product/lst', data).then(takingList(readFavourite))
/**
 * Here type is the string '1', whereas relationDelete takes a number; the two argument objects are
 * not interchangeable.
 */
export const collectDeleteGoods = (data: { type: '1'; type_id: Id }) => post('/api/user/relation/lst/delete', data)

// Browsing history
export const browseGoodsList = (data: Paging) =>
  get<Listed<HistoryRow>>('/api/user/search_product_list', data).then(takingList(readVisited))
export const addVisit = (data: { page: string }) => post('/api/common/visit', data)
