/*
 * Completes the answer of a search across everything, which holds five lists of different kinds.
 * `readEach` does for each list what they have in common, its rows and its count, and takes the
 * reader for one row from the module of that kind. Purchase requests pass through `readTotals` as
 * well, for the figures beside their rows.
 */
import type { Listed } from '@/services/request'
import type { EverythingFound, FoundFair } from '../records/search'
import { readMerchant } from './companies'
import { fill, optional, rowsOf, type Empty } from './fill'
import { fairTimes, readPost } from './posts'
import { readProductRow } from './products'
import { readPurchase, readTotals } from './purchases'

// What a search finds where the server says nothing.

const fair: Empty<FoundFair> = {
  image: '',
  store_name: '',
  sales: 0,
  product: optional({ send_region: '', zh_data: optional(fairTimes) }),
}
const readFair = (row: FoundFair) => fill(row, fair)
/**
 * Copes with a list that is missing altogether: `found?.` and the spread both accept undefined.
 */
const readEach = <Row, List extends Listed<Row>>(found: List, read: (row: Row) => Row): List => {
  // `map` also hands over the place and the whole list, so `read` must not take a second parameter
  // of its own.
  const list = rowsOf(found?.list).map(read)
  // The server's count wins, as there may be more rows than were sent: a count of "12" with 10
  // rows gives 12, and no count gives 10. `Number` turns a count sent as text into a number.
  return { ...found, list, count: Number(found?.count ?? list.length) }
}

export const readEverything = (found: EverythingFound): EverythingFound => ({
  product_list: readEach(found.product_list, readProductRow),
  merchant_list: readEach(found.merchant_list, readMerchant),
  qiugou_list: readTotals(readEach(found.qiugou_list, readPurchase)),
  article_list: readEach(found.article_list, readPost),
  zh_list: readEach(found.zh_list, readFair),
})
