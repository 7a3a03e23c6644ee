import type { PagePath } from './pages'

/** The bar below the tab pages. */
export const tabBar = {
  color: '#000000',
  selectedColor: '#FE6727',
  backgroundColor: '#ffffff',
  borderStyle: '#F7F8FA',
  height: '50px',
  list: [
    { pagePath: '/pages/index/index', text: '首页', icon: 'index' },
    { pagePath: '/pages/find/index', text: '发现', icon: 'community' },
    { pagePath: '/pages/shop/index', text: '商城', icon: 'shop' },
    { pagePath: '/pages/mine/index', text: '我的', icon: 'mine' },
  ] as const,
  /** Belongs to no page: a tap only tells the app. It stands above the bar by 10 px. */
  midButton: { width: '64px', height: '60px', iconWidth: '48px', icon: 'publish' },
}

export const ENTRY_PAGE = '/pages/index/index' satisfies PagePath

/** How the addresses of the statistics name the last thirty days, of which the store's own page tells. */
export const LATELY = 'lately30'
