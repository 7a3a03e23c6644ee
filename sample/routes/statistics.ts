/*
 * Answers an owner's requests for the figures of a store. Each route passes ownStore first, then
 * looks up the store and leaves the arithmetic to world/statistics; the routes for sales, visitors
 * and callers also take a period from the query.
 */
import type { Context } from 'hono'
import { ok, pageOf } from '../reply'
import type { Routes } from '../server'
import { ownStore } from '../session'
import {
  peopleFigure,
  salesByDay,
  salesFigure,
  storeFigures,
  storeStatistics,
  type Crowd,
  type Period,
} from '../world/statistics'
import { DAY } from '../world/time'

/** How far back a table goes that asks for no period. */
const LATELY = 60 * DAY

/** What a store's owner reads about its business. */
export default ((app, world) => {
  // The assertion relies on ownStore having matched the store in the path with the mer_id of the
  // signed-in person.
  const storeOf = (context: Context) =>
    world.merchants.find(({ mer_id }) => mer_id === Number(context.req.param('store')))!
  function periodOf(context: Context): Period {
    const { start, stop } = context.req.query()
    const now = world.now()
    // The query counts in seconds, the world in milliseconds. Adding 999 includes the whole last
    // second: stop=100 becomes 100999. Without a start, a given stop is ignored too.
    return start ? { start: Number(start) * 1000, stop: Number(stop) * 1000 + 999 } : { start: now - LATELY, stop: now }
  }

  app.get('/api/store/merchant/merchant_data/:store', ownStore, (context) =>
    ok(context, storeFigures(world, storeOf(context))),
  )
  app.get('/api/admin/:store/statistics', ownStore, (context) => ok(context, storeStatistics(world, storeOf(context))))

  for (const [name, isTurnover] of Object.entries({ pay_price: true, pay_number: false })) {
    app.get(`/api/admin/:store/${name}`, ownStore, (context) =>
      ok(context, salesFigure(world, storeOf(context), isTurnover, periodOf(context))),
    )
  }
  for (const [name, kind] of Object.entries({ visit_user: 'visitors', phone_num: 'callers' } satisfies Record<
    string,
    Crowd
  >)) {
    app.get(`/api/admin/:store/${name}`, ownStore, (context) =>
      ok(context, peopleFigure(world, storeOf(context), kind, periodOf(context))),
    )
  }

  app.get('/api/admin/:store/order_price', ownStore, (context) => {
    return ok(context, pageOf(context, salesByDay(world, storeOf(context), periodOf(context))))
  })
}) satisfies Routes
