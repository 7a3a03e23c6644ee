/*
 * Runs the app in a browser and follows the focused element from a settings page to the next one
 * and back, then into a dialog and out again.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../../test/app'
import { dismissMessage, showDialog } from '../messages'
import { back } from './stack'

/**
 * The label goes before the text, as a sheet or dialog may take the focus itself.
 */
const focused = () => document.activeElement!.ariaLabel || document.activeElement!.textContent!.trim()

test('the focus comes along to a page and a dialog, and back to the control that led there', async () => {
  await openApp({ path: '/pageMine/setting/aboutUs/index' })
  await expect.poll(focused).toBe('关于我们')

  const row = page.getByRole('button', { name: '版本升级' })
  await row.click()
  // Polled, because the focus moves only after the 300 ms of `ARRIVAL`.
  await expect.poll(() => document.activeElement!.localName).toBe('h1')
  back()
  await expect.poll(focused).toBe('版本升级')

  void showDialog({ title: '提示', content: '确认退出？' })
  await expect.poll(focused).toBe('提示')
  expect(row.element().closest('[inert]')).not.toBeNull()
  dismissMessage()
  await expect.poll(focused).toBe('版本升级')
  expect(row.element().closest('[inert]')).toBeNull()
})
