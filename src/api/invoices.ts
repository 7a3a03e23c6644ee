import { get, type Id, type Listed, type Paging, path, post } from '@/services/request'
import type { InvoiceCard } from './records/chat'
import type { InvoiceApplication, InvoiceTitle, InvoiceTitleRequest } from './records/invoice'

export const receiptlst = (data: { receipt_title_type: number }) => get<InvoiceTitle[]>('/api/user/receipt/lst', data)
export const receiptDetail = (receiptId: Id) => get<InvoiceTitle>(path`/api/user/receipt/detail/${receiptId}`)
export const receiptcreate = (data: InvoiceTitleRequest) => post('/api/user/receipt/create', data)
export const receiptUpdate = (data: InvoiceTitleRequest, receiptId: Id) =>
  post(path`/api/user/receipt/update/${receiptId}`, data)
export const receiptDelete = (receiptId: Id) => post(path`/api/user/receipt/delete/${receiptId}`)

// Applications
export const applyInvoiceApi = (orderId: Id, data: InvoiceTitle) => post(path`/api/order/receipt/${orderId}`, data)
export const receiptOrderList = (data: Paging) => get<Listed<InvoiceApplication>>('/api/user/receipt/order', data)
const application = <Application>(invoiceId: Id, isLoading?: boolean) =>
  get<Application>(path`/api/user/receipt/order/${invoiceId}`, undefined, isLoading)
export const receiptOrderDetail = application<InvoiceApplication>
export const getReceiptDetail = application<InvoiceCard>
/** A GET that changes or withdraws an invoice application. */
export const updateReceipt = (invoiceId: Id, data: { is_cancel: '' | '1'; email?: string }) =>
  get(path`/api/user/receipt/update_receipt/${invoiceId}`, data)
