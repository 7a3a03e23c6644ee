import { computed, ref, shallowRef } from 'vue'
import { taking } from '@/api/fill'
import { demanding, readPool } from '@/api/lottery'
import type { Pool, Stakes } from '@/api/records/lottery'
import { lotteryInfo, lotteryUserList } from '@/api/user'
import { latestOnly } from '@/composables/latest'
import { useRecord } from '@/composables/record'
import { useTimer } from '@/composables/timer'
import { onHide, onShow } from '@/platform/pages/lifecycle'
import { accMul } from '@/utils/common'
import { countUp } from './stake'

const PACE = 1500
/** A server in trouble is asked less and less often. */
const SLOWEST = 24_000
const TICK = 50
export const FEW = 5
const ALL = 9999

/** A pool that fills while one looks at it. */
export function usePool(id: string) {
  const info = useRecord(() =>
    lotteryInfo<Pool>({ lottery_id: id }, true)
      .then(taking(readPool))
      .then(demanding(({ start_num, factor_num }) => start_num * factor_num > 0)),
  )
  const stakes = shallowRef<Stakes>()
  /** What the pool takes; that stays while the page lives. */
  const totalIntegral = ref(0)
  const joinNum = ref(0)
  const listNum = ref(FEW)
  const staked = computed(() => accMul(info.data?.baoming_num ?? 0, info.data?.factor_num ?? 0))

  const counting = useTimer()
  function count([next, ...others]: number[]) {
    if (next === undefined) return
    counting.start(() => {
      joinNum.value = next
      count(others)
    }, TICK)
  }

  async function fetchInfo() {
    await info.load()
    if (!info.data) return
    totalIntegral.value ||= accMul(info.data.start_num, info.data.factor_num)
    if (joinNum.value !== staked.value) count(countUp(joinNum.value, staked.value))
  }
  const ask = latestOnly(() => lotteryUserList(id, { page: 1, limit: listNum.value }, true))
  async function fetchStakes() {
    stakes.value = (await ask())?.data ?? stakes.value
  }

  const next = useTimer()
  let pause = PACE
  function refresh() {
    // Asked for again whether or not this has been answered by then.
    next.start(refresh, pause)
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
    totalIntegral,
    joinNum,
    listNum,
    room: computed(() => totalIntegral.value - staked.value),
    refresh,
    openList() {
      listNum.value = ALL
      return fetchStakes()
    },
  }
}
