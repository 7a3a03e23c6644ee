/*
 * Drives the product page in a browser through its visible controls, against a test server whose
 * world the tests read and change. `openApp` opens the page by the path that `pathTo` builds; a
 * test then taps, and looks at the page, at the route on top of the stack, or at the cart of the
 * person it signed in as. Where an offer's time matters, its times are set in the world before the
 * app opens, since the page reads them when it loads.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { back, open, pageStack, topPage } from '@/platform/pages/stack'
import { startSession } from '@/store/session'
import { answered, createServer, openApp } from '../../../test/app'

// The three tests with fake timers never restore them themselves; without this, the tests after
// them would inherit a faked clock.
afterEach(() => void vi.useRealTimers())

/**
 * The type is the way in which the product is asked for: 0 by itself, 1 as a flash sale, 4 as a
 * group buy.
 */
const pathTo = (id: number, type = 0) => `/pagePro/detail/index?id=${id}&type=${type}&product_id=${id}`
const DRYER = 20701
const DISCOUNTED = 20703
const FLASH_SALE = 20602
const GROUP_BUY = 22232

/**
 * `exact` matters for strings, which would otherwise also match longer names. A RegExp ignores it
 * and has to bring its own anchors.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
/**
 * Locators look the element up anew at each use, so they can be made before any page is open.
 */
const picker = page.getByRole('dialog', { name: '请您选择商品规格' })
const over = page.getByRole('alertdialog').getByText('活动已结束')
const route = () => topPage()?.route
/**
 * The clock still runs along with real time, so timers of the app fire while a test awaits
 * something; `advanceTimersByTime` then adds a jump.
 */
const fakeTime = () => vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], shouldAdvanceTime: true })

/** The order's own page gets no answers, so nothing of it outlives the test. */
const endAtOrder = (server: ReturnType<typeof createServer>) =>
  server.control.fail({ path: '/api/v2/order', silent: true })

// The quantity is typed as 3 and lowered once, so the cart line holds 2. The cart button shows 1
// all the same, as it counts lines and not pieces. `is_new: 0` marks a line that was put into the
// cart, against 1 for an immediate purchase.
test('a buyer chooses a variant and puts it into the cart', async () => {
  const { server } = await openApp({ path: pathTo(DRYER), user: 3 })
  const { cart } = server.control.world.people.get(3)!
  await button('加入购物车').click()
  await button('确定').click()
  await expect.element(page.getByText('请您选择商品的规格属性')).toBeVisible()

  await button('100KG').click()
  // The one option that is left with it.
  await expect.element(button('带磁力架')).toHaveAttribute('aria-pressed', 'true')
  await expect.element(picker).toHaveTextContent('¥3260.00/台')
  await button('购买数量').click()
  await page.getByRole('textbox', { name: '购买数量' }).fill('3')
  await button('保存').click()
  await button('减少').click()
  await button('确定').click()
  await expect.element(page.getByText('成功加入购物车')).toBeVisible()
  await expect.element(button(/^购物车 ?1$/)).toBeVisible()
  expect(cart).toMatchObject([{ product_attr_unique: '20701-7', cart_num: 2, is_new: 0 }])
})

// Closing brings back the state before any tap: 100KG is no longer pressed, and the price falls
// from 3260.00 to 2280.00. An immediate purchase goes through a cart line too, whose `cart_id` the
// order page gets, so a second tap that slipped through would show as a second line.
test('the close mark forgets the choice, and two taps buy once', async () => {
  const { server } = await openApp({ path: pathTo(DRYER), user: 3 })
  const { cart } = server.control.world.people.get(3)!
  endAtOrder(server)
  await button('立即购买').click()
  await button('100KG').click()
  await expect.element(picker).toHaveTextContent('¥3260.00/台')
  await button('关闭').click()
  await button('立即购买').click()
  await expect.element(button('100KG')).toHaveAttribute('aria-pressed', 'false')
  await expect.element(picker).toHaveTextContent('¥2280.00/台')

  await button('100KG').click()
  await button('确定').dblClick()
  await expect.poll(route).toBe('pagePro/write/index')
  expect(cart).toMatchObject([{ cart_num: 1, is_new: 1 }])
  expect(topPage()!.query).toEqual({ cart_id: String(cart[0]!.cart_id), type: '0' })
})

test('who has gone on before the purchase is ready is not led to the order', async () => {
  const { server } = await openApp({ path: pathTo(DRYER), user: 3 })
  const { cart } = server.control.world.people.get(3)!
  await button('立即购买').click()
  await button('100KG').click()
  // The server carries the request out but holds its answer, so the line is in the cart while the
  // page still waits.
  server.control.fail({ path: '/api/user/cart/create', held: true })
  await button('确定').click()
  await expect.poll(() => cart).toHaveLength(1)
  back()
  server.control.mend()
  await answered()
  // This has to come after `answered()`: before the answer arrives, the route would be right even
  // if the page were about to open the order.
  expect(route()).toBe('pages/index/index')
})

test('a team sees what it will pay, with a variant and without', async () => {
  await openApp({ path: pathTo(GROUP_BUY, 4), user: 1 })
  await button('立即开团').click()
  await expect.element(picker).toHaveTextContent('¥69.00/箱')
  await button('绿色').click()
  await expect.element(picker).toHaveTextContent('¥71.00/箱')
})

