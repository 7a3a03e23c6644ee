/*
 * Creates the posts of the sample world and shapes them for whoever reads them. createPosts turns
 * the handwritten entries and up to three products of each store into kept posts, sorted with the
 * latest first. postRecord joins a kept post with its author, topic, goods and the reader's likes
 * and follows, and postRow cuts that down for lists. Nothing that depends on the reader or on the
 * present time is stored, so both are worked out at each call. recommendations relies on the
 * sorting to pick the newest posts.
 */
import type { Merchant } from '../../src/api/records/company'
import type { LinkedGoods, Post, PostDetail, PushedCard } from '../../src/api/records/post'
import type { Product } from '../../src/api/records/product'
import { fairPicture, postPicture, productPicture, storePicture, sampleVideo } from '../pictures'
import type { World } from '.'
import { named, nameOf, type Person } from './people'
import { pick } from './rows'
import { DAY, HOUR, MINUTE, timeText } from './time'
import { topicCalled, topicOf } from './topics'

/** A post as it is kept; what depends on who reads it is worked out when it is sent. */
export interface KeptPost extends Pick<
  PostDetail,
  'community_id' | 'title' | 'content' | 'image' | 'video_link' | 'count_reply' | 'visit' | 'status' | 'refusal'
> {
  /**
   * The author; postRecord looks him up without a check, so he must be in world.people.
   */
  uid: number
  /** The store for which it was written, 0 without one. */
  mer_id: number
  topic_id: number
  /** The products that it shows. */
  goods: number[]
  /**
   * In ms. The posts are sorted by it, and postTime words it for the reader.
   */
  created: number
  /** Likes of people who aren't in this world, and of those who are. */
  likes: number
  /**
   * Uids, as a set, so that a user who likes a post twice counts once. The number shown is likes
   * plus the size of this set.
   */
  likedBy: Set<number>
  /** Among the topics that everybody talks about. */
  isHot?: boolean
  /**
   * Its presence makes recommendations treat the post as one that looks for something, and the
   * card then leads to this id instead of the post.
   */
  qiugou_id?: number
}

/**
 * The short form in which posts are written down here; keep, inside createPosts, turns it into a
 * KeptPost.
 */
interface Written {
  /**
   * A uid from createPeople, which makes 1 to 34.
   */
  by: number
  /** How long ago, in hours. */
  ago: number
  /**
   * The name of the topic, which topicCalled turns into the id that is kept.
   */
  topic: string
  title: string
  text: string
  pictures?: string[]
  /**
   * Gives the post the one sample video; without it video_link stays empty.
   */
  filmed?: true
  /** Parts of the names of what it shows. */
  goods?: string[]
  likes: number
  replies: number
  /**
   * Also decides the shares shown: postRecord divides the visits by VISITS_A_SHARE, so 12480 views
   * give 208.
   */
  views: number
  isHot?: true
  purchase?: number
}

