import { reactive } from 'vue'
import { topPage } from './pages/stack'
import { unsettle } from './pages/taps'
import { perRun } from './run'

export interface ToastOptions {
  icon?: 'none' | 'success' | 'error'
  /** A picture in the place of the icon. */
  image?: string
  duration?: number
  mask?: boolean
}

export interface DialogOptions {
  title?: string
  content?: string
  showCancel?: boolean
  cancelText?: string
  cancelColor?: string
  confirmText?: string
  confirmColor?: string
}

interface Asked<Options, Answer> {
  id: number
  options: Options
  answer: (answer: Answer) => void
}

/** What the overlays above all pages show. A toast and the loading indicator share one place. */
export const messages = reactive(
  perRun(() => ({
    notice: undefined as
      | (ToastOptions & { kind: 'toast'; id: number; title: string })
      | { kind: 'loading'; title: string; mask: boolean; page?: number }
      | undefined,
    dialogs: [] as Asked<DialogOptions, boolean>[],
    sheet: undefined as Asked<{ title?: string; items: string[] }, number> | undefined,
    /** Tells why the app asks for a permission, while the phone's own question is open. */
    explanation: undefined as { title: string; text: string } | undefined,
    nextId: 1,
  })),
)

/**
 * Tells the user something in passing. Resolves after the full duration, even if another message took the place. Only
 * what ends the user's work here, such as a page that closes next, gets a mask.
 */
export function $showToast(title: string, options: ToastOptions = {}): Promise<void> {
  const id = messages.nextId++
  const duration = options.duration ?? 1500
  messages.notice = { kind: 'toast', id, title, ...options }
  return new Promise((resolve) => {
    setTimeout(() => {
      if (messages.notice?.kind === 'toast' && messages.notice.id === id) messages.notice = undefined
      resolve()
    }, duration)
  })
}

/** Takes a toast back whose words now stand on the page. */
export function dropToast(title: string) {
  if (messages.notice?.kind === 'toast' && messages.notice.title === title) messages.notice = undefined
}

/**
 * Shows the loading indicator of the page on top, which no other page shows. It is not counted: one hide ends any number
 * of shows.
 */
export function showLoading(title = '加载中...', mask = true) {
  messages.notice = { kind: 'loading', title, mask, page: topPage()?.id }
}

export function hideLoading() {
  if (messages.notice?.kind === 'loading') messages.notice = undefined
}

/** Asks in a dialog; several show one after another. Resolves once, however the dialog ends. */
export function showDialog(options: DialogOptions): Promise<boolean> {
  return new Promise((resolve) => {
    const id = messages.nextId++
    unsettle()
    messages.dialogs.push({
      id,
      options,
      answer(confirmed) {
        if (!messages.dialogs.some((dialog) => dialog.id === id)) return
        unsettle()
        messages.dialogs = messages.dialogs.filter((dialog) => dialog.id !== id)
        resolve(confirmed)
      },
    })
  })
}

/** Offers a choice in a sheet; resolves with its place, or -1 when it was cancelled. */
export function showActionSheet(items: string[], title?: string): Promise<number> {
  messages.sheet?.answer(-1)
  return new Promise((resolve) => {
    unsettle()
    messages.sheet = {
      id: messages.nextId++,
      options: { title, items },
      answer(choice) {
        unsettle()
        messages.sheet = undefined
        resolve(choice)
      },
    }
  })
}

/** Whether something above the pages waits for an answer. */
export const isAsking = () => Boolean(messages.sheet ?? messages.dialogs.length)

/** The back key closes what lies above the pages first. False when there was nothing. */
export function dismissMessage(): boolean {
  const { sheet } = messages
  const [dialog] = messages.dialogs
  if (sheet) sheet.answer(-1)
  else dialog?.answer(false)
  return Boolean(sheet ?? dialog)
}
