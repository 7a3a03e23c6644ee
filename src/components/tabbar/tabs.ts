import type { PagePath } from '@/config/pages'

/** The pages about points, with line icons on a grid of 24. */
export const tabbar: { title: string; icon: string; url: PagePath }[] = [
  {
    title: '积分排名介绍',
    icon: 'M4.5 5h15v14h-15zM7.5 8.5h4v4h-4zM14.5 9h2.5M14.5 12h2.5M7.5 15.8h9.5',
    url: '/pageMine/integral/integralRanking/index',
  },
  {
    title: '积分指数',
    icon: 'M4.5 19.5h15M7 16.5v-4M12 16.5V5M17 16.5V9',
    url: '/pageMine/integral/integralIndex/index',
  },
  {
    title: '花积分',
    icon: 'M12 3.8a8.2 8.2 0 1 1 0 16.4 8.2 8.2 0 0 1 0-16.4zM8.8 8l3.2 4 3.2-4M8.8 12.3h6.4M8.8 15h6.4M12 12v5',
    url: '/pageMine/integral/integralUse/index',
  },
  {
    title: '积分中心',
    icon: 'M4 7h13.5a2 2 0 0 1 2 2v8.5a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2zM4 7a2 2 0 0 1 2-2.3h10.5V7M19.5 11.5h-4a1.8 1.8 0 0 0 0 3.6h4',
    url: '/pageMine/integral/integralCenter/index',
  },
]
