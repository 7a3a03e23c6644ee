/*
 * Runs the chat page, and the list of chats, against a simulated server with a socket. A message
 * shows up in two places, as a bubble on the page and as a record in the server's world, and many
 * tests compare the two. Records pushed into the world reach the page through the history request,
 * while server.control.push sends them over the open socket, so a test decides which way a message
 * comes and in what order. What a user writes is marked as being sent until the server confirms
 * it, and tests wait for that mark to go before they build on the message.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { back, open, topPage } from '@/platform/pages/stack'
import { useStore } from '@/store/app'
import { startSession } from '@/store/session'
import { answered, createServer, openApp } from '../../../../test/app'

const CHAT = '/pagepublic/chat/customer_list/chat'
const BUYER = 1
const STORE = 2

/**
 * Looks in the top page alone, because a chat that lies beneath it in the stack has bubbles of its
 * own.
 */
const area = () => topPage()!.frame!.querySelector('.area')!
const bubbles = () => [...topPage()!.frame!.querySelectorAll('.bubble')].map(({ textContent }) => textContent)
/**
 * Gives the server's own array, so pushing to it changes the history that the page will load. It
 * throws if the buyer has no chat with that store.
 */
const messagesWith = ({ control }: ReturnType<typeof createServer>, store: number) =>
  control.world.chats.find(({ uid, mer_id }) => uid === BUYER && mer_id === store)!.messages
const write = async (text: string) => {
  await page.getByRole('textbox', { name: '输入内容' }).fill(text)
  // Has to be exact: the buttons for sending goods and for sending again contain the same word.
  await page.getByRole('button', { name: '发送', exact: true }).click()
}

test('what is written goes to the store, which answers', async () => {
  await openApp({ user: BUYER, path: `${CHAT}?mer_id=214&productId=21401` })
  await write('谢谢')
  await expect.poll(bubbles).toContain('谢谢')
  await expect.poll(() => bubbles().at(-1)).toContain('不客气')
  // The area counts its scrolling from the lower end. At 0 the newest message is in view, and
  // older ones lie at negative values.
  expect(area().scrollTop).toBe(0)
  // Elsewhere a sum loses its commas, and a sign its code.
  for (const text of ['1,200.00', 'A&amp;B']) await write(text)
  await expect.element(page.getByRole('status', { name: '发送中' })).not.toBeInTheDocument()
  expect(bubbles()).toContain('1,200.00')

  await page.getByRole('button', { name: '发送商品' }).click()
  await expect.poll(() => bubbles().join()).toContain('ABS')
  // The goods are offered once; after they are sent, the offer goes.
  await expect.element(page.getByRole('button', { name: '发送商品' })).not.toBeInTheDocument()
})

test('only pictures of the company are fetched', async () => {
  const { server } = await openApp({ user: BUYER, path: `${CHAT}?mer_id=214` })
  // The messages below are pushed over the socket, so it has to be open first.
  await expect.poll(() => useStore().socket?.connectStatus).toBe('open')
  const say = (msn: string, place: number) => {
    const data = {
      service_log_id: 1e9 + place,
      msn,
      msn_type: 3,
      send_type: 1,
      send_time: 2e9,
      create_time: '',
    } as const
    // The message goes into the history as well as over the socket, so page and server hold the
    // same.
    messagesWith(server, 214).push(data)
    server.control.push({ type: 'reply', data }, BUYER)
  }
  // An address on another host, one that merely leaves out the protocol, and a picture written
  // into the address itself. Each must turn into a notice, and only the path without a host
  // becomes a picture, whose bubble has no text.
  const strange = ['https://stranger.example/1.png', '//stranger.example/1.png', 'data:image/svg+xml,<svg/>']
  ;[...strange, '/pictures/product/box/1.svg'].forEach(say)
  await expect.poll(() => bubbles().slice(-4)).toEqual([...strange.map(() => '[内容已失效]'), ''])
  expect(area().querySelectorAll('img.picture')).toHaveLength(1)
})

test('neither older messages nor new ones move what is being read', async () => {
  const { server } = await openApp({ user: BUYER, path: `${CHAT}?mer_id=201` })
  await expect.poll(() => bubbles().length).toBe(30)
  // Keeps the element itself. If the page built it anew when older messages come, its place would
  // read as 0 and the test would fail.
  const first = topPage()!.frame!.querySelector('.message')!
  const topOf = () => Math.round(first.getBoundingClientRect().top)
  // Leaves time to measure after scrolling and before the older messages arrive.
  server.control.fail({ path: '/api/service/history', delay: 300 })
  // Goes further than there is to scroll, and the browser stops at the oldest message.
  area().scrollTop = -area().scrollHeight
  const top = topOf()
  await expect.poll(() => bubbles().length).toBe(36)
  // Six older messages have come in above, from 30 to 36, and the one being read has not moved.
  expect(topOf()).toBe(top)

  const last = {
    service_log_id: 1e9,
    msn: '还在吗',
    msn_type: 1,
    send_type: 1,
    send_time: 2e9,
    create_time: '',
  } as const
  messagesWith(server, 201).push(last)
  server.control.push({ type: 'reply', data: last }, BUYER)
  // Away from the newest message, a new one is only counted on this button. Pressing it is what
  // scrolls down.
  const more = page.getByRole('button', { name: '1条新消息' })
  await expect.element(more).toBeVisible()
  expect(topOf()).toBe(top)
  await more.click()
  expect(area().scrollTop).toBe(0)
})

