/*
 * Keeps the requests of people who want to buy: it seeds them, shows them to readers, and lets
 * people post, change and unlock them. createPurchases fills a compact list out to kept records,
 * whose times are counted back from the start. No step stores a status: a request counts as
 * reviewed once the clock reaches `approved`, and rewardPurchases, called after that, pays its
 * points. unlockPurchase adds a supplier to `unlockedBy`, and maySee reads that set when
 * purchaseRow and purchaseDetail decide whether to give away phone and email.
 */
import type { PurchaseAnswers, PurchaseDetail, PurchaseOffer, PurchaseRow } from '../../src/api/records/purchase'
import { bannerPicture, productPicture, sampleVideo, type ProductKind } from '../pictures'
import type { World } from '.'
import { allCategories } from './categories'
import { purchases as announced } from './content'
import { sum } from './money'
import { isMobile, masked, named, type Person } from './people'
import { isFollowing } from './posts'
import { POINTS } from './promises'
import { demand } from './refusal'
import { pick } from './rows'
import { DAY, HOUR, timeOf, timeText } from './time'
import { movePoints } from './wallet'

/** What it costs to see who wants to buy. */
export const UNLOCK_POINTS = 20
/** How long the platform takes to review a request. */
const REVIEW = 20_000

/** What somebody wants to buy, as it is kept. */
export interface KeptPurchase extends PurchaseAnswers {
  /**
   * Seeded requests count up from FIRST by their place, written ones take world.nextId().
   */
  qiugou_id: number
  uid: number
  created: number
  /** When the platform lets suppliers see it. */
  approved: number
  /**
   * Makes rewardPurchases pay only once. A change to the request leaves it as it is, so passing a
   * second review brings no more points.
   */
  isRewarded: boolean
  views: number
  /** How many others keep it. */
  keepers: number
  /**
   * Uids of those in this world who keep it; the page shows `keepers` plus the size of this set.
   */
  keptBy: Set<number>
  /**
   * Uids of those who have unlocked it. The buyer himself doesn't get in here, as maySee lets him
   * through before anything is charged.
   */
  unlockedBy: Set<number>
  /** How often each supplier has called; 0 stands for those who aren't in this world. */
  calls: Map<number, number>
}

/**
 * A seed entry. `ago` is in hours, `shown` is a kind of picture followed by the numbers of its
 * pictures, and any other field of a kept request may be given to replace its default.
 */
type Wanted = Pick<PurchaseAnswers, 'title' | 'qiugou_num' | 'content' | 'company' | 'address' | 'linker'> &
  Partial<KeptPurchase> & { uid: number; category: string; ago: number; shown?: [ProductKind, ...number[]] }

/**
 * Uid of the person who posts the two requests that start from `own`.
 */
const BUYER = 1
/**
 * Uid of the person who posts one of the seeds and has already unlocked three others.
 */
const STORE = 2

/**
 * Takes the buyer and the goods as short tuples, so that an entry of the list stays readable;
 * whatever is special about it goes into `more`.
 */
function want(
  [uid, linker, company, address]: [uid: number, linker: string, company: string, address: string],
  ago: number,
  [category, title, qiugou_num, content = '']: [category: string, title: string, count: string, content?: string],
  more: Partial<Wanted> = {},
): Wanted {
  // `more` has to come last: the entries with announcedAs pass an empty title and count and get
  // the real ones, with linker and company, from there.
  return { uid, linker, company, address, ago, category, title, qiugou_num, content, ...more }
}

const own: Parameters<typeof want>[0] = [BUYER, '王建国', '上海建国塑料制品有限公司', '上海市-上海市']

/** Popups tell of them, too. */
const announcedAs = (place: number) =>
  pick(announced[place]!, 'linker', 'phone', 'company', 'title', 'qiugou_num', 'content')

