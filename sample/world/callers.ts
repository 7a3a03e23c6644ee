/*
 * Records which users phoned which store and carries the invitation to talk that may follow. All
 * of it lives in world.storeCalls: a call enters as NOT_ASKED, the store turns it into ASKED, and
 * the user's answer makes it AGREED or REFUSED. The two lists, one for the store and one for the
 * user, are built from these same records on each request.
 */
import type { Caller, CallInvitation } from '../../src/api/records/store'
import type { World } from '.'
import { masked, nameOf, type Person } from './people'
import { demand } from './refusal'
import { pick } from './rows'
import { DAY, HOUR, timeText } from './time'

/** Somebody wanted to phone a store, which may then ask him to talk. */
interface Call {
  yq_id: number
  mer_id: number
  uid: number
  /** In ms, as `asked`. */
  time: number
  /**
   * Means something only once the status has left NOT_ASKED; a newly counted call has 0 here.
   */
  asked: number
  status: number
}

/**
 * ASKED is 0 and NOT_ASKED is -1, so compare a status with these names and never test it for
 * truth.
 */
const [NOT_ASKED, ASKED, AGREED, REFUSED] = [-1, 0, 1, 2]

/** How many days ago, and how it went on. */
const CALLS: [mer_id: number, uid: number, days: number, status: number][] = [
  [208, 9, 1, NOT_ASKED],
  [208, 1, 2, NOT_ASKED],
  [208, 17, 4, ASKED],
  [208, 12, 6, AGREED],
  [208, 22, 9, NOT_ASKED],
  [208, 6, 15, REFUSED],
  [208, 30, 31, AGREED],
  [208, 11, 44, NOT_ASKED],
  [208, 25, 96, NOT_ASKED],
  [208, 19, 180, AGREED],
  [208, 8, 388, REFUSED],
  [208, 14, 402, AGREED],
  [207, 1, 3, ASKED],
  [212, 1, 8, ASKED],
  [201, 1, 26, AGREED],
  [213, 1, 61, REFUSED],
  [221, 2, 5, ASKED],
]

export const createCalls = (now: number) =>
  CALLS.map(([mer_id, uid, days, status], place): Call => {
    // Shifts rows by 0 to 4 hours: the second row lies two days back less one hour. With the 7
    // hours added for `asked`, both times stay in the past, as each row is at least a day old.
    const time = now - days * DAY + (place % 5) * HOUR
    return { yq_id: place + 1, mer_id, uid, time, asked: time + 7 * HOUR, status }
  })

/** A user phones a store by its number; other numbers count nothing. */
export function countCall(world: World, { user: { uid } }: Person, phone = '') {
  const store = world.merchants.find(({ service_phone }) => service_phone === phone)
  if (!store) return
  const { mer_id } = store
  const call = world.storeCalls.find((call) => call.mer_id === mer_id && call.uid === uid)
  const time = world.now()
  // Taking the record out and putting it in front keeps one record per user and store, and keeps
  // the list latest first, which callersOf relies on because it doesn't sort.
  if (call) world.storeCalls.splice(world.storeCalls.indexOf(call), 1)
  // A repeated call changes only the time. Its status stays, so a user who has refused can't be
  // invited again by phoning once more.
  world.storeCalls.unshift(
    call ? { ...call, time } : { yq_id: world.nextId(), mer_id, uid, time, asked: 0, status: NOT_ASKED },
  )
}

/** Who phoned a store, the latest first. Only who has agreed to it is named with his number. */
export const callersOf = ({ storeCalls, people }: World, mer_id: number) =>
  storeCalls
    .filter((call) => call.mer_id === mer_id)
    .map(({ uid, time, status }): Caller => {
      const { user } = people.get(uid)!
      const number = status === AGREED ? user.phone : masked(user.phone)
      return {
        uid,
        create_time: timeText(time),
        yq_status: status,
        user: { avatar: user.avatar, nickname: nameOf(user), account: number, phone: number },
      }
    })

export function inviteCaller(world: World, { user: { mer_id } }: Person, uid: number) {
  // The leading check of mer_id keeps a user without a store from matching any call.
  const call = world.storeCalls.find((call) => mer_id && call.mer_id === mer_id && call.uid === uid)
  demand(call, '该用户没有拨打过您的店铺')
  demand(call.status === NOT_ASKED, '您已经邀请过该用户了')
  Object.assign(call, { status: ASKED, asked: world.now() })
}

/**
 * The filter makes a new array, so sorting by the time of asking leaves the shared order of
 * storeCalls alone.
 */
export const callInvitationsOf = ({ storeCalls, merchants }: World, { user: { uid } }: Person) =>
  storeCalls
    .filter((call) => call.uid === uid && call.status !== NOT_ASKED)
    .sort((a, b) => b.asked - a.asked)
    .map(({ yq_id, mer_id, asked, status }): CallInvitation => ({
      yq_id,
      status,
      yq_time: timeText(asked),
      ...pick(
        merchants.find((store) => store.mer_id === mer_id)!,
        'mer_avatar',
        'mer_name',
      ),
    }))

/** False for an invitation that isn't this user's. */
export function answerStore({ storeCalls }: World, { user }: Person, yq_id: number, status: number) {
  const call = storeCalls.find((call) => call.yq_id === yq_id && call.uid === user.uid)
  if (!call) return false
  demand(call.status === ASKED, '您已经答复过该邀请了')
  // Only the two answers are accepted; -1 or 0 would put the invitation back into an earlier
  // state.
  demand(status === AGREED || status === REFUSED, '参数错误')
  call.status = status
  return true
}
