/** Capitals and full-width letters count as the usual ones. */
const plain = (text: string) => text.normalize('NFKC').toLowerCase()

/** Whether a text holds every word that somebody looks for. */
export const holds = (text: string, keyword = '') =>
  plain(keyword)
    .trim()
    .split(/\s+/)
    .every((word) => plain(text).includes(word))
