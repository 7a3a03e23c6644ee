import type { ShareConfig } from '../../src/api/records/content'
import type { FairNotice, MenuEntry, PostNotice, PurchaseNotice } from '../../src/api/records/home'
import {
  articlePicture,
  facePicture,
  bannerPicture,
  fairPicture,
  categoryPicture,
  logoPicture,
  popupPicture,
  productPicture,
} from '../pictures'

/** What a shared page says about itself; products and stores say it themselves. */
export const shareTexts: Record<string, ShareConfig> = {
  hongbao: {
    share_title: '我在Veltora领到了红包',
    share_title_o: '真钱红包，秒到账',
    share_content: '塑料人的红包，手慢无。打开就能提现。',
    share_tupian: popupPicture(3),
  },
  hehuo: {
    share_title: '邀请您的企业入驻Veltora',
    share_title_o: '开一家手机店铺，让业内买家找到您',
    share_content: '上架商品、接收求购、参展补贴，企业会员一站开通。',
    share_tupian: bannerPicture(8, '一键开店', '让买家主动来找你'),
  },
  hehuo2: {
    share_title: '来做Veltora城市合伙人，免费加入',
    share_title_o: '城市合伙人招募：分享就有佣金',
    share_content: '把企业会员和好货分享给同行，成交就有佣金，随时提现。',
    share_tupian: bannerPicture(12, '城市合伙人', '分享就有佣金'),
  },
  userTryVip: {
    share_title: '9.9元体验开店7天',
    share_title_o: '塑料行业开店，先试 7 天',
    share_content: '专业版全部权益，合适再续费。',
    share_tupian: bannerPicture(8, '7天体验开店', '专业版全部权益'),
  },
  cszList: {
    share_title: '这家展商也在展会现场，来看看',
    share_title_o: '展商名片',
    share_content: '看主营品类、找展位，提前约好见面时间。',
    share_tupian: fairPicture(1),
  },
  qiugouArticle: {
    share_title: '要买设备原料？发一条求购，工厂来报价',
    share_title_o: '免费发布求购，源头工厂主动联系您',
    share_content: '一分钟写清要什么，审核通过就有供应商打电话来。',
    share_tupian: bannerPicture(12, '免费发布求购', '工厂主动报价'),
  },
  lottery: {
    share_title: '我在Veltora抽中了好礼，你也来转一次',
    share_title_o: '积分大抽奖，转转就有',
    share_content: '二十积分转一次：缠绕膜、工具包、展会门票。',
    share_tupian: bannerPicture(24, '积分大抽奖', '20 积分转一次'),
  },
  default: {
    share_title: 'Veltora 塑料行业的交易与交流平台',
    share_title_o: '买设备 找配件 就上Veltora',
    share_content: '注塑、挤出、吹塑、模具、原料、包装，源头工厂都在这里。',
    share_tupian: bannerPicture(1),
  },
}

/** The icon menu of the home tab. */
export const menu: MenuEntry[] = [
  { image: categoryPicture(17), name: '限时特价', url: '/pagePro/limitedlist/index', url_type: 1 },
  { image: categoryPicture(16), name: '工厂拼团', url: '/pagePro/grouplist/index', url_type: 1 },
  { image: categoryPicture(20), name: '企业库', url: '/pagePro/company/companyList/index', url_type: 1 },
  { image: categoryPicture(14), name: '求购大厅', url: '/pagePro/qiugou/qiugouList/index', url_type: 1 },
  { image: categoryPicture(10), name: '行业展会', url: '/pages/find/index?tabbarIndex=4', url_type: 2 },
  { image: categoryPicture(12), name: '领券中心', url: '/pagepublic/coupon/couponList/index', url_type: 1 },
  { image: categoryPicture(11), name: '积分中心', url: '/pageMine/integral/integralCenter/index', url_type: 1 },
  {
    image: categoryPicture(19),
    name: '绿色回收',
    url: '/pagepublic/searchcon/index?categoryId=10&level=2',
    url_type: 1,
  },
  { image: categoryPicture(5), name: '敬请期待', url: '#', url_type: 1 },
]

export const purchases: Omit<PurchaseNotice, 'qiugou_time'>[] = [
  {
    qiugou_id: 301,
    avatar: facePicture(21, '沈女士'),
    linker: '沈女士',
    phone: '13641758263',
    company: '嘉兴某箱包配件厂',
    image: productPicture('robot', 1),
    title: '求购 200 吨注塑机配套机械手',
    qiugou_num: '6台',
    content: '拉杆箱外壳取件，双臂，要能跟海科 250 吨机联机，月底前到厂。',
  },
  {
    qiugou_id: 302,
    avatar: facePicture(22, '老郭'),
    linker: '老郭',
    phone: '13751043457',
    company: '郑州某农膜厂',
    image: productPicture('pp', 1),
    title: 'PE 吹膜级再生颗粒',
    qiugou_num: '20吨',
    content: '熔指 1 到 2，灰分低，可先寄样。',
  },
]

export const posts: Omit<PostNotice, 'create_time'>[] = [
  {
    community_id: 470,
    avatar: facePicture(5, '调机老周'),
    nickname: '调机老周',
    account: '13143042660',
    mer_name: '昆山某精密注塑',
    image: articlePicture(1),
    title_o: '薄壁餐盒缩水怎么调',
    title: '薄壁餐盒缩水怎么调，我用了三步',
    cate_name: '工艺交流',
    price: '',
    content: '先看模温再看保压，最后才动射速。把我的参数表贴出来，大家对照自己的机器。',
    count_reply: 86,
    visit2: 12480,
  },
  {
    community_id: 455,
    avatar: facePicture(16, '青岛海边的注塑人'),
    nickname: '青岛海边的注塑人',
    account: '13851605439',
    mer_name: '青岛某家电配件',
    image: articlePicture(2),
    title_o: '伺服改造一年账单',
    title: '伺服改造一年，电费单晒给大家看',
    cate_name: '设备经验',
    price: '',
    content: '四台老机改完，一年省了十一万度。',
    count_reply: 41,
    visit2: 7630,
  },
]

const fair = { zhanhui_name: '华东国际塑料工业展', product_id: 22601 }
export const fairNotices: FairNotice[] = [
  {
    ...fair,
    msg_id: 9001,
    czs_type: 1,
    czs_avatar: logoPicture(7, '信塑'),
    czs_name: '黄信',
    company_name: '东莞市信塑自动化设备有限公司',
    czs_id: 207,
    is_platform: 1,
  },
  {
    ...fair,
    msg_id: 9002,
    czs_type: 2,
    czs_avatar: facePicture(9, '赵工'),
    czs_name: '赵工',
    company_name: '合肥某汽车内饰件厂',
    czs_id: 0,
    is_platform: 1,
  },
]

/** What people have just done. */
export const actions = [
  '询价了 海科伺服注塑机',
  '下单了 缠绕膜 60 卷',
  '关注了 信塑自动化',
  '领取了 平台通用券',
  '发布了求购 ABS 黑色 5 吨',
  '预订了 塑料工业展门票',
  '拼成了 斜臂机械手',
  '收藏了 双金属螺杆料筒',
  '评价了 冷水机 五星',
  '联系了 黄岩精成开模',
]
