/*
 * Runs the upload from picked file to stored address against a transport and a picker that the
 * tests put in. `storage` sets how the transport answers and collects each form in `sent`, which
 * the tests read afterwards. What the user is told is read from the notice on show, so every test
 * starts with a fresh run, an opened storage and an empty `sent`.
 */
import { beforeEach, expect, test } from 'vitest'
import { shownNotice } from '@/platform/messages'
import { useTransport, type Upload } from '@/platform/network'
import { startRun } from '@/platform/run'
import { openStorage } from '@/platform/storage'
import { useVendors } from '@/platform/vendors'
import { timeOf } from '@/utils/dates'
import { sampleVideo } from '../../sample/pictures'
import { objectKey, pickVideo, uploadFiles } from './upload'

const policy = {
  host: 'https://files.example',
  policy: 'p',
  AccessKeyId: 'id',
  signature: 's',
  'x-oss-signature-version': 'v',
  'x-oss-credential': 'c',
  'x-oss-date': 'd',
  'x-oss-security-token': 't',
}
const picture = (name: string) => new File([name], name, { type: 'image/png' })
const sent: FormData[] = []

/** The storage answers each file after so many ms, with a status; a status of 0 is no answer. */
function storage(answers: Record<string, [wait: number, status: number]>, policyStatus = 200) {
  useTransport({
    request: async () => Response.json({ status: policyStatus, message: '', data: policy }),
    async upload({ form }: Upload) {
      // Noted before the wait, so `sent` has the order of sending, whichever file arrives first.
      sent.push(form)
      const [wait, statusCode] = answers[(form.get('file') as File).name]!
      await new Promise((resolve) => setTimeout(resolve, wait))
      // A rejection stands for no answer at all and leads to the `lost` message; a status such as
      // 403 is an answer and leads to the general one.
      if (!statusCode) throw new Error('lost')
      return { statusCode, data: '' }
    },
  })
}

beforeEach(async () => {
  startRun()
  await openStorage()
  sent.splice(0)
})

// The name's ending wins over the type. In "archive.v2/photo" the dot belongs to a folder, so the
// type gives ".png"; with neither, the key has no ending.
test.for([
  ['IMG_01.JPG', 'image/jpeg', '.jpg'],
  ['archive.v2/photo', 'image/png', '.png'],
  ['photo.../../x', '', ''],
  ['报价 v1.2#3.Png', 'image/png', '.png'],
  ['record', 'video/mp4', '.mp4'],
])('the key of %s (%s) ends in "%s"', ([name = '', type = '', ending]) => {
  const now = timeOf('2024-03-05 10:00')
  const key = objectKey({ name, type }, now)
  expect(key.slice(0, 6)).toMatch(/^[A-Za-z\d]{6}$/)
  // Month and day are not padded: 5 March 2024 gives "202435", followed by the time.
  expect(key.slice(6)).toBe(`202435${now}${ending}`)
})

test('files get their addresses in the order of arrival, and the storage its fields in its own', async () => {
  // The first file takes 20 ms and the second none, so the second arrives first and its address
  // leads the list.
  storage({ 'a.png': [20, 200], 'b.png': [0, 200] })
  const stored = uploadFiles([picture('a.png'), picture('b.png')], { title: '图片上传中' })
  expect(shownNotice()).toMatchObject({ isBusy: true, title: '图片上传中', mask: false })
  const keys = (await stored).map((address) => address.replace('https://files.example/', ''))
  expect(keys).toEqual([sent[1]!.get('key'), sent[0]!.get('key')])
  expect(shownNotice()).toBeUndefined()
  // Leaves out the key, which is partly random, and the file, which is checked below.
  expect([...sent[0]!].slice(1, -1)).toEqual([
    ['policy', 'p'],
    ['OSSAccessKeyId', 'id'],
    ['x-oss-signature-version', 'v'],
    ['x-oss-credential', 'c'],
    ['x-oss-date', 'd'],
    ['x-oss-signature', 's'],
    ['x-oss-security-token', 't'],
    ['success_action_status', '200'],
  ])
  expect([...sent[0]!.keys()].at(-1)).toBe('file')
})

test.for<[title: string, policyStatus: number, status: number, lost: string | undefined, message: string | undefined]>([
  ['the policy is refused', 300, 200, undefined, '当前网络不佳~ 请重新上传'],
  ['one file is refused', 200, 403, '上传图片失败', '当前网络不佳~ 请重新上传'],
  ['one gets no answer', 200, 0, '上传图片失败', '上传图片失败'],
  ['one gets no answer and nothing is to be said', 200, 0, '', undefined],
])('there are no addresses when %s', async ([, policyStatus, status, lost, message]) => {
  // The first file always gets status 200, yet its address must not be returned when the other
  // fails.
  storage({ 'a.png': [0, 200], 'b.png': [10, status] }, policyStatus)
  expect(await uploadFiles([picture('a.png'), picture('b.png')], { title: '上传中...', lost })).toEqual([])
  expect(shownNotice()?.title).toBe(message)
})

// The type is checked before the content: plain text is turned away by its type, while text that
// calls itself a video fails only when it is read. Whole seconds count for the limit, so the
// sample must last at least 2 to exceed 1.
test.for<[what: string, type: string, longest: number, message: string | undefined]>([
  ['a few seconds of video', 'video/mp4', 1, '该视频长度大于1秒，请重新上传！'],
  ['a few seconds of video', 'video/mp4', 600, undefined],
  ['a text', 'text/plain', 600, '只能选择视频'],
  ['a text', 'video/mp4', 600, '无法读取该视频，请换一个'],
])('of %s, called %s, where %i seconds may be, it says %s', async ([what, type, longest, message]) => {
  const content = what === 'a text' ? 'text' : await (await fetch(sampleVideo)).blob()
  useVendors({ pickFiles: async () => [new File([content], 'clip.mp4', { type })] })
  // A message and a video exclude each other: whenever something is said, nothing is returned.
  expect((await pickVideo(longest))?.name).toBe(message ? undefined : 'clip.mp4')
  expect(shownNotice()?.title).toBe(message)
})
