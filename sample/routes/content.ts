/*
 * Answers with the app's articles, categories and special offers as JSON, and with plain HTML
 * pages for the phone's browser. The JSON routes hand their data to ok, while the HTML ones let
 * webPage set a title and a body into one shared frame. Nothing here changes the world; the offer
 * of purchase requests is the one answer worked out from it.
 */
import { ok } from '../reply'
import type { Routes } from '../server'
import { activities } from '../world/activities'
import { articles, versions } from '../world/articles'
import { industries } from '../world/industries'
import { trialOffer } from '../world/membership'
import { partnerOffer } from '../world/partners'
import { purchaseOffer } from '../world/purchaseRequests'
import { demand } from '../world/refusal'

/** A page for the phone's browser. */
const webPage = (title: string, body: string) =>
  `<!doctype html><html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>body{max-width:40em;margin:0 auto;padding:24px 20px 60px;font:16px/1.8 "PingFang SC","Noto Sans CJK SC",sans-serif;color:#333}
h1{font-size:22px}h3{margin:1.4em 0 .2em;font-size:17px}p{margin:.4em 0}</style>
<h1>${title}</h1>${body}</html>`

export default ((app, world) => {
  app.get('/api/article/version_list', (context) => ok(context, versions))
  app.get('/api/qiugou/getcategorylist', (context) => ok(context, industries))

  /** What is offered on pages of their own, by number; activities have one too. */
  const offers = new Map<number, () => object>([
    [1050, () => trialOffer],
    [1056, () => purchaseOffer(world)],
    [1058, () => partnerOffer],
  ])
  app.get('/api/article/spe_product/:id', (context) => {
    const id = Number(context.req.param('id'))
    // Activities come first, so an activity hides an offer of the same number. Offers are kept as
    // functions so that purchaseOffer sees the world as it is at the request, not as it was when
    // the routes were set up.
    const offer = activities.get(id) ?? offers.get(id)?.()
    demand(offer, '活动不存在或已结束')
    return ok(context, offer)
  })

  app.get('/static/diy/view3.html', (context) => {
    const article = articles.get(Number(context.req.query('id')))
    // The content goes into the page as markup, so it has to be HTML already. A missing id becomes
    // NaN and ends as not found.
    return article ? context.html(webPage(article.title, article.content.content)) : context.notFound()
  })
  app.get('/lottery/index', (context) =>
    context.html(webPage('会员日抽奖', '<p>每位会员每天可抽一次。本期奖品：缠绕膜一箱、一百积分、展会门票。</p>')),
  )

  app.get('/static/diy/sale-rules.html', (context) =>
    context.html(
      webPage(
        '秒杀规则',
        '<p>每场秒杀持续两小时，库存售完即止。</p><p>每人每场限购数量见商品页，下单后十五分钟内付款有效。</p><p>秒杀商品不与优惠券同时使用，质保和退换与日常商品一样。</p>',
      ),
    ),
  )
}) satisfies Routes
