/*
 * Decides what a fair's information page shows. `infoSections` picks the tabs and their order from
 * the fair and its review topics, and `registrationNotes` lists the texts to read before
 * registering. Both leave out whatever has nothing to show, so callers need no check of their own.
 */
import type { Fair, ReviewTopic } from '@/api/records/fair'
import { isConference } from '@/components/fair/fair'

type InfoSection = 'programme' | 'about' | 'live' | 'notes' | 'exhibits' | 'topics'

/** The parts of the page that have something to show, in their order, with the titles of their tabs. */
export function infoSections(fair: Fair, topics: ReviewTopic[]): { key: InfoSection; title: string }[] {
  const isTalk = isConference(fair)
  // `as const` keeps each key a literal, which the declared result type needs.
  const programme = { key: 'programme', title: '日程指南', isThere: fair.rc.length > 0 } as const
  const about = { key: 'about', title: isTalk ? '会议概况' : '展位概况', isThere: true } as const
  const live = { key: 'live', title: '现场视图', isThere: true } as const
  const notes = { key: 'notes', title: isTalk ? '参会须知' : '参展须知', isThere: fair.zhanhui_name !== '' } as const
  const exhibits = { key: 'exhibits', title: '展品范围', isThere: fair.cate_names.length > 0 } as const
  const reviews = { key: 'topics', title: '历届回顾', isThere: topics.length > 0 } as const
  // A conference has its notes before the live view, and never lists exhibits, even if
  // `cate_names` has entries.
  const all = isTalk ? [programme, about, notes, live, reviews] : [programme, about, live, notes, exhibits, reviews]
  return all.filter(({ isThere }) => isThere).map(({ key, title }) => ({ key, title }))
}

/** What to know before one registers, as names and values. */
export function registrationNotes(fair: Fair): [name: string, value: string][] {
  const names = (organisers: Fair['zbdw']) => organisers.map(({ company }) => company).join('，')
  const rows: [string, string][] = [
    ['退款说明', fair.tksm],
    ['退票免责说明', fair.tpmzsm],
    ['开票说明', fair.kpsm],
    ['核销说明', fair.hxsm],
    ['对接负责人', fair.zbdw[0]?.linker ?? ''],
    ['费用说明', fair.fysm],
    ['主办单位', names(fair.zbdw)],
    ['协办单位', names(fair.xbdw)],
  ]
  // Empty texts fall away here, and so does an organiser row whose list is empty, since joining
  // nothing gives the empty text.
  return rows.filter(([, value]) => value)
}
