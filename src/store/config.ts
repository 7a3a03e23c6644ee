import { permissionConfig } from '@/api/user'
import { platformName } from '@/platform/device'
import { perRun } from '@/platform/run'
import { withoutWord } from '@/services/request'
import { useStore } from './app'

/** The configuration's value while entries for buying, VIP and advertising are hidden. */
const HIDDEN = '142'
const DELAY = 100

const state = perRun(() => ({ asking: undefined as Promise<void> | undefined }))

async function ask() {
  const store = useStore()
  const { data } = await withoutWord(() => permissionConfig({ type: platformName() }))
  setTimeout(() => store.SET_CONFIG({ status: data.value === HIDDEN, ...data }), DELAY)
}

/** Asks the server what the app may show. A start and its first page want to know that at once. */
export function refreshConfig() {
  state.asking ??= ask().finally(() => {
    state.asking = undefined
  })
  return state.asking
}
