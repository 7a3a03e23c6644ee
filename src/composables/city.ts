import { watch } from 'vue'
import { isAsking, whileBusy } from '@/platform/messages'
import { tellChange } from '@/platform/pages/changes'
import { followPage, open } from '@/platform/pages/stack'
import { vendors } from '@/platform/vendors'
import { $checkPermision } from '@/services/checkPermission'
import { $getStorage, $setStorage } from '@/services/storage'
import { useStore, type Place } from '@/store/app'

/** Everything that depends on the place follows this choice from now on, also after a restart. */
export function chooseCity(place: Place) {
  useStore().SET_LOCATION(place)
  $setStorage('locationObj', place)
  tellChange('city')
}

/**
 * Chooses the city in which the phone is. "refused" when the user doesn't allow to find out, "failed" when the phone
 * can't tell; a place that lies in no known city changes nothing, nor does one that is found after another choice.
 */
export async function locateCity(): Promise<'done' | 'failed' | 'refused'> {
  const store = useStore()
  const before = store.location
  if (!(await $checkPermision('location', '位置'))) return 'refused'
  const { locate, reverseGeocoder } = vendors()
  const position = await whileBusy('获取中...', () => locate().catch(() => undefined))
  if (!position) return 'failed'
  const found = await reverseGeocoder?.(position.latitude, position.longitude).catch(() => undefined)
  if (found && store.location === before) chooseCity({ name: found.address_component.city })
  return 'done'
}

/** Opens the list of cities; whoever has never chosen one finds their own there, unless they don't want to be found. */
export async function openCities() {
  const isHere = followPage()
  if (!$getStorage('locationObj')) await locateCity()
  // A refused permission offers the way to the settings first.
  if (isAsking()) await new Promise((resolve) => watch(isAsking, resolve, { once: true }))
  if (isHere()) void open('/pages/cityLocation/index')
}
