/*
 * Taps ads in the opened app and checks two outcomes: which pages then lie on the stack, and which
 * visits the server has recorded. The table covers links that stay in the app, each row laying its
 * own fields over one default ad; the second test covers ads that leave for the browser or a mini
 * program. Stack and visits are polled, because tapAd returns before either has settled.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { Ad } from '@/api/records/home'
import { pageStack } from '@/platform/pages/stack'
import { useStore } from '@/store/app'
import { openApp } from '../../test/app'
import { tapAd, type AdRules } from './ads'

afterEach(() => void vi.restoreAllMocks())

const VERSIONS = '/pages/version/index'

test.for<[what: string, ad: Partial<Ad>, rules: AdRules, opened: string[], isCounted?: false]>([
  ['a page of the app', { type: 1 }, {}, ['demo/index', 'pages/version/index']],
  ['in the place of this one', { type: 1 }, { replace: true }, ['pages/version/index']],
  ['the lottery', { type: 99 }, { lottery: true }, ['demo/index', 'pages/webview/index']],
  ['a page where no lottery is expected', { type: 99 }, {}, ['demo/index', 'pages/version/index']],
  ['a page that does not exist', { target_link: '/pages/nowhere/index' }, {}, ['demo/index']],
  ['script for the browser', { type: 3, target_link: 'javascript:alert(1)' }, {}, ['demo/index']],
  ['nothing, as it has no id', { gg_id: 0 }, {}, ['demo/index'], false],
  ['nothing, as ads are hidden', {}, { hideable: true }, ['demo/index'], false],
  ['a page although ads are hidden', {}, {}, ['demo/index', 'pages/version/index']],
  ['the sign-in page first', {}, { signedIn: true }, ['demo/index', 'pages/login/login'], false],
])('an ad leads to %s', async ([, ad, rules, opened, isCounted = true]) => {
  const { server } = await openApp({ path: '/demo/index?show=Ads' })
  const browser = vi.spyOn(window, 'open').mockReturnValue(null)
  // With this setting ads count as hidden in every row, so the rules alone decide: with `hideable`
  // the tap does nothing, without it the page opens.
  useStore().SET_CONFIG({ status: true })
  tapAd({ gg_id: 7, type: 1, url: '', target_link: VERSIONS, ...ad }, rules)
  const routes = () => pageStack().map(({ route }) => route)
  // The bottom page is left out. demo/index lies above it, so a replacing link leaves only
  // pages/version/index.
  await expect.poll(() => routes().slice(1)).toEqual(opened)
  await expect.poll(() => server.control.world.adVisits).toEqual(isCounted ? [7] : [])
  expect(browser).not.toHaveBeenCalled()
})

test('an ad leads out of the app', async () => {
  const { phone } = await openApp()
  const browser = vi.spyOn(window, 'open').mockReturnValue(null)
  phone.answers.back = true
  tapAd({ gg_id: 7, type: 3, url: '', target_link: 'https://example.com/' })
  expect(browser).toHaveBeenCalledWith('https://example.com/', '_blank', expect.anything())

  const toMiniProgram = { gg_id: 8, type: 66, url: '', target_link: '', target_xcx_link: 'pages/shop/index' }
  tapAd(toMiniProgram)
  expect(phone.shown.screens).toMatchObject([{ name: '微信小程序', text: 'pages/shop/index' }])
  // The tap after this must neither throw nor add a screen, so the count stays at the one from
  // before.
  phone.uninstall('com.tencent.mm')
  tapAd(toMiniProgram)
  expect(phone.shown.screens).toHaveLength(1)
})
