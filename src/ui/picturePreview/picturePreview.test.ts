import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { systemBack, topPage } from '@/platform/pages/stack'
import { openApp } from '../../../test/app'

type Place = [x: number, y: number]

const stage = () => document.querySelector('[aria-label="图片预览"] .stage')!
const shown = () => {
  const place = Number(
    page
      .getByText(/^\d\/6$/)
      .element()
      .textContent!.split('/')[0],
  )
  const picture = page.getByRole('dialog').getByAltText(`图片${place}`).element() as HTMLElement
  return { place, scale: Number(/scale\((.*)\)/.exec(picture.style.transform)![1]) }
}

/** Moves fingers from place to place, one event a finger and step. */
function drag(fingers: [from: Place, to: Place][], steps = 5) {
  const send = (type: string, finger: number, step: number) => {
    const [from, to] = fingers[finger]!
    const at = (axis: 0 | 1) => from[axis] + ((to[axis] - from[axis]) * step) / steps
    const place = { clientX: at(0), clientY: at(1), pointerId: finger + 10, pointerType: 'touch', bubbles: true }
    stage().dispatchEvent(new PointerEvent(type, place))
  }
  fingers.forEach((_, finger) => send('pointerdown', finger, 0))
  for (let step = 1; step <= steps; step++) fingers.forEach((_, finger) => send('pointermove', finger, step))
  fingers.forEach((_, finger) => send('pointerup', finger, steps))
}
const swipe = (from: number, to: number) =>
  drag([
    [
      [from, 400],
      [to, 400],
    ],
  ])

test('one swipes through the pictures, and a zoomed one only turns at its edge', async () => {
  await openApp({ path: '/demo/index?show=Preview' })
  await page.getByRole('button', { name: '图片2' }).click()
  await expect.poll(shown).toEqual({ place: 2, scale: 1 })
  expect(topPage()!.look.locks).toBe(1)
  swipe(300, 100)
  await expect.poll(shown).toEqual({ place: 3, scale: 1 })

  // Two fingers, far more apart than the largest scale needs.
  drag([
    [
      [180, 400],
      [10, 400],
    ],
    [
      [200, 400],
      [370, 400],
    ],
  ])
  await expect.poll(shown).toEqual({ place: 3, scale: 4 })
  swipe(300, 100)
  await expect.poll(shown).toEqual({ place: 3, scale: 4 })
  for (let time = 0; time < 5; time++) swipe(350, 10)
  await expect.poll(() => shown().place).toBeGreaterThan(3)

  systemBack()
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  expect(topPage()).toMatchObject({ route: 'demo/index', look: { locks: 0 } })
})
