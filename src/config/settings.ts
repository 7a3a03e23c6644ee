/// <reference types="vite/client" />
/**
 * The settings of a deployment. Each can be given to the build, or to `npm start`, as an environment variable
 * or in a file `.env.local`. Without a server address the app talks to the server that it came from.
 */
const env = import.meta.env as Record<string, string | undefined>

/** Scheme and host of the server, with no "/" at the end. */
export const BASE_URL = env.VITE_SERVER ?? ''
export const HTTP_REQUEST_URL = `${BASE_URL}/`
/** The same server's address for sockets. */
export const VUE_APP_WS_URL = env.VITE_SOCKET_SERVER ?? BASE_URL.replace(/^http/, 'ws')
/** Where the web pages stand that shared links lead to. */
export const SHARE_URL = env.VITE_SHARE_SERVER ?? BASE_URL
export const TOKEN_HEADER = 'X-Token'

/** Hosts whose pages a link from outside may show inside the app, separated by blanks. */
export const WEB_HOSTS = (env.VITE_WEB_HOSTS ?? '').split(' ').filter(Boolean)

/** Keys of the number-authentication service for one-click sign-in. */
export const ONE_CLICK_KEYS = { android: env.VITE_ONE_CLICK_ANDROID ?? '', ios: env.VITE_ONE_CLICK_IOS ?? '' }
/** Key of the map maker's service on which places are chosen. */
export const MAP_KEY = env.VITE_MAP_KEY ?? ''
/** The name under which map apps record this app as the caller. */
export const MAP_SOURCE = env.VITE_MAP_SOURCE ?? 'veltora'

/** The WeChat account of the customer service. */
export const SERVICE_ACCOUNT = env.VITE_SERVICE_ACCOUNT ?? 'veltora-service'
/** Where buyers may send the receipts of their transfers. */
export const SERVICE_MAILBOX = env.VITE_SERVICE_MAILBOX ?? 'service@veltora.example'

/** Stands beside a shared link that has no picture of its own. */
export const SHARE_PICTURE = env.VITE_SHARE_PICTURE ?? `${BASE_URL}/static/logo.svg`
/** The id of the one store that shows all its recommended products in the mall. */
export const FEATURED_MERCHANT = env.VITE_FEATURED_MERCHANT ?? ''
/** Stands at the foot of the user's own tab. */
export const RIGHTS_NOTICE = env.VITE_RIGHTS_NOTICE ?? 'Veltora 版权所有'

/** The picture with the code behind which users get documents that they may not download yet. */
export const DOWNLOADS_CODE = env.VITE_DOWNLOADS_CODE ?? `${BASE_URL}/uploads/def/downloads-code.svg`
/** The web page with the rules of flash sales. */
export const SALE_RULES = env.VITE_SALE_RULES ?? `${BASE_URL}/static/diy/sale-rules.html`

/** The outside model service that answers questions, and its token, which must not be logged. */
export const MODEL_SERVER = env.VITE_MODEL_SERVER ?? (env.VITE_SAMPLE === 'on' ? '/sample/model' : '')
export const MODEL_TOKEN = (env.VITE_MODEL_TOKEN ?? '').trim()

export const APP_VERSION = '6.0.0'
export const IS_DEBUG = import.meta.env.MODE === 'development'

/** How long the network may take, in ms. */
export const TIMEOUT = { request: 10_000, uploadFile: 600_000, downloadFile: 60_000, connectSocket: 60_000 }
