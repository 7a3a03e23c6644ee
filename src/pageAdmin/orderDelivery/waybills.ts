/*
 * Keeps the chosen carrier and a place in the list of its waybills, from which the chosen waybill
 * is derived. Loading the carriers and choosing one both end in the same step, which empties the
 * waybills and goes back to the first place before it asks for new ones.
 */
import { computed, ref, shallowRef } from 'vue'
import type { Carrier } from '@/api/records/refund'
import type { Waybill } from '@/api/records/sale'
import { expressList } from '@/api/refunds'
import { exprTemps } from '@/api/sales'
import { latestOnly } from '@/composables/latest'
import { kept } from '@/platform/pages/lifecycle'
import { chooseOption } from '@/ui/choice'

/** The carrier, and the waybill that it prints. */
export function useWaybills() {
  const carriers = shallowRef<Carrier[]>([])
  const company = kept<Carrier | undefined>('company', undefined)
  const waybills = shallowRef<Waybill[]>([])
  const place = ref(0)

  const fetchWaybills = latestOnly(exprTemps)
  async function take(carrier?: Carrier) {
    company.value = carrier
    waybills.value = []
    place.value = 0
    // The fallback is read after the wait, so a call without a result keeps whatever list is there
    // by then.
    if (carrier) waybills.value = (await fetchWaybills({ com: carrier.value }))?.data?.data ?? waybills.value
  }
  async function load() {
    carriers.value = (await expressList()).data
    // Fetched carriers are new objects, so the kept one is found by its value. If it is gone the
    // first takes its place, and an empty list leaves none.
    await take(carriers.value.find(({ value }) => value === company.value?.value) ?? carriers.value[0])
  }

  return {
    company,
    waybill: computed<Waybill | undefined>(() => waybills.value[place.value]),
    load,
    async chooseCompany() {
      if (!carriers.value.length) await load()
      const options = carriers.value.map(({ label, value }) => ({ text: label, value }))
      const option = await chooseOption('快递公司', options, company.value?.value)
      if (option) await take(carriers.value.find(({ value }) => value === option.value))
    },
    async chooseWaybill() {
      const options = waybills.value.map(({ title }, value) => ({ text: title, value }))
      // Closing the choice without an answer keeps the former place.
      place.value = (await chooseOption('电子面单', options, place.value))?.value ?? place.value
    },
  }
}
