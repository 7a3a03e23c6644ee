/*
 * Keeps the invitations that exhibitors send to the guests of a fair, and lets guests answer them.
 * All functions work on the one list in world.fairInvitations, where new rows go to the front. A
 * row holds only numbers, so the fair, the stand and the guest are looked up again on each
 * reading, and a row whose stand or guest is not found is left out of the lists. An invitation
 * begins as ASKED and is answered once, with ACCEPTED or REFUSED.
 */
import type { ExhibitorRow } from '../../src/api/records/fair'
import type { Invitation } from '../../src/api/records/home'
import type { FairInvitation, Participant } from '../../src/api/records/pass'
import type { World } from '.'
import { serviceOf } from './chats'
import { boothRowsOf, isOwn, numberAt } from './exhibits'
import type { FairEvent } from './fairCalendar'
import { FAIR } from './fairs'
import { guestNumber, guestsOf, type Guest } from './guests'
import { notify } from './notices'
import type { Person } from './people'
import { demand } from './refusal'
import { eventOf } from './tickets'
import { DAY, HOUR, MINUTE, timeText } from './time'

/** An exhibitor has asked somebody to come to the stand. */
interface KeptInvitation {
  yq_id: number
  product_id: number
  /**
   * The exhibitor's number at this one fair, so the same company has to be looked up anew for
   * another fair.
   */
  czs_id: number
  /** The user, or the number among the guests of who has none here. */
  guest: number
  time: number
  /**
   * Kept rows hold ASKED, ACCEPTED or REFUSED; the negative values are worked out in
   * participantsAt and not stored.
   */
  status: number
}

/** Whom an exhibitor lets invite visitors too. */
export interface KeptStaff {
  czs_auth_id: number
  /** The exhibitor's user. */
  uid: number
  product_id: number
  /**
   * Compared with the phone of a user in hostOf; together with the fair it decides for whom that
   * user may invite.
   */
  phone: string
}

export const [NOT_INVITED, UNWILLING, ASKED, ACCEPTED, REFUSED] = [-2, -1, 0, 1, 2]
/** Of the exhibitor's own people. */
const NOT_ASKED = -3
const STORE = 208
const BUYER = 1
const LAST_FAIR = 22622

/**
 * The days count back from the start of the world. A row's place gives its yq_id, 901 for the
 * first, so a row put in between renumbers those after it.
 */
const SENT: [product_id: number, mer_id: number, guest: number, days: number, status: number][] = [
  [FAIR.product_id, 201, BUYER, 0.2, ASKED],
  [FAIR.product_id, 207, BUYER, 1.1, ASKED],
  [FAIR.product_id, 212, BUYER, 2, ACCEPTED],
  [FAIR.product_id, 213, BUYER, 3, REFUSED],
  [22612, 201, BUYER, 4, ASKED],
  [22612, 204, BUYER, 5, ASKED],
  [22612, 205, BUYER, 6, ACCEPTED],
  [LAST_FAIR, 204, BUYER, 60, ACCEPTED],
  [LAST_FAIR, 207, BUYER, 61, ACCEPTED],
  [FAIR.product_id, STORE, guestNumber(FAIR.product_id, 3), 1, ACCEPTED],
  [FAIR.product_id, STORE, guestNumber(FAIR.product_id, 8), 2, ASKED],
  [FAIR.product_id, STORE, guestNumber(FAIR.product_id, 11), 3, REFUSED],
  [FAIR.product_id, STORE, guestNumber(FAIR.product_id, 15), 4, ASKED],
  [FAIR.product_id, STORE, guestNumber(FAIR.product_id, 20), 5, ACCEPTED],
  [LAST_FAIR, STORE, guestNumber(LAST_FAIR, 2), 62, ACCEPTED],
  [LAST_FAIR, STORE, guestNumber(LAST_FAIR, 5), 63, ACCEPTED],
  [LAST_FAIR, STORE, guestNumber(LAST_FAIR, 9), 64, ACCEPTED],
]

/** The latest first. */
export const createInvitations = (now: number) =>
  SENT.map(([product_id, mer_id, guest, days, status], place): KeptInvitation => ({
    yq_id: 901 + place,
    product_id,
    czs_id: numberAt(product_id, mer_id),
    guest,
    status,
    time: now - days * DAY,
  }))

/**
 * The number by which invitations know a guest: with uid 0 and czs_id 57 it is 57. Whatever is
 * compared with the guest of an invitation must go through here.
 */
const idOf = (guest: Guest) => guest.uid || guest.czs_id

