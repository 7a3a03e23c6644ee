/*
 * Turns the numbers of an invoice application into words and names those the code compares with.
 */
import type { InvoiceApplication } from '@/api/records/invoice'

/** What an invoice is, by `receipt_type`. */
export const KINDS = ['个人普通发票', '企业增值税普通发票', '企业增值税专用发票']
/**
 * This and `SPECIAL` are also positions in `KINDS`.
 */
export const ORDINARY = 1
export const SPECIAL = 2

/** Whose title it is, by `receipt_title_type`. */
export const COMPANY = 2

/**
 * Only 0 is open; any other number counts as issued.
 */
export const isIssued = ({ status }: Pick<InvoiceApplication, 'status'>) => status !== 0
export const stateName = (application: Pick<InvoiceApplication, 'status'>) =>
  isIssued(application) ? '已开票' : '未开票'

type Title = InvoiceApplication['receipt_info']
/**
 * A missing title reads as ordinary.
 */
export const kindName = (title: Title) => (title?.receipt_type === SPECIAL ? '增值税发票' : '普通发票')
export const ownerName = (title: Title) => (title?.receipt_title_type === COMPANY ? '企业' : '个人')
