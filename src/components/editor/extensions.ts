import { Extension, Mark, Node } from '@tiptap/core'
import Image from '@tiptap/extension-image'
import { Plugin } from '@tiptap/pm/state'
import StarterKit from '@tiptap/starter-kit'
import { cleanHtml } from '@/utils/safeHtml'

/** Tables, videos and the like come from a desk. A phone can't edit them, but leaves them as they are. */
const Kept = Node.create({
  name: 'kept',
  group: 'block',
  atom: true,
  draggable: false,
  // What is pasted comes here as it is.
  addAttributes: () => ({
    html: { default: '', rendered: false, parseHTML: (element) => cleanHtml(element.outerHTML) },
  }),
  parseHTML: () => [{ tag: 'table' }, { tag: 'video' }, { tag: 'figure' }, { tag: 'dl' }],
  renderHTML({ node }) {
    const box = document.createElement('template')
    box.innerHTML = node.attrs.html
    return box.content.firstElementChild as HTMLElement
  },
})

/** Colours and sizes of words. */
const Look = Mark.create({
  name: 'look',
  addAttributes: () => ({ style: { default: null }, color: { default: null }, size: { default: null } }),
  parseHTML: () => [{ tag: 'span[style]' }, { tag: 'font' }],
  renderHTML: ({ HTMLAttributes }) => [HTMLAttributes.style ? 'span' : 'font', HTMLAttributes, 0],
})

/** How lines are placed and spaced. */
const Lines = Extension.create({
  name: 'lines',
  addGlobalAttributes: () => [{ types: ['paragraph', 'heading'], attributes: { style: { default: null } } }],
})

/** Takes no change that makes a text too long; one that was too long already may shrink. */
const limitTo = (limit: number, refused: () => void) =>
  Extension.create({
    name: 'limit',
    addProseMirrorPlugins: () => [
      new Plugin({
        filterTransaction(change, { doc }) {
          if (!change.docChanged) return true
          const length = change.doc.textContent.length
          const fits = length <= limit || length <= doc.textContent.length
          if (!fits) refused()
          return fits
        },
      }),
    ],
  })

export const extensions = (limit: number, refused: () => void) => [
  StarterKit.configure({ link: { openOnClick: false }, heading: { levels: [1, 2, 3, 4, 5, 6] } }),
  Image.configure({ inline: true }),
  Kept,
  Look,
  Lines,
  limitTo(limit, refused),
]
