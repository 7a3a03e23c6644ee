/*
 * Runs the writing and the listing of reviews in a browser against a test server. The tests send
 * reviews through the form, then compare what the page shows with the orders and reviews in the
 * server's world. One test takes over the upload of pictures to decide when and how it ends.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { useTransport } from '@/platform/network'
import { back, open, pageStack } from '@/platform/pages/stack'
import { arriveAt, createServer, openApp } from '../../../test/app'

const ORDERS = 'pagePro/order/index'

const button = (name: string) => page.getByRole('button', { name, exact: true })

test('every product of an order gets its own review', async () => {
  const server = createServer()
  const { world } = server.control
  // Status 2 is an order that can still be reviewed; the review moves it to 3. A second product is
  // required because the two get different marks.
  const order = world.orders.find(({ uid, status, orderProduct }) => uid === 1 && status === 2 && orderProduct[1])!
  await openApp({ path: `/pagePro/evaluate/index?id=${order.order_id}`, user: 1, server })
  const sent = vi.spyOn(server, 'fetch')

  const second = page.getByRole('region').nth(1)
  // One low mark brings the second product's review down to 4分, while the first, left untouched,
  // keeps 5分.
  await second.getByRole('radiogroup', { name: '物流服务' }).getByRole('radio', { name: '2分' }).click()
  await second.getByPlaceholder('请您对商品如实评价').fill('开关灵敏，就是路上走了五天。')
  await button('立即评价').click()
  await expect.element(page.getByText('评价成功')).toBeVisible()
  // Nothing goes out again while the page says so.
  document.querySelector('form')!.requestSubmit()
  await arriveAt('pages/index/index')
  expect(sent.mock.calls.filter(([{ url }]) => url.endsWith('replyPiliang'))).toHaveLength(1)
  expect(order.status).toBe(3)

  await open('/pagePro/evaluateList/index', { productId: order.orderProduct[1]!.product_id })
  const review = page.getByRole('article').first()
  await expect.element(review).toHaveTextContent('就是路上走了五天')
  await expect.element(review.getByRole('img', { name: '4分' })).toBeVisible()
  await open('/pagePro/evaluateList/index', { productId: order.orderProduct[0]!.product_id })
  await expect.element(page.getByRole('article').first().getByRole('img', { name: '5分' })).toBeVisible()
})

test('a review waits for its pictures, and stays when one gets lost', async () => {
  const server = createServer()
  const { world } = server.control
  const { order_id } = world.orders.find(({ uid, status }) => uid === 1 && status === 2)!
  const { phone } = await openApp({ path: `/pagePro/evaluate/index?id=${order_id}`, user: 1, server })
  phone.answers.permission = true
  phone.answers.files = [new File(['picture'], 'part.png', { type: 'image/png' })]
  // Replaced when an upload begins; calling it then ends that upload with the given status.
  let answer = (_statusCode: number) => {}
  const upload = () =>
    new Promise<{ statusCode: number; data: string }>((resolve) => {
      answer = (statusCode) => resolve({ statusCode, data: '' })
    })
  // Requests still go to the same server; just the uploads are taken over.
  useTransport({ request: server.fetch, upload })
  const earlier = new Set(world.reviews)
  const sent = () => world.reviews.filter((review) => !earlier.has(review))

  // Waiting for the uploading picture makes sure that `answer` belongs to this upload. It is
  // answered after the tap on 立即评价, so the review has to wait for it.
  async function sendWithPicture(statusCode: number) {
    await button('添加照片').first().click()
    await expect.element(button('上传中的图片')).toBeVisible()
    await button('立即评价').click()
    answer(statusCode)
  }
  await sendWithPicture(502)
  await expect.element(page.getByText('当前网络不佳~ 请重新上传')).toBeVisible()
  expect(sent()).toEqual([])
  await sendWithPicture(200)
  await expect.element(page.getByText('评价成功')).toBeVisible()
  // One picture, not two: the one lost with 502 isn't sent along on the second attempt.
  expect(sent().flatMap(({ pics }) => pics)).toEqual([expect.stringMatching(/\.png$/)])
})

test('the orders below are told when the user leaves early, and stay open', async () => {
  await openApp({ path: `/${ORDERS}?type=2`, user: 1 })
  // Index 1 is the order list, above the start page. Panels of tabs that aren't shown are inert
  // and would spoil the count.
  const cards = () => pageStack()[1]!.frame!.querySelectorAll('[role=tabpanel]:not([inert]) section').length
  await expect.poll(cards).toBe(6)
  await button('立即评价').first().click()
  await arriveAt('pagePro/evaluate/index')
  await button('立即评价').click()
  await expect.element(page.getByText('评价成功')).toBeVisible()
  // Leaves before the page does so by itself. The list must still drop to 5 orders, and a late
  // automatic step back must not close it.
  back()
  await expect.poll(cards).toBe(5)
  await expect.element(page.getByText('评价成功')).not.toBeInTheDocument()
  expect(pageStack().at(-1)!.route).toBe(ORDERS)
})

test('each kind of reviews is fetched on to its end', async () => {
  const server = createServer()
  const { products, reviews } = server.control.world
  const reviewsOf = (id: number) => reviews.filter(({ product_id }) => product_id === id)
  // Enough reviews that scrolling has to fetch more, with at least one bad one for the 差评 tab.
  const { product_id: productId } = products.find(({ product_id }) => {
    const own = reviewsOf(product_id)
    return own.length > 10 && own.length < 20 && own.some(({ rate }) => rate < 3)
  })!
  await openApp({ path: `/pagePro/evaluateList/index?productId=${productId}`, server })
  await page.getByRole('tab', { name: '差评' }).click()
  await expect.element(page.getByText('数据加载完了')).toBeVisible()
  await page.getByRole('tab', { name: '全部' }).click()
  const shown = () => [...document.querySelectorAll('[role=tabpanel]:not([inert]) article')]
  await expect
    .poll(() => {
      // Each poll scrolls to the last review so far, which prompts the next fetch until the count
      // is complete.
      shown().at(-1)?.scrollIntoView()
      return shown().length
    })
    .toBe(reviewsOf(productId).length)
})
