/*
 * Checks who is told what: the steps of an order and its refund reach the other side at once, and
 * fair invitations reach those invited. visit() signs a user in, keeps a socket open that collects
 * unread counts, and sends requests with the same token. A test then acts as one person and looks
 * at what the other was sent.
 */
import { expect, test } from 'vitest'
import { createServer } from './server'

const [BUYER, STORE, NEWCOMER] = [1, 2, 3]

/** Somebody who has the app open: what he asks for, and the count of unread notices that he has been sent. */
function visit(server: ReturnType<typeof createServer>, uid: number) {
  const { token } = server.control.world.signIn(uid)
  const counts: number[] = []
  const link = server.openSocket(`/?type=user&token=${token}`, {
    send(text) {
      const { type, data } = JSON.parse(text)
      if (type === 'tuisong_msg') counts.push(data.noread_count)
    },
    close() {},
  })
  // Asks for the count at once, so that counts has a first entry; told() compares the last with
  // the one before it.
  link.receive('{"type":"tuisong_msg","data":1}')
  // A body makes the request a POST. Any refusal fails the test here, at the step that caused it.
  const call = async (path: string, body?: unknown) => {
    const init = { headers: { 'X-Token': token }, ...(body ? { method: 'POST', body: JSON.stringify(body) } : {}) }
    const reply = await (await server.fetch(new Request(`http://sample${path}`, init))).json()
    expect(reply).toMatchObject({ status: 200 })
    return reply.data
  }
  const latest = async () => (await call('/api/qiugou/tuisong_msg?type=0&page=1&limit=1')).list[0].title as string
  return { counts, link, call, latest }
}

test('each step of an order and its refund reaches whoever waits for it', async () => {
  const server = createServer()
  const { world } = server.control
  // Looks for an order that store 208 can ship now: paid and not yet sent.
  const order = world.orders.find(({ mer_id, paid, status, is_xvni }) => {
    return mer_id === 208 && paid === 1 && status === 0 && !is_xvni
  })!
  // Both connect before the first step, because a count that is pushed reaches open sockets only.
  const [buyer, store] = [visit(server, order.uid), visit(server, STORE)]
  const told = async (person: typeof buyer, title: string) => {
    expect(await person.latest()).toBe(title)
    // The count has come by itself, one higher.
    expect(person.counts.at(-1)).toBe(person.counts.at(-2)! + 1)
  }
  const shipment = { delivery_type: 1, delivery_name: '1', delivery_id: 'SF1', is_split: 0, split: [] }
  await store.call(`/api/admin/208/delivery/${order.order_id}`, shipment)
  await told(buyer, '订单已发货')

  const [{ order_product_id: ids }] = order.orderProduct as [(typeof order.orderProduct)[0]]
  const request = { ids, refund_type: 2, num: 1, refund_message: '', mark: '', refund_price: 1, pics: [] }
  await buyer.call(`/api/refund/apply/${order.order_id}`, request)
  await told(store, '新的退款申请')
  // The newest refund stands first, so this is the one just applied for.
  const { refund_order_id: id } = world.refunds[0]!
  await store.call(`/api/server/208/refund/status/${id}`, { status: 1, fail_message: '' })
  await told(buyer, '卖家已同意退货')
  await buyer.call(`/api/refund/back_goods/${id}`, { delivery_type: '1', delivery_id: 'SF2' })
  await told(store, '买家已寄回商品')
  server.control.receiveReturn(id)
  await told(buyer, '退款成功')
  expect((await buyer.call('/api/refund/list?type=1&page=1&limit=1')).list[0].refund_order_id).toBe(id)
})

test('only who was invited to a fair hears of it', async () => {
  const server = createServer()
  const [buyer, newcomer] = [visit(server, BUYER), visit(server, NEWCOMER)]
  expect(await newcomer.call('/api/store/product/my_yq2')).toEqual([])
  const [card] = await buyer.call('/api/store/product/my_yq2')
  const { list } = await buyer.call('/api/store/product/my_yq?page=1&limit=9')
  expect(list.map(({ czs_avatar }: { czs_avatar: string }) => czs_avatar)).toContain(card.czs_avatar)
})
