import { open } from '@/platform/pages/stack'
import type { Id } from '@/services/request'
import { CONFERENCE, TRADE_FAIR } from './fair/kinds'
import { GROUP_BUY } from './variants/goods'

const TICKETS = [CONFERENCE, TRADE_FAIR]

interface Goods {
  product_id?: Id
  product_type?: number
  /** A group buy goes by a number of its own. */
  product_group_id?: Id
  sys_labels?: string[] | string | null
}

/** Opens the page of goods, whatever record stands for them. Tickets lead to their event where a list mixes them in. */
export function openGoods(goods: Goods, toEvent = false) {
  const { product_id, product_group_id, sys_labels } = goods
  const id = product_group_id || product_id
  if (toEvent && TICKETS.includes([sys_labels].flat()[0] ?? '')) return open('/pagepublic/huiyi/index', { id })
  return open('/pagePro/detail/index', {
    id,
    type: goods.product_type ?? (product_group_id ? GROUP_BUY : 0),
    product_id: product_id || id,
  })
}
