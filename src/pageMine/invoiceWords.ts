import type { InvoiceApplication } from '@/api/records/invoice'

const SPECIAL = 2
const COMPANY = 2

export const isIssued = ({ status }: Pick<InvoiceApplication, 'status'>) => status !== 0
export const stateName = (application: Pick<InvoiceApplication, 'status'>) =>
  isIssued(application) ? '已开票' : '未开票'

type Title = InvoiceApplication['receipt_info']
export const kindName = (title: Title) => (title?.receipt_type === SPECIAL ? '增值税发票' : '普通发票')
export const ownerName = (title: Title) => (title?.receipt_title_type === COMPANY ? '企业' : '个人')
