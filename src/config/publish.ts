/** What the publish sheet calls hot: pages of the server's, with the words that go with them. */
export const hotContent = [
  { caption: '# 行业展会专题', heat: '热度 232.8万', path: '/pages/activityZh/index', id: 1064 },
  {
    caption: '# 两家注塑机厂商宣布并购',
    heat: '热度 16.1万',
    path: '/pagepublic/community/communityInfo/index',
    id: 454,
  },
] as const
