import { createParser } from 'eventsource-parser'
import { inTime } from '@/platform/network'

/** The end mark of a model service's answer. */
const DONE = '[DONE]'
/** An answer of which nothing comes for so long, in ms, not even a sign of life, goes on no more. */
const SILENCE = 30_000

/**
 * The data lines of an event stream as they arrive, up to the end mark. Network packets may cut lines and characters
 * anywhere. Leaving the loop ends the request; one that stalls fails.
 */
export async function* readStream(reply: Response): AsyncGenerator<string, void> {
  if (!reply.body) return
  const reader = reply.body.getReader()
  const decoder = new TextDecoder()
  let lines: string[] = []
  // Lines that no blank one parts come together.
  const parser = createParser({ onEvent: ({ data }) => lines.push(...data.split('\n')) })
  try {
    for (;;) {
      const { done, value } = await inTime(SILENCE, () => reader.read())
      if (done) return
      parser.feed(decoder.decode(value, { stream: true }))
      const arrived = lines.map((line) => line.trim())
      lines = []
      for (const data of arrived) {
        if (data === DONE) return
        if (data) yield data
      }
    }
  } finally {
    // A line that stands still may never say that it has ended.
    void reader.cancel().catch(() => {})
  }
}
