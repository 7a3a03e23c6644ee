import { computed, ref } from 'vue'
import { ordernumber } from '@/api/login'
import { orderlist, orderRefundList } from '@/api/mall'
import type { OrderCounts } from '@/api/records/user'
import { usePagedList } from '@/composables/pagedList'
import { REFUNDS, tabs } from './tabs'

/** The lists under the tabs, the search that holds for all of them, and the tabs' counts. */
export function useOrderLists(type: string) {
  const current = ref(
    Math.max(
      tabs.findIndex(({ status }) => Number(status) === parseInt(type)),
      0,
    ),
  )
  const inputClearValue = ref('')
  const orders = tabs.slice(0, REFUNDS).map(() => usePagedList(orderlist))
  const refunds = usePagedList(orderRefundList)
  const lists = [...orders, refunds]

  const shown = () => lists[current.value]!
  const filter = () => ({
    status: tabs[current.value]!.status,
    keyword: inputClearValue.value,
    type: current.value === REFUNDS ? 1 : undefined,
  })

  const counts = ref<Partial<OrderCounts>>({})
  let newest = 0
  async function getordernum() {
    const request = ++newest
    const { data } = await ordernumber()
    if (request === newest) counts.value = { ...counts.value, ...data }
  }
  /** The counts come after the rows, since any answer ends the loading indicator. */
  const thenCount = (rows: Promise<void>) => rows.finally(() => void getordernum())

  function reload() {
    for (const list of lists) list.reset()
    return thenCount(shown().load(filter()))
  }

  function change(place: number) {
    current.value = place
    if (shown().state.page === 1) void thenCount(shown().show(filter()))
  }

  return {
    current,
    inputClearValue,
    orders,
    refunds,
    tabData: computed(() => tabs.map(({ title, type }) => ({ title, num: type && counts.value[type] }))),
    reload,
    /** Begins anew, the counts too. */
    init() {
      counts.value = {}
      return reload()
    },
    /** Takes in what another page has changed, without a word, since that page is still telling how it went. */
    renew() {
      for (const list of lists) if (list !== shown()) list.reset()
      return thenCount(shown().refresh(filter()))
    },
    change,
    /** A tab that is left by a tap is fetched again when it shows next; one that is swiped away keeps its rows. */
    changtab(place: number) {
      shown().expire()
      change(place)
    },
    downCallback: () => thenCount(shown().refresh(filter())),
  }
}
