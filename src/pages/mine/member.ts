import type { User } from '@/api/records/user'
import type { PagePath } from '@/config/pages'
import type { IconName } from './icons'

export interface StoreTool {
  type: IconName
  title: string
  path: PagePath
  /** Under this key the page expects the store's id. */
  key?: string
}

/** The tools of a store member; everybody else is offered the membership. */
export const tools: StoreTool[] = [
  { type: 'sjdp', title: '手机店铺', path: '/pagePro/company/companyInfo/index', key: 'merchantId' },
  { type: 'scsp', title: '上传商品', path: '/pageAdmin/goods/goodsUpload/index', key: 'merId' },
  { type: 'rgxt', title: '人工修图', path: '/pageMine/storeVIPInfo/index' },
  { type: 'qgdj', title: '求购对接', path: '/pagePro/qiugou/qiugouList/index' },
  { type: 'zhbt', title: '展会补贴', path: '/pages/find/index' },
]

/** The pictures are not numbered as the levels are. */
const PICTURES: Record<number, number> = { 2: 3, 3: 2 }
export const levelPicture = (is_msvip = 0) => `/static/msvip-i${PICTURES[is_msvip] ?? 1}.svg`

/** How long the membership lasts. */
export const vipTime = ({ is_msvip, msvip_z_endtime }: Partial<User>) =>
  is_msvip === 1 ? '长期' : (msvip_z_endtime?.slice(0, 11) ?? '')
