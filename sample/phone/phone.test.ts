/*
 * Runs the app's own services against the played phone in a real browser, on both platforms where
 * they differ. Each test begins with start, which resets the run and returns the phone. From then
 * on the test acts as user and as outside world: it taps dialogs, sets answers in advance or
 * launches links. It then checks what the app shows, opens or sends. Calls that wait for a tap are
 * started without await, since their promise ends only after the tap.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { pages } from '@/config/pages'
import { globalData, pretendPlatform, type PlatformName } from '@/platform/device'
import { messages, shownNotice } from '@/platform/messages'
import { useTransport } from '@/platform/network'
import { relaunch, setUpPages, topPage } from '@/platform/pages/stack'
import { requestPayment } from '@/platform/payment'
import { startRun } from '@/platform/run'
import { openStorage, readStored, writeStored } from '@/platform/storage'
import { useVendors, vendors, type PermissionKind } from '@/platform/vendors'
import { initAliyunPush, onDeviceRegistered } from '@/services/aliyunpush'
import { $checkPermision } from '@/services/checkPermission'
import { downloadAndOpenFile } from '@/services/downloadAndOpenFile'
import { openMaps, routeAddress } from '@/services/openMaps'
import { $push } from '@/services/push'
import { uploadImageOne } from '@/services/uploadImageOne'
import { Xinstall } from '@/services/Xinstall'
import { installPhone } from '.'
import type { PermissionState } from './permissions'

/**
 * Gives a test a fresh app and phone. The order matters: the platform must be set before
 * installPhone, which picks the services by it, and storage must be open before the app reads from
 * it.
 */
async function start(platform: PlatformName = 'android', changes: Parameters<typeof installPhone>[0] = {}) {
  startRun()
  pretendPlatform(platform)
  globalData.platform = platform
  // Storage lives in this map, so nothing stored by one test reaches the next.
  const texts = new Map<string, string>()
  await openStorage({
    getItem: (key) => texts.get(key) ?? null,
    setItem: (key, text) => void texts.set(key, text),
    removeItem: (key) => void texts.delete(key),
    clear: () => texts.clear(),
  })
  // The app's real list of pages is used, but they render nothing; only the stack is of interest.
  setUpPages(
    pages,
    () => ({ render: () => null }),
    () => {},
  )
  return installPhone(changes)
}

const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
/**
 * Opening a page takes time, so this polls until one is on the stack and then returns it.
 */
const openedPage = () => vi.waitFor(() => expect(topPage()).toBeDefined()).then(() => topPage()!)

// Done after each test, so that fake timers do not leak even when the test that set them fails.
afterEach(() => vi.useRealTimers())

describe('permissions', () => {
  test('Android explains while it asks, and a second refusal leads to the settings', async () => {
    await start()
    // Held as a promise, because the dialog that it waits for has yet to be answered.
    const first = $checkPermision('camera', '相机或读取相册')
    await expect.poll(() => messages.explanation?.title).toBe('对摄像头/存储空间/照片权限申请说明')
    await tap('不允许')
    // The first refusal on Android is not final, and the check still gives true; the explanation
    // goes away with the dialog.
    expect(await first).toBe(true)
    expect(messages.explanation).toBeUndefined()

    const second = $checkPermision('camera', '相机或读取相册')
    await tap('不允许')
    // Now the state is never, so the check gives false and a dialog offers the settings.
    expect(await second).toBe(false)
    // Agrees to go to the settings, the one place where never can be changed; the switch there
    // makes the last check pass without a question.
    messages.dialogs[0]!.answer(true)
    await page.getByRole('switch', { name: '相机' }).click()
    await tap('‹ 返回 Veltora')
    expect(await $checkPermision('camera')).toBe(true)
  })

  // Each row holds platform, Android version, kind, state beforehand, expected result and the text
  // of the dialog. A row without text expects no dialog. True does not mean allowed: iOS gives
  // true for a call in the state never.
  test.for<[PlatformName, number, PermissionKind, PermissionState, boolean, string?]>([
    ['android', 34, 'call', 'never', false, '标签权限未打开，请前往设置打开权限'],
    ['android', 34, 'network', 'never', true],
    // Android 13 gave up this permission.
    ['android', 33, 'photoLibrary', 'undetermined', true],
    ['android', 32, 'photoLibrary', 'never', false, '标签权限未打开，请前往设置打开权限'],
    ['ios', 0, 'call', 'never', true],
    ['ios', 0, 'network', 'never', true, '标签权限未打开，请前往设置打开权限'],
    // The phone's own call will ask.
    ['ios', 0, 'location', 'undetermined', true],
    ['ios', 0, 'location', 'never', false, '标签权限未打开，请前往设置打开权限'],
  ])('%s %i: %s, %s', async ([platform, apiLevel, kind, state, allowed, text]) => {
    const phone = await start(platform, { apiLevel })
    // The network has no state on the phone, so the state in its rows is not applied. The cast
    // only satisfies the type.
    if (kind in phone.permissions) phone.permissions[kind as 'call'] = state
    expect(await $checkPermision(kind, '标签')).toBe(allowed)
    expect(messages.dialogs[0]?.options.content).toBe(text)
  })
})

