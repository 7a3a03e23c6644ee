/*
 * Serves the magazine: its issues, their pages, and a reader's subscriptions with the parcels sent
 * for them. Issues can be listed and looked at without signing in, but their pages and articles go
 * through `readable`. Subscriptions are always sought among the signed-in person's own, and
 * parcels are reached only through a subscription.
 */
import type { SubscriptionRequest } from '../../src/api/records/magazine'
import type { MagazineRow } from '../../src/api/records/post'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import {
  contentOf,
  createIssues,
  issueAsWebPage,
  issueCalled,
  issueDetail,
  mayRead,
  pagesOf,
  parcelsOf,
  subscribe,
  subscriptionRecord,
  subscriptionsOf,
} from '../world/magazine'
import { trackOf } from '../world/parcels'
import type { Person } from '../world/people'
import { demand } from '../world/refusal'
import { pick } from '../world/rows'
import { holds } from '../world/words'

export default ((app, world) => {
  // A missing id becomes NaN and matches nothing, so it is refused just like the id of somebody
  // else's subscription.
  const subscriptionCalled = (person: Person, id: string | undefined) => {
    const subscription = subscriptionsOf(world, person).find(({ tc_order_id }) => tc_order_id === Number(id))
    demand(subscription, '订阅记录不存在')
    return subscription
  }
  /** An issue's pages are for those who may read it. */
  const readable = (person: Person, id: string | undefined) => {
    const issue = issueCalled(world, id)
    demand(mayRead(world, issue, person), '您还没有订阅这一期')
    return issue
  }

  app.get('/api/qiugou/zzlist', (context) => {
    // Both filters default to the empty text, and `includes('')` is true, so without a month no
    // issue is dropped for its date. The month may match anywhere in the date: "05" also finds a
    // fifth day.
    const { date: month = '', keyword = '' } = context.req.query()
    // The issues are made from the world's current time on each request. `is_dy` is worked out for
    // the person who asks, so the same issue can differ between two readers.
    const rows = createIssues(world.now())
      .filter(({ date, zz_name, jcyl }) => date.includes(month) && holds(`${zz_name}${jcyl}`, keyword))
      .map((issue): MagazineRow => ({
        ...pick(issue, 'zz_id', 'zz_name', 'cover1', 'jcyl', 'view_count', 'mer_id'),
        is_dy: mayRead(world, issue, context.var.person),
      }))
    return paged(context, rows)
  })

  app.get('/api/zz/zzdetail/:id', (context) => {
    const issue = issueCalled(world, context.req.param('id'))
    // The origin is taken from the request, so it follows the host and port at which the server
    // was reached.
    return ok(context, issueDetail(world, issue, new URL(context.req.url).origin, context.var.person))
  })
  app.get('/static/diy/magazine.html', (context) =>
    context.html(issueAsWebPage(issueCalled(world, context.req.query('id')))),
  )

  app.get('/api/zz/getzzPages/:id', signedIn, (context) =>
    ok(context, pagesOf(readable(context.var.person, context.req.param('id')))),
  )
  app.get('/api/zz/zzcontentdetail', signedIn, (context) => {
    const { zz_id, zz_article_id } = context.req.query()
    // `readable` runs before `contentOf` is called, so whoever may not read the issue is refused
    // before an article is looked up.
    return ok(context, contentOf(world, readable(context.var.person, zz_id), Number(zz_article_id)))
  })

  app.post('/api/zz/dyzztc', signedIn, async (context) => {
    subscribe(world, context.var.person, await context.req.json<SubscriptionRequest>())
    return ok(context)
  })
  app.get('/api/zz/dyrecord', signedIn, (context) =>
    ok(
      context,
      subscriptionsOf(world, context.var.person).map((subscription) => subscriptionRecord(world, subscription)),
    ),
  )
  app.get('/api/zz/dydetail/:id', signedIn, (context) =>
    ok(context, subscriptionRecord(world, subscriptionCalled(context.var.person, context.req.param('id')))),
  )

  app.get('/api/zz/dysendlist/:id', signedIn, (context) => {
    const parcels = parcelsOf(world, subscriptionCalled(context.var.person, context.req.param('id')))
    // Renames the two fields for the app. The `delivery_sn` given here is what the express route
    // below expects back.
    return ok(
      context,
      parcels.map(({ delivery_name, delivery_id }) => ({ delivery_company: delivery_name, delivery_sn: delivery_id })),
    )
  })
  app.post('/api/order/express2', signedIn, async (context) => {
    const { delivery_sn } = await context.req.json<{ delivery_sn: string }>()
    // Goes through the parcels of all the person's subscriptions. A number that is not among them
    // gives an empty list and no refusal.
    const parcel = subscriptionsOf(world, context.var.person)
      .flatMap((subscription) => parcelsOf(world, subscription))
      .find(({ delivery_id }) => delivery_id === delivery_sn)
    return ok(context, parcel ? trackOf(parcel, world.now()).express : [])
  })
}) satisfies Routes
