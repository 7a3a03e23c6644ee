import { createMiddleware } from 'hono/factory'
import { refuse } from './reply'
import type { World } from './world'
import type { Person } from './world/people'
import { demand } from './world/refusal'

/** What the answers know about who asks. */
export interface Visit {
  Variables: {
    person?: Person
    /** The request carries the token of a session that has ended. */
    expired: boolean
  }
}

export const recognise = (world: World) =>
  createMiddleware<Visit>(async (context, next) => {
    const token = (context.req.header('X-Token') ?? '').replace(/^Bearer /, '')
    const uid = world.sessions.get(token)
    if (uid !== undefined) context.set('person', world.people.get(uid))
    context.set('expired', token !== '' && uid === undefined)
    await next()
  })

interface KnownVisit {
  Variables: Required<Visit['Variables']>
}

/** Stands before the answers that only a signed-in user gets. */
export const signedIn = createMiddleware<KnownVisit>(async (context, next) => {
  if (context.var.expired) return refuse(context, '登录过期,请重新登录', 40000)
  if (!context.var.person) return refuse(context, '请您登录后进行操作')
  await next()
})

/** Stands before the answers about a store, named in the path, that only its owner gets. */
export const ownStore = createMiddleware<KnownVisit>(async (context, next) =>
  signedIn(context, async () => {
    demand(context.var.person.user.mer_id === Number(context.req.param('store')), '您没有该店铺的管理权限')
    await next()
  }),
)
