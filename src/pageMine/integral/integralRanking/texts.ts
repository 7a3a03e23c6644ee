/*
 * Holds the fixed texts, figures and picture paths that explain how points affect ranking. `cards`
 * has no figures of its own: `count` and `average` are keys to look up in a `RankingReport`. The
 * figures in `report` are written out here and change only with the code.
 */
import type { RankingReport } from '@/api/records/points'

/**
 * Typed as keys, a misspelt column in `cards` does not compile.
 */
type Field = keyof RankingReport

/** The lists in which points count. The bars only tell the lists apart. */
export const cards: { place: string; count: Field; average: Field; width: string; picture: string }[] = [
  {
    place: '首页',
    count: 'index_count',
    average: 'index_point_avg',
    width: '60%',
    picture: '/static/img/points/effect-home.svg',
  },
  {
    place: '分类',
    count: 'cate_count',
    average: 'cate_point_avg',
    width: '20%',
    picture: '/static/img/points/effect-category.svg',
  },
  {
    place: '搜索',
    count: 'search_count',
    average: 'search_point_avg',
    width: '40%',
    picture: '/static/img/points/effect-search.svg',
  },
]

const GROWING = '/static/rankDetail-1.svg'
/**
 * `figure` and `growth` may be absent, as in the last entry, so check before drawing them.
 */
export const report: { title: string; compares: string; figure?: string; growth?: string; chart: string }[] = [
  {
    title: 'Veltora全平台总曝光量',
    compares: '峰值 vs 谷值',
    figure: '200,000,000',
    growth: '80%',
    chart: GROWING,
  },
  {
    title: '商品曝光量',
    compares: '花积分Top50商品 vs 没花积分商品',
    figure: '10,000,000',
    growth: '223%',
    chart: GROWING,
  },
  { title: '商品订单数', compares: '花积分商品 vs 没花积分商品（随机抽样）', chart: '/static/rankDetail-3.svg' },
]
export const SOURCES = '以上数据来自VeltoraAPP、小程序、公众号、视频号及合作媒体，截至2024年12月31日。'

export const questions = ['什么是积分排名？', '积分会被点击消耗吗？', '积分指数越高排名就越高吗？']
export const ANSWER = '积分指数是影响排名的因素之一。其他条件相同时，指数越高越靠前；最终排名由平台综合计算。'
