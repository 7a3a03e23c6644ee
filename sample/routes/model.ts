/*
 * Answers a chat request as a stream of server-sent events, with the text made by answerAbout from
 * the last message alone.
 */
import { streamSSE } from 'hono/streaming'
import type { Routes } from '../server'
import { answerAbout } from '../world/assistant'

interface Question {
  messages: { role: string; content: string }[]
}

/** The stand-in for the outside model service. It thinks aloud, then answers, a few characters at a time. */
export default ((app, world) => {
  app.post('/sample/model/v1/chat/completions', async (context) => {
    const { messages } = await context.req.json<Question>()
    const { thought, answer } = answerAbout(world, messages.at(-1)?.content ?? '')
    return streamSSE(context, async (stream) => {
      const say = async (field: 'reasoning_content' | 'content', text: string) => {
        // Cuts ten characters into 4, 4 and 2, line breaks included. Empty text matches nothing
        // and gives null, hence the empty list.
        for (const piece of text.match(/[^]{1,4}/g) ?? []) {
          await stream.writeSSE({ data: JSON.stringify({ choices: [{ delta: { [field]: piece } }] }) })
          await stream.sleep(12)
        }
      }
      await say('reasoning_content', thought)
      await say('content', answer)
      await stream.writeSSE({ data: '[DONE]' })
    })
  })
}) satisfies Routes