/** For which exhibitor a user may invite: his own company, or the one that lets him. */
function hostOf(world: World, event: FairEvent, person?: Person): ExhibitorRow | undefined {
  if (!person) return undefined
  // Being let invite holds for one fair only, so the phone alone is not enough.
  const account = world.fairStaff.find(
    ({ phone, product_id }) => phone === person.user.phone && product_id === event.product_id,
  )
  const rows = boothRowsOf(world, event, person)
  const standOf = (person: Person) => rows.find((row) => isOwn(row, person))
  // A user's own stand goes before that of the exhibitor who lets him. Without either the result
  // is undefined, which callers take as having no right to invite.
  return standOf(person) ?? (account && standOf(world.people.get(account.uid)!))
}
export const mayInvite = (world: World, event: FairEvent, person?: Person) => Boolean(hostOf(world, event, person))

/** When somebody has come into a fair that has begun. */
function entriesOf(world: World, { start, end }: FairEvent, guest: Guest) {
  // One to three days, but no more than the fair lasts: czs_id 8 gives 2, a fair of a day and a
  // half caps it at 1, and adding 1 makes two days.
  const days = Math.min(guest.czs_id % 3, Math.floor((end - start) / DAY)) + 1
  // The guest's number also sets the hour, so the times stay the same at each call: 8 % 5 gives 3
  // hours and 23 minutes after the start of each day. Times still to come are dropped, then the
  // latest is put first.
  return Array.from({ length: days }, (_, day) => start + day * DAY + (guest.czs_id % 5) * HOUR + 23 * MINUTE)
    .filter((time) => time < world.now())
    .reverse()
    .map(timeText)
}

/** Who comes to see, as an exhibitor may invite them. */
export function participantsAt(world: World, event: FairEvent, guests: Guest[], person?: Person): Participant[] {
  const host = hostOf(world, event, person)
  const stores = new Map(boothRowsOf(world, event, person).map((row) => [row.mer_id, row]))
  // Without a host no czs_id matches, the map stays empty, and nobody appears as invited.
  const sent = new Map(
    world.fairInvitations
      .filter(({ product_id, czs_id }) => product_id === event.product_id && czs_id === host?.czs_id)
      .map(({ guest, status }) => [guest, status]),
  )
  return guests.map((guest): Participant => {
    // Guests without a store have mer_id 0 and must not be matched with a stand that has none
    // either.
    const store = guest.mer_id ? stores.get(guest.mer_id) : undefined
    const isOwn = guest.company === host?.czs_name
    // Users can always be asked. Of the others, those whose number divides by 9 are unwilling: 18
    // is, 19 is not.
    const open = guest.uid || guest.czs_id % 9 ? NOT_INVITED : UNWILLING
    // A kept status goes before the derived ones. It needs ?? because ASKED is 0, and || would
    // show an open invitation as not sent.
    const status = sent.get(idOf(guest)) ?? (isOwn ? NOT_ASKED : open)
    return {
      czs_avatar: guest.avatar,
      czs_name: guest.name,
      czs_name2: guest.name,
      company_name: guest.company,
      cate_name: guest.cate_name.replace(',', '、'),
      uid: idOf(guest),
      status,
      product_id: event.product_id,
      // Only who has accepted can be called.
      phone: status === ACCEPTED ? guest.phone : '',
      all_jc_time: entriesOf(world, event, guest),
      czs_id: store?.czs_id ?? 0,
      mer_id: guest.mer_id,
      is_platform: store ? 1 : 0,
      is_care: store?.is_care ?? 0,
    }
  })
}

export function invite(world: World, event: FairEvent, person: Person, guest: number) {
  const host = hostOf(world, event, person)
  demand(host, '只有参展商可以邀请观众')
  // Takes the status from the list the exhibitor sees, so both follow the same rules. The guest is
  // the uid of that list, which is a czs_id for those who are no users.
  const row = participantsAt(world, event, guestsOf(world, event), person).find(({ uid }) => uid === guest)
  demand(row, '该观众不在本届展会的名单里')
  demand(row.status === NOT_INVITED, row.status === UNWILLING ? '对方暂不接受邀请' : '您已经邀请过了')
  const { product_id } = event
  const invitation = { yq_id: world.nextId(), product_id, czs_id: host.czs_id, guest, status: ASKED, time: world.now() }
  // To the front, since the lists keep this order.
  world.fairInvitations.unshift(invitation)
  notifyGuest(world, invitation)
}

/**
 * With the rows of SENT, the buyer's invitations of 0.2 and 1.1 days ago count as news, while the
 * one of 4 days ago is too old though still open.
 */
const isNews = ({ now }: World, { status, time }: KeptInvitation) => status === ASKED && time > now() - 3 * DAY

const hostOfInvitation = (world: World, event: FairEvent, { czs_id }: KeptInvitation) =>
  boothRowsOf(world, event).find((row) => row.czs_id === czs_id)

