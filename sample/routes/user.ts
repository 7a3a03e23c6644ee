/*
 * Answers requests about the signed-in user's own record and settings. The handlers change the
 * very person object that recognise took from the world, so the next request sees the change with
 * no separate saving.
 */
import { ok, refuse } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { countCall } from '../world/callers'
import { bring } from '../world/consequences'
import { recordOf } from '../world/people'

export default ((app, world) => {
  app.get('/api/user', signedIn, (context) => ok(context, recordOf(context.var.person, world.now())))

  app.get('/api/user/savehobby', signedIn, (context) => {
    // A request without cate_ids clears the earlier choice.
    context.var.person.user.cate_ids = context.req.query('cate_ids') ?? ''
    return ok(context, [], '保存成功')
  })

  app.get('/api/user/update_tongzhi', signedIn, (context) => {
    context.var.person.user.is_tongzhi = Number(context.req.query('is_tongzhi'))
    return ok(context)
  })

  app.post('/api/user/bindcid', signedIn, async (context) => {
    context.var.person.device = await context.req.json()
    return ok(context)
  })

  /** Nobody's link has brought this device here. */
  app.get('/api/article/get_user_uid', (context) => ok(context, { uid: '' }))

  app.post('/api/user/spread', signedIn, async (context) => {
    const { spread_spid } = await context.req.json<{ spread_spid: unknown }>()
    // The id may arrive as text or as a number, hence the unknown type and the conversion.
    bring(world, context.var.person, Number(spread_spid))
    return ok(context)
  })

  app.get('/api/user/v2/login_meradmin', signedIn, (context) => {
    const key = context.req.query('key') ?? ''
    // The key must have been put into backOffice beforehand. The test is for the key, not its
    // value, so an entry that holds no user yet counts as well.
    if (!world.backOffice.has(key)) return refuse(context, '二维码已失效，请刷新后重试')
    world.backOffice.set(key, context.var.person.user.uid)
    return ok(context, [], '登录成功')
  })

  app.get('/api/common/bind_yinsi', signedIn, (context) => {
    countCall(world, context.var.person, context.req.query('phone_2'))
    return ok(context, { return_number: '170 8823 5106' })
  })
}) satisfies Routes
