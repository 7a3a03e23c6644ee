import type { Brand, Product } from '../../src/api/records/product'
import type { World } from '.'
import { pick } from './rows'

/** Raw materials and tickets begin with something else. */
const firstWord = ({ store_name, type }: Product) => (type ? '' : /^[\u4e00-\u9fff]+(?= )/.exec(store_name)?.[0])

/** Stores put their own brand before the names of their goods, and a brand has its store's number. */
export const brandsOf = ({ merchants, products }: World): Brand[] =>
  merchants.flatMap(({ mer_id, mer_avatar }) => {
    const [brand, ...others] = products.filter((product) => product.mer_id === mer_id).map(firstWord)
    const product_count = 1 + others.filter((word) => word === brand).length
    return brand && product_count > 1 ? [{ brand_id: mer_id, brand_name: brand, pic: mer_avatar, product_count }] : []
  })

/** A brand among others. */
export const brandTile = (brand: Brand) => pick(brand, 'brand_id', 'brand_name', 'pic')

export const isOfBrand = (product: Product, { brand_id, brand_name }: Brand) =>
  product.mer_id === brand_id && firstWord(product) === brand_name
