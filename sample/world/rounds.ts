import type { FlashSaleRound } from '../../src/api/records/promotion'
import { HOUR, midnight, seconds, timeText } from './time'

/** Flash sales begin in rounds. */
const LENGTH = 2 * HOUR
/** Which rounds are announced, counted from the present one; the last is one of tomorrow. */
const ANNOUNCED = [0, 1, 2, 15]

/** When a later round begins, in ms. */
export const roundStart = (now: number, later: number) => {
  const today = midnight(now)
  return today + (Math.floor((now - today) / LENGTH) + later) * LENGTH
}

/** "08:00" */
const clock = (time: number) => timeText(time).slice(11, 16)

export const announcedRounds = (now: number) =>
  ANNOUNCED.map((later) => {
    const start = roundStart(now, later)
    return {
      start,
      round: {
        start_time: clock(start),
        end_time: clock(start + LENGTH),
        stop: seconds(start + LENGTH),
        pc_status: later ? 0 : 1,
      } satisfies FlashSaleRound,
    }
  })
