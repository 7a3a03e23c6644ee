import { expect, test } from 'vitest'
import { goodsLimit } from '@/store/goodsLimit'
import { timeOf } from '@/utils/dates'
import { controlsOf } from './goodsOnSale/controls'
import {
  applyToAll,
  combine,
  deliveryWays,
  faultOf,
  newGoods,
  newPrice,
  renewStocks,
  singlePrice,
  stocksOf,
} from './goodsUpload/goods'
import { freightFault, newFreight, withIds } from './goodsUpload/zones'

const complete = { ...newGoods(), image: 'a.png', store_name: '水嘴', cate_id: 80103, delivery_way: ['2'] }
const priced = { ...newPrice(), price: '9.9' }
const company = { mer_name: '新塑', merchant_category_ids: '101', merchant_category_name: '注塑机' }

test.each([
  [{}, [priced], undefined, ''],
  [{}, [priced], company, ''],
  [{ image: '' }, [priced], { ...company, mer_name: ' ' }, '请输入公司名称'],
  [{}, [priced], { ...company, merchant_category_ids: '' }, '请选择主营分类'],
  // The message about the price is the last, and so the one that is seen.
  [{ image: '', store_name: '' }, [], undefined, '商品价格不能为空'],
  [{}, [priced, newPrice()], undefined, '商品价格不能为空'],
  [{}, [{ ...newPrice(), price: 0 }], undefined, '商品价格不能为空'],
  [{}, [{ ...newPrice(), is_yijia: 1 }], undefined, ''],
  [{ delivery_way: [] }, [priced], undefined, '请选择送货方式'],
  [{ image: '' }, [priced], undefined, '请选择主图'],
  [{ store_name: ' ' }, [priced], undefined, '请输入商品名'],
  [{ cate_id: '' }, [priced], undefined, '请选择商品分类'],
])('goods %o with prices %o of %o: "%s"', (missing, prices, company, message) => {
  expect(faultOf({ ...complete, ...missing }, prices, company)).toBe(message)
})

test('every combination has its price, the first attribute changes slowest', () => {
  const size = { value: '尺码', detail: ['S', 'M'] }
  const rows = (...attributes: Parameters<typeof combine>[0]) =>
    combine(attributes).map(({ detail }) => Object.values(detail!).join(' '))
  expect(rows({ value: '颜色', detail: ['红', '蓝'] }, size)).toEqual(['红 S', '红 M', '蓝 S', '蓝 M'])
  expect(rows({ value: '2', detail: ['a_$_b-$-c'] }, size)).toEqual(['a_$_b-$-c S', 'a_$_b-$-c M'])
  expect(rows({ value: '10', detail: ['ten'] }, { value: '2', detail: ['two'] })).toEqual(['two ten'])
  expect([rows(), rows(size, { value: '空', detail: [] })]).toEqual([[], []])
  expect(combine([{ value: '__proto__', detail: ['x'] }])).toMatchObject([{ value0: 'x', price: 0 }])
})

test('a change of several prices leaves alone what was not filled in', () => {
  const rows = [{ ...newPrice(), price: '5', stock: '3' }]
  applyToAll(rows, { ...newPrice(), price: '6' })
  expect(rows).toMatchObject([{ price: '6', stock: '3', is_yijia: 0 }])
})

test('a single price keeps a stock of 0, and nothing of a combination', () => {
  expect(singlePrice({ ...newPrice(), stock: 0, detail: { a: 'b' } })).toEqual({ ...newPrice(), stock: 0 })
})

test('what was sold while goods were changed stays sold, unless a stock was entered', () => {
  const rows = (...stocks: number[]) =>
    stocks.map((stock, size) => ({ ...newPrice(), stock, detail: { 尺码: `${size}` } }))
  const before = stocksOf(rows(5, 5, 0))
  expect(stocksOf(renewStocks(rows(5, 9, 0), before, stocksOf(rows(4, 3, 0))))).toEqual({ 0: 4, 1: 9, 2: 0 })
})

test.each([
  [[], ['1', '2'], ['1', '2']],
  [['2'], [1, 2], ['2']],
  [['1'], ['2'], ['2']],
])('of the delivery ways %o the store allows %o: %o', (chosen, allowed, ways) => {
  expect(deliveryWays(chosen, allowed)).toEqual(ways)
})

test.each([
  [1, { is_show: 1, status: 1 }, '查看商品 下架 编辑'],
  [2, { is_show: 0, status: 1 }, '上架 删除 编辑'],
  [3, { is_show: 1, status: 1 }, '下架 编辑'],
  [5, { is_show: 0, status: 1 }, '删除 恢复'],
  [6, { is_show: 0, status: 0 }, '删除 编辑'],
])('in list %i goods %o can be: %s', (type, goods, texts) => {
  expect(
    controlsOf(goods, type)
      .map(({ text }) => text)
      .join(' '),
  ).toBe(texts)
})

test.each([
  [{ is_msvip: 1, five_endtime: '2027-05-01 00:00:00' }, '标准版', 5],
  [{ is_msvip: 1, five_endtime: '2026-05-01 00:00:00' }, '体验版', 1],
  [{}, '体验版', 1],
  [{ is_msvip: 3 }, '旗舰版', 100],
])('%o has the %s with %i goods', (user, edition, goods) => {
  expect(goodsLimit(user, timeOf('2027-01-01'))).toEqual({ edition, goods })
})

test('regions of a freight template get their ids; something empty is the whole country', () => {
  const shanghai = { id: 31, name: '上海市', snum: 1 }
  const zone = { title: '', first: 1, first_price: 1, continue: 1, continue_price: 1, city_id: undefined as never }
  const { region, undelives } = withIds({
    ...newFreight(),
    region: [
      { ...zone, city_name: [[]] },
      { ...zone, city_name: [shanghai] },
    ],
  })
  expect([region.map(({ city_id }) => city_id), undelives.city_id]).toEqual([[[0], [31]], [0]])
  expect(newFreight().undelives).toEqual({ city_id: [] })
  expect(freightFault({ ...newFreight(), name: 'a', info: 'b' })).toBe('请编辑配送区域及运费')
  expect(freightFault({ ...newFreight(), name: 'a', info: 'b', region, undelivery: '1' })).toBe('请编辑不包邮区域')
  expect(freightFault({ ...newFreight(), name: 'a', info: 'b', region, undelivery: '2' })).toBe('')
})
