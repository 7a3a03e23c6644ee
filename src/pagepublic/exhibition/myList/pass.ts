import type { FairCard } from '@/api/records/pass'
import type { Pass } from '@/components/posters/passes'

const VISITOR = 'menpiao'

/** What a pass says; a visitor's holder stands in the answers, under questions that end in a blank. */
export function holderOf(card: FairCard, isVisitor: boolean): Omit<Pass, 'qrcode' | 'image'> {
  const { zhanhui_name, zhanhui_name_en, job, svg_id, order_extend } = card
  return {
    zhanhui_name,
    zhanhui_name_en,
    job,
    lxrName: isVisitor ? (order_extend['联系人名称 '] ?? '') : card.name,
    mer_name: isVisitor ? (order_extend['公司名称 '] ?? '') : card.czs_name,
    svg_id: svg_id.includes(VISITOR) ? VISITOR : svg_id,
  }
}
