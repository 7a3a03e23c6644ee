/*
 * Lets people look at places for advertisements, see prices and free days, and book a range of
 * days. Bookings live in one list in memory, made when the routes are set up and shared by all
 * requests. An order is checked and priced against that list first, and the booking itself is
 * added only in the callback handed to the payment.
 */
import type { AdPositionDetail } from '../../src/api/records/advertising'
import type { PayReply } from '../../src/api/records/order'
import { ok } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { adSlots, audienceOf, createBookings, daysOf, orderRecord, positionOf, slotOf } from '../world/advertising'
import { sum, toCents } from '../world/money'
import { preparePayment } from '../world/payments'
import { demand } from '../world/refusal'
import { dateText } from '../world/time'

/** The places for advertisements that stores can book. */
export default ((app, world) => {
  const bookings = createBookings(world.now())

  app.get('/api/svip/pay_ggw_lst', (context) => ok(context, { list: adSlots }))

  app.get('/api/svip/pay_ggw_lst2/:id', (context) => {
    const slot = adSlots.find(({ ggw_id }) => ggw_id === Number(context.req.param('id')))
    demand(slot, '广告位不存在')
    return ok(context, { uv_data: audienceOf(slot.ggw_id, world.now()) })
  })

  app.get('/api/svip/ggw_detail/:id', (context) => {
    const position = positionOf(Number(context.req.param('id')))
    demand(position, '广告位不存在')
    const { ggw_id, value } = position
    const detail: AdPositionDetail = { price2: value, date_arr: daysOf(ggw_id, bookings, world.now()) }
    return ok(context, detail)
  })

  app.post('/api/svip/createGgwOrder', signedIn, async (context) => {
    type Wanted = { ggw_id: string | number; start_date: string; end_date: string; pay_type: string }
    const { ggw_id, start_date, end_date, pay_type } = await context.req.json<Wanted>()
    const position = positionOf(Number(ggw_id))
    demand(position && slotOf(position.ggw_id), '请您选择广告所在位置')
    // The dates are compared as text, which works as long as year, month and day stand in that
    // order with leading zeros. A single day is allowed.
    demand(dateText(world.now()) <= start_date && start_date <= end_date, '请您选择广告投放日期')
    // Reads the days afresh at each call, so the check inside the callback sees bookings added
    // since the price was worked out.
    const chosenDays = () => {
      const days = daysOf(position.ggw_id, bookings, world.now())
      const chosen = days.filter(({ date }) => start_date <= date && date <= end_date)
      // The last offered day must reach the end date. Otherwise a range running past the offer
      // would pass with its missing days neither checked nor paid for.
      const isFree = chosen.every(({ is_sale }) => !is_sale) && days.at(-1)!.date >= end_date
      demand(isFree, '所选日期已售出，请重新选择')
      return chosen
    }
    const { uid } = context.var.person.user
    // Adds up in whole cents, so that no fractions creep into the total.
    const cents = sum(chosenDays(), ({ price }) => toCents(price))
    const result = preparePayment(world, world.nextId(), pay_type, cents, () => {
      // Somebody else may have been quicker.
      chosenDays()
      // New bookings go to the front, so a person's list shows the latest one first.
      bookings.unshift({ uid, ggw_id: position.ggw_id, start_date, end_date, paid: world.now() })
    })
    return ok(context, { status: pay_type, result } satisfies PayReply)
  })

  app.get('/api/user/gg_order/lst', signedIn, (context) => {
    const { uid } = context.var.person.user
    return ok(context, { list: bookings.filter((booking) => booking.uid === uid).map(orderRecord) })
  })
}) satisfies Routes
