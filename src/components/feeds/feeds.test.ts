/*
 * Runs the whole app in a browser against a simulated server and follows the feeds of posts and
 * fairs through their pages. The tests steer the server by delaying, holding or failing single
 * paths, which shows whether something on the screen came from storage, from memory or from a
 * fresh answer. Several panes can be in the page at once, so the helpers look into the one in
 * front. As answers arrive later, most expectations poll.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { tellChange } from '@/platform/pages/changes'
import { back, switchTab, topPage } from '@/platform/pages/stack'
import { restBeforeTaps } from '@/platform/pages/taps'
import { $getStorage } from '@/services/storage'
import { arriveAt, createServer, openApp } from '../../../test/app'
import { draw } from '../../../test/swipe'

const tab = (name: string) => page.getByRole('tab', { name, exact: true })
/**
 * Panes out of sight are inert. A page without panes counts as a whole.
 */
const front = () => topPage()!.frame!.querySelector<HTMLElement>('.panes > :not([inert])') ?? topPage()!.frame!
const posts = () => front().querySelectorAll('article').length
const scroller = () => front().querySelector<HTMLElement>('.own') ?? front()

test('the tab begins where it was left, whatever has been kept, and a feed keeps its place below a post', async () => {
  // Advertisements had come and no posts.
  const kept = [{}, { data: [], banner: [] }, { data: 5 }, null]
  await openApp({ stored: { pageFind: { defaultList: kept } }, user: 1 })
  await switchTab('/pages/find/index')
  await expect.poll(posts).toBe(10)
  await expect.element(tab('甄选')).toHaveAttribute('aria-selected', 'true')

  scroller().scrollTo({ top: 600 })
  // Clicked through the DOM, which doesn't scroll, so the 600 set above is still the place to
  // return to.
  front().querySelectorAll<HTMLElement>('article')[2]!.click()
  await arriveAt('pagepublic/community/communityInfo/index')
  const { defaultList } = $getStorage<{ defaultList: { data: { data: unknown[] }[] }[] }>('pageFind') || {}
  // With several lists the rows are kept as one `{ data }` for each list, cut to the ten of a
  // first page.
  expect(defaultList![1]!.data[0]!.data).toHaveLength(10)
  back()
  await arriveAt('pages/find/index')
  expect(scroller().scrollTop).toBe(600)

  // The next start shows them before the server has answered.
  const pageFind = $getStorage('pageFind')
  const late = createServer()
  // Posts from the server would take a minute, so the ten that appear can only be the kept ones.
  late.control.fail({ path: '/api/community', delay: 60_000 })
  await openApp({ stored: { pageFind, tabbarIndex: '0' }, server: late })
  await switchTab('/pages/find/index')
  await expect.poll(posts).toBe(10)
  expect($getStorage('tabbarIndex')).toBe('')
})

test('a like shows in every feed that has the post', async () => {
  const { server } = await openApp({ user: 1 })
  await switchTab('/pages/find/index')
  const like = () => front().querySelector<HTMLElement>('article .actions [aria-pressed]')!
  await expect.poll(posts).toBe(10)
  await tab('关注').click()
  await expect.poll(posts).toBeGreaterThan(5)
  const [post] = server.control.world.posts
  // Two taps in quick succession have to end as one like: the button stays pressed and the server
  // knows user 1 once. The rest is set back to 0 afterwards so that later taps count.
  restBeforeTaps(60_000)
  like().click()
  like().click()
  restBeforeTaps(0)
  await expect.poll(() => like().getAttribute('aria-pressed')).toBe('true')
  await expect.poll(() => [...post!.likedBy]).toEqual([1])
  // Turning to a tab fetches its feed anew. With that answer a minute away, the pressed state must
  // have reached the rows already loaded there.
  server.control.fail({ path: '/api/community/lst', delay: 60_000 })
  await tab('甄选').click()
  await expect.poll(() => like().getAttribute('aria-pressed')).toBe('true')
})

test('guests are asked to sign in before they see whom they follow', async () => {
  await openApp()
  await switchTab('/pages/find/index')
  await tab('关注').click()
  await page.getByRole('button', { name: '去登录' }).click()
  await arriveAt('pages/login/login')
})

