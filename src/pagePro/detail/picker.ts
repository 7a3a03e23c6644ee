import { computed, ref, type Ref } from 'vue'
import { firstChoice, isAvailable, matchSku, readOptions, tapOption, type Choice } from './options'
import type { Limits } from './quantity'
import type { Sale } from './sale'

/** The buyer's choice of a variant and a quantity. */
export function usePicker(sale: Ref<Sale | undefined>) {
  const options = computed(() => {
    const { attr = [], new_sku = [], stock } = sale.value?.product ?? {}
    return readOptions(attr, stock ? new_sku : [])
  })
  const choice = ref<Choice>([])
  const isTouched = ref(false)
  const pronum = ref(1)

  const selectSku = computed(() => {
    const { attr = [], new_sku = [], stock } = sale.value?.product ?? {}
    const isPlain = stock && !attr.length && new_sku.length === 1
    return isPlain ? new_sku[0] : matchSku(options.value, choice.value)
  })

  const limits = computed<Limits>(() => {
    const { once_min_count = 0, once_max_count = 0, maxnumber = 0 } = sale.value ?? {}
    const sku = selectSku.value
    // An incomplete choice sets no limit; a complete one begins at the least quantity again.
    const open = isTouched.value ? 0 : maxnumber
    return {
      least: once_min_count,
      most: sku ? Math.min(sku.stock, once_max_count || Infinity) : open,
    }
  })

  const resetQuantity = () => {
    pronum.value = limits.value.least || 1
  }

  return {
    options,
    choice,
    selectSku,
    pronum,
    limits,
    isAvailable: (group: number, text: string) => isAvailable(options.value, choice.value, group, text),
    /** Sets all up as it was when the product had just been loaded. */
    reset() {
      choice.value = firstChoice(options.value)
      isTouched.value = false
      resetQuantity()
    },
    tap(group: number, text: string) {
      const next = tapOption(options.value, choice.value, group, text)
      if (next === choice.value) return
      choice.value = next
      isTouched.value = true
      resetQuantity()
    },
  }
}

export type Picker = ReturnType<typeof usePicker>
