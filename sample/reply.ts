import type { Context } from 'hono'
import type { Reply } from '../src/services/request'

/** Flags come from a database as texts, and what people have uploaded lies on a server of its own. */
const written = (origin: string) => (field: string, value: unknown) => {
  if (/^(is_|issue$)/.test(field) && ['number', 'boolean'].includes(typeof value)) return String(Number(value))
  return /^(czs_)?avatar$/.test(field) && String(value).startsWith('/') ? `${origin}${String(value)}` : value
}

/** A server reply: status 200 is success, and the message is shown to the user where it is not. */
export const ok = (context: Context, data: unknown = [], message = 'success') =>
  context.body(
    JSON.stringify({ status: 200, message, data } satisfies Reply, written(new URL(context.req.url).origin)),
    200,
    { 'Content-Type': 'application/json' },
  )

export const refuse = (context: Context, message: string, status = 400, data: unknown = []) =>
  context.json({ status, message, data } satisfies Reply)

/** The rows of one page, by the request's `page` and `limit`. */
export function pageOf<Row>(context: Context, rows: Row[]) {
  const page = Number(context.req.query('page') ?? 1)
  const limit = Number(context.req.query('limit') ?? 10)
  return rows.slice((page - 1) * limit, page * limit)
}

export const paged = <Row>(context: Context, rows: Row[]) =>
  ok(context, { list: pageOf(context, rows), count: rows.length })

/** A picture that pages may draw on a canvas, wherever the app comes from. */
export const drawing = (context: Context, svg: string) =>
  context.body(svg, 200, {
    'Access-Control-Allow-Origin': '*',
    'Content-Type': 'image/svg+xml',
    'Cache-Control': 'public, max-age=3600',
  })
