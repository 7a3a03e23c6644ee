import { useStore } from '@/store/indexNew'

/** The branches of the trade that interest the user. */
export const ownInterests = () => (useStore().userInfo.cate_ids || '').split(',').filter(Boolean).map(Number)
