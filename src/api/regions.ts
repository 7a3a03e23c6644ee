import { get, type Id, path } from '@/services/request'
import { takingRows } from './readers/fill'
import type { City, Province, Region } from './records/region'

export const getCityV2 = (parentId: Id) => get<Region[]>(path`/api/v2/system/city/lst/${parentId}`)
export const provinceList = (data?: { no_guowai: number }) =>
  get<Province[]>('/api/system/city/province_list', data).then(takingRows())
export const getCityList = () => get<Record<string, City[]>>('/api/system/city/lst2')
export const getHotCityList = () => get<City[]>('/api/system/city/get_hot_city')
export const searchCityList = (data: { keyword: string }) => get<City[]>('/api/system/city/get_city_list', data)
