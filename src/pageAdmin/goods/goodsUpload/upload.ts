import { computed, reactive, ref, shallowRef, watch } from 'vue'
import type { GoodsEntry, GoodsRecord, PriceRow, SpecificationTemplate } from '@/api/records/goods'
import { kept, onShow, onUnload, usePage, useQuery } from '@/platform/pages/lifecycle'
import { useStore } from '@/store/app'
import { draftOf, forgetCompany, keepCompany, keptCompany } from './draft'
import { extrasFrom, goodsFrom, newExtras, newGoods, PRICED, renewStocks, SEVERAL, stocksOf } from './goods'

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
  /** What there was when the changes began. */
  const stocks = kept<Record<string, number> | undefined>('stocks', undefined)
  if (product && !stocks.value) {
    const { attrValue, spec_type } = product
    stocks.value = stocksOf(attrValue)
    draft.forget()
    if (String(spec_type) === SEVERAL) draft.keep('attrValue', attrValue)
    else if (attrValue[0]) draft.keep('singleSpecification', attrValue[0])
    if (product.content) draft.keep('goodsDis', product.content)
  }
  // What is changed begins with what the server has, each time the page is opened.
  if (product) onUnload(draft.forget)

  const goods = reactive({ ...(product ? goodsFrom(product) : newGoods()), ...draft.read('addGoodsFormData') })
  const extras = reactive({ ...(product ? extrasFrom(product) : newExtras()), ...draft.read('addGoodsSecoundData') })
  const company = reactive(keptCompany())
  const content = ref(draft.read('goodsDis') ?? '')

  const single = shallowRef<PriceRow>()
  const several = shallowRef<PriceRow[]>()
  /** Their own pages leave prices in the draft. */
  function takePrices() {
    single.value = draft.read('singleSpecification')
    several.value = draft.read('attrValue')
    goods.setSpecificaValue = single.value ? PRICED : ''
    goods.setSpecificaValue2 = several.value ? PRICED : ''
  }
  takePrices()
  onShow(takePrices)

  let isSent = false
  const page = usePage()
  /** What stays open of a user who has signed out is nothing that the next one has begun. */
  const isCurrent = () => !isSent && !page.skipped
  watch(goods, () => isCurrent() && draft.keep('addGoodsFormData', goods))
  watch(extras, () => isCurrent() && draft.keep('addGoodsSecoundData', extras))
  watch(content, (html) => isCurrent() && draft.keep('goodsDis', html))
  watch(company, () => isCurrent() && keepCompany(company))

  const prices = computed(() => {
    if (goods.spec_type === SEVERAL) return several.value ?? []
    if (!single.value) return []
    // It shows the goods' first picture, unless it has one of its own.
    const { image } = single.value
    return [{ ...single.value, image: image === (product?.image ?? '') ? goods.image : image }]
  })

  function specify(template: SpecificationTemplate) {
    const { template_name, template_value, attr_template_id } = template
    // The prices were those of other combinations.
    draft.drop('attrValue')
    draft.keep('modifyPriceData', { ...template, value: attr_template_id, label: template_name })
    Object.assign(goods, { specifica: template_name, attr: [...template_value] })
    takePrices()
  }

  return {
    goods,
    extras,
    company,
    content,
    prices,
    specify,
    /** Also while the user looks at a single one. */
    hasSeveral: String(product?.spec_type) === SEVERAL || goods.spec_type === SEVERAL,
    /** What goes to the server. */
    entry: (): GoodsEntry => ({ ...extras, ...goods, content: content.value, attrValue: prices.value }),
    /** The prices, with what is left of the goods by now. */
    pricesWith: (now: PriceRow[]) => renewStocks(prices.value, stocks.value ?? {}, stocksOf(now)),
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
