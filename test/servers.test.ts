/*
 * Alters the JSON answers of a sample server before the app sees them, and checks that its pages
 * still show the expected text. `changing` wraps the server's fetch and hands each nested object
 * to a callback that edits it in place; the table pairs such a callback with a user, a path and a
 * text to wait for. The ids in the paths are read once from a separate server's world, so every
 * new server has to start with the same records.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { createServer, openApp } from './app'

// What other servers may answer as well.

const [BUYER, OWNER] = [1, 2]
type Fields = Record<string, unknown>

/** Gives every record of each answer to `change`. */
function changing(change: (record: Fields) => void) {
  const server = createServer()
  // Taken before the replacement below, so that the new fetch calls the original one and not
  // itself.
  const { fetch } = server
  const visit = (value: unknown) => {
    if (typeof value !== 'object' || !value) return
    // Changed before its values are visited, so the walk also goes through whatever `change` has
    // put in. Arrays are handed over too.
    change(value as Fields)
    Object.values(value).forEach(visit)
  }
  server.fetch = async (request) => {
    const reply = await fetch(request)
    if (!reply.headers.get('content-type')?.includes('json')) return reply
    const answer = (await reply.json()) as unknown
    visit(answer)
    return Response.json(answer)
  }
  return server
}

/** Writes this over what a record has. */
const writing = (written: Fields) => (record: Fields) => {
  // Only fields that a record already has are replaced, so records of other kinds gain none.
  for (const field in written) if (field in record) record[field] = written[field]
}

const { world } = createServer().control
const ordersOf = (step: number) =>
  world.orders.filter(({ uid, status, delivery_id }) => uid === BUYER && status === step && delivery_id)
const [sent] = ordersOf(1)
const [taken] = ordersOf(2)
const application = world.applications.find(({ uid }) => uid === BUYER)!

test.for<[what: string, user: number, path: string, change: (record: Fields) => void, shown: string]>([
  [
    'a market price beside what a piece costs',
    BUYER,
    `/pagePro/evaluate/index?id=${taken!.order_id}`,
    (record) => 'ot_price' in record && Object.assign(record, { price: '12.34', ot_price: '99.00' }),
    '12.34',
  ],
  [
    'the code of a carrier',
    BUYER,
    `/pagePro/goods/index?order_id=${sent!.order_id}`,
    writing({ delivery_name: '2' }),
    '蓝雁物流',
  ],
  [
    'a first category without topics',
    OWNER,
    '/pagepublic/find/classify/index',
    (record) => record.cate_name === '工艺交流' && Object.assign(record, { children: [] }),
    '节能改造',
  ],
  [
    'other names for the numbers of the branches',
    BUYER,
    `/pageMine/storeApply/index?id=${application.mer_intention_id}`,
    writing({ category_name: '别的名称' }),
    '螺杆料筒',
  ],
  [
    'a visitor who is named only in his answers',
    BUYER,
    '/pagepublic/exhibition/myList/index?tabIndex=1',
    writing({ czs_name: '' }),
    '联系人：王建国',
  ],
])('%s', async ([, user, path, change, shown]) => {
  await openApp({ path, user, server: changing(change) })
  await expect.poll(() => topPage()?.frame?.innerText).toContain(shown)
})

test('everybody whom a product has drawn can be seen, however few came with it', async () => {
  const server = changing((record) => {
    if ('product_id' in record && Array.isArray(record.list)) record.list = record.list.slice(0, 3)
  })
  await openApp({ path: '/pageAdmin/clue/purchase/index?merchantId=208', user: OWNER, server })
  const card = page.getByRole('region').first()
  const people = () => card.getByText('加购时间').all().length
  await expect.poll(people).toBe(3)
  // Three come with the product. The first click makes ten, not thirteen, so those three must not
  // be shown twice; the second adds ten more.
  for (const seen of [10, 20]) {
    await card.getByText('点击加载更多').click()
    await expect.poll(people).toBe(seen)
  }
})
