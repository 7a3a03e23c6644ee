import type { PagePath } from '@/config/pages'

/** How points can be earned. */
export const serveList: { title: string; subTitle: string; url?: PagePath }[] = [
  { title: '每日签到', subTitle: '每日签到可获得积分奖励', url: '/pageMine/integral/integralSignIn/index' },
  { title: '发布求购', subTitle: '成功发布将获得38积分/次' },
  { title: '邀请好友', subTitle: '邀请好友注册会员可得100积分/人' },
  { title: '资讯分享', subTitle: '分享资讯文章到朋友圈可得10积分/篇' },
  { title: '购买商品返积分', subTitle: '在不同商铺消费有不定额积分送赠' },
]
