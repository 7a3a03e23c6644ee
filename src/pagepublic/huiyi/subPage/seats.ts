import type { SeatRecord } from '@/api/records/fair'

/** A place where guests sit, with its plan. */
interface SeatBlock {
  title: string
  /** What the plan is called while nobody is looked for. */
  overview: string
  name: string
  seat: string
  chart: string
}

/** The plans; once somebody was looked for, only those of the places where that guest has a seat. */
export function seatBlocks({ info1, info2, info1_image, info2_image }: SeatRecord, isFound: boolean): SeatBlock[] {
  const blocks = [
    { title: '您的会场桌号：', overview: '坐席概略图', name: info1.name, seat: info1.zuowei_no, chart: info1_image },
    { title: '您的宴会桌号：', overview: '宴会概略图', name: info2.name, seat: info2.zuowei_no, chart: info2_image },
  ]
  return blocks.filter(({ seat, chart }) => (isFound ? seat : seat || chart))
}
