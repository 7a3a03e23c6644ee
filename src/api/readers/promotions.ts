import type { DiscountRow, FlashSaleRound, GroupOffer, LabelledRow, Team } from '../records/promotion'
import { fill } from './fill'

// What the records of promotions hold where the server says nothing.

export const readGroupOffer = (row: GroupOffer) =>
  fill(row, {
    price: '',
    buying_num: 0,
    buying_count_num: 0,
    product: { image: '', store_name: '', sales: 0, unit_name: '' },
  })
export const readDiscount = (row: DiscountRow) => fill(row, { product: { image: '', price: '' } })
export const readLabelled = (row: LabelledRow) => fill(row, { product: { image: '' } })
export const readRounds = (day: { seckillTime: FlashSaleRound[] }) => fill(day, { seckillTime: [] })
export const readTeam = (team: Team) =>
  fill(team, {
    groupUser: [],
    buyed_num: 0,
    yet_buying_num: 0,
    productGroup: { pay_count: 0, once_pay_count: 0 },
    product: { attr: [], new_sku: [], stock: 0 },
  })
