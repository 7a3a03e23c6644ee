import { moneyUserBill } from '@/api/wallet'
import { usePagedList } from '@/composables/pagedList'
import { kept } from '@/platform/pages/lifecycle'

/** The lists, by what the server calls them. */
export const tabs = [
  { title: '账单明细', type: '0', hasDirections: true },
  { title: '消费记录', type: '1', hasDirections: true },
  { title: '充值记录', type: '2', hasDirections: false },
]

export const directions = [
  { title: '全部', status: '' },
  { title: '支出', status: '0' },
  { title: '收入', status: '1' },
]

/** The movements of the wallet's money, and the one direction that is chosen for all lists. */
export function useBills(start: number) {
  const tab = kept('tab', tabs[start] ? start : 0)
  const direction = kept('direction', 0)
  const lists = tabs.map(() => usePagedList(moneyUserBill))
  const shown = () => lists[tab.value]!
  const filter = () => ({ type: tabs[tab.value]!.type, pm: directions[direction.value]!.status })

  return {
    lists,
    tab,
    direction,
    load: () => shown().load(filter()),
    chooseTab(place: number) {
      // Its rows are those of one direction, and it will show all when it is chosen again.
      if (direction.value) shown().expire()
      tab.value = place
      direction.value = 0
      if (shown().state.page === 1) void shown().refresh(filter())
    },
    chooseDirection(place: number) {
      if (place === direction.value) return
      direction.value = place
      void shown().load(filter())
    },
  }
}
