// What the app's pages promise, in numbers.

/** What a sale brings the one who has led the buyer to it, and then the one who has brought that one. */
export const SHARES = { goods: [1, 0.4], membership: [0.3, 0.1] }

/** What people get for what helps everybody. */
export const POINTS = { request: 38, friend: 100, article: 10, firstMembership: 50 }
/** An order brings a point for so many cents. */
export const CENTS_A_POINT = 1000
/** Yuan for a partner by whom somebody has come to the app. */
export const FRIEND_REWARD = '5'

/** How many purchase requests members can unlock each month without points, by the level of their membership. */
export const UNLOCKS = [0, 3, 40, 200]

/** Yuan that store members save on each booth. */
export const BOOTH_SUBSIDY = 1000
