import type { Context } from 'hono'
import type { Reply } from '../src/utils/request'

/** A server reply: status 200 is success, and the message is shown to the user where it is not. */
export const ok = (context: Context, data: unknown = [], message = 'success') =>
  context.json({ status: 200, message, data } satisfies Reply)

export const refuse = (context: Context, message: string, status = 400, data: unknown = []) =>
  context.json({ status, message, data } satisfies Reply)

/** One page of a list, by the request's `page` and `limit`. */
export function paged<Row>(context: Context, rows: Row[]) {
  const page = Number(context.req.query('page') ?? 1)
  const limit = Number(context.req.query('limit') ?? 10)
  return ok(context, { list: rows.slice((page - 1) * limit, page * limit), count: rows.length })
}
