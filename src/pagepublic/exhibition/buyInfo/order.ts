import { computed } from 'vue'
import type { BoothDetail } from '@/api/records/exhibition'
import type { FormQuestion } from '@/api/records/form'
import { followOrder } from '@/components/fair/order'
import { usePlacing } from '@/components/order/placing'
import { whileBusy } from '@/platform/messages'
import { backToPlan } from '../taken'

/** Has the order of a booth priced, and makes it. `lot`: the part of open ground that is bought; empty for a booth. */
export function useBoothOrder(id: string, cart_id: string, lot: string, isStillFree: () => Promise<boolean>) {
  const placing = usePlacing({
    choose: () => ({ cart_id: [cart_id] }),
    /** Such a booth can't be had any more; another may be. */
    refused: () => placing.leaveFor(() => backToPlan(id)),
    follow: followOrder,
  })
  const { preview, isPriced, failed, price, busy, submit } = placing

  return {
    price: computed(() => preview.value?.order_price),
    isPriced,
    failed,
    check: price,
    busy,
    order: ({ mer_id }: Pick<BoothDetail, 'mer_id'>, extend: FormQuestion[]) =>
      submit(async () => {
        if (!(await whileBusy('提交中...', isStillFree))) return undefined
        // The organiser learns by it which part is meant.
        return { mark: lot ? { [mer_id]: lot } : {}, extend }
      }),
  }
}
