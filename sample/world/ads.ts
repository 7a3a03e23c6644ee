/*
 * Turns a hand-written table of posters into ad records, grouped by position. The table keeps just
 * what differs from poster to poster: a picture, a link and, here and there, a type or a colour.
 * While the module loads, the map at the end walks the table once, numbers the posters, fills in
 * the remaining fields and lets what a poster states itself win over the defaults. Looking up a
 * position by number gives its ads in the order of the table; a position without an entry gives
 * undefined.
 */
import type { Ad } from '../../src/api/records/home'
import { bannerPicture, drawPosterPicture, popupPicture, posterPicture } from '../pictures'

/**
 * A short form of an ad. Since it extends a partial Ad, a poster may state any field of the
 * finished record, and that value replaces the default; background_color, remark and ggw_type get
 * in this way. The two fields named here are required, so that no poster lacks a picture or a
 * target.
 */
interface Poster extends Partial<Ad> {
  /**
   * Becomes the cover, and stays in the record as url as well, because the spread carries it
   * along.
   */
  url: string
  /**
   * Taken out of the poster and handed on as target_link, so it does not appear under this name in
   * the record.
   */
  link: string
}

/**
 * The id goes into the query twice, as id and as product_id: product(22702, 4) gives
 * /pagePro/detail/index?id=22702&type=4&product_id=22702. In the table, type 1 goes with flash
 * sales and 4 with group buys; without the argument it is 0.
 */
const product = (id: number, type = 0) => `/pagePro/detail/index?id=${id}&type=${type}&product_id=${id}`

/**
 * The type of a poster that names none, as those do that link to the app's own pages.
 */
const IN_APP = 1
/**
 * For a target with a full web address, as against the app's own paths.
 */
const BROWSER = 3
/**
 * Besides setting the type, this makes the link appear a second time, as target_xcx_link; posters
 * of other types leave that field empty.
 */
const MINI_PROGRAM = 66
const WEB_PAGE = 99

