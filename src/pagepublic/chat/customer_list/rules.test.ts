/*
 * Checks the chat's plain functions without a page or a server: grouping of messages, the card
 * drawn for a message, and the lines of the conversation list. Messages and entries are made by
 * hand with just the fields that matter, hence the casts. The last test sends raw server data
 * through readEntry first, because linesOf relies on what that has put in order.
 */
import { expect, test } from 'vitest'
import { readEntry } from '@/api/readers/chat'
import type { ChatEntry, ChatMessage, MessageKind } from '@/api/records/chat'
import { cardOf } from './cards'
import { linesOf } from './entries'
import { addMessage, toGroups } from './history'

/**
 * The text of create_time repeats send_time, so the time of a group tells which message began it.
 */
const message = (id: number, send_time: number, more: Partial<ChatMessage> = {}) =>
  ({
    service_log_id: id,
    msn: `${id}`,
    msn_type: 1,
    send_type: 0,
    send_time,
    create_time: `at ${send_time}`,
    ...more,
  }) as ChatMessage

test('a silence of more than five minutes begins a new group, and what was taken back leaves its own', () => {
  // The silence is counted from the message before, not from the start of the group: 300 - 0 is
  // just within the limit of 300, while 601 - 300 = 301 is beyond it.
  const groups = toGroups([message(1, 0), message(2, 300), message(3, 601)])
  expect(groups.map(({ time, children }) => [time, children.length])).toEqual([
    ['at 0', 2],
    ['at 601', 1],
  ])
  // The notice comes 99 seconds after message 3 and joins its group. Its msn names message 2,
  // which goes from the first group, while the notice itself stays.
  addMessage(groups, message(4, 700, { msn_type: 100, msn: '2' }))
  expect(groups.map(({ children }) => children.map(({ service_log_id }) => service_log_id))).toEqual([[1], [3, 4]])
})

/**
 * The amounts agree with this price: two pieces make the 18.00 of the refund, three the 27.00 of
 * the order.
 */
const cart_info = { product: { image: 'a.svg', store_name: '轴承' }, productAttr: { price: '9.00' } }
const records = {
  refundOrder: {
    refund_order_id: 6,
    refund_order_sn: 'R6',
    refund_num: 2,
    refund_price: '18.00',
    refundProduct: [{ product: { cart_info } }],
  },
  orderInfo: { order_id: 5, order_sn: 'S5', total_num: 3, pay_price: '27.00', orderProduct: [{ cart_info }] },
  productGroup: { product_group_id: 8, product: { image: '', store_name: '', price: '1.00', is_yijia: 1 } },
} as unknown as ChatMessage

test.each([
  ['another’s refund', 6, {}, { label: '退款单号：', price: '9.00', to: '/pagePro/refundDetail/index' }],
  ['one’s own', 6, { isOwn: true }, { price: '18.00', isTotal: true, to: '/pagePro/refundDetail/index' }],
  ['a customer’s', 6, { service: 2 }, { price: '18.00', to: '/pageAdmin/orderRefundDetail/index' }],
  ['the store’s own', 6, { service: 2, isOwn: true }, { label: '订单号：', canCopy: true, to: undefined }],
  ['an order', 5, {}, { number: 'S5', count: 3, price: '27.00', to: '/pagePro/orderdetail/index' }],
  ['a customer’s order', 5, { service: 2 }, { to: '/pageAdmin/orderDetail/index' }],
  ['goods with a price on request', 8, {}, { onRequest: true, to: '/pagePro/detail/index' }],
] as const)('the card of %s', (_name, msn_type: MessageKind, view, expected) => {
  // The records of all three kinds are always there, so only msn_type can choose among them. The
  // view is spread last and may override isOwn.
  const card = cardOf({ ...records, msn_type }, { isOwn: false, ...view })!
  // Of the link only the path is compared; a card without a link keeps undefined.
  expect({ ...card, to: card.to?.[0] }).toMatchObject(expected)
})

test('a card without its record is none', () => {
  expect(cardOf({ msn_type: 4 }, { isOwn: true })).toBeUndefined()
})

test('the list of a user shows stores, and that of a store its customers', () => {
  const last = { msn: 7, msn_type: 11, create_time: '2027-01-01 09:30:00' } as const
  const entry: ChatEntry = { mer_id: 1, num: 0, last, merchant: { mer_name: '海科', mer_avatar: 'a.svg' } }
  expect(linesOf(entry, false)).toMatchObject({ name: '海科', preview: '[展会]', time: '09:30:00' })
  // The same entry has no user, and a fair has no text in a store's list, so both come out empty.
  expect(linesOf(entry, true)).toMatchObject({ name: '', preview: '' })
  expect(linesOf({ ...entry, merchant: undefined }, false)).toBeUndefined()
})

test('a conversation without a last message, and the platform without a store, have their lines', () => {
  // Empty arrays stand where a record is missing, and have to be read as none.
  const sent = { mer_id: 0, merchant: [], last: [], num: '2' }
  expect(linesOf(readEntry(sent as unknown as ChatEntry), false)).toMatchObject({
    name: '平台客服',
    preview: '',
    time: '',
  })
  // Here the kind is a string and the time a number, but linesOf compares the kind strictly and
  // splits the time at its space. The expected lines come about only if readEntry converts both.
  const last = { msn: '在吗', msn_type: '1', create_time: 1_800_000_000 }
  const entry = readEntry({ ...sent, mer_id: 1, merchant: { mer_name: '海科' }, last } as unknown as ChatEntry)
  expect(linesOf(entry, false)).toMatchObject({
    name: '海科',
    preview: '在吗',
    time: expect.stringMatching(/:/) as string,
  })
})
