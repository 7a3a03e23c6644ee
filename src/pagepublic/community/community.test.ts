/*
 * Runs the community pages in a browser against a test server and compares what they show with the
 * server's world of posts, replies and follows. Several pages lie on a stack at once, so the
 * helpers search only the one on top, and look it up anew at each call. Most steps wait by
 * polling, since an answer may come late. Some tests also record the requests about replies, to
 * check what is asked and not only what is seen.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { back, open, switchTab, topPage } from '@/platform/pages/stack'
import { arriveAt, createServer, openApp } from '../../../test/app'

const POST = 455
/**
 * A function and not a constant, because opening a page or going back changes which one is on top.
 */
const front = () => topPage()!.frame!
/**
 * All white space goes, so a label broken over lines or elements still compares. Expected texts
 * must therefore be written without spaces.
 */
const plain = (text: string | null) => (text ?? '').replace(/\s+/g, '')
const text = () => plain(front().textContent)
/** Of the page on top, by all that it says. */
const button = (name: string) =>
  [...front().querySelectorAll('button')].find((button) => plain(button.ariaLabel ?? button.textContent) === name)
const shows = (name: string) => expect.poll(() => button(name)).toBeTruthy()
/**
 * The button is looked up again after the wait, as the page may have drawn it anew.
 */
async function tap(name: string) {
  await shows(name)
  button(name)!.click()
}

/** What the app asks the server, with what it sends. */
function listen(server: ReturnType<typeof createServer>) {
  // The list is handed out at once and goes on filling with each request, so callers read it
  // later.
  const asked: string[] = []
  const { fetch } = server
  server.fetch = async (request) => {
    const { pathname, search } = new URL(request.url)
    // A body can be read only once; the copy leaves the original for the server.
    const body = request.method === 'POST' ? await request.clone().text() : search
    if (pathname.includes('reply')) asked.push(`${pathname.replace('/api/community/', '')} ${body}`)
    return fetch(request)
  }
  return asked
}

async function say(words: string) {
  // An answer to a reply has opened the field already, and tapping again would be a different
  // action. Only without a field is it opened here.
  if (!front().querySelector('textarea')) await tap('快来说点什么吧')
  await page.getByRole('textbox', { name: '快来说点什么吧' }).fill(words)
  await page.getByRole('button', { name: '发送' }).click()
}

test('what is done to a post on its pages shows on every page below', async () => {
  const { server } = await openApp({ user: 3 })
  await switchTab('/pages/find/index')
  const row = () => [...front().querySelectorAll('article')].find((row) => row.textContent!.includes('四台老机改完'))!
  await expect.poll(row).toBeTruthy()
  const post = server.control.world.posts.find(({ community_id }) => community_id === POST)!
  // Noted before anything is tapped, because the world changes with the test. The likes shown are
  // a base number plus those who liked it in this world.
  const [likes, replies] = [post.likes + post.likedBy.size, post.count_reply]

  row().click()
  await arriveAt('pagepublic/community/communityInfo/index')
  await tap(`点赞${likes}`)
  await shows(`点赞${likes + 1}`)

  await tap(`评论(${replies})`)
  await arriveAt('pagepublic/community/communityReplyList/index')
  // An empty reply is refused and must not count: after the next one the total has grown by one,
  // not by two.
  await say('')
  await expect.element(page.getByText('请输入内容！')).toBeVisible()
  await say('我们也改了两台')
  await expect.poll(text).toContain(`评论列表(${replies + 1})`)
  // Pages below may hold the same words, so the last match is taken.
  await expect.element(page.getByText('我们也改了两台').last()).toBeVisible()

  back()
  // The heading writes the number in brackets; the button checked further down writes it without.
  await expect.poll(text).toContain(`评论(${replies + 1})`)
  expect(text()).toContain('我们也改了两台')
  await shows(`评论${replies + 1}`)

  back()
  // Both numbers stand side by side in the text: 5 likes and 3 replies would have to become "64".
  await expect.poll(() => row().querySelector('.actions')!.textContent).toContain(`${likes + 1}${replies + 1}`)
})

