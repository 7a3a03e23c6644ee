import { EventSourceParserStream } from 'eventsource-parser/stream'
import { inTime } from '@/platform/network'

/** The end mark of a model service's answer. */
const DONE = '[DONE]'
/** An answer that says nothing for so long, in ms, goes on no more. */
const SILENCE = 30_000

/**
 * The data lines of an event stream as they arrive, up to the end mark. Network packets may cut lines and characters
 * anywhere. Leaving the loop ends the request; one that stalls fails.
 */
export async function* readStream(reply: Response): AsyncGenerator<string, void> {
  if (!reply.body) return
  const reader = reply.body
    .pipeThrough(new TextDecoderStream() as ReadableWritablePair<string, Uint8Array<ArrayBuffer>>)
    .pipeThrough(new EventSourceParserStream())
    .getReader()
  try {
    for (;;) {
      const { done, value } = await inTime(SILENCE, () => reader.read())
      if (done) return
      // Lines that no blank one parts come together.
      for (const line of value.data.split('\n')) {
        const data = line.trim()
        if (data === DONE) return
        if (data) yield data
      }
    }
  } finally {
    // A line that stands still may never say that it has ended.
    void reader.cancel().catch(() => {})
  }
}
