/*
 * Plays through how people take part in a fair, in a browser against a test server: invitations,
 * staff cards, registration, booths and tickets. The first test calls the pure helpers directly,
 * and the others go through the app by buttons, texts and placeholders as a user would. Several of
 * them also read the server's `world`, to compare what a screen says with what was stored, or
 * change it behind the app's back. Where a second person takes over, the same server is handed to
 * another openApp, which carries over what the first one did.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import type { Ticket } from '@/api/records/fair'
import type { FairCard, FairInvitation } from '@/api/records/pass'
import { newForm } from '@/components/form/fields'
import { open, topPage } from '@/platform/pages/stack'
import { timeOf } from '@/utils/dates'
import { answered, arriveAt, askFrom, openApp, restartApp } from '../../../test/app'
import { listenTo } from '../../../test/asked'
import { passSecond } from '../../../test/clock'
import { thumbnail } from './exhibitorCardList/thumbnail'
import { answersFrom, offeredTickets, othersWith } from './menpiaoBuy/tickets'
import { holderOf } from './myList/pass'
import { fairAbove, hasBegun } from './received'
import { restOf } from './registration/registration'

/**
 * With `exact` a string must be the whole name, so 邀请 doesn't also find 接受邀请. A regular expression
 * ignores it and serves names that have more in them than the test cares about.
 */
const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
/**
 * A text may stand in several places at once, and a locator with more than one match fails the
 * check, so the last match is taken.
 */
const says = (text: string) => expect.element(page.getByText(text, { exact: true }).last()).toBeVisible()
const confirm = () => page.getByRole('alertdialog').getByRole('button', { name: '确定' }).click()
const folder = 'pagepublic/exhibition'

/**
 * `place` counts from 0 among fields with the same placeholder: 1 means the second person of a
 * form that repeats its questions.
 */
async function fill(answers: Record<string, string>, place = 0) {
  for (const [prompt, answer] of Object.entries(answers)) await page.getByPlaceholder(prompt).nth(place).fill(answer)
}

test('what invitations, passes and tickets say', () => {
  const to = (zhanhui_name: string) =>
    ({ zhanhui_name, kz_start_time: '2026-03-12 09:00:00', kz_end_time: '2026-03-14' }) as FairInvitation
  // A row gets a heading where its fair differs from that of the row before. For a, a, b, a these
  // are rows 0, 2 and 3, so a fair that comes again later is named again.
  const rows = [to('a'), to('a'), to('b'), to('a')]
  expect(rows.map((_, place) => fairAbove(rows, place)?.name)).toEqual(['a', undefined, 'b', 'a'])
  expect(fairAbove(rows, 0)!.time).toBe('2026年03月12日 ~ 03月14日')
  // One minute to either side of the start at 09:00.
  const at = (time: string) => hasBegun(rows[0]!, timeOf(time))
  expect([at('2026-03-12T08:59'), at('2026-03-12T09:01')]).toEqual([false, true])

  // The key ends in a blank, and holderOf looks it up just so; without the blank the name would
  // come out empty. The answer for the company is absent, so `mer_name` becomes '' and doesn't
  // fall back to 梅川, which counts only for those who aren't visitors.
  const card = { name: '李梅', czs_name: '梅川', svg_id: 'x-menpiao', order_extend: { '联系人名称 ': '王建国' } }
  expect(holderOf(card as unknown as FairCard, true)).toMatchObject({
    lxrName: '王建国',
    mer_name: '',
    svg_id: 'menpiao',
  })
  expect(holderOf({ ...card, svg_id: 'N1-A01' } as unknown as FairCard, false)).toMatchObject({
    lxrName: '李梅',
    mer_name: '梅川',
    svg_id: 'N1-A01',
  })
  // The height keeps the picture's proportions: 92 / 184 * 100 = 50.
  expect(thumbnail('a', { width: 184, height: 100 })).toBe('a?x-oss-process=image/resize,w_92,h_50')

  const ticket = (zhanwei_type2: string, stock: number) => ({ zhanwei_type2, stock, num: 3 }) as Ticket
  // Type 1 gets what is in stock with a `zhanwei_type2` of at most 1, which is one ticket, as the
  // second has a stock of 0. Type 2 gets those above 1, which are two.
  const menpiao_sku = [ticket('1', 5), ticket('1', 0), ticket('2', 5), ticket('3', 5)]
  expect(['1', '2'].map((type) => offeredTickets({ menpiao_sku }, type).length)).toEqual([1, 2])
  // A ticket for 3 leaves 2 besides the buyer; for sponsors the number is left open.
  expect(['1', '2'].map((type) => othersWith(menpiao_sku[0]!, type))).toEqual([2, undefined])
  // Company and phone are left out altogether, so that spreading the result over a form keeps what
  // is there. The email is always given, even when empty, and so replaces the old one.
  expect(answersFrom({ company: [], name: '沈', tel_cell: [], email: [] })).toEqual({ name: '沈', email: '' })

  const options = [1, 2].map((value) => ({ text: '', value }))
  // The saved answer is the single string '1,2' and has to come back as a list of strings,
  // although the options hold numbers.
  const checks = { name: 'topics', label: '', kind: 'checks', options } as const
  const rest = [newForm([checks, { name: 'logo', label: '', kind: 'pictures' }], { topics: '1,2' }), newForm([checks])]
  expect(restOf(rest.slice(0, 1))).toEqual({ topics: ['1', '2'], logo: '' })
})

