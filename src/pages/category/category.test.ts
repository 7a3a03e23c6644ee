/*
 * Covers the picker of industries, which answers the form that opened it and can also save the
 * choice as the user's interests. A mock registered with the page below stands for that form, so
 * the tests see exactly what it is told and when.
 */
import { expect, test, vi } from 'vitest'
import { page, type Locator } from 'vitest/browser'
import { nextTick } from 'vue'
import type { User } from '@/api/records/user'
import type { IndustryQuestion } from '@/composables/questions'
import { back, open, topPage } from '@/platform/pages/stack'
import { $getStorage } from '@/services/storage'
import { arriveAt, openApp } from '../../../test/app'

const branch = (name: string) => page.getByRole('button', { name, exact: true })
/**
 * The button for a whole group; it shows "-" while all of the group is chosen and "+" otherwise.
 */
const whole = (group: string) => page.getByRole('region', { name: group }).getByRole('button', { name: '全部' })
function tap(place: Locator) {
  ;(place.element() as HTMLElement).click()
  // Vue renders after the current tick, so the next tap waits for the updated page.
  return nextTick()
}
const below = 'pages/version/index'

/** Opens the picker for a form, and gives what that hears. */
async function ask(question: Partial<IndustryQuestion>) {
  const app = await openApp({ path: `/${below}`, user: 1 })
  const answered = vi.fn()
  const asking = topPage()!
  // The picker finds its listener by the id of the asking page and this key, so both have to match
  // what is passed on opening.
  asking.questions.set('industries', answered)
  const given = { title: '行业分类', ...question }
  await open('/pages/category/index', {}, { by: asking.id, key: 'industries', given })
  await expect.element(branch('注塑机')).toBeVisible()
  return { ...app, answered }
}

test('a form gets the choice in the order of the list, without what the list no longer has', async () => {
  // An id given as text, one as a number, and one that the list doesn't have.
  const { answered } = await ask({ values: ['304', 101, 99999] })
  await expect.element(page.getByRole('heading', { name: '行业分类' })).toBeVisible()
  await tap(branch('注塑机'))
  await tap(branch('热流道'))
  // With the two known ones taken out nothing is left to save, which shows that 99999 was dropped
  // and not kept unseen.
  await branch('保存').click()
  await expect.element(page.getByText('请选择后再保存')).toBeVisible()
  expect(answered).not.toHaveBeenCalled()

  await tap(whole('模具'))
  await expect.element(whole('模具')).toHaveTextContent('-')
  await tap(branch('热流道'))
  await expect.element(whole('模具')).toHaveTextContent('+')
  await tap(branch('热流道'))
  await expect.element(whole('模具')).toHaveTextContent('-')
  // The group is complete here, so this tap clears it. The two are then chosen in reverse, yet the
  // answer comes in the order of the list, with numbers for ids.
  await tap(whole('模具'))
  await tap(branch('热流道'))
  await tap(branch('注塑机'))
  await branch('保存').click()
  await arriveAt(below)
  expect(answered).toHaveBeenCalledExactlyOnceWith({ values: [101, 304], labels: ['注塑机', '热流道'] }, undefined)
})

test('interests are saved too, and who leaves during the message loses no other page', async () => {
  const { server, answered } = await ask({ values: [101], submit: 'savehobby' })
  // Fails a single time, so the same page can save on the second attempt.
  server.control.fail({ path: '/api/user/savehobby', status: 400, message: '请稍后再试', times: 1 })
  await branch('保存').click()
  await expect.element(page.getByText('请稍后再试')).toBeVisible()
  await expect.element(page.getByText('请稍后再试')).not.toBeInTheDocument()
  await branch('热流道').click()
  await branch('保存').click()
  await expect.element(page.getByText('保存成功')).toBeVisible()
  // Leaves while the message still stands. Were the picker to close itself after it regardless,
  // the page opened next would be lost.
  back()
  await open('/pages/brand/submit')
  await expect.element(page.getByText('保存成功')).not.toBeInTheDocument()
  expect(topPage()?.route).toBe('pages/brand/submit')
  expect(server.control.world.people.get(1)!.user.cate_ids).toBe('101,304')
  // The stored user takes the new interests and keeps the other fields, such as the nickname.
  expect($getStorage<User>('userInfo')).toMatchObject({ nickname: '王建国', cate_ids: '101,304' })
  expect(answered).toHaveBeenLastCalledWith({ values: [101, 304], labels: ['注塑机', '热流道'] }, undefined)
})
