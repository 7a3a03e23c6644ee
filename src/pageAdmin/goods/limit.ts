import { Failure } from '@/services/request'

const FULL = 300

/** Whether the server refuses goods because the store's membership allows no more. */
export const isOverLimit = (error: unknown): error is Failure => error instanceof Failure && error.status === FULL
