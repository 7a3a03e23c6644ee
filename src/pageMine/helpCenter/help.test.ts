/*
 * Walks through the help pages in a single visit, so each step starts where the one before left
 * the page stack: a subject, a search with and without a hit, then a call and a chat.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back } from '@/platform/pages/stack'
import { arriveAt, openApp } from '../../../test/app'

const button = (name: string | RegExp) => page.getByRole('button', { name })

test('help is found by its subject, by a word, or from a person', async () => {
  const { phone } = await openApp({ path: '/pageMine/helpCenter/center/index', user: 1 })
  // On the second slide.
  await expect.element(button('隐私安全')).toBeInTheDocument()
  await button('下单付款').click()
  await expect.element(page.getByRole('heading', { name: '下单付款' })).toBeVisible()
  await expect.element(button('订单可以取消吗')).toBeVisible()

  await button('输入您想了解的内容').click()
  const field = page.getByPlaceholder('搜索标题')
  await field.fill('发票')
  await button('能开增值税专用发票吗').click()
  await arriveAt('pagepublic/community/communityArticleInfo/index')
  back()
  await field.fill('飞机')
  await expect.element(page.getByText('很遗憾，搜不到您要的信息哦！')).toBeVisible()
  // Leaves two pages at once, back to where a person can be asked for.
  back(2)

  await button('人工客服').click()
  // The phone's answers must be set before the tap that makes it ask.
  phone.answers.back = true
  phone.answers.permission = true
  await button('拨打').click()
  await expect.poll(() => phone.shown.screens.at(-1)?.number).toMatch(/^\d+$/)
  await button('立即联系').click()
  await arriveAt('pagepublic/chat/customer_list/chat')
})
