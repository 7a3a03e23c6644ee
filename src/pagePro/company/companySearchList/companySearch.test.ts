/*
 * Checks the search for companies and the picture code that stands before a company's
 * certificates. Both tests go through the pages as a user would. Expected rows are worked out from
 * the server's own merchants where a word alone decides, and written out where several filters
 * meet.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { topPage } from '@/platform/pages/stack'
import { arriveAt, openApp } from '../../../../test/app'

const button = (name: string) => page.getByRole('button', { name, exact: true })
const found = () => [...topPage()!.frame!.querySelectorAll('article')].map((row) => row.ariaLabel)

test('a search is narrowed, and a new one begins without the old filters', async () => {
  const { server } = await openApp({ path: '/pagePro/company/companySearch/index' })
  // Uses merchants before the line that declares it, which works because the function is first
  // called after that line has run.
  const wanted = (fits: (merchant: (typeof merchants)[number]) => boolean) =>
    merchants.filter(fits).map(({ mer_name }) => mer_name)
  const { merchants } = server.control.world
  const field = page.getByRole('searchbox')
  await field.fill('上海')
  await button('搜索').click()
  await arriveAt('pagePro/company/companySearchList/index')
  await expect.poll(() => found()).toEqual(wanted(({ mer_name }) => mer_name.includes('上海')))

  // The button bears the name of the current choice: 厂商 at first, 经销商 once that has been picked.
  // That is why it is pressed under another name further down.
  await button('厂商').click()
  await page.getByRole('radio', { name: '经销商' }).click()
  await page.getByRole('tab', { name: '塑料原料' }).click()
  await expect.poll(() => found()).toEqual(['上海汇粒塑化贸易有限公司'])

  // Leaves the choices open on purpose, so that the new search has to close them as well as drop
  // the filters.
  await button('经销商').click()
  await expect.element(page.getByRole('radio', { name: '经销商' })).toBeVisible()
  // The first search page may still stand beneath the results, so the last field and button are
  // the ones to use.
  await field.last().fill('台州')
  await button('搜索').last().click()
  await expect.poll(() => found()).toEqual(wanted(({ mer_name }) => mer_name.includes('台州')))
  await expect.element(button('厂商')).toBeVisible()
  await expect.element(page.getByRole('radio')).not.toBeInTheDocument()
})

test('certificates show only to who has read the picture', async () => {
  await openApp({ path: '/pagePro/company/companyQualifications/index?merchantId=201' })
  const captcha = page.getByRole('img', { name: '验证码' })
  await expect.element(captcha).toBeVisible()
  // The picture is an SVG inside its own address. Decoding that address and taking the single
  // letter before each closing text tag gives the code to type.
  const read = () =>
    [...decodeURIComponent((captcha.element() as HTMLImageElement).src).matchAll(/>(.)<\/text>/g)]
      .map(([, letter]) => letter)
      .join('')
  const field = page.getByRole('textbox')
  await button('确定').click()
  await expect.element(page.getByText('请输入验证码', { exact: true })).toBeVisible()
  await field.fill('????')
  await button('确定').click()
  await expect.element(page.getByText('验证码错误')).toBeVisible()
  // A wrong code stays in the field, so the user can correct it instead of typing it again.
  await expect.element(field).toHaveValue('????')
  // Lower case has to be accepted, however the picture writes its letters.
  await field.fill(read().toLowerCase())
  await button('确定').click()
  await expect.element(button('查看证照1')).toBeVisible()
  await expect.element(field).not.toBeInTheDocument()
})
