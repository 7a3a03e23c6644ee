/*
 * Builds links and takes them apart again as both readers would, the web page from the query and
 * the app from the path inside shareParams.
 */
import { expect, test } from 'vitest'
import { parsePath } from '@/platform/pages/paths'
import { shareLink } from './link'

/** What the web page reads from its address, and the app from what that hands on. */
function read(link: string) {
  // The sharer is appended with '&', so a link must already carry a query, and uid must not leak
  // into the app's path.
  const { pathname, searchParams } = new URL(`${link}&uid=12`)
  const { shareParams = '', ...query } = Object.fromEntries(searchParams)
  return { pathname, query, app: parsePath(shareParams) }
}

test('a shared link tells the web page and the app what to show', () => {
  // Unescaped, the '&', '#' and '=' in these values would cut the address or the nested path
  // short.
  const query = { mer_name: '海科 & 宁波#1', phone: '0574-88=1' }
  expect(read(shareLink('companyInfoExhibitor', query))).toEqual({
    pathname: '/share/pages/companyInfoExhibitor/index',
    query: { ...query, uid: '12' },
    app: { route: 'pagePro/company/companyInfoExhibitor/index', query },
  })
  // A third argument sends the app to a page and id of its own, while the web page keeps the first
  // two.
  expect(read(shareLink('goodsDetails', { id: 7 }, '/pagePro/groupItemInfo/index?id=3'))).toEqual({
    pathname: '/share/pages/goodsDetails/index',
    query: { id: '7', uid: '12' },
    app: { route: 'pagePro/groupItemInfo/index', query: { id: '3' } },
  })
  expect(read(shareLink('index')).app.route).toBe('')
})
