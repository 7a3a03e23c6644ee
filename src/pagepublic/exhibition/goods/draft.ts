import { $getStorage, $removeStorage, $setStorage } from '@/utils/storage'

const FORM = 'addZhGoodsFormData'
const DETAIL = 'goodsZhDis'
const OWNER = 'addZhGoodsMerId'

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
  for (const key of [FORM, DETAIL, OWNER] as const) $removeStorage(key)
}

/** What this store has left unsent; what another one has written is thrown away. */
export function draftOf(mer_id: string): Partial<Draft> {
  const owner = $getStorage<string>(OWNER)
  if (owner !== mer_id) {
    forgetDraft()
    $setStorage(OWNER, mer_id)
  }
  return { ...($getStorage<Draft>(FORM) || {}), content: $getStorage<string>(DETAIL) }
}
export function keepDraft({ content, ...form }: Draft) {
  $setStorage(FORM, form)
  $setStorage(DETAIL, content)
}
