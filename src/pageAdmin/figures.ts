import type { ChartData, PeopleFigure, Period, PeriodFigure } from '@/api/records/figures'
import { orderPrice, payNumber, payPrice, phoneNum, visitUser } from '@/api/sales'
import type { Id, Reply } from '@/services/request'
import type { PeriodType } from './periods'

/** A day with its figures. */
export type DayRow = (number | string)[]

/** A figure of the store over a period, ready to be drawn. */
interface Figure {
  total: number | string
  growth?: { rate: string; amount: string; isRise: boolean }
  chart?: ChartData
  rows?: DayRow[]
}

export interface FigureKind {
  title: string
  /** Follows the period in the headline, and names the chart's line. */
  name: string
  /** Stands behind it. */
  unitNote: string
  unit: string
  columns: string[]
  fetch(store: Id, period: Period, type?: string): Promise<Reply<Figure>>
}

export const SALES_COLUMNS = ['日期', '订单数', '成交额']
/** The latest days, or those of a period; undefined where they can't be had, as other figures stand without them. */
export async function salesByDay(store: Id, { start, stop, month }: Partial<Period> & Pick<Period, 'month'>) {
  try {
    // A month may need a row more than other periods.
    const { data } = await orderPrice(store, { page: 1, limit: month ? 31 : 30, start, stop })
    return data.map(({ day, total, pay_price }): DayRow => [day, total, pay_price])
  } catch {
    return undefined
  }
}

function readSales({
  time,
  growth_rate,
  increase_time,
  increase_time_status,
  chart2,
}: PeriodFigure): Omit<Figure, 'rows'> {
  const isRise = increase_time_status === 1
  const sign = isRise ? '' : '-'
  return {
    total: time,
    growth: { rate: `${sign}${growth_rate}%`, amount: `${sign}${increase_time}`, isRise },
    chart: chart2,
  }
}
const sales =
  (ask: typeof payPrice): FigureKind['fetch'] =>
  async (store, period, type) => {
    const [figure, rows] = await Promise.all([ask(store, { type, ...period }), salesByDay(store, period)])
    return { ...figure, data: { ...readSales(figure.data), rows } }
  }

const readPeople = ({ chart, list }: PeopleFigure): Figure => ({
  total: chart.num_sum,
  chart,
  rows: list.map(({ time, num }) => [time, num]),
})
const crowd =
  (ask: typeof visitUser): FigureKind['fetch'] =>
  async (store, period, type) => {
    const reply = await ask(store, { type, ...period })
    return { ...reply, data: readPeople(reply.data) }
  }

const PEOPLE = { unitNote: '', unit: '人', columns: ['日期', '人数'] }
export const figures = {
  turnover: {
    title: '交易额',
    name: '营业额',
    unitNote: '（元）',
    unit: '元',
    columns: SALES_COLUMNS,
    fetch: sales(payPrice),
  },
  orders: {
    title: '订单数',
    name: '订单量',
    unitNote: '（份）',
    unit: '份',
    columns: SALES_COLUMNS,
    fetch: sales(payNumber),
  },
  visitors: { ...PEOPLE, title: '访客数', name: '访客数', fetch: crowd(visitUser) },
  callers: { ...PEOPLE, title: '询盘数', name: '询盘数', fetch: crowd(phoneNum) },
} satisfies Record<string, FigureKind>

/** A single day makes no line. */
export const hasChart = (type: PeriodType) => type !== 'today' && type !== 'yesterday'
