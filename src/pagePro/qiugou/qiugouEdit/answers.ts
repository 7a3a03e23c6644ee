import type { PurchaseAnswers, PurchaseDetail, PurchaseRequest } from '@/api/records/purchase'
import type { User } from '@/api/records/user'
import { answersOf, newForm, type Field, type FieldOf, type Form } from '@/components/form/fields'
import { category, CONTACT } from '@/components/purchaseRequest/fields'
import { now } from '@/platform/clock'
import { daysBetween } from '@/utils/dates'

/** What a form holds that was kept to be sent later. */
export type Draft = Omit<PurchaseRequest, 'area_no'> & {
  cate_name: string
  /** The country's code is not kept. */
  area_no?: undefined
}

type Known = Partial<PurchaseAnswers> & { cate_name?: string }
type Forms = Form<Partial<PurchaseAnswers>>[]

/** Lets the user choose the end. */
type ChooseEnd = FieldOf<'own'>['open']

/** How many whole days are left; nothing once the time has passed. */
export function daysLeft(end: string, from = now()) {
  const days = daysBetween(from, end)
  return days >= 0 ? `${days}天` : ''
}

/** The questions in their blocks. Of a request that was sent, only the end may change. */
function questions(isSent: boolean, chooseEnd: ChooseEnd): Field[][] {
  const blocks: Field[][] = [
    [
      {
        name: 'image',
        kind: 'pictures',
        count: 5,
        video: 'video_link',
        label: '照片和视频为选填项！添加完整的信息有助于厂企高效对接。',
      },
    ],
    [
      {
        name: 'title',
        kind: 'lines',
        label: '产品名称',
        required: true,
        placeholder: '请输入您想求购的产品',
        missing: '请输入产品名称',
      },
      { name: 'category_id', kind: 'page', label: '产品类别', required: true, asking: category },
      {
        name: 'qiugou_num',
        label: '求购数量',
        required: true,
        placeholder: '请填写数量和单位（如10条）',
        missing: '请输入求购数量',
      },
      { name: 'content', label: '规格参数描述', placeholder: '请输入规格参数等说明（选填）' },
    ],
    [
      { name: 'company', label: '公司名称', placeholder: '请输入公司的名称' },
      { name: 'address', kind: 'region', label: '交割地址' },
      ...CONTACT,
      { name: 'email', label: '联系邮箱', placeholder: '选填', keyboard: 'email' },
    ],
  ]
  const end: Field = {
    name: 'end_time',
    kind: 'own',
    label: '结束时间',
    placeholder: '请选择求购结束时间',
    open: chooseEnd,
  }
  return [...blocks.map((fields) => fields.map((field) => ({ ...field, disabled: isSent }))), [end]]
}

/** The form, with what is known: of the request itself, of a draft, or of who writes it. */
export function newForms(known: Known, user: Partial<User>, isSent: boolean, chooseEnd: ChooseEnd) {
  const { end_time = '', cate_name = '' } = known
  const left = end_time && daysLeft(end_time)
  const start = {
    ...known,
    linker: known.linker || user.real_name || user.nickname,
    phone: known.phone || user.phone,
    // One that has passed is asked for anew.
    end_time: left && end_time,
  }
  const texts = { category_id: cate_name, end_time: left }
  return questions(isSent, chooseEnd).map((fields) => newForm<Partial<PurchaseAnswers>>(fields, start, texts))
}

const answersIn = (forms: Forms) => Object.assign({}, ...forms.map((form) => form.values)) as PurchaseAnswers

const FILES = { img: '', first_video_image: '' } as const

/** The request as it is sent. An end that has passed stays as it was until another is chosen. */
export const submissionOf = (forms: Forms, former?: PurchaseDetail): PurchaseRequest => {
  const answers = answersIn(forms)
  return { ...FILES, ...answers, end_time: answers.end_time || (former?.end_time ?? '') }
}

/** What to keep of the form; nothing while no question is answered, whatever pictures there are. */
export function draftOf(forms: Forms): Draft | undefined {
  const isAnswered = forms.some((form) =>
    form.fields.some(({ name, kind }) => kind !== 'pictures' && answersOf(form)[name]?.length),
  )
  if (!isAnswered) return undefined
  const cate_name = forms.map(({ texts }) => texts.category_id).find(Boolean) ?? ''
  return { ...FILES, ...answersIn(forms), cate_name, area_no: undefined }
}
