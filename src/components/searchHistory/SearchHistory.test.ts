/*
 * Runs the search history on the demo page, once through what is stored and once through what the
 * layout hides.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { readStored } from '@/platform/storage'
import { openApp } from '../../../test/app'

const KEY = 'historyKeyWord'
const field = () => page.getByRole('searchbox').last()
const search = (word: string) =>
  field()
    .fill(word)
    .then(() => userEvent.keyboard('{Enter}'))

test('keeps each word once, the newest first, until the user clears them', async () => {
  // The stored value is no list, and the history has to start empty instead of failing on it.
  await openApp({ path: '/demo/index?show=Bars', stored: { [KEY]: 'unreadable' } })
  // The padded word is trimmed, its repetition moves it to the front instead of adding a second
  // entry, and the blank search leaves no trace.
  for (const word of [' 注塑机 ', '挤出机', '注塑机', '  ']) await search(word)
  expect(readStored(KEY)).toEqual(['挤出机', '注塑机'])

  await page.getByRole('button', { name: '清除历史搜索' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect.element(page.getByText('历史搜索')).not.toBeInTheDocument()
  expect(readStored(KEY)).toEqual([])
})

test('a fourth row folds the words until the user wants them all', async () => {
  // Sixty letters without a break are meant to give each word a row of its own, so three words
  // fill three rows.
  const words = ['a', 'b', 'c'].map((letter) => letter.repeat(60))
  await openApp({ path: '/demo/index?show=Bars', stored: { [KEY]: words } })
  const unfold = page.getByRole('button', { name: '展开' })
  await expect.element(page.getByRole('button', { name: words[2] })).toBeVisible()
  await expect.element(unfold).not.toBeInTheDocument()

  await search('第四行')
  // Height of the content that the box cuts off: above 0 while folded, 0 once unfolded. The box is
  // found two levels above the button, so this depends on the markup.
  const hidden = () => {
    const box = page.getByRole('button', { name: words[2] }).element().parentElement!.parentElement!
    return box.scrollHeight - box.clientHeight
  }
  await expect.poll(hidden).toBeGreaterThan(0)
  await unfold.click()
  await expect.element(unfold).not.toBeInTheDocument()
  await expect.poll(hidden).toBe(0)
})
