/*
 * Plays a store owner, a buyer, a newcomer and a guest who tap through the app in a browser, and
 * checks both the pages and the records in the sample server's world. Where a test calls `openApp`
 * again with the same `server`, the next user meets what the one before has left there. `begun`
 * goes into storage as a half-written draft, so a test can start at category and price. Controls
 * are found by their visible labels and placeholders, so a changed wording breaks these tests too.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back, open } from '@/platform/pages/stack'
import { $getStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { endSession, startSession } from '@/store/session'
import { recordOf } from '../../../sample/world/merchantGoods'
import { arriveAt, createServer, openApp } from '../../../test/app'

const [BUYER, OWNER, NEWCOMER, STORE] = [1, 2, 3, 208]
const UPLOAD = '/pageAdmin/goods/goodsUpload/index'
const ON_SALE = `/pageAdmin/goods/goodsOnSale/index?merId=${STORE}`
const NAME = '快换模具水嘴'

/**
 * `exact` keeps a short label from matching inside a longer one; it has no effect when the name is
 * a regular expression.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
const field = (name: string) => page.getByPlaceholder(name)
/** Waits for a text, on a page or in a message. */
const see = (text: string) => expect.poll(() => document.body.innerText).toContain(text)
const card = (name: string) => page.getByRole('article').filter({ hasText: name })

/** What was entered before, with its pictures. */
const begun = {
  addGoodsFormData: {
    store_name: NAME,
    image: '/pictures/product/valve/1.svg',
    imageList: ['/pictures/product/valve/1.svg'],
  },
}
/**
 * Expects the upload page to be open, and returns only when that page is back on top, so callers
 * can tap on at once. The category is tapped level by level, from the broadest to the narrowest.
 * The stock is fixed at 50, which the first test counts on.
 */
async function sortAndPrice(price: string) {
  await button('商品分类').click()
  for (const name of ['配件', '塑化部件', '止逆环']) await page.getByRole('option', { name }).click()
  await button('价格设置').click()
  await field('请填写平台售价').fill(price)
  await field('请填写库存').fill('50')
  await button('下一步').click()
  await arriveAt('pageAdmin/goods/goodsUpload/index')
}

