import { now } from '@/platform/clock'
import { showOver } from '@/platform/pages/lifecycle'
import { partsAt, timeText } from '@/utils/dates'
import { chosenDate, dateWheels, partsOf, type DateKind, type Option } from './dates'
import OptionSheet from './OptionSheet.vue'
import WheelSheet from './WheelSheet.vue'

export type { DateKind, Option }

/** All of these open a sheet on the present value, and resolve with undefined when the user leaves it as it is. */

/** One of a list. */
export function chooseOption<Value extends Option['value']>(
  title: string,
  options: { text: string; value: Value }[],
  value?: Value | '',
) {
  return new Promise<{ text: string; value: Value } | undefined>((resolve) => {
    showOver(OptionSheet, { title, options, value, onChosen: (place) => resolve(options[place ?? -1]) })
  })
}

/** One of each column, on wheels. */
export function chooseOptions(title: string, columns: Option[][], values: Option['value'][] = []) {
  const fit = (values: Option['value'][]) => ({
    columns,
    values: columns.map(
      (options, place) => (options.find(({ value }) => value === values[place]) ?? options[0])?.value ?? '',
    ),
  })
  return new Promise<Option[] | undefined>((resolve) => {
    showOver(WheelSheet, {
      title,
      fit,
      values,
      onChosen: (values) =>
        resolve(values && columns.map((options, place) => options.find(({ value }) => value === values[place])!)),
    })
  })
}

interface DateChoice {
  /** A text as the server writes it, such as "2026-03-05"; today when left out. */
  value?: string
  kind?: DateKind
  min?: string
  max?: string
}

const YEARS_BACK = 100
const YEARS_ON = 10

/** A year, a month, a day or a minute, as the server writes it: 2026, 2026-03, 2026-03-05, 2026-03-05 09:30. */
export function chooseDate(title: string, { value, kind = 'date', min, max }: DateChoice = {}) {
  const { year } = partsAt(now())
  const from = partsOf(min ?? String(year - YEARS_BACK))
  const to = partsOf(max ?? String(year + YEARS_ON))
  return new Promise<string | undefined>((resolve) => {
    showOver(WheelSheet, {
      title,
      fit: (values) => dateWheels(kind, from, to, values.map(Number)),
      values: partsOf(value || timeText(now())),
      onChosen: (values) => resolve(values && chosenDate(values)),
    })
  })
}
