import { afterEach, beforeEach } from 'vitest'
import { closeOpened } from './closing'

/** The app listens for failures itself, so those that it doesn't expect have to be reported here. */
const events: (ErrorEvent | PromiseRejectionEvent)[] = []
window.addEventListener('error', (event) => events.push(event))
window.addEventListener('unhandledrejection', (event) => events.push(event))

/** The user has been told of a refused request; the app may have been closed by the time that it is reported. */
const isRefused = (event: Event) =>
  event instanceof PromiseRejectionEvent && (event.reason as object | undefined)?.constructor.name === 'Failure'

/** Before a test replaces the clock. */
const nextFrame = window.requestAnimationFrame.bind(window)

beforeEach(() => void events.splice(0))
afterEach(async () => {
  closeOpened()
  // The app's own listeners come later, and mark what they have dealt with.
  const event = events.find((event) => !event.defaultPrevented && !isRefused(event))
  // What has been closed may still be told that it was scrolled: that must not reach the next test.
  await new Promise((resolve) => nextFrame(resolve))
  if (event) throw 'reason' in event ? event.reason : (event.error ?? event.message)
})
