import { reactive, toRef, watch } from 'vue'
import type { SignedIn, User } from '@/api/records/user'
import type { PagePath } from '@/config/pages'
import { kept, usePage } from '@/platform/pages/lifecycle'
import type { QueryInput } from '@/platform/pages/paths'
import { back, type open, pageStack, redirect } from '@/platform/pages/stack'
import { perRun } from '@/platform/run'
import { startSession } from '@/store/session'
import { isMobile } from '@/utils/texts'
import { useLeaving } from './leaving'

export interface SignInWay {
  /** An account of WeChat or QQ that was new here has just got its phone number. */
  flow?: 'direct' | 'wechatBinding' | 'qqBinding'
  /** "login" when the mine tab asked for the sign-in. */
  loaginPage?: string
  /** Of a binding only: "1" when the sign-in page led to it. */
  type?: string
}

/** Sets up the session of whoever a sign-in page has signed in. */
export function signIn(token: string, user: User) {
  typed.phone = ''
  startSession(token, user)
}

/** The page to which a sign-in leads; without one, the user returns to the page that asked for it. */
export function pageAfterSignIn(
  { cate_ids, is_msvip }: Pick<User, 'cate_ids' | 'is_msvip'>,
  { flow = 'direct', loaginPage = '', type = '' }: SignInWay,
): [path: PagePath, query?: QueryInput] | undefined {
  if (cate_ids === '' && (flow === 'direct' || type === '1')) {
    return ['/pageMine/setting/interest/index', flow === 'qqBinding' ? { type: 1 } : { type: 1, loaginPage }]
  }
  if (loaginPage === 'login' && is_msvip > 0 && flow !== 'qqBinding') return ['/pageMine/mine/index']
}

/**
 * What a sign-in page does with a successful sign-in. Who has left the page meanwhile stays a guest. The next page, which
 * may cover a message, waits until `told` has gone.
 */
export function useAfterSignIn() {
  const page = usePage()
  const { leave } = useLeaving()

  return async ({ token, user }: SignedIn, way: SignInWay, told?: Promise<void>) => {
    if (!pageStack().includes(page)) return
    signIn(token, user)
    if (told) await told
    leave(async () => {
      const next = pageAfterSignIn(user, way)
      if (!next || !(await redirect(...next))) back()
    })
  }
}

/** An account of WeChat or QQ that has no phone number here yet. */
export interface ForeignAccount {
  id: string
  /** The profile of a WeChat account. */
  info?: string
}

/** What was typed in one form of the sign-in stands in the others too, until somebody has signed in. */
const typed = reactive(perRun(() => ({ phone: '' })))

/** That phone number; it comes back with the page, for whoever was away to read the code. */
export function useTypedPhone() {
  const phone = toRef(typed, 'phone')
  const left = kept('phone', '')
  phone.value ||= left.value
  watch(phone, (text) => {
    left.value = text
  })
  return phone
}

const handed = perRun(() => ({ account: undefined as ForeignAccount | undefined }))

/** Leads to the page that gives the account a phone number. It goes by no address, which anybody could make. */
export function bindPhone(account: ForeignAccount, go: typeof open, query?: { type?: number; loaginPage?: string }) {
  handed.account = account
  return go('/pages/bings/index', query)
}

export function takeAccount() {
  const { account } = handed
  handed.account = undefined
  return account
}

/** What the user has to correct before a code can be sent or checked; the empty text when nothing is wrong. */
export function signInFault(phone: string, code = '0') {
  if (!isMobile(phone)) return '请输入正确的手机号码'
  return /^\d+$/.test(code) ? '' : '请输入正确的验证码'
}
