/*
 * Serves a signed-in user's cart: showing, counting, adding, changing and deleting lines, and
 * working out prices before checkout. The lines live in person.cart, which the count and delete
 * handlers use directly, while the others go through world/cart. Request bodies may carry numbers
 * as text, so the handlers convert them before they compare or pass them on. The price check turns
 * chosen lines into goods, prices them for this buyer at the current time and replies with the
 * totals.
 */
import type { CartPrices } from '../../src/api/records/cart'
import { ok } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { addToCart, buyerOf, cartOf, changeCount, takeLines } from '../world/cart'
import { toCents, toText } from '../world/money'
import { priceOrder, totalsOf } from '../world/prices'
import { shownCart } from '../world/shown'

export default ((app, world) => {
  app.get('/api/user/cart/lst', signedIn, (context) => ok(context, shownCart(cartOf(world, context.var.person))))

  // Lines with a set is_new are on their way to an order and don't count: is_new values of 0, 1
  // and 0 give a count of 2.
  app.get('/api/user/cart/count', signedIn, (context) =>
    ok(context, [{ count: context.var.person.cart.filter(({ is_new }) => !is_new).length }]),
  )

  app.post('/api/user/cart/create', signedIn, async (context) => {
    const wanted = await context.req.json<Record<string, string | number>>()
    // A missing is_new or product_type means 0. For group_buying_id and spread_uid, a missing
    // value, a zero or text that isn't a number all end as undefined, since both NaN and 0 are
    // falsy.
    const { cart_id } = addToCart(world, context.var.person, {
      product_id: Number(wanted.product_id),
      product_attr_unique: String(wanted.product_attr_unique),
      cart_num: Number(wanted.cart_num),
      is_new: Number(wanted.is_new ?? 0),
      product_type: Number(wanted.product_type ?? 0),
      group_buying_id: Number(wanted.group_buying_id) || undefined,
      spread_uid: Number(wanted.spread_uid) || undefined,
    })
    return ok(context, { cart_id }, '添加成功')
  })

  app.post('/api/user/cart/change/:cartId', signedIn, async (context) => {
    const { cart_num } = await context.req.json<{ cart_num: string | number }>()
    changeCount(world, context.var.person, context.req.param('cartId'), Number(cart_num))
    return ok(context, [], '修改成功')
  })

  app.post('/api/user/cart/delete', signedIn, async (context) => {
    const { person } = context.var
    const { cart_id } = await context.req.json<{ cart_id: (string | number)[] }>()
    // The ids may come as text, and includes compares strictly, so "7" has to become 7 before it
    // can match a line. Ids that aren't in the cart are passed over silently.
    const ids = cart_id.map(Number)
    person.cart = person.cart.filter(({ cart_id }) => !ids.includes(cart_id))
    return ok(context, [], '删除成功')
  })

  /** The goods of an earlier order, on their way to a new one; what lies in the cart stays as it is. */
  app.post('/api/user/cart/again', signedIn, async (context) => {
    type Again = { product_id: number; product_attr_unique: string; cart_num: number }
    const { data } = await context.req.json<{ data: Again[] }>()
    // product_type and is_new come after the spread, so they win over values in the body. With
    // is_new at 1 the lines stay out of the count above. The reply lists the new ids in the order
    // of the goods sent.
    const cart_id = data.map((goods) => {
      const entry = { ...goods, product_type: 0, is_new: 1 }
      return addToCart(world, context.var.person, entry).cart_id
    })
    return ok(context, { cart_id })
  })

  app.post('/api/v2/order/check_before', signedIn, async (context) => {
    const { person } = context.var
    const { cart_id } = await context.req.json<{ cart_id: string | number }>()
    // One number and a list in text both work: 12 becomes ["12"], and "12,15" becomes ["12",
    // "15"].
    const goods = takeLines(world, person, String(cart_id).split(','))
    const totals = totalsOf(priceOrder(buyerOf(world, person), goods, world.now()).lines)
    // The final price is the rest less the balance. It is subtracted in cents and turned back into
    // text at the end, because the totals themselves are not plain numbers to calculate with.
    const prices: CartPrices = {
      total_price: totals.sale,
      xianshi_discount: totals.offerSaving,
      vip_price_discount: totals.memberSaving,
      platform_coupon_price: totals.platformCoupon,
      merchant_coupon_price: totals.merchantCoupon,
      final_price: toText(toCents(totals.rest) - toCents(totals.balance)),
    }
    return ok(context, prices)
  })
}) satisfies Routes
