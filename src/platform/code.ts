import { lineBack } from './network'

const nextTap = () =>
  new Promise<void>((resolve) => document.addEventListener('pointerdown', () => resolve(), { once: true }))

/** In ms: how soon it is asked for once more, and how seldom at last. */
const SOON = 500
const SELDOM = 60_000

/**
 * Code that the first screen can do without. Where it can't be had, it is asked for again once the line is back, and at
 * each tap.
 */
export async function fetchLater<Code>(load: () => Promise<Code>): Promise<Code> {
  for (let pause = SOON; ; pause = Math.min(pause * 2, SELDOM)) {
    try {
      return await load()
    } catch {
      const passed = new Promise((resolve) => setTimeout(resolve, pause))
      await Promise.race([passed.then(lineBack), nextTap()])
    }
  }
}
