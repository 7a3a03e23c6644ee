import type { AppRelease } from '../../src/api/records/home'
import type { SignedIn } from '../../src/api/records/user'
import { createApplications } from './applications'
import { createCalls } from './callers'
import type { Chat } from './chats'
import { createPromotion } from './commission'
import type { KeptReply } from './community'
import { createMerchants } from './companies'
import type { KeptExhibit } from './exhibits'
import { createFairs } from './fairs'
import { createContactPersons } from './guests'
import { createHalls } from './halls'
import { createHighlights } from './highlights'
import { createInvitations, type KeptStaff } from './invitations'
import { createLotteries } from './lottery'
import type { Subscription } from './magazine'
import { createWithdrawn } from './merchantGoods'
import { createNews } from './news'
import { feedback, type KeptNotice } from './notices'
import { createCards } from './passes'
import { createWithdrawals } from './payouts'
import { createPeople, createPerson, recordOf } from './people'
import type { PlacedOrder } from './placing'
import { createRaised } from './points'
import { createFollowed, createPosts } from './posts'
import type { KeptPreview } from './previews'
import { createGroupBuys, createProducts } from './products'
import { createPurchases } from './purchaseRequests'
import type { KeptRefund } from './refunds'
import type { Registered } from './registrations'
import type { KeptReview } from './reviews'
import type { Team } from './teams'

interface RedEnvelopeCampaign {
  amount: string
  start: number
  end: number
  /** Who has had it. */
  claimed: Set<number>
}

/** Everything that the sample server knows, and all that changes while it runs. */
export function createWorld(now: () => number) {
  const merchants = createMerchants()
  const products = createProducts(merchants, now())
  const people = createPeople(now())
  /** Users by the WeChat or QQ account that is bound to theirs. */
  const accounts = new Map<string, number>()
  /** Who is signed in: the user's id by the token. */
  const sessions = new Map<string, number>()
  let lastId = 100_000

  return {
    /** The server's clock, in ms. */
    now,
    people,
    accounts,
    sessions,
    merchants,
    products,
    /** Goods that are not for sale now: taken off, thrown away, or not let on yet. */
    withdrawn: createWithdrawn(merchants, now()),
    groupBuys: createGroupBuys(now()),
    fairs: createFairs(now()),
    /** The halls of the trade fair, with everybody who stands there from the start. */
    halls: createHalls(merchants),
    /** What exhibitors have entered for their fairs, the latest first. */
    exhibits: [] as KeptExhibit[],
    /** Pictures and films of fairs, the latest first. */
    highlights: createHighlights(now()),
    /** Who gets the magazine, the latest first. */
    subscriptions: [] as Subscription[],
    /** Who wants to open a store, the latest first. */
    applications: createApplications(now()),
    /** The cards of exhibitors' staff, whom they invite, and who of them may do so, the latest first. */
    fairCards: createCards(),
    fairInvitations: createInvitations(now()),
    fairStaff: [] as KeptStaff[],
    /** Whom companies have registered for events. */
    registered: [] as Registered[],
    /** For whom users buy tickets. */
    contactPersons: createContactPersons(),
    /** What people write, the latest first, and whom each of them follows. */
    posts: createPosts(products, merchants, now()),
    followed: createFollowed(),
    /** Articles about the trade, and what is said about them and about posts, the earliest first. */
    news: createNews(now()),
    replies: [] as KeptReply[],
    /** What people want to buy, the latest first. */
    purchases: createPurchases(now(), (uid) => people.get(uid)!.user.phone),
    /** Products that points have raised in the shop's lists. */
    raised: createRaised(products),
    lotteries: createLotteries(now()),
    /** What people have earned by those whom they have brought, and what was paid out of it. */
    promotion: { ...createPromotion(people, products, now()), withdrawals: createWithdrawals(now()) },
    /** The latest first, as all that users make. */
    orders: [] as PlacedOrder[],
    refunds: [] as KeptRefund[],
    reviews: [] as KeptReview[],
    teams: [] as Team[],
    chats: [] as Chat[],
    /** What users were told, the earliest first. */
    notices: [] as KeptNotice[],
    /** What users have told the platform, the latest first. */
    feedback: [...feedback],
    /** Previews of orders by their key. */
    previews: new Map<string, KeptPreview>(),
    /** What happens when a provider tells of a payment, by the payment's key. */
    payments: new Map<string, () => void>(),
    /** Who has looked at which product when, since the world began. */
    visits: [] as { uid: number; product_id: number; time: number }[],
    /** Who wanted to phone which store, the latest first. */
    storeCalls: createCalls(now()),
    /** How often users have called each sales contact. */
    calls: new Map<number, number>(),
    /** What users want suppliers to quote for. */
    quoteRequests: [] as unknown[],
    /** Numbers whatever comes into the world. */
    nextId: () => ++lastId,
    settings: {
      /** Hides everything about buying, membership and advertising. */
      hidesSelling: false,
      /** Invites users to become partners in their city, and no longer to open a store. */
      seeksPartners: true,
      showsSplash: false,
      redEnvelope: undefined as RedEnvelopeCampaign | undefined,
      release: {
        version: '6.0.0',
        title: '发现新版本',
        content: '首页打开更快，新增同城购。',
        download_url: '/static/logo.svg',
        is_force: 0,
      } as AppRelease,
    },
    /** The ads that were tapped, in order. */
    adVisits: [] as number[],
    /** Brands that companies have applied for. */
    brands: [] as unknown[],
    /** Codes that the web back office shows, and who has signed in there by each. */
    backOffice: new Map<string, number | undefined>([['sample-back-office-sign-in', undefined]]),

    signIn(uid: number): SignedIn {
      const token = crypto.randomUUID()
      sessions.set(token, uid)
      return { token, user: recordOf(people.get(uid)!, now()) }
    },

    findUser: (phone?: string) => [...people.values()].find(({ user }) => user.phone === phone),
    addUser(phone: string) {
      const person = createPerson(Math.max(...people.keys()) + 1, phone, { joined: now() })
      people.set(person.user.uid, person)
      return person
    },
  }
}

export type World = ReturnType<typeof createWorld>
