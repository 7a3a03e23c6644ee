import type { MessageKind } from '@/api/records/chat'

/** So much of a text is drawn: with some scripts in turns, a longer one freezes the app. */
export const MOST_SIGNS = 5000

/** What a message is, by `msn_type`. */
export const KIND = {
  text: 1,
  emoji: 2,
  picture: 3,
  product: 4,
  order: 5,
  refund: 6,
  presale: 7,
  groupBuy: 8,
  flashSale: 10,
  fair: 11,
  invoice: 12,
  /** Tells that a message was taken back. */
  recall: 100,
} as const satisfies Record<string, MessageKind>
