import { ref, shallowRef } from 'vue'
import { communityReply, communityReplyList } from '@/api/community'
import type { PostReply } from '@/api/records/community'
import { usePagedList } from '@/composables/pagedList'
import { useSubmit } from '@/composables/submit'
import { $showToast } from '@/platform/messages'
import { kept } from '@/platform/pages/lifecycle'
import { $checkLogin } from '@/services/request'
import { highest, sendOnce } from '@/services/sendOnce'
import { useStore } from '@/store/app'
import { onReply, tellReply, type Subject } from './subject'

/** How many replies under another one show at first, and come with each tap. */
const STEP = 10

/** How many of them show after so many steps, and what the button says that brings more. */
export function unfold(count: number, steps: number) {
  const shown = Math.min(count, steps * STEP)
  const rest = count - shown
  return { shown, more: rest && `展开${rest > STEP ? STEP : `剩余${rest}`}条回复` }
}

/** What an answer goes to: 0 is the post or article itself. Whoever adds to his own words speaks to the one above. */
export function targetOf(answered: Pick<PostReply, 'reply_id' | 'pid' | 'uid'> | undefined, uid?: number) {
  if (!answered) return 0
  return answered.pid && answered.uid === uid ? answered.pid : answered.reply_id
}

/** A reply and those that hang under it. */
const withOthers = (reply: PostReply) => [reply, ...reply.children]

interface Rules {
  /** Replies a page. */
  limit?: number
  /** What stands before a reply to a reply. */
  prefix?: string
}

/** The replies to a post or an article, and the box in which the user writes one. */
export function useThread(subject: Subject, { limit = 10, prefix = '回复 ' }: Rules = {}) {
  const store = useStore()
  const type = subject.type && { type: subject.type }

  /** With those that hang under others, once that is known. */
  const total = ref<number>()
  const list = usePagedList((paging) => communityReplyList(subject.id, { ...paging, ...type }), {
    limit,
    read(data) {
      total.value = data.all
      return data
    },
    idOf: ({ reply_id }) => reply_id,
  })
  /** Reads the page on which a new reply stands: the first, or that of the one under which it hangs. */
  async function readAround(answered: number) {
    const place = list.state.data.findIndex((row) => withOthers(row).some(({ reply_id }) => reply_id === answered))
    const page = 1 + Math.floor(Math.max(place, 0) / limit)
    const { data } = await communityReplyList(subject.id, { page, limit, ...type })
    return { ...data, page }
  }
  async function renew(answered: number) {
    const { state } = list
    if (state.data.length <= limit) return list.renew()
    const { page, ...data } = await readAround(answered)
    total.value = data.all
    const read = new Map(data.list.map((row) => [row.reply_id, row]))
    const rows = state.data.map((row) => {
      const renewed = read.get(row.reply_id)
      read.delete(row.reply_id)
      return renewed ?? row
    })
    // Further pages move on by as many as are new; the list knows what it has.
    state.data = page > 1 ? rows : [...read.values(), ...rows]
  }
  onReply(
    () => subject,
    (answered) => void renew(answered),
  )

  const isWriting = ref(false)
  const answered = shallowRef<PostReply>()
  /** What was typed and not sent, by whom it is for. */
  const drafts = kept<Record<number, string>>('replies', {}).value
  const target = () => targetOf(answered.value, store.userInfo.uid)

  function answer(reply?: PostReply) {
    if (!$checkLogin()) return
    answered.value = reply
    isWriting.value = true
  }

  const { busy, submit: send } = useSubmit(async (content: string) => {
    if (!$checkLogin()) return
    const reply_id = target()
    /** Only among those where this one will hang: others may be written in between. */
    const newestOwn = async (before?: number) => {
      const rows = (await readAround(reply_id)).list
      const under = rows.map(withOthers).find((replies) => replies.some((reply) => reply.reply_id === reply_id)) ?? []
      return highest(
        (reply_id ? under : rows).filter(({ uid }) => uid === store.userInfo.uid),
        (own) => own.reply_id,
        before,
        (own) => own.content === content,
      )
    }
    const sent = await sendOnce(
      `reply ${subject.type ?? ''} ${subject.id} ${reply_id}`,
      content,
      () => communityReply({ content, reply_id, ...type }, subject.id),
      newestOwn,
    )
    if (!sent) return
    // What was written on, or to somebody else, since then stays.
    if (drafts[reply_id]?.trim() === content) {
      drafts[reply_id] = ''
      if (target() === reply_id) isWriting.value = false
    }
    void $showToast(sent.answer?.message ?? '评论成功').then(() => tellReply(subject, reply_id))
  }, 1000)

  return { subject, prefix, list, total, isWriting, answered, drafts, target, answer, busy, send }
}

export type Thread = ReturnType<typeof useThread>
