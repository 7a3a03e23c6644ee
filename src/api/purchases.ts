/*
 * Lists, shows, creates and updates purchase requests, and sends the actions a user takes on one.
 * Answers that hold records pass through readers, while the actions hand back what the server
 * said.
 */
import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import { taking, takingList } from './readers/fill'
import { readPurchase, readPurchaseDetail, readTotals } from './readers/purchases'
import type {
  PurchaseDetail,
  PurchaseFilter,
  PurchaseList,
  PurchaseRequest,
  PurchaseRow,
  QuoteRequest,
} from './records/purchase'

/**
 * The answer holds totals beside its rows, hence two steps: takingList reads the rows, then
 * readTotals gets the whole record that came out of the first.
 */
export const qiugouList = (data: Paging & PurchaseFilter) =>
  get<PurchaseList>('/api/qiugou/lst', data).then(takingList(readPurchase)).then(taking(readTotals))
/**
 * The key qiugou_uid must be written even when its value is undefined, so a caller cannot forget
 * it.
 */
export const qiugouMyList = (data: Paging & { qiugou_uid: number | undefined }) =>
  get<Listed<PurchaseRow>>('/api/qiugou/myqiugoulist', data).then(takingList(readPurchase))
export const qiugouInfo = (qiugouId: Id) =>
  get<PurchaseDetail>(path`/api/qiugou/detail/${qiugouId}`).then(taking(readPurchaseDetail))
/**
 * Takes a purchase or a quote, whereas qiugouUpdate takes a purchase only.
 */
export const qiugouCreate = (data: PurchaseRequest | QuoteRequest) => post('/api/qiugou/create', data)
export const qiugouUpdate = (data: PurchaseRequest, qiugouId: Id) => post(path`/api/qiugou/update/${qiugouId}`, data)
/** A GET that unlocks the buyer's contact details: a second tap is not held back. */
export const qiugouUnlock = (qiugouId: Id) => get(path`/api/qiugou/unlock/${qiugouId}`)
export const qiugouShoucang = (data: { status: number }, qiugouId: Id) =>
  post(path`/api/qiugou/shoucang/${qiugouId}`, data)
/** A GET that counts a call to the buyer. */
export const qiugouPhoneCall = (qiugouId: Id) => get(path`/api/qiugou/phonecall/${qiugouId}`)
