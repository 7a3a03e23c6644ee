export interface Article {
  article_id: number
  title: string
  /** The text in HTML. */
  content: { content: string }
}

/** An entry of the version history; its full text is an article. */
export interface VersionArticle {
  article_id: number
  title: string
  date: string
  thumb_synopsis: string
}

/** What a shared page says about itself. */
export interface ShareConfig {
  share_title: string
  /** The title for the timeline. */
  share_title_o: string
  share_content: string
  share_tupian: string
}

/** An industry with its branches, of which a user chooses any number. */
export interface Industry {
  label: string
  children: { label: string; value: number; image: string }[]
}
