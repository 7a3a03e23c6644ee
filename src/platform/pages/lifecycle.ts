import {
  getCurrentInstance,
  inject,
  onBeforeMount,
  onBeforeUnmount,
  onUnmounted,
  ref,
  watch,
  type Component,
  type InjectionKey,
  type Ref,
} from 'vue'
import type { PagePath, ReadQuery } from '@/config/pages'
import { glide } from '../motion'
import type { Query } from './paths'
import { pageStack, rememberSoon, topPage, type OpenPage, type PageEvent } from './stack'

export const pageKey: InjectionKey<OpenPage> = Symbol('page')

/** The page that this component stands in. */
export function usePage(): OpenPage {
  const page = inject(pageKey)
  if (!page) throw new Error('This component needs a page around it')
  return page
}

/** The query of the page, which the page table describes. */
export const useQuery = <Path extends PagePath>() => usePage().query as ReadQuery<Path>

/** Runs once, with the page's query, before anything of the page is drawn. */
export function onLoad(handler: (query: Query) => unknown) {
  const page = usePage()
  onBeforeMount(() => {
    handler(page.query)
  })
}

function listener<Detail = void>(event: PageEvent) {
  return (handler: (detail: Detail) => unknown) => {
    const { handlers } = usePage()
    const set = handlers.get(event) ?? new Set()
    handlers.set(event, set.add(handler))
    onUnmounted(() => set.delete(handler))
  }
}

/** Each time the page comes to the top, and when the app returns to the front. */
export const onShow = listener('show')
/** Each time another page covers this one, and when the app leaves the front. */
export const onHide = listener('hide')
/** Once, when the page has been drawn. */
export const onReady = listener('ready')
/** Once, when the page is closed, whichever way that happens. */
export const onUnload = listener('unload')
/** With the scroll offset in px. */
export const onPageScroll = listener<number>('scroll')
/** A tap on the tab that is showing already. */
export const onTabTap = listener('tabTap')
/** A tap on the tab bar's middle button while the page shows. */
export const onMidButton = listener('midButton')
/** The phone's back key or gesture; return true to keep the page. */
export const onBackPress = listener('backPress')
/** A link is about to close the page; return true to keep it, and call what is given to follow the link after all. */
export const onLeave = listener<() => unknown>('leave')
/** The user asks once more for what could not be had. */
export const onAgain = listener('again')

const DRAWING = /^(setup function|beforeMount hook|render function|component update)$|#runtime-(0|1|15|bm)$/

/** Whether a failure at this stage, as `onErrorCaptured` names it, leaves a hole. Built without names, Vue gives numbers. */
export const isDrawing = (stage: string) => DRAWING.test(stage)

const claimed = new WeakMap<OpenPage, Set<string>>()

/** The way from the page down to the part that is being set up; empty for the page itself. */
function wayTo({ component }: OpenPage) {
  const steps: string[] = []
  for (let part = getCurrentInstance(); part && part.type !== component; part = part.parent) {
    const { key } = part.vnode
    // Numbers may be others after a restart.
    steps.unshift(`${part.type.__name}${typeof key === 'string' ? `(${key})` : ''} `)
  }
  return steps.join('')
}

/**
 * A name of its own on the page, which it gets again after a restart, whatever else is drawn by then. Only equal parts
 * side by side, without keys, are told apart by their order.
 */
export function claimName(name: string) {
  const page = usePage()
  const names = claimed.get(page) ?? new Set()
  claimed.set(page, names)
  let own = wayTo(page) + name
  while (names.has(own)) own += '+'
  names.add(own)
  // What comes in its place is set up before it has gone.
  onBeforeUnmount(() => names.delete(own))
  return own
}

/**
 * A ref whose value comes back with the page when the phone has ended the app. It ends with its component. Passwords,
 * codes and numbers of identity cards are not kept: `safe` leaves them out.
 */
export function kept<Value>(name: string, initial: Value, safe = (value: Value) => value): Ref<Value> {
  const page = usePage()
  const { memory } = page
  const key = claimName(name)
  const value = ref(key in memory ? memory[key] : initial) as Ref<Value>
  watch(
    value,
    (now) => {
      memory[key] = safe(now)
      rememberSoon()
    },
    { deep: true },
  )
  onBeforeUnmount(() => {
    if (pageStack().includes(page)) delete memory[key]
  })
  return value
}

export const isOnTop = (page: OpenPage) => topPage() === page

/** Scrolls the page to an offset in px. */
export function scrollPage(page: OpenPage, top: number, smooth = false) {
  page.scroller?.scrollTo({ top, behavior: smooth ? glide() : 'instant' })
}

/** Keeps the page from scrolling until the returned function is called; several may hold it at once. */
export function lockScroll(page: OpenPage) {
  page.look.locks += 1
  let held = true
  return () => {
    if (held) page.look.locks -= 1
    held = false
  }
}

/**
 * Called while a part of a page is set up, such as a dialog. Gives a function that tells later whether the user still has
 * it before him: what he has closed acts no more.
 */
export function followPart() {
  const page = usePage()
  let stands = true
  onBeforeUnmount(() => (stands = false))
  return () => stands && isOnTop(page)
}

type ComponentWithProps = Component & (new (...args: never[]) => { $props: object })

/** Shows a component over the page on top until it emits `close`, or until the page is closed. */
export function showOver<Shown extends ComponentWithProps>(component: Shown, props: InstanceType<Shown>['$props']) {
  const look = topPage()?.look
  if (!look) return
  const id = Symbol('overlay')
  const onClose = () => {
    look.overlays = look.overlays.filter((overlay) => overlay.id !== id)
  }
  look.overlays = [...look.overlays, { id, component, props: { ...props, onClose } }]
}
