import type { FormQuestion } from '@/api/records/form'
import type { QueryInput } from '@/platform/pages/paths'
import type { Question } from '@/platform/pages/questions'
import type { Option } from '@/ui/choice'
import { isMail, isMobile } from '@/utils/texts'

interface Row {
  /** The key of the answer. */
  name: string
  label: string
  /** A smaller line under the label. */
  note?: string
  required?: boolean
  /** Stands in the empty row. */
  placeholder?: string
  /** What the user is told when a required answer is missing: the placeholder, unless it says something else. */
  missing?: string
  /** The answer to start with, unless the form has one. */
  start?: unknown
  /** Shows the answer and takes no other. */
  disabled?: boolean
  /** What is wrong with an answer; the empty text when nothing is. */
  fault?: (value: string, values: Record<string, Answer>) => string
  /** A wrong answer is emptied, to be given again. */
  emptiesWrong?: boolean
}

/** Takes an answer that was given elsewhere, and what the row shows of it. */
export type TakeAnswer = (value: string, text?: string) => void

/** How a row asks another page. */
export interface Asking<Answer = unknown, Given = unknown> {
  question: Question<Answer, Given>
  /** False while it can't be asked yet. */
  query?(value: string): QueryInput | false
  given?(value: string): Given
  /** The answer as the row's value, and what the row shows in place of it. */
  read(answer: Answer): [value: string, text?: string]
}

/** Checks that question and answer belong together. */
export const asking = <Answer, Given>(how: Asking<Answer, Given>) => how as Asking

type Kind =
  /** Typed, in one line or in several. */
  | {
      kind?: 'text' | 'lines'
      keyboard?: 'tel' | 'email' | 'numeric'
      /** The most characters. Those of a text are counted under it. */
      longest?: number
      /** Stands behind the answer. */
      unit?: string
    }
  /** An amount of money; a number with any decimals; a mobile number, of which the eleven digits are kept. */
  | { kind: 'amount' | 'number'; unit?: string }
  | {
      kind: 'phone'
      /** Under this name the country's code is answered, too. */
      area?: string
    }
  /** Where any text will do, take the keyboard for it instead. */
  | { kind: 'email' }
  /** One of the options or several, all in sight; one of them in a sheet. */
  | { kind: 'radio' | 'checks'; options: Option[] }
  | { kind: 'select'; options: Option[] }
  /** The province and the city by their names, joined by "-". */
  | { kind: 'region' }
  /** The industries' branches: their ids joined by ",". The title is that of the page on which they are chosen. */
  | { kind: 'category'; title?: string }
  /** A list of addresses. With `video`, one video may stand beside them and is answered under that name. */
  | {
      kind: 'pictures'
      count?: number
      crop?: { width: number; height: number }
      video?: string
      /** What the tile for another picture says. */
      prompt?: string
    }
  /** In seconds, how long the video may be. */
  | { kind: 'video'; longest?: number }
  /** The answer is given on another page. */
  | { kind: 'page'; asking: Asking }
  /** Opens whatever else gives the answer, such as a sheet. */
  | { kind: 'own'; open: (take: TakeAnswer, value: string) => unknown }

export type Field = Row & Kind
export type FieldOf<Chosen extends Field['kind']> = Extract<Field, { kind: Chosen }>

export type Answer = string | string[]

/** What one person answers. Several persons are a list of forms. */
export interface Form<Values extends object = Record<string, string>> {
  /** Tells forms of a list apart. */
  id: number
  fields: Field[]
  /** By the fields' names, as they are sent. */
  values: Values
  /** What rows show in place of their values, such as the names of chosen ids. */
  texts: Record<string, string>
  /** The field that is to take the focus. */
  wanted: string
}

/** Any form, whatever its answers are called. */
export type AnyForm = Form<object>

export const answersOf = <Values extends object = Record<string, Answer>>(form: AnyForm) => form.values as Values

/** Answers a field, with what its row shows in place of the value. */
export function answer(form: AnyForm, name: string, value: string, text = '') {
  answersOf(form)[name] = value
  form.texts[name] = text
}

/** China's. */
export const AREA_CODE = '86'

let made = 0

