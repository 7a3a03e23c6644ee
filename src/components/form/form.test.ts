/*
 * Tests forms on two levels. The first tests call `newForm`, `firstFault` and `fieldsFrom`
 * directly, to pin down which answer is told first and how differently described questions become
 * the same fields. The others fill in a demo page in the browser and follow the focus, the list of
 * persons and the answers from sheets and other pages up to what is sent.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openApp } from '../../../test/app'
import { fieldsFrom, firstFault, newForm, type Field } from './fields'

test('the first answer that is missing or wrong is told, over all forms', () => {
  const fields: Field[] = [
    { name: 'name', label: '姓名', required: true, placeholder: '请输入姓名' },
    { name: 'phone', label: '手机', kind: 'phone', fault: (phone) => (phone.endsWith('9') ? '号码已登记' : '') },
    { name: 'mail', label: '邮箱', kind: 'email' },
    { name: 'pictures', label: '执照', kind: 'pictures', required: true },
  ]
  // Makes one form of each argument. The name tells whose form is at fault; when none is, the `{}`
  // leaves both parts undefined.
  const faultOf = (...people: object[]) => {
    const { form, message } = firstFault(people.map((start) => newForm(fields, start))) ?? {}
    return [message, form && (form.values as { name: string }).name]
  }
  expect(faultOf({})).toEqual(['请输入姓名', ''])
  // Too short for a mobile number, so the field's own `fault` is not asked. The next number is
  // well formed and gets that far.
  expect(faultOf({ name: '王', phone: '138' })).toEqual(['请输入正确的手机', '王'])
  expect(faultOf({ name: '王', phone: '13800000009' })).toEqual(['号码已登记', '王'])
  // The empty phone passes: it isn't required, and an empty answer is not checked further.
  expect(faultOf({ name: '王', mail: 'wang@plast' })).toEqual(['请输入正确的邮箱', '王'])
  expect(faultOf({ name: '王', mail: 'wang@plast.cn' })).toEqual(['请上传执照', '王'])
  // A single address becomes a list of one and null an empty list, so the search moves on to the
  // second person.
  expect(faultOf({ name: '王', pictures: '/a.png' }, { name: '李', pictures: null })).toEqual(['请上传执照', '李'])
  expect(faultOf({ name: '王', pictures: ['/a.png'] })).toEqual([undefined, undefined])
})

test('both ways in which the server describes a question are read', () => {
  const [fair, registration] = fieldsFrom([
    { name: 'job', title: '职位', key: 'select', require: false, options: [{ label: '采购', value: 3 }] },
    {
      name: 'job',
      label: '职位',
      type: 'select',
      warn: 'true',
      option: [{ name: '采购', value: 3 }],
      placeholder: '请选',
    },
  ])
  const options = [{ text: '采购', value: 3 }]
  expect(fair).toMatchObject({ label: '职位', kind: 'select', required: false, options })
  expect(registration).toMatchObject({ label: '职位', kind: 'select', required: true, options, missing: '请选' })

  // An answer of the form's own comes before that of the question.
  const form = newForm(
    fieldsFrom([{ name: 'city', value: '上海' }, { name: 'phone', value: '138' }, { name: 'job' }]),
    {
      phone: '',
    },
  )
  // The empty phone stays, since `??` passes over null and undefined only; 'job' has no answer
  // anywhere and starts as empty text.
  expect(form.values).toEqual({ city: '上海', phone: '', job: '' })
})

/**
 * Labels repeat with every person, so `place` counts the persons from 0.
 */
const field = (name: string, place = 0) => page.getByRole('textbox', { name }).nth(place)
const button = (name: string) => page.getByRole('button', { name, exact: true })
const DEMO = '/demo/index?show=Forms'

test('several persons are checked in order, and taken back', async () => {
  await openApp({ path: DEMO })
  await button('提交参展信息').click()
  await expect.element(page.getByText('请输入您的参展人姓名')).toBeVisible()
  await expect.element(field('参展人姓名')).toHaveFocus()

  await field('参展人姓名').fill('王小明')
  await field('接收邮箱').fill('wang@example.com')
  await field('联系方式').fill('+86 138 0000 0002')
  await button('增加更多参展人员').click()
  // The demo refuses this number.
  await expect.element(field('联系方式')).toHaveValue('')
  await field('联系方式').fill('+86 138 0000 0003')
  await expect.element(field('联系方式')).toHaveValue('13800000003')
  await button('增加更多参展人员').click()
  await field('参展人姓名', 1).fill('李')
  await button('提交参展信息').click()
  // The first person is complete and the second has a name only, so the focus skips to the second
  // one's phone.
  await expect.element(field('联系方式', 1)).toHaveFocus()

  await button('删除').click()
  await button('确定').click()
  await expect.element(field('参展人姓名', 1)).not.toBeInTheDocument()
})

test('answers are chosen in sheets and on other pages', async () => {
  await openApp({ path: DEMO, user: 1 })
  await field('产品名称').fill('PP 原料')
  await field('求购数量').fill('12')
  await button('截止时间').click()
  await page.getByRole('option', { name: '7天' }).click()
  await expect.element(button('截止时间')).toHaveTextContent('7天')

  await button('提交求购').click()
  await expect.element(button('产品类别')).toHaveFocus()
  await button('产品类别').click()
  await page.getByRole('button', { name: '吹塑机' }).click()
  await button('保存').click()
  await expect.element(button('产品类别')).toHaveTextContent('吹塑机')

  await button('提交求购').click()
  await expect.element(page.getByText('已提交')).toBeVisible()
  const sent = JSON.parse(document.querySelector('pre')!.textContent!)
  // The row shows 7天 but '7' is sent. Pictures left alone are an empty list, not an empty text.
  expect(sent).toMatchObject({ store_name: 'PP 原料', number: '12', days: '7', image: [], video_link: '' })
  // One branch was chosen, so its id stands without a comma, while the row showed its name.
  expect(sent.category_id).toMatch(/^\d+$/)
})
