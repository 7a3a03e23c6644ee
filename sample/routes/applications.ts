/*
 * Lets a user apply for a store, look back at earlier applications and edit the profile of the
 * store they manage. Apart from the open category list, the handlers run behind signedIn and take
 * the user from context.var.person. Changes go through the functions of world/applications, which
 * get the shared world along with the parsed body, while the list and the detail search
 * world.applications directly. Conditions are checked with demand before anything is changed.
 */
import type { IntentionCategory, StoreApplication } from '../../src/api/records/membership'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { applyForStore, detailOf, keepProfile, openStore, type StoreProfile } from '../world/applications'
import { industries } from '../world/industries'
import { demand } from '../world/refusal'
import { pick } from '../world/rows'

/** The same branches as in the list that people choose from, by other numbers. */
const categories = industries
  .flatMap(({ children }) => children)
  .map(({ label }, place): IntentionCategory => ({ merchant_category_id: place + 1, category_name: label }))

export default ((app, world) => {
  app.get('/api/intention/cate', (context) => ok(context, categories))

  app.post('/api/intention/create', signedIn, async (context) => {
    const mer_id = applyForStore(world, context.var.person, await context.req.json())
    return ok(context, { mer_id }, '提交成功')
  })

  app.get('/api/intention/lst', signedIn, (context) => {
    // The list holds the user's own rows only, and pick cuts each one down to six fields, so what
    // only the detail route should show stays out of it.
    const own = world.applications.filter(({ uid }) => uid === context.var.person.user.uid)
    return paged(
      context,
      own.map((application): StoreApplication =>
        pick(application, 'mer_intention_id', 'mer_id', 'mer_name', 'create_time', 'status', 'fail_msg'),
      ),
    )
  })

  /** It holds a password, so nobody else gets it. */
  app.get('/api/intention/detail/:id', signedIn, (context) => {
    const { uid } = context.var.person.user
    // The owner is part of the search, so someone else's application is refused just like an id
    // that doesn't exist. An id that isn't a number becomes NaN, which equals nothing, and is
    // refused too.
    const application = world.applications.find(
      (application) => application.uid === uid && application.mer_intention_id === Number(context.req.param('id')),
    )
    demand(application, '申请记录不存在')
    return ok(context, detailOf(world, application))
  })

  app.post('/api/store/merchant/merchant_update/:id', signedIn, async (context) => {
    const id = Number(context.req.param('id'))
    const store = world.merchants.find(({ mer_id }) => mer_id === id)
    // A store that doesn't exist and a store that isn't the user's own get the same message.
    demand(store && context.var.person.user.mer_id === id, '您没有该店铺的管理权限')
    keepProfile(store, await context.req.json())
    return ok(context, [], '更新成功')
  })

  /** An exhibitor becomes a company of its own, with the user's store. */
  app.post('/api/store/merchant/merchant_update2', signedIn, async (context) => {
    const { person } = context.var
    // The phone is split off because it only serves the check below; keepProfile gets the profile
    // without it.
    const { phone, ...profile } = await context.req.json<Partial<StoreProfile> & { phone?: string }>()
    demand(phone === person.user.phone, '请使用登录手机号')
    // An empty name or avatar is falsy and refused here, before openStore has created anything.
    demand(profile.mer_name && profile.mer_avatar && profile.category_ids, '请完善店铺资料')
    const { mer_name, category_ids } = profile
    // The store has to be there before its profile can be kept, so openStore starts it with the
    // name and categories, and keepProfile then gets it with the whole profile.
    const store = openStore(world, person, { mer_name, category_ids })
    keepProfile(store, profile)
    return ok(context, { mer_id: store.mer_id })
  })
}) satisfies Routes
