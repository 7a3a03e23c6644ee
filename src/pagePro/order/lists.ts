import { computed, ref, shallowRef } from 'vue'
import { orderlist, ordernumber } from '@/api/orders'
import type { Order } from '@/api/records/order'
import type { OrderCounts } from '@/api/records/user'
import { orderRefundList } from '@/api/refunds'
import { stageOf } from '@/components/order/stage'
import { togetherOf, unpaidOrders } from '@/components/order/together'
import { onReturn } from '@/composables/absence'
import { latestOnly } from '@/composables/latest'
import { useLoader } from '@/composables/loader'
import { usePagedList } from '@/composables/pagedList'
import { onChange } from '@/platform/pages/changes'
import { kept } from '@/platform/pages/lifecycle'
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
  const fetchUnpaid = latestOnly(unpaidOrders)
  const count = useLoader(async () => {
    const reply = await fetchCounts()
    if (!reply) return
    counts.value = { ...counts.value, ...reply.data }
    unpaid.value = reply.data?.noPay > 1 ? ((await fetchUnpaid()) ?? unpaid.value) : []
  })
  // The lists see to their rows themselves.
  onReturn(count)
  function andCount(rows: Promise<void>) {
    void count()
    return rows
  }

  function reload() {
    for (const list of lists) list.reset()
    return andCount(shown().load(filter()))
  }

  function change(place: number) {
    current.value = place
    if (shown().state.page === 1) void andCount(shown().show(filter()))
  }

  /** Takes in what has changed, without a word, since somebody is still telling how it went. */
  function renew() {
    for (const list of lists) if (list !== shown()) list.reset()
    return andCount(shown().renew())
  }
  // A store may have gone on with an order meanwhile.
  onChange('stage', ({ order_id, stage }) => {
    const isOther = (row: Order) => String(row.order_id) === String(order_id) && stageOf(row) !== stage
    if (orders.some(({ state }) => state.data.some(isOther))) void renew()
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
    renew,
    change,
    /** A tab that is tapped reads its rows again, and keeps its place; one that is swiped to shows what it has. */
    choose(place: number) {
      if (lists[place]!.state.page === 1) return change(place)
      current.value = place
      void andCount(shown().renew())
    },
    pull: () => andCount(shown().refresh(filter())),
  }
}
