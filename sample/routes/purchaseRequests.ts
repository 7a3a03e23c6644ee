/*
 * Lets people publish requests to buy and lets others find, unlock, keep and call about them.
 * Handlers that name a request by number get it from `requestOf`, and change that very object in
 * `world.purchases`. Unlocking comes first: keeping a request or recording a call is refused until
 * the person is in its `unlockedBy`.
 */
import type { PurchaseAnswers, PurchaseList } from '../../src/api/records/purchase'
import { ok, paged, pageOf, refuse } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import {
  purchaseDetail,
  purchaseRow,
  unlockPurchase,
  UNLOCK_POINTS,
  writePurchase,
  type KeptPurchase,
} from '../world/purchaseRequests'
import { demand } from '../world/refusal'
import { holds } from '../world/words'

/**
 * Both orders put the largest value first: the newest, or the most viewed. An unknown `order_type`
 * compares everything as equal, and the stable sort then leaves the order of `world.purchases`.
 */
const ORDERS: Record<string, (a: KeptPurchase, b: KeptPurchase) => number> = {
  create_time: (a, b) => b.created - a.created,
  view_count: (a, b) => b.views - a.views,
}

/** What people want to buy; suppliers see who for points. */
export default ((app, world) => {
  const requestOf = (id?: string) => {
    // Callers use the result without a check, so `demand` must not return when nothing was found.
    const request = world.purchases.find(({ qiugou_id }) => qiugou_id === Number(id))
    demand(request, '求购信息不存在或已下架')
    return request
  }

  app.get('/api/qiugou/lst', (context) => {
    const { keyword = '', order_type = '', region = '', is_phone } = context.req.query()
    const { person } = context.var
    const uid = person?.user.uid ?? 0
    // The filter makes a new array, so sorting does not reorder `world.purchases`. An empty region
    // is a prefix of every address. The keyword comes last because it also searches `cate_name` as
    // the finished row gives it.
    const found = world.purchases
      .filter(({ address, unlockedBy }) => address.startsWith(region) && (!Number(is_phone) || unlockedBy.has(uid)))
      .sort(ORDERS[order_type] ?? (() => 0))
      .map((request) => purchaseRow(world, request, person))
      .filter(({ title, cate_name, content }) => holds(`${title}${cate_name}${content}`, keyword))
    // `count` covers everything found, while `list` holds only the page asked for.
    const list: PurchaseList = {
      list: pageOf(context, found),
      count: found.length,
      point: UNLOCK_POINTS,
      myqiugoucount: world.purchases.filter((request) => request.uid === uid).length,
    }
    return ok(context, list)
  })

  app.get('/api/qiugou/myqiugoulist', signedIn, (context) => {
    const { person } = context.var
    const own = world.purchases.filter(({ uid }) => uid === person.user.uid)
    return paged(
      context,
      own.map((request) => purchaseRow(world, request, person)),
    )
  })

  app.get('/api/qiugou/detail/:id', (context) => {
    const { person } = context.var
    if (!person) return refuse(context, '请先登陆!')
    const request = requestOf(context.req.param('id'))
    // Counted only once the request is found, and again at each opening, also by the same person.
    request.views += 1
    return ok(context, purchaseDetail(world, request, person))
  })

  app.post('/api/qiugou/create', signedIn, async (context) => {
    const answers = await context.req.json<PurchaseAnswers>()
    // What a product's page asks factories for is no request to everybody.
    if ('image' in answers) writePurchase(world, context.var.person, answers)
    else world.quoteRequests.push(answers)
    return ok(context, [], '提交成功')
  })

  app.post('/api/qiugou/update/:id', signedIn, async (context) => {
    const request = requestOf(context.req.param('id'))
    // Ownership is settled before the body is read, so a stranger's form never reaches
    // `writePurchase`.
    demand(request.uid === context.var.person.user.uid, '只能修改自己发布的求购')
    writePurchase(world, context.var.person, await context.req.json<PurchaseAnswers>(), request)
    return ok(context, [], '更新成功')
  })

  app.get('/api/qiugou/unlock/:id', signedIn, (context) => {
    unlockPurchase(world, requestOf(context.req.param('id')), context.var.person)
    return ok(context, [], '解锁成功')
  })

  app.post('/api/qiugou/shoucang/:id', signedIn, async (context) => {
    // These are the request's own sets, not copies, so the changes below stay. Keeping twice adds
    // nothing, and a status of 0 removes.
    const { keptBy, unlockedBy } = requestOf(context.req.param('id'))
    const { uid } = context.var.person.user
    demand(unlockedBy.has(uid), '请先解锁求购')
    const { status } = await context.req.json<{ status: number }>()
    if (Number(status)) keptBy.add(uid)
    else keptBy.delete(uid)
    return ok(context, [], Number(status) ? '收藏成功' : '已取消收藏')
  })

  app.get('/api/qiugou/phonecall/:id', signedIn, (context) => {
    const { calls, unlockedBy, uid: buyer } = requestOf(context.req.param('id'))
    const { uid } = context.var.person.user
    demand(unlockedBy.has(uid), '请先解锁求购')
    // A call counts twice over: for this caller on the request, where a first call gives 0 + 1 =
    // 1, and for the buyer in total on the next line.
    calls.set(uid, (calls.get(uid) ?? 0) + 1)
    world.people.get(buyer)!.user.qiugou_phone_num += 1
    return ok(context)
  })
}) satisfies Routes
