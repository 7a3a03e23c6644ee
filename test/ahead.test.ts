/*
 * Checks the requests sent ahead of the app from both sides: that the home tab really asks for
 * them, and that a reply fetched ahead is used only for the user it was asked for.
 */
import { expect, test, vi } from 'vitest'
import { ahead } from '@/config/ahead'
import { get } from '@/services/request'
import { createServer, openApp } from './app'

test('what the document asks for ahead is what the home tab asks for first', async () => {
  const server = createServer()
  // Set before the app starts, so that its first requests are recorded too.
  const asked = vi.spyOn(server, 'fetch')
  await openApp({ server })
  const addresses = () => asked.mock.calls.map(([{ url }]) => url.replace(location.origin, ''))
  // Order and further requests don't matter.
  await expect.poll(() => addresses()).toEqual(expect.arrayContaining(ahead))
})

test('what was asked ahead for one user answers nobody else', async () => {
  const address = `${location.origin}${ahead[1]}`
  const reply = Promise.resolve({ statusCode: 200, data: { status: 200, message: 'ahead' }, header: {} })
  const server = createServer()
  await openApp({ server })
  // Same address and a recent time, so the token alone rules this reply out.
  window.ahead = [{ url: address, token: 'of somebody else', sent: Date.now(), reply }]
  expect(await get(ahead[1]!)).not.toMatchObject({ message: 'ahead' })
  window.ahead = [{ url: address, token: '', sent: Date.now(), reply }]
  expect(await get(ahead[1]!)).toMatchObject({ message: 'ahead' })
})
