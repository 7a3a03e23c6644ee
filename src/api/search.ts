/*
 * Searches by label for fairs and by keyword for everything, through readers for the rows found.
 */
import { get, type Listed, type Paging } from '@/services/request'
import { taking, takingList } from './readers/fill'
import { readFairRow } from './readers/posts'
import { readEverything } from './readers/search'
import type { FairRow } from './records/post'
import type { EverythingFound, GoodsFilter } from './records/search'

/** The list of goods gives trade fairs and conferences, by their labels. */
export const searchFairs = (data: Paging & GoodsFilter & { sys_labels: string }) =>
  get<Listed<FairRow>>('/api/product/spu/lst', data).then(takingList(readFairRow))
/**
 * One record holds the finds of all kinds together, so it is read with taking and not as a list.
 */
export const allSearchList = (data: Paging & { keyword: string }) =>
  get<EverythingFound>('/api/product/spu/alllist', data).then(taking(readEverything))
