/*
 * Registers the signed-in routes over the shared `world` by which invitations are listed, sent and
 * answered, and by which staff phones are kept in `world.fairStaff`. Sending and answering are
 * left to `world/invitations` and `world/callers`, while the staff records are read and changed
 * right here. A staff record belongs to one user and one event, so those handlers resolve the
 * event or compare the uid before they touch the list.
 */
import type { FairInvitation, StaffAccount } from '../../src/api/records/pass'
import { ok, paged } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { answerStore } from '../world/callers'
import { isExhibitorAt } from '../world/exhibits'
import { answerInvitation, invite, receivedInvitations, sentInvitations } from '../world/invitations'
import { isMobile } from '../world/people'
import { demand } from '../world/refusal'
import { eventOf } from '../world/tickets'
import { holds } from '../world/words'

/** Exhibitors invite visitors to their stands, and let their staff do so. */
export default ((app, world) => {
  // Takes the keyword first and returns the filter, so both lists share it. The three names are
  // joined without a separator, so `holds` sees one text and not three fields.
  const named =
    (word?: string) =>
    ({ czs_name, cate_name, zhanhui_name }: FairInvitation) =>
      holds(`${czs_name}${cate_name}${zhanhui_name}`, word)

  app.get('/api/store/product/my_yq', signedIn, (context) =>
    paged(context, receivedInvitations(world, context.var.person).filter(named(context.req.query('keyword')))),
  )
  app.get('/api/store/product/czs_lst2', signedIn, (context) =>
    paged(context, sentInvitations(world, context.var.person).filter(named(context.req.query('keyword')))),
  )
  app.get('/api/store/product/czs_yq/:id', signedIn, (context) => {
    invite(world, eventOf(world, context.req.param('id')), context.var.person, Number(context.req.query('uid')))
    return ok(context, [], '邀请成功')
  })
  /** Answers an exhibitor, or a store that wants to talk. */
  app.get('/api/store/product/jieshou_yq', signedIn, (context) => {
    const { person } = context.var
    const [id, status] = [Number(context.req.query('yq_id')), Number(context.req.query('status'))]
    // The invitation is tried first, and the store's request only when that finds nothing, so one
    // reply never settles both.
    demand(answerInvitation(world, person, id, status) || answerStore(world, person, id, status), '邀请不存在')
    return ok(context, [], '操作成功')
  })

  app.get('/api/store/product/auth_record', signedIn, (context) => {
    const { product_id } = eventOf(world, context.req.query('product_id'))
    const { uid } = context.var.person.user
    const accounts = world.fairStaff.filter((staff) => staff.uid === uid && staff.product_id === product_id)
    return ok(
      context,
      accounts.map(({ czs_auth_id, phone }): StaffAccount => ({ czs_auth_id, phone })),
    )
  })
  app.get('/api/store/product/czs_auth', signedIn, (context) => {
    const event = eventOf(world, context.req.query('product_id'))
    const { person } = context.var
    demand(isExhibitorAt(world, event, person), '只有参展商可以授权员工')
    const { uid } = person.user
    // The Set turns "a,a,b" into two phones. The filter below finishes before the first push, so
    // it would not notice a repeat within one request.
    const phones = [...new Set((context.req.query('phone') ?? '').split(','))]
    // Each phone is checked before the first is stored, so one bad number refuses the whole list.
    demand(phones.every(isMobile), '手机号码格式不正确')
    const { product_id } = event
    // Known means the same user, event and phone. Sending a phone again adds nothing and still
    // succeeds, and the same phone can be added for another event.
    const isKnown = (phone: string) =>
      world.fairStaff.some((staff) => staff.uid === uid && staff.product_id === product_id && staff.phone === phone)
    for (const phone of phones.filter((phone) => !isKnown(phone))) {
      world.fairStaff.push({ czs_auth_id: world.nextId(), uid, product_id, phone })
    }
    return ok(context, [], '授权成功')
  })
  app.delete('/api/store/product/del_auth/:id', signedIn, (context) => {
    const place = world.fairStaff.findIndex(
      ({ czs_auth_id, uid }) => czs_auth_id === Number(context.req.param('id')) && uid === context.var.person.user.uid,
    )
    // `findIndex` gives -1 when nothing matches, and `splice(-1, 1)` would then remove the last
    // record in the list, so this check has to come first.
    demand(place >= 0, '授权账号不存在')
    world.fairStaff.splice(place, 1)
    return ok(context, [], '删除成功')
  })
}) satisfies Routes
