import type { ManagedGoods } from '@/api/records/goods'

/** Lists of the server with rules of their own. */
const [ON_SALE, SOLD_OUT, BIN] = [1, 3, 5]

export type GoodsAction = 'open' | 'takeOff' | 'putOn' | 'delete' | 'restore' | 'edit'

/** What can be done with goods in a list of this type. */
export function controlsOf({ is_show, status }: Pick<ManagedGoods, 'is_show' | 'status'>, type: number) {
  const isOnShelf = is_show === 1
  const canMove = status === 1 && type !== BIN
  const all: [fits: boolean, text: string, action: GoodsAction][] = [
    [type === ON_SALE, '查看商品', 'open'],
    [canMove && isOnShelf, '下架', 'takeOff'],
    [canMove && !isOnShelf, '上架', 'putOn'],
    [type !== ON_SALE && type !== SOLD_OUT, '删除', 'delete'],
    [type === BIN, '恢复', 'restore'],
    [type !== BIN, '编辑', 'edit'],
  ]
  return all.filter(([fits]) => fits).map(([, text, action]) => ({ text, action, isMain: action === 'edit' }))
}

export const canOpen = (type: number) => type === ON_SALE
