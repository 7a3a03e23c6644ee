/*
 * Takes one invoice title through the form: its type changes, it is refused while incomplete, and
 * then it is stored. The server's list is checked beside the page, so a refusal is known to have
 * stored nothing.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../../test/app'

const button = (name: string | RegExp) => page.getByRole('button', { name })
const field = (name: string) => page.getByRole('textbox', { name })

test('a title keeps its company while its type changes, and is listed once it is complete', async () => {
  const { server } = await openApp({ path: '/pageMine/invoice/invoice', user: 1 })
  const stored = () => server.control.world.people.get(1)!.invoiceTitles
  await button('添加新的发票').click()
  await field('发票抬头').fill('宁波海塑贸易有限公司')
  await field('公司税号').fill('91330281MA2C6K0001')
  await field('邮箱').fill('piao@haisu.example')
  await page.getByRole('radio', { name: '个人' }).click()
  // The field is gone from the page, so the number that returns with 企业 must have been kept
  // outside it.
  await expect.element(field('公司税号')).not.toBeInTheDocument()
  await page.getByRole('radio', { name: '企业' }).click()
  await expect.element(field('公司税号')).toHaveValue('91330281MA2C6K0001')

  await button('发票类型').click()
  await page.getByRole('option', { name: '企业增值税专用发票' }).click()
  await expect.element(field('开户银行')).toHaveAttribute('placeholder', '请填写开户银行')
  await button('保存').click()
  await expect.element(page.getByText('增值税专用发票请填写注册地址、电话和银行账号')).toBeVisible()
  // The user starts with three titles, and the refused one has not been added.
  expect(stored()).toHaveLength(3)

  await button('发票类型').click()
  await page.getByRole('option', { name: '企业增值税普通发票' }).click()
  await button('保存').click()
  await expect.element(button(/^宁波海塑贸易有限公司/)).toBeVisible()
  expect(stored()).toHaveLength(4)

  const headings = page.getByRole('heading', { level: 2 })
  // Titles are grouped, companies before persons, whatever was added last.
  await expect.element(headings.nth(0)).toHaveTextContent('单位')
  await expect.element(headings.nth(1)).toHaveTextContent('个人')
})
