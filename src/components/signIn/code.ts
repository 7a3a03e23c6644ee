import { computed, ref, watch } from 'vue'
import { getajcaptcha, getcode, getcode2 } from '@/api/signIn'
import { useCountdown } from '@/composables/countdown'
import { useSubmit } from '@/composables/submit'
import { now } from '@/platform/clock'
import { $showToast, whileBusy } from '@/platform/messages'
import { kept } from '@/platform/pages/lifecycle'
import { isMobile } from '@/utils/texts'

const SECOND = 1000

interface CodeKind {
  /** How long the next code has to wait. */
  seconds: number
  /** The button's text while `left` seconds are left, and after that. */
  counting: (left: number) => string
  again: string
  /** The count begins with the tap, until the code can't be sent, and the server's own words tell that it was. */
  atOnce?: boolean
  /** Otherwise this does, and the count begins with it. */
  sent?: string
  /** Or once it has gone. */
  afterMessage?: boolean
}

const inForm: CodeKind = {
  seconds: 59,
  counting: (left) => `剩余 ${left}s`,
  again: '重新获取',
  sent: '短信验证码发送成功',
}

/** What a code is for, as the server names it. */
const KINDS = {
  login: { seconds: 60, counting: (left) => `${left - 1}秒后重发`, again: '获取验证码', atOnce: true },
  change_pwd: {
    seconds: 59,
    counting: (left) => `${left}秒后重发`,
    again: '获取验证码',
    sent: '发送成功！',
    afterMessage: true,
  },
  intention: inForm,
  submit_info: inForm,
} satisfies Record<string, CodeKind>

export type CodeType = keyof typeof KINDS

/** The puzzle that each text message costs comes with its solution. */
async function solvedPuzzle() {
  const { data } = await getajcaptcha({ captchaType: 'blockPuzzle' })
  return `${data.token}---${JSON.stringify(data.point)}`
}

async function requestCode(phone: string, type: CodeType) {
  if (type === 'submit_info') return getcode2({ phone, type })
  const captchaVerification = await solvedPuzzle()
  return getcode({ captchaType: 'blockPuzzle', phone, type, captchaVerification, token: '' })
}

/** Sends codes to a phone by text message, one at a time, and tells when one is on its way. */
export function useCode(type: CodeType, sent?: () => void) {
  const kind: CodeKind = KINDS[type]
  const label = ref('获取验证码')
  const { rest, running, start, stop } = useCountdown(() => {
    label.value = kind.again
  })
  /** Whoever comes back with the code need not ask for another. */
  const until = kept('codeUntil', 0)
  function wait() {
    until.value = now() + kind.seconds * SECOND
    start(until.value)
  }
  // The phone's clock may be put right while it counts.
  watch(rest, (left) => left > kind.seconds * SECOND && wait(), { flush: 'sync' })
  if (until.value > now()) start(until.value)

  async function ask(phone: string) {
    if (kind.atOnce) {
      wait()
      const reply = await requestCode(phone, type)
      if (!reply) return
      void $showToast(reply.message)
      sent?.()
      return
    }
    const reply = await whileBusy('发送中...', () => requestCode(phone, type))
    if (!reply) return
    const told = $showToast(kind.sent ?? '')
    sent?.()
    if (kind.afterMessage) await told
    wait()
  }

  const { busy, submit } = useSubmit(async (phone: string) => {
    try {
      await ask(phone)
    } catch (error) {
      stop()
      throw error
    }
  })

  return {
    isFree: computed(() => !busy.value && !running.value),
    label: computed(() => (running.value ? kind.counting(Math.ceil(rest.value / SECOND)) : label.value)),
    /** Sends one, or tells what is wrong with the number. */
    async send(phone: string, fault: string) {
      if (!isMobile(phone)) void $showToast(fault)
      else if (!running.value) await submit(phone)
    },
  }
}
