import type { Context } from 'hono'
import { renderSVG } from 'uqr'
import type { UploadPolicy } from '../../src/api/records/upload'
import { drawPicture } from '../pictures'
import { drawing, ok, refuse } from '../reply'
import type { Routes } from '../server'
import { signedIn } from '../session'
import { addHighlight } from '../world/highlights'

/** Any page may use the storage, wherever the app comes from. */
const SHARED = { 'Access-Control-Allow-Origin': '*' }

/**
 * Anybody can upload anything, and may send others to its address. So a file never runs as a page of this host, with
 * what the app keeps there, and only pictures, films and documents are shown. What is one, its first bytes tell, not its
 * name. A drawing (SVG) is none: a small one can freeze the app of everybody who sees it. A real server has to do the
 * same.
 */
const HARMLESS = { 'Content-Security-Policy': 'sandbox', 'X-Content-Type-Options': 'nosniff' }
const SHOWN: [type: string, beginning: RegExp][] = [
  ['image/png', /^\x89PNG/],
  ['image/jpeg', /^\xff\xd8\xff/],
  ['image/gif', /^GIF8/],
  ['image/webp', /^RIFF.{4}WEBP/s],
  ['image/avif', /^.{4}ftypavi/s],
  ['image/heic', /^.{4}ftyp(?:hei|mif)/s],
  ['video/mp4', /^.{4}ftyp/s],
  ['video/webm', /^\x1aE\xdf\xa3/],
  ['application/pdf', /^%PDF-/],
]
function asStored(content: ArrayBuffer) {
  const beginning = String.fromCharCode(...new Uint8Array(content.slice(0, 16)))
  const [type] = SHOWN.find(([, sign]) => sign.test(beginning)) ?? []
  return type
    ? { ...HARMLESS, 'Content-Type': type }
    : { ...HARMLESS, 'Content-Type': 'application/octet-stream', 'Content-Disposition': 'attachment' }
}

const PHONE =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120"><circle cx="60" cy="60" r="60" fill="#fff0e8"/>' +
  '<path d="M44 32l12 18-8 9c4 9 9 14 18 18l9-8 18 12c-2 10-9 14-17 13C52 90 32 70 31 49c0-9 4-15 13-17z" fill="#fe6727"/></svg>'
const CROSS =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 60"><circle cx="30" cy="30" r="29" fill="#0008"/>' +
  '<path d="M20 20l20 20M40 20L20 40" stroke="#fff" stroke-width="4" stroke-linecap="round"/></svg>'

/** The storage gives a picture just large enough to fill a place. Users' own it gives as they are, here. */
function inSize(svg: string, wanted = '') {
  const [, w, h] = /^image\/resize,m_mfit,w_(\d+),h_(\d+)$/.exec(wanted) ?? []
  if (!w || !h) return svg
  return svg.replace(/width="(\d+)" height="(\d+)"/, (_, width, height) => {
    const scale = Math.min(1, Math.max(Number(w) / width, Number(h) / height))
    return `width="${Math.round(width * scale)}" height="${Math.round(height * scale)}"`
  })
}

const policy = {
  policy: 'c2FtcGxl',
  AccessKeyId: 'sample',
  signature: 'sample',
  'x-oss-signature-version': 'OSS4-HMAC-SHA256',
  'x-oss-credential': 'sample/oss/aliyun_v4_request',
  'x-oss-date': '20260101T000000Z',
  'x-oss-security-token': 'sample',
}
/** What the storage wants to see in a form before it takes the file. */
const { AccessKeyId, signature, ...same } = policy
const signed = Object.entries({ ...same, OSSAccessKeyId: AccessKeyId, 'x-oss-signature': signature })

