import type { Brand, ProductCategory } from '@/api/records/product'
import type { LetterGroup } from '@/ui/LetterIndex.vue'

/** A top category, with the categories in it as sections of tiles. */
export interface Shelf {
  name: string
  /** A section without a category of its own has no title. */
  sections: { category?: ProductCategory; tiles: ProductCategory[] }[]
}

/** What the mall recommends comes first. A category with nothing in it is left out. */
export function shelvesOf(categories: ProductCategory[] | null, hot?: ProductCategory[] | null): Shelf[] {
  const shelves = (categories ?? []).map(({ cate_name, children }) => ({
    name: cate_name,
    sections: (children ?? []).map((category) => ({ category, tiles: category.children ?? [] })),
  }))
  const recommended = { name: '推荐分类', sections: [{ tiles: hot ?? [] }] }
  return [...(hot?.length ? [recommended] : []), ...shelves.filter(({ sections }) => sections.length)]
}

const LETTERS = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ']

export const brandGroups = (hot: Brand[], byLetter: Record<string, Brand[] | undefined>): LetterGroup<Brand>[] => [
  { letter: '#', title: '热门推荐', isTag: true, rows: hot },
  ...LETTERS.map((letter) => ({ letter, isTag: true, rows: byLetter[letter] ?? [] })),
]
