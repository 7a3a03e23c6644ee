/*
 * Holds the table that compares two membership plans with buying the same services singly. Small
 * helpers build the cells and what a row leads to, and `row` joins them into one flat object. The
 * texts are fixed here and nothing is calculated from them, so a changed price has to be followed
 * by hand through all the rows that mention it.
 */
import { RECOMMENDED } from '@/components/feeds/placeholders'
import { EXAMPLE_FAIR, EXAMPLE_STORE } from '@/config/settings'
import type { Destination } from '@/platform/pages/stack'

export interface Cell {
  image?: string
  /** One line or two. */
  text: string[]
  /** Set off in red. */
  stands?: boolean
  /** Small, below. */
  hint?: string
  /**
   * A further line about money, used in the row of totals. The prices made by `worth` are not here
   * but in `text`.
   */
  price?: string
}

/** Where a row shows what it means: on a page, or in a picture with a button. */
export interface Meaning {
  /**
   * The path and, if needed, its query, kept together as a tuple.
   */
  page?: Destination
  picture?: { maskImage: string; maskBtnTxt: string }
}

/**
 * A row may have neither a page nor a picture, as the first and the last have; then there is
 * nothing to open.
 */
export interface ComparisonRow extends Meaning {
  title: string
  subTitle: string
  /** Two plans, and what the same costs without either. */
  cells: [Cell, Cell, Cell]
}

const say = (...text: string[]): Cell => ({ text })
const special = (...text: string[]): Cell => ({ text, stands: true })
/**
 * The price becomes the main text of the cell, and the hint stays `undefined` where none is given.
 */
const worth = (price: string, hint?: string): Cell => ({ text: [price], hint })

const MORE = '超出按此单价加收'
const SINGLE = '可按单次出售'
/**
 * One object stands in several rows, as does `FREE`; changing such a cell in place would change it
 * in all of them.
 */
const NONE = say('不含')
const FREE: Cell = { text: ['免费'], stands: true, hint: '仅限本年度' }

/**
 * Gathers its arguments into the tuple: a path and `{ tabbarIndex: 4 }` give `{ page: [path, {
 * tabbarIndex: 4 }] }`.
 */
const page = (...destination: Destination): Meaning => ({ page: destination })
const picture = (maskImage: string, maskBtnTxt = '立即开通体验'): Meaning => ({ picture: { maskImage, maskBtnTxt } })
const OUTSIDE = picture('store-mask1.png')
const PUSHED = picture('store-mask4.jpg')
const ARTICLES = page('/pages/storeFind/index', { tabbarIndex: RECOMMENDED })

/**
 * The meaning is spread into the row, so `page` or `picture` lies beside the title; without one,
 * neither key exists.
 */
const row = (title: string, subTitle: string, cells: ComparisonRow['cells'], meaning: Meaning = {}) => ({
  title,
  subTitle,
  cells,
  ...meaning,
})

/**
 * The first row serves as the heading and the last as the sum, so both must keep their places. The
 * savings fit the prices of the plans: 7727 - 6038 = 1689, the yearly price in the second row, and
 * 47843 - 41154 = 6689.
 */
export const membersList: ComparisonRow[] = [
  row('会员权益', '点击栏目查看明细', [
    { image: '/static/img/member/professional.svg', text: ['专业版'] },
    { image: '/static/img/member/flagship.svg', text: ['旗舰版'] },
    worth('服务价格', '套餐内含价值'),
  ]),
  row('开通手机店铺', '含APP和小程序', [say('1年'), say('1年'), worth('¥1689/年')]),
  row(
    '商品上架展示',
    '店铺内可上架商品数',
    [say('50个'), say('100个'), worth('¥50/个', MORE)],
    page('/pageAdmin/goods/goodsUpload/index'),
  ),
  row(
    '人工精修设计',
    '精修商品主图数量',
    [say('5个商品', '25张图'), say('20个商品', '100张图'), worth('¥30/张', MORE)],
    picture('store-mask5.png'),
  ),
  row(
    '视图存储容量',
    '产品画册和视频',
    [say('1G'), say('4G'), worth('¥388/G', MORE)],
    page('/pagePro/company/companyGoodsAlbumList/index', { merchantId: EXAMPLE_STORE }),
  ),
  row(
    '求购信息推送',
    '含APP和小程序',
    [say('最多', '500条/年'), say('无上限'), worth('¥29/条', MORE)],
    page('/pagePro/qiugou/qiugouList/index'),
  ),
  row('推文展示服务', '店铺内可上架商品数', [say('12条/年'), say('12条/年'), worth('¥200/条', MORE)], ARTICLES),
  row(
    '展会补贴',
    '精修商品主图数量',
    [say('最低200元', '最高10%'), say('最低200元', '最高10%'), say('/')],
    page('/pages/storeFind/index', { tabbarIndex: 4 }),
  ),
  row('文章顶置推广', '发现频道任一子频道', [NONE, special('1篇', '7天置顶显示'), worth('¥3888/次', SINGLE)], ARTICLES),
  row(
    '商户站外推广',
    '推送行业微信群/朋友圈',
    [NONE, special('1次', '100个微信群'), worth('¥2888/次', SINGLE)],
    OUTSIDE,
  ),
  row(
    '商品站外推广',
    '推送行业微信群/朋友圈',
    [NONE, special('1次/1商品', '100个微信群'), worth('¥2888/次', SINGLE)],
    OUTSIDE,
  ),
  row('商户APP推送', '按分类推送到用户手机', [NONE, special('1次/店铺'), worth('¥3888/次', SINGLE)], PUSHED),
  row('商品APP推送', '按分类推送到用户手机', [NONE, special('1次/1个商品'), worth('¥3888/次', SINGLE)], PUSHED),
  row(
    '企业库置顶推广',
    '企业频道任一子频道',
    [NONE, special('店铺', '7天排位显示'), worth('¥4888/次', SINGLE)],
    page('/pagePro/company/companyList/index'),
  ),
  row(
    '关键词置顶推广',
    '1词1品搜索结果排前3',
    [NONE, special('1个商品', '14天排位显示'), worth('¥4888/次', SINGLE)],
    page('/pagepublic/result/index', { search: '' }),
  ),
  row(
    '搜索意向推送',
    '用户搜索关键词匹配',
    [say('最多', '20条/年'), say('无上限'), FREE],
    picture('store-mask1.png', '立即开通店铺去分享商品'),
  ),
  row(
    '展会现场邀约',
    '参展现场邀请观众数',
    [say('100次/场'), say('无上限'), FREE],
    page('/pagepublic/exhibition/touristList/list', { id: EXAMPLE_FAIR, type: 2 }),
  ),
  row('服务总值', '套餐内包含价值', [
    { text: ['7727元'], price: '限时省¥6038' },
    { text: ['47843元'], price: '限时省¥41154' },
    say('/'),
  ]),
]
