import type { Reply } from '@/services/request'
import type { City, Region } from '../records/region'
import { fill, rowsOf } from './fill'

/** A region that tells nothing of others has none in it. */
export const readRegion = (row: Region) => fill(row, { name: '', snum: 0 })

/** The cities by their first letters. */
export const readCities = (reply: Reply<Record<string, City[] | null>>): Reply<Record<string, City[]>> => ({
  ...reply,
  data: Object.fromEntries(Object.entries(reply.data ?? {}).map(([letter, rows]) => [letter, rowsOf(rows)])),
})