describe('notices', () => {
  test.for(['android', 'ios'] as const)('%s: a tap opens the page that the notice names', async (platform) => {
    const phone = await start(platform, { badge: 3 })
    const bind = vi.fn()
    onDeviceRegistered(bind)
    // Called twice on purpose: the device must still be registered once.
    initAliyunPush()
    initAliyunPush()
    await expect.poll(() => bind).toHaveBeenCalledOnce()
    expect(globalData.deviceId).toBe('sample-device')

    // The first notice leads a web view to another host, the second to a page of the app, and it
    // is the second that has to end up on top.
    phone.tapNotice('/pages/webview/index?url=https%3A%2F%2Felsewhere.example', 3)
    phone.tapNotice('/pagePro/detail/index?id=7', 3)
    expect(await openedPage()).toMatchObject({ route: 'pagePro/detail/index', query: { id: '7' } })
    // Both taps carry the number 3. iOS ends at one less, 2, while Android ends at 0.
    expect(phone.device.badge).toBe(platform === 'ios' ? 2 : 0)
  })

  test('a message of the phone itself may hold its path as JSON within JSON', async () => {
    const phone = await start('ios')
    // Switched on after start, whose waiting is done by then, and before the push service sets up
    // its timers.
    vi.useFakeTimers()
    $push.init(Promise.resolve())
    // Text that cannot be parsed must not keep the next message from being handled.
    phone.tapMessage('no JSON')
    phone.tapMessage(JSON.stringify(JSON.stringify({ path: '/pagePro/detail/index?id=7' })))
    await vi.advanceTimersByTimeAsync(1000)
    expect(topPage()?.query).toEqual({ id: '7' })
    expect(phone.device.badge).toBe(0)
  })
})

describe('links by which the app was opened', () => {
  // Encoded as a whole, so its own "&uid=12" stays part of the page's address and does not mix
  // with the uid of the outer link.
  const product = encodeURIComponent('/pagePro/detail/index?id=7&uid=12')

  // Link, the uids to be bound in order, and the page to open. The first link names two, the
  // page's 12 before its own 34; an unknown page opens nothing.
  test.for<[string, string[], string | undefined]>([
    [`veltora://open?page=${product}&uid=34`, ['12', '34'], 'pagePro/detail/index'],
    ['veltora://open?uid=34', ['34'], undefined],
    ['veltora://open?page=%2FpagePro%2Fnowhere', [], undefined],
    ['', [], undefined],
  ])('%s', async ([link, bound, route]) => {
    const phone = await start()
    const bind = vi.fn()
    const attribution = new Xinstall(bind)
    attribution.openParamPage()

    // Launching stores the link and tells the listener; the check after it looks for arguments as
    // well. The expected calls show that a link still counts once.
    phone.launch(link)
    attribution.checkArguments()
    // Turns each uid into the argument list of one call: 12 and 34 become two calls with one
    // argument each.
    expect(bind.mock.calls).toEqual(bound.map((uid) => [uid]))
    if (route) expect((await openedPage()).route).toBe(route)
    else expect(topPage()).toBeUndefined()
  })

  test('attribution hears of each link once', async () => {
    const phone = await start('ios', { installedBy: { uid: 5, spread_uid: 6 } })
    const bind = vi.fn()
    new Xinstall(bind).openXinstall()
    // A second listener for the same install: the phone has cleared it after the first delivery,
    // so bind stays at one call.
    new Xinstall(bind).openXinstall()
    await expect.poll(() => bind.mock.calls).toEqual([[5]])
    expect(readStored('spread_uid')).toBe(6)

    // The phone calls the listener directly, so the second uid is expected at once, without
    // polling.
    phone.wakeUp({ uid: 8, shareParams: '/pagePro/detail/index?id=7' })
    expect(bind.mock.calls).toEqual([[5], [8]])
    expect((await openedPage()).query).toEqual({ id: '7' })
  })
})