/** By position. */
const POSTERS: Record<number, Poster[]> = {
  // Home: banner, slider, in the feed
  3: [
    { url: bannerPicture(1, '海科伺服注塑机', '比老机器省电四成 现货三天发'), link: product(20101) },
    { url: bannerPicture(7, '机械手上岗季', '五轴伺服 上门教会为止'), link: product(22701) },
    { url: bannerPicture(2, '通用料早市价', '每天九点更新 锁价二十四小时'), link: product(21301) },
    { url: bannerPicture(24, '会员日抽好礼', '签到就能参加'), link: '', type: WEB_PAGE },
  ],
  4: [
    { url: bannerPicture(16, '冷水机清凉价', '领券再减三百元'), link: product(20706) },
    { url: bannerPicture(20, '金塘宏杆螺杆节', '双金属料筒 质保十八个月'), link: product(21201) },
    { url: bannerPicture(22, '边角料变现金', '强力粉碎机 十分钟清机'), link: product(22401) },
  ],
  5: [
    { url: popupPicture(1), link: '/pagepublic/coupon/couponList/index' },
    { url: popupPicture(3), link: product(20601) },
    { url: popupPicture(4), link: product(21401) },
    { url: popupPicture(2), link: product(22601) },
    { url: posterPicture(4), link: product(20901) },
    { url: posterPicture(5), link: product(22702, 4) },
    { url: posterPicture(3), link: product(21501) },
  ],
  // Above the categories
  6: [
    { url: bannerPicture(17, '配件快修专区', '常用件 当天发'), link: product(20801) },
    { url: bannerPicture(9, '新料样品月', '先寄样 再下单'), link: product(21401) },
  ],
  // Mall
  7: [
    {
      url: bannerPicture(5, '辅机一站配齐', '信塑旗舰店 满两千减一百'),
      link: product(20701),
      background_color: '#5b6ee8',
    },
    {
      url: bannerPicture(10, '缠绕膜囤货节', '净重不含管 越囤越省'),
      link: product(22101),
      background_color: '#1a4cc0',
    },
    {
      url: bannerPicture(7, '三人成团', '斜臂机械手 工厂价带走'),
      link: product(22702, 4),
      background_color: '#ff8a3c',
    },
    {
      url: bannerPicture(3, '华东国际塑料工业展', '门票与展位 提前预订'),
      link: product(22601),
      background_color: '#ef5350',
    },
  ],
  // Purchase requests: the hall, and after one was posted
  9: [
    { url: bannerPicture(12, '企业会员免积分解锁', '每月赠送求购解锁权益'), link: '/pageMine/storeVIPInfo/index' },
    { url: bannerPicture(1, '免费发布求购', '源头工厂主动报价'), link: '/pagePro/qiugou/qiugouArticle/index' },
    { url: bannerPicture(4, '智能选型助手', '不知道怎么选 先问一问'), link: '/pagepublic/deepseekQA/index' },
  ],
  25: [{ url: bannerPicture(24, '会员日抽奖', '缠绕膜 积分 展会门票'), link: '', type: WEB_PAGE }],
  // Companies: the library, the hot list
  13: [
    {
      url: bannerPicture(13, '挤出整线源头工厂', '带料试机 满意再签'),
      link: '/pagePro/company/companyInfo/index?merchantId=203',
    },
    { url: bannerPicture(8, '一键开店', '让买家主动来找你'), link: '/pageMine/storeVIPInfo/index' },
  ],
  14: [
    {
      url: bannerPicture(20, '本月热卖工厂', '金塘宏杆 螺杆现货'),
      link: '/pagePro/company/companyInfo/index?merchantId=212',
    },
  ],
  // Discovery: recommended posts, news, fairs; a topic's page: above its posts, above the categories
  10: [
    { url: bannerPicture(7, '机械手上岗季', '看看同行怎么用'), link: '/pages/activityZh/index?id=1065' },
    { url: bannerPicture(22, '边角料变现金', '强力粉碎机 十分钟清机'), link: product(22401) },
  ],
  11: [
    { url: bannerPicture(2, '通用料早市价', '每天九点更新 锁价二十四小时'), link: product(21301) },
    { url: bannerPicture(16, '冷水机清凉价', '领券再减三百元'), link: product(20706) },
  ],
  23: [
    { url: bannerPicture(3, '华东国际塑料工业展', '门票与展位 提前预订'), link: product(22601) },
    { url: bannerPicture(18, '会员展位补贴', '标准展位立省一千'), link: product(22602) },
  ],
  33: [{ url: bannerPicture(5, '辅机一站配齐', '展会同价 满两千减一百'), link: product(20701) }],
  34: [{ url: bannerPicture(10, '缠绕膜囤货节', '净重不含管 越囤越省'), link: product(22101) }],
  // The popup over the home tab
  24: [{ url: popupPicture(1), link: '/pagepublic/coupon/couponList/index', ggw_type: 1 }],
  // What points do for products; the wheel: with a result, and on its page
  18: [{ url: drawPosterPicture(3), link: '/pageMine/integral/integralUse/index' }],
  27: [
    {
      url: bannerPicture(8, '限时价开店', '让买家主动来找你'),
      link: '/pageMine/userTryVip/index',
      remark: '了解限时开店',
    },
  ],
  28: [{ url: bannerPicture(3, '展会现场奖池', '加满积分 当场开奖'), link: '/pagepublic/lotteryPool/index?id=2' }],
  // The store's back office
  29: [
    { url: bannerPicture(12, '今日求购已更新', '先看先联系'), link: '/pagePro/qiugou/qiugouList/index' },
    { url: bannerPicture(8, '投放广告', '让买家先看到您的产品'), link: '/pagePro/AD/ADInfo/index' },
  ],
  // Mine: for guests, for users, for store members
  30: [
    {
      url: bannerPicture(24, '新人采购礼包', '注册即领 两百五十元采购券'),
      link: '/pagepublic/coupon/couponList/index',
    },
    { url: bannerPicture(8, '一键开店', '让买家主动来找你'), link: '/pageMine/storeVIPInfo/index' },
  ],
  31: [
    { url: bannerPicture(8, '今日秒杀', '配件收纳箱 限时直降'), link: product(20804, 1) },
    { url: bannerPicture(18, '企业会员权益', '专享价 展会补贴 线索推送'), link: '/pageMine/storeVIPInfo/index' },
    { url: bannerPicture(24, '积分大抽奖', '20 积分转一次'), link: '/pagepublic/lottery/index' },
    { url: bannerPicture(10, 'SVIP 会员', '专享价 一单回本'), link: '/pageMine/member/vipUpdate/index' },
    {
      url: bannerPicture(4, '开模先看报价单', '行业参考价 在浏览器打开'),
      link: 'https://example.com/moulds',
      type: BROWSER,
    },
  ],
  32: [
    { url: bannerPicture(18, '会员展位补贴', '标准展位立省一千'), link: product(22602) },
    { url: bannerPicture(12, '今日求购已更新', '先看先联系'), link: '/pagePro/qiugou/qiugouList/index' },
    { url: bannerPicture(6, '小程序开店助手', '手机上改价上新'), link: 'pages/index/index', type: MINI_PROGRAM },
  ],
  // Promotions: flash sales, limited offers, group buys, labels, the hot ranking
  15: [
    { url: bannerPicture(14, '整点秒杀', '两小时一场 抢完为止'), link: product(22131, 1) },
    { url: bannerPicture(22, '机边粉碎机直降', '水口料即碎即用'), link: product(22431, 1) },
  ],
  16: [{ url: bannerPicture(17, '限时特价', '工程塑料零切 八五折起'), link: product(21632) }],
  17: [
    { url: bannerPicture(7, '三人成团', '斜臂机械手 工厂价带走'), link: product(22702, 4) },
    { url: bannerPicture(8, '周转箱拼着买', '满三人 每只省八块五'), link: product(22233, 4) },
  ],
  19: [{ url: bannerPicture(5, '编辑精选', '辅机一站配齐'), link: product(20701) }],
  20: [{ url: bannerPicture(3, '展会同款', '展台上见过的都在这里'), link: product(22601) }],
  21: [{ url: bannerPicture(21, '新品首发', '先到先得 样机可试'), link: product(22701) }],
  22: [{ url: bannerPicture(20, '同行都在看', '按浏览和成交排行'), link: product(21201) }],
  // Above the goods that partners share
  35: [
    { url: bannerPicture(5, '高佣好货 本周主推', '分享成交 佣金就到账'), link: product(20701) },
    { url: bannerPicture(20, '金塘宏杆 螺杆节', '一套佣金一百多'), link: product(21201) },
  ],
  // The application for a store's membership
  44: [
    { url: bannerPicture(8, '企业会员', '开店 上架 接求购'), link: '/pageMine/storeMembersIntroduce/index' },
    { url: bannerPicture(18, '会员参展有补贴', '标准展位立省一千'), link: product(22602) },
  ],
  // The splash
  36: [{ url: posterPicture(1), link: product(22601) }],
}

/**
 * Must remain a key of POSTERS, or ads.get(SPLASH) finds nothing.
 */
export const SPLASH = 36

/**
 * Object.entries gives the positions as strings, so Number turns them back; without that, get(3)
 * would miss the key '3'. An id is a hundred times the position plus the place counted from one:
 * the second poster of position 3 gets 302. Ids stay distinct while no position has more than a
 * hundred posters. The spread has to come last: type starts as IN_APP, and a poster with
 * MINI_PROGRAM overwrites it with 66.
 */
export const ads = new Map(
  Object.entries(POSTERS).map(([position, posters]) => [
    Number(position),
    posters.map(({ link, ...poster }, place): Ad => ({
      gg_id: Number(position) * 100 + place + 1,
      type: IN_APP,
      cover: poster.url,
      target_link: link,
      target_xcx_link: poster.type === MINI_PROGRAM ? link : '',
      ...poster,
    })),
  ]),
)
