/*
 * Runs the same case fourteen times: from the order list it taps 更多, then 开具发票, and expects the
 * invoice page. Meanwhile it notes taps and scrolls of the panes with their time in milliseconds,
 * and prints these notes only when the page is not reached.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { openApp } from '../../../test/app'
const button = (name: string) => page.getByRole('button', { name, exact: true })
test.for(Array.from({ length: 14 }, (_, i) => i))('try %s', async () => {
  const log: string[] = []
  const t = Date.now()
  const listen = (e: Event) => { const el = e.target as HTMLElement; if (el.classList?.contains('panes')) log.push(`${Date.now() - t}: scroll ${el.scrollLeft} w${el.clientWidth} menu=${!!document.querySelector('.entry')} notice=${document.querySelector('.notice')?.textContent} tr=${getComputedStyle(el.closest('section.page')!).transform}`) }
  // A scroll event of an element doesn't bubble, so the document hears it only in the capture
  // phase.
  document.addEventListener('scroll', listen, true)
  for (const k of ['pointerdown', 'click']) document.addEventListener(k, (e) => log.push(`${Date.now() - t}: ${k} ${(e.target as HTMLElement).className} ${(e.target as HTMLElement).textContent?.slice(0, 10)}`), true)
  await openApp({ path: '/pagePro/order/index?type=1', user: 1 })
  log.push(`${Date.now() - t}: opened`)
  await button('更多').click()
  log.push(`${Date.now() - t}: tapped`)
  // A failed click is noted, not thrown, so that the check below still prints the log.
  await button('开具发票').click({ timeout: 3000 }).catch(() => log.push('no click'))
  log.push(`${Date.now() - t}: tapped 2`)
  try { await expect.poll(() => topPage()?.route, { timeout: 3000 }).toBe('pagePro/chooseinvoice/index') } catch (e) {
    console.log('FAILED\n' + log.join('\n'))
    throw e
  } finally { document.removeEventListener('scroll', listen, true) }
})
