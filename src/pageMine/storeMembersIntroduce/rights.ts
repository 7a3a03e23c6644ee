/** A tick or a cross where the answer is yes or no. */
export type Cell = string | boolean

/**
 * One block of the table of rights. The list may be empty, as it is in the last group, so whoever
 * shows a group must not count on a first row.
 */
export interface RightsGroup {
  /**
   * "item" and the place counted from one: the first group is `item1`, the eleventh `item11`. A
   * group put in between shifts the ids of all that follow.
   */
  id: string
  title: string
  /** On a grid of 24. */
  icon: string
  /** What the right is called, then what it means in each edition. */
  list: [name: string, ...editions: [Cell, Cell, Cell]][]
}

/**
 * The helpers below name this type as their result because a bare array literal would be widened
 * to a plain array and lose its fixed length of one name and three cells.
 */
type Right = RightsGroup['list'][number]

/**
 * The order is that of the three cells in each row. Nothing ties this list to the length of the
 * tuple, so a further edition has to be added in both places and in the helpers.
 */
export const EDITIONS = ['标准版', '专业版', '旗舰版']

/**
 * Makes a row for each name: `inAll('电话外呼')` gives `[['电话外呼', true, true, true]]`. The result is a
 * list of rows, so it has to be spread where it stands among others.
 */
const inAll = (...names: string[]) => names.map((name): Right => [name, true, true, true])
const fromMiddle = (...names: string[]) => names.map((name): Right => [name, false, true, true])
const inLast = (...names: string[]) => names.map((name): Right => [name, false, false, true])
/**
 * The dash is a text and not `false`, so the cell is not a plain no and gets no cross.
 */
const preferred = (...names: string[]) => names.map((name): Right => [name, '—', '正常', '优先'])
/**
 * Kept as texts, since a cell holds no numbers; they appear exactly as written.
 */
const reduced = (...names: string[]) => names.map((name): Right => [name, '—', '9.8', '9.2'])

const GIFT =
  'M4 9h16v4H4zM5.5 13v7h13v-7M12 9v11M12 9C8 9 7 4.5 9.5 4.5 11.5 4.5 12 9 12 9s.5-4.5 2.5-4.5C17 4.5 16 9 12 9'
/**
 * Shared by two groups, so a change to the drawing shows in both.
 */
const ROSETTE =
  'M17.5 9.5a5.5 5.5 0 1 1-11 0 5.5 5.5 0 0 1 11 0zM9 14.5 7.5 21l4.5-2.5 4.5 2.5-1.5-6.5M10 9.5l1.5 1.5 2.7-3'

/**
 * The ids are left out of the type because they are given by place at the end; a group with an id
 * of its own would override that. Rows whose cells follow no common pattern are written out
 * between the spread helpers, which keeps the order of the table.
 */
