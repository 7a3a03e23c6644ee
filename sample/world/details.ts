import type { GroupDetail, GroupTeam, Product, ProductDetail, SeckillDetail, Sku } from '../../src/api/records/product'
import type { World } from '.'
import { toText } from './money'
import { boughtOf, FLASH_SALE, GROUP_BUY, groupBuyOf, offered, PRESALE } from './offers'
import { named, type Person } from './people'
import { balanceTimes } from './placing'
import { priceOrder } from './prices'
import { demand } from './refusal'
import { reviewsOf } from './reviews'
import { merchantRow, pick } from './rows'
import { isOpen } from './teams'
import { midnight, seconds } from './time'

/** What one piece of a presale leaves to be paid later, if it is ordered now. */
function presaleTerms(world: World, product: Product) {
  const { product_id, product_type, new_sku } = product
  const [sku] = new_sku as [Sku]
  const goods = { cart_id: 0, product_id, product_attr_unique: sku.unique, cart_num: 1, is_new: 1, product_type }
  const [line] = priceOrder({ tier: 0, integral: 0, coupons: [] }, [{ ...goods, product, sku }], world.now()).lines
  const [final_start_time, final_end_time] = balanceTimes(world.now())
  return { pay_price: toText(line!.balance), final_start_time, final_end_time }
}

/** A product's page, as it is sold in the way that was asked for. */
export function productDetail(world: World, id: number, asked: number, person?: Person): ProductDetail {
  const found = world.products.find(({ product_id }) => product_id === id)
  demand(found, '商品不存在或已下架')
  const store = merchantRow(
    world,
    world.merchants.find(({ mer_id }) => mer_id === found.mer_id)!,
    person,
  )
  const reviews = reviewsOf(world, id)
  return {
    ...offered(world, found, asked),
    presellOrder: found.product_type === PRESALE ? presaleTerms(world, found) : undefined,
    merchant: {
      ...pick(store, 'mer_id', 'mer_name', 'mer_avatar', 'category_name', 'msvip_image', 'service_phone'),
      ...pick(store, 'care_count', 'product_count', 'recommend'),
      care: store.is_care === 1,
    },
    isRelation: !!person?.favourites.includes(id),
    topReply: reviews.find(({ rate }) => rate === 5) ?? reviews[0],
    replayData: { count: reviews.length },
  }
}

const bought = (world: World, product: Product, person?: Person, since?: number) =>
  person ? boughtOf(world, person.user.uid, product, since) : 0

export function seckillDetail(world: World, id: number, person?: Person): SeckillDetail {
  const product = productDetail(world, id, FLASH_SALE, person)
  const { seckillActive } = product
  demand(seckillActive, '活动不存在或已结束')
  return {
    ...product,
    seckillActive,
    day_buy_num: bought(world, product, person, midnight(world.now())),
    all_buy_num: bought(world, product, person),
  }
}

export function groupDetail(world: World, id: number, person?: Person): GroupDetail {
  const product = productDetail(world, id, GROUP_BUY, person)
  const group = groupBuyOf(world, product)
  demand(group, '拼团活动不存在或已结束')
  const open = world.teams.filter((team) => team.product_group_id === id && isOpen(team, world.now()))
  return {
    ...group,
    product,
    buyed_num: bought(world, product, person),
    groupBuying: open.map(({ group_buying_id, buying_count_num, uids, end }): GroupTeam => ({
      group_buying_id,
      buying_count_num,
      yet_buying_num: uids.length,
      initiator: named(world.people.get(uids[0]!)!.user),
      end_time: seconds(end),
    })),
  }
}
