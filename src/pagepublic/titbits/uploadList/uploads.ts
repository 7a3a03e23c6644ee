import { computed, reactive } from 'vue'
import { titbitsUploadList } from '@/api/highlights'
import { TOKEN_HEADER } from '@/config/settings'
import { $showToast } from '@/platform/messages'
import { uploadForm } from '@/platform/network'
import { perRun } from '@/platform/run'
import { followSession, type Reply } from '@/services/request'
import { useStore } from '@/store/app'
import { wordsIn } from '@/utils/texts'
import { type Picked, takePicked } from '../picked'

export const [SENT, WAITING, FAILED, SENDING] = [0, 1, 2, 3]

export interface Upload extends Picked {
  /** One of the states above. */
  itemStatus: number
  /** In percent. */
  progress: number
  /** How many of the user's the server had listed when this one went out; it may have arrived without an answer. */
  before?: number
}

const TARGETS = {
  image: { address: '/api/upload/image/field', field: 'field', lost: '上传图片失败' },
  video: { address: '/api/upload/video2', field: 'file', lost: '上传视频失败' },
}
const FORBIDDEN = 403

interface Queue {
  uploads: Upload[]
  isRunning: boolean
  /** Called whenever nothing is left to send. */
  ended: () => unknown
}

/** Whether the server, which lists so many by now, has taken what got no answer. */
export const hasArrived = ({ before }: Pick<Upload, 'before'>, count: number) => before !== undefined && count > before

/** By user and fair: what goes on, or has failed, when its page closes is there again when that opens. */
const kept = perRun(() => ({ queues: new Map<string, Queue>() }))

/** Takes over what the user has picked, and sends it one by one. `ended` is called whenever nothing is left to send. */
export function useUploads(fair: string, ended: () => unknown) {
  const { vuex_token: token, userInfo } = useStore()
  /** What the next user has sent says nothing about these. They wait until their own one is back. */
  const isCurrent = followSession()
  const name = `${userInfo.uid} ${fair}`
  const state = kept.queues.get(name) ?? reactive<Queue>({ uploads: [], isRunning: false, ended })
  kept.queues.set(name, state)
  state.ended = ended
  const queue = state.uploads
  // A guest signs in first, and then finds this page anew.
  if (token) {
    queue.unshift(...takePicked().map((file) => ({ ...file, itemStatus: WAITING, progress: 0 })))
  }
  const count = (status: number) => queue.filter(({ itemStatus }) => itemStatus === status).length

  function formOf({ t, file, width = 0, height = 0 }: Upload) {
    const form = new FormData()
    const own = t === 'video' ? { user: 'test', width, height } : { filename: 'field' }
    const fields = { ...own, product_id: fair, uid: userInfo.uid ?? '' }
    for (const [name, value] of Object.entries(fields)) form.append(name, String(value))
    form.append(TARGETS[t].field, file)
    return form
  }

  /** Finds out what became of the one without an answer, and how many the server lists. */
  async function look() {
    const { count } = (await titbitsUploadList({ page: 1, limit: 1 })).data
    for (const upload of queue) {
      if (hasArrived(upload, count)) upload.itemStatus = SENT
      upload.before = undefined
    }
    return count
  }

  /** Resolves with the server's reason when it doesn't take it. */
  async function post(upload: Upload) {
    const { address, lost } = TARGETS[upload.t]
    const { statusCode, data } = await uploadForm({
      address,
      form: formOf(upload),
      header: { [TOKEN_HEADER]: token },
      onProgress(share) {
        // It is complete once the server has said so.
        upload.progress = Math.min(Math.round(share * 100), 99)
      },
    })
    if (statusCode === FORBIDDEN) return wordsIn(data) || lost
    const { status, message } = JSON.parse(data) as Reply
    return Number(status) === 200 ? undefined : message || lost
  }

  /** Resolves with what the user is told when it hasn't arrived. */
  async function send(upload: Upload) {
    try {
      const before = await look()
      if (upload.itemStatus === SENT) return undefined
      upload.before = before
      const refusal = await post(upload)
      upload.before = undefined
      return refusal
    } catch {
      if (isCurrent()) await look().catch(() => {})
      return upload.itemStatus === SENT ? undefined : TARGETS[upload.t].lost
    }
  }

  async function run() {
    if (state.isRunning) return
    state.isRunning = true
    // The one picked first stands last.
    for (;;) {
      const next = isCurrent() && queue.findLast(({ itemStatus }) => itemStatus === WAITING)
      if (!next) break
      Object.assign(next, { itemStatus: SENDING, progress: 0 })
      const refusal = await send(next)
      next.itemStatus = refusal ? FAILED : SENT
      if (refusal && isCurrent()) void $showToast(refusal)
    }
    state.isRunning = false
    if (isCurrent()) await state.ended()
  }

  return {
    queue,
    run,
    counts: computed(() => ({ sent: count(SENT), waiting: count(WAITING), failed: count(FAILED) })),
    retry(upload: Upload) {
      upload.itemStatus = WAITING
      return run()
    },
    /** Forgets what has been sent, once the server lists it. */
    clear() {
      queue.splice(0, queue.length, ...queue.filter(({ itemStatus }) => itemStatus !== SENT))
    },
  }
}
