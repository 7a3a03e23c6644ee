import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back, open, pageStack } from '@/platform/pages/stack'
import { arriveAt, openApp, restartApp } from './app'

const routes = () => pageStack().map(({ route }) => route)
const button = (name: string) => page.getByRole('button', { name, exact: true })

test('a restart brings back all pages with the way back, and what was typed and chosen', async () => {
  const app = await openApp({ user: 1 })
  await open('/pagePro/order/index')
  await open('/pages/brand/submit')
  await page.getByPlaceholder('请填写品牌中文或英文名称').fill('海天')
  await button('所在行业分类').click()
  await arriveAt('pages/category/index')
  const before = routes()
  await restartApp(app)
  expect(routes()).toEqual(before)

  await button('注塑机').click()
  await button('保存').click()
  await arriveAt('pages/brand/submit')
  await expect.element(page.getByPlaceholder('请填写品牌中文或英文名称')).toHaveValue('海天')
  await expect.element(button('所在行业分类')).toHaveTextContent('注塑机')
  back()
  await expect.element(button('立即付款').first()).toBeVisible()
})

test('a message that was typed is still there', async () => {
  const path = '/pagepublic/chat/customer_list/chat?mer_id=201'
  const app = await openApp({ user: 1, path })
  const field = page.getByRole('textbox', { name: '输入内容' })
  await field.fill('交期多久')
  await restartApp(app)
  await expect.element(field).toHaveValue('交期多久')
})
