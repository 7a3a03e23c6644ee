/** A prize of the wheel. */
export interface Prize {
  id: number
  name: string
  image: string
  /** What the winner reads. */
  prompt: string
}

export interface Wheel {
  /** Up to eight, clockwise. */
  prize: Prize[]
  /** The points that a draw costs. */
  factor_num: number
  /** The latest winners. */
  all_record: { account: string; prize_info: string; receive_time: string }[]
  /** What the user has won. */
  record: { prize_info: string; receive_time: string }[]
  /** The rules, as HTML. */
  content: string
}

/** A draw on the big screen of a fair. */
export interface FairDraw {
  /** Two pictures that make up the page. */
  image: string
  image2: string
  /** 1 once the user takes part. */
  is_join: number
  /** What the user has won. */
  zhongjiang_record: { prize_info: string }[]
}

/** Points that many people put in, until one of them wins. */
export interface Pool {
  /** How many bets fill it, the points of each, and how many there are. */
  start_num: number
  factor_num: number
  baoming_num: number
  /** The points that the user has in it. */
  my_info: { jifen: number }
  all_record: PoolWinner[]
  /** The organiser's logo, and a banner. */
  avatar: string
  image: string
}

export interface PoolWinner {
  avatar: string
  account: string
  /** When the points were put in, and when they won. */
  add_time: string
  receive_time: string
  jifen: number
}

export interface Stake {
  avatar: string
  account: string
  create_time: string
  /** The points of a bet, and how many bets. */
  factor_num: number
  num: number
}

export interface Stakes {
  list: Stake[]
  /** The latest, one by one. */
  new_list: Stake[]
  /** How many people take part. */
  count: number
}