test('an answer hangs under the reply, and a refused one can be sent again', async () => {
  const { server } = await openApp({ path: `/pagepublic/community/communityInfo/index?id=${POST}`, user: 3 })
  await expect.poll(text).toContain('九万六是四台一起的价')
  await tap('回复')
  // No number of times is given; the failure is lifted by mend before the second attempt.
  server.control.fail({ path: '/api/community/reply/create', http: 500 })
  await say('问过了，是的')
  await expect.element(page.getByText('没有收到结果，再次提交前会先核实')).toBeVisible()
  server.control.mend()
  await new Promise((resolve) => setTimeout(resolve, 1000))
  // The text is still in the field, so sending needs no new input. As the first attempt had no
  // clear result, the app asks before it sends again.
  await page.getByRole('button', { name: '发送' }).click()
  await expect.element(page.getByText('上次提交可能已成功，仍要再次提交吗？')).toBeVisible()
  await page.getByRole('button', { name: '确定' }).click()
  await expect.poll(text).toContain('回复：问过了，是的')
  const { replies } = server.control.world
  const above = replies.find(({ content }) => content.startsWith('九万六'))!
  // The pid ties the answer to the reply it was given to, and not to the post alone.
  expect(replies.at(-1)).toMatchObject({ pid: above.reply_id, uid: 3, content: '问过了，是的' })
})

test('of many replies only the page is read again on which the new one stands', async () => {
  const server = createServer()
  const { replies } = server.control.world
  // A reply of the first level, to a post and not to an article, serves as the pattern for sixty
  // more with ids of their own.
  const top = replies.find(({ about, pid }) => about.id === POST && !about.type && !pid)!
  for (let n = 0; n < 60; n += 1) replies.push({ ...top, reply_id: 9000 + n, content: `第${n}条` })
  const asked = listen(server)
  await openApp({ path: `/pagepublic/community/communityReplyList/index?id=${POST}`, user: 3, server })
  await expect
    .poll(() => {
      // Scrolls at each poll, since every page that arrives moves the end further down. The
      // distance is far more than the list is high, so it stops at the end.
      front().querySelector('.own')!.scrollTo({ top: 1e6 })
      return text()
    })
    .toContain('数据加载完了')
  // Taking the requests out empties the list, so each call tells only of the pages read since the
  // call before. Requests that read no page of replies are passed over.
  const pages = () => asked.splice(0).flatMap((request) => /reply \S*page=(\d+)/.exec(request)?.[1] ?? [])
  // Throws away what the scrolling has asked for.
  pages()
  const row = () =>
    [...front().querySelectorAll('.reply-row')].find(({ textContent }) => textContent.includes('第20条'))!
  row().querySelector<HTMLElement>('.answer')!.click()
  await expect.poll(() => front().querySelector('textarea')).toBeTruthy()
  await say('问过了')
  await expect.poll(() => row().textContent).toContain('问过了')
  // With 15 replies a page and the newest first, "第20条" is the 40th of them and stands on page 3,
  // which holds 31 to 45. A set, because the same page may be asked for more than once.
  expect(new Set(pages())).toEqual(new Set(['3']))
  await tap('快来说点什么吧')
  await say('新的一条')
  await expect.poll(text).toContain('新的一条')
  // A reply to the post itself goes to the top, so only the first page has changed.
  expect(new Set(pages())).toEqual(new Set(['1']))
})

test('a new reply takes no other away, and brings none twice', async () => {
  const server = createServer()
  const { replies } = server.control.world
  const top = replies.find(({ about, pid }) => about.id === POST && !about.type && !pid)!
  for (let n = 0; n < 60; n += 1) replies.push({ ...top, reply_id: 9000 + n, content: `第${n}条。` })
  await openApp({ path: `/pagepublic/community/communityReplyList/index?id=${POST}`, user: 3, server })
  // Counts the copies by their pattern; the new reply has other words and is left out.
  const shown = () => [...text().matchAll(/第\d+条。/g)].length
  const toEnd = () => front().querySelector('.own')!.scrollTo({ top: 1e6 })
  await expect.poll(shown).toBe(15)
  toEnd()
  await expect.poll(shown).toBe(30)
  // The new one moves it onto the next page, where it is another than before.
  replies.find(({ content }) => content === '第30条。')!.likes += 1
  await tap('快来说点什么吧')
  await say('新的一条')
  await expect.poll(text).toContain('新的一条')
  await expect.poll(() => (toEnd(), text())).toContain('数据加载完了')
  // A copy lost where the pages shifted would give 59, one shown twice 61.
  expect(shown()).toBe(60)
})

