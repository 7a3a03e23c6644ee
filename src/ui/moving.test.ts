/*
 * Drives the app in a browser, mostly through its demo pages, and checks scrolling, focus and
 * drawn rows by measuring elements on the screen. Each test opens the app itself and then reaches
 * into the page on top, so the opening call has to come first. Scrolling and fetching go on after
 * a click returns, which is why most positions and counts are polled until they hold.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { openApp } from '../../test/app'

const show = (demo: string) => openApp({ path: `/demo/index?show=${demo}` })
const frame = () => topPage()!.frame!

test('a tab belongs to its section, also when what lies between grows on the way', async () => {
  await show('Sections')
  await page.getByRole('tab', { name: '交通与住宿' }).click()
  const section = frame().querySelector<HTMLElement>('[data-section=交通与住宿]')!
  // The padding comes after the click, so a target worked out only at the click would miss the
  // section by 500 px.
  frame().querySelector<HTMLElement>('[data-section=日程指南]')!.style.paddingTop = '500px'
  const tabs = frame().querySelector('[role=tablist]')!
  // A precision of -1 allows a difference of less than 5 px either way.
  await expect.poll(() => section.getBoundingClientRect().top - tabs.getBoundingClientRect().bottom).toBeCloseTo(0, -1)
  const chosen = page.getByRole('tab', { selected: true })
  await expect.element(chosen).toHaveTextContent('交通与住宿')

  const { scroller } = topPage()!
  scroller!.dispatchEvent(new Event('touchstart'))
  scroller!.scrollTo({ top: 0 })
  await expect.element(chosen).toHaveTextContent('会议概览')
  scroller!.scrollTo({ top: scroller!.scrollHeight })
  await expect.element(chosen).toHaveTextContent('历届回顾')
})

test('a carousel goes round in both directions, and a missing picture has its placeholder', async () => {
  await show('Moving')
  await expect.poll(() => frame().querySelectorAll('img[src^="data:"]').length).toBe(1)
  const place = page.getByRole('heading', { name: '/ 3' })
  await expect.element(place).toHaveTextContent('1 / 3')
  const track = frame().querySelectorAll<HTMLElement>('.carousel ul')[1]!
  // The distance between two left edges includes any gap between the slides, which the width of
  // one would leave out.
  const step = (track.children[1] as HTMLElement).offsetLeft - (track.children[0] as HTMLElement).offsetLeft
  // From 1 the steps lead to 3, 2, 3, 1 and 2, so the seam between last and first is crossed once
  // each way.
  for (const [way, shown] of [
    [-1, '3 / 3'],
    [-1, '2 / 3'],
    [1, '3 / 3'],
    [1, '1 / 3'],
    [1, '2 / 3'],
  ] as const) {
    track.scrollBy({ left: way * step, behavior: 'instant' })
    await expect.element(place).toHaveTextContent(shown)
    // It has come to rest, away from the ends.
    await expect
      .poll(() => track.scrollLeft > step && track.scrollLeft < track.scrollWidth - 2 * step, { interval: 200 })
      .toBe(true)
  }
})

test('thousands of rows are drawn where the user is, and a letter leads to its own', async () => {
  await show('Letters')
  await page.getByRole('navigation').getByRole('button', { name: 'T' }).click()
  const list = frame().querySelector('.letter-list')!
  const first = page.getByText('T 先生 1', { exact: true })
  await expect.element(first).toBeVisible()
  const { top } = list.getBoundingClientRect()
  await expect.poll(() => first.element().getBoundingClientRect().top - top).toBeLessThan(60)
  // Only a part of the rows may be in the document, however many the list holds.
  expect(list.querySelectorAll('.person').length).toBeLessThan(300)
  await expect.element(page.getByRole('button', { name: 'T', exact: true })).toHaveAttribute('aria-current')
})

test('a writing box stays above the keyboard and keeps it for the next line', async () => {
  await show('Writing')
  const { visualViewport: seen } = window
  // An own property hides the getter that the viewport inherits. It must be configurable, or it
  // could not be deleted below to bring the real height back.
  Object.defineProperty(seen, 'height', { configurable: true, value: 500 })
  seen!.dispatchEvent(new Event('resize'))
  await page.getByRole('button', { name: '回复' }).click()
  const field = page.getByPlaceholder('快来说点什么吧')
  await expect.element(field).toHaveFocus()
  expect(field.element().getBoundingClientRect().bottom).toBeLessThan(500)
  Reflect.deleteProperty(seen!, 'height')
  seen!.dispatchEvent(new Event('resize'))
  await userEvent.keyboard('{Escape}')
  frame().querySelector<HTMLElement>('.over')!.click()
  field.element().dispatchEvent(new Event('blur'))
  await expect.element(field).not.toBeInTheDocument()

  const box = page.getByPlaceholder('输入内容')
  await box.fill('  还有现货吗  ')
  await page.getByRole('button', { name: '发送' }).click()
  await expect.element(page.getByText('还有现货吗', { exact: true })).toBeVisible()
  await expect.element(box).toHaveValue('')
  await expect.element(box).toHaveFocus()
  // Keys go to whatever has the focus, so this second line is typed without touching the box
  // again.
  await userEvent.keyboard('第二句{Enter}')
  await expect.element(page.getByText('第二句', { exact: true })).toBeVisible()
})

test('a field comes into sight above the bar at the foot of its page', async () => {
  await openApp({ path: '/pageMine/newinvoice/newinvoice', user: 1 })
  const field = page.getByPlaceholder('您的联系邮箱')
  await expect.element(field).toBeInTheDocument()
  frame().style.height = '330px'
  // "nearest" scrolls no further than it must, so a field from below stops at the lower edge,
  // where the bar would cover it if no room were kept.
  field.element().scrollIntoView({ block: 'nearest' })
  const { bottom } = field.element().getBoundingClientRect()
  expect(bottom).toBeLessThan(page.getByRole('button', { name: '保存' }).element().getBoundingClientRect().top)
})

test('lists side by side are fetched when one turns to them, and keep their place', async () => {
  await show('Tabbed')
  // Looked up anew at each call, because another panel loses `inert` when the tab changes.
  const front = () => frame().querySelector<HTMLElement>('[role=tabpanel]:not([inert]) > div')!
  await expect.poll(() => front().querySelectorAll('article').length).toBeGreaterThan(5)
  front().scrollTo({ top: 44 })
  await page.getByRole('tab', { name: '没有这样的企业' }).click()
  await expect.element(page.getByText('很遗憾，搜不到您要的信息哦！')).toBeVisible()
  await page.getByRole('tab', { name: '全部' }).click()
  await expect.poll(() => front().scrollTop).toBe(44)
})