/** The latest first. */
const wanted = (now: number): Wanted[] => [
  want(
    [24, '孙工', '无锡某家电配件厂', '江苏省-无锡市'],
    1,
    ['通用塑料', 'ABS 白色注塑级 光泽度高 做空调面板', '15吨', '月用量稳定，要带材质证明和 RoHS 报告。'],
    {
      shown: ['abs', 1],
      approved: Infinity,
    },
  ),
  want([21, '沈女士', '', '浙江省-嘉兴市'], 3, ['自动化', '', ''], { ...announcedAs(0), shown: ['robot', 1, 2, 5] }),
  want([22, '老郭', '', '河南省-郑州市'], 9, ['改性塑料', '', ''], { ...announcedAs(1), shown: ['pp', 1] }),
  want(own, 26, ['包装容器', '塑料周转箱 600×400 加强底', '500只', '蓝色，侧面印厂名，单箱承重 40 公斤以上。'], {
    shown: ['box', 1, 6],
    calls: new Map([[0, 9]]),
    keepers: 6,
  }),
  want(
    [9, '王厂长', '台州某吹塑制品厂', '浙江省-台州市'],
    30,
    ['卧式注塑机', '二手卧式注塑机 160 吨 伺服', '2台', '五年内的机器，能现场试机，含运输报价。'],
    {
      shown: ['injection-machine', 6, 1],
      video_link: sampleVideo,
      keepers: 1128,
    },
  ),
  want(
    [33, '阿峰', '惠州某电子壳体厂', '广东省-惠州市'],
    33,
    ['工程塑料', 'ABS 黑色改性塑料 阻燃 V0', '5吨', '1.6 毫米过 UL94 V0，哑面，做充电器外壳。'],
    {
      shown: ['abs', 6],
    },
  ),
  want(
    [4, '陈工', '宁波某小家电厂', '浙江省-宁波市'],
    38,
    ['塑化部件', '螺杆料筒 直径 45 双金属', '3套', '配 120 吨机，PA66 加 30% 玻纤用，图纸可以发。'],
    {
      shown: ['screw', 1],
    },
  ),
  want(
    [6, '刘姐', '苏州某包装公司', '江苏省-苏州市'],
    46,
    ['薄膜', '缠绕膜 机用 每月稳定要货', '120卷', '宽 500，净重 15 公斤，预拉伸 250%。'],
    {
      shown: ['film', 1],
    },
  ),
  want(
    [26, '唐经理', '长沙某食品包装厂', '湖南省-长沙市'],
    52,
    [
      '注塑模具',
      '薄壁餐盒注塑模具 16 腔 带热流道 配 450 吨高速机 周期 5 秒以内',
      '1副',
      '650 毫升圆碗，克重 14.5 克，交样 45 天。',
    ],
    {
      shown: ['mould', 1],
    },
  ),
  want(
    [STORE, '李梅', '上海梅川塑机配件有限公司', '上海市-上海市'],
    60,
    ['液压元件', '叶片泵 PV2R 型 库存或新品都可以', '20台', '做配件现货，要含税，质保一年。'],
    {
      shown: ['valve', 1],
      calls: new Map([[0, 3]]),
    },
  ),
  want([29, '丽丽', '金华某杯壶厂', '浙江省-金华市'], 70, [
    '工程塑料',
    'Tritan 替代料 透明 食品级',
    '3吨',
    '做运动水杯，耐 96 度热水，先寄 25 公斤试料。',
  ]),
  want(
    [32, '顾工', '南通某周转箱厂', '江苏省-南通市'],
    75,
    ['粉碎机', '强力粉碎机 能吃整只周转箱', '1台', '投料口不小于 600×500，刀片要耐用。'],
    {
      shown: ['crusher', 1],
    },
  ),
  want(
    [27, '程工', '合肥某汽车内饰件厂', '安徽省-合肥市'],
    90,
    ['温控冷却', '冷水机 10 匹 风冷', '2台', '配两台 280 吨机，夏天车间 38 度要扛得住。'],
    {
      shown: ['chiller', 1],
      unlockedBy: new Set([STORE]),
      calls: new Map([
        [STORE, 2],
        [0, 1],
      ]),
    },
  ),
  want(
    [18, '赵经理', '天津某管道公司', '天津市-天津市'],
    98,
    ['挤出生产线', 'PE 给水管生产线 110 到 315', '1条', '带在线称重，含安装调试，两个月内投产。'],
    {
      shown: ['pipe', 1],
      unlockedBy: new Set([STORE]),
      calls: new Map([[STORE, 1]]),
    },
  ),
  want(
    [7, '阿强', '慈溪某电器厂', '浙江省-宁波市'],
    110,
    ['电气元件', '伺服电机 驱动器 一拖一', '6套', '旧机改造用，18.5 千瓦，要有人上门调。'],
    {
      shown: ['servo-motor', 1],
      unlockedBy: new Set([STORE]),
    },
  ),
  want(
    [13, '林生', '汕头某玩具厂', '广东省-汕头市'],
    120,
    ['色母粒', '彩色母粒 12 色 过 EN71', '600公斤', '按色板打样，每色 50 公斤。'],
    {
      shown: ['masterbatch', 1],
    },
  ),
  want([34, '韩老板', '沧州某瓶盖厂', '河北省-沧州市'], 130, ['模具配件', '热流道温控箱 12 路', '2台'], {
    shown: ['hot-runner', 1],
  }),
  want(own, 9 * 24, ['干燥除湿', '除湿干燥机 100 公斤', '1台', 'PA66 用，露点 -40 度。'], {
    shown: ['dryer', 1],
    calls: new Map([[0, 3]]),
    end_time: timeText(now - 2 * DAY),
  }),
  want([20, '吴工', '厦门某卫浴厂', '福建省-厦门市'], 150, [
    '供料混料',
    '中央供料系统 18 台机',
    '1套',
    '先出方案，有同行业案例优先。',
  ]),
  want(
    [31, '苏老板', '泉州某管件厂', '福建省-泉州市'],
    160,
    ['管材管件', 'PPR 管件注塑加工 长期合作', '10万只', '模具自带，找 200 吨左右有空机的厂。'],
    {
      shown: ['pipe', 6],
    },
  ),
  want([12, '老蔡', '温岭某鞋材厂', '浙江省-台州市'], 175, ['通用塑料', 'TPR 颗粒 鞋底用 硬度 55', '8吨']),
  want(
    [28, '周周', '杭州某日化包材公司', '浙江省-杭州市'],
    190,
    ['包装容器', '洗手液瓶 500 毫升 配泵头', '2万只', '瓶身透明，泵头白色，可以开新模。'],
    {
      shown: ['bottle', 1],
    },
  ),
  want(
    [16, '海工', '青岛某家电配件厂', '山东省-青岛市'],
    210,
    ['自动化', '输送带 3 米 带爬坡', '4条', '机边接件用，宽 400，带挡边。'],
    {
      shown: ['conveyor', 1],
    },
  ),
  want(
    [30, '老孟', '徐州某再生颗粒厂', '江苏省-徐州市'],
    230,
    ['造粒机', '双阶再生造粒机 产量 500 公斤', '1台', '原料是打包膜，带强制喂料和水环切粒。'],
    {
      shown: ['extruder', 1],
    },
  ),
]

