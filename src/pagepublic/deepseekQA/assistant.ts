/*
 * Puts questions to a chat model and shows the answers as if they were typed. The stream is read
 * as fast as it comes, but its pieces go through a queue that a timer empties one by one, so text
 * may still appear after `replying` has turned false. A question joins the messages at once and is
 * taken out again if no answer comes. Nothing of the earlier talk is sent along with a new
 * question.
 */
import { nextTick, onBeforeUnmount, reactive, ref } from 'vue'
import { readStream } from '@/components/markdown/stream'
import { MODEL_SERVER, MODEL_TOKEN } from '@/config/settings'
import { $showToast, whileBusy } from '@/platform/messages'
import { openStream } from '@/platform/network'

interface Message {
  role: 'user' | 'assistant'
  text: string
}

interface Chunk {
  choices?: { delta?: { content?: string; reasoning_content?: string } }[]
}

const MODEL = 'deepseek-r1-0528'
const FAILED = '网络不佳，请稍后重试'
/** A piece of an answer is shown every so often, in ms, however fast it comes. */
const PACE = 20

function pieceOf(data: string) {
  try {
    const delta = (JSON.parse(data) as Chunk).choices?.[0]?.delta
    // Reasoning and answer end up in the same text. Where a chunk has both, only the content is
    // shown.
    return delta?.content || delta?.reasoning_content || ''
  } catch {
    console.warn('解析失败')
    // An empty piece is passed over by the caller, so one broken chunk doesn't end the answer.
    return ''
  }
}

/** Questions and answers, each question for itself. `typed` runs after each piece that has been shown. */
export function useAssistant(typed: () => void) {
  const messages = ref<Message[]>([])
  const replying = ref(false)
  /** The service answers, but has said nothing yet. */
  const thinking = ref(false)
  let isOpen = true

  // Each piece carries its message, so what is left of one answer still lands there when the next
  // has begun.
  const queue: { piece: string; message: Message }[] = []
  let typing: ReturnType<typeof setInterval> | undefined
  function type() {
    const next = queue.shift()
    if (!next) {
      clearInterval(typing)
      // Unless this is cleared, `??=` in enqueue would take the stopped timer for a running one
      // and later pieces would never show.
      typing = undefined
      return
    }
    next.message.text += next.piece
    void nextTick(typed)
  }
  function enqueue(piece: string, message: Message) {
    if (!piece) return
    queue.push({ piece, message })
    typing ??= setInterval(type, PACE)
  }
  onBeforeUnmount(() => {
    isOpen = false
    clearInterval(typing)
  })

  async function fetchAnswer(question: string) {
    const reply = await openStream(`${MODEL_SERVER}/v1/chat/completions`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...(MODEL_TOKEN && { Authorization: `Bearer ${MODEL_TOKEN}` }) },
      body: JSON.stringify({ model: MODEL, messages: [{ role: 'user', content: question }], stream: true }),
    })
    if (!reply.ok) throw new Error(String(reply.status))
    return reply
  }

  /** False when the service gives no answer. */
  async function ask(question: string) {
    replying.value = true
    messages.value.push({ role: 'user', text: question })
    void nextTick(typed)
    let answer: Message | undefined
    try {
      const reply = await whileBusy('思考中，请稍等', () => fetchAnswer(question), { mask: false })
      thinking.value = true
      void nextTick(typed)
      for await (const data of readStream(reply)) {
        // Leaving the loop this way still runs the finally block.
        if (!isOpen) return true
        const piece = pieceOf(data)
        if (piece && !answer) {
          thinking.value = false
          // The queue writes to this very object later. It has to be the reactive proxy, or added
          // text wouldn't redraw the page.
          answer = reactive<Message>({ role: 'assistant', text: '' })
          messages.value.push(answer)
        }
        if (answer) enqueue(piece, answer)
      }
      if (!answer) void $showToast(FAILED)
    } catch {
      if (isOpen) void $showToast(FAILED)
    } finally {
      replying.value = false
      thinking.value = false
    }
    // Without an answer the question is still the last message, so this removes it. That holds
    // only if no other question is asked meanwhile; callers have to heed `replying`.
    if (!answer) messages.value.pop()
    return answer !== undefined
  }

  return { messages, replying, thinking, ask }
}