/**
 * Opens the list within the running app, so openApp has to come first.
 */
const openVisitors = () => open('/pagepublic/exhibition/touristList/list', { id: 22600, type: 2, is_czs: 1, can_yq: 1 })

test('an exhibitor invites a visitor, who accepts', async () => {
  const { server } = await openApp({ user: 2 })
  await openVisitors()
  await expect.element(button('全部(120)')).toBeVisible()
  // Has to start before the taps, as both the refused invitation and the repeated one are counted
  // below.
  const asked = listenTo(server)
  // Mere words.
  await page.getByText('暂不受邀').first().click()
  // Refuses one request only. The first tap shows the server's own message, the second goes
  // through, and the row then says 1次 because the refused one doesn't count.
  server.control.fail({ path: '/api/store/product/czs_yq', status: 400, message: '名额已满', times: 1 })
  await button('邀请').first().click()
  await says('名额已满')
  await button('邀请').first().click()
  await says('1次')
  expect(asked('/api/store/product/czs_yq/22600')).toHaveLength(2)
  await page.getByRole('tab', { name: '我的邀请' }).click()
  await expect.element(button('全部(6)')).toBeVisible()
  await says('上海建国塑料制品有限公司')

  // The guest now uses the same server, where the invitation from above is waiting.
  await openApp({ path: '/pagepublic/exhibition/myList/index?tabIndex=3', user: 1, server })
  await says('上海梅川塑机配件有限公司')
  await button('接受邀请').first().click()
  await expect.element(button('打电话 约时间').first()).toBeVisible()
  // The button could change without anything being stored, so the server's record is checked too.
  expect(server.control.world.fairInvitations[0]).toMatchObject({ guest: 1, czs_id: 208, status: 1 })

  // A word that was searched for stays with its tab.
  await button('搜索公司名、产品分类、所在地、姓名').click()
  await arriveAt(`${folder}/myList/search`)
  await page.getByRole('searchbox').fill('挤出')
  await button('搜索').click()
  await says('南京科挤机械科技有限公司')
  await expect.element(page.getByText('宁波海科塑机有限公司')).not.toBeInTheDocument()
  await page.getByRole('tab', { name: '观众证' }).click()
  await button('出示观展证').first().click()
  await expect.element(page.getByRole('dialog')).toHaveTextContent('观展证')
})