/**
 * The name must match a category exactly; a seed with an unknown one throws while the world is
 * being built.
 */
const categoryCalled = (name: string) => allCategories.find(({ cate_name }) => cate_name === name)!.store_category_id
/**
 * Ids may arrive as text, hence Number. An unknown id gives an empty name, which writePurchase
 * takes as no category chosen.
 */
const categoryName = (id: string | number) =>
  allCategories.find(({ store_category_id }) => store_category_id === Number(id))?.cate_name ?? ''

/**
 * Since ids follow from the place, an entry inserted into the list moves the ids of all entries
 * after it.
 */
const FIRST = 300

export function createPurchases(now: number, phoneOf: (uid: number) => string) {
  return wanted(now).map(({ ago, category, shown, ...request }, place): KeptPurchase => {
    // Without `shown` there is no kind and no number, and the request ends up with an empty list
    // of pictures.
    const [kind, ...numbers] = shown ?? []
    // An `ago` of 26 puts the request 26 hours back, and its review ends 20 seconds later, long
    // past at the start. The one seed with `approved: Infinity` stays under review instead.
    const created = now - ago * HOUR
    // The defaults stand before `...request` so that a seed's own keepers, calls, phone or
    // end_time win. The remainders vary the figures without chance: place 5 gets 37 + 865 % 460 =
    // 442 views, 35 % 23 = 12 keepers and 25 % 4 = 1 call.
    return {
      qiugou_id: FIRST + place,
      category_id: categoryCalled(category),
      created,
      approved: created + REVIEW,
      isRewarded: true,
      views: 37 + ((place * 173) % 460),
      keepers: (place * 7) % 23,
      keptBy: new Set(),
      unlockedBy: new Set(),
      calls: new Map([[0, (place * 5) % 4]]),
      area_no: '86',
      phone: phoneOf(request.uid),
      email: '',
      video_link: '',
      end_time: timeText(created + 30 * DAY),
      ...request,
      image: kind ? numbers.map((number) => productPicture(kind, number)) : [],
    }
  })
}

