import DOMPurify from 'dompurify'

const TAGS = [
  ...['blockquote', 'br', 'caption', 'center', 'col', 'colgroup', 'dd', 'del', 'div', 'dl', 'dt', 'figcaption'],
  ...['figure', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'hr', 'img', 'ins', 'li', 'ol', 'p', 'pre', 'section', 'source'],
  ...['span', 'sub', 'sup', 'table', 'tbody', 'td', 'tfoot', 'th', 'thead', 'tr', 'ul', 'video'],
]
/** Until they are closed, browsers repeat these in each new paragraph. */
const REPEATED = ['a', 'b', 'big', 'code', 'em', 'font', 'i', 'nobr', 's', 'small', 'strike', 'strong', 'tt', 'u']
const ATTRIBUTES = [
  ...['align', 'alt', 'bgcolor', 'border', 'cellpadding', 'cellspacing', 'color', 'colspan', 'controls', 'height'],
  ...['href', 'poster', 'rowspan', 'size', 'src', 'start', 'style', 'title', 'type', 'valign', 'width'],
]
/** Any value that is no address, or one of http or https. */
const WEB_ONLY = /^(?:https?:|[^a-z]|[a-z+.-]+(?:[^a-z+.:-]|$))/i

/** What a text may say about its looks: nothing that takes it out of its place or loads something. */
const STYLES =
  /^(?:color|background-color|border(?!-image).*|display|float|font-.*|letter-spacing|line-height|list-style-type|margin.*|(?:max-|min-)?width|height|padding.*|text-.*|vertical-align|white-space.*|word-.*)$/

function keepLooks(element: HTMLElement) {
  for (const name of [...element.style]) {
    if (!STYLES.test(name) || element.style.getPropertyValue(name).includes('url(')) element.style.removeProperty(name)
  }
}

/** Takes back what only a desk has room for: lines without breaks, and boxes that don't grow with their text. */
function loosen({ style }: HTMLElement) {
  if (style.height) Object.assign(style, { minHeight: style.height, height: '' })
  style.minWidth = ''
  if (style.marginLeft.startsWith('-')) style.marginLeft = ''
  if (style.whiteSpace === 'nowrap') style.whiteSpace = ''
  if (style.whiteSpace === 'pre') style.whiteSpace = 'pre-wrap'
}

/** A table wider than the text scrolls in a box of its own. */
function boxTable(table: Element) {
  const box = document.createElement('div')
  box.className = 'wide'
  table.replaceWith(box)
  box.append(table)
}

/**
 * Browsers take the square of the time for tags that lie in each other, and for the attributes of one. A text with too
 * many ends early.
 */
const MOST_TAGS = 10_000
const LONG_TAG = /<[a-z](?:"[^"]*"|'[^']*'|[^"'>]){2000}/i
function limitTags(text: string) {
  const end = text.search(LONG_TAG)
  const html = end < 0 ? text : text.slice(0, end)
  let count = 0
  for (const { index } of html.matchAll(/<[a-z]/gi)) {
    count += 1
    if (count > MOST_TAGS) return html.slice(0, index)
  }
  return html
}

/**
 * A few hundred tags of the repeated kind make millions of elements of a short text. Under another name they are read
 * like all others.
 */
const repeatedTag = new RegExp(`(</?)(?=(?:${REPEATED.join('|')})\\b)`, 'gi')
const renamed = REPEATED.map((tag) => `x-${tag}`)
const htmlOf = (text: HTMLElement) => text.innerHTML.replace(/(<\/?)x-/g, '$1')

/** Takes out all that could run, load or cover something. */
function clean(html: string) {
  const text = DOMPurify.sanitize(limitTags(html).replace(repeatedTag, '$1x-'), {
    ALLOWED_TAGS: [...TAGS, ...renamed],
    ALLOWED_ATTR: ATTRIBUTES,
    ALLOW_ARIA_ATTR: false,
    ALLOW_DATA_ATTR: false,
    ALLOWED_URI_REGEXP: WEB_ONLY,
    RETURN_DOM: true,
  }) as HTMLElement
  text.querySelectorAll<HTMLElement>('[style]').forEach(keepLooks)
  return text
}

/** Markup that is edited or kept: clean, and otherwise as it was written. */
export const cleanHtml = (html: string) => htmlOf(clean(html))

/** Markup from a server or an editor, clean and fit for a phone's screen. */
export function safeHtml(html: string): string {
  const text = clean(html)
  text.querySelectorAll<HTMLElement>('[style]:not(img, video)').forEach(loosen)
  text.querySelectorAll('table').forEach(boxTable)
  text.querySelectorAll('img').forEach((picture) => (picture.loading = 'lazy'))
  text.querySelectorAll('video').forEach((video) => (video.controls = true))
  return htmlOf(text)
}
