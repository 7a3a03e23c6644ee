import { toRaw } from 'vue'

const keys = new WeakMap<object, number>()
let next = 0

/** A key for `v-for`: a record keeps its element, and so its state, when others come or go before it. */
export function keyOf(record: object) {
  const raw = toRaw(record)
  if (!keys.has(raw)) keys.set(raw, next++)
  return keys.get(raw)!
}

/** The same for texts, of which some may be equal. */
export function keysOf(texts: readonly string[]) {
  return texts.map((text, place) => `${text} ${texts.slice(0, place).filter((other) => other === text).length}`)
}
