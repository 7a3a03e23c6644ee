import { computed, ref, shallowRef } from 'vue'
import { orderlist, ordernumber } from '@/api/orders'
import type { Order } from '@/api/records/order'
import type { OrderCounts } from '@/api/records/user'
import { orderRefundList } from '@/api/refunds'
import { renewOrders } from '@/components/order/changes'
import { renewTabs } from '@/components/order/tabs'
import { togetherOf, unpaidOrders } from '@/components/order/together'
import { latestOnly } from '@/composables/latest'
import { useLoader } from '@/composables/loader'
import { usePagedList } from '@/composables/pagedList'
import { kept } from '@/platform/pages/lifecycle'
import { withoutWord } from '@/services/request'
import { REFUNDS, tabs } from './tabs'

/** The lists under the tabs, the search that holds for all of them, and the tabs' counts. */
export function useOrderLists(type: string) {
  const current = ref(
    Math.max(
      tabs.findIndex(({ status }) => Number(status) === parseInt(type)),
      0,
    ),
  )
  const keyword = kept('keyword', '')
  const orders = tabs.slice(0, REFUNDS).map(() => usePagedList(orderlist))
  const refunds = usePagedList(orderRefundList)
  const lists = [...orders, refunds]

  const shown = () => lists[current.value]!
  const filter = () => ({
    status: tabs[current.value]!.status,
    keyword: keyword.value,
    type: current.value === REFUNDS ? 1 : undefined,
  })

  const counts = ref<Partial<OrderCounts>>({})
  /** Those that wait for their payment, whatever the tabs show. */
  const unpaid = shallowRef<Order[]>([])
  const fetchCounts = latestOnly(ordernumber)
  const fetchUnpaid = latestOnly(async (count: number) => (count > 1 ? withoutWord(unpaidOrders) : []))
  const count = useLoader(async () => {
    const reply = await fetchCounts()
    if (!reply) return
    counts.value = { ...counts.value, ...reply.data }
    unpaid.value = (await fetchUnpaid(reply.data?.noPay)) ?? unpaid.value
  })
  function andCount(rows: Promise<void>) {
    void count()
    return rows
  }

  function reload() {
    for (const list of lists) list.reset()
    return andCount(shown().load(filter()))
  }

  /** One that is swiped to shows what it has, if that answers the present search. */
  function change(place: number) {
    current.value = place
    void shown().show(filter())
    if (shown().state.refreshing) void count()
  }

  renewOrders(() => {
    renewTabs(lists, shown)
    void count()
  })

  return {
    current,
    keyword,
    orders,
    refunds,
    titles: computed(() => tabs.map(({ title, type }) => ({ title, num: type && counts.value[type] }))),
    reload,
    togetherWith: ({ group_order_id }: Order) => togetherOf(unpaid.value, group_order_id),
    /** Begins anew, the counts too. */
    init() {
      counts.value = {}
      return reload()
    },
    change,
    /** A tab that is tapped also reads its rows again, and keeps its place. */
    choose(place: number) {
      change(place)
      if (!shown().state.refreshing) void andCount(shown().renew())
    },
    pull: () => andCount(shown().refresh(filter())),
  }
}
