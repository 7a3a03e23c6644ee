/*
 * Lets a signed-in member become a partner and shows the ranking of partners, one page at a time.
 */
import type { PartnerApplication } from '../../src/api/records/partner'
import { ok, pageOf } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { partnerRanking } from '../world/partners'
import { demand } from '../world/refusal'

export default ((app, world) => {
  /** The page for whoever follows a link asks nothing; what the form asks has to be there. */
  app.post('/api/user/apply_msvip_spread', signedIn, async (context) => {
    // JSON.parse throws on empty text, so an empty body is read as {}. That has no keys and skips
    // the form's checks, while a single key is enough to demand all four fields.
    const application = JSON.parse((await context.req.text()) || '{}') as Partial<PartnerApplication>
    const { user } = context.var.person
    demand(user.is_msvip_spread !== 1, '您已是城市合伙人')
    if (Object.keys(application).length) {
      const { hangye, job, phone, email } = application
      demand(hangye && job && phone && email, '请填写完整的申请信息')
      demand(phone === user.phone, '联系手机与会员账号不一致')
    }
    user.is_msvip_spread = 1
    return ok(context)
  })

  app.get('/api/user/msvip_spread_rank2', (context) => {
    const ranking = partnerRanking(world, context.var.person)
    // Only the list is cut to a page; the ranking's other fields go out unchanged.
    return ok(context, { ...ranking, list: pageOf(context, ranking.list) })
  })
}) satisfies Routes
