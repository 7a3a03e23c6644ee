import type { StoreApplicationDetail } from '@/api/records/membership'

const EDITIONS: Record<number, string> = { 5: '专业版', 7: '旗舰版' }
export const editionOf = (type: number) => EDITIONS[type] ?? '标准版'

/** How long the membership runs. Each level has its own end. */
export function validityOf(member: StoreApplicationDetail['merchantuser']) {
  if (member?.is_msvip === 1) return '长期'
  return (member?.is_msvip === 2 ? member.msvip_z_endtime : member?.msvip_q_endtime) ?? ''
}
