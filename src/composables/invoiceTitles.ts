import { receiptlst } from '@/api/invoices'
import { onChange } from '@/platform/pages/changes'
import { useRecord } from './record'

/** By `receipt_title_type`. */
const GROUPS = [
  { name: '单位', receipt_title_type: 2 },
  { name: '个人', receipt_title_type: 1 },
]

const readGroups = () => Promise.all(GROUPS.map(({ receipt_title_type }) => receiptlst({ receipt_title_type })))

export const readInvoiceTitles = async () => (await readGroups()).flatMap(({ data }) => data)

/** The user's invoice titles in their groups, without those that hold none. They are read anew whenever one was saved. */
export function useInvoiceTitles() {
  const groups = useRecord(async () => {
    const replies = await readGroups()
    const data = GROUPS.map(({ name }, place) => ({ name, titles: replies[place]!.data }))
    return { ...replies[0]!, data: data.filter(({ titles }) => titles.length) }
  })
  onChange(['session', 'invoiceTitles'], groups.load)
  return groups
}
