import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { systemBack, topPage } from '@/platform/pages/stack'
import { createServer, openApp } from '../../../test/app'

const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const shown = () =>
  [...topPage()!.frame!.querySelectorAll<HTMLElement>('[data-product]')].map(({ dataset }) => dataset.product)

/** What the server was asked for, one list after another. */
function listening(path = '/api/product/spu/lst') {
  const server = createServer()
  const asked: Record<string, string>[] = []
  const { fetch } = server
  server.fetch = (request) => {
    const { pathname, searchParams } = new URL(request.url)
    if (pathname === path) asked.push(Object.fromEntries(searchParams))
    return fetch(request)
  }
  return { server, asked }
}

test('a category, an order, a filter and a new word each change what is asked for', async () => {
  const { server, asked } = listening()
  await openApp({ path: '/pagepublic/searchcon/index?categoryId=1&level=1', server })
  await expect.poll(() => shown().length).toBeGreaterThan(3)
  await page.getByRole('tab').nth(1).click()
  await expect.poll(() => asked.at(-1)).toMatchObject({ cate_pid: '101', order: '' })

  await button('价格').click()
  await expect.poll(() => asked.at(-1)).toMatchObject({ cate_pid: '101', order: 'price_asc' })
  await button('筛选').click()
  await page.getByLabelText('最低价').fill('100')
  await page.getByLabelText('最高价').fill('50')
  await button('确定').click()
  await expect.element(page.getByText('最低价不能大于最高价')).toBeVisible()
  await page.getByLabelText('最高价').fill('')
  await button('确定').click()
  await expect.poll(() => asked.at(-1)).toMatchObject({ order: 'price_asc', price_on: '100', price_off: '' })

  await page.getByPlaceholder('搜索商品名称').fill('没有这样的商品')
  await button('搜索').click()
  await expect.element(page.getByText('请换个关键词试试吧')).toBeVisible()
  expect(asked.at(-1)).toMatchObject({ keyword: '没有这样的商品', cate_pid: '101', order: '', price_on: '' })
})

test('the goods of a coupon are searched by the button alone, and going back closes the menu first', async () => {
  const { server, asked } = listening('/api/product/spu/coupon_product')
  await openApp({ path: '/pagepublic/couponSearch/index?couponId=5', server })
  await expect.poll(() => shown().length).toBeGreaterThan(3)
  await button('综合').click()
  await expect.element(page.getByRole('option', { name: '评分' })).toBeVisible()
  systemBack()
  await expect.element(page.getByRole('option', { name: '评分' })).not.toBeInTheDocument()

  await page.getByPlaceholder('搜索商品名称').fill('母粒')
  await userEvent.keyboard('{Enter}')
  await button('搜索').click()
  await expect
    .poll(() => asked.map(({ keyword, coupon_id }) => [keyword, coupon_id]))
    .toEqual([
      ['', '5'],
      ['母粒', '5'],
    ])
})
