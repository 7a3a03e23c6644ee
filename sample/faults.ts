import type { MiddlewareHandler } from 'hono'

/** What may go wrong with the answers to one path, or to all. */
export interface Fault {
  /** The beginning of the path, such as "/pictures" or "/sample/model"; all that the app itself asks when left out. */
  path?: string
  /** How many requests it meets; all when left out. */
  times?: number
  /** Answers this much later, in ms. Different delays bring replies out of order. */
  delay?: number
  /** Begins only this much later, in ms, with what it is asked: the app may have given up by then. */
  late?: number
  /** Answers only when all is mended: for a test that does something meanwhile, however long that takes. */
  held?: boolean
  /** Refuses with this status and message. */
  status?: number
  message?: string
  /** Answers with this HTTP status. */
  http?: number
  /** Answers a list with no rows. */
  empty?: boolean
  /** Does what it is asked, but the answer is lost. */
  silent?: boolean
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

export function createFaults() {
  const faults: Fault[] = []

  const meet = (path: string) => {
    const fault = faults.find((fault) => path.startsWith(fault.path ?? '/api/') && fault.times !== 0)
    if (fault?.times) fault.times -= 1
    return fault
  }

  const middleware: MiddlewareHandler = async (context, next) => {
    const fault = meet(context.req.path)
    if (!fault) return next()
    const refused = fault.status !== undefined || fault.http !== undefined
    if (fault.late) await wait(fault.late)
    if (!refused) await next()
    if (fault.silent) await new Promise(() => {})
    if (fault.delay) await wait(fault.delay)
    while (fault.held && faults.includes(fault)) await wait(10)
    if (fault.http) context.res = new Response('', { status: fault.http })
    if (fault.status) context.res = Response.json({ status: fault.status, message: fault.message ?? '', data: [] })
    if (fault.empty) context.res = Response.json({ status: 200, message: 'success', data: { list: [], count: 0 } })
  }

  return { faults, middleware }
}
