import type { BoothDetail } from '@/api/records/exhibition'
import { isForSale } from '@/components/plan/card'
import { tellWhenGone } from '@/composables/gone'
import { useLeaving } from '@/composables/leaving'
import type { RecordState } from '@/composables/record'
import type { PageRoute } from '@/config/pages'
import { isOnTop, usePage } from '@/platform/pages/lifecycle'
import { back, pageStack, redirect } from '@/platform/pages/stack'
import { freeLot } from './booth/costs'

const PLANS: PageRoute[] = ['pages/zhpmt/index', 'pagepublic/exhibition/plan/index']

/** Leads back to the plan on which the booth was chosen, and else to that of its fair. */
export function backToPlan(id: string) {
  const stack = pageStack()
  const place = stack.findLastIndex(({ route }) => PLANS.includes(route))
  return place < 0 ? redirect('/pages/zhpmt/index', { id }) : back(stack.length - 1 - place)
}

const isFree = (booth: BoothDetail, lot: string) =>
  isForSale(booth) && (!booth.sale_zuhe?.length || !!freeLot(booth.sale_zuhe, lot))

/**
 * Reads a booth again and tells whether it can still be had, with the lot that was chosen. If somebody else was quicker,
 * or the fair sells none any more, the user is told so and led back to the plan. Nobody buys who has left the page
 * meanwhile.
 */
export function useStillFree(id: string, booth: RecordState<BoothDetail>, lot: () => string, hasEnded = () => false) {
  const page = usePage()
  const { leaveWith } = useLeaving()
  tellWhenGone(() => booth.data && !isFree(booth.data, lot()))
  return async () => {
    await booth.load()
    const isTaken = !isFree(booth.data!, lot())
    if (!isTaken && !hasEnded()) return isOnTop(page)
    const reason = isTaken ? '展位刚被买走，请选择其他展位' : '该展会已经结束购买啦~ 请联系主办方咨询'
    await leaveWith(reason, undefined, () => backToPlan(id), { duration: 2500 })
    return false
  }
}
