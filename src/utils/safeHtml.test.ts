import { expect, test } from 'vitest'
import { safeHtml } from './safeHtml'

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
  // What a text needs.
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
  if (typeof safe === 'string') expect(safeHtml(html)).toBe(safe)
  else expect(safeHtml(html)).not.toMatch(safe)
})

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
