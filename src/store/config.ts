import { permissionConfig } from '@/api/user'
import { platformName } from '@/platform/device'
import { useStore } from './indexNew'

/** The configuration's value while entries for buying, VIP and advertising are hidden. */
const HIDDEN = '142'
const DELAY = 100

/** Asks the server what the app may show. */
export async function readConfig() {
  const store = useStore()
  const { data } = await permissionConfig({ type: platformName() }, true)
  setTimeout(() => store.SET_CONFIG({ status: data.value === HIDDEN, ...data }), DELAY)
}
