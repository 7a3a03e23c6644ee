import { get, type Id, path } from '@/services/request'
import { readEntries, taking } from './readers/fill'
import type { City, Province, Region } from './records/region'

export const getCityV2 = (parentId: Id) => get<Region[]>(path`/api/v2/system/city/lst/${parentId}`)
export const provinceList = (isLoading?: boolean, data?: { no_guowai: number }) =>
  get<Province[]>('/api/system/city/province_list', data, isLoading).then(taking(readEntries))
export const getCityList = (isLoading?: boolean) =>
  get<Record<string, City[]>>('/api/system/city/lst2', undefined, isLoading)
export const getHotCityList = (isLoading?: boolean) =>
  get<City[]>('/api/system/city/get_hot_city', undefined, isLoading)
export const searchCityList = (data: { keyword: string }) => get<City[]>('/api/system/city/get_city_list', data)