describe('maps', () => {
  // The space and the ampersand in the name show whether it is encoded: unencoded, "&" would end
  // the parameter. They have to come out as %20 and %26.
  const hall = { latitude: 31.2, longitude: 121.5, name: '会展 A&B' }
  const here = { latitude: 31.03, longitude: 121.22 }
  const name = '%E4%BC%9A%E5%B1%95%20A%26B'

  // The expected addresses are written out in full, because each map app has its own parameters
  // and even the same app differs between the platforms.
  test.for([
    ['amap', 'android', `amapuri://route/plan/?sid=&did=&dlat=31.2&dlon=121.5&dname=${name}&dev=0&t=0`],
    ['amap', 'ios', `iosamap://path?sourceApplication=veltora&dlat=31.2&dlon=121.5&dname=${name}&dev=0&t=0`],
    ['qqmap', 'ios', `qqmap://map/routeplan?type=drive&to=${name}&tocoord=31.2,121.5&referer=veltora`],
    [
      'baidumap',
      'android',
      `baidumap://map/direction?origin=31.03,121.22&destination=name:${name}%7Clatlng:31.2,121.5&coord_type=wgs84&mode=driving&src=andr.baidu.openAPIdemo`,
    ],
    [
      'baidumap',
      'ios',
      `baidumap://map/direction?origin=31.03,121.22&destination=name:${name}%7Clatlng:31.2,121.5&mode=driving&src=ios.baidu.openAPIdemo`,
    ],
  ] as const)('%s on %s', ([app, platform, address]) => {
    expect(routeAddress(app, platform, hall, here)).toBe(address)
  })

  test('the installed map apps are offered once the own position is known', async () => {
    const phone = await start('android', { apps: ['com.tencent.map'] })
    // Makes the permission dialog answer itself with no, which leaves the state refused.
    phone.answers.permission = false
    await new openMaps(hall).handleNavigation()
    expect(shownNotice()).toMatchObject({ title: '获取当前位置失败，请尝试打开定位信息重试' })

    // Set directly, since the phone does not ask again for the location after a refusal.
    phone.permissions.location = 'allowed'
    void new openMaps(hall).handleNavigation()
    await expect.poll(() => messages.sheets[0]?.options.items).toEqual(['腾讯地图'])
    // Answers with the place in the list, here the only app installed.
    messages.sheets[0]!.answer(0)
    await tap('‹ 返回 Veltora')
    expect(phone.shown.screens.at(-1)).toMatchObject({ name: '腾讯地图' })
  })
})

