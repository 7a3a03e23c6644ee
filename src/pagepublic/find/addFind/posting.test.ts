/*
 * Checks the rules for writing a post, first on plain drafts and then through the running app. The
 * first two tests call `draftFault` and `newPost` directly. The last one drives the form in a
 * browser: it picks goods on a second page, comes back, adds a topic, picture and text, and then
 * looks at what the test server has stored.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { pageStack, topPage } from '@/platform/pages/stack'
import { arriveAt, openApp } from '../../../../test/app'
import { draftFault, emptyDraft, newPost, type Draft } from './posting'

const goods = (spu_id: number) => ({ spu_id, image: '', store_name: '', price: '1', product: { is_yijia: 0 } })
const written = { title: '标题', content: '正文' }
const video = { video_link: 'a.mp4', image: ['a.png'] }

// Each row is laid over `emptyDraft`, so whatever it leaves out keeps the empty default. The first
// row has a video but its kind is still pictures, and what was uploaded for the other kind doesn't
// count.
test.for<[fault: string, draft: Partial<Draft>]>([
  ['请选择图片', { ...written, video }],
  ['请添加视频', { ...written, kind: 'video', pictures: ['a.png'] }],
  ['请添加封面', { ...written, kind: 'video', video: { ...video, image: [] } }],
  ['请输入标题', { pictures: ['a.png'], content: '正文' }],
  ['请输入正文内容', { pictures: ['a.png'], title: '标题' }],
  ['请阅读并同意协议政策', { ...written, pictures: ['a.png'], isAgreed: false }],
  ['', { ...written, kind: 'video', video }],
])('"%s"', ([fault, draft]) => {
  expect(draftFault({ ...emptyDraft(), ...draft })).toBe(fault)
})

test('a post takes only what was uploaded for its kind', () => {
  // Both kinds of upload are filled at once, so each result shows that the other kind is left out.
  // The goods are out of numerical order to show that the order of choosing is kept.
  const draft = { ...emptyDraft(), ...written, pictures: ['1.png', '2.png'], video, goods: [goods(7), goods(3)] }
  const same = { title_o: '标题', content: '正文', spu_id: [7, 3], topic_id: '' }
  expect(newPost(draft)).toEqual({ ...same, is_type: '1', image: ['1.png', '2.png'] })
  expect(newPost({ ...draft, kind: 'video' })).toEqual({ ...same, is_type: '2', image: ['a.png'], video_link: 'a.mp4' })
})

test('a post with a picture, goods and a topic goes out, and its page takes the place of the form', async () => {
  const { server, phone } = await openApp({ path: '/pagepublic/find/addFind/index', user: 1 })
  phone.answers.permission = true
  phone.answers.files = [new File(['picture'], 'a.png', { type: 'image/png' })]

  // Read afresh on every call, because the list belongs to whichever page is on top at that
  // moment.
  const rows = () => [...topPage()!.frame!.querySelectorAll<HTMLElement>('.goods-line')]
  const choose = async () => {
    await page.getByRole('button', { name: /^添加商品/ }).click()
    await arriveAt('pagepublic/find/findGoods/index')
    await expect.poll(() => rows().length).toBeGreaterThan(5)
  }
  await choose()
  // Five taps fill the selection and the sixth is refused with a message. Taking back the second
  // row then leaves four: rows 1, 3, 4 and 5.
  for (const row of rows().slice(0, 6)) row.click()
  await expect.element(page.getByText('最多只能选择五个商品')).toBeVisible()
  rows()[1]!.click()
  await page.getByRole('button', { name: '确定(4/5)' }).click()
  await arriveAt('pagepublic/find/addFind/index')

  await choose()
  expect(
    rows()
      .map((row) => row.ariaPressed)
      .slice(0, 6),
  ).toEqual(['true', 'false', 'true', 'true', 'true', 'false'])
  // Three of the four remain, and the stored post must name three goods.
  rows()[0]!.click()
  await page.getByRole('button', { name: '确定(3/5)' }).click()
  await expect.element(page.getByText('添加商品(3/5)')).toBeVisible()

  await page.getByRole('button', { name: '参与话题' }).click()
  await page.getByRole('button', { name: /换色不浪费/ }).click()
  await page.getByRole('button', { name: '添加照片' }).click()
  await page.getByRole('textbox', { name: '标题' }).fill('换色只用了两公斤料')
  await page.getByRole('textbox', { name: '正文' }).fill('先用洗机料，再降背压。')
  await expect.element(page.getByRole('button', { name: '删除图片1' })).toBeVisible()
  await page.getByRole('button', { name: '发布', exact: true }).click()
  await arriveAt('pagepublic/community/communityInfo/index')
  // Had the post's page been laid over the form, the stack would be one longer.
  expect(pageStack()).toHaveLength(2)
  await expect.element(page.getByRole('button', { name: '等待审核' })).toBeVisible()
  expect(server.control.world.posts[0]).toMatchObject({
    uid: 1,
    status: 0,
    title: '换色只用了两公斤料',
    image: [expect.stringContaining('/storage/')],
    goods: [expect.any(Number), expect.any(Number), expect.any(Number)],
  })
})
