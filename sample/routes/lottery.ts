/*
 * Puts the functions of `world/lottery` behind routes: the wheel, the pools with their stakes, and
 * a sign-up. Looking needs no sign-in, but turning the wheel, joining a pool and signing up do.
 */
import { ok } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { joinPool, lotteryOf, stakesOf, turnWheel, wheelOf } from '../world/lottery'
import { demand } from '../world/refusal'

export default ((app, world) => {
  app.get('/api/svip/lottery_info', (context) => {
    const id = context.req.query('lottery_id')
    const { person } = context.var
    // Without `lottery_id` the reply is the wheel, with one it is that lottery.
    return ok(context, id === undefined ? wheelOf(world, person) : lotteryOf(world, Number(id), person))
  })

  app.get('/api/svip/choujiang', signedIn, (context) => ok(context, turnWheel(world, context.var.person)))

  // Ten stakes are asked for when `limit` is missing. An empty `limit=` counts as given and
  // becomes 0.
  app.get('/api/svip/lottery_user_list2/:id', (context) =>
    ok(context, stakesOf(world, Number(context.req.param('id')), Number(context.req.query('limit') ?? 10))),
  )

  app.get('/api/svip/lottery_join/:id', signedIn, (context) => {
    joinPool(world, context.var.person, Number(context.req.param('id')), Number(context.req.query('num')))
    return ok(context)
  })

  app.post('/api/auth/wxcodelogin2', signedIn, async (context) => {
    const { code } = await context.req.json<{ code?: string }>()
    demand(code, '微信授权失败，请重试')
    world.lotteries.joined.add(context.var.person.user.uid)
    return ok(context, [], '报名成功')
  })
}) satisfies Routes
