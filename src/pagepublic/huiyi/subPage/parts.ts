import type { Fair, ReviewTopic } from '@/api/records/fair'
import type { Section } from '../sections'

type Info = Fair & { topicList: ReviewTopic[] }

/** The texts that one button opens together. */
const GROUPS: Record<string, { [Field in keyof Info]?: string }> = {
  gk: {
    gaikuang_content: '会议概况',
    pingmian_content: '会场平面图',
    zhinan_content: '行程指南',
    xvzhi_content: '参会须知',
    topicList: '历届回顾',
  },
  lc: { rc_content: '日程指南', wy_content: '晚宴指南' },
}

/** `content` is that of a button which has a text of its own. */
export function partsOf(type: string, info: Info, content = ''): Section[] {
  const group = GROUPS[type]
  if (!group) {
    const html = type === 'richText' ? content : (info.tc_content ?? '')
    return html ? [{ key: type, html }] : []
  }
  return Object.entries(group).flatMap(([key, title]): Section[] => {
    const text = info[key as keyof Info]
    if (Array.isArray(text)) return text.length ? [{ key, title }] : []
    return text ? [{ key, title, html: String(text) }] : []
  })
}
