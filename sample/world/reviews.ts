/*
 * Keeps product reviews: invents those the world starts with, takes new ones for finished orders,
 * and lists and counts them by kind. Both sources fill world.reviews, whose order the lists rely
 * on, so new reviews go to the front and invented ones are dated backwards from now.
 */
import type { Product } from '../../src/api/records/product'
import type { Review, ReviewCounts, ReviewRequest } from '../../src/api/records/review'
import { dice } from '../pictures/svg'
import type { World } from '.'
import { topOf } from './categories'
import { named, type Person } from './people'
import type { PlacedOrder } from './placing'
import { demand } from './refusal'
import { apology, remarksOf, thanks } from './reviewTexts'
import { DAY, dateText } from './time'

export type KeptReview = Review & { product_id: number }

/**
 * Rates come in halves, so 3.5 is middle and 4 already best. A kind that isn't a key here finds no
 * reviews.
 */
const KINDS: Record<keyof ReviewCounts, (rate: number) => boolean> = {
  count: () => true,
  best: (rate) => rate >= 4,
  middle: (rate) => rate >= 3 && rate < 4,
  negative: (rate) => rate < 3,
}

/** A product's reviews of one kind, the latest first. */
export const reviewsOf = ({ reviews }: World, id: number, kind: string = 'count') =>
  reviews.filter(({ product_id, rate }) => product_id === id && KINDS[kind as keyof ReviewCounts]?.(rate))

export function countReviews(world: World, id: number): ReviewCounts {
  // Counts with the same filter that makes the lists, so the figures match them.
  const count = (kind: keyof ReviewCounts) => reviewsOf(world, id, kind).length
  return { count: count('count'), best: count('best'), middle: count('middle'), negative: count('negative') }
}

export function reviewOrder(world: World, { user }: Person, order: PlacedOrder, entries: ReviewRequest[]) {
  // Status 2 is the only one that can be reviewed, and the change to 3 below prevents a second
  // time.
  demand(order.status === 2, '该订单已评价')
  // All entries are checked and built before anything is stored, so one unknown line refuses the
  // whole lot.
  const written = entries.map(({ id, comment, pics, ...scores }): KeptReview => {
    const line = order.orderProduct.find(({ order_product_id }) => order_product_id === id)
    demand(line, '评价的商品不存在')
    const average = (scores.postage_score + scores.product_score + scores.service_score) / 3
    // The rate is the average rounded to halves: scores of 5, 4 and 4 give 4.33, which becomes
    // 4.5.
    return {
      product_id: line.product_id,
      reply_id: world.nextId(),
      ...named(user),
      create_time: dateText(world.now()),
      rate: Math.round(average * 2) / 2,
      sku: line.cart_info.productAttr.sku,
      comment,
      pics,
      merchant_reply_content: '',
      mer_avatar: world.merchants.find(({ mer_id }) => mer_id === order.mer_id)!.mer_avatar,
    }
  })
  order.status = 3
  // Reversed so that the entry written last stands first.
  world.reviews.unshift(...written.reverse())
}

/** The more a product is sold, the more people have written about it. */
const countFor = (sales: number) => (sales >= 100_000 ? 126 : Math.round(Math.log10(sales + 1) * 4))

/**
 * Repeated values weigh the draw: 21 of the 23 count as best, one as middle and one as negative.
 */
const SCORES = [5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 4.5, 4.5, 4.5, 4.5, 4, 4, 4, 3.5, 2]
/**
 * How many days back the invented reviews reach.
 */
const DAYS = 240

function inventReviews(world: World, product: Product): KeptReview[] {
  const random = dice(product.product_id)
  const pick = <Item>(items: Item[]) => items[Math.floor(random() * items.length)]!
  const others = [...world.people.values()].filter(({ user }) => user.uid > 3)
  const remarks = remarksOf(topOf(product.cate_id))
  const store = world.merchants.find(({ mer_id }) => mer_id === product.mer_id)!
  const count = countFor(product.sales)
  // Each review has its own slot of time, which keeps the latest first: 999 sales make 12 reviews
  // with 20 days each, so place 2 falls 40 to 60 days back. Without sales the list is empty.
  return Array.from({ length: count }, (_, place): KeptReview => {
    const { user } = pick(others)
    const rate = pick(SCORES)
    const good = KINDS.best(rate)
    const said = good ? pick(remarks.good) + pick(remarks.delivery) : pick(rate < 3 ? remarks.bad : remarks.fair)
    // Every review below 4 gets an apology, about one good one in five a word of thanks.
    const answer = good ? (random() < 0.2 ? pick(thanks) : '') : apology
    return {
      product_id: product.product_id,
      reply_id: world.nextId(),
      ...named(user),
      create_time: dateText(world.now() - ((place + random()) * DAYS * DAY) / count),
      rate,
      sku: pick(product.new_sku).sku,
      comment: said,
      pics: good && random() < 0.35 ? product.slider_image.slice(1, 1 + Math.ceil(random() * 3)) : [],
      merchant_reply_content: answer,
      mer_avatar: store.mer_avatar,
    }
  })
}

/** Tickets have none. */
export const createReviews = (world: World) =>
  world.products.filter(({ type }) => !type).flatMap((product) => inventReviews(world, product))
