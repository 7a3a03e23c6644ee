/*
 * Starts the app against a server whose configuration value is replaced, and checks that only the
 * string '142' sets the status, as the comparison is strict.
 */
import { expect, test } from 'vitest'
import { createServer, openApp } from '../../test/app'
import { useStore } from './app'

test.each([
  ['142', true],
  [142, false],
])('%o hides what is for sale: %s', async (value, status) => {
  const server = createServer()
  const { fetch } = server
  server.fetch = async (request) => {
    const reply = await fetch(request)
    if (!request.url.includes('/api/article/is_show_config')) return reply
    const answer = (await reply.json()) as { data: object }
    return Response.json({ ...answer, data: { ...answer.data, value } })
  }
  await openApp({ server })
  // Polled, since the store gets the configuration 100 ms after the reply.
  await expect.poll(() => useStore().globalConfig).toMatchObject({ value, status })
})
