import { watch, type Ref } from 'vue'
import { kept } from '@/platform/pages/lifecycle'
import { answersOf, type AnyForm, type Answer } from './fields'

interface Typed {
  values: Record<string, Answer>
  texts: Record<string, string>
}

/** Whether a question asks for the number of a card or an account, which is typed again. */
export const isSecret = (label: string) => /身份证|证件号|护照|卡号|账号|账户/.test(label)

function typedInto(form: AnyForm): Typed {
  const secrets = form.fields.filter(({ label }) => isSecret(label)).map(({ name }) => name)
  const values = Object.entries(answersOf(form)).filter(([name]) => !secrets.includes(name))
  return { values: Object.fromEntries(values), texts: { ...form.texts } }
}
const changedIn = <Value>(now: Record<string, Value>, start: Record<string, Value>) =>
  Object.fromEntries(Object.entries(now).filter(([name, value]) => String(value) !== String(start[name] ?? '')))
function takeUp(form: AnyForm, { values, texts }: Typed) {
  Object.assign(answersOf(form), values)
  Object.assign(form.texts, texts)
  return form
}

/**
 * Keeps what is typed into a form for the case that the phone ends the app, and takes it up again. The answers that the
 * form began with may be others by then.
 */
export function keepTyped(form: () => AnyForm) {
  // By its fields: a page may draw one form in place of another.
  const names = form().fields.map(({ name }) => name)
  const typed = kept<Typed | undefined>(`form ${names.join()}`, undefined)
  const start = typedInto(form())
  if (typed.value) takeUp(form(), typed.value)
  watch(
    () => [form().values, form().texts],
    () => {
      const { values, texts } = typedInto(form())
      typed.value = { values: changedIn(values, start.values), texts: changedIn(texts, start.texts) }
    },
    { deep: true },
  )
}

/** The same for a list of forms: all that were there come back. */
export function keepForms(forms: Ref<AnyForm[]>, newForm: () => AnyForm) {
  const typed = kept<Typed[] | undefined>('forms', undefined)
  if (typed.value) forms.value = typed.value.map((one) => takeUp(newForm(), one))
  watch(
    forms,
    (now) => {
      typed.value = now.map(typedInto)
    },
    { deep: true },
  )
}
