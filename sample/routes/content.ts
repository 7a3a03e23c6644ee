import type { ShareConfig } from '../../src/api/records/content'
import { ok, refuse } from '../reply'
import type { Routes } from '../server'
import { articles, versions } from '../world/articles'
import { shareTexts } from '../world/content'
import { albumsOf } from '../world/highlights'
import { industries } from '../world/industries'
import { createIssues } from '../world/magazine'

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

  app.get('/api/article/detail/:id', (context) => {
    const article = articles.get(Number(context.req.param('id')))
    return article ? ok(context, article) : refuse(context, '文章不存在或已下架')
  })

  app.get('/static/diy/view3.html', (context) => {
    const article = articles.get(Number(context.req.query('id')))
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

  app.get('/api/common/share_config', (context) => {
    const { type = '', id } = context.req.query()
    const isProduct = type === 'product' || type === 'companyGoods'
    const product = isProduct && world.products.find(({ product_id }) => product_id === Number(id))
    const store = type.startsWith('merchant') && world.merchants.find(({ mer_id }) => mer_id === Number(id))
    const request = type === 'qiugou' && world.purchases.find(({ qiugou_id }) => qiugou_id === Number(id))
    const issue = type === 'zz' && createIssues(world.now()).find(({ zz_id }) => zz_id === Number(id))
    const album = type === 'huaxu' && albumsOf(world).find(({ product_id }) => product_id === Number(id))
    let config: ShareConfig = shareTexts[type] ?? shareTexts.default!
    if (product) {
      config = {
        share_title: product.store_name,
        share_title_o: `${product.store_name} ￥${product.price}`,
        share_content: product.store_info,
        share_tupian: product.image,
      }
    } else if (request) {
      config = {
        share_title: `求购：${request.title}`,
        share_title_o: `求购 ${request.title} ${request.qiugou_num}`,
        share_content: request.content || '有货的老板，点开直接联系买家。',
        share_tupian: request.image[0] ?? shareTexts.default!.share_tupian,
      }
    } else if (issue) {
      config = {
        share_title: issue.zz_name,
        share_title_o: issue.zz_name,
        share_content: issue.jcyl,
        share_tupian: issue.cover1,
      }
    } else if (album) {
      config = {
        share_title: `${album.zhanhui_name} 现场花絮`,
        share_title_o: `${album.image_count}张照片，看看有没有您`,
        share_content: '开幕、展台、新品、论坛，都在这一册。',
        share_tupian: album.image,
      }
    } else if (store) {
      config = {
        share_title: store.mer_name,
        share_title_o: `${store.mer_name}，${store.category_name}`,
        share_content: store.mer_info,
        share_tupian: store.mer_avatar,
      }
    }
    return ok(context, config)
  })

  /** The page behind a shared link leads straight into the app, and hands on who shared it where nothing else is said. */
  app.get('/share/pages/:kind/index', (context) => {
    const { shareParams = '', uid = '', spread_uid = uid } = context.req.query()
    const sharer =
      uid && shareParams && !shareParams.includes('?') ? `?${new URLSearchParams({ uid, spread_uid })}` : ''
    return context.redirect(`/#${encodeURI(shareParams)}${sharer}`)
  })
}) satisfies Routes
