/// <reference types="vite/client" />
/**
 * The settings of a deployment. Each can be given to the build, or to `npm start`, as an environment variable
 * or in a file `.env.local`. Without a server address the app talks to the server that it came from.
 *
 * Each is read by its whole name: the build puts only those in, and not every variable that begins with `VITE_`.
 */
declare global {
  interface ViteTypeOptions {
    strictImportMetaEnv: unknown
  }
  interface ImportMetaEnv {
    readonly [name: `VITE_${string}`]: string | undefined
  }
}

/** The app runs with its sample server. */
const isSample = import.meta.env.VITE_SAMPLE === 'on'

/** Scheme and host of the server, with no "/" at the end. */
export const BASE_URL = import.meta.env.VITE_SERVER ?? ''
export const HTTP_REQUEST_URL = `${BASE_URL}/`
/** The same server's address for sockets. */
export const VUE_APP_WS_URL = import.meta.env.VITE_SOCKET_SERVER ?? BASE_URL.replace(/^http/, 'ws')
/** Where the web pages stand that shared links lead to. */
export const SHARE_URL = import.meta.env.VITE_SHARE_SERVER ?? BASE_URL
export const TOKEN_HEADER = 'X-Token'
/** In which zone the server writes its times; one without summer time. */
export const SERVER_ZONE = import.meta.env.VITE_SERVER_ZONE ?? '+08:00'

/** Hosts besides the company's own whose pages a link from outside may show inside the app, separated by blanks. */
export const WEB_HOSTS = (import.meta.env.VITE_WEB_HOSTS ?? '').split(' ').filter(Boolean)
/** Hosts besides the server's own where the company keeps what users upload, separated by blanks. */
export const FILE_HOSTS = (import.meta.env.VITE_FILE_HOSTS ?? '').split(' ').filter(Boolean)
/** What only the addresses of such files contain. The sample server keeps them among its own. */
export const STORED = isSample ? ['/pictures/', '/storage/'] : FILE_HOSTS.map((host) => `//${host}/`)

/** Keys of the number-authentication service for one-click sign-in. */
export const ONE_CLICK_KEYS = {
  android: import.meta.env.VITE_ONE_CLICK_ANDROID ?? '',
  ios: import.meta.env.VITE_ONE_CLICK_IOS ?? '',
}
/** Key of the map maker's service on which places are chosen. */
export const MAP_KEY = import.meta.env.VITE_MAP_KEY ?? ''
/** The name under which map apps record this app as the caller. */
export const MAP_SOURCE = import.meta.env.VITE_MAP_SOURCE ?? 'veltora'

/** The app's place in the phone's store of apps. */
export const APP_STORE = {
  android: import.meta.env.VITE_APP_STORE_ANDROID ?? 'market://search?q=Veltora',
  ios: import.meta.env.VITE_APP_STORE_IOS ?? 'itms-apps://apps.apple.com/search?term=Veltora',
}
/** The WeChat account of the customer service. */
export const SERVICE_ACCOUNT = import.meta.env.VITE_SERVICE_ACCOUNT ?? 'veltora-service'
/** The number on which it can be called. */
export const SERVICE_PHONE = import.meta.env.VITE_SERVICE_PHONE ?? '400 000 5329'
/** Where stores sign in to their back office at a desk. */
export const BACK_OFFICE = import.meta.env.VITE_BACK_OFFICE ?? 'https://shop.veltora.example/merchant'
/** Where buyers may send the receipts of their transfers. */
export const SERVICE_MAILBOX = import.meta.env.VITE_SERVICE_MAILBOX ?? 'service@veltora.example'

/** Stands beside a shared link that has no picture of its own. */
export const SHARE_PICTURE = import.meta.env.VITE_SHARE_PICTURE ?? `${BASE_URL}/static/logo.svg`
/** The id of the one store that shows all its recommended products in the mall. */
export const FEATURED_MERCHANT = import.meta.env.VITE_FEATURED_MERCHANT ?? ''
/** The most that promoted goods bring to who shares them, of their price. */
export const GOODS_SHARE = import.meta.env.VITE_GOODS_SHARE ?? '10%'
/** Stands at the foot of the user's own tab. */
export const RIGHTS_NOTICE = import.meta.env.VITE_RIGHTS_NOTICE ?? 'Veltora 版权所有'
/** Who runs the app, as the page about it says: its web address, its name in both languages, and the company's. */
export const OFFICIAL_SITE = import.meta.env.VITE_OFFICIAL_SITE ?? 'www.veltora.example'
export const PRODUCT_NAME = import.meta.env.VITE_PRODUCT_NAME ?? '塑料行业交易平台 Veltora'
export const COMPANY_NAME = import.meta.env.VITE_COMPANY_NAME ?? '上海塑联信息科技有限公司'

/** The picture with the code behind which users get documents that they may not download yet. */
export const DOWNLOADS_CODE = import.meta.env.VITE_DOWNLOADS_CODE ?? `${BASE_URL}/uploads/def/downloads-code.svg`
/** The product by which companies book advertisements in the magazine. */
export const MAGAZINE_AD = import.meta.env.VITE_MAGAZINE_AD ?? (isSample ? '22604' : '220525')
/** The store that sells the pages of the magazine, and its category for them. */
export const MAGAZINE_STORE = {
  merchantId: import.meta.env.VITE_MAGAZINE_STORE ?? (isSample ? '226' : '2108'),
  categoryId: import.meta.env.VITE_MAGAZINE_CATEGORY ?? (isSample ? '226110103' : '1027'),
}
/** Fairs, by their numbers: those whose own layout has the way there on its banner, and one without registration. */
export const FAIRS_WITH_WAY_ON_BANNER = (import.meta.env.VITE_FAIRS_WITH_WAY_ON_BANNER ?? '').split(' ').filter(Boolean)
export const FAIR_WITHOUT_REGISTRATION = import.meta.env.VITE_FAIR_WITHOUT_REGISTRATION ?? '221558'
/** What organisers say at the foot of their fair's own layout: JSON text with their lines by the fair's number. */
export const FAIR_NOTICES = import.meta.env.VITE_FAIR_NOTICES ?? '{}'
/** What the store membership is shown by: a store with albums, and a fair with visitors to invite. */
export const EXAMPLE_STORE = import.meta.env.VITE_EXAMPLE_STORE ?? (isSample ? '201' : '2080')
export const EXAMPLE_FAIR = import.meta.env.VITE_EXAMPLE_FAIR ?? (isSample ? '22601' : '219845')
/** The web page with the rules of flash sales. */
export const SALE_RULES = import.meta.env.VITE_SALE_RULES ?? `${BASE_URL}/static/diy/sale-rules.html`

/**
 * The model service that answers questions. Give the address of a relay that adds the service's token: a token given
 * here stands readable in the script that every phone gets.
 */
export const MODEL_SERVER = import.meta.env.VITE_MODEL_SERVER ?? (isSample ? '/sample/model' : '')
export const MODEL_TOKEN = (import.meta.env.VITE_MODEL_TOKEN ?? '').trim()

export const APP_VERSION = '6.0.0'
export const IS_DEBUG = import.meta.env.MODE === 'development'

/** How long the network may take, in ms. */
export const TIMEOUT = { request: 10_000, uploadFile: 600_000, downloadFile: 60_000, connectSocket: 60_000 }
