import { signInFromLink } from './launch'
import { readLaunchQuery } from './platform/launch'
import { answeredAhead, holdRequests } from './platform/network'
import { addressedPath, followAddress } from './platform/pages/address'
import { shell } from './platform/shell'
import { followOtherTabs, openStorage } from './platform/storage'
import { useVendors } from './platform/vendors'
import { fetchAhead, startApp } from './start'

/** Until then the first screen has the network to itself. */
const FETCH_AHEAD_AFTER = 2000
/** With the answers that are nearly there, the first screen is drawn once instead of twice. */
const ANSWERS_WAIT = 50
/** What a page has put up is drawn by then. */
const DRAWN_AFTER = 30

async function main() {
  const query = readLaunchQuery()
  const { vendors = {}, vault } = shell()
  await openStorage(undefined, vault)
  followOtherTabs()
  await answeredAhead(ANSWERS_WAIT)
  const sample = import.meta.env.VITE_SAMPLE === 'on' ? await import('../sample') : undefined
  sample?.installPhone()
  useVendors(vendors)
  const sendHeld = holdRequests()
  const { shown } = startApp({
    root: document.querySelector<HTMLElement>('#app')!,
    path: addressedPath(),
    query,
    ownPages: sample?.ownPages,
  })
  await shown
  await new Promise((resolve) => setTimeout(resolve, DRAWN_AFTER))
  sendHeld()
  followAddress(signInFromLink)
  // While developing, each page is compiled when it is first opened.
  if (import.meta.env.PROD) setTimeout(() => void fetchAhead().catch(() => {}), FETCH_AHEAD_AFTER)
}

void main()