const groups: Omit<RightsGroup, 'id'>[] = [
  {
    title: '流量加权',
    icon: GIFT,
    list: preferred('专题活动优先', '活动选品优先', '展示排序优先', '文章频道顶置', '商家优先展示'),
  },
  {
    title: '推广优惠',
    icon: ROSETTE,
    list: [
      ...inAll('热力值充值'),
      ...reduced('开屏广告优惠', '首页广告优惠', '频道页广告', '信息流广告', '搜索页广告', '分类页广告', '其他位置'),
    ],
  },
  {
    title: '站外合作',
    icon: 'M9 9V6.5A2.5 2.5 0 1 0 6.5 9H9zm0 0v6m0-6h6m-6 6H6.5A2.5 2.5 0 1 0 9 17.5V15zm0 0h6m0 0V9m0 6v2.5a2.5 2.5 0 1 0 2.5-2.5H15zm0-6h2.5A2.5 2.5 0 1 0 15 6.5V9',
    list: inAll('公众号宣传', '视频拍摄', '抖音宣传', '自媒体宣传', '杂志宣传', '精准行业群发'),
  },
  {
    title: '消息推送',
    icon: 'M5 5h14a1 1 0 0 1 1 1v9a1 1 0 0 1-1 1h-6l-4 3.5V16H5a1 1 0 0 1-1-1V6a1 1 0 0 1 1-1zM12 7.5v6M9 10.5h6',
    list: [...fromMiddle('求购商机推送'), ...inAll('展会报名推送', '研讨会推送', '在线行情动态', '在线杂志')],
  },
  {
    title: '基础特权',
    icon: 'M15.5 12a3.5 3.5 0 1 1-7 0 3.5 3.5 0 0 1 7 0zm0 0v1.2c0 1.6 1 2.5 2.2 2.5 1.5 0 2.8-1.2 2.8-3.7a8.5 8.5 0 1 0-3.5 6.9',
    list: [
      ...inAll('在线交易', '发布求购', '发布商品', '发布文章', '发布社交圈'),
      ['查看求购商机', '需积分', '免费开放', '免费开放'],
      ...inAll('查看企业库', '信息数据搜索', '查看媒体库'),
      ...fromMiddle('进店数据', '交易数据', '展示量数据'),
      ['商铺子账号', false, '2个账号', '5个账号'],
      ...inAll('电话外呼'),
      ['基础信息推送', '—', true, true],
      ['审核机制', '需审核', '秒审核', '秒审核'],
      ['关注人数', '上限50', '无上限', '无上限'],
      ['售后/维权', '坐席客服', '专属客服', '专属客服'],
      ['交易账期', '45天', '15天', '7个工作日'],
      ['店铺空间', '图文100M', '图文500M', '图文2G'],
      ...inAll('分享至朋友圈', '求购线索收藏', '推广赚积分'),
    ],
  },
  {
    title: '品牌形象',
    icon: 'M6.5 17.5l11-11M10 8a2 2 0 1 1-4 0 2 2 0 0 1 4 0zM18 16a2 2 0 1 1-4 0 2 2 0 0 1 4 0z',
    list: [
      ['版本标识', '标准版Std', '专业版Pro', '旗舰版Ult'],
      ['PC端网页', '——', '——', '——'],
      ['移动端网页', '——', '——', '——'],
      ['APP端网页', '标准模版', '旗舰模版', '旗舰模版'],
    ],
  },
  {
    title: '企业认证',
    icon: ROSETTE,
    list: [['资质认证', '执照认证', '执照认证', '执照/银行认证'], ...inLast('实地认证', '企管专访', '视频拍摄制作')],
  },
  {
    title: '人脉拓展',
    icon: 'M6 7.5h12a1 1 0 0 1 1 1v10a1 1 0 0 1-1 1H6a1 1 0 0 1-1-1v-10a1 1 0 0 1 1-1zM7 4.5h10M14 12a2 2 0 1 1-4 0 2 2 0 0 1 4 0zM8.5 17q.5-2.5 3.5-2.5t3.5 2.5',
    list: inAll('合作平台推广'),
  },
  {
    title: '企业关怀',
    icon: 'M12 19.5 5 12.6a4.3 4.3 0 0 1 6-6.1l1 1 1-1a4.3 4.3 0 0 1 6 6.1z',
    list: [...inAll('坐席客服'), ...fromMiddle('品牌专属客服'), ...inLast('其他关怀', '商家拍档')],
  },
  {
    title: '设备维护',
    icon: 'M13 8 5 16.5a1.8 1.8 0 0 0 2.6 2.5L16 11M10.5 5.5 13 4l6 5.5-2.5 2.5z',
    list: [['上门维保', false, '支持对接', '支持对接']],
  },
  { title: '展开明细', icon: 'M5 5h5.5v5.5H5zM13.5 5H19v5.5h-5.5zM5 13.5h5.5V19H5zM13.5 13.5H19V19h-5.5z', list: [] },
]

/** What the store membership brings, by edition. */
export const membersRight = groups.map((group, place): RightsGroup => ({ id: `item${place + 1}`, ...group }))