/** What the server keeps as null or as a number is typed and sent as text; a single picture is a list too. */
function startOf(field: Field, start: unknown): Answer {
  if (field.kind === 'pictures') return [(start ?? []) as Answer].flat().filter(Boolean)
  return Array.isArray(start) ? start.join(',') : String(start ?? '')
}

/** An empty form, or one with answers to start with. Wrap it in `ref` or `reactive`. */
export function newForm<Values extends object = Record<string, string>>(
  fields: Field[],
  start: { [Name in keyof Values]?: unknown } = {},
  texts: Record<string, string> = {},
): Form<Values> {
  const given = start as Record<string, unknown>
  const values = Object.fromEntries(
    fields.flatMap((field) => [
      [field.name, startOf(field, given[field.name] ?? field.start)],
      ...(field.kind === 'pictures' && field.video ? [[field.video, given[field.video] ?? '']] : []),
      ...(field.kind === 'phone' && field.area ? [[field.area, given[field.area] || AREA_CODE]] : []),
    ]),
  )
  return { id: ++made, fields, values: values as Values, texts: { ...texts }, wanted: '' }
}

const ACTIONS: Partial<Record<NonNullable<Field['kind']>, string>> = {
  text: '填写',
  lines: '填写',
  amount: '填写',
  number: '填写',
  phone: '填写',
  email: '填写',
  pictures: '上传',
  video: '上传',
}

/** What an empty row says. */
export const promptOf = ({ placeholder, kind = 'text', label }: Field) =>
  placeholder ?? `请${ACTIONS[kind] ?? '选择'}${label}`

const isRight = (kind: Field['kind'], value: string) =>
  kind === 'phone' ? isMobile(value) : kind !== 'email' || isMail(value)

function faultOf(field: Field, values: Record<string, Answer>) {
  const value = values[field.name] ?? ''
  if (!value.length) return field.required ? (field.missing ?? promptOf(field)) : ''
  if (!isRight(field.kind, String(value))) return `请输入正确的${field.label}`
  return field.fault?.(String(value), values) ?? ''
}

/** The first answer that has to be given or corrected, and why. */
export function firstFault(forms: AnyForm[]) {
  for (const form of forms) {
    for (const field of form.fields) {
      const message = faultOf(field, answersOf(form))
      if (message) return { form, field, message }
    }
  }
  return undefined
}

const isSet = (mark: boolean | string | undefined) => mark === true || mark === 'true'
/** By what the server calls the input, or else the question. */
const KEYBOARDS: Record<string, 'tel' | 'email' | 'numeric'> = {
  number: 'numeric',
  tel: 'tel',
  phone: 'tel',
  email: 'email',
  eamil: 'email',
}

/** The server's questions as fields. One that opens a page of yours is a line of text here: give it its `open`. */
export function fieldsFrom(questions: FormQuestion[], { takesAnyMail = false } = {}): Field[] {
  return questions.map((question) => {
    const { name, title, label = title ?? '', labelHint, placeholder, txtHint } = question
    const row = {
      name,
      label,
      note: labelHint || undefined,
      required: isSet(question.require) || isSet(question.warn),
      missing: placeholder || undefined,
      start: question.value,
    }
    const options = [
      ...(question.options ?? []).map(({ label, value }) => ({ text: label, value })),
      ...(question.option ?? []).map(({ name, value }) => ({ text: name, value })),
    ]
    switch (question.key ?? question.type) {
      case 'radio':
        return { ...row, kind: 'radio', options }
      case 'checkbox':
        return { ...row, kind: 'checks', options }
      case 'select':
      case 'duohang_select':
        return { ...row, kind: 'select', options, placeholder: row.missing }
      case 'image':
        return { ...row, kind: 'pictures', count: 9 }
      case 'textarea':
        return { ...row, kind: 'lines' }
      // One of several things that only the reader knows, so it is typed.
      case 'op':
        return { ...row, placeholder: `请选择${label}` }
      default: {
        const keyboard = KEYBOARDS[question.type ?? ''] ?? KEYBOARDS[name]
        if (keyboard === 'email' && !takesAnyMail) return { ...row, kind: 'email' }
        return { ...row, keyboard, unit: txtHint && '人' }
      }
    }
  })
}
