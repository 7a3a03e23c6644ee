import type { Ad } from '../records/home'
import { fill, optional, type Empty } from './fill'

// What advertisements hold where the server says nothing.

const ad: Empty<Ad> = {
  type: 0,
  url: '',
  target_link: '',
  target_xcx_link: '',
  remark: '',
  cover: '',
  ggw_type: optional(0),
  background_color: '',
}

export const readAd = (record: Ad) => fill(record, ad)
