import type { ContactPerson } from '@/api/records/fair'
import type { ChosenContacts } from '@/composables/questions'

export function toggle(chosen: ChosenContacts, contact: ContactPerson): ChosenContacts {
  const { [contact.lianxi_id]: was, ...others } = chosen
  return was ? others : { ...others, [contact.lianxi_id]: contact }
}

/**
 * The chosen ones as they are by now; those that aren't among these rows stay as they were. Whoever was entered since the
 * rows `before` is chosen too.
 */
export function renewed(chosen: ChosenContacts, rows: ContactPerson[], before = rows): ChosenContacts {
  const byId = (contacts: ContactPerson[]) =>
    Object.fromEntries(contacts.map((contact) => [contact.lianxi_id, contact])) as ChosenContacts
  const [now, then] = [byId(rows), byId(before)]
  const still = Object.values(chosen).map((contact) => now[contact.lianxi_id] ?? contact)
  return byId([...still, ...rows.filter(({ lianxi_id }) => !(lianxi_id in then))])
}
