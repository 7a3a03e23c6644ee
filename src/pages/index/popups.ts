/*
 * Lets the dialogs over the home tab take turns. Both lookups start together, but each result is
 * first parked in nextUpdate or nextAd and moves to the shown ref only when whenFree finds the
 * screen free and the page on top. updateStage ties the two: the advertisement stays parked until
 * it is "over".
 */
import { ref, shallowRef } from 'vue'
import { newAdposition } from '@/api/advertising'
import type { Ad } from '@/api/records/home'
import { whenFree } from '@/composables/popups'
import { now } from '@/platform/clock'
import { fetchLater } from '@/platform/code'
import { isOnTop, usePage } from '@/platform/pages/lifecycle'
import { withoutWord } from '@/services/request'
import { $getStorage, $setStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { endOf, startOfDay } from '@/utils/dates'
import type { Update } from './update'

const POPUP = 24

/**
 * What lies over the home tab, one after the other: a new version of the app, then the advertisement of the day. What
 * follows that one, the page decides.
 */
export function usePopups(afterActivityAd: () => void) {
  const page = usePage()
  const update = shallowRef<Update>()
  const activityAd = shallowRef<Ad>()
  const nextAd = shallowRef<Ad>()
  const nextUpdate = shallowRef<Update>()
  /** "over" once no new version is offered, or any more. */
  const updateStage = ref<'none' | 'asked' | 'over'>('none')

  async function lookForUpdate() {
    // The stage never goes back to "none", so a second showPopups does not ask for a version
    // again.
    if (updateStage.value !== 'none') return
    updateStage.value = 'asked'
    const newer = await fetchLater(() => import('./update'))
      .then(({ checkUpdate }) => checkUpdate())
      .catch(() => undefined)
    // With its code there, it opens at once.
    if (newer) await fetchLater(() => import('./UpdateDialog.vue'))
    else updateStage.value = 'over'
    nextUpdate.value = newer
  }
  whenFree(
    () => nextUpdate.value && isOnTop(page),
    () => {
      update.value = nextUpdate.value
      // Emptied on showing, so that the same update is not offered twice.
      nextUpdate.value = undefined
    },
  )

  async function getActivityAd() {
    // An advertisement shown at 10:00 counts as shown until the time stored with it, the end of
    // that day. Until then the page's next step follows at once.
    const isShown = $getStorage('showActivityAd') && now() < Number($getStorage('openActivityAdTime'))
    if (isShown) return afterActivityAd()
    const [ad] = (await withoutWord(() => newAdposition(POPUP))).data
    if (ad) await fetchLater(() => import('./ActivityAd.vue'))
    nextAd.value = ad
  }
  whenFree(
    () => nextAd.value && updateStage.value === 'over' && isOnTop(page) && !useStore().hidesSelling,
    () => {
      activityAd.value = nextAd.value
      nextAd.value = undefined
      // Marked when it shows, not when it is fetched, so one that never got its turn can still
      // come later that day.
      $setStorage('showActivityAd', true)
      $setStorage('openActivityAdTime', endOf(startOfDay(now())))
    },
  )

  return {
    update,
    activityAd,
    closeUpdate() {
      update.value = undefined
      // Closing the dialog is what lets a parked advertisement through.
      updateStage.value = 'over'
    },
    closeActivityAd() {
      activityAd.value = undefined
      afterActivityAd()
    },
    showPopups() {
      void lookForUpdate()
      void getActivityAd()
    },
  }
}
