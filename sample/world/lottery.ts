/*
 * Runs a wheel of prizes, a pool that users fill with points, and the record of a draw at the
 * fair, all on the state in world.lotteries. The wheel takes its cost, draws a place and books the
 * prize at once. The pool has no timer: reading it through lotteryOf first makes up for the time
 * gone by, which adds stakes of others or draws a winner. Wheel and pool both pay through
 * movePoints, after checking that the user has enough.
 */
import type { FairDraw, Pool, Prize, Stake, Stakes, Wheel } from '../../src/api/records/lottery'
import { bannerPicture, drawPosterPicture, logoPicture, prizePicture } from '../pictures'
import { prizeNumber, type PrizeName } from '../pictures/prizes'
import type { World } from '.'
import { sum } from './money'
import type { Person } from './people'
import { demand } from './refusal'
import { DAY, HOUR, MINUTE, timeText } from './time'
import { movePoints } from './wallet'

/**
 * A prize without points moves none; one without a prompt gets a congratulation made from its
 * name.
 */
interface KeptPrize {
  name: string
  picture: PrizeName
  prompt?: string
  points?: number
  /** How many draws of a hundred win it. */
  chance: number
}

/**
 * Compared by name in turnWheel, so that a draw without a prize is not listed among the wins.
 */
const NOTHING = '谢谢参与'
/**
 * The order matters: a place here gives the id 11 + place, and setPrize and the first wins refer
 * to places. The chances add up to 100.
 */
const PRIZES: KeptPrize[] = [
  { name: '10积分', picture: 'coin', points: 10, chance: 24 },
  { name: '缠绕膜一卷', picture: 'film', chance: 6 },
  { name: '50积分', picture: 'coins', points: 50, chance: 8 },
  { name: '展会门票', picture: 'ticket', chance: 8 },
  { name: NOTHING, picture: 'smile', prompt: '差一点就中了，再来一次吧！', chance: 40 },
  { name: '保温杯', picture: 'cup', chance: 4 },
  { name: '200积分', picture: 'chest', points: 200, chance: 2 },
  { name: '调机工具包', picture: 'tools', chance: 8 },
]
const DRAW_COST = 20

const RULES =
  '<p>每次抽奖消耗 20 积分，次数不限。</p><h3>领奖</h3><p>积分当场到账。实物奖品请联系平台客服登记地址，七天内寄出，邮费由平台承担。</p>' +
  '<h3>说明</h3><p>奖品以转盘停下的格子为准。请勿使用外挂，违规的中奖记录作废。</p>'

/** Lotteries by their numbers: on the big screen of the fair, and the pool. */
const FAIR_DRAW = 1
const POOL = 2

/**
 * The points that one share costs. The pool counts in shares, so it is full at 900 × 10 = 9000
 * points.
 */
const BET = 10
const BETS = 900
/** How often others put something in, and how long the screen on site takes to draw. */
const PACE = 4000
const DRAWING = 15_000

/**
 * One payment into the pool, with num in shares, not points. A user may have several.
 */
interface KeptStake {
  uid: number
  num: number
  time: number
}

/** What the lotteries remember. */
export function createLotteries(now: number) {
  const won = (uid: number, prize: number, ago: number) => ({ uid, prize: PRIZES[prize]!.name, time: now - ago })
  return {
    /** The place of the prize that the next draw wins, where a test wants to know. */
    next: undefined as number | undefined,
    wins: [
      won(9, 1, 8 * MINUTE),
      won(14, 0, 21 * MINUTE),
      won(6, 3, 2 * HOUR),
      won(22, 2, 5 * HOUR),
      won(2, 7, 9 * HOUR),
      won(17, 5, DAY),
    ],
    /** Who takes part in the draws of the fair, and what they have won there. */
    joined: new Set<number>(),
    fairWins: new Map<number, string[]>(),
    stakes: Array.from({ length: 14 }, (_, place): KeptStake => {
      // The oldest comes first, as stake adds at the end. The first is user 5 with 12 shares 42
      // minutes ago; the 14 together make 535 of the 900 shares.
      return { uid: 5 + ((place * 5) % 24), num: 12 + ((place * 37) % 60), time: now - (14 - place) * 3 * MINUTE }
    }),
    /** Since when the pool has been full. */
    fullSince: 0,
    moves: 0,
    movedAt: now,
    winners: Array.from({ length: 7 }, (_, place) => ({
      uid: 7 + place * 3,
      jifen: 160 + ((place * 430) % 2100),
      staked: now - (place + 1) * 3 * HOUR - 25 * MINUTE,
      time: now - (place + 1) * 3 * HOUR,
    })),
  }
}

