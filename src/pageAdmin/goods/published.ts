import { perRun } from '@/platform/run'

/** The list in which a store finds them, as the server names it. */
export const ON_SALE = 1

/** Whether a store has published goods and not looked at them since. */
export const published = perRun(() => ({ isNew: false }))
