import { reactive } from 'vue'
import { topPage, type OpenPage } from './pages/stack'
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
  /** The app itself asks, whichever page shows. */
  ofApp?: boolean
}

/** It belongs to a page: it shows while that one is on top, and goes with it. */
interface Question<Options, Answer> {
  id: number
  /** None where the app itself asks. */
  page?: OpenPage
  options: Options
  /** Without an answer the question is dismissed. */
  answer: (answer?: Answer) => void
}

/** What the overlays above all pages show. A toast and the loading indicator share one place. */
export const messages = reactive(
  perRun(() => ({
    notice: undefined as
      | (ToastOptions & { kind: 'toast'; id: number; title: string })
      | { kind: 'loading'; title: string; mask: boolean; page?: number }
      | undefined,
    dialogs: [] as Question<DialogOptions, boolean>[],
    sheets: [] as Question<{ title?: string; items: string[] }, number>[],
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

/** An answer to a page that the user has left does not end what he waits for here. */
export function hideLoading(isHere = true) {
  const { notice } = messages
  if (notice?.kind === 'loading' && (isHere || notice.page !== topPage()?.id)) messages.notice = undefined
}

const isHere = ({ page }: { page?: OpenPage }) => !page || page === topPage()
export const shownDialog = () => messages.dialogs.find(isHere)
export const shownSheet = () => messages.sheets.find(isHere)

function ask<Options, Answer>(
  questions: Question<Options, Answer>[],
  page: OpenPage | undefined,
  options: Options,
  dismissed: Answer,
): Promise<Answer> {
  return new Promise((resolve) => {
    const id = messages.nextId++
    questions.push({
      id,
      page,
      options,
      answer(answer = dismissed) {
        const place = questions.findIndex((question) => question.id === id)
        if (place >= 0) questions.splice(place, 1)
        resolve(answer)
      },
    })
  })
}

/** Asks in a dialog; several show one after another. Resolves once, however the dialog ends. */
export const showDialog = (options: DialogOptions) =>
  ask(messages.dialogs, options.ofApp ? undefined : topPage(), options, false)

/** Offers a choice in a sheet; resolves with its place, or -1 when it was cancelled. */
export function showActionSheet(items: string[], title?: string): Promise<number> {
  shownSheet()?.answer()
  return ask(messages.sheets, topPage(), { title, items }, -1)
}

/** Dismisses what pages have asked that are no longer open. */
export function dropQuestions(isOpen: (page: OpenPage) => boolean) {
  for (const { page, answer } of [...messages.dialogs, ...messages.sheets]) if (page && !isOpen(page)) answer()
}

/** Whether something above the pages waits for an answer. */
export const isAsking = () => Boolean(shownSheet() ?? shownDialog())

/** The back key closes what lies above the pages first. False when there was nothing. */
export function dismissMessage(): boolean {
  const question = shownSheet() ?? shownDialog()
  question?.answer()
  return Boolean(question)
}
