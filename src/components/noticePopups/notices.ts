/*
 * Turns the records of purchases and posts into one common shape, so that a popup needs to know
 * nothing of either. Both functions read just the first two entries of a list and give undefined
 * for an empty one, which leaves nothing to show. The ids go with `path`, to open the entry that
 * was tapped.
 */
import type { PostNotice, PurchaseNotice } from '@/api/records/home'
import type { PagePath } from '@/config/pages'
import { countVisit, handlePublishTimeDesc, maskMiddle } from '@/utils/texts'

/** What a popup tells of its first entry, and of a second one if there is one. */
export interface Notice {
  title: string
  invitation: string
  person: { avatar: string; name: string; tag: string; number: string; badge: string; company: string }
  subject: { image: string; title: string; lines: string[] }
  action: string
  hint: string
  other?: { avatar: string; text: string; time: string }
  /** The page that shows an entry, and the entries' ids. */
  path: PagePath
  /**
   * In the order shown: the second id, if there is one, belongs to `other`.
   */
  ids: number[]
}

/**
 * Entries with the ids 7, 9 and 12 give ids [7, 9]; a single one gives [7] and no `other`. The
 * badge and the hint are fixed texts that have to agree: 2 quotations made and 1 left are the
 * hint's 3.
 */
export function describePurchases([first, second]: PurchaseNotice[]): Notice | undefined {
  if (!first) return undefined
  return {
    title: '优质采购买家',
    invitation: '正在向您发起源头实力工厂供货邀约',
    person: {
      avatar: first.avatar,
      name: first.linker,
      tag: '优质采购',
      number: maskMiddle(first.phone),
      badge: '已有2个报价，剩1个',
      company: first.company,
    },
    subject: { image: first.image, title: first.title, lines: [first.qiugou_num, first.content] },
    action: '立即拨号私聊',
    hint: '今天只接受3个报价',
    other: second && {
      avatar: second.avatar,
      text: `${maskMiddle(second.phone)}想买${second.title}`,
      time: second.qiugou_time,
    },
    path: '/pagePro/qiugou/qiugouInfo/index',
    ids: [first.qiugou_id, ...(second ? [second.qiugou_id] : [])],
  }
}

/**
 * With a price of 128 the second line reads ￥128; without one, the content takes its place. The
 * time is worded here, whereas purchases bring theirs ready.
 */
export function describePosts([first, second]: PostNotice[]): Notice | undefined {
  if (!first) return undefined
  return {
    title: '今日头条品评',
    invitation: '正在向您发起专业视角的交流评论邀约',
    person: {
      avatar: first.avatar,
      name: first.nickname,
      tag: '头条推荐',
      number: maskMiddle(first.account),
      badge: `已有${countVisit(first.count_reply)}人参与评论`,
      company: first.mer_name,
    },
    subject: {
      image: first.image,
      title: first.title_o,
      lines: [first.cate_name, first.price ? `￥${first.price}` : first.content],
    },
    action: '立即评论 有惊喜',
    hint: `当前已有${countVisit(first.visit2)}浏览`,
    other: second && {
      avatar: second.avatar,
      text: `TA刚发布“${second.title}”`,
      time: handlePublishTimeDesc(second.create_time),
    },
    path: '/pagepublic/community/communityInfo/index',
    ids: [first.community_id, ...(second ? [second.community_id] : [])],
  }
}
