/*
 * Feeds the home page: settings, ads, product blocks, the red envelope, and the messages and
 * notices that pop up. Most answers are put together at the request from the world and from fixed
 * content, with times told relative to now. Three routes leave something behind: ad visits are
 * recorded, a claimed envelope is marked and paid, and read messages are remembered, so that
 * zh_tanchuang2 no longer brings them.
 */
import type {
  Activity,
  FairNotice,
  GlobalConfig,
  HomeBlocks,
  NoticeData,
  RedEnvelope,
} from '../../src/api/records/home'
import { ok, pageOf, refuse } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { ads, SPLASH } from '../world/ads'
import { allCategories } from '../world/categories'
import { actions, fairNotices, menu, posts, purchases } from '../world/content'
import { newInvitations } from '../world/invitations'
import { toCents } from '../world/money'
import { FLASH_SALE, GROUP_BUY } from '../world/offers'
import { receiveRedEnvelope } from '../world/payouts'
import { masked } from '../world/people'
import { rankedProduct } from '../world/rows'
import { HOUR, timeText } from '../world/time'

/**
 * Where the people quoted in messages begin in world.people. The place in the list is added to it,
 * so there must be a person for each number from here on.
 */
const FIRST_OTHER = 4
const QUOTED = 6

export default ((app, world) => {
  // Taken once, when the routes are set up. Changes inside these objects are seen later, but
  // putting a new object in their place in the world would not be.
  const { settings, products, merchants } = world

  app.get('/api/article/is_show_config', (context) => {
    const config: GlobalConfig = {
      value: settings.hidesSelling ? '142' : '141',
      is_show_hehuo: settings.seeksPartners ? '1' : '0',
      is_show_zz: '1',
      is_show_zh: '1',
      youshang_image: '/static/vip.svg',
      youshang_word: '塑料展门票开抢',
      youshang_url: '/pagePro/detail/index?id=22601&type=0&product_id=22601',
    }
    return ok(context, config)
  })

  app.get('/api/common/sysconfig', (context) => ok(context, settings.release))

  app.get('/api/article/gg_visit', (context) => {
    world.adVisits.push(Number(context.req.query('gg_id')))
    return ok(context)
  })

  app.get('/api/article/gg/:position', (context) => {
    const position = Number(context.req.param('position'))
    // The splash position is empty while the setting is off, and a position without ads gives an
    // empty list instead of an error.
    const all = position === SPLASH && !settings.showsSplash ? [] : (ads.get(position) ?? [])
    // Without a limit the whole list goes out; with one, just the page asked for.
    return ok(context, context.req.query('limit') ? pageOf(context, all) : all)
  })

  app.get('/api/common/homeinfo', (context) => {
    const ofKind = (kind: number) => ({
      list: products.filter(({ product_type }) => product_type === kind).map(rankedProduct),
    })
    const blocks: HomeBlocks = {
      cateinfo: { list: menu },
      group: ofKind(GROUP_BUY),
      seckill: ofKind(FLASH_SALE),
      spec_sub: { list: [] },
    }
    return ok(context, blocks)
  })

  app.get('/api/store/product/category/messages', (context) => {
    const messages = actions.map((message, place): Activity => {
      const { user } = world.people.get(FIRST_OTHER + place)!
      return { avatar: user.avatar, account: masked(user.phone), message }
    })
    return ok(context, messages)
  })

  app.get('/api/user/hongbao_info', (context) => {
    const { redEnvelope } = settings
    // There are three answers: an empty object without an envelope, the times alone, or the times
    // with the amount once this person has claimed it.
    if (!redEnvelope) return ok(context, {} satisfies RedEnvelope)
    // Somebody not signed in is looked up as 0, so that number must not be among those who
    // claimed.
    const uid = context.var.person?.user.uid ?? 0
    const envelope: RedEnvelope = {
      hongbao_start_time: timeText(redEnvelope.start),
      hongbao_end_time: timeText(redEnvelope.end),
      hongbao: redEnvelope.claimed.has(uid) ? redEnvelope.amount : undefined,
    }
    return ok(context, envelope)
  })

  app.get('/api/user/get_hongbao', signedIn, (context) => {
    const { user } = context.var.person
    const { redEnvelope } = settings
    if (!redEnvelope || world.now() > redEnvelope.end) return refuse(context, '红包活动已结束')
    if (redEnvelope.claimed.has(user.uid)) return refuse(context, '您已经领取过红包了')
    // Nothing is awaited between the check above and this line, so two requests from one person
    // cannot both pass it. The mark is set before the money is booked.
    redEnvelope.claimed.add(user.uid)
    receiveRedEnvelope(world, context.var.person, toCents(redEnvelope.amount))
    return ok(context, { hongbao: redEnvelope.amount })
  })

  app.get('/api/article/tanchuang_list', (context) => {
    const ago = (hours: number) => timeText(world.now() - hours * HOUR)
    // The times are made up from the place in each list: the last three merchants joined 2, 3 and
    // 4 hours ago, requests are 3, 9 and 15 minutes old, and posts 3, 23 and 43 hours. Replies are
    // counted from the world's own post, or as 0 if it is not there.
    const notices: NoticeData = {
      is_ruzhu: context.var.person?.user.mer_id ? 1 : 0,
      merchant_list: merchants
        .slice(-3)
        .map(({ mer_avatar, mer_name }, place) => ({ mer_avatar, mer_name, ruzhu_time: `${place + 2}小时前` })),
      qiugou_list: purchases.map((purchase, place) => ({ ...purchase, qiugou_time: `${place * 6 + 3}分钟前` })),
      community_list: posts.map((post, place) => ({
        ...post,
        count_reply: world.posts.find((one) => one.community_id === post.community_id)?.count_reply ?? 0,
        create_time: ago(place * 20 + 3),
      })),
      product_list: products
        .filter(({ is_good }) => is_good)
        .slice(0, QUOTED)
        .map((product, place) => {
          // Six products at most are quoted, by the people numbered 4 to 9. Each product needs a
          // known category and merchant, as both are read without a check. The second-level
          // category is the number without its last two digits: 1203 gives 12.
          const { user } = world.people.get(FIRST_OTHER + place)!
          return {
            product_id: product.product_id,
            cate_name: allCategories.find(({ store_category_id }) => store_category_id === product.cate_id)!.cate_name,
            erji_cate_id: Math.floor(product.cate_id / 100),
            is_yijia: product.is_yijia,
            m_svip_price: product.m_svip_price,
            price: product.price,
            thumb_image: product.image,
            mer_phone: merchants.find(({ mer_id }) => mer_id === product.mer_id)!.service_phone,
            baojia_data: { avatar: user.avatar, account: masked(user.phone), baojia_time: `${place + 1}分钟前` },
          }
        }),
    }
    return ok(context, notices)
  })

  app.get('/api/store/product/my_yq2', (context) => {
    const { person } = context.var
    return ok(context, person ? newInvitations(world, person) : [])
  })

  app.get('/api/store/product/zh_tanchuang2', (context) => {
    const { person } = context.var
    // Without a person the condition fails for each notice, so the list is empty for somebody not
    // signed in.
    const unread: FairNotice[] = fairNotices.filter(({ msg_id }) => person && !person.read.includes(msg_id))
    return ok(context, unread)
  })

  app.get('/api/qiugou/read_msg', signedIn, (context) => {
    // Reading a message again adds its number again, which changes nothing for the search in this
    // list above.
    context.var.person.read.push(Number(context.req.query('msg_id')))
    return ok(context)
  })
}) satisfies Routes
