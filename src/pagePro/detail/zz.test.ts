/*
 * Repeats a double-tapped purchase followed by a group buy page six times, to catch a button that
 * can't be clicked after the app is opened anew.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { pageStack, topPage } from '@/platform/pages/stack'
import { openApp } from '../../../test/app'
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
test.for([1, 2, 3, 4, 5, 6])('x %s', async () => {
  const { server } = await openApp({ path: '/pagePro/detail/index?id=20701&type=0&product_id=20701', user: 3 })
  server.control.fail({ path: '/api/v2/order', silent: true })
  await button('立即购买').click()
  await button('100KG').click()
  await button('确定').dblClick()
  await expect.poll(() => topPage()?.route).toBe('pagePro/write/index')
  await openApp({ path: '/pagePro/detail/index?id=22232&type=4&product_id=22232' })
  try {
    await button('立即开团').click({ timeout: 8000 })
  } catch {
    // On failure the error tells the routes on the stack, then for each such button its page's
    // class and style, its visibility and height, and last how many app roots exist.
    const found = [...document.querySelectorAll('button')].filter((one) => one.textContent === '立即开团')
    throw new Error('STACK ' + pageStack().map(({ route }) => route).join() + ' ' + found.map((b) => b.closest('.page')?.className + getComputedStyle(b).visibility + b.getBoundingClientRect().height + ' ' + b.closest('.page')?.getAttribute('style')).join(';') + document.querySelectorAll('#app').length)
  }
})
