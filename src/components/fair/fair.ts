import { computed, ref } from 'vue'
import { zhProduct, zhTopicList2 } from '@/api/fairs'
import type { Fair, ReviewTopic } from '@/api/records/fair'
import { onReturn } from '@/composables/absence'
import { useRecord } from '@/composables/record'
import { MAGAZINE_STORE } from '@/config/settings'
import { onChange } from '@/platform/pages/changes'
import { open } from '@/platform/pages/stack'
import { openMaps } from '@/services/openMaps'
import { $checkLogin } from '@/services/request'
import { CONFERENCE, VISITORS } from './kinds'
import { timesOf } from './times'

export const isConference = ({ product }: { product: Pick<Fair['product'], 'sys_labels'> }) =>
  product.sys_labels === CONFERENCE

/** A fair or conference with the themes of its earlier editions. */
export function useFair(id: string) {
  const topics = ref<ReviewTopic[]>([])
  const record = useRecord(() => {
    // The page stands without them.
    void zhTopicList2(id).then(
      ({ data }) => (topics.value = data ?? []),
      () => {},
    )
    return zhProduct(id)
  })
  const load = () => record.load()
  // Somebody else may be looking, a ticket may have been bought, or a profile completed.
  onChange(['session', 'orders', 'exhibitors'], load)
  onReturn(load)
  const times = computed(() => record.data && timesOf(record.data))
  return { record, topics, times, load }
}

export const organiserPhone = ({ zbdw }: Pick<Fair, 'zbdw'>) => zbdw[0]?.phone ?? ''

/** What a closed way says: that it is not open yet, or not any more. */
type Closing = 'zh' | 'hy' | 'zzgq' | 'zhgz' | 'hygz'

export const openNotice = (fair: Fair, title: string, type?: Closing, is_end?: 0 | 1) =>
  open('/pagepublic/find/zhHimt/index', { title, type, phone: organiserPhone(fair), is_end })

/** Leads to the booths, or to the organiser while none are sold here. */
export function chooseBooth(fair: Fair) {
  if (!$checkLogin()) return
  const { isSelling } = timesOf(fair)
  const isTalk = isConference(fair)
  const [title, type] = isTalk ? (['演讲赞助', 'hy'] as const) : (['选购展位', 'zh'] as const)
  if (!isSelling) return openNotice(fair, `${title}时间到期了`, type, 1)
  if (!(Number(fair.product.price) > 0)) return openNotice(fair, title, type, 0)
  return open('/pagepublic/exhibition/plan/index', { id: fair.product_id })
}

export const isOpen = (fair: Fair) => {
  const { isSelling, isRegistering } = timesOf(fair)
  return isSelling || isRegistering
}
export const openClosedRegistration = (fair: Fair) => openNotice(fair, '报名登记时间到期了', 'zzgq', 1)

/** Lets the user choose among tickets, or those of a category. With `registers`, guests can hand in further details. */
export function chooseTicket(fair: Fair, spread_uid: string, fenlei?: string, registers = true) {
  if (!$checkLogin()) return
  if (!isOpen(fair)) return openClosedRegistration(fair)
  const { product_id: id, mer_id, is_czs, can_yq, product } = fair
  const query = { id, mer_id, sys_labels: product.sys_labels, is_czs, can_yq, spread_uid }
  return open('/pagepublic/huiyi/subPage/buy', { ...query, fenlei, type: registers ? 'bm' : '' })
}

/** The name of a list that has nobody on it; empty for any other. Some pages count the guests of trade fairs too. */
function emptyList(fair: Fair, counted: 'guests' | 'all') {
  if (counted === 'guests' || isConference(fair)) return fair.gz_count > 0 ? '' : '参会商名单'
  return fair.czs_list.length ? '' : '参展商名单'
}

/** The list of exhibitors, or of a conference's guests, once there is anybody on it. */
export function openExhibitors(
  fair: Fair,
  counted: 'guests' | 'all',
  path:
    | '/pagepublic/huiyi/subPage/exhibitorList'
    | '/pagepublic/find/exhibitor/list' = '/pagepublic/huiyi/subPage/exhibitorList',
) {
  if (!$checkLogin()) return
  const empty = emptyList(fair, counted)
  if (empty) return openNotice(fair, empty)
  return open(path, { id: fair.product_id, labelType: fair.product.sys_labels })
}

export const openVisitors = ({ product_id: id, is_czs, can_yq }: Fair) =>
  open('/pagepublic/exhibition/touristList/list', { id, type: VISITORS, is_czs, can_yq })

export const openAlbum = ({ product_id: id }: Fair) => open('/pagepublic/titbits/titbitListInfo/index', { id })

export const openMagazine = () =>
  open('/pagePro/company/companyClassifySearchList/index', { ...MAGAZINE_STORE, level: 2 })

export const openSeats = (fair: Fair, keyword = '') =>
  open('/pagepublic/huiyi/subPage/seatInquiry', { id: fair.product_id, keyword })

export function navigateTo({ latitude, longitude, zgmc: name }: Fair) {
  if (!latitude || !longitude) return
  void new openMaps({ latitude: Number(latitude), longitude: Number(longitude), name }).handleNavigation()
}