// Person 2 pays 3074.00 for the variant that costs person 3 3260.00, so the price shows that the
// product was priced again after the sign-in, while 100KG was kept from before it.
test('who has to sign in first finds the choice again, at the own price', async () => {
  const { server } = await openApp({ path: pathTo(DRYER) })
  endAtOrder(server)
  await button('立即购买').click()
  await button('100KG').click()
  await button('确定').click()
  await expect.poll(route).toBe('pages/login/login')
  const { token, user } = server.control.world.signIn(2)
  startSession(token, user)
  back()
  await expect.element(picker).toHaveTextContent('¥3074.00/台')
  await button('确定').click()
  await expect.poll(route).toBe('pagePro/write/index')
})

test('a discount that is over leaves a product, any other offer nothing', async () => {
  const server = createServer()
  // Offer times are in seconds, so this ends each offer a minute ago.
  for (const { product_prefer } of server.control.world.products) {
    if (product_prefer) product_prefer.end_time = Date.now() / 1000 - 60
  }
  // `ordinarySale` turns an ended discount into a plain product with `end` 0, so nothing closes
  // the page. The flash sale below keeps its `end`, and `load` leaves because of it.
  await openApp({ path: pathTo(DISCOUNTED), server })
  await expect.element(page.getByText('售价¥1350.00/台')).toBeVisible()
  await expect.element(over).not.toBeInTheDocument()

  await openApp({ path: pathTo(FLASH_SALE, 1), server })
  await expect.element(over).toBeVisible()
  await button('确定').click()
  await expect.poll(route).toBe('pages/index/index')
})

test('a flash sale sells nothing before it begins, and opens while somebody waits', async () => {
  fakeTime()
  const server = createServer()
  const { product_prefer } = server.control.world.products.find(({ product_id }) => product_id === FLASH_SALE)!
  // Begins 60 seconds ahead, so the jump of 60,000 ms below reaches the beginning, and `opens` has
  // to become undefined without a reload by the user.
  product_prefer!.start_time = Date.now() / 1000 + 60
  await openApp({ path: pathTo(FLASH_SALE, 1), server })
  await expect.element(button(/ 开抢$/)).toBeDisabled()
  vi.advanceTimersByTime(60_000)
  await expect.element(button('立即秒杀')).toBeEnabled()
})

// Unlike a discount that was over before the page opened, one that ends in view closes the page.
// `askEnd` reads the sale again, and the ended discount comes back with `end` 0, which counts
// there as over.
test('an offer that ends while somebody looks says so and leaves', async () => {
  fakeTime()
  const server = createServer()
  const { product_prefer } = server.control.world.products.find(({ product_id }) => product_id === DISCOUNTED)!
  product_prefer!.end_time = Date.now() / 1000 + 10
  await openApp({ path: pathTo(DISCOUNTED), server })
  await expect.element(page.getByText('限时特惠')).toBeVisible()
  vi.advanceTimersByTime(10_000)
  await expect.element(over).toBeVisible()
  await button('确定').click()
  await expect.poll(route).toBe('pages/index/index')
})

// With type 0 `isOffer` is false, so `read` starts no timer to leave and the page stays with its
// message and a way back.
test('a product that is gone says so, and sells nothing', async () => {
  await openApp({ path: pathTo(1) })
  await expect.element(button('返回上一页')).toBeVisible()
  expect(topPage()!.frame!.textContent).toContain('商品不存在或已下架')
  await expect.element(button('立即购买')).not.toBeInTheDocument()
})

test('a group buy that does not exist closes its own page only', async () => {
  // Time stands still but for what the test lets pass.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  await openApp({ path: pathTo(1, 4) })
  await expect.element(page.getByText('商品不存在或已下架').first()).toBeVisible()
  await open('/pages/version/index')
  // Longer than the 1500 ms that the message of a missing offer may be read.
  vi.advanceTimersByTime(2000)
  // The start page, the product and the page opened over it. Had the timer closed whatever lay on
  // top, two would be left.
  expect(pageStack()).toHaveLength(3)
  back()
  // One step back is enough to get here, because the product page goes by itself once it is on top
  // again.
  await expect.poll(route).toBe('pages/index/index')
})

test('somebody asks factories for a quotation', async () => {
  const { server } = await openApp({ path: pathTo(DRYER), user: 1 })
  await button('客服').click()
  await expect.element(page.getByText('平台导购')).toBeVisible()
  await page.getByRole('tab', { name: '甄选报价' }).click()
  const submit = button('免费获取报价单')
  // The first attempt is refused for want of a category; the same button succeeds below once
  // category and quantity are given.
  await submit.click()
  await expect.element(page.getByText('请选择商品类别', { exact: true }).last()).toBeVisible()

  await button('商品类别').click()
  await expect.poll(route).toBe('pagePro/qiugou/qiugouClass/index')
  await page.getByRole('radio', { name: '干燥除湿' }).click()
  await expect.element(button('商品类别')).toHaveTextContent('干燥除湿')
  await page.getByPlaceholder('请填写数量和单位（如10台）').fill('3台')
  await submit.click()
  await expect.element(page.getByText('已申请！请您留意报价对接')).toBeVisible()
  // Name, area code and phone were never typed, so the form takes them from the signed-in user.
  // Title and content may stay empty.
  expect(server.control.world.quoteRequests).toEqual([
    {
      title: '',
      category_id: '401',
      qiugou_num: '3台',
      content: '',
      linker: '王建国',
      area_no: '86',
      phone: '13800000001',
    },
  ])
})
