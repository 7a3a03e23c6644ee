/*
 * Drives `sendOnce` with senders and finders that answer, fail or find nothing, and counts their
 * calls. A try whose outcome stays unknown makes the next one look before it sends.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { messages } from '@/platform/messages'
import { startRun } from '@/platform/run'
import { Failure, known } from '@/services/request'
import { sendOnce } from './submit'

beforeEach(startRun)

const lost = () => Promise.reject(new Failure({ message: 'offline' }))

test('what the server has in spite of a lost answer is not sent again', async () => {
  const send = vi.fn(lost)
  expect(await sendOnce(send, async () => ({ id: 7 }))).toMatchObject({ data: { id: 7 } })

  // It can't be told at once, and is looked for before the next try.
  await expect(sendOnce(send, lost)).rejects.toThrow()
  // Not awaited yet, so that the message can be read while the search is still running.
  const looked = sendOnce(send, async () => ({ id: 8 }))
  expect(messages.works[0]?.title).toBe('正在确认是否已提交...')
  expect(await looked).toMatchObject({ data: { id: 8 } })
  // One for each of the first two tries; the third found its record and sent nothing.
  expect(send).toHaveBeenCalledTimes(2)
})

test('what the server has not got goes out again, and a refusal leaves nothing in doubt', async () => {
  const find = vi.fn(async () => undefined)
  await expect(sendOnce(lost, find)).rejects.toThrow()
  expect(await sendOnce(async () => known({ id: 9 }), find)).toMatchObject({ data: { id: 9 } })
  // Once after the lost answer, and once before the second try sends.
  expect(find).toHaveBeenCalledTimes(2)
  const refused = new Failure({ status: 400, message: '请填写正确的邮箱' })
  await expect(sendOnce(() => Promise.reject(refused), find)).rejects.toBe(refused)
  expect(find).toHaveBeenCalledTimes(2)
})