test('nothing written is lost when the line drops, and nothing is sent twice', async () => {
  const { server } = await openApp({ user: BUYER, path: `${CHAT}?mer_id=207` })
  await expect.poll(() => bubbles().length).toBeGreaterThan(3)
  const { chats } = server.control.world
  const chat = chats.find(({ uid, mer_id }) => uid === BUYER && mer_id === 207)!
  const said = (text: string) => chat.messages.filter(({ msn }) => msn === text).length

  // Here the line stays down until dropSockets(false). Without an argument, as in the next test, a
  // new connection opens at once.
  server.control.dropSockets(true)
  await write('线断了')
  await expect.element(page.getByText('线断了')).toBeVisible()
  await expect.element(page.getByText('网络已断开')).toBeInTheDocument()
  expect(said('线断了')).toBe(0)
  // Leaving and opening the chat again shows that the unsent message outlives the page.
  back()
  await open(CHAT, { mer_id: 207 })
  await expect.element(page.getByText('线断了')).toBeVisible()

  server.control.dropSockets(false)
  useStore().socket!.initWebSocket()
  await expect.poll(() => said('线断了')).toBe(1)
  await expect.element(page.getByRole('status', { name: '发送中' })).not.toBeInTheDocument()
  // The waiting copy and the confirmed message must become one bubble, not two.
  expect(bubbles().filter((text) => text === '线断了')).toHaveLength(1)
})

test('what was written while the line was down stands before what has come since', async () => {
  const { server } = await openApp({ user: BUYER, path: `${CHAT}?mer_id=207` })
  await expect.poll(() => bubbles().length).toBeGreaterThan(3)
  const messages = messagesWith(server, 207)
  const message = (service_log_id: number, msn: string) =>
    ({ ...messages.at(-1)!, service_log_id, msn, msn_type: 1, send_type: 1 }) as const

  server.control.dropSockets()
  // Written while the line was down, so only the history can bring it.
  messages.push(message(1e8, '断线时写的'))
  // Held until mend(), so the newer message comes over the socket before the older one comes with
  // the history.
  server.control.fail({ path: '/api/service/history', held: true })
  useStore().socket!.initWebSocket()
  await expect.poll(() => useStore().socket!.connectStatus).toBe('open')
  messages.push(message(1e9, '刚写的'))
  server.control.push({ type: 'reply', data: messages.at(-1) }, BUYER)
  server.control.mend()
  await expect.poll(() => bubbles().slice(-2)).toEqual(['断线时写的', '刚写的'])
})

// Each row gives who looks, the chat left behind, the chat opened next and the sender's side: 1
// for the store, 0 for the customer.
test.each([
  ['a store', BUYER, { mer_id: 207 }, { mer_id: 201 }, 1],
  ['a customer', STORE, { mer_id: 208, userId: 1 }, { mer_id: 208, userId: 8 }, 0],
] as const)(
  'what %s has sent shows in no chat that was opened meanwhile',
  async (_who, user, first, next, send_type) => {
    const { server } = await openApp({ user })
    await open(CHAT, first)
    await expect.poll(() => bubbles().length).toBeGreaterThan(0)
    back()
    await open(CHAT, next)
    await expect.poll(() => bubbles().length).toBeGreaterThan(0)
    const shown = bubbles()
    // It names user 1 and no store. In the second row the open chat is with user 8, so the message
    // belongs elsewhere.
    const late = { service_log_id: 1e9, msn: '特价', msn_type: 1, send_type, send_time: 2e9, user: { uid: BUYER } }
    server.control.push({ type: 'reply', data: late }, user)
    // Without this wait the comparison could pass before the message has been handled.
    await answered()
    expect(bubbles()).toEqual(shown)
  },
)

test('what one writes at once waits for no history', async () => {
  const { server } = await openApp({ user: BUYER, path: `${CHAT}?mer_id=207` })
  await expect.poll(() => bubbles().length).toBeGreaterThan(3)
  // The history is never let go in this test, so a page that waited for it would not show the
  // message.
  server.control.fail({ path: '/api/service/history', held: true })
  await write('先问一句')
  await expect.poll(bubbles).toContain('先问一句')
  // Later it would count as failed.
  await expect.element(page.getByRole('status', { name: '发送中' }), { timeout: 5000 }).not.toBeInTheDocument()
})

