/** What a post's text may take up before it is folded, and what the words behind a folded one need. */
const ROOM = 98
/** More lines are folded, too, however short they are: a post of line breaks would push all others away. */
const MOST_LINES = 6
const TAIL = 7

const sum = (text: string, size: (unit: number) => number) =>
  Array.from({ length: text.length }, (_, at) => size(text.charCodeAt(at))).reduce((all, one) => all + one, 0)
const bytes = (text: string) => sum(text, (unit) => (unit > 128 ? 2 : 1))
const isCapital = (unit: number) => unit >= 65 && unit <= 90
const width = (sign: string) => sum(sign, (unit) => (unit > 255 ? 2 : isCapital(unit) ? 1.5 : 1))

/** The beginning of a text that is too long for a list, behind the topic; empty when it is shown whole. */
export function foldedText(text = '', topic = '', room = ROOM) {
  const head = topic ? bytes(`#${topic}#`) : 0
  if (head + bytes(text) <= room) return text.split('\n').length > MOST_LINES ? text : ''
  let left = room - TAIL - head
  let shown = ''
  for (const sign of text) {
    left -= width(sign)
    if (left < 0) break
    shown += sign
  }
  return shown
}
