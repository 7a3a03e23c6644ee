import type { Fair } from '@/api/records/fair'
import type { FormAnswers, FormQuestion } from '@/api/records/form'
import { answersOf, fieldsFrom, type AnyForm, type Answer, type Asking, type Field } from '@/components/form/fields'
import type { QueryInput } from '@/platform/pages/paths'
import type { Question } from '@/platform/pages/questions'
import type { Id, Reply } from '@/services/request'

/** A company whose people are registered. Whoever answers for them has this phone. */
export interface VouchingCompany {
  name: string
  phone: string
  czs_id: Id
  mer_id: Id
}

interface RegistrationRequest<Person> {
  id: string
  company: VouchingCompany
  code: string
  /** Those who come, by the names of the questions. */
  people: Person[]
  /** What was asked once for all of them. */
  rest: FormAnswers
}

/** What differs between the ways to register people for an event. */
export interface RegistrationKind<Row = never, Person = FormAnswers> {
  /** By the kind of event, unless told otherwise. */
  title?: string
  /** The event, where the page's address doesn't name it. */
  findFair?: () => Promise<string>
  /** What each person is asked, and in further lists what is asked once. */
  questions: (fair: Fair) => (FormQuestion & { name: keyof Person })[][]
  /** Where the company is chosen, and what that page gets besides the event. */
  companies: {
    question: Question<Row>
    more?: QueryInput
    read: (row: Row) => VouchingCompany
  }
  takesAnyMail?: boolean
  /** Adds further persons. */
  more?: string
  action: string
  /** Told beside the phone, and under it. */
  note?: string
  hint?: string
  /** Codes are only spoken of once a company is chosen. */
  asksLater?: boolean
  send: (request: RegistrationRequest<Person>) => Promise<Reply> | false
  /** Rises once these people are registered: see `sendOnce`. */
  countSent: (request: RegistrationRequest<Person>, before?: number) => Promise<number>
  /** Where the user goes then, instead of this page. */
  next: (id: string) => unknown
  /** Where its back control leads when no page lies below. */
  leave?: (id: string) => unknown
}

const CLASH = '手机号码不能与负责人手机号码一致'
export const isCompany = ({ type }: FormQuestion) => type === 'click'
const isOfEach = ({ isAdd }: FormQuestion) => isAdd === 'true'

/** The fields for the first person, for each further one, and for what is asked once. */
export function registrationFields(
  [own = [], ...others]: FormQuestion[][],
  company: Asking,
  vouchingPhone: () => string,
  kind: Pick<RegistrationKind, 'takesAnyMail'> = {},
) {
  const picture = (field: Field): Field =>
    field.kind === 'pictures' ? { ...field, missing: field.missing ?? '请上传图片' } : field
  // Whoever vouches for the others is not one of them.
  const ofPerson = (field: Field): Field =>
    field.name === 'phone'
      ? { ...field, emptiesWrong: true, fault: (phone) => (phone === vouchingPhone() ? CLASH : '') }
      : picture(field)
  const first = fieldsFrom(own, kind).map((field, place): Field => {
    if (!isCompany(own[place]!)) return ofPerson(field)
    const { name, label, note, required, missing } = field
    return { name, label, note, required, missing, placeholder: '请选择公司', kind: 'page', asking: company }
  })
  return {
    first,
    further: fieldsFrom(own.filter(isOfEach), kind).map(ofPerson),
    rest: others.map((questions) => fieldsFrom(questions, kind).map(picture)),
  }
}

/** All answers to what is asked once; several choices are a list. */
export const restOf = (forms: AnyForm[]) =>
  Object.fromEntries(
    forms.flatMap((form) =>
      form.fields.map(({ name, kind }): [string, Answer] => {
        const answer = answersOf(form)[name] ?? ''
        if (!answer.length) return [name, '']
        return [name, kind === 'checks' ? String(answer).split(',') : answer]
      }),
    ),
  )

/** The question that a page asks by itself. */
export const question = <Name extends string>(
  name: Name,
  label: string,
  placeholder: string,
  more: Omit<Partial<FormQuestion>, 'name'> = {},
) => ({
  name,
  label,
  placeholder,
  warn: true,
  ...more,
})
