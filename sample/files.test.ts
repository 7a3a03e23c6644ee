/*
 * Uploads four contents that all claim to be SVG pictures, the way the app does: ask for a policy,
 * post the form, fetch the file. The server has to name the type by the content and sandbox each
 * answer.
 */
import { expect, test } from 'vitest'
import type { UploadPolicy } from '../src/api/records/upload'
import { createServer } from './server'

test.for([
  ['picture', '\x89PNG\r\n\x1a\n', 'image/png'],
  ['film', '\0\0\0\x18ftypisom', 'video/mp4'],
  ['drawing', '<svg xmlns="http://www.w3.org/2000/svg"/>', 'application/octet-stream'],
  ['page', '<script>alert(1)</script>', 'application/octet-stream'],
] as const)('an uploaded %s that calls itself a picture is served as what it is', async ([, content, served]) => {
  const server = createServer()
  const ask = (path: string, init?: RequestInit) => server.fetch(new Request(`${location.origin}${path}`, init))
  const { data } = (await (await ask('/api/temp_key')).json()) as { data: UploadPolicy }
  const body = new FormData()
  const fields = { ...data, OSSAccessKeyId: data.AccessKeyId, 'x-oss-signature': data.signature, key: 'a' }
  for (const [name, value] of Object.entries(fields)) body.append(name, value)
  // Turns each character into one byte. Given as text, the content would be encoded as UTF-8, and
  // \x89 would become two bytes, so the PNG would lose its signature.
  body.append(
    'file',
    new File([Uint8Array.from(content, (sign) => sign.charCodeAt(0))], 'a', { type: 'image/svg+xml' }),
  )
  expect((await ask('/storage', { method: 'POST', body })).ok).toBe(true)
  const { headers } = await ask('/storage/a')
  expect(headers.get('Content-Type')).toBe(served)
  expect(headers.get('Content-Security-Policy')).toBe('sandbox')
})
