import { computed, ref, shallowRef } from 'vue'
import { cartcreate } from '@/api/cart'
import { ordercheck, ordercreate } from '@/api/orders'
import type { ContactPerson } from '@/api/records/fair'
import type { FormQuestion } from '@/api/records/form'
import type { OrderPreview } from '@/api/records/order'
import { useLeaving } from '@/composables/leaving'
import { useSubmit } from '@/composables/submit'
import { showLoading } from '@/platform/messages'
import { tellChange } from '@/platform/pages/changes'
import { kept } from '@/platform/pages/lifecycle'
import type { Reply } from '@/services/request'
import type { Answer } from '../form/fields'
import { followOrder } from './order'

/** Somebody who comes. The odd name of the mail address is the server's. */
interface Attendee {
  companyName: string
  name: string
  phone: string
  eamil: string
  job: string
}

export const attendeeOf = ({ company_name, linker, phone, email, job }: ContactPerson): Attendee => ({
  companyName: company_name,
  name: linker,
  phone,
  eamil: email,
  job,
})

/** An event's questions with what the buyer has answered; a choice goes with its label. */
export const answered = (questions: FormQuestion[], answers: Record<string, Answer>) =>
  questions.map((question) => {
    const value = answers[question.name] ?? ''
    const chosen = String(value).split(',')
    const labels = question.options?.filter((option) => chosen.includes(String(option.value))).map(({ label }) => label)
    return { ...question, value, showValue: labels?.join() }
  })

/** Two persons who come can't have the same number; one who has none is no fault of the form. */
export function hasSamePhones(attendees: { phone?: unknown }[]) {
  const phones = attendees.map(({ phone }) => phone).filter(Boolean)
  return new Set(phones).size < phones.length
}

/** A repeated request counts as a second tap for so long, in ms. */
const GUARD = 500

async function insist<Data>(send: () => Promise<Reply<Data>> | false) {
  let reply = send()
  while (!reply) {
    await new Promise((resolve) => setTimeout(resolve, GUARD))
    reply = send()
  }
  return reply
}

const ORDINARY = 0

/** Has tickets priced whenever their number or the coupon changes, and orders what was priced last. */
export function useTickets(ticket: { id: string; unique: string }) {
  const { leave } = useLeaving()
  const preview = shallowRef<OrderPreview>()
  /** 0 takes none; undefined leaves it to the server. */
  const coupon = kept<number | undefined>('coupon', undefined)
  const usesPoints = kept('usesPoints', false)
  const isPriced = ref(false)
  const failed = ref(false)
  let count = 1
  let cart_id = 0
  /** Only the newest counts, in whichever order the answers come. */
  let newest = 0

  const coupons = computed(() => (coupon.value === undefined ? {} : { use_coupon: { 0: coupon.value } }))

  async function ask() {
    const own = ++newest
    isPriced.value = failed.value = false
    // The user goes on choosing meanwhile.
    showLoading('加载中', false)
    try {
      if (!cart_id) {
        const { id: product_id, unique: product_attr_unique } = ticket
        const line = { product_id, product_attr_unique, is_new: 1, cart_num: count, product_type: ORDINARY }
        const made = await insist(() => cartcreate(line))
        if (own !== newest) return
        cart_id = made.data.cart_id
        showLoading('加载中', false)
      }
      const check = { cart_id: [cart_id], use_integral: usesPoints.value, ...coupons.value }
      const { data } = await insist(() => ordercheck(check))
      if (own !== newest) return
      preview.value = data
      isPriced.value = true
    } catch {
      if (own === newest) failed.value = true
    }
  }
  let pricing = Promise.resolve()
  const reprice = () => (pricing = ask())

  function price(tickets = count) {
    count = tickets
    cart_id = 0
    return reprice()
  }
  function useCoupon(id: number) {
    coupon.value = id
    return reprice()
  }
  function usePoints(uses: boolean) {
    usesPoints.value = uses
    return reprice()
  }
  /** Turns to another ticket. */
  function change(unique: string) {
    ticket.unique = unique
    usesPoints.value = false
    coupon.value = undefined
    return price()
  }

  interface Order {
    mark: Record<string, string>
    extend: FormQuestion[]
    form3: object[]
    spread_uid?: string
    /** What a scanned business card says, and its picture. */
    form2?: object
    mingpian?: string
  }
  const { busy, submit } = useSubmit(async (prepare: () => Promise<Order | undefined>) => {
    if (!(await prepare())) return
    // What is ordered is what was priced, and for those who are chosen by then.
    await pricing
    if (!isPriced.value) await price()
    const order = isPriced.value && (await prepare())
    if (!order) return
    showLoading('提交中...')
    const reply = await ordercreate({
      form2: {},
      mingpian: '',
      ...order,
      order_type: '0',
      pay_type: 'weixin',
      key: preview.value!.key,
      cart_id: [cart_id],
      ...coupons.value,
    })
    if (!reply) return
    tellChange('orders')
    await leave(() => followOrder(reply))
  }, 1000)

  return {
    /** None after a failure: the last price was that of another choice. */
    preview: computed(() => (failed.value ? undefined : preview.value)),
    isPriced,
    failed,
    usesPoints,
    price,
    useCoupon,
    usePoints,
    change,
    busy,
    submit,
  }
}
