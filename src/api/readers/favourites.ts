import type { FavouriteRow, HistoryRow } from '../records/product'
import { fill, type Empty } from './fill'

// What goods that somebody has saved or looked at hold where the server says nothing.

const listed = { product_type: 0, store_name: '', store_info: '', price: '', is_yijia: 0 }
const favourite: Empty<FavouriteRow> = { spu: { ...listed, image: '' } }
const visited: Empty<HistoryRow> = { ...listed, thumb_image: '' }
export const readFavourite = (record: FavouriteRow) => fill(record, favourite)
export const readVisited = (record: HistoryRow) => fill(record, visited)
