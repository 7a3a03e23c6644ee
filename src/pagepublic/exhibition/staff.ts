import { addCzsCard, addCzsCardList } from '@/api/passes'
import type { CardRequest, FairCard } from '@/api/records/pass'
import type { Field } from '@/components/form/fields'
import type { Id } from '@/services/request'
import { sendOnce } from '@/services/sendOnce'
import { useStore } from '@/store/app'

/** What a card says of one of an exhibitor's staff. */
export const STAFF_FIELDS: Field[] = [
  { name: 'name', label: '参展人姓名', required: true, placeholder: '请输入您的参展人姓名' },
  { name: 'card_no', label: '身份证或护照', required: true, placeholder: '请输入您的身份证或护照' },
  { name: 'phone', label: '联系方式', required: true, placeholder: '请输入您的联系方式', keyboard: 'tel' },
  { name: 'email', label: '接收邮箱', required: true, placeholder: '请输入接收二维码的邮箱', keyboard: 'email' },
  { name: 'job', label: '公司职位', placeholder: '请输入您的职位头衔' },
]

export type StaffAnswers = Record<'name' | 'card_no' | 'phone' | 'email' | 'job', string>

const POOL_PAGE = 50
/** People of a company's pool, by the numbers of their earlier cards. */
export async function staffOf(mer_id: Id, ids: number[]) {
  const found = new Map<number, FairCard>()
  for (let page = 1; ; page += 1) {
    const { list, count } = (await addCzsCardList({ mer_id, page, limit: POOL_PAGE })).data
    for (const card of list) if (ids.includes(card.czs_card_id)) found.set(card.czs_card_id, card)
    if (found.size === ids.length || !list.length || page * POOL_PAGE >= count) break
  }
  return ids.flatMap((id) => found.get(id) ?? [])
}

/** How many cards the user has asked for, or an order has brought, for these people. */
export async function countCards(people: { phone: string }[], order_id?: Id) {
  const among = order_id ? { order_id } : { uid: useStore().userInfo.uid }
  const { list } = (await addCzsCardList({ ...among, page: 1, limit: 999 })).data
  return list.filter((card) => people.some(({ phone }) => phone === card.phone)).length
}

export const applyForCards = (cards: CardRequest[], order_id: Id = '') =>
  sendOnce(
    `cards ${order_id}`,
    cards,
    () => addCzsCard({ json_str: cards }),
    () => countCards(cards, order_id),
  )
