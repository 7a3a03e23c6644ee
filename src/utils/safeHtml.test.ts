/*
 * Holds the markup filter to exact results for small texts and to time limits for huge ones.
 * Reading and drawing are timed apart, since a text that is parsed quickly can still take the
 * browser long to lay out.
 */
import { expect, test } from 'vitest'
import { safeHtml, scriptlessHtml } from './safeHtml'

test.for([
  // What could run, load or cover something.
  ['<script>alert(1)</script>文', '文'],
  ['<img src="x.png" onerror="alert(1)">', '<img src="x.png" loading="lazy">'],
  ['<iframe src="https://a.cn"></iframe><form action="/a"><input name="pwd">文</form>', '文'],
  ['<svg onload="alert(1)"><a xlink:href="javascript:alert(1)">文</a></svg>', ''],
  ['<a href="javascript:alert(1)">文</a>', '<a>文</a>'],
  ['<a href=" java\nscript:alert(1)">文</a>', '<a>文</a>'],
  ['<a href="data:text/html,文" target="_blank">文</a>', '<a>文</a>'],
  ['<p style="position: fixed; color: red">文</p>', '<p style="color: red;">文</p>'],
  ['<p id="pagePoster" class="cover">文</p>', '<p>文</p>'],
  ['<p style="background: url(https://a.cn/b.png)">文</p>', /url/],
  ['<img src="data:image/svg+xml,<svg/>"><img src=" DATA:,a">', '<img loading="lazy"><img loading="lazy">'],
  ['<p style="color: red; display: grid; padding: 1%; margin: var(--a, 1%)">文</p>', '<p style="color: red;">文</p>'],
  ['<p><frameset>', '<p></p>'],
  // What a text needs.
  ['<img src="data:image/png;base64,iVBO">', '<img src="data:image/png;base64,iVBO" loading="lazy">'],
  ['<a href="/pagePro/detail/index?id=7">文</a>', '<a href="/pagePro/detail/index?id=7">文</a>'],
  ['<a href="https://a.cn/b">文</a>', '<a href="https://a.cn/b">文</a>'],
  [
    '<p style="min-width: 900px; height: 24px; margin-left: -90px; white-space: nowrap">文</p>',
    '<p style="min-height: 24px;">文</p>',
  ],
  ['<video src="/a.mp4"></video>', '<video src="/a.mp4" controls=""></video>'],
  [
    '<table><tr><td colspan="2"><table></table></td></tr></table>',
    '<div class="wide"><table><tbody><tr><td colspan="2"><div class="wide"><table></table></div></td></tr></tbody></table></div>',
  ],
] as const)('%s', ([html, safe]) => {
  // A text is the exact result expected; a pattern is what the result must not contain.
  if (typeof safe === 'string') expect(safeHtml(html)).toBe(safe)
  else expect(safeHtml(html)).not.toMatch(safe)
})

test('no other tag becomes a script', () => {
  // Repeated tags such as `b` are renamed to `x-b` for parsing and back afterwards. Taking "x-"
  // from every tag would turn this one into a script.
  const html = '<x-script>alert(1)</x-script><b>文</b>'
  expect(scriptlessHtml(html)).toBe(html)
})

/**
 * Each colour differs because the HTML parser repeats at most three equal open tags in a new
 * paragraph. Unrenamed, 500 of them in 500 paragraphs would make 250,000 elements.
 */
const COLOURS = Array.from({ length: 500 }, (_, colour) => `<font color="${colour}">`).join('')
test.for([
  ['lie in each other', '<table><tr><td>'.repeat(100_000)],
  ['go on in each paragraph', `<p>${COLOURS}${'<p>文'.repeat(500)}`],
  ['have attributes without end', `<p ${Array.from({ length: 60_000 }, (_, place) => `a${place}`).join(' ')}>文`],
] as const)('a text whose tags %s is read at once', ([, html]) => {
  const start = performance.now()
  safeHtml(html)
  expect(performance.now() - start).toBeLessThan(3000)
})

const cells = (count: number, spans: string) => `<td ${spans}>文`.repeat(count)
// In the last case each cell spans 20 * 100 = 2000 places, so ten cells use up the 20,000 allowed
// and the later ones lose their spans.
test.for([
  ['grids in each other', '<div style="display: grid; padding: 1%">'.repeat(12)],
  ['boxes in each other without end', '<div style="display: inline-block">'.repeat(400)],
  ['a long line in two directions', 'א1 a '.repeat(100_000)],
  ['a wide row', `<table><tr>${cells(2000, 'colspan="1000"')}`],
  ['many wide and high cells', `<table>${`<tr>${cells(99, 'colspan="20" rowspan="100"')}`.repeat(99)}`],
] as const)('%s are drawn at once', ([, html]) => {
  const page = document.createElement('div')
  // The added sign gives even the empty boxes some height, which the check below needs.
  page.innerHTML = safeHtml(`${html}文`)
  document.body.append(page)
  const start = performance.now()
  // Reading `offsetHeight` forces the layout at once, so the time measured is that of drawing,
  // without the filtering above.
  expect(page.offsetHeight).toBeGreaterThan(0)
  expect(performance.now() - start).toBeLessThan(3000)
  page.remove()
})
