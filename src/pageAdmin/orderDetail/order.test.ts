/*
 * Checks the title, the buttons and the delivery labels of orders in tables. Each row changes a
 * few fields of the same paid, unshipped order, and the texts are compared as one joined string,
 * so their order counts as well.
 */
import { expect, test } from 'vitest'
import type { Sale } from '@/api/records/sale'
import { buttonsOf, deliveryRows, titleOf } from './order'

const sale = (more: Partial<Sale>) => ({ status: 0, paid: 1, order_type: 0, pay_type: 1, ...more }) as Sale

test.for<[Partial<Sale>, title: string, buttons: string]>([
  [{ paid: 0 }, '待付款', '一键改价 订单备注'],
  [{}, '待发货', '订单备注 去发货'],
  [{ pay_type: 10 }, '待发货', '转账凭证 订单备注 去发货'],
  [{ paid: 2, pay_type: 10 }, '订单详情', '转账凭证 订单备注 对公审核'],
  [{ order_type: 1 }, '待发货', '订单备注 去核销'],
  [{ order_type: 1, status: 9 }, '订单详情', '订单备注 去核销'],
  [{ status: 1 }, '待收货', '订单备注'],
  [{ status: 2 }, '待评价', '订单备注'],
  [{ status: 3 }, '已完成', '订单备注'],
  [{ status: -1 }, '订单详情', '订单备注'],
])('%o', ([order, title, buttons]) => {
  expect(titleOf(sale(order))).toBe(title)
  const texts = buttonsOf(sale(order)).map(({ text }) => text)
  expect(texts.join(' ')).toBe(buttons)
})

const sent = { delivery_name: '蓝雁物流', delivery_id: 'LY100' }
// The rows with `sent` have a name and a number, so where such a row expects nothing, it is the
// way of delivery or the type of order that hides them.
test.for<[Partial<Sale>, labels: string]>([
  [{ ...sent, delivery_type: '1' }, '配送方式： 快递公司： 快递单号：'],
  [{ ...sent, delivery_type: '2' }, '配送方式： 送货人： 送货人电话：'],
  [{ ...sent, delivery_type: '3' }, ''],
  [{ ...sent, delivery_type: '1', order_type: 1 }, ''],
  [{ delivery_type: '' }, ''],
])('%o', ([order, labels]) => {
  const rows = deliveryRows(sale(order)).map(([label]) => label)
  expect(rows.join(' ')).toBe(labels)
})
