/*
 * Draws tall advertising pages, each with a title, one or two lines of text and a product figure
 * on a tinted ground. The table gives the wording, the product and a single tint for every page
 * name, and drawFlyer derives all the coloured shades from that tint. The layout is the same for
 * all pages, so a new one needs only an entry in the table.
 */
import { figure, type ProductKind } from './products'
import { stand } from './solid'
import { label, picture, tone } from './svg'

interface Flyer {
  title: string
  lines: string[]
  shown: ProductKind
  /** The colour of the ground. */
  tint: string
}

/**
 * Takes the lines last and as loose arguments, so that an entry can have one or several without
 * brackets.
 */
const flyer = (tint: string, shown: ProductKind, title: string, ...lines: string[]): Flyer => ({
  tint,
  shown,
  title,
  lines,
})

/** Pages of the trial offer, then what single rights of the membership mean. */
const flyers: Record<string, Flyer> = {
  'userTryVip-1': flyer('#f0652f', 'box', '7 天开一家手机店', '填公司名和主营分类', '三分钟提交 当天开通'),
  'userTryVip-2': flyer(
    '#2f7de1',
    'injection-machine',
    '商品拍照就能上架',
    '专业版可上架 50 个商品',
    '5 个商品免费精修主图',
  ),
  'userTryVip-3': flyer('#12939a', 'pp', '求购信息送到手机', '按主营分类推送', '看到需求 直接拨通买家电话'),
  'userTryVip-4': flyer('#7c5ce0', 'mould', '搜索排在前面', '同类商品优先展示', '店铺带会员标识'),
  'userTryVip-5': flyer('#c9821c', 'booth', '参展有补贴', '每场最低补 200 元', '现场邀请专业观众'),
  'userTryVip-6': flyer('#1c8f66', 'film', '谁来过 一看就知道', '进店 询价 收藏都有记录', '及时回访 不错过客户'),
  'userTryVip-7': flyer('#d84a5a', 'robot', '专属客服一对一', '开店 上架 装修全程协助', '工作日两小时内回复'),
  'userTryVip-8': flyer('#3a4a75', 'ticket', '到期不自动续费', '7 天后自己决定', '已上架的商品为您保留'),
  'purchase-1': flyer(
    '#f0652f',
    'injection-machine',
    '要什么 写一句就行',
    '设备 配件 原料都能发',
    '照片和视频让工厂看得更准',
  ),
  'purchase-2': flyer('#2f7de1', 'robot', '工厂主动联系您', '按分类推送给源头厂家', '不用一家一家去问'),
  'purchase-3': flyer('#12939a', 'box', '号码只给认真的卖家', '供应商解锁后才能拨打', '谁联系过 随时看得到'),
  'purchase-4': flyer('#c9821c', 'film', '发布还送积分', '审核通过奖励 38 积分', '抵货款 换服务都能用'),
  'partner-1': flyer('#e8553a', 'box', '免费加入', '不收加盟费 不交押金', '填好资料 马上开始'),
  'partner-2': flyer('#c9821c', 'ticket', '卖一单会员 返三成', '专业版一单约五百元', '旗舰版一单约两千元'),
  'partner-3': flyer('#2f7de1', 'robot', '邀请朋友一起做', '您邀请的合伙人成交', '您也得一成佣金'),
  'partner-4': flyer('#1c8f66', 'film', '佣金随时提现', '银行卡 支付宝 微信', '一元也可以提'),
  brokerageCourse_bg: flyer('#e8553a', 'box', '分享企业会员 赚佣金', '三步就会 佣金即时到账'),
  brokerageCourse1: flyer('#c9821c', 'ticket', '申请城市合伙人', '我的 › 招募城市合伙人', '填好资料提交 几秒通过'),
  brokerageCourse2: flyer(
    '#2f7de1',
    'injection-machine',
    '把链接发给同行',
    '微信好友 朋友圈 二维码',
    '对方从您的链接开通会员',
  ),
  brokerageCourse3: flyer('#1c8f66', 'film', '佣金到账 提现', '我的佣金 › 立即提现', '银行卡 支付宝 微信都可以'),
  'store-mask1': flyer('#f0652f', 'pp', '站外推广', '推送到行业微信群和朋友圈', '一次覆盖 100 个群'),
  'store-mask4': flyer('#2f7de1', 'box', 'APP 推送', '按分类推送到用户手机', '点开就到您的店铺和商品'),
  'store-mask5': flyer('#7c5ce0', 'mould', '人工精修设计', '设计师精修商品主图', '白底图 场景图 尺寸图'),
}

export function drawFlyer(name: string) {
  // Inside this function the name flyer means the entry found and hides the helper above.
  const flyer = flyers[name]
  // An unknown name has no default page; the caller gets undefined and must deal with it.
  if (!flyer) return undefined
  const { title, lines, shown, tint } = flyer
  const middle = 'text-anchor="middle"'
  // Everything is centred on x = 375: the figure's box starts at 155 and is 440 wide, and 155 +
  // 220 = 375. Text lines have their baselines at 200 and 250. A third would fall at 300, just
  // above the pale circle, whose top is at 560 - 250 = 310. The figure comes last so that it
  // covers its shadow.
  return picture(
    750,
    860,
    `<path d="M0 0h750v860H0z" fill="url(down ${tone(tint, 0.88)} ${tone(tint, 0.62)})"/>` +
      `<circle cx="375" cy="560" r="250" fill="#fff" fill-opacity=".5"/>` +
      label(title, 375, 130, 64, 660, `${middle} font-weight="700" fill="${tone(tint, -0.35)}"`) +
      lines
        .map((line, place) => label(line, 375, 200 + place * 50, 32, 640, `${middle} fill="${tone(tint, -0.2)}"`))
        .join('') +
      `<ellipse cx="375" cy="760" rx="250" ry="34" fill="${tone(tint, -0.1)}" fill-opacity=".18"/>` +
      stand(figure(shown, 2, 30, 18), 155, 330, 440, 440),
  )
}
