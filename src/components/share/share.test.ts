import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { systemBack, topPage } from '@/platform/pages/stack'
import { openApp } from '../../../test/app'

const path = '/demo/index?show=Share'
const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
const sheet = page.getByRole('dialog', { name: '分享给好友' })
const entries = () => Array.from(sheet.element().querySelectorAll('li'), (entry) => entry.textContent!.trim())

afterEach(() => void vi.restoreAllMocks())

test('the timeline gets its own title, and every card names the sharer', async () => {
  const { phone, server } = await openApp({ path, user: 1 })
  phone.answers.share = true
  const store = server.control.world.merchants.find(({ mer_id }) => mer_id === 201)!
  const titles = { 微信好友: store.mer_name, 朋友圈: `${store.mer_name}，${store.category_name}` }
  for (const [entry, title] of Object.entries(titles)) {
    await tap('分享店铺')
    await expect.element(sheet).toBeVisible()
    expect(entries()).toEqual(['微信好友', '朋友圈', '复制链接'])
    await tap(entry)
    await expect.element(sheet).not.toBeInTheDocument()
    const target = expect.stringMatching(/companyStoreInfo\/index\?merchantId=201&.+&uid=1$/)
    expect(phone.shown.screens.at(-1)).toMatchObject({ title, target })
  }
})

test('without WeChat only the link can be copied', async () => {
  const { phone } = await openApp({ path })
  await tap('分享商品，带海报')
  await expect.element(sheet).toBeVisible()
  expect(entries()).toEqual(['微信好友', '朋友圈', '生成海报', '复制链接'])
  await tap('生成海报')
  await expect.element(page.getByRole('img', { name: '海报' })).toBeVisible()
  await tap('关闭')

  phone.uninstall('com.tencent.mm')
  await tap('分享商品，带海报')
  await expect.element(sheet).toBeVisible()
  expect(entries()).toEqual(['复制链接'])

  const copy = vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValueOnce(new Error('没有权限'))
  vi.spyOn(document, 'execCommand').mockReturnValueOnce(false)
  await tap('复制链接')
  await expect.element(page.getByRole('alertdialog')).toHaveTextContent('复制失败，请重试')
  await tap('确定')
  copy.mockResolvedValueOnce()
  await tap('复制链接')
  await expect.element(page.getByText('复制成功')).toBeVisible()
  await expect.element(sheet).not.toBeInTheDocument()
  expect(copy).toHaveBeenLastCalledWith(expect.stringMatching(/&uid=$/))
})

test('the page behind is locked while the sheet is open, however that ends', async () => {
  const { server } = await openApp({ path })
  const { look } = topPage()!
  await tap('分享用户主页')
  await expect.element(sheet).toBeVisible()
  expect(look.locks).toBe(1)
  systemBack()
  await expect.element(sheet).not.toBeInTheDocument()
  expect(look.locks).toBe(0)

  server.control.fail({ path: '/api/common/share_config', status: 400, message: '暂时不能分享' })
  await tap('分享，带二维码')
  await expect.element(page.getByText('暂时不能分享')).toBeVisible()
  await expect.element(sheet).not.toBeInTheDocument()
  expect(look.locks).toBe(0)
  await tap('分享商品，带海报')
  await expect.element(sheet).toBeVisible()
})
