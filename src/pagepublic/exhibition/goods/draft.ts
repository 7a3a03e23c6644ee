import { $getStorage, $removeStorage, $setStorage } from '@/services/storage'

const FORM = 'addZhGoodsFormData'
const DETAIL = 'goodsZhDis'

export interface Draft {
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

export const keptDraft = (): Partial<Draft> => ({
  ...($getStorage<Draft>(FORM) || {}),
  content: $getStorage<string>(DETAIL),
})
export function keepDraft({ content, ...form }: Draft) {
  $setStorage(FORM, form)
  $setStorage(DETAIL, content)
}
