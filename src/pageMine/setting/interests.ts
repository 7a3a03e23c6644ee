import { useStore } from '@/store/app'

/** The branches of the trade that interest the user. */
export const ownInterests = () => (useStore().userInfo.cate_ids || '').split(',').filter(Boolean).map(Number)
