/*
 * Checks what the webview page puts into its iframe, and with which title and rights. The first
 * test opens the page directly on the stack; the second goes through `openLink`, where the link's
 * source and the address together decide whether its title is believed.
 */
import { expect, test } from 'vitest'
import { openLink } from '@/platform/pages/links'
import { open, topPage } from '@/platform/pages/stack'
import { openApp } from '../../../test/app'

const frame = () => topPage()!.frame!.querySelector('iframe')
/**
 * Undefined means that there is no iframe at all; one without an address would give null.
 */
const shown = () => frame()?.getAttribute('src')

test('a web page is shown under its title, and nothing that is no web page', async () => {
  await openApp()
  const url = `${location.origin}/lottery/index?uid=7&name=${encodeURIComponent('a&b=c')}`
  await open('/pages/webview/index', { url, title: '月刊详情' })
  await expect.poll(() => shown()).toBe(url)
  expect(topPage()!.look.title).toBe('月刊详情')

  for (const url of ['javascript:alert(1)', 'data:text/html,<p>', 'file:///etc/hosts', 'weixin://dl', undefined]) {
    await open('/pages/webview/index', { url })
    // An absent frame proves nothing until the page is mounted.
    await expect.poll(() => topPage()!.mounted).toBe(true)
    expect(shown()).toBeUndefined()
    expect(topPage()!.look.title).toBe('Veltora')
  }
})

test('a page of somebody else is called by its host, whatever its link says, and has no rights of ours', async () => {
  await openApp()
  const own = `${location.origin}/lottery/index`
  const pageAt = (url: string) => `/pages/webview/index?title=微信安全支付&url=${encodeURIComponent(url)}`
  for (const [url, from, title, isTrusted] of [
    [own, 'server', '微信安全支付', true],
    // It may be a file that somebody has uploaded.
    [own, 'text', location.host, false],
    [own, 'outside', location.host, false],
    ['https://pay.example.com.bargains.example/', 'server', '…ple.com.bargains.example', false],
  ] as const) {
    await openLink(pageAt(url), { from })
    await expect.poll(() => shown()).toBe(url)
    expect(topPage()!.look.title).toBe(title)
    // Without this token the framed page gets an opaque origin, even when it comes from our own
    // host.
    expect(frame()!.sandbox.contains('allow-same-origin')).toBe(isTrusted)
  }
})