test('all that is asked about an article says that it is one', async () => {
  const server = createServer()
  const asked = listen(server)
  await openApp({ path: '/pagepublic/community/communityArticleInfo/index?id=7001', user: 3, server })
  await expect.poll(text).toContain('评论(4)')
  await tap('点赞47')
  await tap('评论(4)')
  await arriveAt('pagepublic/community/communityReplyList/index')
  await say('收藏了')
  await expect.poll(text).toContain('评论列表(5)')
  back()
  await expect.poll(text).toContain('收藏了')
  // Without a least number, the next check would also pass on an empty list.
  expect(asked.length).toBeGreaterThanOrEqual(6)
  // The pattern fits both forms, type=2 in a query and "type":2 in a JSON body. What is left over
  // are requests that didn't name the article's type.
  expect(asked.filter((request) => !/type"?[=:]2/.test(request))).toEqual([])
  expect(server.control.world.news.find(({ article_id }) => article_id === 7001)!.reply_count).toBe(5)
})

test('a post that was not approved shows why, to its author alone', async () => {
  const { server } = await openApp({ path: '/pagepublic/community/communityUser/index?id=1', user: 1 })
  const { posts } = server.control.world
  // Status 0 is a post that waits for approval, -1 one that was refused.
  const [waiting, refused] = [0, -1].map((status) => posts.find((post) => post.status === status)!)
  await page.getByText(refused!.title).click()
  await tap('审核不通过，点击查看原因')
  await expect.element(page.getByText(refused!.refusal)).toBeVisible()
  await page.getByRole('button', { name: '确定' }).click()
  // A post that isn't approved has no part for comments, even for its author.
  expect(text()).not.toContain('评论(')

  await open('/pagepublic/community/communityInfo/index', { id: waiting!.community_id, type: 'create' })
  await shows('等待审核')
  expect(button('等待审核')!.disabled).toBe(true)
  expect(front().querySelector('[aria-label="分享"]')).toBeNull()

  // The same server with another user: the post still exists there, but reads as if it were gone.
  await openApp({ path: `/pagepublic/community/communityInfo/index?id=${waiting!.community_id}`, user: 2, server })
  await expect.element(page.getByText('内容不存在或已删除')).toBeVisible()
})

test('the own page follows what happens above it, and a deleted post is gone everywhere', async () => {
  const server = createServer()
  const { followed, posts } = server.control.world
  const own = posts.find(({ uid, status }) => uid === 1 && status === 1)!
  // Moves the post to the front of the server's list, to have it among the first that the feed
  // shows.
  posts.unshift(...posts.splice(posts.indexOf(own), 1))
  await openApp({ user: 1, server })
  await switchTab('/pages/find/index')
  // Cut from the text without white space, as text() has none either.
  const words = plain(own.content).slice(0, 12)
  // Seen here first, so that its absence at the end means that it was removed.
  await expect.poll(text).toContain(words)
  await open('/pagepublic/community/communityUser/index', { id: 1 })
  const count = followed.get(1)!.size
  await tap(`${count}关注`)
  await arriveAt('pagepublic/community/userFollow/index')
  await tap('已关注')
  await shows('关注')
  // The button may change before the server has; this waits for the server's own set.
  await expect.poll(() => followed.get(1)!.size).toBe(count - 1)
  back()
  await shows(`${count - 1}关注`)

  const card = () => [...front().querySelectorAll('article')].find((card) => card.textContent!.includes(own.title))
  card()!.querySelector<HTMLElement>('[aria-label="删除文章"]')!.click()
  await page.getByRole('button', { name: '确定' }).click()
  // The card is searched for on each poll, and finding none gives undefined.
  await expect.poll(card).toBeUndefined()
  expect(posts).not.toContain(own)

  await page.getByRole('tab', { name: '赞过' }).click()
  await expect.poll(text).toContain('换模从75分钟')
  // Posts that are merely liked belong to others, so none of them offers to be deleted.
  expect(front().querySelector('[aria-label="删除文章"]')).toBeNull()
  back()
  await arriveAt('pages/find/index')
  // The feed lay below all the while and has to have dropped the post without being opened anew.
  expect(text()).not.toContain(words)
})

test('somebody else’s page has no second tab and nothing to delete', async () => {
  const { server } = await openApp({ path: '/pagepublic/community/communityUser/index?id=5', user: 3 })
  await tap('关注')
  await shows('已关注')
  // The whole set is compared: user 3 follows the owner of this page and nobody else.
  await expect.poll(() => server.control.world.followed.get(3)).toEqual(new Set([5]))
  // One selector covers both, so null means that neither a tab nor a delete button is there.
  expect(front().querySelector('[role=tab], [aria-label="删除文章"]')).toBeNull()
})
