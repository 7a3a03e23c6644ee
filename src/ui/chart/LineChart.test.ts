/*
 * Touches the chart on the demo page and reads the label that appears, then touches elsewhere to
 * make it go.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../../test/app'

test('the chart begins at the last figure, and tells what is touched', async () => {
  await openApp({ path: '/demo/index?show=Chart' })
  await page.getByRole('button', { name: '本月' }).click()
  const chart = page.getByRole('img', { name: /^营业额：01-01 4000元/ })
  await expect.element(chart).toBeInTheDocument()
  const room = chart.element() as HTMLElement
  const view = room.parentElement!.getBoundingClientRect()
  // Aimed at the visible part, not at the drawing, which may be wider. Near its right edge lies
  // the last figure only if the chart has begun there.
  room.dispatchEvent(new MouseEvent('click', { clientX: view.right - 10, bubbles: true }))
  await expect.element(chart.getByText('营业额')).toHaveTextContent('01-19 营业额 11542元')
  await page.getByText('单位（元）').click()
  await expect.element(chart.getByText('营业额')).not.toBeInTheDocument()
})
