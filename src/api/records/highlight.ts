/** The highlights of a fair, as they are listed. */
export interface Album {
  product_id: number
  zhanhui_name: string
  /** "2026-03-05" */
  start_date: string
  avatar: string
  image: string
  /** How many exhibitors the fair has. */
  care_count: number
  video_count: number
  image_count: number
  visit_count: number
  star_count: number
  download_count: number
  share_count: number
}

/** A picture or a film of a fair. */
export interface Highlight {
  huaxv_id: number
  /** 1 a picture, 2 a film. */
  type: number
  thumb_image: string
  middle_image: string
  /** In full resolution. */
  image: string
  /** In bytes. */
  size: number
  width: number
  height: number
  video: string
  /** 1: the user has starred it. */
  is_star: number
  star_count: number
}

export interface AlbumPage {
  list: Highlight[]
  count: number
  /** What kinds of pictures there are. */
  hxlx: { name: string; type: string | number }[]
}

/** What a user has added to an album. */
export interface OwnHighlight {
  huaxv_id: number
  size: number
  image: string
  thumb_image: string
  video: string
  video_first_url: string
  width: number
  height: number
}