/**
 * Whoever stands in wins, stakes or winners must be among the people, or this fails.
 */
const phoneOf = ({ people }: World, uid: number) => people.get(uid)!.user.phone

export function wheelOf(world: World, person?: Person): Wheel {
  const { wins } = world.lotteries
  return {
    prize: PRIZES.map(({ name, picture, prompt }, place): Prize => ({
      id: 11 + place,
      name,
      image: prizePicture(prizeNumber(picture)),
      prompt: prompt ?? `恭喜您抽中${name}！`,
    })),
    factor_num: DRAW_COST,
    all_record: wins.slice(0, 8).map(({ uid, prize, time }) => ({
      account: phoneOf(world, uid),
      prize_info: prize,
      receive_time: timeText(time),
    })),
    record: wins
      .filter(({ uid }) => uid === person?.user.uid)
      .map(({ prize, time }) => ({ prize_info: prize, receive_time: timeText(time) })),
    content: RULES,
  }
}

function drawPlace({ next }: World['lotteries']) {
  // Compared with undefined because 0 is a place that can be set.
  if (next !== undefined) return next
  let ticket = Math.random() * 100
  // Each prize takes its chance off the ticket until it falls below zero: 27 - 24 leaves 3, 3 - 6
  // is negative, so place 1 wins.
  const place = PRIZES.findIndex(({ chance }) => (ticket -= chance) < 0)
  // Reached only if the chances don't use up the ticket, as when they add up to less than 100.
  return place < 0 ? 0 : place
}

export function turnWheel(world: World, person: Person) {
  demand(person.user.integral >= DRAW_COST, '您的积分不足，无法进行抽奖')
  const place = drawPlace(world.lotteries)
  const { name, points = 0 } = PRIZES[place]!
  // The cost is booked before the prize and apart from it: a user with 20 points who wins 10 goes
  // to 0 and then to 10.
  movePoints(world, person, -DRAW_COST, '积分抽奖')
  movePoints(world, person, points, '抽奖中奖')
  if (name !== NOTHING) world.lotteries.wins.unshift({ uid: person.user.uid, prize: name, time: world.now() })
  // The same id that wheelOf gives the prize, which tells where the wheel must stop.
  return { id: 11 + place }
}

function fairDrawOf({ lotteries }: World, person?: Person): FairDraw {
  // Without a user 0 is looked up, for which no prizes are expected.
  const uid = person?.user.uid ?? 0
  return {
    image: drawPosterPicture(1),
    image2: drawPosterPicture(2),
    is_join: Number(lotteries.joined.has(uid)),
    zhongjiang_record: (lotteries.fairWins.get(uid) ?? []).map((prize_info) => ({ prize_info })),
  }
}

const total = (stakes: KeptStake[]) => sum(stakes, ({ num }) => num)
const stakeOf = (world: World, uid: number) => total(world.lotteries.stakes.filter((stake) => stake.uid === uid))

/** The more somebody has put in, the likelier. */
function drawWinner(world: World) {
  const { lotteries } = world
  let ticket = Math.random() * total(lotteries.stakes)
  // Each share is one chance: with stakes of 12 and 49, a ticket of 30 passes the first and falls
  // into the second. There must be at least one stake, which a full pool guarantees.
  const { uid, time } = lotteries.stakes.find(({ num }) => (ticket -= num) < 0)!
  // Must come before the stakes are emptied, since stakeOf reads them. The points shown are what
  // the winner had put in altogether.
  lotteries.winners.unshift({ uid, jifen: stakeOf(world, uid) * BET, staked: time, time: world.now() })
  Object.assign(lotteries, { stakes: [], fullSince: 0 })
}