test('goods that a store publishes are found and bought, changed, taken off and thrown away', async () => {
  const server = createServer()
  const { world } = server.control
  await openApp({ path: UPLOAD, user: OWNER, server, stored: begun })
  // A tap without a price has to be refused first; only then are category and price filled in.
  await button('下一步').click()
  await see('商品价格不能为空')
  await sortAndPrice('68')
  await see('¥68.00')
  await button('下一步').click()
  await page.getByRole('switch', { name: '优先推荐' }).click()
  // Leaves the step and enters it again after the switch was turned on; `is_good: 1` below shows
  // that the choice outlived the detour.
  await button('返回').click()
  await button('下一步').click()
  await button('商品详情').click()
  await page.getByRole('textbox', { name: '介绍一下您的商品' }).fill('铜镀镍')
  await button('保存').click()
  await see('去修改')
  await button('提交').click()
  await arriveAt('pages/shop/index')
  // New goods stand at the front of the list. The object is kept because the later checks of
  // stock, price and removal read this same record.
  const product = world.products[0]!
  expect(product).toMatchObject({ mer_id: STORE, store_name: NAME, price: '68.00', stock: 50, is_good: 1 })
  expect(product.content.content).toContain('铜镀镍')
  expect([$getStorage('addGoodsFormData'), $getStorage('singleSpecification'), $getStorage('goodsDis')]).toEqual([
    '',
    '',
    '',
  ])

  // The store looks for them first, and at what it keeps back the next time.
  const isOn = (name: RegExp) =>
    expect.element(page.getByRole('tab', { name }).last()).toHaveAttribute('aria-selected', 'true')
  // Both visits ask for type 2, yet the first one lands on the goods on sale: publishing overrides
  // the requested tab once, and that first look uses it up.
  await open('/pageAdmin/goods/goodsOnSale/index', { merId: STORE, type: 2 })
  await isOn(/出售中/)
  back()
  await open('/pageAdmin/goods/goodsOnSale/index', { merId: STORE, type: 2 })
  await isOn(/仓库中/)

  await openApp({ path: `/pagepublic/result/index?search=${NAME}`, user: BUYER, server })
  await button(new RegExp(NAME)).first().click()
  await button('立即购买').click()
  await button('确定').click()
  await arriveAt('pagePro/write/index')
  await button('提交订单').click()
  // One piece of the 50 is sold, which leaves 49. It is polled because the click returns before
  // the order is made.
  await expect.poll(() => product.stock).toBe(49)

  // The draft is stored once more, so that the end of this part can show that editing published
  // goods doesn't touch it.
  await openApp({ path: `${ON_SALE}&type=1`, user: OWNER, server, stored: begun })
  await card(NAME).getByRole('button', { name: '编辑' }).click()
  await button('价格设置').click()
  await expect.element(field('请填写平台售价')).toHaveValue('68.00')
  await field('请填写平台售价').fill('59.5')
  await button('下一步').click()
  await button('下一步').click()
  await button('提交').click()
  await arriveAt('pageAdmin/goods/goodsOnSale/index')
  // The card is searched for '59' as part of a text, while the record must hold two decimals: 59.5
  // becomes '59.50'.
  await expect.element(card(NAME).getByText('59')).toBeVisible()
  expect(product.price).toBe('59.50')
  // The unfinished goods are another matter.
  expect($getStorage('addGoodsFormData')).toEqual(begun.addGoodsFormData)

  await card(NAME).getByRole('button', { name: '下架' }).click()
  await expect.element(card(NAME)).not.toBeInTheDocument()
  // Goods taken off leave `world.products`. `world.withdrawn` holds them inside an entry, under
  // `product`, which is why the last check compares `kept.product`.
  expect(world.products).not.toContain(product)
  await page.getByRole('tab', { name: /仓库中/ }).click()
  await card(NAME).getByRole('button', { name: '删除' }).click()
  await button('确定').click()
  await see('已加入回收站')
  await page.getByRole('tab', { name: /回收站/ }).click()
  // The membership ends in the world while the page stays open, so restoring leads to the offer to
  // upgrade. The goods remain in the bin and can still be deleted for good.
  world.people.get(OWNER)!.user.is_msvip = 0
  await card(NAME).getByRole('button', { name: '恢复' }).click()
  await button('确定').click()
  await see('升级会员版本')
  await button('关闭').click()
  await card(NAME).getByRole('button', { name: '删除' }).click()
  await button('确定').click()
  await see('删除成功')
  expect(world.withdrawn.some((kept) => kept.product === product)).toBe(false)
})

test('the first goods of a user open a store; the next ones need a larger membership', async () => {
  const server = createServer()
  const { world } = server.control
  await openApp({ path: UPLOAD, user: NEWCOMER, server, stored: begun })
  await sortAndPrice('12')
  await button('下一步').click()
  // This user has no store yet, so the next step asks for the company before the goods can be
  // submitted.
  await see('请输入公司名称')
  await field('请填写公司名称').fill('苏州新塑科技有限公司')
  await button('主营分类').click()
  await button('注塑机').click()
  await button('保存').click()
  await button('下一步').click()
  await button('提交').click()
  await arriveAt('pages/shop/index')
  // New stores are added at the end of their list, unlike new goods, which come first.
  const store = world.merchants.at(-1)!
  expect(world.products[0]).toMatchObject({ store_name: NAME, mer_id: store.mer_id })
  // The running app must know the new store and its membership without another sign-in.
  expect(useStore().userInfo).toMatchObject({ mer_id: store.mer_id, is_msvip: 1 })

  await openApp({ path: UPLOAD, user: NEWCOMER, server, stored: begun })
  await sortAndPrice('13')
  await button('下一步').click()
  await button('提交').click()
  await see('升级企业会员 发布更多产品')
  await page.getByRole('radio', { name: /0.00/ }).last().click()
  await button('立即升级 标准版会员').click()
  await arriveAt('pageMine/storeApplyHint/index')
})