/**
 * A request with an empty end_time never expires.
 */
const isOver = ({ end_time }: KeptPurchase, now: number) => Boolean(end_time) && timeOf(end_time) < now
/**
 * True for the buyer himself and for whoever has unlocked the request; false without a reader.
 */
const maySee = ({ uid, unlockedBy }: KeptPurchase, reader?: Person) =>
  Boolean(reader) && (uid === reader!.user.uid || unlockedBy.has(reader!.user.uid))

/** As lists show a request to this reader. */
export function purchaseRow(world: World, request: KeptPurchase, reader?: Person): PurchaseRow {
  const now = world.now()
  const over = isOver(request, now)
  // Review goes before expiry in `status`: 0 while under review, then 2 when over and 1 when open,
  // whereas qiugou_status2 looks at expiry alone. With calls of 2 by the reader and 1 under key 0,
  // count_phone is 3 and count_phone2 is 2. The buyer sees his own phone in full though is_jiesuo
  // is 0 for him.
  return {
    ...pick(request, 'qiugou_id', 'uid', 'image', 'title', 'qiugou_num', 'content'),
    cate_name: categoryName(request.category_id),
    phone: maySee(request, reader) ? request.phone : masked(request.phone),
    is_jiesuo: Number(request.unlockedBy.has(reader?.user.uid ?? 0)),
    status: request.approved > now ? 0 : over ? 2 : 1,
    qiugou_status2: over ? 2 : 1,
    count_phone: sum([...request.calls.values()], Number),
    count_phone2: (reader && request.calls.get(reader.user.uid)) ?? 0,
  }
}

/** All that its page shows. What the unlock sells stays here until then. */
export function purchaseDetail(world: World, request: KeptPurchase, reader: Person): PurchaseDetail {
  // The buyer must be among the world's people, or the page can't be built.
  const { user } = world.people.get(request.uid)!
  const { uid } = reader.user
  // Builds on the row, so the phone follows the same rule here; the email is left empty rather
  // than masked. unlockInfo has its one entry only for a reader in `unlockedBy`, so the buyer gets
  // an empty list.
  return {
    ...purchaseRow(world, request, reader),
    ...pick(request, 'category_id', 'company', 'address', 'linker', 'area_no', 'end_time', 'video_link'),
    email: maySee(request, reader) ? request.email : '',
    create_time: timeText(request.created),
    userInfo: { uid: user.uid, ...named(user) },
    is_fans: Number(isFollowing(world, reader, request.uid)),
    unlockInfo: request.unlockedBy.has(uid) ? [{ is_shoucang: Number(request.keptBy.has(uid)) }] : [],
    count_shoucang: request.keepers + request.keptBy.size,
    need_points: UNLOCK_POINTS,
  }
}

