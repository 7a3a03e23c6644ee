/*
 * Serves the company directory: categories, provinces, the searchable list of stores, the pages of
 * one company and its certificates. The list filters world.merchants by keyword and numbers, sorts
 * the matches and shapes each one with merchantRow and shownStore. The pages of a single company
 * find it through companyOf, which refuses unknown ids. Certificates take two calls in order:
 * first a captcha, whose code is kept here under a random key, then a request that sends this key
 * back with the characters read from the picture.
 */
import type { CertificateCaptcha, Merchant, MerchantCategory } from '../../src/api/records/company'
import type { Province } from '../../src/api/records/region'
import { ok, paged, refuse } from '../reply'
import type { Routes } from '../server'
import { storeOfChat } from '../world/chats'
import { merchantCategories } from '../world/companies'
import { aboutCompany, certificatesOf, companyDetail, companyRecords, drawCaptcha } from '../world/companyPages'
import { companyExhibits } from '../world/exhibits'
import { demand } from '../world/refusal'
import { provinces } from '../world/regions'
import { merchantRow } from '../world/rows'
import { shownStore } from '../world/shown'
import { holds } from '../world/words'

export default ((app, world) => {
  app.get('/api/store/merchant/category_lst', (context) => {
    const list = merchantCategories.map((category): MerchantCategory => {
      // The stores are counted for each request, so the number follows changes in world.merchants.
      const stores = world.merchants.filter(({ category_id }) => category_id === category.merchant_category_id)
      return { ...category, merchant_count: stores.length }
    })
    return ok(context, { list })
  })

  app.get('/api/system/city/province_list', (context) => {
    const list: Province[] = provinces.map(({ id, name }) => ({ value: id, label: name }))
    return ok(context, list)
  })

  // Adds up the sales of all the store's products; a store without products comes to 0.
  const sold = ({ mer_id }: Merchant) =>
    world.products.reduce((sum, product) => sum + (product.mer_id === mer_id ? product.sales : 0), 0)
  // The best rated and the best selling come first. For is_new the founding dates are compared as
  // text, the later one first, which holds as long as they are written year first and with equal
  // lengths.
  const orders: Record<string, (a: Merchant, b: Merchant) => number> = {
    rate: (a, b) => b.service_score - a.service_score,
    is_new: (a, b) => b.chengli_time.localeCompare(a.chengli_time),
    sales: (a, b) => sold(b) - sold(a),
  }

  /** A store is found by what it sells, too. */
  const about = ({ mer_id, mer_name, mer_info }: Merchant) =>
    [mer_name, mer_info, ...world.products.filter((one) => one.mer_id === mer_id).map((one) => one.store_name)].join()

  app.get('/api/store/merchant/lst', (context) => {
    const { keyword = '', order = '', category_id, jingying_type, province_id } = context.req.query()
    // A missing or empty filter lets every store through. "0" is not empty, so it does filter, for
    // the value 0.
    const wanted = (value: number, filter?: string) => !filter || value === Number(filter)
    const found = world.merchants.filter(
      (merchant) =>
        holds(about(merchant), keyword) &&
        wanted(merchant.category_id, category_id) &&
        wanted(merchant.jingying_type, jingying_type) &&
        wanted(merchant.province_id, province_id),
    )
    // found is an array of its own, so sorting it leaves world.merchants alone. An order that
    // isn't listed compares everything as equal, and since sort is stable, the stores stay in
    // their usual order.
    return paged(
      context,
      found
        .sort(orders[order] ?? (() => 0))
        .map((merchant) => shownStore(merchantRow(world, merchant, context.var.person))),
    )
  })

  app.get('/api/store/merchant/my_lst', (context) => {
    const { person } = context.var
    // A visitor has no mer_id to compare with, so no store matches; the list is then empty and
    // is_zhuangxiu is 0.
    const own = world.merchants.filter(({ mer_id }) => mer_id === person?.user.mer_id)
    const list = own.map((merchant) => shownStore(merchantRow(world, merchant, person)))
    return ok(context, { list, is_zhuangxiu: own.length })
  })

  // Refuses an unknown id here, so the handlers below can pass the company on without a check of
  // their own.
  const companyOf = (id: string) => {
    const company = world.merchants.find(({ mer_id }) => mer_id === Number(id))
    demand(company, '店铺不存在')
    return company
  }
  /** The platform's own service answers as the store 0. */
  app.get('/api/store/merchant/detail/0', (context) => ok(context, storeOfChat(world, 0)))
  // Hono tries handlers in the order they are registered, so this one has to stay below detail/0.
  // Above it, it would take the 0 as an ordinary id and look for it among the merchants.
  app.get('/api/store/merchant/detail/:id', (context) =>
    ok(context, companyDetail(world, companyOf(context.req.param('id')), context.var.person)),
  )
  app.get('/api/store/merchant/about_us/:id', (context) =>
    ok(context, aboutCompany(world, companyOf(context.req.param('id')))),
  )
  app.get('/api/store/merchant/dangan/:id', (context) =>
    ok(context, companyRecords(world, companyOf(context.req.param('id')))),
  )
  app.get('/api/common/czs_product/:id', (context) =>
    ok(context, companyExhibits(world, companyOf(context.req.param('id')))),
  )

  /** The characters that each picture shows, by its key. */
  const captchas = new Map<string, string>()
  // The client gets the key and the picture, while the code stays in the map. The map lives in
  // memory, so a restart makes earlier keys unknown.
  app.get('/api/captcha', (context) => {
    const { code, picture } = drawCaptcha()
    const key = crypto.randomUUID()
    captchas.set(key, code)
    return ok(context, { key, captcha: picture } satisfies CertificateCaptcha)
  })
  app.post('/api/store/certificate/:id', async (context) => {
    const { code, key } = await context.req.json<Record<string, string>>()
    const wanted = captchas.get(key!)
    // The first test is needed: with an unknown key and no code, both sides would be undefined and
    // count as equal. Only the typed code is put in capitals, so "ab3k" matches a stored "AB3K".
    if (wanted === undefined || wanted !== code?.toUpperCase()) return refuse(context, '验证码错误')
    // A right answer uses up its key, even if companyOf then refuses the store. After a wrong one
    // the key remains for another try.
    captchas.delete(key!)
    return ok(context, certificatesOf(companyOf(context.req.param('id'))))
  })

  app.post('/api/store/product/brand/add_brand', async (context) => {
    world.brands.push(await context.req.json())
    return ok(context, [], '提交成功')
  })
}) satisfies Routes