test('an exhibitor lets staff invite, who then may', async () => {
  const { server } = await openApp({ user: 2 })
  await openVisitors()
  await button(/^邀请授权/).click()
  // Nothing has been entered yet, so this is refused.
  await button('确认授权').click()
  await says('请输入员工号码')
  await button('添加多一个').click()
  await button('添加多一个').click()
  const phones = page.getByLabelText('员工手机号码')
  // Two fields were added, but only the first and the last are filled. One left empty between them
  // must not hold up the confirmation.
  await phones.first().fill('13800000003')
  await phones.last().fill('13800000009')
  await button('确认授权').click()
  await says('13800000009')
  // Only this number goes; 13800000003 stays authorised, and user 3 relies on that below.
  await button('删除13800000009').click()
  await confirm()
  await expect.element(page.getByText('13800000009')).not.toBeInTheDocument()

  await openApp({ user: 3, server })
  await openVisitors()
  await button('邀请').first().click()
  await says('1次')
})

test('whoever answers for a company vouches for the people it registers', async () => {
  const { server } = await openApp({ path: '/pagepublic/exhibition/exhibitorPassApplication/index?id=22600', user: 1 })
  await button('获取验证码').click()
  await says('请选择关联公司')
  await button('公司名称').click()
  await arriveAt(`${folder}/exhibitorMyCard/merList`)
  // Confirming the list without a choice is refused and stays on the page.
  await button('确定').click()
  await says('请选择公司')
  await page.getByRole('radio', { name: /佛山市德塑/ }).click()
  await button('确定').click()
  await arriveAt(`${folder}/exhibitorPassApplication/index`)

  const person = { 请填写参展人姓名: '张三', 请填写公司职位: '工程师', 请填写接收邮箱: 'zhang@example.com' }
  // This number belongs to the person who answers for the chosen company, so it may not be used
  // for someone who is registered.
  await fill({ ...person, 请填写联系方式: '13902026037' })
  await button('增加更多参展人员').click()
  await says('手机号码不能与负责人手机号码一致')
  await expect.element(page.getByPlaceholder('请填写联系方式')).toHaveValue('')
  // Only the number was emptied, so the other answers needn't be typed again.
  await fill({ 请填写联系方式: '13812345678' })
  await button('增加更多参展人员').click()
  await says('#2')
  // The second person gets the first one's number on purpose; this is noticed only when the form
  // is submitted.
  await fill({ ...person, 请填写参展人姓名: '李四', 请填写联系方式: '13812345678' }, 1)

  await button('获取验证码').click()
  await says('短信验证码发送成功')
  await button('提交参展信息').click()
  await says('请填写关联手机验证码')
  // This code is wrong, but the doubled number is complained of first. Only when that is changed
  // does the next attempt get as far as the code.
  await fill({ 请输入验证码: '654321' })
  await button('提交参展信息').click()
  await says('多个联系方式不能重复，请重新填写')
  await fill({ 请填写联系方式: '13812345679' }, 1)
  await button('提交参展信息').click()
  await says('验证码错误或已过期')
  await fill({ 请输入验证码: '123456' })
  await button('提交参展信息').click()
  await arriveAt(`${folder}/informationRegisterSuccess/index`)
  // The person entered last comes first, so 李四 stands before 张三. Both cards name 202, the company
  // that was chosen.
  const cards = server.control.world.fairCards.slice(0, 2)
  expect(cards.map(({ name, czs_id }) => [name, czs_id])).toEqual([
    ['李四', 202],
    ['张三', 202],
  ])
})

test('a conference asks each person, and then once for all; the chosen company stays marked', async () => {
  const { server } = await openApp({ path: '/pagepublic/exhibition/informationRegister/index?id=22603', user: 1 })
  await button('公司名称').click()
  await page.getByRole('radio', { name: /南京科挤/ }).click()
  await button('确定').click()
  await arriveAt(`${folder}/informationRegister/index`)
  // Opens the list a second time only to see that the earlier choice is still marked there.
  await button('公司名称').click()
  await expect.element(page.getByRole('radio', { name: /南京科挤/ })).toBeChecked()
  await button('确定').click()
  await arriveAt(`${folder}/informationRegister/index`)

  await fill({ 请填写参会人姓名: '张三', 请填写联系方式: '13812345678' })
  // The person's own question, about the dinner, is complained of before the one that is asked
  // once for all, about the arrival.
  await button('提交参会信息').click()
  await says('请选择是否参加晚宴')
  // Without `exact` this would also match longer texts such as 请选择是否参加晚宴.
  await page.getByText('参加', { exact: true }).click()
  await button('提交参会信息').click()
  await says('请选择到达方式')
  await button('到达方式').click()
  await page.getByRole('option', { name: '高铁' }).click()
  await button('获取验证码').click()
  await fill({ 请输入验证码: '123456' })
  await button('提交参会信息').click()
  await arriveAt(`${folder}/informationRegisterSuccess/index`)
  // An array has to match in length too, so exactly one person was registered.
  expect(server.control.world.registered).toMatchObject([{ name: '张三', company: '南京科挤机械科技有限公司' }])
})

