import type { SaleCounts } from './sale'

interface DayFigures {
  visitUser: number
  phone_num: number
  payOrderNum: number
  payOrderPrice: string
}

/** What the store's back office begins with. */
export interface StoreFigures {
  lately30: DayFigures
  yesterday: DayFigures
  order_data: Pick<SaleCounts, 'unpaid' | 'unshipped' | 'unevaluate' | 'refunding'>
}

interface Turnover {
  payPrice: string
  orderNum: number
}
export interface StoreStatistics {
  order: SaleCounts
  data: { today: Turnover; yesterday: Turnover; month: Turnover }
}

/** Both ends belong to it, in seconds. `month`: 1 for the whole of a month. */
export interface Period {
  start: number
  stop: number
  month: 0 | 1
}

/** With the name that the server has for it. */
export interface NamedPeriod extends Period {
  type?: string
}

/** A value for each label. */
export interface ChartData {
  time: string[]
  num: (number | string)[]
}

/** A figure of a period, against the period before it. */
export interface PeriodFigure {
  time: number | string
  /** In percent. */
  growth_rate: number | string
  increase_time: number | string
  /** 1: it has risen. */
  increase_time_status: number
  chart2?: ChartData
}

/** People in a period. */
export interface PeopleFigure {
  chart: ChartData & { num_sum: number }
  list: { time: string; num: number }[]
}

export interface DaySales {
  day: string
  total: number
  pay_price: string
}
