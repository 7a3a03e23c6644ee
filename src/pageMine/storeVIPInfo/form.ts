/*
 * Turns a saved membership application into two forms and turns their answers back into a request.
 * The form works with texts, while the server has typed values and may have answers to questions
 * that are no longer asked; `toParams` therefore needs the same `groups` and `saved` that
 * `fillForms` was given.
 */
import type { MembershipRequest, OptionGroups, SavedMembershipForm } from '@/api/records/membership'
import { answersOf, newForm, type AnyForm, type Field, type Form } from '@/components/form/fields'

type Company = Pick<MembershipRequest, 'mer_name' | 'name' | 'phone' | 'email' | 'job' | 'mer_address' | 'guanwang'>

/**
 * The label also makes the message: `row('phone', '移动电话', true)` is missed with "请输入移动电话".
 */
const row = (name: keyof Company, label: string, required = false) => ({
  name,
  label,
  required,
  missing: `请输入${label}`,
})

/** About the company itself. */
const formData = [
  { ...row('mer_name', '企业名称', true), placeholder: '请填写与营业执照名称一致' },
  row('name', '联系人', true),
  row('phone', '移动电话', true),
  { ...row('email', '电子邮箱'), kind: 'email' as const },
  row('job', '职位'),
  row('mer_address', '注册地址'),
  row('guanwang', '官方网站'),
]
/** By these the server knows a member's store. */
const SETTLED = ['mer_name', 'phone']

const trade: Field = {
  name: 'category_ids',
  label: '主营业务',
  kind: 'category',
  title: '主营分类',
  required: true,
  missing: '请选择主营业务',
}

/** The form with what the user has entered before, or only his phone: about the company, then about its business. */
export function fillForms(saved: Partial<SavedMembershipForm>, groups: OptionGroups, isMember: boolean, phone = '') {
  const questions = Object.entries(groups).map(([name, { title, is_duoxuan, options }]): Field => ({
    name,
    label: title,
    kind: is_duoxuan ? 'checks' : 'radio',
    options: options.map(({ label, value }) => ({ text: label, value })),
  }))
  // Locked only where a value exists; an empty required field that is locked could never be filled
  // in.
  const company = formData.map((field) => ({
    ...field,
    disabled: isMember && SETTLED.includes(field.name) && Boolean(saved[field.name]),
  }))
  // `||` and not `??`, so that an empty saved number also gives way to the user's own.
  return {
    company: newForm<Company>(company, { ...saved, phone: saved.phone || phone }),
    business: newForm(
      [trade, ...questions],
      { ...saved.mer_select_options, category_ids: saved.category_ids },
      { category_ids: saved.category_ids_zh ?? '' },
    ),
  }
}

/** All answers as the server takes them, with what it has of questions that it asks no more. */
export function toParams(
  company: Form<Company>,
  business: AnyForm,
  groups: OptionGroups,
  saved: Partial<SavedMembershipForm>,
): MembershipRequest {
  const answers = answersOf(business)
  // Several answers come as one text, "b,x,a". The filter is needed because splitting an empty
  // text leaves one empty entry.
  const chosen = (name: string) =>
    String(answers[name] ?? '')
      .split(',')
      .filter(Boolean)
  // A copy, which leaves `saved` untouched and keeps the answers to questions not in `groups`.
  const mer_select_options = { ...saved.mer_select_options }
  for (const [name, { options }] of Object.entries(groups)) {
    // Finds the typed value for each text, "2" becoming 2. Saved values are searched too, so an
    // answer that is no longer offered keeps its type.
    const values = [mer_select_options[name] ?? [], options.map(({ value }) => value)].flat()
    mer_select_options[name] = chosen(name).map((text) => values.find((value) => String(value) === text) ?? text)
  }
  return {
    ...company.values,
    mer_intention_id: saved.mer_intention_id ?? '',
    category_ids: chosen('category_ids').map(Number),
    category_ids_zh: business.texts.category_ids ?? '',
    mer_select_options,
  }
}
