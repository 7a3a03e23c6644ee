import type { GroupBuy, SeckillActive } from '../../../src/api/records/product'
import type { ProductKind } from '../../pictures'

/** A product as it is written down here; all that follows from this is worked out. Money is in yuan. */
export interface Goods {
  name: string
  info: string
  category: string
  /** The kind of its pictures, and how many there are. */
  picture: ProductKind
  pictures?: number
  /** Begins its pictures with a video. */
  filmed?: true
  unit: string
  price: number
  /** The market price, struck through. */
  market?: number
  /** The prices for store members and for VIP users. */
  member?: number
  vip?: number
  stock: number
  sold?: number
  seen?: number
  /** The option groups, with what each option adds to the price. */
  options?: Record<string, Record<string, number>>
  /** Combinations that are sold out. */
  missing?: string[]
  parameters: Record<string, string>
  /** What the store itself adds to the parameters. */
  details?: Record<string, string>
  /** What the description says, a paragraph each. */
  text: string[]
  onRequest?: true
  fresh?: true
  /** Among the goods that the home tab picks. */
  chosen?: true
  /** Per cent of the price for some days: 85 is "8.5折". */
  discount?: number
  /** What sharing it earns, per cent. */
  commission?: number
  /** How much one order must and may hold. */
  least?: number
  most?: number
  flashSale?: Omit<SeckillActive, 'active_id'>
  /** How many rounds after the present one its flash sale begins. */
  begins?: number
  groupBuy?: { price: number } & Pick<GroupBuy, 'buying_count_num' | 'once_pay_count' | 'pay_count'>
  presale?: true
  /** A ticket or a stand at a trade fair. */
  fair?: string
}

/** By product number, which begins with the number of its store. */
export type Stock = Record<number, Goods>