/** By number. */
const POSTS: Record<number, Written> = {
  454: {
    by: 11,
    ago: 28,
    topic: '节能改造',
    title: '两家注塑机厂商宣布并购',
    text: '今早两家同时发了公告：品牌都保留，工厂和备件仓合并，年产能加起来排到行业第三。\n我们采购最关心两件事：老机器的售后归谁，备件会不会涨价。客服答复说质保照旧，备件目录下个月统一。手里有在途订单的，记得让对方补一份书面确认。',
    pictures: [storePicture(2), productPicture('injection-machine', 5), storePicture(5)],
    likes: 2316,
    replies: 0,
    views: 161_240,
    isHot: true,
  },
  470: {
    by: 5,
    ago: 3,
    topic: '缩水与飞边',
    title: '薄壁餐盒缩水怎么调，我用了三步',
    text: '先看模温再看保压，最后才动射速。把我的参数表贴出来，大家对照自己的机器。\n一、模温差超过 8 度先查水路，别急着加保压；二、保压切换点往后挪 2 毫米，分三段往下走；三、射速只动最后一段。这副 16 腔的餐盒模，废品率从 4.6% 降到 0.8%。',
    pictures: [postPicture(1), postPicture(2), productPicture('injection-machine', 5)],
    goods: ['薄壁注塑级'],
    likes: 1284,
    replies: 86,
    views: 12480,
    isHot: true,
  },
  455: {
    by: 16,
    ago: 23,
    topic: '节能改造',
    title: '伺服改造一年，电费单晒给大家看',
    text: '四台老机改完，一年省了十一万度。改造花了九万六，七个月回本。夜班温度也降下来了，师傅们说终于不用对着风扇开机。',
    pictures: [postPicture(3), productPicture('servo-motor', 5)],
    goods: ['伺服改造套件', '变频器 7.5KW'],
    likes: 863,
    replies: 41,
    views: 7630,
    isHot: true,
  },
  456: {
    by: 23,
    ago: 5,
    topic: '维修笔记',
    title: '射嘴漏胶，别急着换过胶圈',
    text: '今天又遇到一台，客户换了两次三件套还是漏。拆下来看，法兰面有一道 0.1 的划痕。研磨半小时，好了。附上判断顺序，收藏备用。',
    pictures: [postPicture(4)],
    goods: ['射嘴 法兰 止逆环'],
    likes: 352,
    replies: 18,
    views: 2940,
  },
  457: {
    by: 8,
    ago: 7,
    topic: '试模现场',
    title: '垃圾桶公模，第三次试模终于顶出顺了',
    text: '拔模角改到 1.5 度，顶针加了四支。看视频，周期 38 秒，比上一版快 6 秒。',
    pictures: [postPicture(5)],
    filmed: true,
    goods: ['家用垃圾桶模具'],
    likes: 517,
    replies: 26,
    views: 5120,
    isHot: true,
  },
  458: {
    by: 14,
    ago: 9,
    topic: '通用料早市',
    title: '余姚早市：ABS 稳，PP 拉丝小涨 50',
    text: '今早市场人不少，ABS 通用级报价持平，PP 拉丝涨 50 元，薄壁料货源偏紧。库里还有两车现货，下午四点前能装。',
    pictures: [productPicture('abs', 5), productPicture('pp', 9)],
    goods: ['AG-750', 'T30S'],
    likes: 96,
    replies: 7,
    views: 1830,
  },
  459: {
    by: 2,
    ago: 12,
    topic: '发货日记',
    title: '三件套今天发出 46 单，最远到喀什',
    text: '梅川仓库今天的包裹。每套出库前量三个尺寸，写在合格证背面。收到货尺寸不对，来回运费算我们的。',
    pictures: [postPicture(6), productPicture('bearing', 5), productPicture('screw', 2), postPicture(4)],
    goods: ['射嘴 法兰 止逆环', '深沟球轴承'],
    likes: 208,
    replies: 12,
    views: 1560,
  },
  460: {
    by: 27,
    ago: 15,
    topic: '机械手上岗',
    title: '五轴机械手装好第一周，夜班从四个人减到两个人',
    text: '原来两台机配一个取件工，现在机械手取件、剪水口、装箱一气呵成。最花时间的是夹具，前后改了三版。',
    pictures: [productPicture('robot', 5), productPicture('robot', 2), storePicture(5)],
    goods: ['850行程', '吸盘 夹具配件包'],
    likes: 741,
    replies: 33,
    views: 6480,
    isHot: true,
  },
  461: {
    by: 21,
    ago: 17,
    topic: '机械手上岗',
    title: '求购 200 吨注塑机配套机械手',
    text: '拉杆箱外壳取件，双臂，要能跟海科 250 吨机联机，月底前到厂。',
    pictures: [productPicture('robot', 1)],
    likes: 22,
    replies: 0,
    views: 640,
    purchase: 301,
  },
  462: {
    by: 19,
    ago: 26,
    topic: '再生料怎么选',
    title: '再生 PP 有异味？八成是清洗温度不够',
    text: '热洗 85 度以上，停留 12 分钟，再过一遍脱臭。样品袋放太阳下晒半天再闻，比什么仪器都准。',
    pictures: [productPicture('pp', 5), productPicture('crusher', 5)],
    goods: ['再生PP颗粒'],
    likes: 264,
    replies: 21,
    views: 3310,
  },
  463: {
    by: 10,
    ago: 30,
    topic: '行业展会专题',
    title: '松江馆踩点：三号馆停车最方便，记得从南门进',
    text: '华东国际塑料工业展快开了，我先来踩点。地铁出来走八分钟，二楼有充电桩和行李寄存。想一起拼车的留言。',
    pictures: [fairPicture(1), fairPicture(2), fairPicture(4), postPicture(7)],
    likes: 488,
    replies: 37,
    views: 8850,
    isHot: true,
  },
  464: {
    by: 15,
    ago: 34,
    topic: '改性料配方',
    title: '玻纤外露，三个地方排查',
    text: '料温、背压、模温。别一上来就加相容剂，先把背压提到 8 公斤看看。',
    likes: 133,
    replies: 9,
    views: 1720,
  },
  465: {
    by: 9,
    ago: 41,
    topic: '吹塑壁厚',
    title: '25 升桶底部偏薄，口模间隙这样修',
    text: '壁厚曲线第 18 到 24 点加厚 12%，底部从 1.4 到 2.1。跌落测试三米通过，附曲线截图。',
    pictures: [postPicture(2), productPicture('blow-machine', 5)],
    goods: ['双工位中空吹塑机'],
    likes: 176,
    replies: 11,
    views: 2060,
  },
  466: {
    by: 32,
    ago: 47,
    topic: '车间6S',
    title: '换模从 75 分钟到 22 分钟，我们只做了四件事',
    text: '模具架编号、水管快接、工具上墙、提前烘料。没花大钱，最贵的是快速接头，一百只一千多。\n现在谁来换都是一个速度，计划员终于敢排小单了。',
    pictures: [
      postPicture(8),
      productPicture('mould', 5),
      productPicture('valve', 2),
      storePicture(10),
      postPicture(3),
      productPicture('mould-base', 5),
    ],
    goods: ['模具快速接头'],
    likes: 1506,
    replies: 92,
    views: 15730,
    isHot: true,
  },
  467: {
    by: 29,
    ago: 52,
    topic: '色母配色',
    title: '莫兰迪绿到底怎么配',
    text: '客户给了一个杯子让照着做，打了五版。白母 3%，绿 0.4%，再加一点点黑，灯箱下看终于对了。',
    pictures: [productPicture('masterbatch', 1), productPicture('masterbatch', 6)],
    goods: ['来样配色'],
    likes: 392,
    replies: 28,
    views: 4210,
  },
  468: {
    by: 1,
    ago: 60,
    topic: '注塑调机',
    title: '160 吨机做收纳盒，这个周期算快吗',
    text: '产品 210 克，壁厚 1.8，现在 31 秒一模。冷却占了 17 秒，想听听大家的意见。',
    pictures: [postPicture(1)],
    goods: ['HK-160S'],
    likes: 47,
    replies: 15,
    views: 980,
  },
  469: {
    by: 18,
    ago: 70,
    topic: '挤出稳定',
    title: '管材表面有水波纹，最后发现是真空箱的密封条',
    text: '查了料、查了温度、查了牵引，三天。密封条十二块钱。',
    pictures: [productPicture('pipe', 5), productPicture('extruder', 5)],
    likes: 655,
    replies: 44,
    views: 7020,
  },
}

