import { expect, test } from 'vitest'
import type { UploadPolicy } from '../src/api/records/upload'
import { createServer } from './server'

test.for([
  ['image/svg+xml', 'image/svg+xml'],
  ['video/mp4', 'video/mp4'],
  ['text/html', 'application/octet-stream'],
])('an uploaded file of the type %s never runs as a page', async ([type, served]) => {
  const server = createServer()
  const ask = (path: string, init?: RequestInit) => server.fetch(new Request(`${location.origin}${path}`, init))
  const { data } = (await (await ask('/api/temp_key')).json()) as { data: UploadPolicy }
  const body = new FormData()
  const fields = { ...data, OSSAccessKeyId: data.AccessKeyId, 'x-oss-signature': data.signature, key: 'a' }
  for (const [name, value] of Object.entries(fields)) body.append(name, value)
  body.append('file', new File(['<script>alert(1)</script>'], 'a', { type }))
  expect((await ask('/storage', { method: 'POST', body })).ok).toBe(true)
  const { headers } = await ask('/storage/a')
  expect(headers.get('Content-Type')).toBe(served)
  expect(headers.get('Content-Security-Policy')).toBe('sandbox')
})