/** Most guests are no users. */
function notifyGuest(world: World, invitation: KeptInvitation) {
  const event = eventOf(world, invitation.product_id)
  // Gives false for a guest who is no user and undefined for a stand that is gone; either way no
  // notice is sent.
  const host = world.people.has(invitation.guest) && hostOfInvitation(world, event, invitation)
  if (!host) return
  const content = `${host.czs_name}邀请您参观${event.store_name}，点这里查看并答复。`
  notify(world, invitation.guest, '展会邀请', content, '/pagepublic/exhibition/myList/index?tabIndex=3')
}

/** Users have been told of the invitations with which the world begins. */
export function notifyGuests(world: World) {
  for (const invitation of world.fairInvitations.filter((one) => isNews(world, one))) {
    // The clock is set back to the moment of the invitation, so that the notice isn't dated at the
    // start of the world. The copy is shallow and shares the world's lists.
    notifyGuest({ ...world, now: () => invitation.time }, invitation)
  }
}

/** Who invites a user just now: those who speak for the exhibitors. */
export const newInvitations = (world: World, { user }: Person) =>
  world.fairInvitations
    .filter((invitation) => invitation.guest === user.uid && isNews(world, invitation))
    .flatMap((invitation): Invitation[] => {
      const host = hostOfInvitation(world, eventOf(world, invitation.product_id), invitation)
      if (!host) return []
      const { czs_avatar, czs_name, mer_id } = host
      // Exhibitors with a store appear under the nickname of its service, those without one under
      // the name on the stand.
      return [{ czs_avatar, czs_name: mer_id ? serviceOf(world, mer_id).nickname : czs_name }]
    })

/** False for an invitation that isn't this user's. */
export function answerInvitation({ fairInvitations }: World, { user }: Person, yq_id: number, status: number) {
  // The guest must match as well as the number, or users could answer for each other.
  const invitation = fairInvitations.find((one) => one.yq_id === yq_id && one.guest === user.uid)
  if (!invitation) return false
  demand(invitation.status === ASKED, '您已经答复过了')
  // Keeps ASKED and the negative values from being stored as an answer.
  demand(status === ACCEPTED || status === REFUSED, '请选择接受或拒绝')
  // Changes the kept row itself, so the exhibitor's lists show the answer at their next reading.
  invitation.status = status
  return true
}

/** Those of one fair together. */
const byFair = (list: KeptInvitation[]) =>
  [...new Set(list.map(({ product_id }) => product_id))].flatMap((id) =>
    list.filter(({ product_id }) => product_id === id),
  )

/**
 * The half of a row that received and sent invitations have in common; the callers add whoever is
 * on the other side.
 */
function describe(world: World, { yq_id, product_id, time, status }: KeptInvitation) {
  const event = eventOf(world, product_id)
  return {
    yq_id,
    product_id,
    status,
    zhanhui_name: event.store_name,
    yq_time: timeText(time),
    kz_start_time: timeText(event.start),
    kz_end_time: timeText(event.end),
  }
}

export function receivedInvitations(world: World, { user }: Person): FairInvitation[] {
  // Fairs come in the order in which they first appear: rows of fairs A, B, A become A, A, B.
  return byFair(world.fairInvitations.filter(({ guest }) => guest === user.uid)).flatMap((invitation) => {
    const host = hostOfInvitation(world, eventOf(world, invitation.product_id), invitation)
    if (!host) return []
    const { czs_avatar, czs_name, cate_name, sku, svg_id, phone, mer_id } = host
    const row = { czs_avatar, czs_name, cate_name, cate_names: cate_name, sku, svg_id, phone, mer_id, all_jc_time: [] }
    return [{ ...describe(world, invitation), ...row }]
  })
}

export function sentInvitations(world: World, person: Person): FairInvitation[] {
  return byFair(world.fairInvitations).flatMap((invitation) => {
    const event = eventOf(world, invitation.product_id)
    // The host is looked up for each row because his number differs from fair to fair. Without a
    // stand there it is undefined and the row is dropped.
    if (hostOf(world, event, person)?.czs_id !== invitation.czs_id) return []
    const guest = guestsOf(world, event).find((guest) => idOf(guest) === invitation.guest)
    if (!guest) return []
    const cate_name = guest.cate_name.replace(',', '、')
    // The fields that name the exhibitor in a received invitation carry the guest here, with the
    // company as czs_name.
    return [
      {
        ...describe(world, invitation),
        czs_avatar: guest.avatar,
        czs_name: guest.company,
        cate_name,
        cate_names: cate_name,
        sku: '',
        svg_id: '',
        phone: '',
        mer_id: guest.mer_id,
        all_jc_time: entriesOf(world, event, guest),
      },
    ]
  })
}
