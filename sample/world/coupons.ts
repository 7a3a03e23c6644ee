import type { Coupon } from '../../src/api/records/coupon'
import type { Product } from '../../src/api/records/product'
import type { World } from '.'
import { liesIn } from './categories'
import type { Person } from './people'
import { DAY } from './time'

/** A coupon with what it may be used for; without either list that is all that its giver sells. */
export interface CouponOffer extends Omit<Coupon, 'issue'> {
  products?: number[]
  category?: number
  /** For who hasn't bought anything yet. */
  forNew?: true
}

export const couponOffers: CouponOffer[] = [
  {
    coupon_id: 13,
    mer_id: 0,
    type: 10,
    title: '采购通用券',
    coupon_price: '200.00',
    use_min_price: '2000.00',
    coupon_time: 30,
    forNew: true,
  },
  {
    coupon_id: 14,
    mer_id: 0,
    type: 11,
    title: '配件耗材券',
    coupon_price: '50.00',
    use_min_price: '500.00',
    coupon_time: 30,
    category: 8,
    forNew: true,
  },
  {
    coupon_id: 1,
    mer_id: 207,
    type: 0,
    title: '信塑辅机满减券',
    coupon_price: '100.00',
    use_min_price: '2000.00',
    coupon_time: 30,
  },
  {
    coupon_id: 2,
    mer_id: 0,
    type: 10,
    title: '平台通用券',
    coupon_price: '50.00',
    use_min_price: '1000.00',
    coupon_time: 15,
  },
  {
    coupon_id: 3,
    mer_id: 208,
    type: 0,
    title: '梅川配件店铺券',
    coupon_price: '20.00',
    use_min_price: '200.00',
    coupon_time: 30,
  },
  {
    coupon_id: 4,
    mer_id: 208,
    type: 1,
    title: '射嘴三件套专用',
    coupon_price: '15.00',
    use_min_price: '150.00',
    coupon_time: 7,
    products: [20801],
  },
  {
    coupon_id: 5,
    mer_id: 0,
    type: 11,
    title: '原料采购券',
    coupon_price: '80.00',
    use_min_price: '5000.00',
    coupon_time: 20,
    category: 6,
  },
  {
    coupon_id: 6,
    mer_id: 201,
    type: 0,
    title: '海科整机抵用券',
    coupon_price: '2000.00',
    use_min_price: '100000.00',
    coupon_time: 60,
  },
  {
    coupon_id: 7,
    mer_id: 207,
    type: 1,
    title: '冷水机清凉券',
    coupon_price: '300.00',
    use_min_price: '9000.00',
    coupon_time: 30,
    products: [20706],
  },
  {
    coupon_id: 8,
    mer_id: 221,
    type: 0,
    title: '华膜囤货券',
    coupon_price: '30.00',
    use_min_price: '500.00',
    coupon_time: 30,
  },
  {
    coupon_id: 9,
    mer_id: 212,
    type: 0,
    title: '宏杆老客户券',
    coupon_price: '200.00',
    use_min_price: '5000.00',
    coupon_time: 45,
  },
  {
    coupon_id: 10,
    mer_id: 0,
    type: 12,
    title: '机械配件跨店券',
    coupon_price: '25.00',
    use_min_price: '300.00',
    coupon_time: 10,
    category: 8,
  },
  {
    coupon_id: 11,
    mer_id: 217,
    type: 1,
    title: '黑色母试用券',
    coupon_price: '10.00',
    use_min_price: '100.00',
    coupon_time: 15,
    products: [21701],
  },
  {
    coupon_id: 12,
    mer_id: 222,
    type: 0,
    title: '瓶界新客券',
    coupon_price: '8.00',
    use_min_price: '60.00',
    coupon_time: 30,
  },
]

export const couponFits = (coupon: CouponOffer, product: Pick<Product, 'product_id' | 'mer_id' | 'cate_id'>) =>
  (!coupon.mer_id || coupon.mer_id === product.mer_id) &&
  (!coupon.products || coupon.products.includes(product.product_id)) &&
  (!coupon.category || liesIn(product.cate_id, coupon.category))

/** A coupon that a user may use, with the time for which it holds. */
export interface HeldCoupon {
  coupon_user_id: number
  offer: CouponOffer
  start: number
  end: number
}

export const heldCoupons = ({ coupons }: Pick<Person, 'coupons'>, now: number) =>
  coupons
    .filter(({ usedBy }) => !usedBy)
    .map(({ coupon_user_id, coupon_id, received }): HeldCoupon => {
      const offer = couponOffers.find((offer) => offer.coupon_id === coupon_id)!
      return { coupon_user_id, offer, start: received, end: received + offer.coupon_time * DAY }
    })
    .filter(({ end }) => now < end)

/** What whoever registers gets at once. */
export const newcomers = couponOffers.filter(({ forNew }) => forNew)

/** The coupons that a user can take, or has and can still use; each comes only once. */
export function offersFor({ orders, now }: World, person?: Person) {
  const hasBought = orders.some(({ uid, paid }) => uid === person?.user.uid && paid)
  const held = person ? heldCoupons(person, now()) : []
  return couponOffers.filter((offer) =>
    person?.coupons.some(({ coupon_id }) => coupon_id === offer.coupon_id)
      ? held.some((coupon) => coupon.offer === offer)
      : !offer.forNew || !hasBought,
  )
}

/** False when the user has had it already. */
export function receiveCoupon(world: World, { coupons }: Person, coupon_id: number) {
  if (coupons.some((coupon) => coupon.coupon_id === coupon_id)) return false
  coupons.unshift({ coupon_user_id: world.nextId(), coupon_id, received: world.now() })
  return true
}
