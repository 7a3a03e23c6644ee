import type { Product, ProductCategory } from '../../src/api/records/product'
import { categories, liesIn } from './categories'
import { pick } from './rows'

/** All that a product's album shows beside its row. */
export const albumOf = (product: Product) => pick(product, 'slider_image', 'video_link', 'video_first_url')

/** Stores sort their goods as the mall does, under numbers of their own: 501 of store 209 is 209000501. */
const OWN = 1_000_000
export const mallCategory = (id: number) => id % OWN
export const ownCategory = (mer_id: number, id: number) => mer_id * OWN + id

/** The categories in which a store has goods. */
export function storeCategories(products: Product[], mer_id: number): ProductCategory[] {
  const used = new Set(products.filter((product) => product.mer_id === mer_id).map(({ cate_id }) => cate_id))
  const keep = (inside: ProductCategory[]): ProductCategory[] =>
    inside
      .filter(({ store_category_id }) => [...used].some((id) => liesIn(id, store_category_id)))
      .map((category) => ({
        ...category,
        store_category_id: ownCategory(mer_id, category.store_category_id),
        children: keep(category.children),
      }))
  return keep(categories)
}

/** What lies in a store's category; undefined for one of the mall. */
export function insideOwn(products: Product[], id: number): ProductCategory[] | undefined {
  if (id < OWN) return undefined
  const find = (inside: ProductCategory[]): ProductCategory[] =>
    inside.flatMap((category) => (category.store_category_id === id ? category.children : find(category.children)))
  return find(storeCategories(products, Math.floor(id / OWN)))
}
