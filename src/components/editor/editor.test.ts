/*
 * Drives the mounted editor in a browser with taps, keys, composed words and a paste, and compares
 * the HTML it hands back. `edit` mounts it on a text, sets the cursor at the end and gives the ref
 * that takes its updates. What is expected is mostly the start text with one small change, so a
 * tag or attribute lost elsewhere fails the test too.
 */
import { expect, test } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { createApp, h, ref } from 'vue'
import Editor from './Editor.vue'

/**
 * The body's children are replaced, so `getByRole('textbox')` doesn't find the editor of an
 * earlier test. The ref both feeds the editor and takes its updates, as v-model would.
 */
async function edit(start: string, limit?: number) {
  const html = ref(start)
  const root = document.createElement('div')
  document.body.replaceChildren(root)
  createApp({
    render: () => h(Editor, { modelValue: html.value, limit, 'onUpdate:modelValue': (text) => (html.value = text) }),
  }).mount(root)
  await page.getByRole('textbox').click()
  await userEvent.keyboard('{Control>}{End}{/Control}')
  return html
}

test('what a desk has written stays as it was, and what could do harm is gone', async () => {
  const table = '<table><tbody><tr><td colspan="2">1600 kN</td></tr></tbody></table>'
  const kept = `<p style="text-align: center;"><span style="color: red;">春季</span>订货</p>${table}`
  const html = await edit(
    `${kept}<p onclick="alert(1)">会<img src="x.png" onerror="alert(1)"><script>alert(1)</script></p>`,
  )
  // With nothing changed, `write` in source.ts returns the text as it was given; a key makes it
  // write anew.
  await userEvent.keyboard('!')
  await expect.poll(() => html.value).toBe(`${kept}<p>会<img src="x.png">!</p>`)
})

test('one word is mended, and all else goes back as it came', async () => {
  const desk = [
    '<p class="ql-align-center">体积电阻率 10<sup>15</sup> Ω·cm</p>\n<ul class="dots">\n<li>甲<br>乙</li>\n</ul>',
    '<ol><li><h3>锁模力</h3><p>1600 kN</p></li><li><ul><li>丙</li></ul></li></ol><details><p>更多</p></details>',
    '<video src="https://a.cn/1.mp4"><p>不支持</p></video>散字<div data-w-e-type="video"><iframe src="https://player.example.com/1" allowfullscreen=""></iframe></div>',
    '<section class="card" style="position: relative;"><p><audio src="https://a.cn/1.mp3"></audio></p><table></table>',
    '<div><b>粗<span style="color: red">红</span></b><span style="color: red"><b>粗</b></span> <a target="_blank">链</a>',
    ' g/cm<sup>3</sup></div></section>',
  ].join('')
  const html = await edit(desk)
  // No poll here: opening and tapping alone must not have altered the ref.
  expect(html.value).toBe(desk)
  const paper = page.getByRole('textbox').element()
  expect(paper.querySelector('iframe, audio, .card, [style*=relative]')).toBeNull()
  await page.getByText('链').click()
  await userEvent.keyboard('{End}!')
  // The line ends in a `sup`, whose mark `raised` is not inclusive, so the ! lands behind it and
  // not in it.
  const mended = desk.replace('</div></section>', '!</div></section>')
  await expect.poll(() => html.value).toBe(mended)
  // What the phone can't show has a label, by which it can be deleted.
  await userEvent.click(paper.querySelector('embedded-part')!)
  await userEvent.keyboard('{Backspace}')
  // The iframe comes before the audio, so its label is the first one; the div around it stays.
  await expect.poll(() => html.value).toBe(mended.replace(/<iframe.*iframe>/, ''))
})

test('what is typed follows a table that was tapped, and its links lead nowhere', async () => {
  const table = '<table><tbody><tr><td><a href="#/away">1600 kN</a></td></tr></tbody></table>'
  const html = await edit(`${table}<p>春季</p>`)
  await page.getByText('1600 kN').click()
  // In ProseMirror, typing over a selected node replaces it; here the table must survive and the
  // word begin the next line.
  await userEvent.keyboard('新')
  await expect.poll(() => html.value).toBe(`${table}<p>新春季</p>`)
  expect(location.hash).not.toBe('#/away')
})

test('words that a keyboard composes follow a picture that was tapped', async () => {
  const picture = '<p><img src="/pictures/product/valve/1.svg" alt="阀"></p>'
  const html = await edit(picture)
  await page.getByAltText('阀').click()
  for (const text of ['新', '品']) {
    // `userEvent.keyboard` sends keys, not compositions, so these go through the browser's
    // debugging protocol. The second round starts behind the first word, hence 新品.
    await cdp().send('Input.imeSetComposition', { text, selectionStart: 1, selectionEnd: 1 })
    await cdp().send('Input.insertText', { text })
  }
  await expect.poll(() => html.value).toBe(picture.replace('</p>', '新品</p>'))
})

test('nothing that is pasted can run or cover the page', async () => {
  const html = await edit('')
  const clipboardData = new DataTransfer()
  const row = '<tr><td>甲<img src="x.png" onerror="alert(1)"></td></tr>'
  const cover = '<p style="position: fixed; inset: 0; color: red">乙</p>'
  clipboardData.setData('text/html', `<table><tbody>${row}</tbody></table>${cover}<p>丙</p>`)
  const paper = page.getByRole('textbox').element()
  // A browser inserts nothing by itself for a paste event made by script, so what arrives is the
  // editor's own doing.
  paper.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
  await expect.poll(() => html.value).toContain('<td>甲<img src="x.png"></td>')
  expect(html.value).toContain('<p style="color: red;">乙</p>')
  expect(paper.querySelector('[onerror], [style*=fixed]')).toBeNull()
})

test('a text takes no more than its limit, and an emptied one is the empty text', async () => {
  const html = await edit('<p>一二三</p>', 5)
  await userEvent.keyboard('abc')
  // Three characters with a and b make five; c would be the sixth and is refused. Tags don't
  // count.
  await expect.poll(() => html.value).toBe('<p>一二三ab</p>')
  await userEvent.keyboard('{Control>}a{/Control}{Backspace}')
  await expect.poll(() => html.value).toBe('')
})