/** Lets the others go on: they fill the pool, somebody wins it, and the next one begins. */
function playOn(world: World) {
  const { lotteries } = world
  const now = world.now()
  if (lotteries.fullSince) {
    // For 15 seconds the full pool stays as it is, and later readings find the draw still pending.
    if (now < lotteries.fullSince + DRAWING) return
    drawWinner(world)
    // The time for which the pool was full must not count as steps for the next one.
    lotteries.movedAt = now
  }
  // Ten seconds give 2 steps. After a long pause 20 are the most, so one reading can't fill an
  // empty pool.
  const steps = Math.min(Math.floor((now - lotteries.movedAt) / PACE), 20)
  // Left alone when there was no step; otherwise readings less than 4 seconds apart would keep the
  // pool from ever moving.
  if (steps) lotteries.movedAt = now
  for (let step = 0; step < steps; step += 1) {
    // The counter goes on across pools and fixes who comes and with how much: move 1 is user 16
    // with 3 shares.
    const move = ++lotteries.moves
    stake(world, 5 + ((move * 11) % 24), [1, 3, 2, 10, 1, 5][move % 6]!)
  }
}

function stake({ lotteries, now }: World, uid: number, wanted: number) {
  // Cut to the room left: with 898 shares in, a wish for 10 puts in 2, and in a full pool nothing
  // is added.
  const num = Math.min(wanted, BETS - total(lotteries.stakes))
  if (num > 0) lotteries.stakes.push({ uid, num, time: now() })
  // Keeps the first moment of being full, so that further calls don't put off the draw.
  if (total(lotteries.stakes) >= BETS) lotteries.fullSince ||= now()
}

function poolOf(world: World, person?: Person): Pool {
  playOn(world)
  // Read only after playOn, because a draw replaces the list of stakes with a new one.
  const { stakes, winners } = world.lotteries
  return {
    start_num: BETS,
    factor_num: BET,
    baoming_num: total(stakes),
    my_info: { jifen: person ? stakeOf(world, person.user.uid) * BET : 0 },
    avatar: logoPicture(8, '华东塑展'),
    image: bannerPicture(24, '加满奖池 当场开奖', '一池一部手机 现场领走'),
    all_record: winners.map(({ uid, jifen, staked, time }) => ({
      avatar: world.people.get(uid)!.user.avatar,
      account: phoneOf(world, uid),
      add_time: timeText(staked),
      receive_time: timeText(time),
      jifen,
    })),
  }
}

export function lotteryOf(world: World, id: number, person?: Person) {
  demand(id === FAIR_DRAW || id === POOL, '抽奖活动不存在或已结束')
  return id === POOL ? poolOf(world, person) : fairDrawOf(world, person)
}

export function stakesOf(world: World, id: number, limit: number): Stakes {
  demand(id === POOL, '抽奖活动不存在或已结束')
  const row = ({ uid, num, time }: KeptStake): Stake => ({
    avatar: world.people.get(uid)!.user.avatar,
    account: phoneOf(world, uid),
    create_time: timeText(time),
    factor_num: BET,
    num,
  })
  const { stakes } = world.lotteries
  // The map keeps the last stake of each user, which is the latest, as stakes are kept oldest
  // first. The list therefore goes by when people last put something in, while num becomes their
  // total.
  const people = [...new Map(stakes.map((one) => [one.uid, one])).values()].sort((a, b) => b.time - a.time)
  return {
    list: people.slice(0, limit).map((one) => row({ ...one, num: stakeOf(world, one.uid) })),
    new_list: stakes.slice(-10).reverse().map(row),
    count: people.length,
  }
}

export function joinPool(world: World, person: Person, id: number, num: number) {
  demand(id === POOL, '抽奖活动不存在或已结束')
  demand(Number.isInteger(num) && num > 0, '请输入10倍数积分')
  // A user's stake is refused when too large, not cut, since the points taken must match the
  // shares added. A full pool has no room and refuses any.
  demand(num <= BETS - total(world.lotteries.stakes), '当前加注积分大于最大可加注积分，请修改积分')
  demand(num * BET <= person.user.integral, '当前积分不足哦~')
  // Comes after all checks, so a refused stake costs nothing. Five shares take 50 points.
  movePoints(world, person, -num * BET, '抽奖加注')
  stake(world, person.user.uid, num)
}

/** What no screen of the app can bring about. */
export const createLuck = ({ lotteries }: World) => ({
  /** Has every draw of the wheel win the prize at this place, from 0; none leaves it to chance. */
  setPrize(place?: number) {
    // Holds for all later draws until it is set again.
    lotteries.next = place
  },
  /** Draws a user on the big screen of the fair. */
  winAtFair: (uid: number, prize = '调机工具包一套') =>
    void lotteries.fairWins.set(uid, [prize, ...(lotteries.fairWins.get(uid) ?? [])]),
})
