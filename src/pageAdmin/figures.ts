import { orderPrice, payNumber, payPrice, phoneNum, visitUser } from '@/api/merchant'
import type { ChartData, DaySales, PeopleFigure, PeriodFigure } from '@/api/records/figures'
import type { Id, Reply } from '@/utils/request'
import type { Period, PeriodType } from './periods'

/** A figure of the store over a period, ready to be drawn. */
interface Figure {
  total: number | string
  growth?: { rate: string; amount: string; isRise: boolean }
  chart?: ChartData
  rows: (number | string)[][]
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

/** A month needs a row more than the thirty of other periods. */
export const rowsOf = ({ month }: Pick<Period, 'month'>) => (month ? 31 : 30)

export const SALES_COLUMNS = ['日期', '订单数', '成交额']
export const salesRows = (rows: DaySales[]) => rows.map(({ day, total, pay_price }) => [day, total, pay_price])

function readSales({
  time,
  growth_rate,
  increase_time,
  increase_time_status,
  chart2,
}: PeriodFigure): Omit<Figure, 'rows'> {
  const isRise = Number(increase_time_status) === 1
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
    const { start, stop } = period
    const [figure, table] = await Promise.all([
      ask(store, { type, ...period }),
      orderPrice(store, { page: 1, limit: rowsOf(period), start, stop }),
    ])
    return { ...figure, data: { ...readSales(figure.data), rows: salesRows(table.data) } }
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
