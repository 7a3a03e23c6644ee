import { computed, ref } from 'vue'
import { seckillselect } from '@/api/promotions'
import type { FlashSaleRound } from '@/api/records/promotion'
import { ASKING, splitRest, useCountdown } from '@/composables/countdown'
import { useSubmit } from '@/composables/submit'
import { showDialog } from '@/platform/messages'
import { kept, onShow } from '@/platform/pages/lifecycle'
import { daysBetween } from '@/utils/dates'

/** What a round after the first says of its beginning. */
export function beginning({ stop }: Pick<FlashSaleRound, 'stop'>, now: number) {
  const days = daysBetween(now, stop)
  if (days < 1) return '即将开始'
  return days === 1 ? '明天开抢' : `${days}天后开抢`
}

/** The rounds of the day. The first is counted down to its end; then `renew` asks for those that follow. */
export function useRounds(renew: () => unknown) {
  const rounds = ref<FlashSaleRound[]>([])
  /** By its end, since earlier rounds drop out. */
  const wanted = kept('round', 0)
  const chosen = computed(() =>
    Math.max(
      rounds.value.findIndex(({ stop }) => stop === wanted.value),
      0,
    ),
  )
  const isOver = ref(false)

  const { submit: tellEnd } = useSubmit(async () => {
    isOver.value = true
    await showDialog({ title: '提示', content: '活动已结束', showCancel: false })
    await renew()
  })
  // Where the server knew no later round, whoever comes back is told again.
  onShow(() => isOver.value && void tellEnd())
  const askRounds = async () => (await seckillselect()).data?.seckillTime ?? []
  const { rest, start } = useCountdown(async () => {
    const [ended] = rounds.value
    const [first] = await askRounds()
    if (first?.stop !== ended?.stop) await tellEnd()
  }, ASKING)

  async function fetchRounds() {
    rounds.value = await askRounds()
    const [first] = rounds.value
    isOver.value = !!first && !start(first.stop * 1000)
  }

  const left = computed(() => {
    const { hours, minutes, seconds } = splitRest(rest.value, false)
    return isOver.value ? '已结束' : `距结束 ${hours}:${minutes}:${seconds}`
  })
  const turnTo = ({ stop }: FlashSaleRound) => {
    wanted.value = stop
  }
  return { rounds, chosen, turnTo, left, fetchRounds }
}
