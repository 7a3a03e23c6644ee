/*
 * Checks that Enter sends a text only when no input method is using the key. Code 229 marks a key
 * that the input method handles, even where `key` says Enter.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { openApp } from '../../test/app'

test('the key that ends a word sends nothing, and the next one does', async () => {
  await openApp({ path: '/demo/index?show=Writing' })
  const field = page.getByRole('textbox', { name: '输入内容' })
  await field.fill('你好')
  // As Safari reports it.
  field.element().dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', keyCode: 229, bubbles: true }))
  await expect.element(field).toHaveValue('你好')
  // A plain Enter sends: the field empties and the text appears.
  await userEvent.keyboard('{Enter}')
  await expect.element(field).toHaveValue('')
  await expect.element(page.getByText('你好', { exact: true }).first()).toBeVisible()
})
