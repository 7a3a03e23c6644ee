import { beforeEach, expect, onTestFinished, test } from 'vitest'
import { cdp } from 'vitest/browser'
import { startRun } from '../run'
import { guardTaps, restBeforeTaps } from './taps'

let taps: string[] = []

beforeEach(() => {
  startRun()
  taps = []
  onTestFinished(guardTaps())
})

/** A button of 100 px that fills its place, and what a tap on it does besides being counted. */
function put(name: string, left = 0, tapped = () => {}) {
  const button = document.createElement('button')
  button.style.cssText = `position: fixed; top: 0; left: ${left}px; width: 100px; height: 100px`
  button.onclick = () => {
    taps.push(name)
    tapped()
  }
  document.body.append(button)
  onTestFinished(() => button.remove())
  return button
}

/** Touches the screen as a finger does, in px of the page. */
async function touch(x: number) {
  const { left, top } = window.frameElement!.getBoundingClientRect()
  const touchPoints = [{ x: left + x, y: top + 50 }]
  await cdp().send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints })
  await cdp().send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

test('a tap does not hit what opens under the finger', async () => {
  put('booth').onpointerup = () => put('buy')
  await touch(50)
  expect(taps).toEqual([])
})

test('the echo of a tap does nothing to what has come in its place', async () => {
  restBeforeTaps(60_000)
  const first = put('first', 0, () => {
    first.remove()
    put('next')
  })
  put('more', 100)
  await touch(50)
  await touch(50)
  // Nor when it comes a third time; one beside it is meant.
  await touch(50)
  await touch(150)
  await touch(150)
  expect(taps).toEqual(['first', 'more', 'more'])
  restBeforeTaps(0)
  await touch(50)
  expect(taps.at(-1)).toBe('next')
})

test('nor to what has come close to it', async () => {
  restBeforeTaps(60_000)
  const seal = put('open', 0, () => {
    seal.remove()
    put('share', 70)
  })
  await touch(50)
  await touch(75)
  expect(taps).toEqual(['open'])
})
