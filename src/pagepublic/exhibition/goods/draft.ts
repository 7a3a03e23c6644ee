import { $getStorage, $removeStorage, $setStorage } from '@/services/storage'

const FORM = 'addZhGoodsFormData'
const DETAIL = 'goodsZhDis'

export interface Draft {
  /** Whose exhibit it is. */
  mer_id: string
  imageList: string[]
  image: string
  image2: string
  store_name: string
  desc: string
  price: string
  video_link: string
  /** HTML. */
  content: string
}

export function forgetDraft() {
  for (const key of [FORM, DETAIL] as const) $removeStorage(key)
}

/** What was typed for this exhibitor; that of another one stays where it is until something is typed for this one. */
export function keptDraft(merId: string): Partial<Draft> {
  const form: Partial<Draft> = $getStorage<Draft>(FORM) || {}
  if (form.mer_id !== undefined && form.mer_id !== merId) return {}
  return { ...form, content: $getStorage<string>(DETAIL) }
}
export function keepDraft({ content, ...form }: Draft) {
  $setStorage(FORM, form)
  $setStorage(DETAIL, content)
}