describe('documents', () => {
  // Address, status of the download, whether the phone can open documents, the notice, and the
  // question that may follow. The first row has a capital ending and a query, and both must be
  // accepted. Only the spreadsheet leads to the question about another app; the picture, which
  // fails in the same way, does not.
  test.for([
    ['/uploads/价目表.PDF?v=2', 200, true, '文件打开成功', undefined],
    ['/uploads/list.pdf', 404, true, '操作失败: 下载失败，状态码: 404', undefined],
    ['/uploads/list.zip', 200, true, '操作失败: 不支持的文件类型', undefined],
    [
      '/uploads/list.xlsx',
      200,
      false,
      '操作失败: 没有应用可以打开此文件',
      '需要安装WPS Office才能打开此文件，是否现在安装？',
    ],
    ['/uploads/list.png', 200, false, '操作失败: 没有应用可以打开此文件', undefined],
  ] as const)('%s, %i', async ([address, status, opensDocuments, toast, question]) => {
    const phone = await start('android', { opensDocuments })
    // Comes back from the viewer by itself, so no tap is needed.
    phone.answers.back = true
    useTransport({ request: async () => new Response('content', { status }) })
    await downloadAndOpenFile(address)
    expect(shownNotice()).toMatchObject({ title: toast })
    expect(messages.dialogs[0]?.options.content).toBe(question)
  })

  test('the name of a document leads to no other folder', async () => {
    await start()
    useTransport({ request: async () => new Response('content') })
    const openDocument = vi.fn(async () => {})
    useVendors({ openDocument })
    // Decoded, the name would be "../..\合同.pdf". Both kinds of slash have to become underscores
    // before it reaches the phone.
    await downloadAndOpenFile('/uploads/..%2F..%5C合同.pdf')
    expect(openDocument).toHaveBeenCalledWith(expect.objectContaining({ name: '.._.._合同.pdf' }))
  })
})

test('a picked picture goes to the server under the name of its field', async () => {
  const phone = await start()
  phone.answers.permission = true
  // Taken in place of the browser's file picker, which a test could not operate here.
  phone.answers.files = [new File(['x'], 'a.png', { type: 'image/png' })]
  writeStored('token', 'abc')
  const upload = vi.fn(async () => ({ statusCode: 200, data: '{"status":200,"data":{"path":"/a.png"}}' }))
  useTransport({ upload })
  const done = vi.fn()
  await uploadImageOne('upload/image', done)
  expect(done).toHaveBeenCalledWith({ status: 200, data: { path: '/a.png' } })
  // The mock is declared without parameters, so its recorded call has to be cast before it can be
  // read.
  const [sent] = upload.mock.calls[0] as unknown as [{ address: string; form: FormData; header: object }]
  expect(sent.address).toMatch(/\/api\/upload\/image\/field$/)
  expect(sent.header).toEqual({ 'X-Token': 'Bearer abc' })
  // The order counts too: the name of the field comes before the file.
  expect([...sent.form.keys()]).toEqual(['filename', 'field'])
})

test('the server hears of a payment before the app does, and of a cancelled one never', async () => {
  await start()
  await relaunch('/pages/index/index')
  const request = vi.fn(async (_request: Request) => new Response('{}'))
  useTransport({ request })
  // The expectation is attached before the tap, so the rejection already has a handler when it
  // comes.
  const cancelled = expect(requestPayment('weixin', { timestamp: '17' })).rejects.toThrow('用户取消支付')
  await tap('取消')
  await cancelled
  // The payment was cancelled before the request to the server, so nothing may have been sent.
  expect(request).not.toHaveBeenCalled()

  const paid = requestPayment('weixin', { timestamp: '17' })
  await tap('确认支付')
  await paid
  const [sent] = request.mock.calls[0]!
  expect(new URL(sent.url).pathname).toBe('/sample/pay')
  // The phone adds timeStamp as a copy of timestamp, and the server gets both.
  expect(await sent.json()).toEqual({ config: { timestamp: '17', timeStamp: '17' } })
})

test('one-click sign-in gives its token only once the agreement is ticked', async () => {
  await start()
  const codes: string[] = []
  // Serves as callback for tokens and for events alike, so the codes form one list in the order in
  // which they came.
  const hear = ({ resultCode }: { resultCode: string }) => void codes.push(resultCode)
  const layout = { logo: '', slogan: '', loginText: '本机号码一键登录', agreements: [], controls: [] }
  vendors().oneClick!.getLoginToken(5000, layout, hear, hear, () => {})
  // The box is not ticked yet, so this tap must bring no token.
  await tap('本机号码一键登录')
  await page.getByRole('checkbox').click()
  await tap('本机号码一键登录')
  // First the page reports itself with 600001. The tap without the tick gives 700002 alone, the
  // tick 700003, and the second tap 700002 followed by 600000 with the token.
  expect(codes).toEqual(['600001', '700002', '700003', '700002', '600000'])
  // The page stays up after the token; the app has to close it itself.
  vendors().oneClick!.quitLoginPage()
  await expect.element(page.getByRole('checkbox')).not.toBeInTheDocument()
})