test('a message is not confirmed by an older one with the same words', async () => {
  const { server } = await openApp({ user: BUYER, path: `${CHAT}?mer_id=207` })
  await write('在吗')
  await expect.poll(bubbles).toContain('在吗')
  await expect.element(page.getByRole('status', { name: '发送中' })).not.toBeInTheDocument()
  const { messages } = server.control.world.chats.find(({ uid, mer_id }) => uid === BUYER && mer_id === 207)!
  // The record of the first message, confirmed by now. It serves as the false confirmation below.
  const older = messages.findLast(({ msn }) => msn === '在吗')!

  // From here on nothing reaches the server, so no true confirmation can come for the second
  // message.
  useStore().socket!.socketTask!.send = () => {}
  await write('在吗')
  server.control.push({ type: 'send_chat', data: older }, BUYER)
  // Same words but an older record, so the second message must go on waiting.
  await expect.element(page.getByRole('status', { name: '发送中' })).toBeVisible()
})

test('what one user left unsent goes out under no other name', async () => {
  const { server } = await openApp({ user: BUYER, path: `${CHAT}?mer_id=207` })
  await expect.poll(() => bubbles().length).toBeGreaterThan(3)
  const { chats, signIn } = server.control.world
  // Counts over the chats of all users, so the text would be found under whichever name it went
  // out.
  const said = (text: string) => chats.filter(({ messages }) => messages.some(({ msn }) => msn === text)).length
  server.control.dropSockets(true)
  await write('我的报价')
  await expect.element(page.getByText('我的报价')).toBeVisible()

  server.control.dropSockets(false)
  const { token, user } = signIn(STORE)
  // Another user takes over in the running app, with the first one's message still unsent.
  startSession(token, user)
  await expect.poll(() => useStore().socket?.connectStatus).toBe('open')
  await open(CHAT, { mer_id: 207 })
  await write('别人的话')
  // Waits until the new user's message has arrived. Only then does the missing one show that it
  // was held back and not just late.
  await expect.poll(() => said('别人的话')).toBe(1)
  expect(said('我的报价')).toBe(0)
})

test('what the server never confirms can be sent again, but not twice', async () => {
  const { server } = await openApp({ user: BUYER, path: `${CHAT}?mer_id=207` })
  await expect.poll(() => bubbles().length).toBeGreaterThan(3)
  const { socket } = useStore()
  const link = socket!.socketTask!
  const { onmessage, send } = link
  const time = vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })

  // The first arrives, but its confirmation is lost; the second doesn't arrive.
  link.onmessage = null
  await write('收到了吗')
  link.send = () => {}
  await write('没收到')
  // Runs past the time the page waits for a confirmation, so both messages now count as failed.
  await time.advanceTimersByTimeAsync(10_000)
  time.useRealTimers()
  // The link has to work again before the button is pressed, or the new attempt would be lost too.
  Object.assign(link, { onmessage, send })
  const again = page.getByRole('button', { name: '重新发送' })
  await expect.poll(() => again.elements().length).toBe(2)
  await again.last().click()
  // One press, yet both buttons must go. The first message had reached the server and needs no
  // second sending, so each text ends up there once.
  await expect.element(again).not.toBeInTheDocument()
  const { messages } = server.control.world.chats.find(({ uid, mer_id }) => uid === BUYER && mer_id === 207)!
  for (const text of ['收到了吗', '没收到']) {
    expect(messages.filter(({ msn }) => msn === text)).toHaveLength(1)
    expect(bubbles().filter((bubble) => bubble === text)).toHaveLength(1)
  }
})

test("a store's people can take a message back", async () => {
  const server = createServer()
  await openApp({ user: STORE, server, path: `${CHAT}?mer_id=208&userId=8&userName=官方客服` })
  // The heading shows the customer's name, not the userName given in the path.
  await expect.element(page.getByRole('heading', { name: '顺德模具李师傅' })).toBeVisible()
  await write('发错了')
  await expect.poll(bubbles).toContain('发错了')
  await expect.element(page.getByRole('status', { name: '发送中' })).not.toBeInTheDocument()
  // Presses without letting go, because the menu belongs to a long press; a click would end it at
  // once.
  page
    .getByText('发错了')
    .element()
    .dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }))
  await page.getByRole('menuitem', { name: '撤回' }).click()
  await expect.element(page.getByText('你撤回了一条消息')).toBeVisible()
  expect(bubbles()).not.toContain('发错了')
})

test('the list of chats follows what happens in them, and so does the badge of the service', async () => {
  await openApp({ user: BUYER, path: '/pagepublic/chat/customer_list/index?type=0' })
  const platform = page.getByRole('button', { name: '平台客服' })
  await expect.element(platform).toHaveTextContent('照片就可以')
  await expect.element(platform.getByText('2', { exact: true })).toBeVisible()
  await platform.click()
  await expect.poll(() => useStore().platformServiceMsgNum).toBe(0)
  await write('稍后发您')
  await expect.poll(bubbles).toContain('稍后发您')
  // Leaving before the service answers is what makes its answer count as unread.
  back()
  await expect.element(platform).toHaveTextContent('稍后发您')
  // The answer comes when nobody looks at the chat any more.
  await expect.element(platform.getByText('1', { exact: true })).toBeVisible()
  expect(useStore().platformServiceMsgNum).toBe(1)
})
