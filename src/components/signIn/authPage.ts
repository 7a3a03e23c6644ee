import { ARTICLES } from '@/config/articles'
import { HTTP_REQUEST_URL } from '@/config/settings'
import { resolveAddress } from '@/platform/network'
import type { AuthPage } from '@/platform/vendors'

const article = (id: number) => resolveAddress(`${HTTP_REQUEST_URL}static/diy/view3.html?id=${id}`)

/** What the number authentication's page holds beside the phone number. */
export const buildFullscreen = (): AuthPage => ({
  logo: '/static/logo.svg',
  slogan: '塑料行业的交易与交流平台',
  loginText: '本机号码一键登录',
  agreements: [
    { name: '《Veltora隐私政策》', address: article(ARTICLES.privacyPolicy) },
    { name: '《用户服务协议》', address: article(ARTICLES.userAgreement) },
  ],
  controls: [
    { widgetId: 'widgetId-002', text: '其他手机号码登录' },
    { widgetId: 'widgetId-003', text: '微信', icon: '/static/img/share/friend.svg' },
    { widgetId: 'widgetId-004', text: '密码', icon: '/static/img/sign-in/password.svg' },
    { widgetId: 'widgetId-005', text: '密码登录' },
  ],
})
