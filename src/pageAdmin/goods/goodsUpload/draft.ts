import type { GoodsExtras, GoodsForm, PriceRow, SpecificationTemplate } from '@/api/records/goods'
import type { StoreApplicationRequest } from '@/api/records/membership'
import type { StoredKey } from '@/config/stored'
import type { Id } from '@/services/request'
import { $getStorage, $removeStorage, $setStorage } from '@/services/storage'

/** What the form and the pages that belong to it keep until the goods have been sent. */
interface Draft {
  addGoodsFormData: GoodsForm
  addGoodsSecoundData: GoodsExtras
  singleSpecification: PriceRow
  /** The prices of all combinations. */
  attrValue: PriceRow[]
  /** The template from which they are made, with its number and name once more, as an option. */
  modifyPriceData: SpecificationTemplate & { value: Id; label: string }
  /** The description in HTML. */
  goodsDis: string
}
const PARTS: (keyof Draft)[] = [
  'addGoodsFormData',
  'addGoodsSecoundData',
  'singleSpecification',
  'attrValue',
  'modifyPriceData',
  'goodsDis',
]

/** There is one draft for new goods, and one for each product that is being changed. */
export function draftOf(product_id: Id = '') {
  const keyOf = (part: keyof Draft): StoredKey => (product_id ? `${part} ${product_id}` : part)
  const drop = (part: keyof Draft) => $removeStorage(keyOf(part))
  return {
    read: <Part extends keyof Draft>(part: Part) =>
      ($getStorage<Draft[Part]>(keyOf(part)) || undefined) as Draft[Part] | undefined,
    keep: <Part extends keyof Draft>(part: Part, value: Draft[Part]) => $setStorage(keyOf(part), value),
    drop,
    forget: () => PARTS.forEach(drop),
  }
}

/** The company that a user without a store opens one for. */
export type Company = Required<Omit<StoreApplicationRequest, 'images' | 'phone'>>
const COMPANY = 'storeFormData'
export const keptCompany = (): Company => ({
  mer_name: '',
  merchant_category_ids: '',
  merchant_category_name: '',
  ...($getStorage<Company>(COMPANY) || {}),
})
export const keepCompany = (company: Company) => $setStorage(COMPANY, company)
export const forgetCompany = () => $removeStorage(COMPANY)
