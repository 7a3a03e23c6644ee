/*
 * Counts how often `fetchLater` asks for code that keeps failing, then lets it succeed.
 */
import { expect, test, vi } from 'vitest'
import { fetchLater } from './code'
import { nextTask } from './task'

test('code that is missing is asked for at each tap, and hardly ever without one', async () => {
  const load = vi.fn<() => Promise<string>>(() => Promise.reject(new TypeError('Failed to fetch')))
  const code = fetchLater(load)
  const tap = () => {
    document.dispatchEvent(new Event('pointerdown'))
    return nextTask()
  }
  await nextTask()
  for (let taps = 0; taps < 30; taps++) await tap()
  // Unprompted retries would show up here as extra calls; by now the pause has doubled from 500 to
  // 60,000 ms.
  await new Promise((resolve) => setTimeout(resolve, 300))
  expect(load).toHaveBeenCalledTimes(31)
  load.mockResolvedValue('code')
  await tap()
  await expect(code).resolves.toBe('code')
})