/** What people of the stores write about their goods. */
const NEWS: ((name: string, info: string) => Pick<Written, 'title' | 'text' | 'topic'>)[] = [
  (name, info) => ({
    topic: '发货日记',
    title: `${name} 今天装车`,
    text: `${info}。装车前又检查了一遍，照片发给大家放心。同款还有现货，今天下单后天就能走。`,
  }),
  (name, info) => ({
    topic: '维修笔记',
    title: `${name} 用前必看`,
    text: `很多朋友问怎么选型，统一回复一下：${info}。把产品图纸和产量发给我，半小时内给您建议。`,
  }),
  (name, info) => ({
    topic: '行业展会专题',
    title: `${name} 带到展会现场`,
    text: `${info}。开展三天都有样机演示，带上您的料来试。`,
  }),
]

/**
 * Must stay above the numbers in POSTS, the highest of which is 470, or two posts would share a
 * community_id.
 */
const FIRST_OF_STORES = 500
const FIRST_STAFF = 4
/**
 * The uids from FIRST_STAFF on, 4 to 34, are the 31 users whom createPeople makes from its
 * nicknames. Raising this without adding nicknames there would give posts an author who doesn't
 * exist.
 */
const STAFF = 31
/** The user who keeps a store himself writes there. */
const OWNERS: Record<number, number> = { 208: 2 }

