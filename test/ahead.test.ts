import { expect, test, vi } from 'vitest'
import { ahead } from '@/config/ahead'
import { createServer, openApp } from './app'

test('what the document asks for ahead is what the home tab asks for first', async () => {
  const server = createServer()
  const asked = vi.spyOn(server, 'fetch')
  await openApp({ server })
  const addresses = () => asked.mock.calls.map(([{ url }]) => url.replace(location.origin, ''))
  await vi.waitFor(() => expect(addresses()).toEqual(expect.arrayContaining(ahead)))
})