/** Posts a request, or changes one; the platform then reviews it. */
export function writePurchase(world: World, { user }: Person, answers: PurchaseAnswers, former?: KeptPurchase) {
  const { title, category_id, qiugou_num, linker, phone, image } = answers
  demand(title && qiugou_num && linker, '请填写完整的求购信息')
  // Refuses a missing category and also an id that no category has, as both give an empty name.
  demand(categoryName(category_id), '请选择产品类别')
  demand(isMobile(phone), '请输入正确的手机号')
  demand(image.length <= 5, '最多上传5张图片')
  const now = world.now()
  // A change starts the review anew: for 20 seconds the request has status 0 again and can't be
  // unlocked, not even by those who already see it.
  const reviewed = { ...answers, approved: now + REVIEW }
  // Changes the record in place, so its id, creation time, views, calls and unlocks survive;
  // suppliers who have paid needn't pay again.
  if (former) return void Object.assign(former, reviewed)
  // Goes to the front, as the list runs from the latest to the oldest.
  world.purchases.unshift({
    ...reviewed,
    qiugou_id: world.nextId(),
    uid: user.uid,
    created: now,
    isRewarded: false,
    views: 0,
    keepers: 0,
    keptBy: new Set(),
    unlockedBy: new Set(),
    calls: new Map(),
  })
}

/** Thanks the buyers whose requests have passed the review. */
export function rewardPurchases(world: World) {
  for (const request of world.purchases) {
    // May be called as often as one likes: requests already paid for and those still under review
    // are passed over, and the latter get their turn in a later call.
    if (request.isRewarded || request.approved > world.now()) continue
    request.isRewarded = true
    movePoints(world, world.people.get(request.uid)!, POINTS.request, '发布求购奖励', request.title)
  }
}

/** Shows a supplier who wants to buy, for one of his free unlocks or for points. A second time costs nothing. */
export function unlockPurchase(world: World, request: KeptPurchase, person: Person) {
  const { user } = person
  // All checks come before any charge, since a refusal must leave everything unchanged.
  demand(request.approved <= world.now(), '平台正在审核中，请等待审核过后再解锁该线索')
  // Stands before the check for expiry, so whoever has unlocked a request can still open it when
  // it is over.
  if (maySee(request, person)) return
  demand(!isOver(request, world.now()), '该求购已过期，无法解锁')
  // Needs both a membership and a free unlock left; at 0 a member pays points like everybody else.
  if (user.is_msvip > 0 && user.free_unlock_num) user.free_unlock_num -= 1
  else {
    // Exactly 20 points are enough and leave 0.
    demand(user.integral >= UNLOCK_POINTS, '积分不足，请先充值')
    movePoints(world, person, -UNLOCK_POINTS, '解锁求购', request.title)
  }
  // Comes last, so that nobody is let in whose payment was refused.
  request.unlockedBy.add(user.uid)
}

/**
 * How many pictures the offer lists, numbered from 1 to 4 in their paths.
 */
const FLYERS = 4

/** What the page says that invites everybody to post a request. */
export const purchaseOffer = ({ purchases }: World): PurchaseOffer => ({
  title_o: '免费发布求购',
  images: [
    bannerPicture(12, '免费发布求购', '源头工厂主动报价'),
    bannerPicture(1, '整机配件原料', '一条求购全找到'),
    bannerPicture(24, '发布就送积分', '审核通过到账'),
  ],
  title: '要买设备、配件、原料？写一条求购，工厂打电话来报价',
  sales: 18_000 + purchases.length,
  content: Array.from({ length: FLYERS }, (_, place) => `/uploads/def/miniProgram/purchase-${place + 1}.jpg`),
  button_desc: '免费发布求购',
  app_button_url: '/pagePro/qiugou/qiugouEdit/index',
})
