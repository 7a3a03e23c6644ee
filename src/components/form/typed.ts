import { watch } from 'vue'
import { kept } from '@/platform/pages/lifecycle'
import { answersOf, type AnyForm, type Answer } from './fields'

interface Typed {
  values: Record<string, Answer>
  texts: Record<string, string>
}

/** Whether a question asks for the number of an identity card, which is typed again. */
export const isSecret = (label: string) => /身份证|证件号|护照/.test(label)

/** Keeps what is typed into a form for the case that the phone ends the app, and takes it up again. */
export function keepTyped(form: () => AnyForm) {
  const typed = kept<Typed | undefined>('form', undefined)
  if (typed.value) {
    Object.assign(answersOf(form()), typed.value.values)
    Object.assign(form().texts, typed.value.texts)
  }
  watch(
    () => [form().values, form().texts],
    () => {
      const { fields, texts } = form()
      const secrets = fields.filter(({ label }) => isSecret(label)).map(({ name }) => name)
      const values = Object.entries(answersOf(form())).filter(([name]) => !secrets.includes(name))
      typed.value = { values: Object.fromEntries(values), texts: { ...texts } }
    },
    { deep: true },
  )
}