test('the code at the entrance leads to its fair, and back to it', async () => {
  await openApp({ path: '/pagepublic/exhibition/exhibitorUserRegistration/index?appQRcode=1&id=22603', user: 1 })
  await button('公司名称').click()
  await button('新增公司').click()
  await page.getByRole('textbox', { name: '公司名称' }).fill('宁波海科塑机有限公司')
  await button('添加').click()
  await says('当前展商已存在该公司名称')
  await confirm()
  await arriveAt(`${folder}/exhibitorUserRegistration/index`)
  // Everything about the person is filled in, so the complaint that is left concerns the linked
  // phone number.
  const answers = { 请填写参展人姓名: '张三', 请填写联系方式: '13812345678', 请填写公司职位: '工程师' }
  await fill({ ...answers, '请填写邮箱/email': 'a@example.com' })
  await button('提交参展信息').click()
  await says('请填写关联手机号')
})

test('an order of a stand brings cards for the staff', async () => {
  const { server } = await openApp({ user: 1 })
  const { world } = server.control
  // The sample world must hold an order with `is_czs`; without one, reading `order.mer_id` below
  // would throw.
  const order = world.orders.find(({ is_czs }) => is_czs)!
  // The & and the blanks in the name show that it is escaped on its way through the address;
  // otherwise it would be cut off at the &.
  const query = { id: 22602, mer_id: order.mer_id, merName: '塑展 & 会议', czs_id: 1, order_id: order.order_id }
  await open('/pagepublic/exhibition/exhibitorCard/index', query)
  await says('塑展 & 会议')
  const person = (name: string) => ({
    请输入您的参展人姓名: name,
    请输入您的身份证或护照: '310',
    请输入您的联系方式: '13812345678',
    请输入接收二维码的邮箱: 'a@example.com',
  })
  // An empty form can't be followed by another one.
  await button('添加多一个名额').click()
  await says('请输入您的参展人姓名')
  // A new form is put on top of the earlier ones, so filling the first place reaches the fresh one
  // in each round.
  for (const name of ['甲', '乙']) {
    await fill(person(name))
    await button('添加多一个名额').click()
  }
  // The form on top is still empty, so the page asks before it goes on. Cancelling keeps
  // everything, and once 丙 is filled in the same button goes on without a question.
  await button(/^下一步/).click()
  await says('是否提交')
  await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).click()
  await fill(person('丙'))
  await button(/^下一步/).click()
  await arriveAt(`${folder}/exhibitorCardList/index`)
  const names = () => world.fairCards.filter(({ uid }) => uid === 1).map(({ name }) => name)
  // The latest first.
  expect(names()).toEqual(['丙', '乙', '甲'])
  expect(order.is_piliang).toBe(1)

  await button('申请展商证').click()
  await arriveAt(`${folder}/exhibitorCard/index`)
  await button('选择参展人员').click()
  await arriveAt(`${folder}/personnelList/index`)
  for (const name of [/甲/, /丙/]) await page.getByRole('checkbox', { name }).click()
  await says('公司人才库 (共3人，已选中2人)')
  await button('确定').click()
  await arriveAt(`${folder}/exhibitorCard/index`)
  const shown = () =>
    page
      .getByPlaceholder('请输入您的参展人姓名')
      .elements()
      .map((field) => (field as HTMLInputElement).value)
  // The two ticked persons come below the empty form, 丙 before 甲 although 甲 was ticked first. The
  // fields are read again until they are there.
  await expect.poll(shown).toEqual(['', '丙', '甲'])
  await button(/^下一步/).click()
  await confirm()
  await arriveAt(`${folder}/exhibitorCardList/index`)
  // The fifth button, counted from 0: three cards from the first round and two from the second.
  await expect.element(button(/出示展商证/).nth(4)).toBeVisible()
  await button(/出示展商证/)
    .first()
    .click()
  await expect.element(page.getByRole('dialog')).toHaveTextContent('欢迎莅临观展N1')
})

