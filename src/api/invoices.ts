/*
 * Keeps a user's invoice titles and handles invoice applications. Titles and applications have
 * separate ids: one is used under receipt/detail, the other under receipt/order. Both application
 * detail reads share one request helper and differ only in the reader that follows.
 */
import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import { identified, taking, takingList, takingRows } from './readers/fill'
import { readInvoice, readInvoiceCard, readTitle } from './readers/invoices'
import type { InvoiceCard } from './records/chat'
import type { InvoiceApplication, InvoiceTitle, InvoiceTitleRequest } from './records/invoice'

/** All titles of a kind. */
export const receiptlst = (data: { receipt_title_type: number }) =>
  get<InvoiceTitle[]>('/api/user/receipt/lst', data).then(takingRows((title) => readTitle({ ...title, ...data })))
export const receiptDetail = (receiptId: Id) =>
  get<InvoiceTitle>(path`/api/user/receipt/detail/${receiptId}`).then(taking(readTitle))
export const receiptcreate = (data: InvoiceTitleRequest) => post('/api/user/receipt/create', data)
/**
 * The data comes before the id, while updateReceipt below takes the id first. They also act on
 * different things: this one saves a title, that one an application.
 */
export const receiptUpdate = (data: InvoiceTitleRequest, receiptId: Id) =>
  post(path`/api/user/receipt/update/${receiptId}`, data)
export const receiptDelete = (receiptId: Id) => post(path`/api/user/receipt/delete/${receiptId}`)

// Applications
export const applyInvoiceApi = (orderId: Id, data: InvoiceTitle) => post(path`/api/order/receipt/${orderId}`, data)
export const receiptOrderList = (data: Paging) =>
  get<Listed<InvoiceApplication>>('/api/user/receipt/order', data).then(takingList(readInvoice))
/**
 * Holds the request common to the two detail calls, with the type parameter left to each. Invoice
 * 7 is requested at /api/user/receipt/order/7, and identified is given order_receipt_id 7 before
 * any reader runs.
 */
const application = <Application extends { order_receipt_id: number }>(invoiceId: Id) =>
  get<Application>(path`/api/user/receipt/order/${invoiceId}`).then(identified({ order_receipt_id: invoiceId }))
export const receiptOrderDetail = (invoiceId: Id) =>
  application<InvoiceApplication>(invoiceId).then(taking(readInvoice))
/**
 * Same request as receiptOrderDetail, but shaped by readInvoiceCard into the record that chat
 * uses.
 */
export const getReceiptDetail = (invoiceId: Id) => application<InvoiceCard>(invoiceId).then(taking(readInvoiceCard))
/** A GET that changes or withdraws an invoice application. */
export const updateReceipt = (invoiceId: Id, data: { is_cancel: '' | '1'; email?: string }) =>
  get(path`/api/user/receipt/update_receipt/${invoiceId}`, data)
