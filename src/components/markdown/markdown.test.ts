import { expect, test } from 'vitest'
import { createApp } from 'vue'
import Markdown from './Markdown.vue'

test('a text whose quotes never end is shown all the same', () => {
  const root = document.createElement('div')
  createApp(Markdown, { text: `${'> '.repeat(100_000)}请看 **好**` }).mount(root)
  expect(root.querySelector('strong')?.textContent).toBe('好')
})
