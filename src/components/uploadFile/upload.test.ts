import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { useTransport } from '@/platform/network'
import { sampleVideo } from '../../../sample/pictures'
import { openApp } from '../../../test/app'

async function drawPhoto(name: string, width: number, height: number) {
  const canvas = new OffscreenCanvas(width, height)
  canvas.getContext('2d')!.fillRect(0, 0, width, height)
  return new File([await canvas.convertToBlob({ type: 'image/png' })], name, { type: 'image/png' })
}

/** Opens the developers' page of the uploaders. Its last line shows what was reported. */
async function start() {
  const { server, phone } = await openApp({ path: '/demo/index?show=Upload' })
  const stored: File[] = []
  let failing = false
  useTransport({
    request: server.fetch,
    async upload({ address, form }) {
      stored.push(form.get('file') as File)
      if (failing) return { statusCode: 403, data: '' }
      const { status } = await server.fetch(new Request(address, { method: 'POST', body: form }))
      return { statusCode: status, data: '' }
    },
  })
  phone.answers.permission = true
  return {
    phone,
    stored,
    fail: (fails: boolean) => {
      failing = fails
    },
  }
}

const button = (name: string, place = 0) => page.getByRole('button', { name, exact: true }).nth(place)
const reported = () => JSON.parse(document.querySelector('pre')!.textContent || 'null')

test('pictures are added, replaced in their place and deleted; a failed one changes nothing', async () => {
  const { phone, fail } = await start()
  phone.answers.files = [await drawPhoto('A.PNG', 8, 8), await drawPhoto('b.png', 8, 8)]
  await button('添加照片').click()
  await expect.poll(reported).toHaveLength(7)
  expect(reported()[5]).toMatch(/\/storage\/\w+\.png$/)

  await button('图片2').click()
  await expect.poll(() => reported()[1]).toContain('/storage/')
  const replaced = reported()
  fail(true)
  await button('图片1').click()
  await expect.element(page.getByText('当前网络不佳~ 请重新上传')).toBeVisible()
  expect(reported()).toEqual(replaced)

  await button('删除图片1').click()
  await expect.poll(reported).toEqual(replaced.slice(1))
})

test('a cropped picture has the proportions asked for; after a failure it can be sent again', async () => {
  const { phone, stored, fail } = await start()
  phone.answers.files = [await drawPhoto('photo.PNG', 1500, 1000)]
  await button('添加照片', 2).click()
  fail(true)
  await button('确定').click()
  await expect.element(page.getByText('当前网络不佳~ 请重新上传')).toBeVisible()
  fail(false)
  await button('确定').click()
  await expect.poll(reported).toEqual([expect.stringMatching(/\.png$/)])
  await expect.element(page.getByRole('dialog', { name: '裁剪图片' })).not.toBeInTheDocument()
  const { width, height } = await createImageBitmap(stored[1]!)
  expect([width, height]).toEqual([1024, 410])
})

test('a video is reported with the pictures, and makes way for another once it is removed', async () => {
  const { phone } = await start()
  const film = await (await fetch(sampleVideo)).blob()
  phone.answers.files = [new File([film], 'Clip.MP4', { type: 'video/mp4' })]
  await button('添加视频').click()
  await expect.poll(reported).toEqual({ image: [], video_link: expect.stringMatching(/\.mp4$/) })
  await expect.element(button('添加视频')).not.toBeInTheDocument()
  await button('删除视频', 1).click()
  await expect.poll(() => reported().video_link).toBe('')
  await expect.element(button('添加视频')).toBeVisible()
})
