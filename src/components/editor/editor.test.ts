import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { createApp, h, ref } from 'vue'
import Editor from './Editor.vue'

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
  await userEvent.keyboard('!')
  await expect.poll(() => html.value).toBe(`${kept}<p>会<img src="x.png">!</p>`)
})

test('nothing that is pasted can run or cover the page', async () => {
  const html = await edit('')
  const clipboardData = new DataTransfer()
  const row = '<tr><td>甲<img src="x.png" onerror="alert(1)"></td></tr>'
  const cover = '<p style="position: fixed; inset: 0; color: red">乙</p>'
  clipboardData.setData('text/html', `<table><tbody>${row}</tbody></table>${cover}<p>丙</p>`)
  const paper = page.getByRole('textbox').element()
  paper.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
  await expect.poll(() => html.value).toContain('<td>甲<img src="x.png"></td>')
  expect(html.value).toContain('<p style="color: red;">乙</p>')
  expect(paper.querySelector('[onerror], [style*=fixed]')).toBeNull()
})

test('a text takes no more than its limit, and an emptied one is the empty text', async () => {
  const html = await edit('<p>一二三</p>', 5)
  await userEvent.keyboard('abc')
  await expect.poll(() => html.value).toBe('<p>一二三ab</p>')
  await userEvent.keyboard('{Control>}a{/Control}{Backspace}')
  await expect.poll(() => html.value).toBe('')
})
