/*
 * Derives the listed booths from a filter, a price order and a page count. These are refs, so the
 * actions only set them and the computed lists follow.
 */
import { computed, ref } from 'vue'
import type { Booth } from '@/api/records/exhibition'
import { isForSale } from '@/components/plan/card'
import { $showToast } from '@/platform/messages'
import { ruleOf, sorted, type Filter, type PriceOrder } from './filters'

const PAGE = 20

/** The booths of the chosen kind, some at a time. */
export function useListing(booths: () => Booth[]) {
  const filter = ref<Filter>('all')
  const order = ref<PriceOrder>('')
  const listed = computed(() => {
    // The filter 'all' lists nothing, so the list stays empty until a kind is chosen.
    const wanted = booths().filter((booth) => booth && ruleOf(filter.value).lists(booth))
    return order.value ? sorted(wanted, order.value) : wanted
  })
  const count = ref(PAGE)
  const isOpen = ref(false)
  /** It covers the plan. */
  const isFull = ref(false)

  function close() {
    isOpen.value = isFull.value = false
  }
  function clear() {
    filter.value = 'all'
    order.value = ''
    close()
  }

  function choose(wanted: Filter) {
    // Must be compared before `clear()` resets the filter, or a second tap on the same kind would
    // not switch it off.
    const isAgain = wanted === filter.value
    clear()
    if (isAgain || wanted === 'all') return
    filter.value = wanted
    count.value = PAGE
    isOpen.value = listed.value.length > 0
    if (!isOpen.value) void $showToast(ruleOf(wanted).nothing)
  }

  return {
    filter,
    order,
    isOpen,
    isFull,
    shown: computed(() => listed.value.slice(0, count.value)),
    bookable: computed(() => listed.value.filter(isForSale).length),
    choose,
    clear,
    close,
    more() {
      // Grows by whole pages: 45 booths give 20, 40, then 60, where it stops.
      if (count.value < listed.value.length) count.value += PAGE
    },
    sort() {
      order.value = order.value === 'asc' ? 'desc' : 'asc'
      count.value = PAGE
    },
  }
}
