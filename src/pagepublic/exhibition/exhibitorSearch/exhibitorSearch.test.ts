/*
 * Drives the exhibitor search in a browser against the test server, above all the case where an
 * older, slower answer could bring rows back after the field was emptied.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { answered, arriveAt, openApp } from '../../../../test/app'

test('the latest word counts, and an empty one finds nothing any more', async () => {
  const { server } = await openApp({ path: '/pagepublic/exhibition/exhibitorSearch/index?id=22600' })
  const field = page.getByPlaceholder('公司名、展位号')
  const row = (name: string) => page.getByRole('button', { name })
  await field.fill('海科')
  await expect.element(row('宁波海科塑机有限公司')).toBeVisible()

  // The answer for 德塑 takes 800 ms, and the field is emptied after 300 ms, so it arrives when
  // nobody asks for it any more.
  server.control.fail({ path: '/api/store/product/czs_lst_page', delay: 800 })
  await field.fill('德塑')
  await new Promise((resolve) => setTimeout(resolve, 300))
  await field.fill('')
  await answered()
  await expect.element(row('佛山市德塑精密机械有限公司')).not.toBeInTheDocument()
  server.control.mend()

  await field.fill('没有这家')
  await expect.element(page.getByText('很遗憾，没有您要的信息哦！')).toBeVisible()
  await field.fill('N1-A01')
  await row('宁波海科塑机有限公司').click()
  await arriveAt('pagepublic/exhibition/plan/index')
  await expect.element(page.getByRole('region', { name: '展位号：N1-A01' })).toBeVisible()
})
