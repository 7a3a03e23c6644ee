import { perRun } from '@/platform/run'

/** Whether a store has published goods and not looked at them since. */
export const published = perRun(() => ({ isNew: false }))
