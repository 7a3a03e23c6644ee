import { computed, reactive, ref, watch } from 'vue'
import type { GoodsEntry, GoodsRecord } from '@/api/records/goods'
import { onShow, onUnload, useQuery } from '@/platform/pages/lifecycle'
import { useStore } from '@/store/indexNew'
import { claimDraft, draftOf, forgetCompany, keepCompany, keptCompany } from './draft'
import { extrasFrom, goodsFrom, newExtras, newGoods, PRICED, SEVERAL } from './goods'

/** For whom the goods are: the user's own store, or a company at a trade fair. */
export function useSeller() {
  const { merId, is_czs } = useQuery<'/pageAdmin/goods/goodsUpload/index'>()
  const store = useStore()
  const isExhibitor = is_czs === '1'
  return {
    isExhibitor,
    merId: computed(() => String((isExhibitor ? merId : store.userInfo.mer_id) || 0)),
    /** Goods of a user without one open it. */
    needsStore: computed(() => !isExhibitor && !store.userInfo.mer_id && !(Number(store.userInfo.is_msvip) > 0)),
  }
}

/** Everything that is entered, in both steps of the form and on the pages that belong to it. */
export function useUpload(product?: GoodsRecord) {
  const draft = draftOf(product?.product_id)
  if (product) {
    const { attrValue, spec_type } = product
    draft.forget()
    if (String(spec_type) === SEVERAL) draft.keep('attrValue', attrValue)
    else if (attrValue[0]) draft.keep('singleSpecification', attrValue[0])
    if (product.content) draft.keep('goodsDis', product.content)
    // What is changed begins with what the server has, each time.
    onUnload(draft.forget)
  } else {
    const store = useStore()
    claimDraft(store.userInfo.uid)
    // Whoever signs in while writing takes it along; it stays his when the session ends.
    watch(
      () => store.userInfo.uid,
      (uid) => uid && claimDraft(uid),
    )
  }

  const goods = reactive(product ? goodsFrom(product) : { ...newGoods(), ...draft.read('addGoodsFormData') })
  const extras = reactive(product ? extrasFrom(product) : { ...newExtras(), ...draft.read('addGoodsSecoundData') })
  const company = reactive(keptCompany())
  const content = ref(draft.read('goodsDis') ?? '')

  /** Their own pages leave prices in the draft. */
  function takePrices() {
    goods.setSpecificaValue = draft.read('singleSpecification') ? PRICED : ''
    goods.setSpecificaValue2 = draft.read('attrValue') ? PRICED : ''
  }
  takePrices()
  onShow(takePrices)

  let isSent = false
  watch(goods, () => isSent || draft.keep('addGoodsFormData', goods))
  watch(extras, () => isSent || draft.keep('addGoodsSecoundData', extras))
  watch(content, (html) => isSent || draft.keep('goodsDis', html))
  watch(company, () => isSent || keepCompany(company))

  const prices = () => {
    if (goods.spec_type === SEVERAL) return draft.read('attrValue') ?? []
    const price = draft.read('singleSpecification')
    return price ? [{ ...price, image: goods.image }] : []
  }

  return {
    draft,
    goods,
    extras,
    company,
    content,
    prices,
    /** What goes to the server. */
    entry: (): GoodsEntry => ({ ...extras, ...goods, content: content.value, attrValue: prices() }),
    /** The store is there. */
    opened: forgetCompany,
    /** The server has the goods. */
    sent() {
      isSent = true
      draft.forget()
    },
  }
}

export type Upload = ReturnType<typeof useUpload>
