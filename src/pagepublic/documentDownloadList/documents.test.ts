/*
 * Checks how the kind of a document is told from its address, and what the page does with
 * documents that may or may not be opened.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../../test/app'
import { documentKind } from './kinds'

// Dots after `?` or `#` must not be taken for an ending: `size=1.5` leaves the file a PDF.
// Capitals don't matter, and an unlisted ending such as zip gives undefined.
test.for([
  ['/a/report.PDF?size=1.5', 'pdf'],
  ['/a/report.docx#page.2', 'word'],
  ['/a/list.csv', 'excel'],
  ['/a/slides.ppsx', 'ppt'],
  ['/a/logos.zip', undefined],
  ['', undefined],
])('%s is %s', ([address, kind]) => expect(documentKind(address!)).toBe(kind))

test('a document opens, or a code tells how to get it', async () => {
  const { phone } = await openApp({ path: '/pagepublic/documentDownloadList/index', user: 1 })
  phone.answers.permission = true
  await page.getByRole('button', { name: /供应商名录/ }).click()
  await expect.element(page.getByText('您目前还不能查看下载该文件哦~~')).toBeVisible()
  const card = page.getByRole('dialog', { name: '扫码获取资料' })
  await card.getByRole('button', { name: '保存二维码到相册' }).click()
  // Saving the code closes the card, which clears the way to the next document.
  await expect.element(card).not.toBeInTheDocument()

  await page.getByRole('button', { name: /常见缺陷与对策/ }).click()
  await expect.element(page.getByText('文件打开成功')).toBeVisible()
})
