import type { ProductCategory } from '@/api/records/product'

export interface CategoryPage {
  children: ProductCategory[]
}

const ON_PAGE = 10

/** Deals the categories to the pages of the slider. */
export function inPages(categories: ProductCategory[]) {
  const pages: CategoryPage[] = []
  for (let from = 0; from < categories.length; from += ON_PAGE) {
    pages.push({ children: categories.slice(from, from + ON_PAGE) })
  }
  return pages
}
