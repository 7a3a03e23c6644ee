import type { Sku, OptionGroup } from '@/api/records/product'

/** The chosen option of each group, undefined where there is none yet. */
export type Choice = (string | undefined)[]

interface ReadSku {
  sku: Sku
  parts: string[]
  /** Its parts stand in the order of the groups. */
  isOrdered: boolean
}

/** What a product can be chosen by, and which options go together. */
export interface Options {
  groups: string[][]
  skus: ReadSku[]
}

export function readOptions(attr: OptionGroup[], new_sku: Sku[]): Options {
  const groups = attr.map(({ attr_value }) => (attr_value ?? []).map(({ attr }) => attr.trim()))
  const skus = new_sku.map((sku) => {
    const parts = (sku.sku ?? '').split(',').map((part) => part.trim())
    return { sku, parts, isOrdered: parts.every((part, place) => groups[place]?.includes(part)) }
  })
  return { groups, skus: skus.filter(({ parts }) => parts.length === groups.length) }
}

/** Whether a SKU has all chosen options; each of its parts stands for one group only. */
function holds({ parts, isOrdered }: ReadSku, choice: Choice) {
  if (isOrdered) return choice.every((text, group) => text === undefined || text === parts[group])
  const left = [...parts]
  return choice.every((text) => {
    if (text === undefined) return true
    const place = left.indexOf(text)
    if (place >= 0) left.splice(place, 1)
    return place >= 0
  })
}

const choose = (choice: Choice, group: number, text: string) =>
  choice.map((chosen, place) => (place === group ? text : chosen))

/** Whether an option goes with what is chosen in the other groups, and is in stock like that. */
export const isAvailable = ({ skus }: Options, choice: Choice, group: number, text: string) =>
  skus.some((one) => one.sku.stock > 0 && holds(one, choose(choice, group, text)))

/** Chooses for the buyer wherever just one option is left. */
function chooseLast(options: Options, choice: Choice): Choice {
  return options.groups.map((texts, group) => {
    if (choice[group] !== undefined) return choice[group]
    const [last, ...others] = texts.filter((text) => isAvailable(options, choice, group, text))
    return others.length ? undefined : last
  })
}

const nothing = ({ groups }: Options): Choice => groups.map(() => undefined)

export const firstChoice = (options: Options) => chooseLast(options, nothing(options))

/** The choice after a tap on an option. One that was chosen already sets all groups free again. */
export function tapOption(options: Options, choice: Choice, group: number, text: string, untilSettled = false): Choice {
  if (choice[group] === text) return nothing(options)
  if (!isAvailable(options, choice, group, text)) return choice
  let next = chooseLast(options, choose(choice, group, text))
  // What was chosen just now may leave another group with one option.
  while (untilSettled && next.join() !== chooseLast(options, next).join()) next = chooseLast(options, next)
  return next
}

/** The SKU of a full choice; of equal ones the last. */
export const matchSku = ({ groups, skus }: Options, choice: Choice): Sku | undefined =>
  groups.length && !choice.includes(undefined) ? skus.findLast((one) => holds(one, choice))?.sku : undefined
