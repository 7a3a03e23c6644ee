import DOMPurify, { type Config } from 'dompurify'

const TAGS = [
  ...['article', 'aside', 'blockquote', 'br', 'caption', 'center', 'col', 'colgroup', 'dd', 'del', 'div', 'dl', 'dt'],
  ...['figcaption', 'figure', 'footer', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'header', 'hr', 'img', 'ins', 'li', 'main'],
  ...['mark', 'ol', 'p', 'pre', 'section', 'source', 'span', 'sub', 'sup', 'table', 'tbody', 'td', 'tfoot', 'th'],
  ...['thead', 'tr', 'ul', 'video'],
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
  /^(?:color|background-color|border(?!-image).*|display|float|font-(?:family|size|style|weight)|letter-spacing|line-height|list-style-type|margin.*|(?:max-|min-)?width|height|padding.*|text-(?:align|decoration|indent|transform|wrap-mode).*|vertical-align|white-space.*|word-.*)$/

/**
 * What a browser measures twice takes twice the time in each box around it, and ten boxes freeze the app: flexible ones
 * and grids, and spaces in %. Values that are known only later, such as `var()`, could hide those.
 */
const BOXES = /^(?:none|list-item|inline|(?:inline-)?(?:block|table)|table-.+)$/
const SPACES = /^(?:margin|padding|text-indent)/
const KNOWN = /(?:rgba?|calc)\(/g
const isCheap = (name: string, value: string) =>
  value !== '' &&
  !value.replace(KNOWN, '').includes('(') &&
  (name !== 'display' || BOXES.test(value)) &&
  !(SPACES.test(name) && value.includes('%'))

function keepLooks({ style }: HTMLElement) {
  for (const name of [...style]) {
    if (!STYLES.test(name) || !isCheap(name, style.getPropertyValue(name))) style.removeProperty(name)
  }
}

/** Wide tables take a browser seconds, and tags that lie too deep in each other end it. */
const MOST_COLUMNS = 20
const MOST_ROWS = 100
const MOST_CELLS = 100
/** Of all cells of a text together, counted by the columns and rows that each spans. */
const LARGEST = 20_000
const DEEPEST = 100
function limitBoxes(text: HTMLElement) {
  text.querySelectorAll('* > '.repeat(DEEPEST) + ':not(img, br, video)').forEach((element) => {
    element.replaceWith(...element.childNodes)
  })
  text.querySelectorAll(`tr > :nth-child(n + ${MOST_CELLS + 1})`).forEach((cell) => cell.remove())
  let room = LARGEST
  text.querySelectorAll<HTMLTableCellElement>('td, th').forEach((cell) => {
    if (cell.colSpan > MOST_COLUMNS) cell.colSpan = MOST_COLUMNS
    // 0 stands for all rows that follow.
    if (cell.rowSpan > MOST_ROWS || !cell.rowSpan) cell.rowSpan = MOST_ROWS
    room -= cell.colSpan * cell.rowSpan
    if (room < 0) for (const name of ['colspan', 'rowspan']) cell.removeAttribute(name)
  })
}

/**
 * Lines that change between scripts or directions take a browser the square of their length. More than a hundred screens
 * of text, which nobody scrolls through, are left out.
 */
const MOST_SIGNS = 50_000
function limitSigns(text: HTMLElement) {
  let room = MOST_SIGNS
  const nodes = document.createNodeIterator(text, NodeFilter.SHOW_TEXT)
  for (let node = nodes.nextNode() as Text | null; node; node = nodes.nextNode() as Text | null) {
    if (node.length > room) node.data = node.data.slice(0, room)
    room -= node.length
  }
}

/** A drawing in an address can hold as much work as it likes; other pictures only as much as they are large. */
const DRAWING = /^data:(?!image\/(?:png|jpe?g|gif|webp|bmp|avif)[;,])/i
const dropDrawing = (picture: HTMLImageElement) => DRAWING.test(picture.src) && picture.removeAttribute('src')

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
const anyRepeated = `(?=(?:${REPEATED.join('|')})\\b)`
const repeatedTag = new RegExp(`(</?)${anyRepeated}`, 'gi')
const renamedTag = new RegExp(`(</?)x-${anyRepeated}`, 'g')
const renamed = REPEATED.map((tag) => `x-${tag}`)
const htmlOf = (text: HTMLElement) => text.innerHTML.replace(renamedTag, '$1')

/** Without the first tag, a `<frameset>` would take the place of the whole text. */
const purify = (html: string, rules: Config) =>
  DOMPurify.sanitize(`<body>${limitTags(html).replace(repeatedTag, '$1x-')}`, {
    ...rules,
    RETURN_DOM: true,
  }) as HTMLElement

/** Takes out all that could run, load or cover something. */
function clean(html: string, more?: Config) {
  const text = purify(html, {
    ALLOWED_TAGS: [...TAGS, ...renamed],
    ALLOWED_ATTR: ATTRIBUTES,
    ALLOW_ARIA_ATTR: false,
    ALLOW_DATA_ATTR: false,
    ALLOWED_URI_REGEXP: WEB_ONLY,
    ...more,
  })
  text.querySelectorAll<HTMLElement>('[style]').forEach(keepLooks)
  text.querySelectorAll('img').forEach(dropDrawing)
  limitBoxes(text)
  return text
}

/** Markup that is edited: clean, and otherwise as it was written. `more` tells what else may stay. */
export const cleanHtml = (html: string, more?: Config) => htmlOf(clean(html, more))

/** Markup that goes back to where it came from: all but scripts. It isn't fit to be shown. */
export const scriptlessHtml = (html: string) =>
  htmlOf(
    purify(html, {
      ADD_TAGS: (tag) => tag !== 'script' && tag !== '#comment',
      ADD_ATTR: (name) => !/^(on|srcdoc$)/.test(name),
      ALLOW_UNKNOWN_PROTOCOLS: true,
      SANITIZE_DOM: false,
    }),
  )

/** Markup from a server or an editor, clean and fit for a phone's screen. */
export function safeHtml(html: string): string {
  const text = clean(html)
  limitSigns(text)
  text.querySelectorAll<HTMLElement>('[style]:not(img, video)').forEach(loosen)
  text.querySelectorAll('table').forEach(boxTable)
  text.querySelectorAll('img').forEach((picture) => (picture.loading = 'lazy'))
  text.querySelectorAll('video').forEach((video) => (video.controls = true))
  return htmlOf(text)
}
