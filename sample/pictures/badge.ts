import { escape } from './svg'

/** A golden label with a few words: a membership, a promise, whose price it is. */
export function drawBadge(text: string) {
  const words = [...text].slice(0, 6).join('')
  const width = 20 + [...words].reduce((sum, sign) => sum + (sign < '\u2e80' ? 13 : 22), 0)
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} 36" width="${width}" height="36">` +
    '<linearGradient id="g"><stop stop-color="#3b3127"/><stop offset="1" stop-color="#6b5334"/></linearGradient>' +
    `<rect width="${width}" height="36" rx="8" fill="url(#g)"/>` +
    `<text x="${width / 2}" y="25" font-size="22" font-weight="700" fill="#f8dfae" text-anchor="middle" ` +
    `font-family="'Noto Sans CJK SC','PingFang SC',sans-serif">${escape(words)}</text></svg>`
  )
}
