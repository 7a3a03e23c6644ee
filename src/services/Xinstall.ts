import { platformName } from '@/platform/device'
import { openLink } from '@/platform/pages/links'
import { decodeValue } from '@/platform/pages/paths'
import { perRun } from '@/platform/run'
import { vendors, type SharedParameters } from '@/platform/vendors'
import { $setStorage } from '@/services/storage'
import { $getUrlParams } from '@/utils/texts'

const state = perRun(() => ({ started: false, listening: false }))

const openShared = (path: string) => void openLink(path, { from: 'outside' })

/** Finds out which user's link brought this one here: that user is the referrer, and the link may name a page. */
export class Xinstall {
  /** Takes how a referrer is bound to the user. */
  constructor(private readonly bindUserSpread: (uid: string | number) => unknown) {}

  /** Starts the attribution service once a run. */
  openXinstall() {
    if (state.started) return
    state.started = true
    const { xinstall } = vendors()
    if (!xinstall) return
    xinstall.init()
    xinstall.reportRegister()
    if (platformName() === 'ios') {
      xinstall.addWakeUpDetailEventListener(({ wakeUpData, error }) => {
        if (typeof error === 'object') this.apply(wakeUpData?.data?.uo)
      })
    }
    xinstall.addInstallEventListener(({ data, isFirstFetch }) => {
      if (isFirstFetch) this.apply(data?.uo)
    })
  }

  private apply({ uid, spread_uid, shareParams }: SharedParameters = {}) {
    if (uid) this.bindUserSpread(uid)
    if (spread_uid) $setStorage('spread_uid', spread_uid)
    if (shareParams) openShared(shareParams)
  }

  /** Android: follows the link that launched the app, and every later one. */
  openParamPage() {
    const { launchLink } = vendors()
    if (!launchLink) return
    if (!state.listening) launchLink.onNewIntent(() => this.checkArguments())
    state.listening = true
    setTimeout(() => this.checkArguments(), 0)
  }

  checkArguments() {
    const { page, uid } = $getUrlParams(vendors().launchLink?.takeArguments() ?? '')
    if (page) {
      const path = decodeValue(page)
      const sharer = $getUrlParams(path).uid
      if (sharer) this.bindUserSpread(sharer)
      openShared(path)
    }
    if (uid) this.bindUserSpread(decodeValue(uid))
  }
}