export function createPosts(products: Product[], merchants: Merchant[], now: number): KeptPost[] {
  // Counts the time back from now in hours, plus up to 49 minutes taken from the number so that
  // posts don't fall on the same minute of the hour: post 470 is 3 hours and 20 minutes old. Each
  // part of a name in post.goods stands for the first product whose name contains it, and one that
  // matches no product makes the start fail.
  const keep = (community_id: number, post: Written, mer_id = 0, goods: number[] = []): KeptPost => ({
    community_id,
    mer_id,
    title: post.title,
    content: post.text,
    image: post.pictures ?? [],
    uid: post.by,
    topic_id: topicCalled(post.topic),
    video_link: post.filmed ? sampleVideo : '',
    count_reply: post.replies,
    visit: post.views,
    likes: post.likes,
    likedBy: new Set(),
    status: 1,
    refusal: '',
    isHot: post.isHot,
    qiugou_id: post.purchase,
    created: now - post.ago * HOUR - (community_id % 50) * MINUTE,
    goods: [
      ...goods,
      ...(post.goods ?? []).map((part) => products.find(({ store_name }) => store_name.includes(part))!.product_id),
    ],
  })
  const written = Object.entries(POSTS).map(([number, post]) => keep(Number(number), post))
  // The first three products of each store get a post, one for each text in NEWS; a store with
  // fewer products gets fewer posts.
  const ofStores = merchants.flatMap(({ mer_id }, store) =>
    products
      .filter((product) => product.mer_id === mer_id)
      .slice(0, NEWS.length)
      .map((product, place) => {
        // Unique for each pair of store and place, because place stays below NEWS.length. The
        // third store's second product has 2 * 3 + 1 = 7 and so becomes post 507. A store with
        // fewer products leaves a gap in the numbers.
        const turn = store * NEWS.length + place
        // Just the first three words, so that the titles made from it stay short.
        const name = product.store_name.split(' ').slice(0, 3).join(' ')
        // The remainders vary the posts and yet give the same ones at every start. For turn 7 that
        // means up to 2 pictures, 131 likes, 379 views and an age of 80 + 130 + 74 = 284 hours. As
        // the age is at least 80 hours, these posts come after the handwritten ones, of which the
        // oldest is 70 hours old. Adding place to store gives the products of one store different
        // texts.
        return keep(
          FIRST_OF_STORES + turn,
          {
            ...NEWS[(place + store) % NEWS.length]!(name, product.store_info),
            by: OWNERS[mer_id] ?? FIRST_STAFF + (store % STAFF),
            ago: 80 + place * 130 + ((store * 37) % 120),
            pictures: product.slider_image.slice(0, 1 + (turn % 3)),
            likes: (turn * 53) % 240,
            replies: 0,
            views: 200 + ((turn * 397) % 2600),
          },
          mer_id,
          [product.product_id],
        )
      }),
  )
  // The latest first; recommendations takes the first match as the newest.
  return [...written, ...ofStores].sort((a, b) => b.created - a.created)
}

/** Whom the users follow from the start. */
export const createFollowed = () =>
  new Map<number, Set<number>>([
    [1, new Set([5, 8, 16, 23, 27, 32, 2, 10])],
    [2, new Set([1, 5, 14, 29])],
    ...[5, 8, 14, 23, 27].map((uid): [number, Set<number>] => [uid, new Set([1, 2])]),
  ])

/**
 * False for a reader who isn't known and for a user without an entry in followed, so callers may
 * pass undefined.
 */
export const isFollowing = ({ followed }: World, person: Person | undefined, uid: number) =>
  !!person && !!followed.get(person.user.uid)?.has(uid)

function linkedGoods({ products }: World, id: number): LinkedGoods {
  const product = products.find(({ product_id }) => product_id === id)
  // A post keeps ids only, so a product that is no longer listed gives an empty entry here instead
  // of an error for the whole post.
  if (!product) return {}
  return {
    spu: {
      ...pick(product, 'product_id', 'product_type', 'image', 'store_name', 'price', 'sys_labels'),
      product: pick(product, 'is_yijia'),
    },
  }
}

/**
 * The limits must rise, since postTime takes the first one that is above the age.
 */