test('the prices of several variants are changed together', async () => {
  const { server } = await openApp({ path: `${UPLOAD}?merId=${STORE}&productId=20803`, user: OWNER })
  const { world } = server.control
  await button('价格设置').click()
  await button('批量操作').click()
  await button('修改').click()
  // Nothing is ticked yet, so the change is refused with a message instead of opening the dialog.
  await see('请选择商品')
  await page.getByRole('checkbox', { name: '全选' }).click()
  await button('修改').click()
  await page.getByRole('dialog').getByRole('textbox', { name: '售价' }).fill('77')
  await button('确认').click()
  await button('保存').click()
  await button('下一步').click()
  await button('提交').click()
  // The goods are looked up afresh at each poll, so the check also holds if saving puts a new
  // record in place of the old.
  await expect.poll(() => world.products.find(({ product_id }) => product_id === 20803)!.price).toBe('77.00')
  const { new_sku, attr } = world.products.find(({ product_id }) => product_id === 20803)!
  // Each variant must keep its attributes and its place in the order, and take the new price. The
  // stock check below shows that a change of price alone doesn't empty the stock.
  expect(new_sku.map(({ sku, price }) => [sku, price])).toEqual(attr[0]!.attr_value.map(({ attr }) => [attr, '77.00']))
  expect(new_sku.every(({ stock }) => stock > 0)).toBe(true)
})

test('goods keep all that their store leaves alone, also what it offers no more', async () => {
  const server = createServer()
  // The real handler is kept before `fetch` is replaced; the replacement answers the configuration
  // itself and passes on the rest. The store now offers a single way of delivery, whatever the
  // goods had before.
  const answer = server.fetch
  server.fetch = (request) =>
    request.url.endsWith('/product/config')
      ? Promise.resolve(Response.json({ status: 200, message: '', data: { delivery_way: ['1'] } }))
      : answer(request)
  const product = server.control.world.products.find(({ product_id }) => product_id === 20802)!
  product.new_sku[0]!.image = '/pictures/product/valve/3.svg'
  const before = recordOf(product)
  await openApp({ path: `${UPLOAD}?productId=20802`, user: OWNER, server })
  await field('填写关键字').fill('气动')
  await button('下一步').click()
  await button('提交').click()
  // Only the keyword may differ from the record taken before the app was opened. A field that the
  // form drops or rewrites, such as the variant's own picture set above, fails this comparison.
  await expect.poll(() => recordOf(product)).toEqual({ ...before, keyword: '气动' })
})

test('what a guest began stays with whoever signs in while writing it', async () => {
  const company = { mer_name: '苏州新塑科技有限公司' }
  const { server } = await openApp({ path: UPLOAD, stored: { ...begun, storeFormData: company } })
  const signIn = (uid: number) => {
    const { token, user } = server.control.world.signIn(uid)
    startSession(token, user)
  }
  const name = page.getByRole('textbox', { name: '商品名称' })
  await expect.element(name).toHaveValue(NAME)
  // The guest's draft passes to the first user who signs in, here the buyer. After the session
  // ends, the next user must find neither the goods nor the company name.
  signIn(BUYER)
  await expect.element(name).toHaveValue(NAME)
  endSession()
  signIn(NEWCOMER)
  await open(UPLOAD)
  // The first upload page still lies below the new one on the stack, so `last()` picks the field
  // of the page just opened.
  await expect.element(name.last()).toHaveValue('')
  await expect.element(page.getByRole('textbox', { name: '公司名称' }).last()).toHaveValue('')
})
