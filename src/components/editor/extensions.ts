import { Extension, Mark, Node } from '@tiptap/core'
import Image from '@tiptap/extension-image'
import { Plugin } from '@tiptap/pm/state'
import StarterKit from '@tiptap/starter-kit'
import { cleanHtml } from '@/utils/safeHtml'
import { HOLDS_BLOCKS, HOLDS_WORDS, opened, PLACE } from './source'

/** Desks let an item of a list begin with any block, such as a heading. */
const Kit = StarterKit.extend({
  addExtensions() {
    return this.parent!().map((own) => (own.name === 'listItem' ? own.extend({ content: 'block+' }) : own))
  },
})

/** Tables and the like come from a desk. A phone can't edit them, but leaves them as they are. */
const Kept = Node.create({
  name: 'kept',
  group: 'block',
  atom: true,
  draggable: false,
  // What is pasted comes here as it is.
  addAttributes: () => ({
    html: { default: '', rendered: false, parseHTML: (element) => cleanHtml(element.outerHTML) },
  }),
  parseHTML: () => [{ tag: 'table, figure, dl' }],
  // What a phone can't show has a label.
  renderHTML: ({ node }) => (opened(node.attrs.html).content.firstElementChild as HTMLElement) ?? ['embedded-part'],
})
const Embedded = Kept.extend({
  name: 'embedded',
  group: 'inline',
  inline: true,
  parseHTML: () => [{ tag: 'video, embedded-part' }],
})

/** Keeps its lines together. */
const Box = Node.create({
  name: 'box',
  group: 'block',
  content: 'block+',
  parseHTML: () => [
    { tag: HOLDS_BLOCKS, priority: 60 },
    { tag: HOLDS_WORDS, node: 'paragraph' },
    { tag: 'pre', node: 'paragraph', preserveWhitespace: 'full' },
  ],
  renderHTML: ({ HTMLAttributes }) => ['div', HTMLAttributes, 0],
  addKeyboardShortcuts() {
    // A second one would leave the box.
    return {
      Enter: ({ editor }) => editor.state.selection.$from.node(-1)?.type === this.type && editor.commands.splitBlock(),
    }
  },
})

/** Colours, sizes and whatever else makes a difference to words. */
const Look = Mark.create({
  name: 'look',
  excludes: '',
  addAttributes: () => ({ tag: { rendered: false, parseHTML: (element) => element.localName } }),
  parseHTML: () => [{ tag: `span[style], font, [${PLACE}]`, priority: 10 }],
  renderHTML: ({ mark, HTMLAttributes }) => [mark.attrs.tag, HTMLAttributes, 0],
})
/** What is written behind 10¹⁵ is of the usual size. */
const Raised = Look.extend({ name: 'raised', inclusive: false, parseHTML: () => [{ tag: 'sup, sub' }] })

/** Those that are pasted have to come from a server. */
const Picture = Image.extend({ parseHTML: () => [{ tag: `img[${PLACE}], img[src]:not([src^="data:"])` }] })

/** How things look, and where they come from. */
const Given = Extension.create({
  name: 'given',
  addGlobalAttributes: () => [
    {
      types: '*',
      attributes: {
        [PLACE]: { rendered: false },
        ...Object.fromEntries(['style', 'align', 'color', 'size'].map((name) => [name, { default: null }])),
      },
    },
  ],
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
  Kit.configure({
    code: false,
    codeBlock: false,
    link: { openOnClick: false, HTMLAttributes: { target: null, rel: null } },
    heading: { levels: [1, 2, 3, 4, 5, 6] },
  }),
  Picture.configure({ inline: true }),
  Kept,
  Embedded,
  Box,
  Look,
  Raised,
  Given,
  limitTo(limit, refused),
]