export default ((app, world) => {
  const files = new Map<string, File>()
  const originOf = (context: Context) => new URL(context.req.url).origin
  /** Stores a file and gives its address. */
  function keep(context: Context, file: File) {
    const key = crypto.randomUUID()
    files.set(key, file)
    return `${originOf(context)}/storage/${key}`
  }

  app.get('/pictures/qr.svg', (context) => drawing(context, renderSVG(context.req.query('text') ?? '')))
  app.get('/pictures/*', async (context, next) => {
    const picture = drawPicture(context.req.path, new URL(context.req.url).searchParams)
    return picture ? drawing(context, inSize(picture, context.req.query('x-oss-process'))) : next()
  })
  app.get('/uploads/def/miniProgram/callPhone.png', (context) => drawing(context, PHONE))
  app.get('/uploads/def/h5/multiply-back.png', (context) => drawing(context, CROSS))

  app.get('/api/temp_key', (context) =>
    ok(context, { host: `${originOf(context)}/storage`, ...policy } satisfies UploadPolicy),
  )

  app.post('/storage', async (context) => {
    const form = await context.req.formData()
    const file = form.get('file')
    const key = form.get('key')
    const allowed = signed.every(([name, value]) => form.get(name) === value)
    // The storage reads no field behind the file.
    if (!allowed || !key || !(file instanceof File) || [...form.keys()].at(-1) !== 'file') {
      return context.text('AccessDenied', 403, SHARED)
    }
    files.set(String(key), file)
    return context.body(null, form.get('success_action_status') === '200' ? 200 : 204, SHARED)
  })

  app.get('/storage/:key', async (context) => {
    const file = files.get(context.req.param('key'))
    if (!file) return context.notFound()
    // The storage would cut a frame out of the video.
    if (context.req.query('x-oss-process')?.startsWith('video/snapshot')) {
      return drawing(context, drawPicture('/pictures/store/1.svg')!)
    }
    const content = await file.arrayBuffer()
    return context.body(content, 200, { ...SHARED, ...asStored(content) })
  })

  app.post('/api/upload/image/:field', signedIn, async (context) => {
    const form = await context.req.formData()
    const file = form.get(context.req.param('field'))
    if (!(file instanceof File)) return refuse(context, '请选择图片')
    const image = keep(context, file)
    const product_id = Number(form.get('product_id'))
    // A picture of a fair.
    if (product_id) addHighlight(world, context.var.person, { product_id, image, size: file.size })
    return ok(context, { path: image })
  })
  app.post('/api/upload/video2', signedIn, async (context) => {
    const form = await context.req.formData()
    const file = form.get('file')
    if (!(file instanceof File)) return refuse(context, '请选择视频')
    const video = keep(context, file)
    const image = `${video}?x-oss-process=video/snapshot,t_1,m_fast`
    const [product_id, width, height] = ['product_id', 'width', 'height'].map((name) => Number(form.get(name)))
    addHighlight(world, context.var.person, { product_id: product_id!, image, size: file.size, video, width, height })
    return ok(context, { src: video, video_first_url: image })
  })

  /** A code that opens a page of the app. The page's path comes encoded twice. */
  const qrCode = (context: Context) => {
    const path = decodeURIComponent(context.req.query('redirect_url') ?? '')
    return `/pictures/qr.svg?text=${encodeURIComponent(`${originOf(context)}/#${path}`)}`
  }
  app.get('/api/store/merchant/qrcode2', (context) => ok(context, { image: qrCode(context) }))
  app.get('/api/store/merchant/qrcode/:merId', (context) => ok(context, { url: qrCode(context) }))

  app.post('/api/common/base64', async (context) => {
    const { image } = await context.req.json<{ image: string }>()
    const { pathname, search } = new URL(image, context.req.url)
    const picture = await app.request(pathname + search)
    const type = picture.headers.get('Content-Type') ?? ''
    if (!picture.ok || !type.startsWith('image/')) return refuse(context, '图片不存在')
    const text = Array.from(new Uint8Array(await picture.arrayBuffer()), (byte) => String.fromCharCode(byte)).join('')
    return ok(context, { image: `data:${type};base64,${btoa(text)}` })
  })
}) satisfies Routes
