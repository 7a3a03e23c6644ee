import { computed, ref, shallowRef } from 'vue'
import { lotteryInfo, lotteryUserList } from '@/api/lottery'
import { demanding, taking } from '@/api/readers/fill'
import { readPool } from '@/api/readers/lottery'
import type { Pool, Stakes } from '@/api/records/lottery'
import { latestOnly } from '@/composables/latest'
import { useRecord } from '@/composables/record'
import { useTimer } from '@/composables/timer'
import { isOnTop, onHide, onShow, usePage } from '@/platform/pages/lifecycle'
import { accMul } from '@/utils/money'
import { countUp } from './stake'

const PACE = 1500
/** A server in trouble is asked less and less often. */
const SLOWEST = 24_000
const TICK = 50
export const FEW = 5
const ALL = 9999

/** A pool of points that fills while one looks at it; once it is full, one of those who filled it wins. */
export function usePool(id: string) {
  const page = usePage()
  const info = useRecord(() =>
    lotteryInfo<Pool>({ lottery_id: id })
      .then(taking(readPool))
      .then(demanding(({ start_num, factor_num }) => start_num * factor_num > 0)),
  )
  const stakes = shallowRef<Stakes>()
  /** The points that the pool takes; that stays while the page lives. */
  const size = ref(0)
  /** What the counter shows of those that are in it. */
  const shown = ref(0)
  const wanted = ref(FEW)
  const staked = computed(() => accMul(info.data?.baoming_num ?? 0, info.data?.factor_num ?? 0))

  const counting = useTimer()
  function count([next, ...others]: number[]) {
    if (next === undefined) return
    counting.start(() => {
      shown.value = next
      count(others)
    }, TICK)
  }

  async function fetchInfo() {
    await info.load()
    if (!info.data) return
    size.value ||= accMul(info.data.start_num, info.data.factor_num)
    if (shown.value !== staked.value) count(countUp(shown.value, staked.value))
  }
  const ask = latestOnly(() => lotteryUserList(id, { page: 1, limit: wanted.value }))
  async function fetchStakes() {
    stakes.value = (await ask())?.data ?? stakes.value
  }

  const next = useTimer()
  let pause = PACE
  function refresh() {
    // Asked for again whether or not this has been answered by then, but not below another page.
    if (isOnTop(page)) next.start(refresh, pause)
    void fetchInfo()
      .then(fetchStakes)
      .then(
        () => {
          pause = PACE
        },
        () => {
          pause = Math.min(pause * 2, SLOWEST)
          if (info.status === 'gone') next.stop()
        },
      )
  }
  onShow(refresh)
  onHide(next.stop)

  return {
    info,
    stakes,
    size,
    shown,
    /** The points that it still takes. */
    room: computed(() => size.value - staked.value),
    refresh,
    hasMore: computed(() => (stakes.value?.count ?? 0) > wanted.value),
    showAll() {
      wanted.value = ALL
      return fetchStakes()
    },
  }
}
