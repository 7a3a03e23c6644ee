import { DOMParser, DOMSerializer, Fragment, type Mark, type Node as Part, type Schema } from '@tiptap/pm/model'
import { cleanHtml, scriptlessHtml } from '@/utils/safeHtml'

/** Tells of a node or a mark of the editor from which element of the text it is. */
export const PLACE = 'data-place'
const placeOf = ({ attrs }: Part | Mark): number => attrs[PLACE] ?? Infinity

/** What no phone shows. */
const EMBEDDED =
  'iframe, embed, object, oembed, audio, svg, math, canvas, form, input, select, textarea, button, img:not([src])'
/** These hold words or other blocks. */
const BOXES = 'div, section, center, article, header, footer, main, aside, nav, address, details, fieldset'
/** These hold no words of their own. */
const WORDLESS = 'ul, ol, dl, table, figure, hr'
/** As one selector: what holds any of many takes a browser the square of the time. */
const BLOCKS = `:is(p, h1, h2, h3, h4, h5, h6, pre, blockquote, ${BOXES}, ${WORDLESS})`
export const HOLDS_BLOCKS = `[${PLACE}]:has(:is(loose-line, ${BLOCKS})):not(${WORDLESS}, li, blockquote, video)`
export const HOLDS_WORDS = `loose-line, :is(${BOXES})[${PLACE}]`

export function opened(html: string) {
  const template = document.createElement('template')
  template.innerHTML = html
  return template
}

/** Words beside blocks get a line of their own. */
function wrapWords(box: Node) {
  let line: Element | undefined
  for (const child of [...box.childNodes]) {
    const isElement = child instanceof Element
    if (isElement && child.matches(`:is(${BLOCKS}, :has(${BLOCKS})):not(${EMBEDDED}, video)`)) line = undefined
    else if (line) line.append(child)
    else if (isElement || child.textContent?.trim()) {
      line = document.createElement('loose-line')
      child.replaceWith(line)
      line.append(child)
    }
  }
}

/** Words between the items of a list are an item of their own. */
const isBreak = (part: Node | null): part is Text => part instanceof Text && !part.data.trim()

/** Marks lie in each other as their elements did. */
function ordered(part: Part): Part {
  if (part.isInline) return part.mark([...part.marks].sort((one, other) => placeOf(one) - placeOf(other)))
  return part.copy(Fragment.fromArray(part.content.content.map(ordered)))
}

/**
 * A text for the editor, which gets only what is clean. What nobody touches in it is written as it came, also what the
 * editor doesn't know.
 */
export function sourceOf(html: string, schema: Schema) {
  const text = opened(scriptlessHtml(html))
  wrapWords(text.content)
  text.content
    .querySelectorAll(`:is(li, blockquote, :has(${BLOCKS}):not(${WORDLESS})):not(loose-line, table *)`)
    .forEach(wrapWords)
  const elements = [...text.content.querySelectorAll('*')]

  const copy = text.cloneNode(true) as HTMLTemplateElement
  copy.content.querySelectorAll('*').forEach((element, place) => element.setAttribute(PLACE, String(place)))
  copy.content.querySelectorAll(EMBEDDED).forEach((element) => {
    element.outerHTML = `<embedded-part ${PLACE}="${element.getAttribute(PLACE)}"></embedded-part>`
  })
  const shown = cleanHtml(copy.innerHTML, {
    ADD_TAGS: ['loose-line', 'embedded-part', ...BOXES.split(', ')],
    ADD_ATTR: [PLACE],
  })
  // How words look stays with their elements, and makes no marks besides.
  const rules = DOMParser.fromSchema(schema).rules.filter((rule) => rule.tag)
  const doc = new DOMParser(schema, rules).parse(opened(shown).content)
  const begun = ordered(doc)
  const parts: Part[] = []
  begun.descendants((part) => void (parts[placeOf(part)] = part))

  const blocks: [drawn: Element, element: Element][] = []
  const nodes = DOMSerializer.nodesFromSchema(schema)
  for (const [name, draw] of Object.entries(nodes)) {
    nodes[name] = (part) => {
      const element = elements[placeOf(part)]
      const before = parts[placeOf(part)]
      // A line may have become a heading.
      if (!element || !before?.hasMarkup(part.type, part.attrs, before.marks)) return draw(part)
      const isUntouched = part.isLeaf || before.eq(part)
      const dom = element.cloneNode(isUntouched) as HTMLElement
      if (part.isBlock) blocks.push([dom, element])
      return isUntouched ? dom : { dom, contentDOM: dom }
    }
  }
  const marks = DOMSerializer.marksFromSchema(schema)
  for (const [name, draw] of Object.entries(marks)) {
    marks[name] = (mark, isInline) => (elements[placeOf(mark)]?.cloneNode() as Element) ?? draw(mark, isInline)
  }
  const writer = new DOMSerializer(nodes, marks)

  return {
    doc,
    write(now: Part) {
      const last = now.lastChild!
      // The editor adds a line to write on below a table.
      const isAdded = last.isTextblock && !last.childCount && placeOf(last) === Infinity
      const { content } = ordered(isAdded ? now.cut(0, now.content.size - last.nodeSize) : now)
      if (content.eq(begun.content)) return html
      const paper = opened('')
      writer.serializeFragment(content, { document: paper.content.ownerDocument }, paper.content)
      // The breaks between the lines of the markup.
      for (const [drawn, { previousSibling, nextSibling, nextElementSibling }] of blocks.splice(0)) {
        if (isBreak(previousSibling)) drawn.before(previousSibling.cloneNode())
        if (isBreak(nextSibling) && !nextElementSibling) drawn.after(nextSibling.cloneNode())
      }
      return paper.innerHTML.replaceAll('</loose-line><loose-line>', '<br>').replace(/<\/?loose-line>/g, '')
    },
  }
}
