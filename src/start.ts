import { createApp, type Component } from 'vue'
import { installMembersPopup } from '@/components/noticePopups/membersPopup'
import { renewDay } from '@/services/dayRecord'
import { Failure, onSessionExpired, withoutWord } from '@/services/request'
import { $getStorage } from '@/services/storage'
import App from './App.vue'
import { ENTRY_PAGE } from './config/app'
import { pages } from './config/pages'
import { TIMEOUT } from './config/settings'
import { launch } from './launch'
import HomePage from './pages/index/index.vue'
import { runClock } from './platform/clock'
import { fetchLater } from './platform/code'
import { ignoreRejections, lockPortrait, onVisibility } from './platform/device'
import { followKeyboard } from './platform/keyboard'
import { $showToast, whileBusy } from './platform/messages'
import { inTime, lineBack, onOnline, savesData } from './platform/network'
import { openLink } from './platform/pages/links'
import { haveFrozen, openMemory, rememberedPages, type TabShelf } from './platform/pages/memory'
import { appVisible, endPages, relaunch, restorePages, setUpPages } from './platform/pages/stack'
import { replaceMissingPictures } from './platform/pictures'
import { useStore } from './store/app'
import { endsByClosing } from './store/closing'
import { endSession, refreshUser } from './store/session'
import './styles/base.css'

const fetched = new Map<string, Component>([[ENTRY_PAGE.slice(1), HomePage]])

const pageFiles = () => import('./pageFiles')

async function fetchPage(route: string) {
  const { files } = await pageFiles()
  const { default: page } = await files[`./${route}.vue`]!()
  fetched.set(route, page)
  return page
}

/** Fetches what the user may open next while he looks at the first page, so that a tap opens it at once. */
export async function fetchAhead() {
  if (savesData()) return
  const { nextPages } = await fetchLater(pageFiles)
  for (const path of nextPages(Number(useStore().userInfo.mer_id) > 0)) {
    const route = path.slice(1)
    // In a gap of the line all the others would fail, too.
    if (!fetched.has(route)) await fetchPage(route).catch(lineBack)
  }
}

export interface Start {
  root: HTMLElement
  /** An in-app path to open over the home tab. */
  path?: string
  query?: { account?: string; pwd?: string }
  /** Pages by their route that are not the app's, as developers' tools have them. */
  ownPages?: Record<string, Component>
  /** Where what is open outlives the app's end: the browser tab's own storage, or a test's. */
  tab?: TabShelf
}

/** A first run begins with the guide, where that can be had. */
async function openFirst() {
  const hasGuide =
    !$getStorage('first_flag') &&
    (await inTime(TIMEOUT.request, () => fetchPage('pages/firstStart/index')).catch(() => false))
  return relaunch(hasGuide ? '/pages/firstStart/index' : ENTRY_PAGE)
}

/** The first screen has no phone number to enter, so the code for that may follow. */
function tidyFields() {
  const tidying = fetchLater(() => import('./platform/phoneFields')).then(({ tidyPhoneFields }) => tidyPhoneFields())
  return () => void tidying.then((end) => end())
}

const resumeSocket = () => useStore().socket?.resume()

/** Starts the app. The storage has to be open. */
export function startApp({ root, path = '', query = {}, ownPages = {}, tab }: Start) {
  const ownEntries = Object.keys(ownPages).map((route) => ({ ...pages[0]!, path: `/${route}`, meta: {} }))
  setUpPages(
    [...pages, ...ownEntries],
    (route) => ownPages[route] ?? fetched.get(route) ?? fetchPage(route),
    (title) => void $showToast(title),
    (work) => whileBusy('加载中...', work, { mask: false }),
  )
  onSessionExpired(endSession, endsByClosing)
  const ends = [
    followKeyboard(),
    replaceMissingPictures(),
    tidyFields(),
    // The user has been told of a refused request by then, so pages need not catch it.
    ignoreRejections((reason) => reason instanceof Failure),
    onOnline(resumeSocket),
    runClock(),
    onVisibility((visible) => {
      if (visible) {
        lockPortrait()
        resumeSocket()
        // Phones keep an app for days, and a membership may have ended meanwhile.
        if (renewDay() && $getStorage('token')) void withoutWord(refreshUser)
      }
      appVisible(visible)
    }),
    () => useStore().socket?.close(),
  ]

  let ready = () => {}
  const shown = new Promise<void>((resolve) => {
    ready = resolve
  })
  const app = createApp(App, {
    async onReady() {
      openMemory(() => String(useStore().userInfo.uid ?? ''), tab)
      const kept = rememberedPages(path)
      launch(query, shown, kept.length > 0)
      installMembersPopup(() => useStore().hidesSelling)
      lockPortrait()
      if (await restorePages(kept)) {
        // The user goes on where the phone has ended the app.
      } else if (path && !haveFrozen(path)) {
        await relaunch(ENTRY_PAGE)
        await openLink(path, { from: 'outside' })
      } else {
        await openFirst()
      }
      ready()
    },
  })
  app.config.errorHandler = (error) => {
    if (!(error instanceof Failure)) reportError(error)
  }
  app.mount(root)

  return {
    /** Resolves once the first page stands. */
    shown,
    stop() {
      for (const end of ends) end()
      app.unmount()
      endPages()
    },
  }
}
