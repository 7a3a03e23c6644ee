import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { shownDialog, shownNotice } from '@/platform/messages'
import { startRun } from '@/platform/run'
import { openStorage } from '@/platform/storage'
import { Cancelled } from '@/platform/vendors'
import { Failure, known } from './request'
import { PAYING, sendOnce } from './sendOnce'
import { $setStorage } from './storage'

/** A server that counts what it has, and loses its answers when told so. */
function createServer() {
  const server = {
    count: 3,
    isLost: false,
    isOffline: false,
    send: vi.fn(async () => {
      if (!server.isOffline) server.count += 1
      if (server.isLost || server.isOffline) throw new Failure({ message: 'timeout' })
      return known({ id: server.count })
    }),
    grown: async () => {
      if (server.isOffline) throw new Failure({ message: 'offline' })
      return server.count
    },
  }
  return server
}
let server: ReturnType<typeof createServer>
const answer = async (isYes: boolean) => {
  await expect.poll(shownDialog).toBeTruthy()
  const { options } = shownDialog()!
  shownDialog()!.answer(isYes)
  return options.content
}
const said = () => shownNotice()?.title

beforeEach(async () => {
  startRun()
  localStorage.clear()
  await openStorage()
  server = createServer()
})

test('a lost answer is looked up, and what has happened goes on as a success', async () => {
  server.isLost = true
  expect(await sendOnce('post', 'text', server.send, server.grown)).toEqual({ grown: 4 })
  server.isLost = false
  expect(await sendOnce('post', 'text', server.send, server.grown)).toMatchObject({ answer: { data: { id: 5 } } })
})

test('who comes back after the app was ended is told what became of it before anything is sent again', async () => {
  void sendOnce('post', 'text', () => (server.count++, new Promise(() => {})), server.grown)
  await expect.poll(() => server.count).toBe(4)
  startRun()
  await openStorage()

  server.isOffline = true
  await expect(sendOnce('post', 'text', server.send, server.grown)).rejects.toThrow()
  expect(said()).toBe('无法核实上次是否已提交，请稍后再试')
  server.isOffline = false
  expect(await sendOnce('post', 'text', server.send, server.grown)).toEqual({ grown: 4 })
  expect(server.send).not.toHaveBeenCalled()
})

test('an older equal entry is none of this, and another act wipes no doubt', async () => {
  server.send.mockImplementationOnce(async () => {
    server.isOffline = true
    throw new Failure({ message: 'offline' })
  })
  await expect(sendOnce('post', 'text', server.send, server.grown)).rejects.toThrow()
  expect(said()).toBe('没有收到结果，再次提交前会先核实')
  server.isOffline = false
  await sendOnce('address', 'street', async () => known({}))
  // It hasn't arrived; so it goes out.
  expect(await sendOnce('post', 'text', server.send, server.grown)).toMatchObject({ answer: { data: { id: 4 } } })
})

test('what was changed since then, and what the server shows nothing of, is asked about', async () => {
  const lose = () => {
    server.count += 1
    return Promise.reject(new Failure({ message: 'timeout' }))
  }
  const blind = vi
    .fn(server.grown)
    .mockResolvedValueOnce(3)
    .mockRejectedValueOnce(new Failure({ message: 'timeout' }))
  await expect(sendOnce('post', 'text', lose, blind)).rejects.toThrow()
  const changed = sendOnce('post', 'another text', server.send, server.grown)
  expect(await answer(true)).toBe('上次提交已成功，仍要提交新的内容吗？')
  expect(await changed).toHaveProperty('answer')

  await expect(sendOnce('quote', 'text', lose)).rejects.toThrow()
  const again = sendOnce('quote', 'text', server.send)
  expect(await answer(false)).toBe('上次提交可能已成功，仍要再次提交吗？')
  expect(await again).toBeUndefined()
  expect(server.send).toHaveBeenCalledTimes(1)
})

test('where the number was missing before, nobody knows either', async () => {
  const lose = () => Promise.reject(new Failure({ message: 'timeout' }))
  const missing = vi.fn(server.grown).mockRejectedValueOnce(new TypeError('of undefined'))
  await expect(sendOnce('post', 'text', lose, missing)).rejects.toThrow()
  const again = sendOnce('post', 'text', server.send, missing)
  expect(await answer(false)).toBe('上次提交可能已成功，仍要再次提交吗？')
  expect(await again).toBeUndefined()
})

test('the same is another one hours later, and after a day nobody asks', async () => {
  const lose = async () => {
    await server.send().catch(() => {})
    server.isOffline = true
    throw new Failure({ message: 'timeout' })
  }
  const loseOne = async () => {
    await expect(sendOnce('payout', 100, lose, server.grown)).rejects.toThrow()
    server.isOffline = false
  }
  const now = vi.spyOn(Date, 'now')
  onTestFinished(() => now.mockRestore())
  const pass = (hours: number) => now.mockReturnValue(Date.now() + hours * 3_600_000)

  await loseOne()
  pass(5)
  const second = sendOnce('payout', 100, server.send, server.grown)
  expect(await answer(true)).toBe('上次提交已成功，仍要提交新的内容吗？')
  expect(await second).toHaveProperty('answer')
  await loseOne()
  pass(25)
  expect(await sendOnce('payout', 100, server.send, server.grown)).toHaveProperty('answer')
})

test('what is lost is none of the next user’s business', async () => {
  $setStorage('token', 'first')
  const lose = () => {
    $setStorage('token', 'second')
    server.count += 1
    return Promise.reject(new Failure({ message: 'timeout' }))
  }
  expect(await sendOnce('post', 'text', lose, server.grown)).toBeUndefined()
  expect(said()).toBeUndefined()
})

test('nobody pays again unasked while the provider may be late to tell', async () => {
  await expect(sendOnce('plan', 1, () => Promise.reject(new Error('timeout')), server.grown, PAYING)).rejects.toThrow()
  const pay = (send: () => Promise<unknown>) => sendOnce('plan', 1, send, server.grown, PAYING)
  const cancelled = pay(() => Promise.reject(new Cancelled('')))
  expect(await answer(true)).toBe('还没有查到上次支付的结果，仍要再次支付吗？')
  await expect(cancelled).rejects.toThrow()
  // That was the second payment; the first may still arrive.
  const again = pay(server.send)
  expect(await answer(true)).toBe('还没有查到上次支付的结果，仍要再次支付吗？')
  expect(await again).toHaveProperty('answer')
})
