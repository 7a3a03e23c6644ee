import { computed, ref } from 'vue'
import { cartDelete as deleteLines, cartlst, productOrderNumber } from '@/api/cart'
import type { CartLine, CartStore } from '@/api/records/cart'
import { useSubmit } from '@/composables/submit'
import { useTimer } from '@/composables/timer'
import { dropToast, $showToast, whileBusy } from '@/platform/messages'
import { isOnTop, onUnload, usePage } from '@/platform/pages/lifecycle'
import { open } from '@/platform/pages/stack'
import { confirmDelete } from '@/services/dialogs'
import { isRefusal, isSignedOut } from '@/services/request'
import { $getStorage } from '@/services/storage'
import { useStore } from '@/store/app'
import { askPrices, useCartPrices } from './prices'
import { describeFault } from './quantity'

export interface Line extends CartLine {
  check: boolean
  /** Why it can't be ordered as it is. */
  fault?: string
  /** The quantity that the server holds. */
  stored: number
}
export interface Store extends Omit<CartStore, 'list'> {
  list: Line[]
}

export type Cart = ReturnType<typeof useCart>
/** What a row of the cart can change. */
export type LineChanges = Pick<Cart, 'checkLines' | 'changeNumber' | 'deleteLine' | 'settle'>

/** Taps that follow each other faster, in ms, are answered together. */
const PAUSE = 300

const DELETING = { title: '删除商品', content: '是否确定删除商品？' }
const CLEARING = { title: '清空商品', content: '是否确定清空失效商品？', busy: '清空中...' }

const idsOf = (lines: CartLine[]) => lines.map(({ cart_id }) => cart_id)

export function useCart() {
  const page = usePage()
  const list = ref<Store[]>([])
  const fail = ref<CartLine[]>([])
  /** How the last load went; empty before it. */
  const status = ref<'' | 'guest' | 'failed' | 'ready'>('')
  const isManaging = ref(false)

  const lines = computed(() => list.value.flatMap(({ list }) => list))
  const selected = computed(() => lines.value.filter(({ check }) => check))
  const all = computed({
    get: () => lines.value.length > 0 && selected.value.length === lines.value.length,
    set: (check) => checkLines(lines.value, check),
  })

  function checkLines(some: Line[], check: boolean) {
    for (const line of some) line.check = check
    if (isManaging.value) return
    for (const line of some) line.fault = undefined
    settleSoon()
  }

  /** Loads and changes of quantities take turns, so that none undoes another. */
  let turn: Promise<unknown> = Promise.resolve()
  function inTurn<Result>(step: () => Promise<Result>) {
    const result = turn.then(step)
    turn = result.catch(() => {})
    return result
  }

  /** False when the server refused one; the line then shows again what the server holds. */
  async function storeNumber(line: Line) {
    const { cart_id, cart_num } = line
    const isStored = await Promise.resolve(productOrderNumber({ cart_num }, cart_id)).then(Boolean, () => false)
    if (isStored) line.stored = cart_num
    else if (line.cart_num === cart_num) line.cart_num = line.stored
    return isStored
  }
  const storeNumbers = () =>
    inTurn(async () => {
      const changed = lines.value.filter(({ cart_num, stored }) => cart_num !== stored)
      return (await Promise.all(changed.map(storeNumber))).every(Boolean)
    })

  const { fetchPrices, isRepriced, forget, ...prices } = useCartPrices(selected)
  const pause = useTimer()
  async function settle() {
    pause.stop()
    await storeNumbers()
    try {
      await fetchPrices()
    } catch (error) {
      if (!isRefusal(error)) throw error
      dropToast(error.message)
      await findFaults()
    }
    if (!isRepriced()) return
    await inTurn(readLines)
    await fetchPrices()
  }
  /** One line that can't be ordered keeps no other from it: it says why, and loses its tick. */
  async function findFaults() {
    const { length } = selected.value
    await inTurn(readLines)
    await Promise.all(selected.value.map(findFault))
    if (selected.value.length < length) void $showToast('部分商品有变化，已取消选择')
    await fetchPrices()
  }
  async function findFault(line: Line) {
    try {
      await askPrices([line])
    } catch (error) {
      if (!isRefusal(error)) throw error
      dropToast(error.message)
      Object.assign(line, { check: false, fault: describeFault(line, error.message) })
    }
  }
  const settleSoon = () => pause.start(() => void settle(), PAUSE)
  // Whoever leaves right after a tap finds the quantity there the next time.
  onUnload(() => void storeNumbers())

  async function readLines() {
    const { data } = await cartlst()
    const known = new Map(lines.value.map((line) => [line.cart_id, line]))
    const stores = (data?.list ?? []).map((store) => ({
      ...store,
      list: store.list.map((line) => renew(line, known)),
    }))
    list.value = stores.filter(({ list }) => list.length)
    fail.value = data?.fail ?? []
    status.value = 'ready'
  }
  async function fetchLines() {
    // Over lines that show already, the indicator would only take the place of a message.
    const isNew = status.value !== 'ready'
    try {
      await whileBusy(isNew && '加载中...', readLines, { mask: false })
      settleSoon()
    } catch (error) {
      clear(isSignedOut(error) ? 'guest' : 'failed')
    }
  }
  function clear(why: 'guest' | 'failed') {
    list.value = []
    fail.value = []
    status.value = why
  }

  /** What was tapped while the list was on its way still holds. */
  function renew(line: CartLine, known: Map<number, Line>): Line {
    const stored = line.cart_num
    const before = known.get(line.cart_id)
    if (!before) return { ...line, stored, check: true }
    const cart_num = before.cart_num === before.stored ? stored : before.cart_num
    // With another stock it may be had again.
    const isCleared = before.fault !== undefined && before.ActiveSku.stock !== line.ActiveSku.stock
    const { check, fault } = isCleared ? { check: true } : before
    return { ...line, stored, cart_num, check, fault }
  }

  /** Every load begins with all selected that can be ordered. */
  async function init() {
    void useStore().cartnumber()
    forget()
    if (!$getStorage('token')) return clear('guest')
    for (const line of lines.value) line.check = !line.fault
    await inTurn(fetchLines)
  }

  const { submit: cartDelete } = useSubmit(async (doomed: CartLine[], question: typeof DELETING = DELETING) => {
    if (!doomed.length) return void $showToast('请选择商品')
    await confirmDelete(question, () => deleteLines({ cart_id: idsOf(doomed) }), init)
  })

  const { busy, submit: order } = useSubmit(async () => {
    const isStored = await storeNumbers()
    const cart_id = idsOf(selected.value).join()
    if (!cart_id) void $showToast('请选择产品')
    else if (isStored && isOnTop(page)) await open('/pagePro/write/index', { cart_id })
  })

  return {
    list,
    fail,
    status,
    isEmpty: computed(() => status.value !== '' && !list.value.length && !fail.value.length),
    isManaging,
    all,
    busy,
    selectedCount: computed(() => selected.value.length),
    ...prices,

    init,
    checkLines,
    toggleManaging() {
      isManaging.value = !isManaging.value
      if (!isManaging.value) void settle()
    },
    changeNumber(line: Line, count: number, atOnce = false) {
      line.cart_num = count
      if (line.fault) Object.assign(line, { check: true, fault: undefined })
      if (atOnce) void settle()
      else settleSoon()
    },
    settle,
    deleteLine: (line: CartLine) => cartDelete([line]),
    deleteSelected: () => cartDelete(selected.value),
    clearFailed: () => cartDelete(fail.value, CLEARING),
    order,
  }
}
