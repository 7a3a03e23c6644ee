import DOMPurify from 'dompurify'

const TAGS = [
  ...['a', 'b', 'blockquote', 'br', 'caption', 'center', 'code', 'col', 'colgroup', 'dd', 'del', 'div', 'dl', 'dt'],
  ...['em', 'figcaption', 'figure', 'font', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'hr', 'i', 'img', 'ins', 'li', 'ol'],
  ...['p', 'pre', 's', 'section', 'small', 'source', 'span', 'strike', 'strong', 'sub', 'sup', 'table', 'tbody', 'td'],
  ...['tfoot', 'th', 'thead', 'tr', 'u', 'ul', 'video'],
]
const ATTRIBUTES = [
  ...['align', 'alt', 'bgcolor', 'border', 'cellpadding', 'cellspacing', 'color', 'colspan', 'controls', 'height'],
  ...['href', 'poster', 'rowspan', 'size', 'src', 'start', 'style', 'title', 'type', 'valign', 'width'],
]
/** Any value that is no address, or one of http or https. */
const WEB_ONLY = /^(?:https?:|[^a-z]|[a-z+.-]+(?:[^a-z+.:-]|$))/i

/** What a text may say about its looks: nothing that takes it out of its place or loads something. */
const STYLES =
  /^(?:color|background-color|border(?!-image).*|display|float|font-.*|letter-spacing|line-height|list-style-type|margin.*|(?:max-|min-)?width|height|padding.*|text-.*|vertical-align|white-space|word-.*)$/

function keepLooks(element: HTMLElement) {
  for (const name of [...element.style]) {
    if (!STYLES.test(name) || element.style.getPropertyValue(name).includes('url(')) element.style.removeProperty(name)
  }
}

/** A table wider than the text scrolls in a box of its own. */
function boxTable(table: Element) {
  const box = document.createElement('div')
  box.className = 'wide'
  table.replaceWith(box)
  box.append(table)
}

/** Takes out all that could run, load or cover something. */
function clean(html: string) {
  const text = DOMPurify.sanitize(html, {
    ALLOWED_TAGS: TAGS,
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
export const cleanHtml = (html: string) => clean(html).innerHTML

/** Markup from a server or an editor, clean and fit for a phone's screen. */
export function safeHtml(html: string): string {
  const text = clean(html)
  text.querySelectorAll('table').forEach(boxTable)
  text.querySelectorAll('img').forEach((picture) => (picture.loading = 'lazy'))
  text.querySelectorAll('video').forEach((video) => (video.controls = true))
  return text.innerHTML
}
