import { shareConfig } from '@/api/posters'
import { whileBusy } from '@/platform/messages'
import { isOnTop, showOver } from '@/platform/pages/lifecycle'
import { topPage, type OpenPage } from '@/platform/pages/stack'
import { type Id, tellFailure } from '@/services/request'
import ShareSheet, { type ShareContent } from './ShareSheet.vue'

export { shareLink } from './link'

type Texts = Omit<ShareContent, 'params'>
/** The server has texts for most pages, by the kind of what they show and its id. */
interface TextsOnServer {
  type: string
  id?: Id
}

interface ShareOptions {
  /** Offers a poster too, and is called when the user wants it. */
  poster?: () => void
  /** Calls the poster a QR code. */
  isQRCode?: boolean
  /** When the texts can't be had, the sheet stays closed unless this is set. */
  evenWithoutTexts?: boolean
}

/** Kept as long as the page that asked. */
const texts = new WeakMap<OpenPage, Map<string, Promise<Texts>>>()

async function fetchTexts(from: TextsOnServer): Promise<Texts> {
  const { data } = await shareConfig(from)
  return {
    title: data.share_title,
    title2: data.share_title_o,
    summary: data.share_content,
    imageUrl: data.share_tupian,
  }
}

/** Fetches the texts ahead, so that `share` opens its sheet at once. */
export function prepareShare(from: TextsOnServer): Promise<Texts> {
  const page = topPage()!
  const ofPage = texts.get(page) ?? new Map<string, Promise<Texts>>()
  texts.set(page, ofPage)
  const key = JSON.stringify(from)
  const fetched = ofPage.get(key) ?? fetchTexts(from)
  ofPage.set(key, fetched)
  fetched.catch(() => ofPage.delete(key))
  return fetched
}

const NO_TEXTS: Texts = { title: '', summary: '', imageUrl: '' }

/** Lets the user share a link, to which the sheet adds who shares it. */
export async function share(
  link: string,
  from: TextsOnServer | Texts,
  { poster, isQRCode, evenWithoutTexts }: ShareOptions = {},
) {
  const page = topPage()!
  let content: Texts | undefined
  if ('type' in from) {
    content = await whileBusy('加载中...', () => prepareShare(from)).catch((error: unknown) => {
      if (evenWithoutTexts) return NO_TEXTS
      tellFailure(error)
      return undefined
    })
  } else content = from
  if (!content || !isOnTop(page)) return
  showOver(ShareSheet, {
    content: { ...content, params: link },
    isCreatePoster: poster !== undefined,
    isQRCode,
    onPosterBtn: poster,
  })
}
