/** The feed that stands in front unless another one is asked for. */
export const RECOMMENDED = 1

/** What the search field says, by the feed that it searches. */
export const placeholders = [
  '搜索话题/文章',
  '搜热门话题 / 行业动态',
  '搜行业动态 / 技术发布',
  '搜行业名企 / 人物访谈',
  '搜行业展会 / 会议',
  '搜月刊年份 / 月份',
]
