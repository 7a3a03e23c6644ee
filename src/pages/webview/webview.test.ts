import { expect, test, vi } from 'vitest'
import { open, topPage } from '@/platform/pages/stack'
import { openApp } from '../../../test/app'

const shown = () => topPage()!.frame!.querySelector('iframe')?.getAttribute('src')

test('a web page is shown under its title, and nothing that is no web page', async () => {
  await openApp()
  const url = `${location.origin}/lottery/index?uid=7&name=${encodeURIComponent('a&b=c')}`
  await open('/pages/webview/index', { url, title: '月刊详情' })
  await vi.waitFor(() => expect(shown()).toBe(url))
  expect(topPage()!.look.title).toBe('月刊详情')

  for (const url of ['javascript:alert(1)', 'data:text/html,<p>', 'file:///etc/hosts', 'weixin://dl', undefined]) {
    await open('/pages/webview/index', { url })
    await vi.waitFor(() => expect(topPage()!.mounted).toBe(true))
    expect(shown()).toBeUndefined()
    expect(topPage()!.look.title).toBe('Veltora')
  }
})
