import type { PurchaseRow } from '../../src/api/records/search'
import { productPicture } from '../pictures'

/** What it costs to see who wants to buy. */
export const UNLOCK_POINTS = 20

type Wanted = Omit<PurchaseRow, 'qiugou_id' | 'is_jiesuo' | 'phone'>

const wanted: Wanted[] = [
  {
    uid: 8,
    title: '求购 200 吨注塑机配套机械手',
    cate_name: '自动化',
    qiugou_num: '6台',
    image: [productPicture('robot', 1)],
  },
  {
    uid: 15,
    title: 'PE 吹膜级再生塑料颗粒',
    cate_name: '再生料',
    qiugou_num: '20吨',
    image: [productPicture('pp', 1)],
  },
  { uid: 1, title: '塑料周转箱 600×400 加强底', cate_name: '包装容器', qiugou_num: '500只', image: [] },
  {
    uid: 9,
    title: '二手卧式注塑机 160 吨 伺服',
    cate_name: '卧式注塑机',
    qiugou_num: '2台',
    image: [productPicture('injection-machine', 6)],
  },
  { uid: 12, title: 'ABS 黑色改性塑料 阻燃 V0', cate_name: '工程塑料', qiugou_num: '5吨', image: [] },
  { uid: 18, title: '螺杆料筒 直径 45 双金属', cate_name: '塑化部件', qiugou_num: '3套', image: [] },
  { uid: 21, title: '缠绕膜 机用 每月稳定要货', cate_name: '薄膜', qiugou_num: '120卷', image: [] },
  { uid: 25, title: '薄壁餐盒注塑模具 16 腔', cate_name: '注塑模具', qiugou_num: '1副', image: [] },
]

export const purchaseRequests = wanted.map((request, place) => ({ qiugou_id: 301 + place, ...request }))
