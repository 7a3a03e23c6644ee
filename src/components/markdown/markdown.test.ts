/*
 * Mounts the component on an element outside the document and checks that extreme nesting still
 * renders and that images load nothing.
 */
import { expect, test } from 'vitest'
import { createApp } from 'vue'
import Markdown from './Markdown.vue'

function show(text: string) {
  const root = document.createElement('div')
  createApp(Markdown, { text }).mount(root)
  return root
}

test('a text whose quotes never end is shown all the same', () => {
  // A hundred thousand nested quotes would exhaust the stack of a renderer that recursed into
  // each.
  expect(show(`${'> '.repeat(100_000)}请看 **好**`).querySelector('strong')?.textContent).toBe('好')
})

test('no answer can fetch anything by itself', () => {
  // Covers an inline image, one by reference and raw HTML; the images leave their alternative
  // text, the tag appears as plain text.
  const shown = show('![报价](https://a.cn/?q=1) ![表][1] <img src="https://a.cn/?q=2">\n\n[1]: https://a.cn/?q=3')
  expect(shown.querySelector('[src]')).toBeNull()
  expect(shown.textContent).toContain('报价 表 <img')
})
