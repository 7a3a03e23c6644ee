/*
 * Opens the pages of the app's own table folder by folder, tab pages excepted, and fails where one
 * does not come to the top or shows the error text. The tables below supply the values for the
 * parameters that a page names in its entry.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { pages } from '@/config/pages'
import { back, open, topPage } from '@/platform/pages/stack'
import { answered, openApp } from './app'

const FAIR = 22600
const PRODUCT = 20101
const STORE = 208

/** What pages are about, by their paths; the first that fits counts. */
const IDS: [path: RegExp, id: number][] = [
  [/exhibition\/company/, 1014],
  [/exhibition|huiyi|zhInfo|zhpmt|find\/(exhibitor|parameter)|titbits/, FAIR],
  [/find\/z/, 925],
  [/communityUser/, 2],
  [/communityArticle/, 4521],
  [/community/, 470],
  [/qiugou/, 301],
  [/activityZh/, 1065],
  [/userAgree/, 5803],
  [/companyInquiry|statistics|pageAdmin\/order\/index/, STORE],
  [/contacts|cashier|lottery/i, 1],
]
/**
 * Values for parameters whose meaning does not depend on the page. The id does depend on it and is
 * worked out in the loop.
 */
const KEYS: Record<string, string | number> = {
  merchantId: STORE,
  merId: STORE,
  mer_id: STORE,
  czs_id: 1014,
  product_id: PRODUCT,
  productId: PRODUCT,
  couponId: 1,
  brandId: 201,
  categoryId: 201,
  labels: 2,
}

/**
 * A path begins with a slash, so "/demo/a" splits into "", "demo" and "a", and the folder is at
 * index 1.
 */
const folders = [...new Set(pages.map(({ path }) => path.split('/')[1]!))]

/** With the answers that they ask for; a page that throws then fails the test. */
test.each(folders)('every page under %s can be opened', { timeout: 180_000 }, async (folder) => {
  const isStore = folder === 'pageAdmin'
  const { server } = await openApp({ user: isStore ? 2 : 1 })
  const { orders } = server.control.world
  // Store pages need an order of that store, the others one of the signed-in user.
  const order = orders.find(({ uid, mer_id }) => (isStore ? mer_id === STORE : uid === 1))!.order_id
  const own = { ...KEYS, order_id: order, orderId: order }
  for (const { path, keys, meta } of pages) {
    // Tab pages are left out because open() does not lead to them.
    if (meta.isTabBar || !path.startsWith(`/${folder}/`)) continue
    const id =
      IDS.find(([pattern]) => pattern.test(path))?.[1] ?? (/order|refund|evaluate/i.test(path) ? order : PRODUCT)
    // The question mark is dropped, so "id type?" gives id and type, and both get a value if there
    // is one.
    const named = keys.split(' ').map((key) => key.replace('?', ''))
    const query = Object.fromEntries(Object.entries({ ...own, id }).filter(([key]) => named.includes(key)))
    await (open as (path: string, query: object) => Promise<unknown>)(path, query)
    expect(topPage()?.entry.path).toBe(path)
    await answered()
    expect(page.getByText('页面出了点问题').query(), path).toBeNull()
    // Leaves the stack as it was before the next page is opened.
    back()
  }
})
