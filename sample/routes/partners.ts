import type { PartnerApplication } from '../../src/api/records/partner'
import { ok } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { partnerOffer, partnerRanking } from '../world/partners'
import { demand } from '../world/refusal'

const OFFER = '1058'

export default ((app, world) => {
  app.get('/api/article/spe_product/:id', (context, next) =>
    context.req.param('id') === OFFER ? Promise.resolve(ok(context, partnerOffer)) : next(),
  )

  /** The page for whoever follows a link asks nothing; what the form asks has to be there. */
  app.post('/api/user/apply_msvip_spread', signedIn, async (context) => {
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
    const { page = 1, limit = 10 } = context.req.query()
    const { list, ...rest } = partnerRanking(world, context.var.person)
    const start = (Number(page) - 1) * Number(limit)
    return ok(context, { ...rest, list: list.slice(start, start + Number(limit)) })
  })
}) satisfies Routes