test('all persons of a form come back after a restart, but not their papers', async () => {
  const app = await openApp({ user: 1 })
  await open('/pagepublic/exhibition/exhibitorCard/index', { id: 22602, order_id: 1 })
  for (const name of ['甲', '乙', '丙']) {
    await fill({
      请输入您的参展人姓名: name,
      请输入您的身份证或护照: '310',
      请输入您的联系方式: '13812345678',
      请输入接收二维码的邮箱: 'a@example.com',
    })
    await button('添加多一个名额').click()
  }
  // The forms now stand as empty, 丙, 乙, 甲. The second of these buttons removes 乙, as the empty
  // form on top has none.
  await button('删除').nth(1).click()
  await confirm()
  const shown = (prompt: string) =>
    page
      .getByPlaceholder(prompt)
      .elements()
      .map((field) => (field as HTMLInputElement).value)
  await expect.poll(() => shown('请输入您的参展人姓名')).toEqual(['', '丙', '甲'])
  await restartApp(app)
  await expect.poll(() => shown('请输入您的参展人姓名')).toEqual(['', '丙', '甲'])
  // Three empty strings, not an empty list: the fields are back, but without the 310 that was
  // typed into them.
  expect(shown('请输入您的身份证或护照')).toEqual(['', '', ''])
})

test('a booth that somebody else has bought leads back to its plan, which sells it no more', async () => {
  const { server } = await openApp({ path: '/pages/zhpmt/index?id=22600&area=N1 注塑馆', user: 1 })
  await button('标准展位').click()
  const offers = page.getByText(/可售卖展位 \d+个/)
  // Read before the booth is lost, as the last check expects exactly one fewer.
  const count = Number(/\d+/.exec(offers.element().textContent))
  await open('/pagepublic/exhibition/booth/index', { id: 22600, unique: 'stand-N1-H08' })
  // Waits until the page has loaded the booth as free; only then is it sold behind the page's
  // back.
  await expect.element(button('购买此展位')).toBeEnabled()
  const stands = server.control.world.halls.flatMap(({ stands }) => stands)
  // Any company that already holds a stand will do as the other buyer.
  stands.find(({ id }) => id === 'N1-H08')!.company = stands.find(({ company }) => company)!.company
  await button('购买此展位').click()
  await says('展位刚被买走，请选择其他展位')
  await arriveAt('pages/zhpmt/index')
  await expect.element(offers).toHaveTextContent(`${count - 1}个`)
})

test('a card for oneself names a company of the chosen fair', async () => {
  await openApp({ user: 1 })
  await open('/pagepublic/exhibition/myList/index')
  await button('申请展商证').click()
  await arriveAt(`${folder}/exhibitorMyCard/index`)
  await button('公司名称').click()
  await says('请先选择展会哦~~')
  const chooseFair = async (name: string) => {
    await button('展会名称').click()
    await page.getByRole('radio', { name }).click()
    await button('确定').click()
    await arriveAt(`${folder}/exhibitorMyCard/index`)
  }
  const chooseCompany = async () => {
    await button('公司名称').click()
    await page.getByRole('radio').first().click()
    await button('确定').click()
    await arriveAt(`${folder}/exhibitorMyCard/index`)
  }
  await chooseFair('余姚塑料原料与改性技术展')
  await chooseCompany()
  // The chosen company belongs to the former fair, so a change of fair drops it and the field
  // shows its prompt again.
  await chooseFair('华东国际塑料工业展')
  await expect.element(button('公司名称')).toHaveTextContent('请选择公司名称')
  await chooseCompany()
  await fill({
    请输入您的参展人姓名: '王建国',
    请输入您的身份证或护照: '310',
    请输入您的联系方式: '13800000001',
    请输入接收二维码的邮箱: 'wang@example.com',
  })
  await button('立即生成我的展商证').click()
  await arriveAt(`${folder}/myList/index`)
  await says('联系人：王建国 宁波海科塑机有限公司')
  await button('我的展位').first().click()
  await arriveAt(`${folder}/company/index`)
})

