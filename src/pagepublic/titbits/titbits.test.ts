/*
 * Covers the albums of fairs: which year stands at the top while scrolling, stars on a picture,
 * and the queue that uploads picked files. The upload tests hand files over in memory, open the
 * page that takes them, and replace the transport so that single uploads can be refused, lose
 * their answer or never end. What the server has stored in the end decides whether a file was sent
 * too often or too seldom.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Album } from '@/api/records/highlight'
import { useTransport } from '@/platform/network'
import { back, open, topPage } from '@/platform/pages/stack'
import { openApp, restartApp } from '../../../test/app'
import { handPicked } from './picked'
import { blocksOf, topOf, yearAt } from './titbitList/years'

/**
 * Without white space, since the counts may be spread over several elements and lines.
 */
const text = () => topPage()!.frame!.textContent.replace(/\s+/g, '')
const FAIR = 22621

test('the year at the top follows from the height of one album', () => {
  const years = ['2026', '2026', '2026', '2025', '2025', '2025', '2025', '2025', '2024', '2024']
  const blocks = blocksOf(years.map((year) => ({ start_date: `${year}-03-05` }) as Album))
  expect(blocks.map(({ year, children }) => [year, children.length])).toEqual([
    ['2026', 3],
    ['2025', 5],
    ['2024', 2],
  ])
  const [height, bar] = [400, 42]
  const tops = blocks.map((_, place) => topOf(blocks, place, height, bar))
  // The bar is taken off each start but the first: 3 * 400 - 42 = 1158 and 8 * 400 - 42 = 3158.
  expect(tops).toEqual([0, 1158, 3158])
  expect(tops.map((top) => yearAt(blocks, top, height, bar))).toEqual(['2026', '2025', '2024'])
  // One pixel before 1158 the first block still counts. The last one ends at 10 * 400 - 42 = 3958,
  // so 9000 has no year.
  expect(yearAt(blocks, 1157, height, bar)).toBe('2026')
  expect(yearAt(blocks, 9000, height, bar)).toBeUndefined()
})

test('a picture takes one star from each user', async () => {
  const { server } = await openApp({ path: `/pagepublic/titbits/titbitListInfo/index?id=${FAIR}`, user: 1 })
  const { highlights } = server.control.world
  const picture = highlights.filter(({ product_id }) => product_id === FAIR)[1]!
  const before = picture.star_count
  await page.getByRole('button', { name: '照片2', exact: true }).click()
  const star = page.getByRole('button', { name: '点赞' })
  await expect.element(star).toHaveTextContent(String(before))
  await star.click()
  await expect.element(star).toHaveAttribute('aria-pressed', 'true')
  // The second tap must neither add another star nor take the first one back.
  await star.click()
  await expect.element(star).toHaveTextContent(String(before + 1))
  expect(picture.star_count).toBe(before + 1)
})

test('picked files go up one by one, and only one that was refused is sent again', async () => {
  const { server } = await openApp({ user: 1 })
  const sent: string[] = []
  let refuses = 'b.png'
  useTransport({
    request: server.fetch,
    async upload({ address, form, header }) {
      const { name } = form.get('field') as File
      sent.push(name)
      // The refusal comes with HTTP status 200; only the status within the body tells that the
      // file was not taken.
      if (name === refuses) return { statusCode: 200, data: '{"status":400,"message":"图片过大"}' }
      const reply = await server.fetch(new Request(address, { method: 'POST', body: form, headers: header }))
      // It arrives, but nobody hears of it.
      if (name === 'a.png') throw new Error('网络超时')
      return { statusCode: reply.status, data: await reply.text() }
    },
  })
  const picked = ['c.png', 'b.png', 'a.png'].map((name) => {
    const file = new File(['picture'], name, { type: 'image/png' })
    return { t: 'image' as const, image: 'data:,', size: file.size, file }
  })
  // Has to come before the page opens, which takes the files as it sets up its queue. Taking
  // empties the store, so opening the page again adds nothing.
  handPicked(picked)
  await open('/pagepublic/titbits/uploadList/index', { id: FAIR })
  await expect.poll(text).toContain('共3张（上传成功2；列队中0；失败1）')
  // The queue is worked off from its end, so the file at the end of the list goes first. The name
  // a.png stands here once: after the lost answer the server's count had grown, so it passed for
  // sent.
  expect(sent).toEqual(['a.png', 'b.png', 'c.png'])

  // It waits there also when the page has been left.
  back()
  await open('/pagepublic/titbits/uploadList/index', { id: FAIR })
  refuses = ''
  await page.getByRole('button', { name: '上传失败 重新传' }).click()
  await expect.poll(text).toContain('共3张（上传成功3；列队中0；失败0）')
  // Three records in all: neither the lost answer nor the retry has stored a picture twice.
  const added = server.control.world.highlights.filter(({ uid }) => uid === 1)
  expect(added.map(({ product_id }) => product_id)).toEqual([FAIR, FAIR, FAIR])
})

test('of what was on its way as the app ended, only what the server lacks is to be picked again', async () => {
  const app = await openApp({ user: 1 })
  const { highlights } = app.server.control.world
  const count = highlights.length
  // Here a.png is last and so goes out first, while b.png still waits.
  const files = ['b.png', 'a.png'].map((name) => new File(['picture'], name, { type: 'image/png' }))
  handPicked(files.map((file) => ({ t: 'image' as const, image: 'data:,', size: file.size, file })))
  useTransport({
    request: app.server.fetch,
    async upload({ address, form, header }) {
      await app.server.fetch(new Request(address, { method: 'POST', body: form, headers: header }))
      // A promise that never settles keeps the first upload under way, so the queue can't go on to
      // the second.
      return new Promise(() => {})
    },
  })
  await open('/pagepublic/titbits/uploadList/index', { id: FAIR })
  await expect.poll(() => highlights.length).toBe(count + 1)
  await restartApp(app)
  // The server has a.png although no answer came, so only b.png is asked for.
  await expect.poll(text).toContain('1个文件未上传完，请重新选择：b.png')
})
