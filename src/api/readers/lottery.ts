/*
 * Reads the prize wheel, a fair's draw, the points pool and the list of stakes through patterns
 * given to fill. Only the stakes need a step before that, to count their rows.
 */
import type { FairDraw, Pool, Stakes, Wheel } from '../records/lottery'
import { fill, rowsOf, type Empty } from './fill'

// What the pages of the lotteries find where the server says nothing.

const stake = { avatar: '', account: '', create_time: '', factor_num: 0, num: 0 }
const wheel: Empty<Wheel> = {
  prize: [{ name: '', image: '', prompt: '' }],
  factor_num: 0,
  all_record: [{ account: '', prize_info: '', receive_time: '' }],
  record: [{ prize_info: '', receive_time: '' }],
  content: '',
}
const fairDraw: Empty<FairDraw> = { image: '', image2: '', is_join: 0, zhongjiang_record: [{ prize_info: '' }] }
/**
 * A missing my_info is read as { jifen: 0 }, so a page can show the points without asking whether
 * somebody takes part.
 */
const pool: Empty<Pool> = {
  start_num: 0,
  factor_num: 0,
  baoming_num: 0,
  my_info: { jifen: 0 },
  avatar: '',
  image: '',
  all_record: [{ avatar: '', account: '', add_time: '', receive_time: '', jifen: 0 }],
}
const stakes: Empty<Stakes> = { list: [stake], new_list: [stake], count: 0 }

export const readWheel = (record: Wheel) => fill(record, wheel)
export const readFairDraw = (record: FairDraw) => fill(record, fairDraw)
export const readPool = (record: Pool) => fill(record, pool)
/**
 * The count has to be worked out before fill, which would put 0 for a missing one. rowsOf leaves
 * out nulls just as fill does, so [a, null, b] counts 2 and matches the list that is returned.
 */
export const readStakes = (record: Stakes) =>
  fill({ ...record, count: record.count ?? rowsOf(record.list).length }, stakes)
