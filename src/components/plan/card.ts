/*
 * Turns a booth, or each lot of open ground, into the texts of its card: an offer with price and
 * size, or the holder who has it. For a booth its stock decides between the two, for a lot its own
 * `is_sale`. Both ways share the tags and the surcharge.
 */
import type { Booth, Exhibitor, PlanMark, SaleLot } from '@/api/records/exhibition'
import { percentOf } from '@/utils/money'

/** What the card of a booth, or of one lot of open ground, says. */
export interface BoothCard {
  picture?: string
  /** What it costs, while it is for sale. */
  offer?: {
    price?: string
    /** "共9㎡", or what the price is for. */
    size: string
    tags: string[]
    surcharge?: { text: string; price: string }
    place: string
  }
  /** Who has it otherwise. */
  holder?: { name: string; place: string; exhibitor?: Exhibitor }
}

type AnyBooth = Booth | PlanMark

/**
 * A missing stock becomes NaN, which is not above 0, so such a booth counts as not for sale.
 */
export const isForSale = ({ stock }: Pick<AnyBooth, 'stock'>) => Number(stock) > 0
/**
 * Cuts off rather than rounds: '9.8' reads 9㎡, and what is no number reads 0㎡.
 */
export const squareMetres = (volume: number | string | undefined) => `${Math.trunc(Number(volume) || 0)}㎡`

function surchargeOf({ price, extra_price_rate: rate }: AnyBooth) {
  if (!rate || rate <= 0) return undefined
  return { text: `加收${rate}%费用`, price: percentOf(price ?? 0, rate) }
}

const present = (tags: (string | false | undefined)[]) => tags.filter((tag): tag is string => !!tag)

export function cardOf(booth: AnyBooth): BoothCard {
  const { thumb_image: picture, czs_info: exhibitor, zhanwei_type, zhanwei_type2 } = booth
  if (!isForSale(booth)) {
    // `||` rather than `??`, so that an empty `svg_id` also gives way to `sku_name3`.
    const place = exhibitor?.svg_id || booth.sku_name3 || ''
    return { picture, holder: { name: exhibitor?.czs_name ?? '', place, exhibitor } }
  }
  return {
    picture,
    offer: {
      price: booth.price,
      size: `共${squareMetres(booth.volume)}`,
      tags: present([booth.is_butie === 1 && '补贴', zhanwei_type2 || zhanwei_type]),
      surcharge: surchargeOf(booth),
      place: booth.sku ?? '',
    },
  }
}

/** The lots of open ground. In a list they name their own price. */
export function lotCards(booth: Booth, isListed = false): { lot: SaleLot; card: BoothCard }[] {
  const lots = booth.sale_zuhe ?? []
  const { thumb_image: picture, zhanwei_type, zhanwei_type2 } = booth
  return lots.flatMap((lot) => {
    const exhibitor = lot.czs_info
    // The stock is that of the whole booth: once it is used up, just the lots with an exhibitor
    // keep a card. The tag with the number of lots counts them all, also those left out here.
    if (!isForSale(booth) && !exhibitor) return []
    // Here `is_sale` 1 picks the holder's card, even where no exhibitor is known and the name
    // stays empty.
    const card: BoothCard =
      lot.is_sale === 1
        ? {
            picture,
            holder: { name: exhibitor?.czs_name ?? '', place: `${exhibitor?.svg_id ?? ''} -- ${lot.name}`, exhibitor },
          }
        : {
            picture,
            offer: {
              price: isListed ? lot.unit_price : booth.unit_price,
              size: '每平米单价',
              tags: present([booth.is_butie === 1 && '补贴', zhanwei_type2, zhanwei_type, `可售${lots.length}个组合`]),
              surcharge: zhanwei_type2 ? surchargeOf(booth) : undefined,
              place: `${booth.sku} -- ${lot.name}`,
            },
          }
    return [{ lot, card }]
  })
}
