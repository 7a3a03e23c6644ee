import type { LinkableGoods } from '@/api/records/community'

export const MOST = 5

export const isChosen = (chosen: LinkableGoods[], { spu_id }: Pick<LinkableGoods, 'spu_id'>) =>
  chosen.some((goods) => goods.spu_id === spu_id)

/** The selection without these goods, or with them at its end; undefined when there is no room. */
export function toggled(chosen: LinkableGoods[], goods: LinkableGoods): LinkableGoods[] | undefined {
  if (isChosen(chosen, goods)) return chosen.filter(({ spu_id }) => spu_id !== goods.spu_id)
  return chosen.length < MOST ? [...chosen, goods] : undefined
}
