import { reactive } from 'vue'
import { relationCreate } from '@/api/favourites'
import { isOwnStore } from '@/composables/follow'
import { open } from '@/platform/pages/stack'
import { type Id, withoutWord } from '@/services/request'
import { $getStorage } from '@/services/storage'

const STORE = 10
/** What `is_platform` says: it has a store here, or no page at all. */
const HAS_STORE = 1
const NO_PAGE = -1

interface Present {
  czs_id: number
  mer_id: number
  is_care: number
}

interface Exhibitor extends Present {
  is_platform: number
}

/** Two users without a phone are not the same. */
export const isSamePhone = (a: string | undefined, b: string | undefined) => !!a && !!b && Number(a) === Number(b)

/** Whoever looks at an exhibitor's store follows it from then on, unless it is the own one. */
function followVisited(exhibitor: Pick<Present, 'mer_id' | 'is_care'>) {
  const { is_care, mer_id } = exhibitor
  if (is_care || !mer_id || isOwnStore(mer_id) || !$getStorage('token')) return
  const reply = withoutWord(() => relationCreate({ type: STORE, type_id: mer_id }))
  // The visit goes on, whatever comes of it.
  if (reply) void reply.then(() => (reactive(exhibitor).is_care = 1))
}

/** Opens a store as an exhibitor of this fair. */
export function visitStore(product_id: Id, exhibitor: Present) {
  const { mer_id: merchantId, czs_id } = exhibitor
  followVisited(exhibitor)
  return open('/pagePro/company/companyInfo/index', { merchantId, is_czs: 1, product_id, czs_id })
}

export const hasPage = ({ is_platform }: Pick<Exhibitor, 'is_platform'>) => is_platform !== NO_PAGE

/** Opens the page that stands for the store that an exhibitor doesn't have. */
export const openStandIn = ({ czs_id }: Pick<Present, 'czs_id'>) =>
  open('/pagePro/company/companyInfoExhibitor/index', { czs_id })

export function visitExhibitor(product_id: Id, exhibitor: Exhibitor) {
  if (exhibitor.is_platform === HAS_STORE && exhibitor.mer_id) return visitStore(product_id, exhibitor)
  return hasPage(exhibitor) && openStandIn(exhibitor)
}

/** Opens the exhibitor's page at the fair. */
export function openExhibitor(exhibitor: Exhibitor, sys_labels = '') {
  if (!hasPage(exhibitor)) return
  if (exhibitor.is_platform === HAS_STORE) followVisited(exhibitor)
  return open('/pagepublic/exhibition/company/index', { id: exhibitor.czs_id, sys_labels })
}

interface Placed {
  product_id: number
  svg_id: string
  area_no: number
  is_not_redirect: number
}

/**
 * Shows the booth of an invitation on the drawn plan. Where a fair has several halls the plan must know which, and the
 * booth's text begins with it.
 */
export const locateBooth = ({ product_id: id, svg_id = '', sku = '' }: Partial<Placed> & { sku?: string }) =>
  open('/pages/zhpmt/index', { id, svgId: svg_id, area: sku.replace(svg_id, '').trim() })

/** Shows a booth on the plan of its hall. */
export const showBooth = (id: Id, { svg_id: svgId, area_no: area }: Pick<Placed, 'svg_id' | 'area_no'>) =>
  open('/pagepublic/exhibition/plan/index', { id, svgId, area })

/** What a tap on an exhibitor's booth does; undefined where it has no place on the plan. */
export const boothOf = (exhibitor: Placed) =>
  exhibitor.is_not_redirect === 1 ? undefined : () => showBooth(exhibitor.product_id, exhibitor)
