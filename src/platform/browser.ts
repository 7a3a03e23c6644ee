import { APP_VERSION } from '@/config/settings'
import { onVisibility } from './device'
import { readFile, saveFile } from './files'

/** How long another app may take to come to the front. */
const SWITCH_TIME = 1000

/** Resolves when the user has come back from another app, also when none took the front. */
function whenBack() {
  return new Promise<void>((resolve) => {
    const end = () => {
      stop()
      resolve()
    }
    const stayed = setTimeout(end, SWITCH_TIME)
    const stop = onVisibility((visible) => {
      clearTimeout(stayed)
      if (visible) end()
    })
  })
}

function pickFiles(accept: string, count: number, sources: string[]): Promise<File[]> {
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = accept
  input.multiple = count > 1
  input.hidden = true
  if (!sources.includes('album')) input.setAttribute('capture', 'environment')
  document.body.append(input)
  return new Promise<File[]>((resolve) => {
    input.onchange = () => resolve([...(input.files ?? [])].slice(0, count))
    input.oncancel = () => resolve([])
    input.click()
  }).finally(() => input.remove())
}

/** What a browser can do of a phone's services, in its own way. */
export const browser = {
  version: APP_VERSION,
  isOnline: () => navigator.onLine,
  restart() {
    // Without the address of the present page, which would open again.
    window.history.replaceState(null, '', window.location.pathname)
    window.location.reload()
  },
  // A page that the user opened can't close its window.
  quit: () => window.location.replace('about:blank'),

  async dial(number: string, opened?: () => void) {
    const back = whenBack()
    window.location.href = `tel:${encodeURI(number)}`
    opened?.()
    await back
  },

  locate: () =>
    new Promise<{ latitude: number; longitude: number }>((resolve, reject) => {
      navigator.geolocation.getCurrentPosition(
        ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
        reject,
        { timeout: 10_000 },
      )
    }),

  pickFiles,
  openDocument: async ({ path, name }: { path: string; name: string }) => saveFile(await readFile(path), name),
}
