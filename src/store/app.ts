import { createPinia, defineStore } from 'pinia'
import { cartcount, storeZhPush, yhbyq } from '@/api/home'
import { readUser } from '@/api/readers/user'
import type { FairNotice, GlobalConfig, Invitation } from '@/api/records/home'
import type { User } from '@/api/records/user'
import { perRun } from '@/platform/run'
import type { ChatSocket } from '@/services/chat'
import { followSession, type Reply } from '@/services/request'
import { $getStorage, $setStorage } from '@/services/storage'

export interface Place {
  name?: string
  [field: string]: unknown
}

const useAppStore = defineStore('app', {
  state: () => ({
    userInfo: ($getStorage<User>('userInfo') || {}) as Partial<User>,
    /** Goods in the cart. */
    number: 0 as number | '',
    /** What the server lets the app show. Until it tells, what it told at the last start. */
    globalConfig: ($getStorage<GlobalConfig>('globalConfig') || {}) as GlobalConfig,
    location: ($getStorage<Place>('locationObj') || {}) as Place,
    socket: null as ChatSocket | null,
    msgCount: 0,
    articlePush: [] as unknown[],
    exhibitorPushStatus: '' as '' | 'loading' | 'end',
    /** The invitations that the user received, then the exhibition stores to push. */
    exhibitorPushArr: '' as '' | [Reply<Invitation[]>, Reply<FairNotice[]>],
    platformServiceMsgNum: 0,
    merServiceMsgNum: 0,
  }),
  getters: {
    /** The session's token, which is stored; it comes and goes with the user. */
    vuex_token: ({ userInfo }) => (userInfo.uid ? $getStorage('token') : ''),
    /** Whether all that is sold for money to companies and users themselves is hidden: memberships, advertisements and the like. */
    hidesSelling: ({ globalConfig }) => globalConfig.status === true,
  },
  actions: {
    SET_TOKEN(token: string) {
      $setStorage('token', token)
    },
    SET_USER_INFO(user: Partial<User>) {
      this.userInfo = user.uid ? readUser(user) : user
      $setStorage('userInfo', this.userInfo)
    },
    SET_CART_NUNBER(count: number | '') {
      this.number = count
    },
    SET_CONFIG(config: GlobalConfig) {
      this.globalConfig = config
      $setStorage('globalConfig', config)
    },
    SET_LOCATION(place: Place) {
      this.location = place
    },
    SET_ARTICLEPUSH(articles: unknown[]) {
      this.articlePush = articles
    },
    SET_EXHIBITORPUSH(status: 'loading' | 'end') {
      this.exhibitorPushStatus = status
    },

    /** Reads how many goods the cart holds. */
    async cartnumber() {
      if (!$getStorage('token')) return
      const isCurrent = followSession()
      const { data } = await cartcount()
      if (isCurrent()) this.SET_CART_NUNBER(data[0]?.count ?? 0)
    },

    /** Fetches what the exhibition cards show, once a run; they tell when they have ended, if there are any. */
    async exhibitorPush() {
      if (this.exhibitorPushStatus) return
      this.SET_EXHIBITORPUSH('loading')
      const isCurrent = followSession()
      let count = 0
      try {
        const answers = await Promise.all([yhbyq(), storeZhPush()])
        if (!isCurrent()) return
        this.exhibitorPushArr = answers
        count = answers.flatMap(({ data }): unknown[] => data).length
      } finally {
        if (!count) this.SET_EXHIBITORPUSH('end')
      }
    },
  },
})

const run = perRun(() => ({ pinia: createPinia() }))

/** What several pages share while the app runs. */
export const useStore = () => useAppStore(run.pinia)
