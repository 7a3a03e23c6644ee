/*
 * Makes posters in the running app and judges them by their pixels: a code must be readable, a
 * colour must be that of the right card. Saving ends in a click on a link, which is replaced here,
 * so the saved addresses gather in one list that each test starts empty. The last two tests take
 * the ways that fail: a missing permission, a refused code and a broken picture.
 */
import jsQR from 'jsqr'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../../test/app'

const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()

/**
 * A picture gives no access to its pixels, so it is drawn onto a canvas of its natural size, after
 * decoding, and read from there.
 */
async function pixelsOf(address: string) {
  const picture = new Image()
  picture.src = address
  await picture.decode()
  const canvas = document.createElement('canvas')
  canvas.width = picture.naturalWidth
  canvas.height = picture.naturalHeight
  const context = canvas.getContext('2d')!
  context.drawImage(picture, 0, 0)
  return context.getImageData(0, 0, canvas.width, canvas.height)
}

/** The files that the app has saved. */
const saved: string[] = []
beforeEach(() => {
  saved.length = 0
  // Nothing is downloaded; the link's address is kept instead. It takes a function of the old
  // kind, since an arrow function would not get the link as this.
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    saved.push(this.href)
  })
  // Vitest runs a function returned from beforeEach after the test, which gives the real click
  // back.
  return () => void vi.restoreAllMocks()
})

test('a product poster is a picture whose code opens the product', async () => {
  await openApp({ path: '/demo/index?show=Posters' })
  await tap('商品')
  const poster = page.getByRole('img', { name: '海报' })
  // The press is held for 600 ms; that alone saves the poster, without a button.
  await poster.click({ delay: 600 })
  await expect.poll(() => saved).toHaveLength(1)
  await expect.element(page.getByText('保存图片成功，请在浏览器的下载列表查看')).toBeVisible()
  const { data, width, height } = await pixelsOf(saved[0]!)
  expect(width).toBe(750)
  expect(jsQR(data, width, height)?.data).toContain(
    '#/pagePro/detail/index?id=20101&type=0&product_id=20101&spread_uid=1',
  )
  await tap('关闭')
  await expect.element(poster).not.toBeInTheDocument()
})

test('the store card in front is the one that is saved', async () => {
  await openApp({ path: '/demo/index?show=Posters' })
  await tap('店铺名片')
  const cards = page.getByRole('dialog').getByRole('list')
  await expect.element(cards).toBeVisible()
  cards.element().scrollTo({ left: 1000 })
  // The button saves the card in front, so the test waits until scrolling has made the last one
  // that.
  await expect.element(cards.getByRole('listitem').last()).toHaveClass('front')
  await tap('保存图片到手机')
  await expect.element(cards).not.toBeInTheDocument()
  const { data, width, height } = await pixelsOf(saved[0]!)
  // Four bytes make a pixel, so this is the offset of the middle one in the tenth row from below.
  // The slice leaves out its opacity.
  const foot = 4 * (width * (height - 10) + Math.floor(width / 2))
  expect([...data.slice(foot, foot + 3)]).toEqual([0xaa, 0xc8, 0xab])
})

test('a card that may not be saved stays open', async () => {
  const { phone } = await openApp({ path: '/demo/index?show=Posters', platform: 'ios' })
  phone.permissions.photoLibrary = 'never'
  await tap('店铺名片')
  await tap('保存图片到手机')
  await expect.element(page.getByText('相册权限未打开，请前往设置打开权限')).toBeVisible()
  expect(saved).toEqual([])
  await expect.element(page.getByRole('button', { name: '保存图片到手机' })).toBeInTheDocument()
})

test('a poster that can not be made leaves the page free for another try', async () => {
  const { server } = await openApp({ path: '/demo/index?show=Posters' })
  const poster = page.getByRole('img', { name: '海报' })
  // Fails once only, so the next tap gets its code and reaches the second fault, in decoding.
  server.control.fail({ path: '/api/store/merchant/qrcode2', status: 400, message: '二维码生成失败', times: 1 })
  await tap('商品')
  await expect.element(page.getByText('二维码生成失败')).toBeVisible()

  vi.spyOn(HTMLImageElement.prototype, 'decode').mockRejectedValueOnce(new Error('图片损坏'))
  await tap('商品')
  await expect.element(page.getByRole('alertdialog')).toHaveTextContent('【生成图片失败，请重试】图片损坏')
  await tap('确定')
  // The busy note has to be gone before the poster is asked for again.
  await expect.element(page.getByRole('status')).toBeEmptyDOMElement()

  await tap('商品')
  await expect.element(poster).toBeVisible()
})
