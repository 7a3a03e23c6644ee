/*
 * Reads regions and cities for pickers and searches, down from a parent or by keyword, and passes
 * the rows through takingRows.
 */
import { get, type Id, path } from '@/services/request'
import { takingRows } from './readers/fill'
import { readCities, readRegion } from './readers/regions'
import type { City, Province, Region } from './records/region'

export const getCityV2 = (parentId: Id) =>
  get<Region[]>(path`/api/v2/system/city/lst/${parentId}`).then(takingRows(readRegion))
export const provinceList = (data?: { no_guowai: number }) =>
  get<Province[]>('/api/system/city/province_list', data).then(takingRows())
/**
 * The reply is a record of city lists under text keys, not a list of rows, so readCities takes it
 * whole.
 */
export const getCityList = () => get<Record<string, City[]>>('/api/system/city/lst2').then(readCities)
export const getHotCityList = () => get<City[]>('/api/system/city/get_hot_city').then(takingRows())
export const searchCityList = (data: { keyword: string }) =>
  get<City[]>('/api/system/city/get_city_list', data).then(takingRows())
