import { onTestFinished, vi } from 'vitest'

/** Sets the clock ahead by a second. Taps that follow each other sooner count as one. */
export function passSecond() {
  const start = Date.now() + 1000 - performance.now()
  const clock = vi.spyOn(Date, 'now').mockImplementation(() => Math.round(start + performance.now()))
  onTestFinished(() => clock.mockRestore())
}
