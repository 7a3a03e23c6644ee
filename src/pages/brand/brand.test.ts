/*
 * Covers handing in a brand and the result page that leaves by itself. The form is sent again and
 * again while one fault after another is mended, and the server's list of brands shows what
 * arrived. The second test moves faked time to follow the countdown.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { getajcaptcha } from '@/api/signIn'
import { back, open, pageStack, topPage } from '@/platform/pages/stack'
import { arriveAt, openApp } from '../../../test/app'

const button = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * Clicks the element directly, without the waiting a locator's click does, so two submissions can
 * follow closely.
 */
const submit = () => (button('立即提交').element() as HTMLElement).click()

afterEach(() => void vi.useRealTimers())

test('a brand is submitted once, with all that is asked for', async () => {
  const { server, phone } = await openApp({ path: '/pages/brand/submit', user: 1 })
  // The answers of the phone are laid ready before the photo button asks for them.
  phone.answers.permission = true
  phone.answers.files = [new File(['<svg xmlns="http://www.w3.org/2000/svg"/>'], 'logo.svg', { type: 'image/svg+xml' })]
  // The order matters: each submission names only the first fault left, so every entry expects the
  // message that follows once those before it are mended.
  const steps: [fault: string, mend: () => Promise<void>][] = [
    [
      '请选择所在行业分类',
      async () => {
        await button('所在行业分类').click()
        await button('热流道').click()
        await button('保存').click()
        await expect.element(page.getByText('热流道')).toBeVisible()
      },
    ],
    ['请填写品牌中文或英文名称', () => page.getByRole('textbox', { name: '品牌名称' }).fill('海科')],
    [
      '请上传品牌Logo',
      async () => {
        await button('添加照片').click()
        await expect.element(button('图片1')).toBeEnabled()
      },
    ],
    ['请填写公司名称', () => page.getByRole('textbox', { name: '公司名称' }).fill('海科塑机')],
    ['请填写联系人', () => page.getByRole('textbox', { name: '联系人姓名' }).fill('王建国')],
    ['请填写手机号码', () => page.getByRole('textbox', { name: '手机号码' }).fill('0574-6200')],
  ]
  for (const [fault, mend] of steps) {
    submit()
    await expect.element(page.getByText(fault, { exact: true })).toBeVisible()
    await mend()
  }

  submit()
  // With another request between them, the second would reach the server.
  void getajcaptcha({ captchaType: 'blockPuzzle' })
  submit()
  await arriveAt('pages/brand/result')
  expect(pageStack()).toHaveLength(2)
  // Comparing the whole list also proves that the second tap stored no second brand.
  expect(server.control.world.brands).toEqual([
    {
      brand_category_id: [304],
      brand_name: '海科',
      pic: [expect.stringContaining('/storage/')],
      company: '海科塑机',
      linker: '王建国',
      mobile: '0574-6200',
    },
  ])
})

test('the result goes back by itself after three seconds, and closes no other page', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  await openApp({ path: '/pages/version/index' })
  await open('/pages/brand/result')
  await expect.element(page.getByText('3秒后自动跳转')).toBeVisible()
  await vi.advanceTimersByTimeAsync(2000)
  await expect.element(page.getByText('1秒后自动跳转')).toBeVisible()
  await vi.advanceTimersByTimeAsync(1000)
  expect(topPage()?.route).toBe('pages/version/index')

  await open('/pages/brand/result')
  await expect.element(page.getByText('3秒后自动跳转')).toBeVisible()
  // Left by hand with the countdown still running. Five seconds later it would long have ended,
  // and going back once more would close the page below.
  back()
  await vi.advanceTimersByTimeAsync(5000)
  expect(topPage()?.route).toBe('pages/version/index')
})
