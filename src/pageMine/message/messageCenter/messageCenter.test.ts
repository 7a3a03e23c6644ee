/*
 * Opens the message page in the app against a test server and checks what its rows show. One test
 * follows the unread marks on the rows and the store's own count, which have to move together; the
 * other opens a feedback entry with its pictures and reply.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { useStore } from '@/store/app'
import { arriveAt, openApp } from '../../../../test/app'

const PATH = '/pageMine/message/messageCenter/index'
const unread = () => page.getByText('未读').elements().length

test('a notice counts as read once the server has taken that in', async () => {
  const { server } = await openApp({ user: 1, path: PATH })
  const store = useStore()
  await expect.poll(unread).toBeGreaterThan(2)
  // Rows are drawn a few at a time.
  await expect.poll(() => store.msgCount - unread()).toBe(0)
  // Taken only once the rows drawn and the store's count agree; earlier, rows still to come would
  // shift it.
  const before = unread()

  // The refused request must leave the notice unread. The same click then succeeds and lowers both
  // counts by one.
  server.control.fail({ path: '/api/qiugou/read_msg', status: 400, message: '请稍后再试' })
  await page.getByText('系统维护通知').click()
  await expect.element(page.getByText('请稍后再试')).toBeVisible()
  expect(unread()).toBe(before)
  server.control.mend()
  await page.getByText('系统维护通知').click()
  await expect.poll(() => [unread(), store.msgCount]).toEqual([before - 1, before - 1])

  await page.getByRole('button', { name: '一键已读' }).click()
  await expect.poll(() => [unread(), store.msgCount]).toEqual([0, 0])
  await page.getByText('订单已发货').first().click()
  await arriveAt('pagePro/orderdetail/index')
})

test('the own feedback shows with its pictures and the answer', async () => {
  await openApp({ user: 1, path: `${PATH}?index=1` })
  await expect.element(page.getByText('系统回复：')).toBeVisible()
  await page.getByRole('button', { name: '图片2' }).click()
  await expect.element(page.getByRole('dialog').getByText('2/2')).toBeVisible()
})