const AGES: [below: number, unit: number, text: string][] = [
  [HOUR, MINUTE, '分钟前'],
  [DAY, HOUR, '小时前'],
  [7 * DAY, DAY, '天前'],
]
/** The server words the time of a post itself. */
export function postTime(created: number, now: number) {
  // An age of 90 minutes is past the first limit but below a day, so it is divided by HOUR and
  // rounded down to 1 hour.
  const age = now - created
  // Also catches a time slightly ahead of now, where the age is negative.
  if (age < MINUTE) return '刚刚'
  // From 7 days on no limit fits; the empty array then leaves unit undefined, and the date itself
  // is shown, cut to sixteen characters.
  const [, unit, text] = AGES.find(([below]) => age < below) ?? []
  return unit ? `${Math.floor(age / unit)}${text}` : timeText(created).slice(0, 16)
}

/** So many readers does it take until one passes a post on. */
const VISITS_A_SHARE = 60

/** A post with all that any page shows of it. */
export function postRecord(world: World, post: KeptPost, reader?: Person): PostDetail {
  const { user } = world.people.get(post.uid)!
  const topic = topicOf(post.topic_id)
  // The store for which the post was written goes first, then the one that the author keeps. User
  // 2's own post 459 thus shows store 208 although it was kept with mer_id 0.
  const mer_id = post.mer_id || user.mer_id
  // The author's phone goes out as account just with posts written for a store; otherwise
  // post.mer_id is 0, and spreading 0 adds nothing. relevance_id tells whether the reader has
  // liked the post: its own number if so, null if not or without a reader. video_first_link stays
  // empty without a video, and else is the first picture, if there is one.
  return {
    ...pick(post, 'community_id', 'qiugou_id', 'title', 'content', 'image', 'video_link', 'count_reply', 'visit'),
    ...pick(post, 'status', 'refusal'),
    author: {
      ...pick(user, 'uid', 'avatar'),
      nickname: nameOf(user),
      mer_id,
      ...(post.mer_id && { account: user.phone }),
    },
    is_fans: isFollowing(world, reader, post.uid) ? 1 : 0,
    create_time: postTime(post.created, world.now()),
    topic: topic && pick(topic, 'topic_id', 'topic_name'),
    title_o: post.title,
    relevance: post.goods.map((id) => linkedGoods(world, id)),
    relevance_id: reader && post.likedBy.has(reader.user.uid) ? post.community_id : null,
    count_start: post.likes + post.likedBy.size,
    count_share: Math.round(post.visit / VISITS_A_SHARE),
    video_first_link: post.video_link && (post.image[0] ?? ''),
    is_ruzhu: mer_id ? 1 : 0,
    tiaozhuan_id: 0,
  }
}

/** The same in lists. */
export function postRow(world: World, post: KeptPost, reader?: Person): Post {
  // The author is taken apart from the rest because lists get fewer of his fields: mer_id is left
  // out.
  const { author, ...record } = postRecord(world, post, reader)
  return {
    ...pick(record, 'community_id', 'qiugou_id', 'is_fans', 'create_time', 'topic', 'title', 'title_o', 'content'),
    ...pick(record, 'image', 'video_link', 'relevance', 'relevance_id'),
    ...pick(record, 'count_start', 'count_reply', 'count_share', 'visit'),
    author: author && pick(author, 'uid', 'avatar', 'nickname', 'account'),
  }
}

/** What the socket recommends in passing: a post, and who is looking for something. */
export function recommendations({ posts, people }: World) {
  // With the posts as created, these are 461, which has a qiugou_id, and 470, the newest hot one.
  const [wanted, talkedAbout] = [posts.find(({ qiugou_id }) => qiugou_id), posts.find(({ isHot }) => isHot)]
  // The hot post comes before the wanted one. A kind of which there is no post is dropped, so the
  // list may hold two cards, one or none.
  const cards = [talkedAbout, wanted].flatMap((post): PushedCard[] => {
    if (!post) return []
    const { avatar, nickname } = named(people.get(post.uid)!.user)
    // The type says what the id belongs to: 3 goes with a qiugou_id, 2 with a community_id. Post
    // 461 gives type 3 and id 301.
    const target = post.qiugou_id ? { type: 3, id: post.qiugou_id } : { type: 2, id: post.community_id }
    return [{ ...target, avatar, author: nickname, title: post.title }]
  })
  return { type: 'xuanfu_msg', data: { data: cards } }
}
