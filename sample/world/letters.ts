/** The letters with which Chinese words begin, and the first word of each. */
const LETTERS = [...'ABCDEFGHJKLMNOPQRSTWXYZ']
const FIRST_WORDS = [...'阿八嚓哒妸发旮哈讥咔垃妈拿噢趴七然仨他哇夕丫匝']
const { compare } = new Intl.Collator('zh-Hans-CN')

/** Towns whose first word is read in another way than usual. */
const TOWNS: Record<string, string> = { 厦门: 'X', 重庆: 'C' }

/** The letter under which a name is found, "#" for numbers and signs. */
export function letterOf(name: string) {
  const town = TOWNS[name.slice(0, 2)]
  if (town) return town
  const [first = ''] = name
  if (/[a-z]/i.test(first)) return first.toUpperCase()
  if (first < '\u4e00') return '#'
  return LETTERS[FIRST_WORDS.findLastIndex((word) => compare(word, first) <= 0)] ?? '#'
}

/** Rows by the letter of their names, the letters in their order and "#" last. */
export function byLetter<Row extends { first_zimu: string }>(rows: Row[]): Record<string, Row[]> {
  const letters = [...new Set(rows.map(({ first_zimu }) => first_zimu))].sort((a, b) =>
    a === '#' ? 1 : b === '#' ? -1 : a.localeCompare(b),
  )
  return Object.fromEntries(letters.map((letter) => [letter, rows.filter(({ first_zimu }) => first_zimu === letter)]))
}
