export interface HelpCategory {
  article_category_id: number
  title: string
  /** The address of its icon. */
  image: string
}

/** A help text by its title; the text is an article. */
export interface HelpArticle {
  article_id: number
  title: string
}
