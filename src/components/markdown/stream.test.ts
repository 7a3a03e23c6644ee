/*
 * Feeds readStream with hand-made replies, first cut into packets of various sizes, then slowed
 * down under a fake clock. Together the tests fix what counts as data, where an answer ends and
 * when silence becomes an error.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { readStream } from './stream'

const pieceOf = (content: string) => `data: ${JSON.stringify({ content })}`
/**
 * Mixes a comment, both kinds of line ends, a named event, two data lines in one event, and an end
 * mark without a space, after which one more piece must be ignored.
 */
const SENT = `: 开始\n\n${pieceOf('锁模')}\n\nevent: x\r\n${pieceOf('力 📐')}\r\n\r\n${pieceOf('一')}\n${pieceOf('二')}\n\ndata:[DONE]\n\n${pieceOf('多余')}\n\n`

/** A reply whose body arrives in packets of so many bytes. */
function replyIn(size: number) {
  // Cutting bytes rather than text lets small packets split a character, such as the four bytes of
  // 📐.
  const bytes = new TextEncoder().encode(SENT)
  let at = 0
  return new Response(
    new ReadableStream({
      pull(stream) {
        if (at >= bytes.length) return stream.close()
        // The start is read before `at` moves on, so each slice begins where the last one ended.
        stream.enqueue(bytes.slice(at, (at += size)))
      },
    }),
  )
}

test.for([1, 2, 7, 1000])('an answer in packets of %i bytes is read whole, up to its end mark', async (size) => {
  const pieces: string[] = []
  for await (const data of readStream(replyIn(size))) pieces.push(JSON.parse(data).content)
  expect(pieces).toEqual(['锁模', '力 📐', '一', '二'])
})

test('a service that thinks for long is waited for as long as it shows signs of life', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const packets = [': 1\n\n', ': 2\n\n', ': 3\n\n', `${pieceOf('锁模力')}\n\n`]
  const body = new ReadableStream({
    async pull(stream) {
      // Four packets 20 s apart take 80 s, far beyond the 30 s of allowed silence, yet no single
      // gap reaches it.
      await new Promise((resolve) => setTimeout(resolve, 20_000))
      const packet = packets.shift()
      if (packet) stream.enqueue(new TextEncoder().encode(packet))
    },
  })
  const answer = readStream(new Response(body))
  const first = answer.next()
  await vi.advanceTimersByTimeAsync(80_000)
  await expect(first).resolves.toEqual({ done: false, value: '{"content":"锁模力"}' })
  // From then on it is silent.
  const end = expect(answer.next()).rejects.toThrow('网络超时')
  // With the packets used up, the pull enqueues nothing and the read stays pending until the 30 s
  // run out.
  await vi.advanceTimersByTimeAsync(60_000)
  await end
})
