import type { Fair, ReviewTopic } from '@/api/records/fair'
import { isConference } from '@/components/fair/fair'

/** A part of a fair's page. One without a title stands there but has no tab. */
export interface Section {
  key: string
  title?: string
  /** HTML; without it the section shows the themes of earlier editions. */
  html?: string
}

const TITLES: { [Field in keyof Fair]?: [conference: string, fair?: string] } = {
  rc_content: ['日程指南', '日程指南'],
  gaikuang_content: ['会议概况', '展会概况'],
  pingmian_content: ['会场平面图', '现场视图'],
  zhinan_content: ['行程指南'],
  xvzhi_content: ['参会须知', '参展须知'],
}

/** What there is to read, in the order of the page. */
export function sectionsOf(fair: Fair, topics: ReviewTopic[]): Section[] {
  const texts = Object.entries(TITLES).flatMap(([field, [conference, exhibition]]): Section[] => {
    const html = fair[field as keyof Fair] as string
    return html ? [{ key: field, title: isConference(fair) ? conference : exhibition, html }] : []
  })
  return topics.length ? [...texts, { key: 'topics', title: '历届回顾' }] : texts
}
