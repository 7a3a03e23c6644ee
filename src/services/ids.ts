/** Codes, which only look like ids. */
const CODES = ['svg_id', 'delivery_id', 'temp_id', 'open_id']
const isId = (field: string) => /^(id|uid)$|_id$/.test(field) && !CODES.includes(field)

/** "012" and what a number can't hold stay as they are. */
const asNumber = (id: unknown) => (typeof id === 'string' && String(Number(id)) === id ? Number(id) : id)

/**
 * Makes every id of a fresh answer a number where it can be one: servers write 12 in the one and "12" in the next, and
 * the app compares them.
 */
export function withIds<Answer>(answer: Answer): Answer {
  if (typeof answer !== 'object' || answer === null) return answer
  const record = answer as Record<string, unknown>
  for (const field in record) {
    const value = record[field]
    if (typeof value === 'string') record[field] = isId(field) ? asNumber(value) : value
    else if (Array.isArray(value) && isId(field)) record[field] = value.map(asNumber)
    else withIds(value)
  }
  return answer
}
