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
    toast: undefined as (ToastOptions & { id: number; title: string }) | undefined,
    /** What the pages wait for, the latest last. */
    works: [] as { id: number; title: string; mask: boolean; page?: OpenPage }[],
    dialogs: [] as Question<DialogOptions, boolean>[],
    sheets: [] as Question<{ title?: string; items: string[] }, number>[],
    /** Tells why the app asks for a permission, while the phone's own question is open. */
    explanation: undefined as { title: string; text: string } | undefined,
  })),
)

/** Counts on in the next run: what this one leaves behind must not end a message there. */
let lastId = 0

/**
 * Tells the user something in passing. Resolves after the full duration, even if another message took the place. Only
 * what ends the user's work here, such as a page that closes next, gets a mask.
 */
export function $showToast(title: string, options: ToastOptions = {}): Promise<void> {
  const id = ++lastId
  const duration = options.duration ?? 1500
  messages.toast = { id, title, ...options }
  return new Promise((resolve) => {
    setTimeout(() => {
      if (messages.toast?.id === id) messages.toast = undefined
      resolve()
    }, duration)
  })
}

/** Takes a toast back whose words now stand on the page. */
export function dropToast(title: string) {
  if (messages.toast?.title === title) messages.toast = undefined
}

/**
 * Shows the loading indicator on the page on top for as long as the work takes, and gives its result. The indicator is
 * this work's own: another work, a page or a toast neither ends it nor is ended by it. Without a title there is none. What
 * is `ofApp` shows it on every page.
 */
export async function whileBusy<Result>(
  title: string | false | undefined,
  work: () => Result,
  { mask = true, ofApp = false } = {},
): Promise<Awaited<Result>> {
  if (title === false || title === undefined) return await work()
  const id = ++lastId
  messages.works.push({ id, title, mask, page: ofApp ? undefined : topPage() })
  messages.toast = undefined
  try {
    return await work()
  } finally {
    messages.works = messages.works.filter((other) => other.id !== id)
  }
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
    const id = ++lastId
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

/**
 * A toast takes the place of the loading indicator, which shows again if the work takes longer. A question isn't covered
 * by it.
 */
export function shownNotice() {
  const { toast, works } = messages
  if (toast) return { ...toast, isBusy: false as const }
  const work = isAsking() ? undefined : works.findLast(isHere)
  return work && { ...work, isBusy: true as const }
}

/** The back key closes what lies above the pages first. False when there was nothing. */
export function dismissMessage(): boolean {
  const question = shownSheet() ?? shownDialog()
  question?.answer()
  return Boolean(question)
}
