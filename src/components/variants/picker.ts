import { computed, watch, type Ref } from 'vue'
import { kept } from '@/platform/pages/lifecycle'
import type { Choosable } from './goods'
import { firstChoice, isAvailable, matchSku, readOptions, tapOption, type Choice } from './options'
import type { Limits } from './quantity'

/**
 * The buyer's choice of a variant and a quantity. It is made anew when the goods first arrive, and stays when they are
 * fetched again. `untilSettled` chooses whatever is left without a choice; otherwise one tap leads to one such step.
 */
export function usePicker(goods: Ref<Choosable | undefined>, { untilSettled = false } = {}) {
  const options = computed(() => {
    const { attr, new_sku, stock } = goods.value?.product ?? {}
    return readOptions(attr ?? [], (stock && new_sku) || [])
  })
  const choice = kept<Choice>('choice', [])
  const isTouched = kept('isTouched', false)
  const count = kept('count', 1)

  const sku = computed(() => {
    const { attr, new_sku, stock } = goods.value?.product ?? {}
    const isPlain = stock && !attr?.length && new_sku?.length === 1
    return isPlain ? new_sku[0] : matchSku(options.value, choice.value)
  })

  const limits = computed<Limits>(() => {
    const { once_min_count = 0, once_max_count = 0, maxnumber = 0 } = goods.value ?? {}
    // An incomplete choice has no stock of its own; a complete one begins at the least quantity again.
    const stock = sku.value?.stock ?? ((!isTouched.value && maxnumber) || Infinity)
    const most = Math.min(stock, once_max_count || Infinity)
    return { least: once_min_count, most: most === Infinity ? 0 : most }
  })

  const resetCount = () => {
    count.value = limits.value.least || 1
  }
  /** Forgets the choice, the variant included. */
  function reset() {
    choice.value = firstChoice(options.value)
    isTouched.value = false
    resetCount()
  }
  watch(goods, (now, before) => now && !before && !isTouched.value && reset(), { immediate: true, flush: 'sync' })

  return {
    options,
    choice,
    sku,
    count,
    limits,
    /** The chosen variant, or the product before there is one, has its price only when asked for. */
    onRequest: computed(() => (sku.value ?? goods.value?.product)?.is_yijia === 1),
    isAvailable: (group: number, text: string) => isAvailable(options.value, choice.value, group, text),
    reset,
    tap(group: number, text: string) {
      const next = tapOption(options.value, choice.value, group, text, untilSettled)
      if (next === choice.value) return
      choice.value = next
      isTouched.value = true
      resetCount()
    },
  }
}

export type Picker = ReturnType<typeof usePicker>
