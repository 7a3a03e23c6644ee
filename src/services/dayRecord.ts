import { now } from '@/platform/clock'
import { $getStorage, $setStorage } from '@/services/storage'
import { startOfDay } from '@/utils/dates'

/** What popups have shown today. */
export interface DayMarks {
  /** 1 once the timer opened the popup, 2 once the user closed the notice that follows it. */
  corporateMembersPopup?: number
  buyerPopup?: number
  communityPopup?: number
  /** How often it was shown. */
  categoryPopup?: number
}

type DayRecord = [midnight: number, marks: DayMarks]

const KEY = 'NoticeTimestamp'

const midnight = () => startOfDay(now()) / 1000

export const todaysMarks = (): DayMarks => ($getStorage<DayRecord>(KEY) || [])[1] ?? {}

/** Changes one mark of the stored record; without a record nothing happens. */
export function markToday(mark: keyof DayMarks, value: number) {
  const [day, marks] = $getStorage<DayRecord>(KEY) || []
  if (day === undefined || !marks) return false
  $setStorage(KEY, [day, { ...marks, [mark]: value }])
  return true
}

/** Begins a new record when the day has changed, and tells whether it has. */
export function renewDay() {
  const [day] = $getStorage<DayRecord>(KEY) || []
  const isNew = day !== midnight()
  if (isNew) $setStorage(KEY, [midnight(), {}])
  return isNew
}
