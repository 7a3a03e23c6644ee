import { addCzsCard, addCzsCardList } from '@/api/passes'
import type { CardRequest } from '@/api/records/pass'
import type { Field } from '@/components/form/fields'
import { sameAs, sendOnce } from '@/composables/submit'
import type { Id } from '@/services/request'

/** What a card says of one of an exhibitor's staff. */
export const STAFF_FIELDS: Field[] = [
  { name: 'name', label: '参展人姓名', required: true, placeholder: '请输入您的参展人姓名' },
  { name: 'card_no', label: '身份证或护照', required: true, placeholder: '请输入您的身份证或护照' },
  { name: 'phone', label: '联系方式', required: true, placeholder: '请输入您的联系方式', keyboard: 'tel' },
  { name: 'email', label: '接收邮箱', required: true, placeholder: '请输入接收二维码的邮箱', keyboard: 'email' },
  { name: 'job', label: '公司职位', placeholder: '请输入您的职位头衔' },
]

export type StaffAnswers = Record<'name' | 'card_no' | 'phone' | 'email' | 'job', string>

/** More than any exhibitor gets. */
const MOST_CARDS = 100

/** Applies for cards, which are then among those of a user or of an order. */
export const applyForCards = (cards: CardRequest[], among: { uid?: Id } | { order_id: Id }) =>
  sendOnce(
    () => addCzsCard({ json_str: cards }),
    async () => {
      const { data } = await addCzsCardList({ ...among, page: 1, limit: MOST_CARDS }, true)
      const isThere = ({ name, card_no, phone, email }: CardRequest) =>
        sameAs(data.list, { name, card_no, phone, email })
      return cards.every(isThere) ? data.list : undefined
    },
  )
