/*
 * Checks the page of a buying team, first through the pure functions stateOf and goodsOf, then in
 * the browser with a mock server. The browser tests pick a team from the server's world and follow
 * a member or guest through joining, leaving, finding the team full and inviting others. Several
 * of them also look at the page beneath or the one that follows, since a change to a team has to
 * show there too.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Team } from '@/api/records/promotion'
import { back, open, topPage } from '@/platform/pages/stack'
import { startSession } from '@/store/session'
import { arriveAt, createServer, openApp } from '../../../test/app'
import { goodsOf, stateOf, type TeamState } from './team'

const PATH = '/pagePro/groupItemInfo/index'
/**
 * Stands for the goods both as the product_group_id of a team and as the product_id in the cart.
 */
const CAPS = 22232
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })

/** The first team for some goods in which so many have a seat. */
function teamOf(server: ReturnType<typeof createServer>, goods: number, members: number) {
  // The number of members must match exactly. If no team fits, undefined is returned despite the
  // assertion, and the test breaks at its first use.
  const { teams } = server.control.world
  return teams.find(({ product_group_id, uids }) => product_group_id === goods && uids.length === members)!
}

// The first row has neither a member nor a user: two missing ids must not be taken for the same
// person. In the fourth, 60 seconds are exactly 60,000 ms, so a team has ended at the very moment
// of its end_time.
test.for<[TeamState, members: number, self: number | undefined, uid: number | undefined, now: number]>([
  ['open', 2, undefined, undefined, 0],
  ['open', 2, undefined, 1, 0],
  ['own', 2, 1, 1, 0],
  ['ended', 2, 1, 1, 60_000],
  ['full', 3, 1, 1, 0],
])('the team is %s with %i of 3 members', ([state, yet_buying_num, self, uid, now]) => {
  const team = { buying_count_num: 3, yet_buying_num, end_time: 60, self: self && { uid: self } }
  expect(stateOf(team as Team, uid, now)).toBe(state)
})

// The smaller of two bounds wins: 5 - 0 = 5 against 2 per order gives 2, and 4 - 1 = 3 against 5
// gives 3. A once_pay_count of 0 sets no bound. With 5 - 5 = 0 or 5 - 6 = -1 left, the limit is
// reached.
test.for([
  ['one order may hold less', { pay_count: 5, once_pay_count: 2 }, 0, { once_max_count: 2, isLimit: false }],
  ['the rest of what he may have', { pay_count: 4, once_pay_count: 5 }, 1, { once_max_count: 3, isLimit: false }],
  ['no limit to one order', { pay_count: 4, once_pay_count: 0 }, 1, { once_max_count: 3, isLimit: false }],
  ['he has had all', { pay_count: 5, once_pay_count: 3 }, 5, { isLimit: true }],
  ['and more', { pay_count: 5, once_pay_count: 3 }, 6, { isLimit: true }],
] as const)('how much a member may buy: %s', ([, productGroup, buyed_num, limits]) => {
  // A stock of 9 lies above all these limits, so it decides none of them.
  expect(goodsOf({ product: { stock: 9 }, productGroup, buyed_num } as Team)).toMatchObject(limits)
})

test('a guest signs in, chooses, and orders with the team', async () => {
  const server = createServer()
  const { group_buying_id } = teamOf(server, CAPS, 2)
  await openApp({ path: `${PATH}?id=${group_buying_id}`, server })
  await button('我要参团').click()
  await arriveAt('pages/login/login')
  // The session is started directly instead of through the login form, and back() then uncovers
  // the team's page, which has to work for the new user.
  const { token, user } = server.control.world.signIn(3)
  startSession(token, user)
  back()
  await arriveAt('pagePro/groupItemInfo/index')
  await button('我要参团').click()
  // Without a chosen variant this press only brings the hint; the same button orders once a colour
  // is picked.
  await button('确定').click()
  await expect.element(page.getByText('请您选择商品的规格属性')).toBeVisible()
  await button('绿色').click()
  server.control.fail({ path: '/api/v2/order', silent: true })
  await button('确定').click()
  await arriveAt('pagePro/write/index')
  const [entry] = server.control.world.people.get(3)!.cart
  expect(entry).toMatchObject({ product_id: CAPS, group_buying_id, product_type: 4, cart_num: 1, is_new: 1 })
  // toEqual allows no further parameters, and the id is compared as text because a query holds
  // strings.
  expect(topPage()!.query).toEqual({ cart_id: String(entry!.cart_id) })
})

test('whoever leaves his team sees it gone from the product too', async () => {
  const server = createServer()
  const own = server.control.world.teams.find(({ uids }) => uids.includes(1))!
  const { product_group_id: id, group_buying_id } = own
  await openApp({ path: `/pagePro/detail/index?id=${id}&type=4&product_id=${id}`, server, user: 1 })
  await expect.element(page.getByText('王建国')).toBeInTheDocument()
  await open(PATH, { id: group_buying_id })
  await button('取消开团').click()
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
  // Nobody calls back() here: leaving the team has to lead to the product's page by itself.
  await arriveAt('pagePro/detail/index')
  await expect.element(page.getByText('王建国')).not.toBeInTheDocument()
  expect(server.control.world.teams).not.toContain(own)
})

test('a team that others have filled meanwhile is offered no more', async () => {
  const server = createServer()
  const team = teamOf(server, CAPS, 2)
  await openApp({ path: `/pagePro/detail/index?id=${CAPS}&type=4&product_id=${CAPS}`, server })
  // Counts on the page that is on top at the moment of the call, so it is used only while the
  // product's page is there.
  const offers = () =>
    [...topPage()!.frame!.querySelectorAll('button')].filter((one) => one.innerText === '去拼团').length
  await expect.poll(offers).toBeGreaterThan(0)
  const before = offers()
  // One more member fills the team behind the page's back, as if somebody else had been quicker.
  team.uids.push(1)
  await open(PATH, { id: team.group_buying_id })
  await expect.element(page.getByText('拼团已结束')).toBeVisible()
  back()
  await expect.poll(offers).toBe(before - 1)
})

test('an invitation names who has sent it', async () => {
  const server = createServer()
  const { group_buying_id } = server.control.world.teams.find(({ uids }) => uids.includes(1))!
  const { phone } = await openApp({ path: `${PATH}?id=${group_buying_id}`, server, user: 1 })
  phone.answers.share = true
  await button('邀请好友开团').click()
  await button('微信好友').click()
  // The path travels as one parameter inside another address, so its own ? and & have to be
  // encoded.
  const invitation = encodeURIComponent(`${PATH}?id=${group_buying_id}&uid=1`)
  await expect.poll(() => phone.shown.screens.at(-1)?.target).toContain(`shareParams=${invitation}`)
})