test('the ticket chosen last is the one that is ordered', async () => {
  const { server } = await openApp({ user: 1 })
  await open('/pagepublic/exhibition/menpiaoBuy/index', { id: 22600, mer_id: 226, type: 1 })
  await says('免费')
  // The first cart asked for from here on takes 1200 ms and the next isn't held up. The answer for
  // the ticket tapped first therefore comes last and must not replace the other one.
  server.control.fail({ path: '/api/user/cart/create', delay: 1200, times: 1 })
  await page.getByRole('radio', { name: /任选一天/ }).click()
  await page.getByRole('radio', { name: /三天通行，含会刊/ }).click()
  await fill({ 请填写联系人名称: '王建国' })
  await button('参观关注产品').click()
  await arriveAt('pages/category/index')
  await button('注塑机').click()
  await button('保存').click()
  await arriveAt('pagepublic/exhibition/menpiaoBuy/index')
  await page.getByRole('switch', { name: '积分抵扣' }).click()
  await says('合计：¥467.40')
  // A request repeated within a short time counts as a second tap, so the clock is moved on before
  // ordering.
  passSecond()
  await button('立即登记报名').click()
  await arriveAt('pagePro/cashier/index')
  expect(topPage()!.query).toMatchObject({ pageType: 'zh' })
  // The order has to carry the sum that the page showed.
  expect(server.control.world.orders[0]).toMatchObject({ pay_price: '467.40', gz_list: [{ czs_name: '王建国' }] })
})

test('a business card leaves what was typed while it was on its way', async () => {
  const { phone, server } = await openApp({ user: 1 })
  await open('/pagepublic/exhibition/menpiaoBuy/index', { id: 22600, mer_id: 226, type: 1 })
  // Holds back the request until `mend`, so that the name is surely typed before the card has been
  // read.
  server.control.fail({ path: '/api/temp_key', held: true })
  // Both answers of the phone have to be ready before the tap that asks for them.
  phone.answers.permission = true
  phone.answers.files = [new File(['card'], 'card.png', { type: 'image/png' })]
  const name = page.getByPlaceholder('请填写联系人名称').first()
  await button('名片').click()
  await name.fill('李雷')
  server.control.mend()
  // The email comes from the card, so once it is there the card has been applied, and the check of
  // the name can't pass too early.
  await expect.element(page.getByPlaceholder('请填写您的邮箱').first()).toHaveValue('shen.xiaoyan@example.com')
  await expect.element(name).toHaveValue('李雷')
})

test('a company that was not entered after all answers nothing', async () => {
  const { server } = await openApp({ user: 1 })
  const query = { id: 22600, type: 'userRegistration' } as const
  const heard = await askFrom('/pagepublic/exhibition/exhibitorMyCard/merList', query)
  const enter = async (name: string) => {
    await button('新增公司').click()
    await page.getByRole('textbox', { name: '公司名称' }).fill(name)
    await button('添加').click()
  }
  // The company's request stays open while the user cancels; its answer comes only after `mend`
  // and must then reach nobody.
  server.control.fail({ path: '/api/store/product/czs_lst_select', held: true })
  await enter('错的公司')
  await button('取消').click()
  server.control.mend()
  await answered()
  expect(heard).not.toHaveBeenCalled()
  await enter('对的公司')
  // Looks at the very first call, where a late answer for the wrong company would show up.
  await expect.poll(() => heard.mock.calls[0]?.[0]).toEqual({ czs_name: '对的公司' })
})
