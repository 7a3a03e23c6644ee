/*
 * Mounts the icon by itself while the first request for its picture fails, and expects a later
 * request to succeed.
 */
import { expect, onTestFinished, test } from 'vitest'
import { createApp } from 'vue'
import GlyphIcon from './GlyphIcon.vue'

test('a drawing that could not be had for a moment comes once the line is back', async () => {
  const picture = '/pictures/avatar/772.svg'
  await fetch('/sample/control/fail', { method: 'POST', body: JSON.stringify({ path: picture, http: 503, times: 1 }) })
  const app = createApp(GlyphIcon, { picture })
  app.mount(document.body.appendChild(document.createElement('div')))
  onTestFinished(() => app.unmount())
  // The browser lists the requests in the order in which they began, so the last entry tells how
  // the newest attempt ended.
  const answers = () => performance.getEntriesByType('resource').filter(({ name }) => name.endsWith(picture))
  await expect.poll(() => (answers().at(-1) as PerformanceResourceTiming | undefined)?.responseStatus).toBe(200)
})
