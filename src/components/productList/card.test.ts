/*
 * Checks what a card says for each kind of list. Every case lays a few fields over one ordinary
 * product, names the list, the feed and perhaps a VIP, and states only the parts of the card that
 * it is about. The fields of the row come last, as they differ from those of the product inside
 * it.
 */
import { expect, test } from 'vitest'
import type { Offer, ProductRow } from '@/api/records/product'
import { describeCard, type Card, type CardKind, type FeedStatus } from './card'

const company = { price: '99.00', badge: '/static/company.svg' }
const vip = { price: '95.00', badge: '/static/vip.svg' }
const both = { m_svip_price: company.price, svip_price: vip.price }
const offer = (discount_rate: number, price: string) => ({
  is_discount: 1,
  product_prefer: { discount_rate, price } as Offer,
})
const sharing = { is_extension: 1, extension_price: '3.60' }

/**
 * The feed matters to the home list alone: '' is everybody's feed and shows the best member price,
 * while a feed left out shows none.
 */
type Case = [
  what: string,
  product: Partial<ProductRow['product']>,
  list: [CardKind, FeedStatus?, isVip?: 'VIP'],
  card: Partial<Card>,
  more?: Partial<ProductRow>,
]

// A rate of 85 reads 8.5折. The label of an offer is 120.00 - 102.00 = 18.00, from the product's
// price; those of a group and a flash sale round 150.60 - 120.00 to 31, from the row's prices.
test.for<Case>([
  ['everybody sees what companies pay', both, ['home', ''], { member: company, isMinor: true }],
  ['but a VIP the own price', both, ['home', '', 'VIP'], { member: vip }],
  ['and anybody a VIP price that stands alone', { svip_price: '95.00' }, ['home', ''], { member: vip, isMinor: true }],
  ['the companies’ feed shows theirs to a VIP too', both, ['home', 'msvip', 'VIP'], { member: company }],
  ['the VIP feed shows theirs to anybody', both, ['home', 'svip'], { member: vip }],
  ['without a feed there is none', both, ['home'], { member: undefined, isMinor: true }],
  ['search knows only what companies pay', { svip_price: '95.00' }, ['search'], { member: undefined, isMinor: false }],
  ['elsewhere the ordinary price comes first', both, ['plain', undefined, 'VIP'], { member: vip, isMinor: false }],

  ['no price at all on request', { ...both, is_yijia: 1 }, ['search'], { onRequest: true }],
  [
    'only lists of members’ prices show it then',
    { ...both, is_yijia: 1 },
    ['member'],
    { price: '120.00', member: company },
  ],

  ['the feed shows the reduced price', offer(85, '102.00'), ['home', ''], { price: '102.00', discount: '8.5折' }],
  ['search too', offer(90, '108.00'), ['search'], { price: '108.00', discount: '9折' }],
  ['what members pay hides the badge', offer(82, '98.40'), ['home'], { discount: '' }, { m_svip_price: '90.00' }],
  ['an offer without a price is none', offer(85, '0.00'), ['home'], { price: '120.00', discount: '', labels: [] }],
  [
    'every offer has its label',
    { ...offer(85, '102.00'), is_group: 1, is_seckill: 1 },
    ['plain'],
    {
      labels: [
        { tag: '促', text: '直降18.00元' },
        { tag: '99人团', text: '直降31元' },
        { tag: '秒杀', text: '直降31元' },
      ],
    },
    { ot_price: '150.60' },
  ],

  [
    'a store’s page shows the reduced price below what companies pay',
    { ...both, ...offer(85, '102.00'), ...sharing },
    ['store'],
    { price: '102.00', member: company, isMinor: true },
  ],
  ['and neither on request', { is_yijia: 1 }, ['store'], { onRequest: true, isMinor: false }],

  ['sharing earns', sharing, ['plain'], { earning: '3.60', savesToo: false }],
  ['and saves', { ...sharing, extension_self: 1 }, ['home'], { earning: '3.60', savesToo: true }],
  [
    'but not nothing',
    { ...sharing, extension_self: 1, extension_price: '0.00' },
    ['home'],
    { earning: '', savesToo: false },
  ],
])('%s', ([, product, [kind, status, isVip], expected, more]) => {
  // m_svip_price stands in both places: the member price is read from the product, but the
  // discount badge gives way to that of the row. A price of "0.00" counts as none.
  const row = {
    price: '120.00',
    ot_price: '120.00',
    m_svip_price: '0.00',
    ...more,
    product: { price: '120.00', m_svip_price: '0.00', svip_price: '0.00', ...product },
  } as ProductRow
  // Fields that a case doesn't name go unchecked.
  expect(describeCard(row, kind, status, isVip === 'VIP')).toMatchObject(expected)
})
