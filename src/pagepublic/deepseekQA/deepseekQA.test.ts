/*
 * Tests the chat page against a model service played by the test, which decides the status, the
 * bytes and the end of each reply. The app is opened first and its transport replaced afterwards,
 * so the questions reach that service.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { useTransport } from '@/platform/network'
import { openApp } from '../../../test/app'

const ask = async (question: string) => {
  await page.getByRole('textbox').fill(question)
  await page.getByRole('button', { name: '发送' }).click()
}

/** A model service that says what the test has it say. */
async function openWithModel() {
  const asked: Request[] = []
  // Set only when a request comes in, and replaced by the next one. `say` and `end` therefore work
  // only after a question has been sent, and act on the latest reply.
  let stream!: ReadableStreamDefaultController<Uint8Array>
  // Read anew for each request, so a test can change the status between two questions.
  const service = { status: 200 }
  await openApp({ path: '/pagepublic/deepseekQA/index' })
  useTransport({
    async request(request) {
      // The tab below still fetches what it shows.
      if (!request.url.endsWith('/chat/completions')) return new Response('', { status: 404 })
      asked.push(request)
      const body = new ReadableStream<Uint8Array>({ start: (control) => void (stream = control) })
      return new Response(body, { status: service.status })
    },
  })
  return { asked, service, say: (bytes: Uint8Array) => stream.enqueue(bytes), end: () => stream.close() }
}

const chunk = (delta: object) => `data: ${JSON.stringify({ choices: [{ delta }] })}\n\n`

test('an answer grows as it comes, wherever the network cuts it', async () => {
  const { asked, say } = await openWithModel()
  await ask('怎么选<b>螺杆</b>')
  await expect.poll(() => asked.length).toBe(1)
  expect(await asked[0]!.json()).toMatchObject({
    messages: [{ role: 'user', content: '怎么选<b>螺杆</b>' }],
    stream: true,
  })

  const bytes = new TextEncoder().encode(
    chunk({ reasoning_content: '先看' }) + 'data: {broken\n\n' + chunk({ content: '**长径比**' }) + 'data: [DONE]\n\n',
  )
  // Seven bytes at a time cut through the JSON and also through characters, which take three bytes
  // each here. The broken chunk in the middle must be skipped without losing what follows.
  for (let at = 0; at < bytes.length; at += 7) say(bytes.slice(at, at + 7))
  // Reasoning and content stand in one message, and the asterisks have become markup instead of
  // text.
  await expect.element(page.getByText('先看')).toHaveTextContent('先看长径比')
  // The test never closes the stream, so `[DONE]` has to be enough to end the reply.
  await expect.element(page.getByRole('button', { name: '发送' })).toBeVisible()
  // Tags in a question are shown as they were typed.
  await expect.element(page.getByText('怎么选<b>螺杆</b>')).toBeVisible()
})

test('one question at a time, and one without an answer comes back', async () => {
  const { service, end } = await openWithModel()
  service.status = 502
  await ask('多少钱')
  await expect.element(page.getByText('网络不佳，请稍后重试')).toBeVisible()
  await expect.element(page.getByRole('textbox')).toHaveValue('多少钱')

  service.status = 200
  await page.getByRole('button', { name: '发送' }).click()
  // While a reply is awaited the button has this name, and pressing it brings a notice instead of
  // a second request.
  await page.getByRole('button', { name: 'AI思考中...' }).click()
  await expect.element(page.getByText('请等待回复完成')).toBeVisible()
  // A stream that closes without a piece counts as a failure, even with status 200, and the
  // question returns to the box.
  end()
  await expect.element(page.getByText('网络不佳，请稍后重试')).toBeVisible()
  await expect.element(page.getByRole('textbox')).toHaveValue('多少钱')
})

test('of an answer that stalls stays what came, and one can ask again', async () => {
  const { asked, say } = await openWithModel()
  // Only timeouts are faked. The interval that types out the pieces runs on in real time,
  // otherwise the text awaited below would never appear.
  const time = vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await ask('选哪种料')
  await expect.poll(() => asked.length).toBe(1)
  say(new TextEncoder().encode(chunk({ content: '先看温度' })))
  await expect.element(page.getByText('先看温度')).toBeVisible()
  // Thirty seconds of silence pass at once, after which the reply is given up.
  await time.advanceTimersByTimeAsync(30_000)
  time.useRealTimers()
  await ask('那价格呢')
  await expect.poll(() => asked.length).toBe(2)
  await expect.element(page.getByText('先看温度')).toBeVisible()
})
