import type { Fault } from './faults'
import { createSellers } from './sellers'
import type { createSockets } from './sockets'
import type { World } from './world'
import { reviewPost } from './world/community'
import { createLuck } from './world/lottery'
import { reviewWithdrawal } from './world/payouts'
import { DAY, HOUR, MINUTE } from './world/time'

/**
 * What tests can make happen. People trying things out reach the same functions at /sample/control/NAME; the body of
 * the POST is the argument, or the list of arguments.
 */
export const createControl = (
  world: World,
  faults: Fault[],
  sockets: ReturnType<typeof createSockets>,
  clock: { ahead: number },
) => ({
  /** Makes answers go wrong from now on. */
  fail: (fault: Fault) => void faults.push(fault),
  mend: () => void faults.splice(0),
  /** Sets the server's clock ahead of the phone's by so many minutes, or back where they are below 0. */
  moveClock(minutes: number) {
    clock.ahead = minutes * MINUTE
  },

  /** Ends a user's sessions, or everybody's. Their next request that needs a signed-in user is told so. */
  endSession(uid?: number) {
    for (const [token, owner] of world.sessions) {
      if (uid === undefined || owner === uid) world.sessions.delete(token)
    }
  },

  /** Hides all about buying, membership and advertising, as some app stores want it. */
  hideSelling(hidden = true) {
    world.settings.hidesSelling = hidden
  },
  showSplash(shown = true) {
    world.settings.showsSplash = shown
  },
  /** Starts a red-envelope campaign, over in a day. */
  startRedEnvelope(amount = '8.88') {
    world.settings.redEnvelope = { amount, start: world.now() - HOUR, end: world.now() + DAY, claimed: new Set() }
  },
  endRedEnvelope() {
    world.settings.redEnvelope = undefined
  },

  ...createSellers(world),
  /** Pays a withdrawal by its number, or refuses it when there is a reason. */
  reviewWithdrawal: (number: string, refusal?: string) => reviewWithdrawal(world, number, refusal),
  ...createLuck(world),
  /** Approves a post, or refuses it when there is a reason. */
  reviewPost: (postId: number, refusal?: string) => reviewPost(world, postId, refusal),

  /** Sends a socket message to a user's devices, or to everybody's. */
  push: sockets.push,
  /** Drops every connection, and refuses new ones while told so. */
  dropSockets: sockets.drop,
})
