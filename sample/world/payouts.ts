/*
 * Takes withdrawal requests for commission and red-envelope money and decides them later. A
 * request that passes the checks in withdraw goes to the front of world.promotion.withdrawals with
 * status 0 and waits there until reviewWithdrawal sets 1 for paid or -1 for refused. Red-envelope
 * cents leave the wallet at the request and come back on a refusal, while for commission withdraw
 * just records the request and calls settleCommissions. The list must stay latest first, since
 * lastAccount takes its first match as the newest.
 */
import type { PayoutAccount, Withdrawal } from '../../src/api/records/commission'
import type { World } from '.'
import { leastOf, settleCommissions } from './commission'
import { toCents, toText } from './money'
import type { Person } from './people'
import { demand } from './refusal'
import { DAY, timeText } from './time'
import { moveMoney } from './wallet'

export interface PayoutRequest extends PayoutAccount {
  extract_price: string | number
  /** 1: red-envelope money, not commission. */
  type?: number
}
interface KeptWithdrawal extends Withdrawal {
  uid: number
  isRedEnvelope: boolean
  account: PayoutAccount
}

/**
 * Makes a record that is already decided: a refusal text gives status -1, none gives 1. The number
 * joins the first ten digits of the time in ms, which are its whole seconds, to the uid.
 */
const withdrawal = (
  uid: number,
  time: number,
  extract_price: string,
  extract_type: number,
  account: PayoutAccount,
  refusal?: string,
): KeptWithdrawal => ({
  uid,
  extract_price,
  extract_type,
  account,
  isRedEnvelope: false,
  fail_msg: refusal ?? '',
  status: refusal ? -1 : 1,
  extract_sn: `TX${String(time).slice(0, 10)}${uid}`,
  create_time: timeText(time),
})

/** The latest first. */
export function createWithdrawals(now: number) {
  const bank = { bank_name: '中国建设银行', bank_code: '6217001210088866123', bank_address: '上海闵行支行' }
  const wang = { ...bank, real_name: '王建国' }
  const li = { ...bank, real_name: '李梅', bank_name: '招商银行', bank_code: '6214830210066688' }
  return [
    withdrawal(1, now - 24 * DAY, '260.00', 0, wang),
    withdrawal(1, now - 25 * DAY, '260.00', 0, wang, '支行名称与开户行不一致，请核对后重新提交'),
    withdrawal(2, now - 32 * DAY, '2000.00', 0, li),
    withdrawal(1, now - 96 * DAY, '300.00', 2, { alipay_code: '13800000001' }),
    withdrawal(2, now - 140 * DAY, '1500.00', 0, li),
    withdrawal(1, now - 240 * DAY, '400.00', 1, {}),
  ]
}

export const banks =
  '中国工商银行 中国农业银行 中国银行 中国建设银行 交通银行 招商银行 中国邮政储蓄银行 浦发银行 宁波银行'
    .split(' ')
    .map((name) => ({ name }))

/** How requests name the ways to be paid, and how the list does. */
const WAYS: Record<string, number> = { '0': 0, '2': 2, '3': 1 }

/**
 * The cents carry a sign, negative for a payout. The wallet and hongbao must move by the same
 * amount, because withdraw checks hongbao but the money itself lies in the wallet.
 */
function moveRedEnvelope(world: World, person: Person, cents: number, title: string) {
  moveMoney(world, person, cents, 0, title)
  person.user.hongbao = toText(toCents(person.user.hongbao) + cents)
}

/** The money goes into the wallet, from where it can be withdrawn, as no other can. */
export function receiveRedEnvelope(world: World, person: Person, cents: number) {
  moveRedEnvelope(world, person, cents, '领取红包')
  world.promotion.envelopes.push({ uid: person.user.uid, time: world.now(), cents })
}

export function withdraw(world: World, person: Person, request: PayoutRequest) {
  const { user } = person
  // Whatever is left of the request after these three fields is kept as the account, to be offered
  // again by lastAccount.
  const { extract_price, extract_type, type, ...account } = request
  // A way that WAYS doesn't list gives undefined, which the first check turns down; way 0 is
  // valid, so the check can't test for truth.
  const way = WAYS[String(extract_type)]
  const cents = toCents(extract_price)
  const isRedEnvelope = Number(type) === 1
  demand(way !== undefined, '请选择提现方式')
  demand(cents > 0, '请输入提现金额')
  // What red envelopes hold is paid out at once.
  demand(isRedEnvelope || cents >= toCents(leastOf(person)), `最低提现金额${leastOf(person)}元`)
  demand(cents <= toCents(isRedEnvelope ? user.hongbao : user.brokerage_price), '可提现金额不足')
  if (way === 0) {
    demand(account.real_name && account.bank_code && account.bank_address, '请填写银行卡信息')
    demand(account.bank_name, '请选择收款银行')
  } else demand(account.extract_pic, '请上传收款码')
  if (isRedEnvelope) moveRedEnvelope(world, person, -cents, '红包提现')
  // The status must follow the spread, as withdrawal would otherwise mark the new request as paid.
  world.promotion.withdrawals.unshift({
    ...withdrawal(user.uid, world.now(), toText(cents), way, account),
    isRedEnvelope,
    status: 0,
  })
  settleCommissions(world)
}

/** Pays a withdrawal, or refuses it when there is a reason; the user then has the money back. */
export function reviewWithdrawal(world: World, number: string, refusal = '') {
  // Asking for status 0 as well lets a withdrawal be decided once; a second call finds nothing and
  // can't pay red-envelope money back twice.
  const asked = world.promotion.withdrawals.find(({ extract_sn, status }) => extract_sn === number && status === 0)
  demand(asked, `no withdrawal ${number} under review`)
  Object.assign(asked, { status: refusal ? -1 : 1, fail_msg: refusal })
  if (refusal && asked.isRedEnvelope) {
    moveRedEnvelope(world, world.people.get(asked.uid)!, toCents(asked.extract_price), '红包提现退回')
  }
}

export const withdrawalsOf = (world: World, { user }: Person): Withdrawal[] =>
  world.promotion.withdrawals
    .filter(({ uid }) => uid === user.uid)
    .map(({ uid: _uid, isRedEnvelope: _isRedEnvelope, account: _account, ...shown }) => shown)

/** What the user has entered last for each way; a code to pay to belongs to the last one only. */
export function lastAccount({ promotion }: World, { user }: Person): PayoutAccount {
  const [last, ...earlier] = promotion.withdrawals.filter(({ uid }) => uid === user.uid)
  if (!last) return {}
  // Reversed to run from the oldest to the newest, so that newer entries overwrite older ones. A
  // bank account entered after an Alipay code leaves both known.
  const known = Object.assign({}, ...earlier.map(({ account }) => account).reverse()) as PayoutAccount
  return { ...known, extract_pic: '', ...last.account, extract_type: last.extract_type }
}
