/*
 * Checks how an answer is brought into one form: ids become numbers, while other texts lose
 * entities, grouping commas and excess marks, and file paths gain the server's address. The cases
 * pass small objects to readAnswer, which changes them in place and returns them.
 */
import { expect, test } from 'vitest'
import { readAnswer } from './answers'

test('an id is the same number wherever it stands, a code stays a text', () => {
  const rows = [{ id: '7', cart_id: ['3', 4], svg_id: '12', phone: '13800000001' }]
  // "0012" stays a text because Number makes it 12, which is no longer written the same; svg_id is
  // exempt by its name.
  expect(readAnswer({ mer_id: '208', uid: 2, parent_id: null, spu: { product_id: '0012' }, rows })).toEqual({
    mer_id: 208,
    uid: 2,
    parent_id: null,
    spu: { product_id: '0012' },
    rows: [{ id: 7, cart_id: [3, 4], svg_id: '12', phone: '13800000001' }],
  })
})

// An entity counts only with its semicolon: otherwise the browser would read "&region" as "®ion".
test.each([
  ['A&amp;B&nbsp;&quot;8&#39;&quot; &lt;5℃', `A&B "8'" <5℃`],
  ['&ldquo;薄壁&rdquo;&mdash;&#x27;PP&#x27;', "“薄壁”—'PP'"],
  ['/lst?id=1&region=2&lt=3', '/lst?id=1&region=2&lt=3'],
  ['再生料 &lt;PP&gt;', '再生料 <PP>'],
  ['<p>A&amp;B</p>', '<p>A&amp;B</p>'],
  ['{"name":"&quot;A&quot;"}', '{"name":"&quot;A&quot;"}'],
  ['[急] A&amp;B', '[急] A&B'],
  ['\u202e海科\u202c', '海科'],
  ['Việt ทั้ง 1️⃣', 'Việt ทั้ง 1️⃣'],
  [`A${'\u0301'.repeat(40)}B`, `A${'\u0301'.repeat(3)}B`],
  ['1,234,567.80', '1234567.80'],
  ['201,202', '201,202'],
  ['/uploads/图 1.jpg?v=2', 'https://veltora.example/uploads/图 1.jpg?v=2'],
  ['/uploads/a,b.jpg,/uploads/2.jpg', 'https://veltora.example/uploads/a,b.jpg,https://veltora.example/uploads/2.jpg'],
  ['//cdn.example/1.jpg', '//cdn.example/1.jpg'],
  ['/pagePro/detail/index?id=1&name=a.jpg', '/pagePro/detail/index?id=1&name=a.jpg'],
  [
    '<img src="/uploads/1.jpg"><a href="/pagePro/detail/index?id=1">',
    '<img src="https://veltora.example/uploads/1.jpg"><a href="/pagePro/detail/index?id=1">',
  ],
])('%s is read as %s', (text, read) => {
  // The server is given here so that the expected addresses don't hang on the settings.
  expect(readAnswer({ text }, 'https://veltora.example')).toEqual({ text: read })
})

test('what may be shown as markup gets no tags that nobody has written', () => {
  const read = readAnswer({ content: 'A&amp;B &lt;b&gt;', about_us: '厚 &lt;5 mm' })
  // The decoded "<b>" gets its "<" escaped again because a letter follows; before "5" it can't
  // begin a tag.
  expect(read).toEqual({ content: 'A&B &lt;b>', about_us: '厚 <5 mm' })
})

test('a text of nothing but signs is read at once', () => {
  const start = performance.now()
  // Two million characters, which must be decoded in one go to stay within the second.
  expect(readAnswer({ text: '&amp;'.repeat(400_000) })).toEqual({ text: '&'.repeat(400_000) })
  expect(performance.now() - start).toBeLessThan(1000)
})