test('any word can be searched for, and pulling down ends the search', async () => {
  const server = createServer()
  const asked: (string | null)[] = []
  // Taken before it is replaced, or the wrapper would call itself without end.
  const { fetch } = server
  server.fetch = (request) => {
    const { pathname, searchParams } = new URL(request.url)
    if (pathname === '/api/community/lst') asked.push(searchParams.get('keyword'))
    return fetch(request)
  }
  await openApp({ path: '/pagepublic/find/search/index?tabbarIndex=1', server })
  // Space, &, # and % all have a meaning in an address. Unless the word is encoded on its way to
  // the next page and to the server, it arrives cut or changed.
  await page.getByRole('searchbox').fill('A&B #1 100%')
  await userEvent.keyboard('{Enter}')
  await arriveAt('pagepublic/find/searchResult/index')
  await expect.element(page.getByText('这里还没有信息哦')).toBeVisible()
  expect(asked).toEqual(['A&B #1 100%'])
  const field = page.getByRole('searchbox').last()
  await expect.element(field).toHaveValue('A&B #1 100%')

  // Who has signed in meanwhile still looks for it.
  tellChange('session')
  // The same word is asked for a second time, so a change of session repeats the search instead of
  // dropping it.
  await expect.poll(() => asked).toEqual(['A&B #1 100%', 'A&B #1 100%'])
  draw(topPage()!.frame!.querySelector('.pull-refresh')!, 0, 90)()
  await expect.poll(posts).toBe(10)
  // Pulling down hands in a search for everything, and its keyword is the empty text, not a
  // missing one.
  expect(asked.at(-1)).toBe('')
  await expect.element(field).toHaveValue('')
})

test('fairs are filtered by kind, period and place; the chosen ones belong to what is coming', async () => {
  await openApp({ path: '/pages/storeFind/index?tabbarIndex=4' })
  const names = () => Array.from(front().querySelectorAll('.fair strong'), ({ textContent }) => textContent)
  const inFront = (name: string) =>
    [...front().querySelectorAll<HTMLElement>('button')].find((button) => button.textContent!.trim() === name)!
  // It stands there twice, once among the chosen fairs and once in the list. Choosing a place or
  // the past period must remove both, which is why the later checks look at all names in front.
  await expect.poll(() => names().filter((name) => name === '华东国际塑料工业展').length).toBe(2)

  inFront('选择城市').click()
  await page.getByRole('option', { name: '四川省' }).click()
  await expect.poll(names).toEqual(['西部塑料管道与型材展'])
  await page.getByRole('button', { name: '取消四川省' }).click()
  await expect.poll(names).toContain('华东国际塑料工业展')

  inFront('往期').click()
  await expect.poll(names).toContain('宁波注塑装备秋季展')
  expect(names()).not.toContain('华东国际塑料工业展')
  await expect.element(page.getByText('展会结束').first()).toBeVisible()
  inFront('国外展览会').click()
  await expect.poll(names).toEqual(['雅加达塑料机械展'])
})

test('a post for a purchase request leads there from among all posts; stores see what was posted', async () => {
  // The same post leads to different pages: among the search results to the purchase request
  // itself, on the stores' page to the post. The app is opened afresh for each, so nothing carries
  // over.
  for (const [path, route] of [
    ['/pagepublic/find/searchResult/index?tabbarIndex=1', 'pagePro/qiugou/qiugouInfo/index'],
    ['/pages/storeFind/index', 'pagepublic/community/communityInfo/index'],
  ] as const) {
    await openApp({ path, user: 1 })
    const wanted = () =>
      [...front().querySelectorAll('article')].find(({ textContent }) => textContent.includes('拉杆箱外壳取件'))
    await expect.poll(wanted).toBeTruthy()
    wanted()!.click()
    await arriveAt(route)
  }
})

test('whoever is led to the magazine finds it before the app knows whether to offer it', async () => {
  const server = createServer()
  // Whether to offer the magazine stays unknown for a minute; the heading has to appear without
  // that answer.
  server.control.fail({ path: '/api/article/is_show_config', delay: 60_000 })
  await openApp({ path: '/pages/storeFind/index?tabbarIndex=5', server })
  await expect.element(page.getByRole('heading', { name: '全部期刊' })).toBeVisible()
})

test('what was found for one word never stands under another', async () => {
  const { server } = await openApp({ path: '/pagepublic/find/searchResult/index?tabbarIndex=1' })
  await expect.poll(posts).toBe(10)
  // The answer is held back, so the ten old posts have to vanish when the new search starts, not
  // when its reply comes. Only after `mend` does the failure show, with a button to load again.
  server.control.fail({ path: '/api/community/lst', held: true, http: 500 })
  await page.getByRole('searchbox').fill('热流道')
  await userEvent.keyboard('{Enter}')
  await expect.poll(posts).toBe(0)
  server.control.mend()
  await expect.element(page.getByRole('button', { name: '重新加载' })).toBeVisible()
})
