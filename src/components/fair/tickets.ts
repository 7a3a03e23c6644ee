import { computed } from 'vue'
import { cartcreate } from '@/api/cart'
import type { ContactPerson } from '@/api/records/fair'
import type { FormQuestion } from '@/api/records/form'
import { kept } from '@/platform/pages/lifecycle'
import type { Reply } from '@/services/request'
import type { Answer } from '../form/fields'
import { usePlacing } from '../order/placing'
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
  /** 0 takes none; undefined leaves it to the server. */
  const coupon = kept<number | undefined>('coupon', undefined)
  const usesPoints = kept('usesPoints', false)
  /** What is wanted now, and the cart's line for it once there is one. */
  let line: { cart_num: number; cart_id?: number } = { cart_num: 1 }

  const placing = usePlacing({
    mask: false,
    async choose() {
      const own = line
      const { id: product_id, unique: product_attr_unique } = ticket
      const goods = { product_id, product_attr_unique, is_new: 1, cart_num: own.cart_num, product_type: ORDINARY }
      own.cart_id ??= (await insist(() => cartcreate(goods))).data.cart_id
      const coupons = coupon.value === undefined ? {} : { use_coupon: { 0: coupon.value } }
      return { cart_id: [own.cart_id], use_integral: usesPoints.value, ...coupons }
    },
    /** Another try is another line. */
    refused() {
      line = { cart_num: line.cart_num }
      placing.failed.value = true
    },
    follow: followOrder,
  })
  const { preview, isPriced, failed, busy } = placing

  let pricing: Promise<unknown> = Promise.resolve()
  const reprice = () => (pricing = placing.price())

  function price(cart_num = line.cart_num) {
    line = { cart_num }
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
  const submit = (prepare: () => Promise<Order | undefined>) =>
    placing.submit(async () => {
      if (!(await prepare())) return undefined
      // What is ordered is what was priced, and for those who are chosen by then.
      await pricing
      if (!isPriced.value) await reprice()
      const order = isPriced.value && (await prepare())
      return order ? { form2: {}, mingpian: '', ...order } : undefined
    })

  return {
    /** None after a failure: the last price was that of another choice. */
    preview: computed(() => (failed.value ? undefined : preview.value)),
    isPriced,
    failed,
    usesPoints,
    price,
    reprice,
    useCoupon,
    usePoints,
    change,
    busy,
    submit,
  }
}
