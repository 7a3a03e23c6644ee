import type { ContactPerson } from '@/api/records/fair'
import { createBus } from '@/platform/bus'

/** Tells open pages that the user's contact persons have changed. */
export const pageEventBus = createBus<'contactsInfoChange'>()

/** Those who are to come, by their `lianxi_id`. */
export type ChosenContacts = Record<string, ContactPerson>

export function toggle(chosen: ChosenContacts, contact: ContactPerson): ChosenContacts {
  const { [contact.lianxi_id]: was, ...others } = chosen
  return was ? others : { ...others, [contact.lianxi_id]: contact }
}

/** The chosen ones as they are by now. Those that aren't among these rows stay as they were. */
export const renewed = (chosen: ChosenContacts, rows: ContactPerson[]): ChosenContacts => {
  const known = Object.fromEntries(rows.map((row) => [row.lianxi_id, row]))
  return Object.fromEntries(Object.entries(chosen).map(([id, contact]) => [id, known[id] ?? contact]))
}
